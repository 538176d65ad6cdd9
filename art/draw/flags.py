"""Flags of the two languages."""
import kit
from registry import draws


PARTS = {"trBig": "tr", "flagTr": "tr", "enBig": "en", "flagEn": "en", "usaBig": "us"}


@draws("flags")
def flag(p):
    part = PARTS[p.slot]
    width = 60 * p.width / p.height
    # A narrower window hides the free end of a flag, or both ends of a cross.
    return kit.whole(p, "flag", part=part, w=f"{width:g}", shift=f"{(width - 90) / 2:g}" if part == "en" else 0)
