"""Draws wide buttons, tabs, switches and text fields."""
import kit
from plates import AMBER, GOLD, GOLD_RIM, WHITE, down, plate
from registry import draws_slot
from shapes import picture, rect
from signs import sign

SILVER = {"shine": "#E4E9F2", "metal": "#A9B4C6", "deep": "#6B778C", "edge": "#3A4456"}


def is_pressed(slot):
    return slot.endswith(("_down", "Press", "Clicked", "Down"))


def wide(p, tones, rim=None, name=None, pressed=False, **more):
    """A wide button. If `name` is given, the sign with this name is drawn at the left end."""
    body = kit.place(plate(p.width, p.height, tones, rim, pressed=pressed, **more))
    if name:
        body += sign(name, 43, (p.height - 8) / 2 + down(pressed), shade=tones[3], dark=.7)
    return kit.page(p.width, p.height, body)


QUIET_GREEN = ("#43A564", "#1B7F40", "#0E562A", "#07341A")
# Buttons that the client stretches to any size, with the colours of the button and of its rim. The slot of
# the pressed button has the same name with a 2 at the end.
SKINS = {"buttonGreen": (kit.GREEN, GOLD_RIM), "buttonBlue": (kit.BLUE, None), "buttonRed": (kit.RED, None),
         "buttonQuiet": (QUIET_GREEN, None)}


@draws_slot(*SKINS, *(name + "2" for name in SKINS), "buttonGray")
def skin(p):
    if p.slot == "buttonGray":
        return wide(p, kit.GREY, gloss=.4)
    tones, rim = SKINS[p.slot.removesuffix("2")]
    return wide(p, tones, rim, pressed=p.slot.endswith("2"))


SIGNED = {"buttonb": (kit.BLUE, None, None), "buttonr": (kit.RED, None, "tray-back"),
          "accept_big": (kit.GREEN, GOLD_RIM, "tray-check"), "cancel_big": (kit.RED, None, "tray-cross"),
          "discard_big": (kit.BLUE, None, "tray-throw"), "Button13": (kit.GREEN, GOLD_RIM, None),
          "goldButton": (GOLD, GOLD_RIM, None)}


@draws_slot(*(name + state for name in SIGNED for state in ("_up", "_down")))
def signed(p):
    return wide(p, *SIGNED[p.slot.rsplit("_", 1)[0]], pressed=is_pressed(p.slot))


LARGE = {"BlueButtonE": kit.BLUE, "GreenShadow": kit.GREEN}


@draws_slot(*LARGE, *(name + "Press" for name in LARGE))
def large(p):
    return wide(p, LARGE[p.slot.removesuffix("Press")], GOLD_RIM, pressed=is_pressed(p.slot), round=32, edge=6,
                depth=10, margin=6)


@draws_slot("greenWide")
def plain(p):
    return wide(p, kit.GREEN, GOLD_RIM)


@draws_slot("buttonBlueGold", "buttonBlue2Gold", "buttonGrayGold")
def reward(p):
    disabled, pressed = p.slot == "buttonGrayGold", p.slot == "buttonBlue2Gold"
    body = plate(p.width, p.height, kit.GREY if disabled else kit.BLUE, None if disabled else GOLD_RIM, pressed=pressed,
                 gloss=.4 if disabled else 1)
    coin = kit.pic("coin", 22, 13 + down(pressed), 49, 50, **(SILVER if disabled else {}))
    return kit.page(p.width, p.height, kit.place(body) + coin)


@draws_slot("undo_take_button")
def take_back(p):
    body = kit.place(plate(p.width, p.height, AMBER, GOLD_RIM, round=20))
    # The shadow, the lower edge and the face of a small tile
    for y, colour in ((87, "#4E2500"), (82, "#C9B48A"), (79, "#FFFBF0")):
        body += rect(40, y, 40, 50, round=8, fill=colour)
    body += kit.label(7, 40, 79.7, 38, "#D3202F", 40, weight=800, family=kit.BALOO)
    return picture(p, body, sign("tray-back", 62, 45, 1.35, shade="#4E2500"))


def identity(x, y, scale, color):
    """Sign for the login: a person and a key. It isn't the trade mark of a company."""
    return (sign("person", x, y, scale, color, dark=0)
            + sign("key", x + 40 * scale, y + 5 * scale, .72 * scale, gold=color, dark=0))


@draws_slot("apple_up", "apple_down")
def sign_in(p):
    pressed = is_pressed(p.slot)
    body = plate(p.width, p.height, WHITE, ("#B9C6DE", "#8496B8", "#5D6F93", "#8496B8", "#26344F"), pressed=pressed)
    return kit.page(p.width, p.height, kit.place(body)
                    + identity(48, (p.height - 8) / 2 + down(pressed), 1, "#1B2A4A"))


@draws_slot("apple_signin_up", "apple_signin_down")
def flat_sign_in(p):
    colour = "#111820" if is_pressed(p.slot) else "#1B2430"
    return picture(p, rect(0, 0, p.width, p.height, round=12, fill=colour), identity(72, p.height / 2, 1.3, "#FFF"))


@draws_slot("FrameA", "FrameA_Clicked")
def mode_button(p):
    if p.slot == "FrameA":
        return kit.whole(p, "mode-frame")
    return kit.whole(p, "mode-frame", light="#22396D", body="#12224A", deep="#0A1430", rim_top="#FFFFFF",
                     rim_mid="#FFE9A8")


@draws_slot("Type_in_Bkg", "Type_in_Bkg_Blue")
def text_field(p):
    if p.slot == "Type_in_Bkg":
        return kit.whole(p, "input-field")
    return kit.whole(p, "input-field", rim_light="#9CD0FF", rim_deep="#1F7DE8")


@draws_slot("loginField", "loginFieldChosen")
def login_field(p):
    return kit.whole(p, "login-field", rim="#8FB0EA" if p.slot == "loginField" else "#FFC94C")


LOGIN_MARKS = {"loginMarkEmail": ("email", kit.RED), "loginMarkSocial": ("social", kit.BLUE),
               "loginMarkGuest": ("guest", kit.GREEN)}


@draws_slot(*LOGIN_MARKS)
def login_mark(p):
    glyph, tones = LOGIN_MARKS[p.slot]
    return kit.whole(p, "login-mark", glyph=glyph, ink=tones[3])


# ---- Tabs

CHOSEN = {"light": "#63A8F5", "body": "#2B62B8", "foot": "#33508C", "rim_top": "#FFF0B4", "rim_foot": "#E39A22"}


def tab(p, tones, thing=""):
    body = kit.fill("club-tab", w=p.width, h=p.height, inner=p.width - 20, **tones)
    return kit.page(p.width, p.height, kit.place(body) + thing)


@draws_slot("clubButtonSelected", "clubButtonNotSelected")
def club_tab(p):
    return tab(p, CHOSEN if p.slot == "clubButtonSelected" else {})


@draws_slot("storeGold", "storeGold2", "storeElite", "storeElite2")
def store_tab(p):
    resting = p.slot.endswith("2")
    golden = p.slot.startswith("storeGold")
    thing = coins(38, 26) if golden else kit.pic("crown-big", 32, 23, 76, 60)
    if resting:
        return tab(p, {}, f'<g opacity=".7">{thing}</g>')
    face = ("#FFDC7A", "#D98A1C", "#A8640E") if golden else ("#B18BF5", "#6A3FC4", "#40217F")
    return tab(p, CHOSEN | dict(zip(("light", "body", "foot"), face)), thing)


def coins(x, y):
    """Draws three coins, the sign of a tab in the shop."""
    return "".join(kit.pic("coin", x + dx, y + dy, 40, 41) for dx, dy in ((0, 22), (30, 22), (15, 0)))


SIDE_TABS = {"optSettings": "gear", "optSocial": "people"}
TAB_CHOSEN = {"light": "#5C9BFF", "deep": "#33508C", "rim_light": "#FFF0B4", "rim_deep": "#F0B94E", "end_x": 354,
              "end_y": 105}
TAB_PRESSED = {"light": "#1E3264", "deep": "#0F1B3C"}


@draws_slot(*(name + state for name in SIDE_TABS for state in ("Up", "Down", "Switch")))
def side_tab(p):
    name = p.slot.removesuffix("Up").removesuffix("Down").removesuffix("Switch")
    state = TAB_CHOSEN if p.slot.endswith("Switch") else TAB_PRESSED if p.slot.endswith("Down") else {}
    return kit.whole(p, "page-tab", part="side", sign=SIDE_TABS[name], **state)


@draws_slot("optTabUp", "optTabSwitch")
def top_tab(p):
    tab = kit.fill("page-tab", part="top", **(TAB_CHOSEN if p.slot == "optTabSwitch" else {}))
    return kit.page(p.width, p.height, kit.place(tab, 0, 0, p.width, p.height, (0, 0, 330, 105)))


# ---- Switches and sliders

@draws_slot("toggleChosen2", "toggleUnchosen2")
def check_box(p):
    return kit.whole(p, "check-box", part="on" if p.slot == "toggleChosen2" else "off")


@draws_slot("toggleChosen", "toggleUnchosen")
def choice(p):
    return kit.whole(p, "choice", part="on" if p.slot == "toggleChosen" else "off")


@draws_slot("toggleButton", "toggleBackground", "toggleBackgroundGreen", "toggleBackgroundRed")
def switch(p):
    part = {"toggleButton": "knob", "toggleBackground": "track", "toggleBackgroundGreen": "on"}.get(p.slot, "off")
    toggle = kit.fill("toggle", part=part)
    return kit.page(p.width, p.height, kit.place(toggle, 0, 0, p.width, p.height, (0, 0, p.width, p.height)))


@draws_slot("Slider_Button")
def thumb(p):
    return picture(p, kit.pic("slider", 0, 0, p.width, p.height, (0, 0, 128, 29), part="thumb"))
