"""Draws a gold coin, and heaps of coins for the rewards and the shop."""
import kit
from registry import draws_slot
from shapes import picture

SAPPHIRE = dict(light="#BFE6FF", face="#3FA0F5", deep="#0D55A8", edge="#062247")
EMERALD = dict(light="#C8FFD8", face="#35C468", deep="#0B6E34", edge="#04280F")


def coin(x, y, size, turn=0):
    """Draws a coin, seen from the front, with its middle at x, y."""
    standing = kit.pic("coin", x - size / 2, y - size / 2, size, size * 1.02)
    return f'<g transform="rotate({turn} {x:g} {y:g})">{standing}</g>'


def lying(x, y, size):
    return kit.pic("coin-flat", x - size / 2, y - size * .32, size, size * .64)


def stack(x, foot, size, count):
    return "".join(lying(x, foot - size * .32 - i * size * .15, size) for i in range(count))


def heap(left, right, foot, size, rows):
    """Draws a heap of coins. `rows` holds the number of coins in each row, from the top to the bottom."""
    middle, widest = (left + right) / 2, max(rows)
    step = (right - left - size) / max(widest - 1, 1)
    body = ""
    for number, count in enumerate(rows):
        y = foot - size / 2 - (len(rows) - 1 - number) * size * .42
        places = [middle + (i - (count - 1) / 2) * step for i in range(count)]
        # The coins are drawn from the sides to the middle, so that the middle one covers its neighbours.
        for i, x in sorted(enumerate(places), key=lambda place: -abs(place[1] - middle)):
            sway = (i * 7 + number * 5) % 9 - 4
            body += coin(x, y + sway * size * .012 + abs(x - middle) / (right - left) * size * .3, size, sway * 5)
    return body


def coins(*places):
    """Draws single coins. Each place is (x, y, size) or (x, y, size, degrees)."""
    return "".join(coin(*place) for place in places)


@draws_slot("gold")
def single(p):
    return kit.whole(p, "coin")


@draws_slot("goldpileA")
def prize(p):
    return picture(p, heap(4, 191, 134, 52, (1, 3, 4, 5)), coins((58, 118, 56, -12), (138, 119, 56, 10), (98, 120, 58)))


@draws_slot("levelUpGold")
def level_up(p):
    return picture(p, heap(4, 282, 168, 56, (1, 3, 5, 6, 7)), kit.pic("gem", 62, 100, 50, 45, **SAPPHIRE),
                   kit.pic("gem", 176, 112, 52, 47), coins((44, 154, 56, -10), (240, 154, 56, 12), (142, 154, 60)))


@draws_slot("goldPile1")
def five(p):
    return picture(p, coins((62, 42, 62, -10), (112, 42, 62, 10), (36, 76, 66, -14), (140, 76, 66, 14), (88, 80, 68)))


@draws_slot("goldPile2")
def stacks(p):
    return picture(p, stack(72, 132, 92, 6), stack(158, 142, 92, 4), lying(44, 134, 80),
                   coins((118, 126, 66, 8), (190, 128, 60, 14)))


@draws_slot("goldPile3")
def pouch(p):
    bag = lambda part: kit.pic("pouch", 16, 42, 180, 161, part=part)
    return picture(p, bag("all"), coins((82, 56, 46, -10), (132, 56, 46, 10), (107, 36, 48), (107, 60, 48)),
                   bag("front"), coins((34, 180, 52, -14), (178, 180, 52, 12), (76, 184, 48, 6)))


@draws_slot("goldPile4")
def crate(p):
    return picture(p, heap(18, 222, 104, 54, (2, 4, 5)), kit.pic("crate", 5, 80),
                   coins((38, 164, 50, -12), (206, 164, 50, 12)))


@draws_slot("goldPile5")
def chest(p):
    return picture(p, heap(2, 253, 192, 46, (5, 6)),
                   kit.pic("treasure-chest", 33, -6, 190, 204, state="open", h=330, up=-15),
                   coins((38, 170, 50, -12), (216, 170, 50, 12), (74, 176, 46, 8), (182, 176, 46, -8)))


@draws_slot("goldPile6")
def treasure(p):
    royal = dict(light="#B493FF", wood="#6A3FD0", deep="#341A78", line="#1A0A40")
    return picture(p, heap(2, 319, 244, 56, (5, 6, 7)),
                   kit.pic("treasure-chest", 50, 18, 220, 228, state="open", h=330, up=-15, **royal),
                   heap(92, 228, 116, 50, (1, 2, 3)), kit.pic("crown-big", 106, 0, 112, 89),
                   coins((40, 216, 62, -14), (282, 216, 62, 14), (88, 222, 58, 6), (236, 222, 58, -8)),
                   kit.pic("gem", 118, 198, 50, 45), kit.pic("gem", 180, 204, 46, 41, **EMERALD),
                   kit.pic("gem", 14, 176, 44, 40, **SAPPHIRE))
