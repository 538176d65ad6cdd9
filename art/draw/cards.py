"""Draws the modern deck with a colour for each suit, the card backs, and the tints over melded cards."""
import re

import kit
from registry import draws, draws_slot

SUITS = [
    {"suit": "heart", "ink": "#D3202F", "ink_deep": "#8E0C1B", "hair": "#B5612F", "hair_deep": "#743312"},
    {"suit": "diamond", "ink": "#0F6FCB", "ink_deep": "#083F7D", "hair": "#E8B04A", "hair_deep": "#A86A14"},
    {"suit": "club", "ink": "#0B7A45", "ink_deep": "#064A29", "hair": "#7A4A28", "hair_deep": "#472610"},
    {"suit": "spade", "ink": "#2A3038", "ink_deep": "#0B0F14", "hair": "#4A4038", "hair_deep": "#211A15"},
]
RANKS = ["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"]
FACES = {"A": "ace", "J": "jack", "Q": "queen", "K": "king"}
JOKER = {"face": "joker", "suit": "heart", "ink": "#6A3FC4", "ink_deep": "#33186F"}
# The colours of the card backs. Each edition has a back that is easy to see on its table.
GREEN = {"light": "#2E9E74", "field": "#0C5A41", "deep": "#06382A"}
BLUE = {"light": "#4A8FE0", "field": "#1650A4", "deep": "#0A2F6B"}
RED = {"light": "#E0485A", "field": "#A51B34", "deep": "#650B1F"}
OURS, THEIRS, MUST = "#2F8CF0", "#D8303A", "#F0434A"


def suit_and_rank(slot):
    """Reads the suit (0 to 3) and the rank ("A" to "K") from the name of a slot: a3_13 is (3, "K")."""
    suit, rank = re.search(r"(\d)_(\d+)$", slot).groups()
    return int(suit), RANKS[int(rank) - 1]


@draws("cards-modern")
def card(p):
    suit, rank = suit_and_rank(p.slot)
    return kit.whole(p, "card", face=FACES.get(rank, "number"), rank=rank, **SUITS[suit])


@draws_slot("a_Joker", "questCard")
def joker(p):
    return kit.whole(p, "card", **JOKER)


@draws_slot("aB_X", "aB_Xblue")
def back(p):
    return kit.whole(p, "card-back", **(BLUE if p.slot == "aB_Xblue" else RED if p.edition == "P" else GREEN))


@draws_slot("aB_X_Small")
def small_back(p):
    if p.edition == "P":
        return kit.whole(p, "card-marker", field="#B5223A")
    return kit.whole(p, "card-back", grain=1.5, **GREEN)


@draws_slot("questBack")
def quest_back(p):
    return kit.whole(p, "card-back", grain=2, **{"G": BLUE, "P": RED}.get(p.edition, GREEN))


@draws("card-overlays")
def tint(p):
    kind, colour = {
        "card_my_played_overlay": ("played", OURS),
        "card_opponent_played_overlay": ("played", THEIRS),
        "card_grey_overlay": ("grey", OURS),
        "joker_overlay": ("joker", THEIRS),
        "joker_overlay_blue": ("joker", OURS),
    }[p.slot]
    return kit.whole(p, "card-tint", kind=kind, colour=colour)


@draws_slot("card_red_overlay")
def must_meld(p):
    """Tint for a card that the player must meld.

    This picture is only as large as the card, without its shadow.
    """
    return kit.whole(p, "card-tint", view=(14, 10, 208, 288), kind="must", colour=MUST)
