"""Dialogs, cards, bands and other grounds of a screen's parts."""
import kit
from icons import CUPS
from registry import draws_slot
from signs import sign
from surfaces import NAVY, VIOLET, octagon, sheet, surface, well

LIT = ("#3F60A4", "#1B2E5C", "#0E1A3A")
INDIGO = ("#4A4AA8", "#232758", "#101230")


def hairline(p, inset, round=16):
    """A faint golden line inside the rim."""
    return (f'<rect x="{inset}" y="{inset - 2}" width="{p.width - 2 * inset}" height="{p.height - 2 * inset - 2}" '
            f'rx="{round}" fill="none" stroke="#F6C65A" stroke-opacity=".16" stroke-width="2"/>')


def dialog(p, tones=NAVY, line=True, **more):
    more = dict(round=28, edge=5, depth=4, margin=12, blur=6, shadow=.7) | more
    return sheet(p, surface(p.width, p.height, tones, **more), hairline(p, 34) if line else "")


@draws_slot("popup", "SaloonNewTablePanelBkg", "EndingBkg", "Banner2", "purplePanelBG")
def ground(p):
    if p.width < 1000:  # the small copy keeps the large one's measures at its own scale
        return dialog(p, line=False, round=18, edge=3, margin=7, blur=4)
    return dialog(p, {"SaloonNewTablePanelBkg": LIT, "Banner2": LIT, "purplePanelBG": VIOLET}.get(p.slot, NAVY))


@draws_slot("popoutSmall")
def menu(p):
    return dialog(p, line=False, round=15, edge=4, margin=7, blur=4)


@draws_slot("levelBox")
def reward_card(p):
    """Its head band of 44 units carries the level."""
    body = surface(p.width, p.height, LIT, round=18, edge=4, margin=5, blur=3)
    return sheet(p, body, card_head(p, 66, 12, 18))


def card_head(p, height, inset, round, colour="#0A1430"):
    """A darker band at a card's top, closed by a golden line."""
    width = p.width - 2 * inset
    return (f'<path d="M{inset} {height}V{inset + round}A{round} {round} 0 0 1 {inset + round} {inset}H{inset + width - round}'
            f'A{round} {round} 0 0 1 {inset + width} {inset + round}V{height}Z" fill="{colour}" fill-opacity=".42"/>'
            f'<rect x="{inset}" y="{height}" width="{width}" height="2.5" fill="#F6C65A" fill-opacity=".75"/>')


def cone(p, top, foot, colour, strength):
    """A light that falls on the thing in the middle of a card."""
    middle, half = p.width / 2, p.width * .38
    return (f'<linearGradient id="cone" x2="0" y2="1"><stop offset="0" stop-color="{colour}" stop-opacity="{strength}"/>'
            f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></linearGradient>'
            f'<path d="M{middle - 46:g} {top}H{middle + 46:g}L{middle + half:g} {foot}H{middle - half:g}Z" fill="url(#cone)"/>'
            f'<path d="M{middle - 16:g} {top}H{middle + 16:g}L{middle + half * .55:g} {foot}H{middle - half * .55:g}Z" fill="url(#cone)"/>')


PRODUCTS = {"goldSlot": ("#4E86DC", "#234C94", "#122A5A"), "storeSlot": ("#8F68E0", "#4B2E98", "#271458"),
            "storeExplanation": LIT}


@draws_slot(*PRODUCTS)
def product(p):
    """Shop card: head band of 56 units, room for the picture, a plain foot for the button."""
    body = surface(p.width, p.height, PRODUCTS[p.slot], round=26, edge=5, margin=7, blur=4)
    more = card_head(p, 92, 14, 24)
    if p.slot == "goldSlot":
        more += cone(p, 95, 480, "#CFE8FF", .3)
    if p.slot == "storeSlot":
        more += cone(p, 95, 480, "#E6D4FF", .26) + f'<g opacity=".3">{kit.pic("crown-big", 72, 210, 252, 200)}</g>'
    return sheet(p, body, more)


@draws_slot("storePanel")
def shop(p):
    """The card strip lies in a hollow 40 units below the top."""
    inset = kit.place(well(p.width - 60, 645, ("#0B1030", "#141A44", "#22285E"), round=24), 30, 58)
    return sheet(p, surface(p.width, p.height, INDIGO, round=28, edge=6, margin=8, blur=5), inset)


TIERS = {"tournament1": ("#9B74EC", "#4B2E98", "#220F52"), "tournament2": ("#63A8F5", "#1F55A8", "#0B2552"),
         "tournament3": ("#4CC9C4", "#11686C", "#04302F")}


CUP_OF = {"tournament1": "gold", "tournament2": "silver", "tournament3": "bronze"}


@draws_slot(*TIERS)
def tier_card(p):
    """A cup on top, three plain fields below it."""
    body = surface(p.width, p.height, TIERS[p.slot], round=30, edge=6, margin=8, blur=4)
    fields = (kit.place(well(150, 92, round=14), 30, 238) + kit.place(well(150, 92, round=14), 194, 238)
              + kit.place(well(314, 130, round=14), 30, 352))
    cup = kit.pic("cup", 97, 28, 180, 188, **CUPS[CUP_OF[p.slot]])
    return sheet(p, body, cone(p, 16, 236, "#FFFFFF", .3), fields, cup)


@draws_slot("tournamentSelect")
def chosen_card(p):
    """Lies over a tier card."""
    rim = f'<rect x="10" y="9" width="{p.width - 20}" height="{p.height - 22}" rx="34" fill="none" '
    body = (f'<filter id="b" x="-5%" y="-5%" width="110%" height="110%"><feGaussianBlur stdDeviation="3"/></filter>'
            f'{rim} stroke="#FFC23A" stroke-opacity=".8" stroke-width="12" filter="url(#b)"/>'
            f'{rim} stroke="#5A2E00" stroke-width="12"/>{rim} stroke="#FFE07A" stroke-width="8"/>')
    return kit.page(p.width, p.height, body + kit.pic("done-disc", p.width - 92, 2, 90, 90))


@draws_slot("TilesDisplayBkg")
def tile_store(p):
    """The list of laid tiles scrolls in the wooden frame."""
    frame = ('<linearGradient id="wood" x2="0" y2="1"><stop offset="0" stop-color="#C8783A"/>'
             '<stop offset=".3" stop-color="#97491F"/><stop offset="1" stop-color="#5F2A12"/></linearGradient>'
             f'<rect x="20" y="19" width="{p.width - 40}" height="{p.height - 42}" rx="17" fill="none" stroke="#1E0A04" stroke-width="11"/>'
             f'<rect x="20" y="18" width="{p.width - 40}" height="{p.height - 42}" rx="17" fill="none" stroke="url(#wood)" stroke-width="8"/>')
    return sheet(p, surface(p.width, p.height, ("#14233F", "#101C3A", "#0C1630"), round=20, edge=4, margin=5, blur=3), frame)


@draws_slot("column1", "column2", "column3", "column4", "column_wide1", "column_wide2")
def score_column(p):
    """One colour a player, the same on every table; it fades to the foot."""
    colour, light = {"column1": ("#6A4FC0", "#C4AEFF"), "column2": ("#1F9A94", "#9FF0E8"), "column3": ("#B8741E", "#FFD89A"),
                     "column4": ("#2F74D0", "#A9D2FF")}[{"column_wide1": "column4", "column_wide2": "column3"}.get(p.slot, p.slot)]
    shape = f'<rect x="2" y="2" width="{p.width - 4}" height="{p.height - 4}" rx="18" '
    fade = lambda name, tone, top, foot: (f'<linearGradient id="{name}" x2="0" y2="1"><stop offset="0" stop-color="{tone}" stop-opacity="{top}"/>'
                                          f'<stop offset="1" stop-color="{tone}" stop-opacity="{foot}"/></linearGradient>')
    return kit.page(p.width, p.height, fade("f", colour, .72, .16) + fade("r", light, .8, .18)
                    + f'{shape} fill="url(#f)"/>{shape} fill="none" stroke="url(#r)" stroke-width="2.5"/>')


# ---- bands

def band(p, top, foot, solid=.9, edge=.11, line=.8):
    """Ink that fades out at both ends, between thin golden lines (None leaves a line away)."""
    fade = lambda name, tone, strength, at: (
        f'<linearGradient id="{name}"><stop offset="0" stop-color="{tone}" stop-opacity="0"/>'
        f'<stop offset="{at}" stop-color="{tone}" stop-opacity="{strength}"/><stop offset="{1 - at:g}" stop-color="{tone}" stop-opacity="{strength}"/>'
        f'<stop offset="1" stop-color="{tone}" stop-opacity="0"/></linearGradient>')
    lines = "".join(f'<rect y="{y}" width="{p.width}" height="2.5" fill="url(#g)"/>' for y in (top, foot) if y is not None)
    low = p.height if foot is None else foot
    return kit.page(p.width, p.height, fade("f", "#050B1C", solid, edge) + fade("g", "#FFDC8A", line, .35)
                    + f'<rect y="{top or 0}" width="{p.width}" height="{low - (top or 0)}" fill="url(#f)"/>{lines}')


@draws_slot("NotificationTop", "NotificationTop2", "Notification2")
def notice(p):
    return band(p, None if p.slot == "NotificationTop" else 3, p.height - 5)


@draws_slot("Notification")
def growing_notice(p):
    return kit.whole(p, "notice-band")


@draws_slot("tableMiddle1", "tableMiddle2")
def status(p):
    return kit.whole(p, "status-band", **({"line": 1, "light": .35} if p.slot == "tableMiddle2" else {}))


# ---- grounds with a template of their own

@draws_slot("statsPanel3")
def profile(p):
    return kit.whole(p, "profile-panel")


@draws_slot("statsPanel2")
def upright_profile(p):
    """Profile where there is no league; it lies over the picture, which shows through the octagon."""
    body = kit.place(surface(p.width, p.height - 112, LIT, round=36, edge=6, margin=12, blur=7), 0, 112)
    fields = "".join(kit.place(well(p.width - 2 * x, height, round=24), x, y)  # name, gold, club and statistics
                     for x, y, height in ((100, 373, 76), (160, 532, 76), (100, 632, 404)))
    hole = octagon(272, 10, 228)
    rim = "".join(f'<path d="{hole}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linejoin="round"/>'
                  for colour, width in (("#5A2E00", 29), ("url(#gold)", 22), ("#0A1430", 7)))
    gold = ('<linearGradient id="gold" x2="0" y2="1"><stop offset="0" stop-color="#FFF0B4"/><stop offset=".35" stop-color="#FFC94C"/>'
            '<stop offset=".78" stop-color="#C87B16"/><stop offset="1" stop-color="#F0B94E"/></linearGradient>')
    mask = (f'<mask id="open" maskUnits="userSpaceOnUse" x="0" y="0" width="{p.width}" height="{p.height}">'
            f'<rect width="{p.width}" height="{p.height}" fill="#FFF"/><path d="{hole}" fill="#000"/></mask>')
    star = kit.pic("level-star", 452, 172, 100, 95)
    coin = kit.pic("coin", 184, 541, 56, 58)
    return kit.page(p.width, p.height, gold + mask + f'<g mask="url(#open)">{body}{fields}{rim}</g>{coin}{star}')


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
    """A hollow for the list below a strip of 59 units: with a brass plate for the saloon's name, or a people sign."""
    body = surface(p.width, p.height, LIT, round=25, edge=5, margin=7, blur=4, at=.1)
    hollow = kit.place(well(p.width - 28, p.height - 107, ("#050B1C", "#0A1430", "#101F44"), round=20), 14, 86)
    if p.slot == "playerList":
        return sheet(p, body, hollow, sign("friends", 55, 50, .95, "#C9D8F5", dark=0))
    width = round(p.width * .44)
    return sheet(p, body, hollow, kit.pic("name-plate", 21, 23, w=width, end=width - 24, edge=width - 2, gem=width - 30))


@draws_slot("tableMini", "tableMiniCreate")
def table_card(p):
    """The cloth is a green that goes with all editions."""
    return kit.whole(p, "table-card", part="table" if p.slot == "tableMini" else "create", lit="#178A6A", cloth="#085744",
                     shade="#033226")


@draws_slot("BgPanelBox5")
def chest_card(p):
    return kit.whole(p, "chest-card")


@draws_slot("clubPanelTop")
def club_plate(p):
    return kit.whole(p, "club-plate")


@draws_slot("optFrame")
def page_frame(p):
    return kit.whole(p, "page-frame")
