"""Draws the moving parts of the logo: the flames behind the shield and the ribbon under the title."""
import functools
import math
import re

import kit
from logo import shield_outline
from registry import draws_slot

# The scale and the centre of the shield in the pictures of the flames.
SCALE, CENTRE = .5287, (254, 180)
TONGUES = 26
LENGTHS = (1, .56, .82, .48, .92, .64)  # lengths of six neighbouring flames, which repeat round the shield
FIRE_FRAMES = 16


@functools.cache
def _outline(edition):
    """Returns points on the shield's outline, clockwise from the top, and how far each is from the start."""
    numbers = [float(n) for n in re.findall(r"-?\d*\.?\d+", shield_outline(edition))]
    start, points = numbers[:2], []
    for i in range(2, len(numbers), 6):
        ax, ay, bx, by, ex, ey = numbers[i:i + 6]
        for step in range(40):
            t = step / 40
            a, b, c, d = (1 - t) ** 3, 3 * (1 - t) ** 2 * t, 3 * (1 - t) * t * t, t ** 3
            points.append((a * start[0] + b * ax + c * bx + d * ex, a * start[1] + b * ay + c * by + d * ey))
        start = ex, ey
    ways = [0]
    for here, there in zip(points, points[1:] + points[:1]):
        ways.append(ways[-1] + math.dist(here, there))
    return points, ways


def _along(edition, share):
    """Returns the point that is reached after a share (0 to 1) of the way round the shield."""
    points, ways = _outline(edition)
    way = share % 1 * ways[-1]
    i = next(i for i, end in enumerate(ways[1:]) if end >= way)
    here, there = points[i], points[(i + 1) % len(points)]
    part = (way - ways[i]) / (ways[i + 1] - ways[i] or 1)
    return tuple(CENTRE[n] + SCALE * (here[n] + part * (there[n] - here[n])) for n in (0, 1))


def _flames(edition, phase, height):
    """Returns the outline of flames all round the shield. They rise, and their tips bend outwards."""
    path = "M{:.1f} {:.1f}".format(*_along(edition, 0))
    for i in range(TONGUES):
        start, end, middle = (_along(edition, (i + part) / TONGUES) for part in (0, 1, .5))
        wide = math.dist(start, end)
        along = (end[0] - start[0]) / wide, (end[1] - start[1]) / wide
        out = along[1], -along[0]
        up = out[0] * .62, out[1] * .62 - .8
        pull = math.hypot(*up)
        reach = max(.25, pull * (.45 if out[1] > .3 else 1))
        tall = (41 if out[1] < -.5 else 50) * reach * height * LENGTHS[i % 6]
        tall *= 1 + .22 * math.sin(2 * math.pi * phase + i * 2.1)
        tall = max(6, min(68 * min(1, height), tall))
        up = up[0] / pull, up[1] / pull
        lean = 1 if out[0] > .2 or (abs(out[0]) <= .2 and i % 2) else -1
        curl = -up[1] * lean * tall * .2, up[0] * lean * tall * .2

        def at(point, rise, curled=0, sideways=0):
            return "{:.1f} {:.1f}".format(*(point[n] + up[n] * tall * rise + curl[n] * curled + along[n] * wide * sideways
                                            for n in (0, 1)))

        path += (f"C{at(start, .55, 0, -.3)} {at(middle, .62, -.4)} {at(middle, 1, 1)}"
                 f"C{at(middle, .7, 0, .42)} {at(end, .34, 0, .22)} {at(end, 0)}")
    return path + "Z"


@draws_slot("logoFireAnim")
def fire(p):
    phase = p.index / FIRE_FRAMES
    outer, mid, inner = (_flames(p.edition, phase + later, height) for later, height in ((0, 1.5), (.08, 1), (.16, .5)))
    return kit.whole(p, "logo-fire", outer=outer, mid=mid, inner=inner)


@draws_slot("logoBannerAnim")
def ribbon(p):
    """In one loop the ribbon waves once, and a light moves over it once.

    The loop has 16 frames in Rummy 500 and 20 frames in all other editions.
    """
    share = p.index / (16 if p.edition == "R" else 20)
    pull = 8 * math.sin(2 * math.pi * share)
    y = {"left": pull, "inner": 32 - pull, "right": -pull}  # y of the control points of the ribbon's curve

    def curve(down):
        return [f"{x} {height + down:.1f}" for x, height in ((74, 24), (140, y["left"]), (200, y["left"]), (262.5, 16),
                                                             (325, y["inner"]), (400, y["right"]), (451, 24))]

    edge = "M{}C{} {} {} {} {} {}".format(*curve(0))
    foot = "L{}C{} {} {} {} {} {}Z".format(*reversed(curve(78)))
    return kit.whole(p, "logo-banner", edge=edge, band=edge + foot, ride=f"{pull * .6:.1f}", sink=f"{-pull * .6:.1f}",
                     gleam=f"{14 + 437 * share:.0f}")
