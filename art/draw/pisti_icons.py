"""Signs of the flat interface: one colour, no light."""
import kit
from registry import draws, draws_slot
from signs import sign

NAVY, INK, WHITE = "#17406D", "#1B2430", "#FFFFFF"

SIGNS = {
    "chat01": ("bubble-outline", WHITE), "chat02": ("bubble", WHITE), "chat03": ("bubble-outline", WHITE),
    "addressbook01": ("friend-add", WHITE), "addressbook2": ("friend-add", NAVY), "van2": ("storefront", NAVY),
    "fullscreen": ("full-screen", WHITE), "menuIconWhite": ("menu", WHITE), "sendicon": ("plane", WHITE),
    "sendiconblack": ("plane", INK), "upicon": ("up", INK), "upiconwhite": ("up", WHITE), "downicon": ("down", INK),
    "downiconwhite": ("down", WHITE), "cross": ("cross", WHITE), "agent2": ("person", NAVY), "back2": ("back", NAVY),
    "block": ("blocked", NAVY), "friends": ("friends", NAVY), "light2": ("logout", NAVY), "question": ("question-round", NAVY),
    "settings": ("gear", NAVY), "shop": ("bag-plain", NAVY), "shutdown2": ("power", NAVY), "sound": ("loud", NAVY),
    "privacy": ("private", NAVY), "facebookIcon": ("guest", WHITE),
}


@draws("pisti-icons")
def flat(p):
    name, colour = SIGNS[p.slot]
    size = min(p.width, p.height)
    unread = f'<circle cx="{p.width * .78:g}" cy="{p.height * .24:g}" r="15" fill="#E5303A" stroke="{NAVY}" stroke-width="4"/>'
    return kit.page(p.width, p.height, sign(name, p.width / 2, p.height / 2, size / 74, colour, dark=0)
                    + (unread if p.slot == "chat03" else ""))


MARKS = {"star2": "star", "shield2": "shield", "fire2": "fire", "fireshield": "fire-shield", "connect": "plug"}


@draws_slot(*MARKS)
def mark(p):
    return kit.whole(p, "mark", sign=MARKS[p.slot])


@draws_slot("spinner")
def spinner(p):
    """Open by a quarter; its centre is the picture's, since it turns."""
    return kit.page(p.width, p.height, '<path d="M48 14A34 34 0 1 0 82 48" fill="none" stroke="#FFF" stroke-width="9" stroke-linecap="round"/>')


SUITS = {"heart": ("M0 .95C-.2 .6-1 .2-1-.34-1-.72-.75-.95-.46-.95-.24-.95-.07-.83 0-.62 .07-.83 .24-.95 .46-.95 .75-.95 1-.72 1-.34 1 .2 .2 .6 0 .95Z", "#D3202F"),
         "diamond": ("M0-1.060C.17-.68 .54-.25 .87 0 .54 .25 .17 .68 0 1.06-.17 .68-.54 .25-.87 0-.54-.25-.17-.68 0-1.060Z", "#0F6FCB"),
         "spade": ("M0-1C.18-.66 1-.2 1 .28 1 .56 .79 .74 .54 .74 .35 .74 .19 .65 .11 .5 .13 .72 .22 .88 .38 1H-.38C-.22 .88-.13 .72-.11 .5-.19 .65-.35 .74-.54 .74-.79 .74-1 .56-1 .28-1-.2-.18-.66 0-1Z", "#1B2430")}


def small_card(x, turn, suit, large):
    """Modern cards have one large pip, classic ones a small one in the corner too."""
    path, colour = SUITS[suit]
    pips = ((0, 2, 13),) if large else ((0, 5, 9), (-11, -17, 5))
    return (f'<g transform="translate({x} 37) rotate({turn})"><rect x="-19" y="-27" width="38" height="54" rx="5" fill="#FFF" stroke="#17406D" stroke-width="3"/>'
            + "".join(f'<path transform="translate({dx} {dy}) scale({size})" d="{path}" fill="{colour}"/>' for dx, dy, size in pips) + "</g>")


@draws_slot("cardsLogo01", "cardsLogo02")
def deck(p):
    modern = p.slot == "cardsLogo02"
    back, front = ("diamond", "heart") if modern else ("heart", "spade")
    return kit.page(p.width, p.height, small_card(32, -9, back, modern) + small_card(64, 9, front, modern))
