"""Draws the pictures of the art list as SVG files; see art/README.md."""
import argparse
import collections
import pathlib
import sys

sys.dont_write_bytecode = True

import budget
import kit
import registry
import sheet
import slots
from picture import pictures, unloaded

# The scale at which pictures are stored. Each key names a single picture, a list of pictures, an atlas or a
# group of the art list. All other pictures are stored in full size. A smaller scale saves graphics memory,
# and soft or moving pictures look nearly the same. The lobby's moving pictures show faces and numbers, so
# their scale is larger than that of other animations. It is largest in Okey and 101, which load no pictures
# of cards and therefore have more free memory.
DENSITY = {"backgrounds": .55, "effects": .5, "animation-aura": .5, "animation-level": .5, "animation-lobby": .72,
           "animation-logo": .5, "ray": .5, "AdOkey": .5, "Ad101": .5, "Ad101Horizontal": .5,
           "pistiMat": .5, "inviteEnvelope": .67, "atlasOkey4R": .45, "atlasAnim1": .8, "atlasAnim1Y": .8}


def density(picture):
    named = (DENSITY.get(name) for name in (picture.slot, picture.list, picture.atlas, picture.group))
    return next(filter(None, named), 1)


def draw(picture):
    """Returns the finished SVG document, or None if no function draws this picture yet."""
    function = registry.drawer(picture)
    if not function:
        return None
    kit.start_document()
    svg = function(picture)
    if not svg:
        return None
    if kit.size(svg) != (picture.width, picture.height):
        raise ValueError(f"{picture.slot} ({picture.atlas}) is {kit.size(svg)}, not {picture.width} x {picture.height}")
    return svg


def write_if_changed(file, text):
    if not file.exists() or file.read_text("utf-8") != text:
        file.parent.mkdir(parents=True, exist_ok=True)
        file.write_text(text, "utf-8")


def write_all(folder):
    """Writes an SVG file for each picture, and pictures.tsv, the list of pictures for the atlas packer."""
    lines, missing, kept = [], collections.defaultdict(list), set()
    for picture in pictures():
        name = f"{picture.atlas}/{picture.region}.svg"
        try:
            svg = draw(picture)
        except Exception as error:  # The build continues, so that the programs get all other pictures.
            print(f"warning: {picture.slot} can't be drawn: {type(error).__name__}: {error}")
            svg = None
        if svg:
            write_if_changed(folder / name, svg)
            kept.add(folder / name)
        else:
            missing[picture.group].append(f"{picture.slot} ({picture.width} x {picture.height})")
        lines.append("\t".join(map(str, (picture.atlas, picture.region, picture.width, picture.height, density(picture),
                                         name if svg else ""))))
    for old in set(folder.glob("*/*.svg")) - kept:
        old.unlink()
    write_if_changed(folder / "pictures.tsv", "\n".join(lines) + "\n")
    for group, names in missing.items():
        print(f"warning: no picture yet in {group}: {', '.join(dict.fromkeys(names))}")
    for slot, edition in unloaded():
        print(f"warning: edition {edition} reads {slot} but loads no atlas with it")


def write_sheet(file, groups, slots, atlas, zoom, tallest):
    wanted = [p for p in pictures() if (p.group in groups or p.slot in slots or p.list in slots)
              and (not atlas or p.atlas == atlas)]
    drawn, seen = [], set()
    for picture in wanted:
        svg = draw(picture)
        if not svg:
            print(f"no picture yet: {picture.slot} ({picture.atlas})")
        # Several atlases can contain the same picture. The PNG file shows this picture only once.
        elif (picture.slot, svg) not in seen:
            seen.add((picture.slot, svg))
            drawn.append((picture, svg))
    sheet.write(drawn, file, zoom, tallest)


def main():
    arguments = argparse.ArgumentParser(prog="python3 art/draw", description=__doc__)
    arguments.add_argument("--out", type=pathlib.Path, help="folder that gets all SVG files")
    arguments.add_argument("--members", type=pathlib.Path, help="folder that gets the members of Assets")
    arguments.add_argument("--budget", type=pathlib.Path, help="folder of the packed atlases, to be weighed")
    arguments.add_argument("--sheet", type=pathlib.Path, help="PNG file that gets a contact sheet of --only or --slot")
    arguments.add_argument("--only", default="", help="groups, with commas")
    arguments.add_argument("--slot", default="", help="slots or lists, with commas")
    arguments.add_argument("--atlas", default="", help="only this atlas's pictures")
    arguments.add_argument("--zoom", type=float, default=.66, help="pixels of the sheet per texture pixel")
    arguments.add_argument("--tallest", type=float, default=330, help="limit of a picture's height on the sheet")
    given = arguments.parse_args()
    if given.members:
        return slots.write(given.members, write_if_changed)
    if given.budget:
        return budget.check(given.budget)
    registry.load_all()
    if given.out:
        write_all(given.out)
    if given.sheet:
        write_sheet(given.sheet, given.only.split(","), given.slot.split(","), given.atlas, given.zoom, given.tallest)


main()
