"""Draws the flat signs of Pişti, which have one colour and no shading."""
import kit
from registry import draws, draws_slot
from shapes import circle, line, picture, rect
from signs import sign

NAVY, INK, WHITE = "#17406D", "#1B2430", "#FFFFFF"

SIGNS = {
    "chat01": ("bubble-outline", WHITE), "chat02": ("bubble", WHITE), "chat03": ("bubble-outline", WHITE),
    "addressbook01": ("friend-add", WHITE), "addressbook2": ("friend-add", NAVY), "van2": ("storefront", NAVY),
    "fullscreen": ("full-screen", WHITE), "menuIconWhite": ("menu", WHITE), "sendicon": ("plane", WHITE),
    "sendiconblack": ("plane", INK), "upicon": ("up", INK), "upiconwhite": ("up", WHITE), "downicon": ("down", INK),
    "downiconwhite": ("down", WHITE), "cross": ("cross", WHITE), "agent2": ("person", NAVY), "back2": ("back", NAVY),
    "block": ("blocked", NAVY), "friends": ("friends", NAVY), "light2": ("logout", NAVY),
    "question": ("question-round", NAVY),
    "settings": ("gear", NAVY), "shop": ("bag-plain", NAVY), "shutdown2": ("power", NAVY), "sound": ("loud", NAVY),
    "privacy": ("private", NAVY), "bagWhite": ("bag-plain", WHITE), "facebookIcon": ("guest", WHITE),
}


@draws("pisti-icons")
def flat(p):
    name, colour = SIGNS[p.slot]
    size = min(p.width, p.height)
    unread = circle(p.width * .78, p.height * .24, 15, fill="#E5303A", stroke=NAVY, stroke_width=4)
    return picture(p, sign(name, p.width / 2, p.height / 2, size / 74, colour, dark=0),
                   unread if p.slot == "chat03" else "")


MARKS = {"star2": "star", "shield2": "shield", "fire2": "fire", "fireshield": "fire-shield", "connect": "plug"}


@draws_slot(*MARKS)
def mark(p):
    return kit.whole(p, "mark", sign=MARKS[p.slot])


@draws_slot("spinner")
def spinner(p):
    """Draws three quarters of a ring.

    Its centre is the middle of the picture, because the client turns the picture.
    """
    return picture(p, line("M48 14A34 34 0 1 0 82 48", 9))


def small_card(x, turn, suit, colour, modern):
    """Draws a small card.

    A modern card has one large pip, a classic card has a second, small one in its corner.
    """
    pips = ((0, 2, .43),) if modern else ((0, 5, .3), (-11, -17, .17))
    return (f'<g transform="translate({x} 37) rotate({turn})">'
            + rect(-19, -27, 38, 54, round=5, fill="#FFF", stroke=NAVY, stroke_width=3)
            + "".join(sign(suit, dx, dy, size, colour, dark=0) for dx, dy, size in pips) + "</g>")


@draws_slot("cardsLogo01", "cardsLogo02")
def deck(p):
    if p.slot == "cardsLogo02":
        return picture(p, small_card(32, -9, "diamond", "#0F6FCB", True), small_card(64, 9, "heart", "#D3202F", True))
    return picture(p, small_card(32, -9, "heart", "#D3202F", False), small_card(64, 9, "spade", INK, False))
