"""Draws the rows of lists, with their titles and marks."""
import kit
from registry import draws_slot
from shapes import circle, gradient, path, picture, rect
from surfaces import STEEL_EDGE, sheet, surface, well

ROW = ("#35559A", "#233D78", "#182B58")
WHITE_EDGE = dict(rim_a="#FFFFFF", rim_b="#D6E5FF", rim_c="#8FB4F5", rim_d="#B9D2FF", rim_lip="#0B1838")
STRIPS = {"gold": ("#FFF0B4", "#FFC94C", "#C87B16", "#5A2E00"), "violet": ("#CDB2FF", "#8E63E8", "#4C2A9E", "#241048"),
          "white": ("#FFFFFF", "#E3EDFF", "#A9C0E8", "#22345E"), "silver": ("#FFFFFF", "#C4D2E2", "#7C90A8", "#2B3B52"),
          "bronze": ("#FFDDB0", "#E89A4E", "#A85A1C", "#4A2008")}


def row(p, tones=ROW, round=18, **more):
    measures = dict(round=round, edge=2, groove=0, depth=4, margin=1, blur=1.5, shadow=.4)
    return surface(p.width, p.height, tones, **(measures | STEEL_EDGE | more))


@draws_slot("playerListBkg", "secondBkgWide", "memberrow", "clubrow")
def plain(p):
    return sheet(p, row(p))


@draws_slot("secondBkgWideHighlight")
def light(p):
    """White shape of a row. The client draws it over the row while the player presses it."""
    return picture(p, rect(1, 1, p.width - 2, p.height - 8, round=20, fill="#FFF"))


def strip(p, metal, width, round, sign):
    """Draws a coloured strip at the left end of a row. The function `sign` draws a mark on it."""
    a, b, c, ink = STRIPS[metal]
    top, foot = 2, p.height - 8
    shape = (f"M{width} {top}H{round + 3}A{round} {round} 0 0 0 3 {top + round}V{foot - round}"
             f"A{round} {round} 0 0 0 {round + 3} {foot}H{width}Z")
    return (gradient("strip", (0, a), (.35, b), (1, c)) + path(shape, fill="url(#strip)")
            + rect(width, top, 3, foot - top, fill="#070F24", fill_opacity=.7) + sign(a, b, ink))


@draws_slot("saloonsRow_up", "saloonsRow2_up")
def saloon(p):
    a, b, c, ink = STRIPS["violet" if "2" in p.slot else "gold"]
    return kit.whole(p, "saloon-row", s1=a, s2=b, s3=c, ink=ink)


@draws_slot("saloonsRow_down", "saloonsRow2_down")
def pressed_row(p):
    """A pressed row of the list of saloons.

    It has no decoration, because rows of other widths use this picture, too.
    """
    body = row(p, ("#6B93DE", "#4068B4", "#2C4C8E"), round=20, depth=2, margin=3, **WHITE_EDGE)
    return sheet(p, body, strip(p, "white", 18, 18, lambda *tones: ""))


@draws_slot("saloonsHeader", "saloonsHeader2")
def list_title(p):
    violet = dict(light="#B18BF5", satin="#6A3FC4", deep="#40217F", fold="#241048")
    return kit.whole(p, "list-head", **(violet if p.slot == "saloonsHeader2" else {}))


PLACES = {"firstBkg": "#C98A14", "secondBkg": "#7488A3", "thirdBkg": "#A9602A", "otherBkg": "#12345A"}


@draws_slot("firstBkg", "secondBkg", "thirdBkg", "otherBkg")
def place(p):
    """In Pişti, a row of the ranking with a coloured end for the place.

    In the other editions, a plain row.
    """
    return kit.whole(p, "pisti-row", strip=PLACES[p.slot]) if p.edition == "P" else plain(p)


@draws_slot("EndingSlot")
def seat(p):
    return sheet(p, well(p.width, p.height, ("#0A142C", "#101E40", "#1B3160"), round=18))


@draws_slot("endingRow")
def hand_shelf(p):
    return kit.whole(p, "hand-shelf")


@draws_slot("row_transparent")
def band(p):
    return picture(p, rect(0, 0, p.width, p.height, fill="#0B1222", fill_opacity=.3),
                   rect(0, p.height - 2, p.width, 2, fill="#FFF", fill_opacity=.1))


ZONES = {"Green": ("up", "#65D755", "#2F9A2A"), "Blue": ("stay", "#6C8EFF", "#3556C8"),
         "Red": ("down", "#FF4A42", "#B00D12")}


@draws_slot("leagueGreenZone", "leagueBlueZone", "leagueRedZone")
def zone(p):
    sign, light, deep = ZONES[p.slot[6:-4]]
    return kit.whole(p, "league-zone", sign=sign, light=light, deep=deep)


@draws_slot("rowLightGreen", "rowLightBlue", "rowLightRed")
def own_row(p):
    return kit.whole(p, "league-own", light=ZONES[p.slot[8:]][1])


@draws_slot("rowLightWhiteTop", "rowLightWhiteBottom")
def edge_light(p):
    """Light above and below the player's own row in the league table."""
    above = p.slot == "rowLightWhiteTop"
    return picture(p, gradient("f", (0, "#FFF", 0 if above else .55), (1, "#FFF", .55 if above else 0)),
                   rect(0, 0, p.width, p.height, fill="url(#f)"),
                   rect(0, p.height - 4 if above else 0, p.width, 4, fill="#FFF"))


@draws_slot("club_button_highlight")
def soft_pill(p):
    light = "#DCEAFF"
    return picture(p, gradient("f", (0, light, 0), (.16, light), (.84, light), (1, light, 0), across=True),
                   rect(0, 0, p.width, p.height, round=p.height / 2, fill="url(#f)"))


@draws_slot("clubchatbaloonbg")
def balloon(p):
    return kit.whole(p, "club-balloon")
