"""Draws the badges of players, with their frames and marks, and discs for numbers."""
import re

import kit
from cards import BLUE, GREEN
from registry import draws_slot
from shapes import GOLD, circle, gradient, line, path, picture, rect
from surfaces import octagon, sheet, surface

SEAT_PARTS = {"ProfileBkg2": "plate", "ProfileBkg2R": "plate", "ProfileBkgEmpty": "empty",
              "ProfileBkgOverlay": "overlay", "ProfileGlow": "glow"}


@draws_slot(*SEAT_PARTS)
def seat(p):
    """Only the picture of Okey's badge contains the coin before the player's gold.

    In the other games the client draws the coin itself, because the badge can also show points there.
    """
    return kit.whole(p, "seat-badge", part=SEAT_PARTS[p.slot], coin=int(p.slot == "ProfileBkg2"))


@draws_slot(*(name + "_vertical" for name in SEAT_PARTS))
def tall_seat(p):
    return kit.whole(p, "seat-badge-tall", part=SEAT_PARTS[p.slot.removesuffix("_vertical")])


@draws_slot("turnSpark")
def spark(p):
    return kit.whole(p, "turn-spark")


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
    return kit.whole(p, "card-count", **(GREEN if p.edition == "R" else BLUE))


@draws_slot("mprofile", "mprofileClick")
def own_plate(p):
    return kit.whole(p, "lobby-badge", **(dict(light="#4C6DB0", body="#2B4380", deep="#1A2C5A", rim="#FFFFFF")
                                          if p.slot == "mprofileClick" else {}))


@draws_slot("mprofileImgFrame")
def picture_frame(p):
    return kit.whole(p, "avatar-frame")


@draws_slot("frameVer")
def mounted_picture(p):
    """A navy frame with an octagonal window. It hides the corners of the square picture behind it."""
    w, h, hole = p.width, p.height, octagon(10, 7, 115)
    mount = (f"M20 2H{w - 20}A18 18 0 0 1 {w - 2} 20V{h - 20}A18 18 0 0 1 {w - 20} {h - 2}H20A18 18 0 0 1 2 {h - 20}V20"
             "A18 18 0 0 1 20 2Z")
    rim = lambda outline, colour, width: path(outline, fill="none", stroke=colour, stroke_width=width)
    return picture(p, gradient("metal", *GOLD), gradient("f", (0, "#37548F"), (1, "#101D40")),
                   path(mount + hole, fill="url(#f)", fill_rule="evenodd"), rim(mount, "url(#metal)", 4),
                   rim(hole, "#070F24", 8), rim(hole, "url(#metal)", 4))


@draws_slot("ProfileImgSaloon", "ProfileImgSaloonHighlight")
def small_frame(p):
    return kit.whole(p, "seat-frame", part="frame" if p.slot == "ProfileImgSaloon" else "light")


@draws_slot("amblemHighlight")
def emblem_light(p):
    return kit.whole(p, "badge-light")


@draws_slot("pennant")
def pennant(p):
    return kit.whole(p, "pennant")


# ---- Discs

@draws_slot("redcounter")
def unread(p):
    return kit.whole(p, "red-counter")


@draws_slot("redcounter2")
def addable(p):
    # A red ring with a plus marks a tile that the player can add to a meld. The ring is drawn round the
    # small shape below the tile's number.
    return picture(p, circle(22.5, 26.5, 15, fill="none", stroke="#E5303A", stroke_width=5),
                   circle(35.5, 12, 8.5, fill="#B00010"), line("M35.5 8V16M31.5 12H39.5", 3.5))


@draws_slot("remainingCircle")
def remaining(p):
    return kit.whole(p, "disc")


@draws_slot("roundVerGreen", "roundVerRed")
def round_score(p):
    return kit.whole(p, "round-score", kind="open" if p.slot == "roundVerGreen" else "penalty")


@draws_slot("roundVer")
def score_bubble(p):
    middle, radius = p.width / 2, p.width / 2 - 4
    return picture(p, gradient("metal", *GOLD), gradient("f", (0, "#050C1F"), (1, "#1A3160")),
                   circle(middle, middle + 2, radius, fill="#5A2E00"),
                   circle(middle, middle - 1, radius, fill="url(#metal)"),
                   circle(middle, middle - 1, radius - 6, fill="url(#f)", stroke="#070F24", stroke_width=2))


@draws_slot("card_point_area")
def points(p):
    return kit.whole(p, "point-pill")


# ---- Frames and marks of the Gin table

@draws_slot("deadwoodBorder")
def deadwood(p):
    """Bracket at the left of cards that are in no meld. The client writes DEADWOOD near one of its ends."""
    return picture(p, line(f"M8 4A16 16 0 0 0 4 16V{p.height - 16}A16 16 0 0 0 8 {p.height - 4}", 4.5, stroke="#FF7B00"))


SEALS = {"circleBlue": ("#1173E6", "#062F6B", "disc"), "circleRed": ("#E01F30", "#6B0A14", "diamond"),
         "circleGreen": ("#0C9443", "#05431E", "square")}


@draws_slot(*SEALS)
def meld_mark(p):
    colour, deep, seal = SEALS[p.slot]
    return kit.whole(p, "meld-mark", colour=colour, deep=deep, seal=seal)


# ---- Frames of rows, and the card for a day's reward

@draws_slot("Frame_Gold", "Frame_Silver")
def row_frame(p):
    frame = kit.whole(p, "result-row-gold")
    if p.slot == "Frame_Gold":
        return frame
    silver = {"#FFF6CC": "#FFFFFF", "#FFC94C": "#D5DEEA", "#C87B16": "#7C90A8", "#F6C65A": "#C4D2E2",
              "#FFC23A": "#C9DCF5", "#4A2400": "#1C2A40"}
    return re.sub("|".join(silver), lambda found: silver[found[0]], frame)


@draws_slot("halfBorder")
def half_frame(p):
    w, h = p.width, p.height
    return picture(p, gradient("f", (0, "#FFF0B4"), (.4, "#FFC94C"), (1, "#C87B16", 0), span=(0, h)),
                   path(f"M4 {h}V28A24 24 0 0 1 28 4H{w - 28}A24 24 0 0 1 {w - 4} 28V{h}", fill="none",
                        stroke="url(#f)", stroke_width=5))


@draws_slot("frameR")
def calendar_day(p):
    """Card for the reward of a day. The dark band at the bottom carries the name of the day."""
    w, h = p.width, p.height
    band = f"M11 {h - 74}H{w - 11}V{h - 30}A18 18 0 0 1 {w - 29} {h - 12}H29A18 18 0 0 1 11 {h - 30}Z"
    return sheet(p, surface(w, h, round=20, edge=4, margin=4, blur=3), path(band, fill="#0A1430", fill_opacity=.5),
                 rect(11, h - 76, w - 22, 2.5, fill="#F6C65A", fill_opacity=.75))
