"""Draws the flags for the choice of the language."""
import kit
from registry import draws


PARTS = {"trBig": "tr", "flagTr": "tr", "enBig": "en", "flagEn": "en", "usaBig": "us"}


@draws("flags")
def flag(p):
    part = PARTS[p.slot]
    width = 60 * p.width / p.height
    # A narrow picture shows only a part of the flag: the middle of the British flag, or the left
    # part of any other flag.
    return kit.whole(p, "flag", part=part, w=f"{width:g}", shift=f"{(width - 90) / 2:g}" if part == "en" else 0)
