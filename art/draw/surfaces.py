"""Draws panels, boxes and rows in any size."""
import kit

GOLD_EDGE = dict(rim_a="#FFF0B4", rim_b="#FFCB52", rim_c="#B8701A", rim_d="#F0B94E", rim_lip="#5A2E00")
STEEL_EDGE = dict(rim_a="#9DBCF0", rim_b="#7C9FDC", rim_c="#36558F", rim_d="#4A6FB4", rim_lip="#0B1838")
# The colours of surfaces: light, body, deep
NAVY = ("#33508C", "#1B2E5C", "#0E1A3A")
CARD = ("#4167B0", "#274382", "#182C5C")
VIOLET = ("#5A429C", "#34226E", "#1B1040")
WELL = ("#0A142C", "#101E42", "#1A2F60")
INK = ("#050C1F", "#0B1836", "#15294F")


def surface(width, height, tones=NAVY, round=28, edge=5, depth=4, margin=8, foot=None, groove=2.5, **more):
    """Draws a raised surface.

    `margin` is the empty space round it, `edge` the width of its rim, and `depth` the height of its lower
    edge. `foot` is the distance from the rim to the lower border of the picture. By default it is the sum of
    `margin` and `depth`.
    """
    edge += groove
    side = margin + edge
    foot = margin + depth if foot is None else foot
    light, body, deep = tones
    return kit.fill("surface", w=width, h=height, x=side, y=side - 2, width=width - 2 * side,
                    height=height - side + 2 - edge - foot, round=round, edge=2 * edge, groove=2 * groove, depth=depth,
                    light=light, body=body, deep=deep, **more)


def well(width, height, tones=WELL, round=18, **more):
    """Draws a hollow in a panel. It is dark at the top and has a line of light at the bottom."""
    rim = dict(rim_a="#02081A", rim_b="#14264E", rim_c="#3D5C96", rim_d="#7FA3E4", rim_lip="#02081A")
    light, body, deep = tones
    return kit.fill("surface", w=width, h=height, x=3, y=3, width=width - 6, height=height - 6, round=round, edge=4,
                    groove=0, depth=0, light=light, body=body, deep=deep, at=.3, shine=0, shadow=0, **(rim | more))


def pill(width, height, edge=3, rim=GOLD_EDGE, tones=INK, shadow=.5, **more):
    """Draws a dark box with round ends for a value. `edge` is the width of its rim."""
    margin = 2
    low = 7 if shadow and height > 45 else 2
    inner = height - margin - low - 2 * edge
    light, body, deep = tones
    return kit.fill("surface", **dict(
        w=width, h=height, x=margin + edge, y=margin + edge, width=width - 2 * (margin + edge), height=inner,
        round=inner / 2, edge=2 * edge, groove=0, depth=0, blur=2.2, light=light, body=body, deep=deep, at=.4,
        shine=0, shadow=shadow) | rim | more)


def sheet(p, svg, *things):
    """Returns the finished picture: a surface, and other drawings on it."""
    return kit.page(p.width, p.height, kit.place(svg) + "".join(things))


def octagon(x, y, size):
    """Returns the outline that all pictures of players have: a square with cut corners."""
    a, b = size * .3, size * .7
    return (f"M{x + a:g} {y:g}H{x + b:g}L{x + size:g} {y + a:g}V{y + b:g}L{x + b:g} {y + size:g}H{x + a:g}"
            f"L{x:g} {y + b:g}V{y + a:g}Z")
