"""Writes a PNG file that shows many pictures side by side, on two dark backgrounds and a light one."""
import os
import subprocess
import tempfile

import kit
from picture import ART

GROUNDS = ("#0B4A3C", "#12203F", "#E4E8F0")
WIDTH, GAP, CAPTION = 1600, 12, 13


def _shelves(drawn, zoom, tallest):
    """Arranges the pictures in rows. Yields (picture, svg, x, y, width, height) for each.

    The last item has no picture. Its y is the height of all rows.
    """
    x = y = GAP
    row = 0
    for picture, svg in drawn:
        scale = min(zoom, tallest / picture.height, (WIDTH - 2 * GAP) / picture.width)
        width, height = picture.width * scale, picture.height * scale
        column = max(width, min(90, len(picture.slot) * 6))
        if x + column > WIDTH - GAP:
            x, y, row = GAP, y + row + CAPTION + GAP, 0
        yield picture, svg, x, y, width, height
        x, row = x + column + GAP, max(row, height)
    yield None, None, 0, y + row + CAPTION + GAP, 0, 0


def write(drawn, file, zoom=.66, tallest=330):
    places = list(_shelves(drawn, zoom, tallest))
    band = places.pop()[3]
    kit.start_document()
    body = ""
    for number, ground in enumerate(GROUNDS):
        top = number * band
        ink = "#9FB4DA" if number < 2 else "#44506A"
        body += f'<rect y="{top:g}" width="{WIDTH}" height="{band:g}" fill="{ground}"/>'
        for picture, svg, x, y, width, height in places:
            body += kit.place(svg, x, y + top, width, height)
            body += kit.label(picture.slot, x, y + top + height, 10, ink, weight=400)
    render(kit.page(WIDTH, round(band * len(GROUNDS)), body), file)


def render(svg, file, zoom=1):
    """Writes SVG text as a PNG file. Uses the fonts of this project, not those of the computer."""
    with tempfile.NamedTemporaryFile("w", suffix=".svg", encoding="utf-8") as source:
        source.write(svg)
        source.flush()
        subprocess.run(["rsvg-convert", "--unlimited", "--zoom", str(zoom), source.name, "--output", str(file)], check=True,
                       env=os.environ | {"FONTCONFIG_FILE": str(ART / "fonts" / "fonts.conf")})
