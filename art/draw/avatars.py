"""Draws the portraits of players: a head on a coloured background, with clothes from kit/avatar.svg."""
import kit
from registry import draws, draws_slot

HEAD = (26, 8, 188)  # left, top and side of the square in which a head is drawn

TEAL, WINE, VIOLET = ("#8FE0D8", "#1E7F86"), ("#E0708A", "#6E1730"), ("#C7A6F5", "#5A37A8")
BLUE, GREEN, NAVY = ("#A9D6FF", "#2F6FC0"), ("#B9EBAE", "#3C8F4E"), ("#5F83C4", "#152A58")
SAND, AMBER, ROSE = ("#FFF0CC", "#D9A45A"), ("#FFE08A", "#E08A24"), ("#FFDCE4", "#D0708E")
BROWN, DUSK, YELLOW = ("#D9B48A", "#6E4222"), ("#8A63C9", "#2A1450"), ("#FFF3A8", "#E8B020")
NIGHT, FOREST, RED = ("#4A6AB8", "#0E1A44"), ("#8FCB8A", "#1F5A38"), ("#FF9A8A", "#A81E2A")

def cloth(light, tone, deep):
    """The three colours of a piece of clothing, as variables of kit/avatar.svg."""
    return {"tone_light": light, "tone": tone, "tone_deep": deep}


RED_CLOTH = cloth("#F26A6A", "#CE2F3E", "#7E1020")
GREEN_CLOTH = cloth("#4FB47C", "#2E8A5A", "#17583A")
BLUE_CLOTH = cloth("#5B95E8", "#2C62BC", "#143670")
TWEED = cloth("#8C9AB4", "#5C6A86", "#333E56")

# Each row describes a portrait: the head, the colours of the background, the clothes, an extra such as
# glasses or a cap, and the colours of the clothes. Some rows end with the square in which the head is drawn.
# All other heads are drawn in the same square.
PEOPLE = [
    ("woman-black", SAND, "scarf", "none", RED_CLOTH),
    ("man-beard", TEAL, "jumper", "none", GREEN_CLOTH),
    ("woman-auburn", AMBER, "jacket", "none", BLUE_CLOTH),
    ("man-old", WINE, "jacket", "cap", TWEED),
    ("woman-scarf", VIOLET, "none", "flowers", {}, (-34, -6, 308)),
    ("man-shaved", BLUE, "jumper", "glasses", cloth("#FFD36A", "#E8A020", "#9A5E08"), (26, 13, 188)),
    ("woman-blonde", GREEN, "shirt", "none", GREEN_CLOTH),
    ("man-bald", NAVY, "hoodie", "none", cloth("#FFB05A", "#F07A18", "#A34606")),
    ("woman-old", ROSE, "dress", "pearls", cloth("#B48AE0", "#7A4CB8", "#432070")),
    ("man-white", BROWN, "waistcoat", "beard", cloth("#4A5A78", "#2A3A58", "#131E36")),
    ("girl-violet", DUSK, "hoodie", "headphones", cloth("#6FE3F0", "#18A8C0", "#0A5A70")),
    ("man-dark", YELLOW, "denim", "none", cloth("#7FA8DE", "#3F6FB4", "#1E3F74")),
    ("cat", TEAL, "bow", "none", cloth("#6FA8F0", "#2F6FC8", "#163F86")),
    ("owl", NIGHT, "none", "monocle", {}, (-14, -4, 268)),
    ("fox", FOREST, "scarf", "none", cloth("#FFE08A", "#F0B020", "#A86A08")),
    ("lion", RED, "robe", "crown", cloth("#9A6AE0", "#5F35B0", "#341A70"), (26, 13, 188)),
]


def portrait(number, x=0, y=0, side=240):
    """Draws one of the 16 portraits at x, y. The first has the number 1."""
    head, ground, wear, extra, tones, *square = PEOPLE[number - 1]
    left, top, size = square[0] if square else HEAD
    return kit.pic("avatar", x, y, side, side, ground=ground[0], ground_deep=ground[1], wear=wear, extra=extra,
                   head=kit.pic(f"heads/{head}", left, top, size, size), **tones)


@draws("avatars")
def avatar(p):
    return kit.page(p.width, p.height, portrait(int(p.slot[-2:])))


@draws_slot("avatar100", "profileimg")
def unknown_player(p):
    return kit.whole(p, "bust")
