"""Draws square and round buttons with one sign.

Most buttons show by their colour what they do: navy opens a screen, green starts an action, red closes or
leaves, violet opens an event, amber is for friends and emoji, and blue is for buttons inside a panel.
"""
import kit
from plates import AMBER, GOLD_RIM, INK, NAVY, STEEL_RIM, VIOLET, down, plate
from registry import draws
from shapes import picture, rect
from signs import sign

GREEN_RIM = ("#E6FFE9", "#8BE8A0", "#5FDB7C", "#8BE8A0")
WHITE_RIM = ("#FFFFFF", "#FFFFFF", "#D6E2FA", "#FFFFFF")
SLATE = ("#B9C4D6", "#76839A", "#525D73", "#2B3241")

# The key is the slot's name without _up or _down. The values are the colours of the plate and the rim, the
# sign, and the shape if it isn't square.
BUTTONS = {
    "menu": (NAVY, GOLD_RIM, "menu"),
    "chat": (NAVY, GOLD_RIM, "chat"),
    "tournament": (NAVY, GOLD_RIM, "tournament"),
    "close": (kit.RED, GOLD_RIM, "close"),
    "close_blue": (kit.BLUE, STEEL_RIM, "close"),
    "close_blue2": (kit.BLUE, STEEL_RIM, "close"),
    "settings": (NAVY, GOLD_RIM, "gear"),
    "buttonEmoji": (AMBER, GOLD_RIM, "smiley"),
    "daily_top": (VIOLET, GOLD_RIM, "podium"),
    "login_reward": (VIOLET, GOLD_RIM, "gift"),
    "quest": (NAVY, GOLD_RIM, "quests"),
    "quests": (VIOLET, GOLD_RIM, "quests"),
    "level": (kit.GREEN, GOLD_RIM, "steps"),
    "key": (kit.BLUE, GOLD_RIM, "key"),
    "shop": (kit.GREEN, GOLD_RIM, "bag"),
    "rank": (NAVY, GOLD_RIM, "podium"),
    "rank_up_grey": (SLATE, STEEL_RIM, "seasons"),
    "social": (AMBER, GOLD_RIM, "friends"),
    "leaders": (NAVY, GOLD_RIM, "leaders"),
    "plus": (kit.GREEN, GOLD_RIM, "plus"),
    "return": (NAVY, GOLD_RIM, "back"),
    "next": (NAVY, GOLD_RIM, "forward"),
    "question": (NAVY, GOLD_RIM, "question"),
    "newTable": (kit.GREEN, GOLD_RIM, "new-table"),
    "button_info": (kit.BLUE, STEEL_RIM, "info"),
    "buttonInfoBlack": (INK, STEEL_RIM, "info", "round"),
    "minimize": (kit.BLUE, STEEL_RIM, "minimize"),
    "magnify": (kit.BLUE, STEEL_RIM, "magnify"),
    "pencil": (kit.BLUE, STEEL_RIM, "pencil"),
    "Button_FriendRequest": (AMBER, GOLD_RIM, "friend-add"),
    "Button_Chat": (NAVY, STEEL_RIM, "envelope"),
    "Button_Chat_Active": (kit.BLUE, GOLD_RIM, "envelope"),
    "Button_Chat_NewMessage": (kit.RED, GOLD_RIM, "envelope-new"),
    "doubleArrow": (NAVY, STEEL_RIM, "forward-double", "tall"),
    "doubleArrowLeft": (NAVY, STEEL_RIM, "back-double", "tall"),
    "tiles1": (NAVY, GOLD_RIM, "pairs"),
    "tiles2": (NAVY, GOLD_RIM, "runs"),
    "tiles1_rum": (NAVY, GOLD_RIM, "by-rank"),
    "tiles2_rum": (NAVY, GOLD_RIM, "by-suit"),
    "meld_add": (kit.GREEN, WHITE_RIM, "plus", "round"),
    "sit": (kit.GREEN, GREEN_RIM, "armchair", "round"),
    "close2": (kit.RED, GOLD_RIM, "close", "wide"),
    "close0": (kit.RED, WHITE_RIM, "close", "round"),
}
# Most slots are named after their button, with the ending _up or _down. This table contains the exceptions.
# Each slot has the button's key in BUTTONS, and True if the slot shows the button while it is pressed.
OTHER_NAMES = {
    "buttonEmoji2": ("buttonEmoji", True), "close_blue2_up": ("close_blue", False),
    "rank_up_grey": ("rank_up_grey", False), "doubleArrow2": ("doubleArrow", False),
    "doubleArrow": ("doubleArrow", True), "doubleArrowLeft2": ("doubleArrowLeft", False),
    "doubleArrowLeft": ("doubleArrowLeft", True), "close04": ("close0", False), "close05": ("close0", True),
}
PLAIN = {"close01": ("#C22F36", "close"), "close02": ("#93222A", "close"),
         "minimize01": ("#2A6DB5", "minimize"), "minimize02": ("#1F558F", "minimize")}


def name_and_state(slot):
    """Returns the key in BUTTONS of the button that a slot shows, and True if the button is pressed."""
    if slot in OTHER_NAMES:
        return OTHER_NAMES[slot]
    for ending, pressed in (("_up", False), ("_Up", False), ("_down", True), ("_Down", True)):
        if slot.endswith(ending):
            return slot[:-len(ending)], pressed
    return slot, False


def icon_button(width, height, tones, rim, name, shape="square", pressed=False):
    """Draws a button 117 px high and then scales it, so that all buttons have the same proportions."""
    scale = {"tall": .84, "wide": .86}.get(shape, height / 117)
    own_width, own_height = width / scale, height / scale
    # The lower edge makes the face 6 px less high. A round face must also be 6 px narrower to stay a circle.
    inset = 3 if shape == "round" else 0
    radius = {"round": own_height / 2, "tall": 20}.get(shape, 27)
    body = plate(round(own_width, 2), round(own_height, 2), tones, rim, round=radius, edge=5, depth=7, margin=5,
                 inset=inset, pressed=pressed, bounce=1)
    middle = (own_height - 8) / 2 + down(pressed)
    size = {"tall": .8, "wide": .92, "round": .92}.get(shape, 1)
    body = kit.place(body) + sign(name, own_width / 2, middle, size, shade=tones[3])
    return kit.page(width, height, f'<g transform="scale({scale:.5f})">{body}</g>')


@draws("icon-buttons")
def button(p):
    if p.slot in PLAIN:  # The flat buttons of Pişti have no rim and no shadow.
        colour, name = PLAIN[p.slot]
        return picture(p, rect(0, 0, p.width, p.height, round=12, fill=colour),
                       sign(name, p.width / 2, p.height / 2, .9, "#FFF", dark=0))
    stem, pressed = name_and_state(p.slot)
    return icon_button(p.width, p.height, *BUTTONS[stem], pressed=pressed)
