"""Draws the pieces of the animated logo in the colours of each edition."""
import math

import kit
from cards import FACES, JOKER, SUITS
from registry import draws_slot

# The logo of each edition. `enamel` holds the colours of the shield, `top` is the upper word, and `game` is
# the lower word. `size`, `outline` and `foot` are the size and the two outline colours of the lower word.
# `fit` holds the scale of each word, and the pixels by which the word is moved down.
EDITIONS = {
    "O": {"enamel": ("#3FD08C", "#0E8A58", "#045236", "#012A1B"), "top": "VELMORO",
          "game": "OKEY", "size": 126, "outline": "#04402A", "foot": "#012216",
          "fit": {"Logo_Title_Top": (1, 0), "Logo_Title_Bottom": (1, 0)}},
    "Z": {"enamel": ("#5FA8F2", "#1F66C4", "#0B3472", "#061C40"), "top": "QUINTARYX",
          "game": "101 ZODE", "size": 146, "outline": "#0B3472", "foot": "#061C40",
          "fit": {"Logo_Title_Top": (1, 40), "Logo_Title_Bottom": (.8, 14)}},
    "R": {"enamel": ("#E0607A", "#9A2540", "#551022", "#2A0610"), "top": "MARROWFEN",
          "game": "RUMMY 500", "size": 84, "outline": "#551022", "foot": "#2A0610",
          "fit": {"Logo_Title_Top": (.9, 4), "Logo_Title_Bottom": (.94, 3)}},
    "G": {"enamel": ("#A27BF0", "#5B35B5", "#341A78", "#190A40"), "top": "DRAVENHALL",
          "game": "GIN RUMMY", "size": 100, "outline": "#341A78", "foot": "#190A40",
          "fit": {"Logo_Title_Top": (.76, 0), "Logo_Title_Bottom": (.92, 8)}},
}


# The points of the shield's outline, clockwise from the middle of its top. (0, 0) is the centre.
SHIELD = ((0, -178), (74, -164), (150, -158), (228, -166), (250, -42), (226, 62), (152, 120), (104, 156), (42, 172), (0, 190),
          (-42, 172), (-104, 156), (-152, 120), (-226, 62), (-250, -42), (-228, -166), (-150, -158), (-74, -164), (0, -178))
WIDENING = 1.15  # factor for the width of the shield in editions with long titles


def shield_outline(edition):
    stretch = 1 if edition == "O" else WIDENING
    start, *curves = (f"{x * stretch:g} {y}" for x, y in SHIELD)
    return f"M{start}C{' '.join(curves)}Z"


@draws_slot("logoFrame")
def shield(p):
    enamel = dict(zip(("light", "face", "deep", "dark"), EDITIONS[p.edition]["enamel"]))
    return kit.whole(p, "logo-shield", outline=shield_outline(p.edition), **enamel)


def fitted(p, template, **variables):
    """Draws a word of the logo.

    The values of `fit` scale it and move it down, so that it fits on the shield.
    """
    size, lowered = EDITIONS[p.edition]["fit"][p.slot]
    width, height = p.width * size, p.height * size
    return kit.page(p.width, p.height, kit.pic(template, (p.width - width) / 2, (p.height - height) / 2 + lowered, width,
                                               height, w=p.width, h=p.height, **variables))


@draws_slot("Logo_Title_Top")
def upper_word(p):
    return fitted(p, "logo-word", word=EDITIONS[p.edition]["top"])


@draws_slot("Logo_Title_Bottom")
def lower_word(p):
    own = EDITIONS[p.edition]
    return fitted(p, "logo-game", text=own["game"], size=own["size"], stars=int(p.edition == "O"), outline=own["outline"],
                  foot=own["foot"])


def playing_card(suit, rank):
    return {"face": FACES.get(rank, "number"), "rank": rank, **SUITS[suit]}


HEART, DIAMOND, CLUB, SPADE = range(4)
# The three pieces beside the logo. The first value is the number of degrees by which the piece is turned. The
# other values describe the piece in each edition: a tile for Okey and 101, a card for Rummy 500, a card for
# Gin.
PIECES = {
    "Tile_L": (-14, {"number": 1, "ink": "#D3202F", "ink_deep": "#A90F20", "pip": "diamond"},
               playing_card(HEART, "A"), playing_card(SPADE, "J")),
    "Tile_R_Top": (10, {"number": 7, "ink": "#0F6FCB", "ink_deep": "#084E9B", "pip": "disc"},
                   playing_card(CLUB, "K"), playing_card(HEART, "Q")),
    "Tile_R_Bottom": (18, {"front": "okey"}, JOKER, playing_card(DIAMOND, "10")),
}


def tilted(p, name, degrees, **variables):
    """Draws a turned template as large as possible without touching the border of the picture."""
    width, height = kit.size(kit.fill(name, **variables))
    turn = math.radians(abs(degrees))
    across = width * math.cos(turn) + height * math.sin(turn)
    down = height * math.cos(turn) + width * math.sin(turn)
    scale = min((p.width - 2) / across, (p.height - 2) / down)
    return kit.page(p.width, p.height, kit.turned(name, p.width / 2, p.height / 2, width * scale, degrees, **variables))


@draws_slot(*PIECES)
def piece(p):
    degrees, tile, rummy, gin = PIECES[p.slot]
    if p.edition in "OZ":
        return tilted(p, "tile", degrees, **tile)
    return tilted(p, "card", degrees, **(rummy if p.edition == "R" else gin))


@draws_slot("Dice")
def die(p):
    if p.edition in "OZ":
        return kit.whole(p, "logo-die")
    notches = "".join(f'<path d="M38 4H52L50 17H40Z" transform="rotate({turn} 45 45)"/>' for turn in range(0, 360, 60))
    return kit.page(p.width, p.height, f"""<defs><linearGradient id="g" x2="0" y2="1"><stop offset="0" stop-color="#FFF0B4"/>
<stop offset=".4" stop-color="#FFC94C"/><stop offset="1" stop-color="#C87B16"/></linearGradient></defs>
<circle cx="45" cy="47" r="42" fill="#3A1C00"/><circle cx="45" cy="44" r="41" fill="#5A2E00"/><circle cx="45" cy="44" r="39" fill="url(#g)"/>
<g fill="#FFFBEC" transform="translate(0 -1)">{notches}</g><circle cx="45" cy="44" r="25" fill="#7A3F00"/><circle cx="45" cy="44" r="23" fill="url(#g)"/>
{kit.pic("gold-star", 27, 25, 36, 36, light="#FFFDF0", metal="#FFF0B4", deep="#FFD76A", outline="#8A4A08")}""")


@draws_slot("ray")
def ray(p):
    return kit.whole(p, "logo-rays")
