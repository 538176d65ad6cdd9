"""Draws the emoji of the chats. The art list contains the name of each emoji's file in kit/emoji."""
import re

import kit
from registry import draws

MARGIN = 4


@draws("emoji")
def emoji(p):
    name = re.search(r"\[emoji\] ([^;]+)", p.look)[1].replace(" ", "-")
    side = p.width - 2 * MARGIN
    return kit.page(p.width, p.height, kit.pic(f"emoji/{name}", MARGIN, MARGIN, side, side))
