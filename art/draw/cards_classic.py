"""Draws the classic deck with red and black suits. The court figures are in kit/courts."""
import kit
from cards import suit_and_rank
from registry import draws, draws_slot

RED = {"ink": "#C81E2B", "ink_deep": "#8A0A16"}
BLACK = {"ink": "#1B202B", "ink_deep": "#05070B"}
SUITS = [{"suit": "heart", **RED}, {"suit": "diamond", **RED}, {"suit": "club", **BLACK}, {"suit": "spade", **BLACK}]
BACK = {"light": "#E8505A", "field": "#B3222A", "deep": "#6E0D16"}

MIDDLE = (118, 153.5)
LEFT, CENTRE, RIGHT = -28, 0, 28
# The distance of the uppermost pips from the middle of the card, and a third of this distance. A 9 and a 10
# have pips at both heights. The numbers are negative, because y grows downwards.
TOP, THIRD = -100, -33.3
CORNERS = [(side, row) for side in (LEFT, RIGHT) for row in (TOP, -TOP)]
SIDES = CORNERS + [(LEFT, 0), (RIGHT, 0)]
ROWS = CORNERS + [(side, row) for side in (LEFT, RIGHT) for row in (THIRD, -THIRD)]
PIPS = {
    "2": [(CENTRE, TOP), (CENTRE, -TOP)],
    "3": [(CENTRE, TOP), (CENTRE, 0), (CENTRE, -TOP)],
    "4": CORNERS,
    "5": CORNERS + [(CENTRE, 0)],
    "6": SIDES,
    "7": SIDES + [(CENTRE, TOP / 2)],
    "8": SIDES + [(CENTRE, TOP / 2), (CENTRE, -TOP / 2)],
    "9": ROWS + [(CENTRE, 0)],
    # The "10" in the corners is wide, so the columns of pips are closer together than on other cards.
    "10": [(x * .82, y) for x, y in ROWS] + [(CENTRE, TOP * 2 / 3), (CENTRE, -TOP * 2 / 3)],
}


def _pips(rank):
    """Draws the pips of a card. Those in the lower half are upside down."""
    x, y = MIDDLE
    return "".join(f'<use href="#pip" transform="translate({x + dx:g} {y + dy:g}){" rotate(180)" if dy > 0 else ""}"/>'
                   for dx, dy in PIPS[rank])


def _court(rank, suit):
    figure = kit.pic(f"courts/{rank}{suit}", 36, 27, 164, 253)
    return (f'<g clip-path="url(#framecut)">{figure}</g>'
            '<use href="#frame" fill="none" stroke="#B98A3A" stroke-width="2.5"/>')


@draws("cards-classic")
def card(p):
    suit, rank = suit_and_rank(p.slot)
    if rank == "A":
        middle = f'<use href="#big-ace" transform="translate({MIDDLE[0]} {MIDDLE[1]})"/>'
    else:
        middle = _pips(rank) if rank in PIPS else _court(rank, suit)
    return kit.whole(p, "card", face="classic", rank=rank, middle=middle, **SUITS[suit])


@draws_slot("B_X", "B_X_Small")
def back(p):
    if p.slot == "B_X":
        return kit.whole(p, "card-back", **BACK)
    if p.width == p.height:
        return kit.whole(p, "card-marker", field=BACK["field"])
    return kit.whole(p, "card-back", grain=1.5, **BACK)
