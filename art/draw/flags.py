"""Flags of the two languages."""
import kit
from registry import draws


@draws("flags")
def flag(p):
    return kit.whole(p, "flag", part={"trBig": "tr", "flagTr": "tr", "usaBig": "us"}.get(p.slot, "en"))
