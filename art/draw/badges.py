"""Plates, frames and marks of people, and the discs that carry numbers."""
import re

import kit
from registry import draws_slot
from surfaces import octagon, sheet, surface

GOLD_METAL = ('<linearGradient id="metal" x2="0" y2="1"><stop stop-color="#FFF0B4"/><stop offset=".35" stop-color="#FFC94C"/>'
              '<stop offset=".78" stop-color="#C87B16"/><stop offset="1" stop-color="#F0B94E"/></linearGradient>')

SEAT_PARTS = {"ProfileBkg2": "plate", "ProfileBkg2R": "plate", "ProfileBkgEmpty": "empty", "ProfileBkgOverlay": "overlay",
              "ProfileGlow": "glow"}


@draws_slot(*SEAT_PARTS)
def seat(p):
    """Only the Okey plate has a coin: elsewhere the second line may be points."""
    return kit.whole(p, "seat-badge", part=SEAT_PARTS[p.slot], coin=int(p.slot == "ProfileBkg2"))


@draws_slot(*(name + "_vertical" for name in SEAT_PARTS))
def tall_seat(p):
    return kit.whole(p, "seat-badge-tall", part=SEAT_PARTS[p.slot.removesuffix("_vertical")])


TABS = {"ChatDisabled": ("#F0655C", "#A32029", "chat-off"), "DisconnectedSide": ("#FFB638", "#B96A05", "offline"),
        "BotSide": ("#6FA3E8", "#2B5596", "bot")}


@draws_slot(*TABS, *(name + "_vertical" for name in TABS))
def side_tab(p):
    light, deep, sign = TABS[p.slot.removesuffix("_vertical")]
    upright = dict(w=51, h=96, turn="0 1 1 0 0 0", at="23 68") if p.slot.endswith("_vertical") else {}
    return kit.whole(p, "side-tab", light=light, deep=deep, sign=sign, **upright)


@draws_slot("ProfileStar2", "ProfileStar")
def level(p):
    return kit.whole(p, "level-star")


@draws_slot("opponent_card_amount_area", "opponent_card_amount_area_vertical")
def cards_held(p):
    return kit.whole(p, "card-count")


@draws_slot("mprofile", "mprofileClick")
def own_plate(p):
    return kit.whole(p, "lobby-badge", **(dict(light="#4C6DB0", body="#2B4380", deep="#1A2C5A", rim="#FFFFFF")
                                          if p.slot == "mprofileClick" else {}))


@draws_slot("mprofileImgFrame")
def picture_frame(p):
    return kit.whole(p, "avatar-frame")


@draws_slot("frameVer")
def mounted_picture(p):
    """Covers the corners of a square picture: its window is an octagon in a navy mount."""
    hole = octagon(10, 7, 115)
    mount = f"M20 2H{p.width - 20}A18 18 0 0 1 {p.width - 2} 20V{p.height - 20}A18 18 0 0 1 {p.width - 20} {p.height - 2}H20A18 18 0 0 1 2 {p.height - 20}V20A18 18 0 0 1 20 2Z"
    return kit.page(p.width, p.height, GOLD_METAL + '<linearGradient id="f" x2="0" y2="1"><stop stop-color="#37548F"/><stop offset="1" stop-color="#101D40"/></linearGradient>'
                    f'<path d="{mount}{hole}" fill="url(#f)" fill-rule="evenodd"/><path d="{mount}" fill="none" stroke="url(#metal)" stroke-width="4"/>'
                    f'<path d="{hole}" fill="none" stroke="#070F24" stroke-width="8"/><path d="{hole}" fill="none" stroke="url(#metal)" stroke-width="4"/>')


@draws_slot("ProfileImgSaloon", "ProfileImgSaloonHighlight")
def small_frame(p):
    return kit.whole(p, "seat-frame", part="frame" if p.slot == "ProfileImgSaloon" else "light")


@draws_slot("amblemHighlight")
def emblem_light(p):
    """Covers every emblem's outline."""
    return kit.page(p.width, p.height, '<path d="M60 6C74 12 92 15 108 14V62C108 88 84 106 60 115 36 106 12 88 12 62V14C28 15 46 12 60 6Z" fill="#FFF"/>')


# ---- discs

@draws_slot("redcounter")
def unread(p):
    return kit.whole(p, "red-counter")


@draws_slot("redcounter2")
def addable(p):
    return kit.page(p.width, p.height, '<circle cx="22.5" cy="22" r="22" fill="#E5303A"/><path d="M22.5 11V33M11.5 22H33.5" stroke="#FFF" '
                    'stroke-width="6.5" stroke-linecap="round"/>')


@draws_slot("remainingCircle")
def remaining(p):
    return kit.whole(p, "disc")


@draws_slot("roundVerGreen", "roundVerRed")
def round_score(p):
    return kit.whole(p, "round-score", kind="open" if p.slot == "roundVerGreen" else "penalty")


@draws_slot("roundVer")
def score_bubble(p):
    middle, radius = p.width / 2, p.width / 2 - 4
    ring = f'<circle cx="{middle}" cy="{middle - 1}" r="{radius}"'
    return kit.page(p.width, p.height, GOLD_METAL + '<linearGradient id="f" x2="0" y2="1"><stop stop-color="#050C1F"/><stop offset="1" stop-color="#1A3160"/></linearGradient>'
                    f'<circle cx="{middle}" cy="{middle + 2}" r="{radius}" fill="#5A2E00"/>{ring} fill="url(#metal)"/>'
                    f'<circle cx="{middle}" cy="{middle - 1}" r="{radius - 6}" fill="url(#f)" stroke="#070F24" stroke-width="2"/>')


@draws_slot("card_point_area")
def points(p):
    return kit.whole(p, "point-pill")


# ---- frames and marks of the Gin table

@draws_slot("deadwoodBorder")
def deadwood(p):
    """Open to the right; the word DEADWOOD stands in the gaps of the upper and the lower line."""
    w, h = p.width, p.height
    return kit.page(w, h, '<linearGradient id="f" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="150" y2="0"><stop stop-color="#FF7B00"/>'
                    '<stop offset=".97" stop-color="#FF9A2E"/><stop offset="1" stop-color="#FF9A2E" stop-opacity="0"/></linearGradient>'
                    f'<path d="M7 5A18 18 0 0 0 4 16V{h - 16}A18 18 0 0 0 7 {h - 5}M144 4H{w}M144 {h - 4}H{w}" fill="none" '
                    'stroke="url(#f)" stroke-width="4.5" stroke-linecap="round"/>')


SEALS = {"circleBlue": ("#1173E6", "#062F6B", "disc"), "circleRed": ("#E01F30", "#6B0A14", "diamond"),
         "circleGreen": ("#0C9443", "#05431E", "square")}


@draws_slot(*SEALS)
def meld_mark(p):
    colour, deep, seal = SEALS[p.slot]
    return kit.whole(p, "meld-mark", colour=colour, deep=deep, seal=seal)


# ---- frames round whole rows

@draws_slot("Frame_Gold", "Frame_Silver")
def row_frame(p):
    frame = kit.whole(p, "result-row-gold")
    if p.slot == "Frame_Gold":
        return frame
    silver = {"#FFF6CC": "#FFFFFF", "#FFC94C": "#D5DEEA", "#C87B16": "#7C90A8", "#F6C65A": "#C4D2E2", "#FFC23A": "#C9DCF5", "#4A2400": "#1C2A40"}
    return re.sub("|".join(silver), lambda found: silver[found[0]], frame)


@draws_slot("halfBorder")
def half_frame(p):
    w, h = p.width, p.height
    return kit.page(w, h, '<linearGradient id="f" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="180"><stop stop-color="#FFF0B4"/>'
                    '<stop offset=".4" stop-color="#FFC94C"/><stop offset="1" stop-color="#C87B16" stop-opacity="0"/></linearGradient>'
                    f'<path d="M4 {h}V28A24 24 0 0 1 28 4H{w - 28}A24 24 0 0 1 {w - 4} 28V{h}" fill="none" stroke="url(#f)" stroke-width="5"/>')


@draws_slot("frameR")
def calendar_day(p):
    """A day's reward, with a band of 40 units for the day at its foot."""
    band = f'<path d="M11 {p.height - 74}H{p.width - 11}V{p.height - 30}A18 18 0 0 1 {p.width - 29} {p.height - 12}H29A18 18 0 0 1 11 {p.height - 30}Z" fill="#0A1430" fill-opacity=".5"/>'
    return sheet(p, surface(p.width, p.height, round=20, edge=4, margin=4, blur=3), band,
                 f'<rect x="11" y="{p.height - 76}" width="{p.width - 22}" height="2.5" fill="#F6C65A" fill-opacity=".75"/>')
