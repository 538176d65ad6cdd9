"""Draws treasure chests.

The yellow, the green and the red chest also have different numbers of stones, for players who can't tell the
colours apart.
"""
import kit
from registry import draws

WOODS = {
    "Yellow": {"light": "#FFD76A", "wood": "#D98A1C", "deep": "#7E3F06", "line": "#3E1C04", "stones": "one"},
    "Green": {"light": "#62D489", "wood": "#1E8A4C", "deep": "#0B4A28", "line": "#04230F", "stones": "two"},
    "Red": {"light": "#F0685C", "wood": "#B42530", "deep": "#74101A", "line": "#3A0E08", "stones": "three"},
    "1": {"light": "#6FB4FF", "wood": "#2368C8", "deep": "#0E3A80", "line": "#06183C", "stones": "one"},
}
CLOSED = {"state": "closed", "h": 255, "up": -90}
OPEN = {"state": "open", "h": 330, "up": -15}


@draws("chests")
def chest(p):
    kind = p.slot.removeprefix("chest")
    return kit.whole(p, "treasure-chest", **(OPEN if kind.endswith("Open") else CLOSED), **WOODS[kind.removesuffix("Open")])
