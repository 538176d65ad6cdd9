"""The art list as jobs: one Picture for every row and every atlas that wants it."""
import csv
import pathlib
import re
from dataclasses import dataclass

ART = pathlib.Path(__file__).resolve().parent.parent


def _table(name):
    with open(ART / name, encoding="utf-8", newline="") as file:
        return list(csv.DictReader(file, delimiter="\t", quoting=csv.QUOTE_NONE))


# atlas -> letters of the editions that load it, in the order of loading
ATLASES = {row["atlas"]: row["editions"] for row in _table("atlases.tsv")}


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
        loading = ATLASES[self.atlas]
        return loading if len(loading) == 1 else self.editions if len(self.editions) == 1 else ""


def _variants(text):
    """atlas -> (width, height, words); entries look like "atlasPisti:819x546 same picture; ..."."""
    result = {}
    for name, rest in re.findall(r"(\w+):(.*?)(?=; \w+:|$)", text):
        size = re.match(r"(\d+)x(\d+) ?(.*)", rest)
        result[name] = (int(size[1]), int(size[2]), size[3]) if size else (None, None, rest.strip())
    return result


def rows():
    return _table("list.tsv")


def pictures():
    result = []
    for row in rows():
        variants = _variants(row["variants"] or "")
        grid = tuple(int(n) for n in re.findall(r"\d+", row["scale9"])[:4])
        for atlas in row["atlas"].split("+"):
            width, height, words = variants.get(atlas, (None, None, ""))
            result.append(Picture(row["region"], row["slot"], row["group"], width or int(row["width"]),
                                  height or int(row["height"]), row["editions"], atlas, row["look"], words,
                                  row["drawn"], grid))
    return result


def unloaded():
    """Slots that an edition shows but finds in none of its atlases."""
    return [(row["slot"], edition) for row in rows() for edition in row["editions"]
            if not any(edition in ATLASES[atlas] for atlas in row["atlas"].split("+"))]
