"""Composes pictures from the templates in art/kit.

Most functions return SVG text. Sizes are in texture pixels.

The <!ENTITY> lines at the top of a template declare its variables. A `-` in a variable's name is written as
`_` in Python: fill("tile", ink_deep="#A90F20") sets `ink-deep`.
"""
import functools
import re

from letters import text_width
from picture import ART

UBUNTU, BALOO = "Ubuntu", "Baloo Bhaijaan 2"

# Colours of buttons: light, face, deep, lower edge
GREEN = ("#5FDB7C", "#1F9E49", "#0E6B2E", "#08401B")
BLUE = ("#63B4FF", "#1F6FD6", "#1049A0", "#082C66")
RED = ("#FF8A7C", "#D5323C", "#94161F", "#5A0A10")
GREY = ("#A3AEBF", "#6B778C", "#4A5468", "#2B3241")
# Colours of metal letters: top, upper middle, lower middle, bottom, outline, shadow
GOLD = ("#FFFBE0", "#FFD84A", "#F09A10", "#B85C00", "#5A2E00", "#2E1500")
STEEL = ("#FFFFFF", "#D6E4F7", "#8EA8CC", "#4F6C98", "#1C2F55", "#0B1630")

_scopes = 0


def start_document():
    """Starts the numbers in a document's ids at 0 again, so that each run writes exactly the same file."""
    global _scopes
    _scopes = 0


@functools.cache
def _template(name):
    text = (ART / "kit" / f"{name}.svg").read_text("utf-8")
    variables = dict(re.findall(r'<!ENTITY\s+([\w-]+)\s+"([^"]*)">', text))
    return re.sub(r"<!--.*?-->", "", text[text.index("<svg"):], flags=re.S).strip(), variables


def fill(name, **variables):
    """Returns a template as SVG text, in which the variables are replaced by their values."""
    text, values = _template(name)
    given = {key.replace("_", "-"): str(value) for key, value in variables.items()}
    if unknown := given.keys() - values.keys():
        raise KeyError(f"{name}.svg has no variable {sorted(unknown)}")
    values = values | given
    put = lambda text: re.sub(r"&([\w-]+);", lambda m: values.get(m[1], m[0]), text)
    return put(put(text))  # The second call is for values that contain a variable themselves.


def scope(svg):
    """Renames all ids of a drawing, so that several drawings in one document don't use the same id."""
    global _scopes
    _scopes += 1
    mark = f"u{_scopes}-"
    svg = re.sub(r'(?<=\s)id="([^"]+)"', rf'id="{mark}\1"', svg)
    return re.sub(r'(url\(#|href="#)', rf"\g<1>{mark}", svg)


def size(svg):
    head = svg[:svg.index(">")]
    return tuple(float(re.search(rf'\s{side}="([\d.]+)', head)[1]) for side in ("width", "height"))


def place(svg, x=0, y=0, width=None, height=None, view=None):
    """Places a drawing at x, y and stretches it to the given size.

    `view` (x, y, width, height) selects a part of it.
    """
    own_width, own_height = size(svg)
    view = view or (0, 0, own_width, own_height)
    head = (f'<svg x="{x:g}" y="{y:g}" width="{width or own_width:g}" height="{height or own_height:g}" '
            f'viewBox="{" ".join(f"{n:g}" for n in view)}" preserveAspectRatio="none">')
    return re.sub(r"<svg[^>]*>", lambda _: head, scope(svg), count=1)


def pic(name, x=0, y=0, width=None, height=None, view=None, **variables):
    """Fills a template with the variables and places it like `place`."""
    return place(fill(name, **variables), x, y, width, height, view)


def turned(name, x, y, width, degrees, **variables):
    """Places a template with its middle at x, y and turns it."""
    own = size(fill(name, **variables))
    height = width * own[1] / own[0]
    return (f'<g transform="translate({x:g} {y:g}) rotate({degrees})">'
            f"{pic(name, -width / 2, -height / 2, width, height, **variables)}</g>")


def page(width, height, body, view=None):
    """Returns a complete SVG document with this content."""
    view = view or (0, 0, width, height)
    return (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{width}" '
            f'height="{height}" viewBox="{" ".join(f"{n:g}" for n in view)}">{body}</svg>')


def whole(picture, name, **variables):
    """Returns a document that shows one template, stretched to the size of the picture."""
    return page(picture.width, picture.height, pic(name, 0, 0, picture.width, picture.height, **variables))


def escape(text):
    return str(text).replace("&", "&amp;").replace("<", "&lt;")


def label(text, x, y, size, color="#FFF", width=0, align=None, shadow=False, weight=700, family=UBUNTU):
    """Draws a line of text whose top is at y.

    If a width is given, the text is centred in it, or aligned by `align`.
    """
    align = align or ("center" if width else "left")
    at = {"left": x, "center": x + width / 2, "right": x + width}[align]
    anchor = {"left": "start", "center": "middle", "right": "end"}[align]
    base = y + size * .93 + 1
    font = f'font-family="{family}" font-weight="{weight}" font-size="{size:g}" text-anchor="{anchor}"'
    dark = f'<text {font} x="{at + 1:g}" y="{base + 1.5:g}" fill="#000" fill-opacity=".75">{escape(text)}</text>'
    return (dark if shadow else "") + f'<text {font} x="{at:g}" y="{base:g}" fill="{color}">{escape(text)}</text>'


def lettering(text, width, height, metal=GOLD, x=0, y=0, size=None):
    """Draws metal letters as large as the box allows, without squeezing them.

    The box also has room for İ, Ğ and Ç.

    The text must already be in capitals. This function can't convert it, because the capital of i is İ in
    Turkish, but I in English.
    """
    size = size or height * .78
    size = min(size, size * width * .97 / (text_width(text, size, BALOO, 800) + size * .17))
    a, b, c, d, outline, foot = metal
    rim, base = size * .133, y + height / 2 + size * .295
    metal_id = "metal"
    top, low = base - size * .64, base
    letters = (f'font-family="{BALOO}" font-weight="800" font-size="{size:.2f}" text-anchor="middle" '
               f'stroke-linejoin="round" x="{x + width / 2:g}"')
    layers = [(size * .05, foot, rim), (0, outline, rim), (0, d, rim * .3), (-size * .017, a, rim * .1)]
    body = "".join(f'<text {letters} y="{base + down:.2f}" fill="{color}" stroke="{color}" stroke-width="{stroke:.2f}">'
                   f"{escape(text)}</text>" for down, color, stroke in layers)
    gradient = (f'<linearGradient id="{metal_id}" gradientUnits="userSpaceOnUse" x1="0" y1="{top:.2f}" x2="0" '
                f'y2="{low:.2f}"><stop offset="0" stop-color="{a}"/><stop offset=".48" stop-color="{b}"/>'
                f'<stop offset=".52" stop-color="{c}"/><stop offset="1" stop-color="{b}"/></linearGradient>')
    return scope(f'<g><defs>{gradient}</defs>{body}<text {letters} y="{base:.2f}" fill="url(#{metal_id})">'
                 f"{escape(text)}</text></g>")
