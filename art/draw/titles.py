"""Draws words: titles of screens and results, calls during a game, and small captions of values."""
import re

import kit
from registry import draws, draws_slot

VIOLET = ("#FFFFFF", "#EADFFF", "#A78BE0", "#6F55B0", "#38256E", "#1C0F45")
RED = ("#FFF3E6", "#FF9A7A", "#E03A34", "#9A1220", "#5A0A10", "#2E0408")
RED_GOLD = ("#FFF3C8", "#FFB03A", "#F0602A", "#A8260C", "#5A0A10", "#2E0408")
METALS = {"steel": kit.STEEL, "silver": kit.STEEL, "violet-white": VIOLET, "red-white": RED, "red-gold": RED_GOLD}


def words(p):
    return re.search(r'"([^"]+)"', p.look)[1]


def metal(p):
    return next((tones for name, tones in METALS.items() if name in p.look.split('"')[0]), kit.GOLD)


# The outlines of small signs beside a title, in a square of 100 x 100
SIGNS = {
    "lightning": "M60 2 16 56H45L34 98 84 38H55Z",
    "key": "M32 4A28 28 0 1 0 44 57L54 67V79H66V91H92V70L57 42A28 28 0 0 0 32 4ZM27 19A9 9 0 1 1 26.9 19Z",
    "cup": "M24 6H76V16H94C94 40 86 50 71 52 67 62 61 66 55 68V80H70V94H30V80H45V68C39 66 33 62 29 52 14 50 6 40 6 16H24Z",
    "shield": "M50 3C62 11 76 14 90 13V48C90 74 71 89 50 97 29 89 10 74 10 48V13C24 14 38 11 50 3Z",
}


def sign(name, x, y, side):
    """Draws a sign in the same gold as the letters of the title."""
    if name == "star":
        return kit.pic("gold-star", x - side * .1, y - side * .1, side * 1.2, side * 1.2)
    top, upper, lower, foot, outline, shade = kit.GOLD
    path = f'<path d="{SIGNS[name]}" fill-rule="evenodd" '
    return kit.scope(f"""<g transform="translate({x:g} {y:g}) scale({side / 100:g})" stroke-linejoin="round"><defs>
<linearGradient id="m" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset=".46" stop-color="{upper}"/><stop offset=".54" stop-color="{lower}"/><stop offset="1" stop-color="{upper}"/></linearGradient></defs>
{path}transform="translate(0 9)" fill="{shade}" stroke="{shade}" stroke-width="24"/>{path}fill="{outline}" stroke="{outline}" stroke-width="24"/>
{path}fill="{foot}" stroke="{foot}" stroke-width="6"/>{path}fill="url(#m)"/></g>""")


# The signs beside a title. The key is a part of the description in the art list. The value is the sign, and 1
# if it is drawn only before the title or 2 if it is drawn on both sides.
BESIDE = {"two small stars": ("star", 2), "lightning": ("lightning", 1), "key": ("key", 1), "small cup": ("cup", 1),
          "laurel": ("star", 2), "small shield": ("shield", 1)}


@draws("titles-TR", "titles-EN", "lettering")
def title(p):
    text, tones = words(p), metal(p)
    name, sides = next((beside for hint, beside in BESIDE.items() if hint in p.look), ("", 0))
    if not sides:
        return kit.page(p.width, p.height, kit.lettering(text, p.width, p.height, tones))
    size = p.height * .78
    side, gap = size * .58, size * .2
    room = side + gap
    size = min(size, size * (p.width - sides * room - 4) / (kit.text_width(text, size, kit.BALOO, 800) + size * .17))
    width = kit.text_width(text, size, kit.BALOO, 800) + size * .17
    left = (p.width - width - sides * room) / 2
    top = p.height * .5 - side * .52
    signs = sign(name, left, top, side) + (sign(name, left + room + width + gap, top, side) if sides == 2 else "")
    return kit.page(p.width, p.height, kit.lettering(text, width, p.height, tones, left + room, size=size) + signs)


@draws_slot("timeRemaining")
def countdown(p):
    """Draws the number of seconds that are left. The last three are red."""
    tones = RED_GOLD if p.index < 3 else kit.GOLD
    return kit.page(p.width, p.height, kit.lettering(str(p.index + 1), p.width, p.height, tones, size=p.height * 1.02))


@draws_slot("pass", "DeadwoodEN", "ScoreEN", "target2EN", "target2TR", "endingTR", "endingEN", "targetTR", "targetEN",
            "modeTR", "modeEN")
def caption(p):
    """Draws small capitals. If the picture isn't wide enough for two words, they are written in two lines."""
    lines = words(p).split() if p.width < 2 * p.height else [words(p)]
    height = p.height / len(lines)
    size = height * (.72 if len(lines) == 1 else .8)
    size = min(size, *(size * (p.width - 6) / kit.text_width(line, size, kit.BALOO, 800) for line in lines))
    ink = {"light": "#1B3A78", "deep": "#1B3A78"} if p.slot == "pass" else {}
    return kit.page(p.width, p.height, "".join(kit.place(kit.fill(
        "caption", text=kit.escape(line), size=f"{size:.1f}", w=p.width, h=p.height, x=p.width / 2,
        y=f"{p.height / 2 + height * .9 * (n - (len(lines) - 1) / 2) + size * .3:.1f}", **ink)) for n, line in enumerate(lines)))


@draws_slot("colon")
def colon(p):
    middle, radius = p.width / 2, p.width * .3
    dots = "".join(f'<circle cx="{middle}" cy="{p.height * at:g}" r="{radius:g}" fill="{color}"/>'
                   for at, color in ((.28, "#FFF6D8"), (.72, "#F3C65B")))
    return kit.page(p.width, p.height, dots)


# The badges that say how a hand was won: the sign of each badge and its colours
BADGES = {"potBroken": ("pot", kit.RED), "double": ("pair", kit.BLUE), "okey": ("okey", kit.GREEN)}
SIGN_WIDTH = 53


@draws_slot("potBrokenTR", "potBrokenEN", "doubleTR", "doubleEN", "okey")
def badge(p):
    text, (name, tones) = words(p), BADGES[re.sub("TR$|EN$", "", p.slot)]
    band = p.width - SIGN_WIDTH
    size = min(46, 46 * (band - 58) / kit.text_width(text, 46, kit.BALOO, 800))
    return kit.whole(p, "finish-badge", sign=name, text=text, size=f"{size:.1f}", w=p.width, band=band, inner=band - 6,
                     gloss=band - 28, mid=band / 2 + 60, **dict(zip(("light", "face", "deep", "lip"), tones)))
