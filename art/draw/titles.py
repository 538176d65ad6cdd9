"""Lettering with words: titles of screens and results, cries of the game, captions in value boxes."""
import re

import kit
from registry import draws, draws_slot

VIOLET = ("#FFFFFF", "#EADFFF", "#A78BE0", "#6F55B0", "#38256E", "#1C0F45")
RED = ("#FFF3E6", "#FF9A7A", "#E03A34", "#9A1220", "#5A0A10", "#2E0408")
RED_GOLD = ("#FFF3C8", "#FFB03A", "#F0602A", "#A8260C", "#5A0A10", "#2E0408")
WHITE = ("#FFFFFF", "#FFFFFF", "#E4ECF8", "#9FB4DA", "#14244A", "#070F24")
METALS = {"steel": kit.STEEL, "silver": kit.STEEL, "violet-white": VIOLET, "red-white": RED, "red-gold": RED_GOLD}


def words(p):
    return re.search(r'"([^"]+)"', p.look)[1]


def metal(p):
    return next((tones for name, tones in METALS.items() if name in p.look.split('"')[0]), kit.GOLD)


@draws("titles-TR", "titles-EN", "lettering")
def title(p):
    return kit.page(p.width, p.height, kit.lettering(words(p), p.width, p.height, metal(p)))


@draws_slot("endingWinTR", "endingWinEN")
def won(p):
    """Two stars stand over the first and the last letter's shoulder."""
    side = p.height * .34
    stars = (kit.pic("gold-star", 0, 0, side, side)
             + kit.pic("gold-star", p.width - side, 0, side, side))
    inner = p.width - side * 1.1
    return kit.page(p.width, p.height, kit.lettering(words(p), inner, p.height, x=side * .55) + stars)


@draws_slot("timeRemaining")
def countdown(p):
    """The last three seconds glow red."""
    tones = RED_GOLD if p.index < 3 else kit.GOLD
    return kit.page(p.width, p.height, kit.lettering(str(p.index + 1), p.width, p.height, tones, size=p.height * 1.02))


@draws_slot("pass", "DeadwoodEN", "ScoreEN", "target2EN", "target2TR", "endingTR", "endingEN", "targetTR", "targetEN",
            "modeTR", "modeEN")
def caption(p):
    text = words(p)
    size = min(p.height * .72, p.height * .72 * (p.width - 6) / kit.text_width(text, p.height * .72, kit.BALOO, 800))
    ink = {"light": "#1B3A78", "deep": "#1B3A78"} if p.slot == "pass" else {}
    return kit.page(p.width, p.height, kit.place(kit.fill(
        "caption", text=kit.escape(text), size=f"{size:.1f}", w=p.width, h=p.height, x=p.width / 2,
        y=f"{p.height / 2 + size * .3:.1f}", **ink)))


@draws_slot("colon")
def colon(p):
    middle, radius = p.width / 2, p.width * .3
    dots = "".join(f'<circle cx="{middle}" cy="{p.height * at:g}" r="{radius:g}" fill="{color}"/>'
                   for at, color in ((.28, "#FFF6D8"), (.72, "#F3C65B")))
    return kit.page(p.width, p.height, dots)


# lettering on a band, with the things it is about behind the band's ends: light, face, deep, lip
BANDS = {"potBroken": kit.RED, "double": kit.BLUE, "okey": kit.GREEN}


@draws_slot("potBrokenTR", "potBrokenEN", "doubleTR", "doubleEN", "okey")
def cry(p):
    light, face, deep, lip = BANDS[re.sub("TR$|EN$", "", p.slot)]
    width, height = p.width, p.height
    things = {
        "p": lambda: "".join(kit.pic("coin", x, y, s, s * 1.024) for x, y, s in
                             ((2, 30, 44), (22, 2, 40), (width - 46, 34, 44), (width - 62, 0, 40), (4, 56, 34),
                              (width - 38, 62, 30))),
        "d": lambda: kit.turned("tile", 26, 48, 52, -14, front="number", number=7, ink="#D3202F", ink_deep="#A90F20")
        + kit.turned("tile", width - 26, 48, 52, 14, front="number", number=7, ink="#0F6FCB", ink_deep="#084E9B", pip="disc"),
        "o": lambda: kit.turned("tile", 28, 48, 54, -12, front="okey") + kit.turned("tile", width - 28, 48, 54, 12, front="okey"),
    }[p.slot[0]]()
    edge = 26
    band = f"""<defs><linearGradient id="f" x2="0" y2="1"><stop offset="0" stop-color="{light}"/><stop offset=".35" stop-color="{face}"/>
<stop offset="1" stop-color="{deep}"/></linearGradient><linearGradient id="r" x2="0" y2="1"><stop offset="0" stop-color="#FFF0B4"/>
<stop offset=".5" stop-color="#FFC94C"/><stop offset="1" stop-color="#C87B16"/></linearGradient></defs>
<rect x="{edge}" y="25" width="{width - 2 * edge}" height="56" rx="14" fill="{lip}"/>
<rect x="{edge}" y="20" width="{width - 2 * edge}" height="56" rx="14" fill="url(#r)"/>
<rect x="{edge + 3}" y="23" width="{width - 2 * edge - 6}" height="50" rx="11" fill="{lip}"/>
<rect x="{edge + 4.5}" y="24.5" width="{width - 2 * edge - 9}" height="47" rx="10" fill="url(#f)"/>"""
    outline = (*WHITE[:4], lip, lip)
    text = kit.lettering(words(p), width - 2 * edge - 10, 60, outline, x=edge + 5, y=18, size=52)
    return kit.page(width, height, things + kit.scope(band) + text)
