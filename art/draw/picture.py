"""The art list as jobs: one Picture for every row and every atlas that wants it."""
import csv
import pathlib
import re
from dataclasses import dataclass

ART = pathlib.Path(__file__).resolve().parent.parent

# The edition that an atlas belongs to alone; all others are shared by several.
EDITION_OF_ATLAS = {
    "logoAnimation0": "O", "atlasAnim1": "O", "atlasAnim2": "O",
    "logoAnimation0Y": "Z", "atlasAnim1Y": "Z", "atlasAnim2Y": "Z", "atlas101": "Z",
    "logoAnimation0R": "R", "atlasAnim1R": "R", "atlasAnim2R": "R", "atlasAnim3R": "R",
    "logoAnimation0G": "G", "atlasAnim1G": "G", "atlasAnim2G": "G", "animfx": "G",
    "atlasPisti": "P",
}


@dataclass(frozen=True)
class Picture:
    """What a drawing function is asked for. The result must be exactly width x height texture pixels."""
    region: str      # name in the atlas
    slot: str        # member of Assets; lists have an index: tilesK[3]
    group: str
    width: int
    height: int
    editions: str    # letters: P Pişti, O Okey, Z 101, R Rummy 500, G Gin
    atlas: str       # the one atlas that this picture goes into
    look: str        # what it shows
    variant: str     # how this atlas's picture differs, in words; empty when it doesn't
    drawn: str       # sizes on the stage, design units
    grid: tuple      # scale-9 grid in texture pixels (x, y, width, height), or ()

    @property
    def list(self):
        """Slot name without index: tilesK."""
        return self.slot.split("[")[0]

    @property
    def index(self):
        """Place in its list, counted from 0; None for a single slot."""
        found = re.search(r"\[(\d+)\]", self.slot)
        return int(found[1]) if found else None

    @property
    def edition(self):
        """The letter of the one edition that loads the atlas, or "" when several do."""
        return EDITION_OF_ATLAS.get(self.atlas, self.editions if len(self.editions) == 1 else "")


def _variants(text):
    """atlas -> (width, height, words); entries look like "atlasPisti:819x546 same picture; ..."."""
    result = {}
    for name, rest in re.findall(r"(\w+):(.*?)(?=; \w+:|$)", text):
        size = re.match(r"(\d+)x(\d+) ?(.*)", rest)
        result[name] = (int(size[1]), int(size[2]), size[3]) if size else (None, None, rest.strip())
    return result


def pictures():
    result = []
    with open(ART / "list.tsv", encoding="utf-8", newline="") as file:
        for row in csv.DictReader(file, delimiter="\t", quoting=csv.QUOTE_NONE):
            variants = _variants(row["variants"] or "")
            grid = tuple(int(n) for n in re.findall(r"\d+", row["scale9"])[:4])
            for atlas in row["atlas"].split("+"):
                width, height, words = variants.get(atlas, (None, None, ""))
                result.append(Picture(row["region"], row["slot"], row["group"], width or int(row["width"]),
                                      height or int(row["height"]), row["editions"], atlas, row["look"], words,
                                      row["drawn"], grid))
    return result
