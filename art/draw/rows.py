"""Rows of lists, their titles and marks."""
import kit
from registry import draws_slot
from surfaces import STEEL_EDGE, sheet, surface, well

ROW = ("#35559A", "#233D78", "#182B58")
WHITE_EDGE = dict(rim_a="#FFFFFF", rim_b="#D6E5FF", rim_c="#8FB4F5", rim_d="#B9D2FF", rim_lip="#0B1838")
STRIPS = {"gold": ("#FFF0B4", "#FFC94C", "#C87B16", "#5A2E00"), "violet": ("#CDB2FF", "#8E63E8", "#4C2A9E", "#241048"),
          "white": ("#FFFFFF", "#E3EDFF", "#A9C0E8", "#22345E"), "silver": ("#FFFFFF", "#C4D2E2", "#7C90A8", "#2B3B52"),
          "bronze": ("#FFDDB0", "#E89A4E", "#A85A1C", "#4A2008")}


def row(p, tones=ROW, round=18, **more):
    measures = dict(round=round, edge=2, groove=0, depth=4, margin=1, blur=1.5, shadow=.4)
    return surface(p.width, p.height, tones, **(measures | STEEL_EDGE | more))


@draws_slot("playerListBkg", "otherBkg", "secondBkgWide", "memberrow", "clubrow")
def plain(p):
    return sheet(p, row(p))


@draws_slot("secondBkgWideHighlight")
def light(p):
    """The row's outline, laid over it while it is pressed."""
    return kit.page(p.width, p.height, f'<rect x="1" y="1" width="{p.width - 2}" height="{p.height - 8}" rx="20" fill="#FFF"/>')


def strip(p, metal, width, round, sign):
    """A coloured end at the row's left, with a diamond or a place's medal field on it."""
    a, b, c, ink = STRIPS[metal]
    top, foot = 2, p.height - 8
    shape = f"M{width} {top}H{round + 3}A{round} {round} 0 0 0 3 {top + round}V{foot - round}A{round} {round} 0 0 0 {round + 3} {foot}H{width}Z"
    return (f'<linearGradient id="strip" x2="0" y2="1"><stop offset="0" stop-color="{a}"/><stop offset=".35" stop-color="{b}"/>'
            f'<stop offset="1" stop-color="{c}"/></linearGradient><path d="{shape}" fill="url(#strip)"/>'
            f'<rect x="{width}" y="{top}" width="3" height="{foot - top}" fill="#070F24" fill-opacity=".7"/>' + sign(a, b, ink))


@draws_slot("saloonsRow_up", "saloonsRow2_up")
def saloon(p):
    a, b, c, ink = STRIPS["violet" if "2" in p.slot else "gold"]
    return kit.whole(p, "saloon-row", s1=a, s2=b, s3=c, ink=ink)


@draws_slot("saloonsRow_down", "saloonsRow2_down")
def pressed_row(p):
    """Plain, since players' rows of other widths wear it too."""
    body = row(p, ("#6B93DE", "#4068B4", "#2C4C8E"), round=20, depth=2, margin=3, **WHITE_EDGE)
    return sheet(p, body, strip(p, "white", 18, 18, lambda *tones: ""))


@draws_slot("saloonsHeader", "saloonsHeader2")
def list_title(p):
    violet = dict(light="#B18BF5", satin="#6A3FC4", deep="#40217F", fold="#241048")
    return kit.whole(p, "list-head", **(violet if p.slot == "saloonsHeader2" else {}))


@draws_slot("firstBkg", "secondBkg", "thirdBkg")
def place(p):
    """The first three of a ranking: a metal end of 70 units that carries the place."""
    metal = {"firstBkg": "gold", "secondBkg": "silver", "thirdBkg": "bronze"}[p.slot]
    disc = lambda a, b, ink: (f'<circle cx="53" cy="{(p.height - 6) / 2:g}" r="36" fill="{ink}" fill-opacity=".35"/>'
                              f'<circle cx="53" cy="{(p.height - 6) / 2 - 2:g}" r="34" fill="{a}"/>')
    return sheet(p, row(p), strip(p, metal, 105, 18, disc))


@draws_slot("EndingSlot")
def seat(p):
    return sheet(p, well(p.width, p.height, ("#0A142C", "#101E40", "#1B3160"), round=18))


@draws_slot("endingRow")
def hand_shelf(p):
    return kit.whole(p, "hand-shelf")


@draws_slot("row_transparent")
def band(p):
    return kit.page(p.width, p.height, f'<rect width="{p.width}" height="{p.height}" fill="#0B1222" fill-opacity=".3"/>'
                    f'<rect y="{p.height - 2}" width="{p.width}" height="2" fill="#FFF" fill-opacity=".1"/>')


ZONES = {"Green": ("up", "#65D755", "#2F9A2A"), "Blue": ("stay", "#6C8EFF", "#3556C8"), "Red": ("down", "#FF4A42", "#B00D12")}


@draws_slot("leagueGreenZone", "leagueBlueZone", "leagueRedZone")
def zone(p):
    sign, light, deep = ZONES[p.slot[6:-4]]
    return kit.whole(p, "league-zone", sign=sign, light=light, deep=deep)


@draws_slot("rowLightGreen", "rowLightBlue", "rowLightRed")
def own_row(p):
    return kit.whole(p, "league-own", light=ZONES[p.slot[8:]][1])


@draws_slot("rowLightWhiteTop", "rowLightWhiteBottom")
def edge_light(p):
    """Above and below the own row."""
    y1, y2, edge = (0, 1, p.height - 4) if p.slot == "rowLightWhiteTop" else (1, 0, 0)
    return kit.page(p.width, p.height, f'<linearGradient id="f" x2="0" y1="{y1}" y2="{y2}"><stop stop-color="#FFF" stop-opacity="0"/>'
                    f'<stop offset="1" stop-color="#FFF" stop-opacity=".55"/></linearGradient>'
                    f'<rect width="{p.width}" height="{p.height}" fill="url(#f)"/><rect y="{edge}" width="{p.width}" height="4" fill="#FFF"/>')


@draws_slot("club_button_highlight")
def soft_pill(p):
    return kit.page(p.width, p.height, '<linearGradient id="f"><stop stop-color="#DCEAFF" stop-opacity="0"/><stop offset=".16" stop-color="#DCEAFF"/>'
                    '<stop offset=".84" stop-color="#DCEAFF"/><stop offset="1" stop-color="#DCEAFF" stop-opacity="0"/></linearGradient>'
                    f'<rect width="{p.width}" height="{p.height}" rx="{p.height / 2:g}" fill="url(#f)"/>')


@draws_slot("clubchatbaloonbg")
def balloon(p):
    return kit.whole(p, "club-balloon")
