"""Draws turning rings of light: the aura round winners and cards, and the ring for a new level."""
import math

import kit
from registry import draws

AURA_FRAMES, LEVEL_FRAMES = 42, 20
# Three wavy circles: radius, height of the waves, number of waves, and by how many waves the circle turns in
# one loop
STRANDS = [(115, 9, 3, 1), (113, 8, 4, -1), (116, 6, 6, 2)]


def _strand(radius, swing, waves, phase):
    points = []
    for step in range(96):
        angle = 2 * math.pi * step / 96
        away = radius + swing * math.sin(waves * angle + phase)
        points.append(f"{160 + away * math.cos(angle):.1f} {160 + away * math.sin(angle):.1f}")
    return f'M{"L".join(points)}Z'


@draws("animation-aura")
def aura(p):
    share = p.index / AURA_FRAMES
    strands = "".join(_strand(radius, swing, waves, 2 * math.pi * share * rounds)
                      for radius, swing, waves, rounds in STRANDS)
    return kit.whole(p, "aura", strands=strands, turn=f"{360 * share:.1f}")


@draws("animation-level")
def level_ring(p):
    return kit.whole(p, "level-ring", turn=360 * p.index // LEVEL_FRAMES)
