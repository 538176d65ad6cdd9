"""Draws the backgrounds of dialogs, cards, panels and messages."""
import kit
from icons import CUPS
from registry import draws_slot
from shapes import GOLD, blur, gradient, path, picture, rect
from signs import sign
from surfaces import NAVY, VIOLET, octagon, sheet, surface, well

LIT = ("#3F60A4", "#1B2E5C", "#0E1A3A")
INDIGO = ("#4A4AA8", "#232758", "#101230")


def hairline(p, inset, round=16):
    """Draws a faint golden line inside the rim of a panel."""
    return rect(inset, inset - 2, p.width - 2 * inset, p.height - 2 * inset - 2, round=round, fill="none",
                stroke="#F6C65A", stroke_opacity=.16, stroke_width=2)


def dialog(p, tones=NAVY, line=True, **more):
    more = dict(round=28, edge=5, depth=4, margin=12, blur=6, shadow=.7) | more
    return sheet(p, surface(p.width, p.height, tones, **more), hairline(p, 34) if line else "")


@draws_slot("popup", "SaloonNewTablePanelBkg", "EndingBkg", "Banner2", "purplePanelBG")
def ground(p):
    if p.edition == "P":  # Pişti has flat dialogs with a dark band for the title.
        return picture(p, rect(0, 0, p.width, p.height, fill="#4A9BC4"), rect(0, 0, p.width, 42, fill="#17406D"))
    return dialog(p, {"SaloonNewTablePanelBkg": LIT, "Banner2": LIT, "purplePanelBG": VIOLET}.get(p.slot, NAVY))


@draws_slot("popoutSmall")
def menu(p):
    return dialog(p, line=False, round=15, edge=4, margin=7, blur=4)


@draws_slot("levelBox")
def reward_card(p):
    """Card for the reward of a level. The level is written on the dark band at the top."""
    body = surface(p.width, p.height, LIT, round=18, edge=4, margin=5, blur=3)
    return sheet(p, body, card_head(p, 66, 12, 18))


def card_head(p, height, inset, round):
    """Draws a dark band at the top of a card, with a golden line below it."""
    right = p.width - inset
    band = (f"M{inset} {height}V{inset + round}A{round} {round} 0 0 1 {inset + round} {inset}H{right - round}"
            f"A{round} {round} 0 0 1 {right} {inset + round}V{height}Z")
    return (path(band, fill="#0A1430", fill_opacity=.42)
            + rect(inset, height, right - inset, 2.5, fill="#F6C65A", fill_opacity=.75))


def cone(p, top, foot, colour, strength):
    """Draws a cone of light that falls on the picture in the middle of a card."""
    middle = p.width / 2
    ray = lambda source, pool: path(f"M{middle - source:g} {top}H{middle + source:g}L{middle + pool:g} {foot}"
                                    f"H{middle - pool:g}Z", fill="url(#cone)")
    return gradient("cone", (0, colour, strength), (1, colour, 0)) + ray(46, p.width * .38) + ray(16, p.width * .21)


PRODUCTS = {"goldSlot": ("#4E86DC", "#234C94", "#122A5A"), "storeSlot": ("#8F68E0", "#4B2E98", "#271458"),
            "storeExplanation": LIT}


@draws_slot(*PRODUCTS)
def product(p):
    """Card of the shop: a dark band at the top, room for a picture, and a plain lower part for the button."""
    body = surface(p.width, p.height, PRODUCTS[p.slot], round=26, edge=5, margin=7, blur=4)
    more = card_head(p, 92, 14, 24)
    if p.slot == "goldSlot":
        more += cone(p, 95, 480, "#CFE8FF", .3)
    if p.slot == "storeSlot":
        # The client draws no picture on this card, so the crown is part of it.
        more += cone(p, 95, 480, "#E6D4FF", .26) + kit.pic("crown-big", 82, 222, 230, 182)
    return sheet(p, body, more)


@draws_slot("storePanel")
def shop(p):
    """The shop's window, with a dark field for the cards.

    The field is as wide as the window. When the player scrolls the cards sideways, they disappear at the
    window's frame.
    """
    hollow = (rect(14, 58, p.width - 28, 648, fill="#0A0E2C") + rect(14, 62, p.width - 28, 641, fill="#171C4C")
              + rect(14, 703, p.width - 28, 3, fill="#6D7FD8"))
    return sheet(p, surface(p.width, p.height, INDIGO, round=28, edge=6, margin=8, blur=5), hollow)


TIERS = {"tournament1": ("#9B74EC", "#4B2E98", "#220F52"), "tournament2": ("#63A8F5", "#1F55A8", "#0B2552"),
         "tournament3": ("#4CC9C4", "#11686C", "#04302F")}


CUP_OF = {"tournament1": "gold", "tournament2": "silver", "tournament3": "bronze"}


@draws_slot(*TIERS)
def tier_card(p):
    """Card of a tournament: a cup at the top, and three plain fields for texts below it."""
    body = surface(p.width, p.height, TIERS[p.slot], round=30, edge=6, margin=8, blur=4)
    fields = (kit.place(well(150, 92, round=14), 30, 238) + kit.place(well(150, 92, round=14), 194, 238)
              + kit.place(well(314, 130, round=14), 30, 352))
    cup = kit.pic("cup", 97, 28, 180, 188, **CUPS[CUP_OF[p.slot]])
    return sheet(p, body, cone(p, 16, 236, "#FFFFFF", .3), fields, cup)


@draws_slot("tournamentSelect")
def chosen_card(p):
    """Golden rim and tick that are drawn over the card of the selected tournament."""
    rim = lambda width, colour, **style: rect(10, 9, p.width - 20, p.height - 22, round=34, fill="none", stroke=colour,
                                              stroke_width=width, **style)
    return picture(p, blur("b", 3), rim(12, "#FFC23A", stroke_opacity=.8, filter="url(#b)"), rim(12, "#5A2E00"),
                   rim(8, "#FFE07A"), kit.pic("done-disc", p.width - 92, 2, 90, 90))


@draws_slot("TilesDisplayBkg")
def tile_store(p):
    """Panel with a wooden frame, in which the list of discarded tiles can be scrolled."""
    frame = lambda y, colour, width: rect(20, y, p.width - 40, p.height - 42, round=17, fill="none", stroke=colour,
                                          stroke_width=width)
    body = surface(p.width, p.height, ("#14233F", "#101C3A", "#0C1630"), round=20, edge=4, margin=5, blur=3)
    return sheet(p, body, gradient("wood", (0, "#C8783A"), (.3, "#97491F"), (1, "#5F2A12")), frame(19, "#1E0A04", 11),
                 frame(18, "url(#wood)", 8))


COLUMNS = {"column1": ("#6A4FC0", "#C4AEFF"), "column2": ("#1F9A94", "#9FF0E8"), "column3": ("#C23A52", "#FFB9C4"),
           "column4": ("#2F74D0", "#A9D2FF")}
COLUMNS |= {"column_wide1": COLUMNS["column4"], "column_wide2": COLUMNS["column3"]}


@draws_slot(*COLUMNS)
def score_column(p):
    """Column of the score table. Each player has a colour; ours is blue. The column fades out at the top."""
    colour, light = COLUMNS[p.slot]
    shape = lambda **style: rect(2, 2, p.width - 4, p.height - 4, round=18, **style)
    return picture(p, gradient("f", (0, colour, 0), (.12, colour, .62), (.28, colour, .66), (1, colour, .18)),
                   gradient("r", (.02, light, 0), (.16, light, .75), (1, light, .3)), shape(fill="url(#f)"),
                   shape(fill="none", stroke="url(#r)", stroke_width=2.5))


# ---- Bands

def band(p, top, foot):
    """Draws a dark band between two golden lines.

    It fades out at both ends. If `top` is None, it has no upper line.
    """
    fade = lambda name, tone, strength, at: gradient(name, (0, tone, 0), (at, tone, strength), (1 - at, tone, strength),
                                                     (1, tone, 0), across=True)
    start = top or 0
    lines = [rect(0, y, p.width, 2.5, fill="url(#g)") for y in (top, foot) if y is not None]
    return picture(p, fade("f", "#050B1C", .9, .11), fade("g", "#FFDC8A", .8, .35),
                   rect(0, start, p.width, foot - start, fill="url(#f)"), *lines)


@draws_slot("NotificationTop", "NotificationTop2", "Notification2")
def notice(p):
    return band(p, None if p.slot == "NotificationTop" else 3, p.height - 5)


@draws_slot("Notification")
def growing_notice(p):
    return kit.whole(p, "notice-band")


@draws_slot("tableMiddle1", "tableMiddle2")
def status(p):
    return kit.whole(p, "status-band", **({"line": 1, "light": .35} if p.slot == "tableMiddle2" else {}))


# ---- Panels with their own templates

@draws_slot("statsPanel3")
def profile(p):
    return kit.whole(p, "profile-panel")


@draws_slot("statsPanel2")
def upright_profile(p):
    """Profile in 101, which has no leagues. The player's picture is drawn behind the octagonal hole."""
    body = kit.place(surface(p.width, p.height - 112, LIT, round=36, edge=6, margin=12, blur=7), 0, 112)
    # Three fields: the name, the gold, and the club with the statistics.
    fields = "".join(kit.place(well(p.width - 2 * 68, height, round=24), 68, y)
                     for y, height in ((361, 76), (464, 76), (567, 453)))
    hole = octagon(272, 10, 228)
    rim = "".join(path(hole, fill="none", stroke=colour, stroke_width=width, stroke_linejoin="round")
                  for colour, width in (("#5A2E00", 29), ("url(#gold)", 22), ("#0A1430", 7)))
    mask = (f'<mask id="open" maskUnits="userSpaceOnUse" x="0" y="0" width="{p.width}" height="{p.height}">'
            + rect(0, 0, p.width, p.height, fill="#FFF") + path(hole, fill="#000") + "</mask>")
    return picture(p, gradient("gold", *GOLD), mask, f'<g mask="url(#open)">{body}{fields}{rim}</g>',
                   kit.pic("coin", 104, 473, 56, 58), kit.pic("level-star", 452, 172, 100, 95))


@draws_slot("chatPanel")
def chat_drawer(p):
    return kit.whole(p, "chat-drawer")


@draws_slot("privateChatPanel")
def chat_window(p):
    return kit.whole(p, "chat-window")


@draws_slot("chatBlue")
def speech(p):
    return kit.whole(p, "bubble")


@draws_slot("baloonB")
def pass_balloon(p):
    return kit.whole(p, "pass-balloon")


@draws_slot("tableList", "playerList")
def list_panel(p):
    """Panel for a list.

    Above the list is a brass plate for the saloon's name, or a sign for the list of players.
    """
    body = surface(p.width, p.height, LIT, round=25, edge=5, margin=7, blur=4, at=.1)
    hollow = kit.place(well(p.width - 28, p.height - 107, ("#050B1C", "#0A1430", "#101F44"), round=20), 14, 86)
    if p.slot == "playerList":
        return sheet(p, body, hollow, sign("friends", 55, 50, .95, "#C9D8F5", dark=0))
    width = round(p.width * .44)
    return sheet(p, body, hollow, kit.pic("name-plate", 21, 23, w=width, end=width - 24, edge=width - 2,
                                          gem=width - 30))


@draws_slot("tableMini", "tableMiniCreate")
def table_card(p):
    """Box that shows a table in the saloon. All editions use the same green cloth."""
    return kit.whole(p, "table-card", part="table" if p.slot == "tableMini" else "create", lit="#178A6A",
                     cloth="#085744", shade="#033226")


@draws_slot("BgPanelBox5")
def chest_card(p):
    return kit.whole(p, "chest-card")


@draws_slot("clubPanelTop")
def club_plate(p):
    return kit.whole(p, "club-plate")


@draws_slot("optFrame")
def page_frame(p):
    return kit.whole(p, "page-frame")
