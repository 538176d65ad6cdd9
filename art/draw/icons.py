"""Draws small signs and objects for rows, boxes and headers."""
import math

import kit
from registry import draws_slot
from shapes import circle, gradient, line, path, picture, rect
from signs import sign

CUPS = {"gold": {},
        "silver": dict(light="#FFFFFF", metal="#C4D2E2", deep="#6F839C", edge="#26344A", base="#2273DC",
                       base_light="#8CC4FF"),
        "bronze": dict(light="#FFDDB0", metal="#E08E42", deep="#8F4712", edge="#43200A", base="#148488",
                       base_light="#6FD8D2")}

# Pictures that consist of a single template from art/kit. The key is the picture's name in the C++ class
# Assets. The value contains the name of the template and the values of the template's variables.
TEMPLATES = {
    "profileStar": ("mark", {"sign": "star"}),
    "profileShield": ("mark", {"sign": "shield"}),
    "profileFire": ("mark", {"sign": "fire"}),
    "crown": ("crown-big", {}),
    "CrownSmall": ("crown", {}),
    "PlayerIcon": ("team", {}),
    "PlayerIcon2": ("team", {}),
    "chest": ("pot", {}),
    "star": ("level-star", {}),
    "star3": ("level-star", {}),
    "star7": ("gold-star", {}),
    "clock": ("clock", {}),
    "check": ("tick", {}),
    "locked": ("padlock", {}),
    "BotGold": ("robot", {}),
    "inviteEnvelope": ("invite-envelope", {}),
    "privateKey": ("private-key", {}),
    "scroll": ("scroll", {}),
    "tickround": ("done-disc", {}),
    "wronground": ("done-disc", {"sign": "no", "light": "#FF8A7C", "face": "#C62B36", "lip": "#5A0A10"}),
    "saloonsOnline": ("saloon-mark", {}),
    "saloonsOnlineFull": ("saloon-mark", {"state": "full"}),
    "onlineRound": ("online-dot", {}),
    "offlineRound": ("online-dot", {"on": 0}),
    "calendar": ("calendar", {"outline": 14}),
    "today": ("calendar", {"sign": "check"}),
    "splitLineBlue": ("light-line", {}),
    "splitLine": ("light-line", {"light": "#C9D8F5"}),
    "clubchatbbaloon": ("club-balloon", {"part": "tail", "w": 33, "h": 45}),
}


@draws_slot(*TEMPLATES)
def template(p):
    name, variables = TEMPLATES[p.slot]
    return kit.whole(p, name, **variables)


@draws_slot("arrow")
def guide_arrow(p):
    """The arrow is gold on the blue table of Pişti.

    In the other games it is lime, because it is drawn over cards.
    """
    over_cards = dict(lip="#0A1430", shine="#FDFFF0", light="#E4FF9A", deep="#A6E03A", foot="#D2F77A")
    return kit.whole(p, "bob-arrow", **({} if p.atlas == "atlasPisti" else over_cards))


CAPTION_SIGNS = {"accountMail": "envelope", "accountKey": "key", "accountPicture": "person", "accountName": "pencil",
                 "accountLink": "guest"}


@draws_slot(*CAPTION_SIGNS)
def caption_sign(p):
    return kit.page(p.width, p.height, sign(CAPTION_SIGNS[p.slot], p.width / 2, p.height / 2, .72, color="#8FB6FF",
                                            dark=.4, gold="#8FB6FF"))


@draws_slot("cup1", "cup2", "cup3", "cup_gold")
def cup(p):
    metal = {"cup1": "bronze", "cup2": "silver"}.get(p.slot, "gold")
    height = min(p.height, p.width * 240 / 230)
    width = height * 230 / 240
    return kit.page(p.width, p.height, kit.pic("cup", (p.width - width) / 2, p.height - height, width, height,
                                               detail=int(p.slot != "cup_gold"), **CUPS[metal]))


@draws_slot("dice4")
def dice(p):
    return kit.page(p.width, p.height, kit.pic("logo-die", 52, 12, 80, 80, five=0, two=1)
                    + kit.pic("logo-die", 2, 40, 92, 92, five=0, four=1))


# Slots that show a white sign of kit/signs.svg
SIGNS = {"studyicon": "suggest", "addicon": "club", "searchicon": "magnify", "medalicon": "cup", "chaticon": "chat",
         "iconrise": "rise", "iconchevron": "ranks", "iconmedalred": "medal", "tournamentQuestion": "question",
         "iconleave": "logout", "iconedit": "pencil", "iconapplicants": "friend-add"}


@draws_slot(*SIGNS)
def white(p):
    size = min(p.width, p.height)
    return picture(p, sign(SIGNS[p.slot], p.width / 2, p.height / 2 - size / 40, size / 76, dark=.6,
                           drop=size / 28))


@draws_slot("iconstar")
def ringed_star(p):
    return picture(p, circle(37.5, 38, 30, fill="none", stroke="#5A2E00", stroke_width=9),
                   circle(37.5, 36.5, 30, fill="none", stroke="#FFCB3A", stroke_width=5.5),
                   sign("suggest", 37.5, 36, .68))


@draws_slot("iconSit")
def sits(p):
    """An armchair that marks a seated player. It is pale and flat, so that it doesn't look like a button."""
    return picture(p, sign("armchair", p.width / 2, p.height / 2 - 1, .84, "#9FC2FF", dark=.7, drop=2.5))


@draws_slot("question3")
def help_disc(p):
    return picture(p, gradient("f", (0, "#63B4FF"), (1, "#1555B0")), circle(30, 32, 27, fill="#082C66"),
                   circle(30, 29, 27, fill="#FFF"), circle(30, 29, 23.5, fill="url(#f)"),
                   sign("question", 30, 29, .56, shade="#082C66"))


@draws_slot("emptySign")
def nothing(p):
    return picture(p, circle(24, 24, 19, fill="none", stroke="#FFF", stroke_width=5), line("M11 37 37 11", 5))


# ---- Signs that turn round the middle of their picture

@draws_slot("loadingicon")
def spinner(p):
    """Draws a ring of twelve dots. Clockwise, each dot is smaller and paler than the one before."""
    middle, dots = p.width / 2, []
    for i in range(12):
        angle, share = math.radians(i * 30 - 90), 1 - i / 12
        dots.append(circle(middle + 56 * math.cos(angle), middle + 56 * math.sin(angle), 4 + 7 * share, fill="#FFF",
                           fill_opacity=.12 + .88 * share))
    return picture(p, *dots)


@draws_slot("tournamentLoop")
def searching(p):
    half = line("M7.5 22A20 20 0 0 1 41 13", 6) + path("M47 4V22H29Z", fill="#FFF", stroke="#FFF", stroke_width=2,
                                                       stroke_linejoin="round")
    return picture(p, half, f'<g transform="rotate(180 {p.width / 2} {p.height / 2})">{half}</g>')


# ---- Lines and dots

@draws_slot("tournamentEliminationLine")
def struck_out(p):
    return picture(p, rect(0, 0, p.width, p.height, round=4, fill="#8E0F1E"),
                   rect(1, 1, p.width - 2, p.height - 3, round=2.5, fill="#FF3B3B"))


@draws_slot("tournamentLines")
def bracket(p):
    return kit.whole(p, "tournament-lines")


@draws_slot("seperator")
def separator(p):
    middle = p.width / 2
    return picture(p, gradient("f", (0, "#F6C65A", 0), (.5, "#FFE9A8"), (1, "#F6C65A", 0), across=True),
                   rect(0, 3, p.width, 2, fill="url(#f)"),
                   path(f"M{middle - 7} 4 {middle} 0 {middle + 7} 4 {middle} 8Z", fill="#FFD978"))


@draws_slot("Icon_BulletPoint")
def bullet(p):
    return picture(p, gradient("f", (0, "#FFF0A8"), (1, "#F09A10")),
                   path("M13.5 4 23 13.5 13.5 23 4 13.5Z", fill="#5A2E00", stroke="#5A2E00", stroke_width=5,
                        stroke_linejoin="round"),
                   path("M13.5 5 22 13.5 13.5 22 5 13.5Z", fill="url(#f)"))


@draws_slot("ellipses", "ellipsis_fill")
def dots(p):
    """Three rings for the pages of a list. The filled dot is drawn over the ring of the visible page."""
    if p.slot == "ellipsis_fill":
        return picture(p, circle(13.5, 13.5, 10.5, fill="#FFF"))
    return picture(p, *(circle(x, 13.5, 9, fill="none", stroke="#FFF", stroke_width=3) for x in (13.5, 49.5, 85.5)))


@draws_slot("blueBall")
def chosen(p):
    return picture(p, circle(22.5, 22.5, 19, fill="#2F8CF0"), circle(16, 15, 5.5, fill="#BFE0FF"))


@draws_slot("down5")
def opens(p):
    return picture(p, path("M2.5 2.5H21.5L12 13.5Z", fill="#17406D", stroke="#17406D", stroke_width=2,
                           stroke_linejoin="round"))


MENU_SIGNS = {"menuSignBack": "back", "menuSignOptions": "gear", "menuSignPairs": "pairs",
              "menuSignInvite": "friend-add", "menuSignQuests": "quests", "menuSignLeague": "cup"}


@draws_slot(*MENU_SIGNS)
def menu_sign(p):
    return kit.page(p.width, p.height, sign(MENU_SIGNS[p.slot], p.width / 2, p.height / 2, .9, dark=.7))


MELD_SIGNS = {"signRuns": "lay-runs", "signPairs": "lay-pairs", "signOne": "lay-one"}


@draws_slot(*MELD_SIGNS)
def meld_sign(p):
    return kit.page(p.width, p.height, sign(MELD_SIGNS[p.slot], p.width / 2, p.height / 2 - 2, shade=kit.BLUE[3], dark=.7))


@draws_slot("waitingDot", "waitingDotLit")
def bead(p):
    middle = p.width / 2
    if p.atlas == "atlasPisti":  # In Pişti the dots are drawn on white paper and need other colours.
        return picture(p, circle(middle, middle, 13, fill="#B7C6DA" if p.slot == "waitingDot" else "#E8961C"))
    body = circle(middle, middle, 12.7, fill="#070F24")
    if p.slot == "waitingDot":
        return picture(p, body, circle(middle, middle, 7.5, fill="#34508A"))
    return picture(p, body, circle(middle, middle, 9.8, fill="#FFD24F"), circle(middle - 2.2, middle - 3, 3.3, fill="#FFF6CC"))
