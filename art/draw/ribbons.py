"""Draws the ribbons for the titles of dialogs and for the places in the results."""
import re

import kit
from letters import text_width
from registry import draws, draws_slot
from signs import sign

VIOLET = dict(light="#B18BF5", satin="#6A3FC4", deep="#40217F", fold="#241048")
# The middle (satin) is dark, so that white text can be read.
GOLD = dict(light="#FFDC7A", satin="#C98416", deep="#9A5A0A", fold="#5A2E00")
SILVER = dict(light="#FFFFFF", satin="#CFDCEE", deep="#8FA4C4", lip="#3B4D70", ink="#1C2F55")


@draws("ribbons")
def title(p):
    return kit.whole(p, "ribbon", **{"ribbonWithShadow": VIOLET, "ribbonGold": GOLD}.get(p.slot, {}))


@draws_slot("dialogAsks", "dialogTells", "dialogWaits")
def mark(p):
    signs = {"dialogAsks": "ask", "dialogTells": "tell", "dialogWaits": "wait"}
    return kit.whole(p, "dialog-mark", sign=signs[p.slot])


TOPICS = {"dialogName": "pencil", "dialogPicture": "person", "dialogMail": "envelope", "dialogKey": "key",
          "dialogReport": "blocked"}


@draws_slot(*TOPICS)
def topic_mark(p):
    return kit.page(p.width, p.height, kit.pic("dialog-mark", sign="none")
                    + sign(TOPICS[p.slot], 42, 42, .56, dark=0, gold="#FFF"))


@draws_slot("Ending1_TR", "Ending1_EN", "Ending2_TR", "Ending2_EN")
def place(p):
    word = re.search(r'"([^"]+)"', p.look)[1]
    inner = p.width - 52
    size = min(40, 40 * (inner - 22) / text_width(word, 40, kit.BALOO, 800))
    return kit.whole(p, "result-ribbon", text=word, size=f"{size:.1f}", w=p.width, mid=p.width / 2, inner=inner,
                     **(SILVER if p.slot.startswith("Ending2") else {}))
