"""Draws the moving pictures on the lobby's buttons.

Each has 16 frames, which are repeated without a visible break.
"""
import math

import cards
import kit
from avatars import portrait
from registry import draws_slot

FRAMES = 16
CARD_EDITIONS = {
    "R": ({"felt_light": "#D8607A", "felt": "#97304A", "felt_deep": "#5A1428"}, cards.GREEN),
    "G": ({"felt_light": "#9A7AE8", "felt": "#5A3FB0", "felt_deep": "#33206E"}, cards.BLUE),
}
SEATS = (1, 12, 9, 3)  # numbers of the portraits at the top, right, bottom and left
SEAT = (-37, -37, 74)
LAMP = (.55, 1, .85, .4)  # brightness of the light behind a player in the four frames of the player's turn
RESTING = .12


@draws_slot("quickGameAnim")
def play(p):
    """A tile turns round its vertical axis in front of a lightning bolt.

    Rummy 500 and Gin show an ace instead of the tile.
    """
    turn = 2 * math.pi * p.index / FRAMES
    across = math.cos(turn)
    front, back, piece = "okey", "back", {}
    if p.edition in CARD_EDITIONS:
        tones = CARD_EDITIONS[p.edition][1]
        front, back, piece = "ace", "card-back", {"body": 216, "back": tones["light"], "back_deep": tones["deep"]}
    side = "edge" if abs(across) < .01 else front if across > 0 else back
    return kit.whole(p, "loop-play", front=side, wide=f"{max(.17, abs(across)):.2f}", glint=int(p.index < 4),
                     shift=f"{11 * math.sin(2 * turn):.1f}", **piece)


@draws_slot("saloonsAnim")
def saloons(p):
    """Four players at a table. The light behind them shows whose turn it is."""
    table = {"pieces": "cards", **CARD_EDITIONS[p.edition][0]} if p.edition in CARD_EDITIONS else {}
    for seat, number in enumerate(SEATS):
        since = (p.index - seat * len(LAMP)) % FRAMES
        table[f"lamp{seat + 1}"] = LAMP[since] if since < len(LAMP) else RESTING
        table[f"seat{seat + 1}"] = portrait(number, *SEAT)
    return kit.whole(p, "loop-saloons", **table)


@draws_slot("tournamentAnim")
def league(p):
    return kit.whole(p, "loop-league", gleam=-150 + 20 * p.index, lift=round(-4 * math.sin(math.pi * p.index / FRAMES)))


@draws_slot("adsAnim")
def reward(p):
    """A coin rises out of a chest and fades out."""
    fade = {14: .6, 15: .25}.get(p.index, 1)
    return kit.whole(p, "loop-reward", rise=20 - 7 * p.index, fade=fade,
                     swell=f"{1 + .04 * math.sin(math.pi * p.index / FRAMES):.3f}")
