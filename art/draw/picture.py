"""Reads the art list. Each row gives one Picture for every atlas that contains it."""
import csv
import pathlib
import re
from dataclasses import dataclass

ART = pathlib.Path(__file__).resolve().parent.parent


def _table(name):
    with open(ART / name, encoding="utf-8", newline="") as file:
        return list(csv.DictReader(file, delimiter="\t", quoting=csv.QUOTE_NONE))


# The atlases in the order of loading. The value holds the letters of the editions that load the atlas.
ATLASES = {row["atlas"]: row["editions"] for row in _table("atlases.tsv")}


@dataclass(frozen=True)
class Picture:
    """A picture to draw.

    The drawing function must return a document of exactly width x height texture pixels.
    """
    region: str      # the picture's name in the atlas
    slot: str        # the picture's name in the C++ class Assets, with an index if it is in a list: tilesK[3]
    group: str
    width: int
    height: int
    editions: str    # letters of the editions: P Pişti, O Okey, Z 101, R Rummy 500, G Gin
    atlas: str       # the atlas for which the picture is drawn
    look: str        # description of the picture
    variant: str     # description of the differences in this atlas, or empty
    drawn: str       # sizes on the screen, in design units
    grid: tuple      # part that is stretched (x, y, width, height, in texture pixels), or ()

    @property
    def list(self):
        """The slot's name without its index: tilesK for tilesK[3]."""
        return self.slot.split("[")[0]

    @property
    def index(self):
        """The picture's index in its list, from 0, or None if it isn't in a list."""
        found = re.search(r"\[(\d+)\]", self.slot)
        return int(found[1]) if found else None

    @property
    def edition(self):
        """The letter of the edition if only one uses this picture, else ""."""
        loading = ATLASES[self.atlas]
        return loading if len(loading) == 1 else self.editions if len(self.editions) == 1 else ""


def _variants(text):
    """Reads the differences between atlases, such as "atlasPisti:819x546 same picture; ...".

    Returns {atlas: (width, height, description)}. Width and height are None if they don't differ.
    """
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
    """Returns the slots that an edition needs although it loads no atlas that contains them."""
    return [(row["slot"], edition) for row in rows() for edition in row["editions"]
            if not any(edition in ATLASES[atlas] for atlas in row["atlas"].split("+"))]
