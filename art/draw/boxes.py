"""Draws dark boxes for values and texts."""
import kit
from registry import draws, draws_slot
from shapes import blur, gradient, picture, rect
from surfaces import GOLD_EDGE, STEEL_EDGE, VIOLET, pill, sheet, surface, well


@draws("boxes")
def hollow(p):
    """Draws a dark field that looks pressed into a panel.

    This function draws all pictures of the group "boxes" that have no drawing function of their own.
    """
    return sheet(p, well(p.width, p.height))


@draws_slot("goldBkg", "goldBkg2", "goldBkg4", "consBkg", "ConsBkg2", "ConsBkg3", "goldback", "topVer")
def gold_pill(p):
    return sheet(p, pill(p.width, p.height))


@draws_slot("ConsBkg4")
def two_lines(p):
    return sheet(p, pill(p.width, p.height, round=28), rect(24, 56, p.width - 48, 2, fill="#8FB0EA", fill_opacity=.35))


@draws_slot("onlineAmountArea", "goldBkgBlue", "goldBkg3", "TableInfo2")
def blue_pill(p):
    return sheet(p, pill(p.width, p.height, edge=2, rim=STEEL_EDGE, shadow=0))


@draws_slot("blueRow2")
def divided(p):
    return sheet(p, pill(p.width, p.height, edge=2, rim=STEEL_EDGE, shadow=0),
                 *(rect(x, 10, 2, 30, fill="#FFF", fill_opacity=.3) for x in (112, 271)))


@draws_slot("TableInfo", "TableInfoPlayers", "ChestInfo")
def signed_pill(p):
    """Box for a small value on a card. The sign at its left end shows the unit: gold, pots or players."""
    name = {"TableInfo": "coin", "ChestInfo": "chest"}.get(p.slot, "players")
    return kit.page(p.width, p.height, kit.pic("value-pill", 0, 0, p.width, p.height, w=p.width, inner=p.width - 6,
                                               sign=name))


@draws_slot("GoldNumBkg", "PlayerNumBkg")
def value_flag(p):
    """Box that moves with the thumb of a slider and shows the selected value."""
    return kit.whole(p, "value-flag", w=p.width, mid=p.width / 2, right=p.width - 33)


@draws_slot("loadingiconbkg", "loadingiconbkg2")
def square(p):
    if p.slot == "loadingiconbkg":
        return sheet(p, surface(p.width, p.height, ("#1A2F60", "#101E42", "#0A142C"), round=18, edge=4, margin=4,
                                blur=2))
    return sheet(p, well(p.width, p.height, round=22))


@draws_slot("meldBaloon", "meldTargetBaloon")
def ink_tab(p):
    return kit.whole(p, "ink-tab", part="top" if p.slot == "meldBaloon" else "left", w=p.width, h=p.height, split=0)


@draws_slot("meldBaloonSeperator", "meldTargetBaloonSeperator")
def tab_line(p):
    """Line between the two values of a tab. The picture is as large as the tab and is drawn over it."""
    place = (99, 10, 3, 32) if p.slot == "meldBaloonSeperator" else (14, 61.5, 48, 3)
    return picture(p, rect(*place, round=1.5, fill="#FFF"))


@draws_slot("grayArea14")
def head_field(p):
    """A field with round corners only at the top. Its lower corners are outside the picture."""
    return sheet(p, well(p.width, p.height + 24), rect(0, p.height - 2, p.width, 2, fill="#3D5C96"))


@draws_slot("grayAreaHighlight08", "grayAreaHighlight10", "grayAreaHighlight13")
def highlight(p):
    """Gold light round a selected field.

    The field's face gets a pale blue light instead, because gold looks dirty on navy.
    """
    box = lambda **style: rect(7, 7, p.width - 14, p.height - 14, round=19, **style)
    return picture(p, blur("b", 2), box(fill="#8FB4F5", fill_opacity=.22),
                   box(fill="none", stroke="#FFB92E", stroke_opacity=.8, stroke_width=7, filter="url(#b)"),
                   box(fill="none", stroke="#FFE59A", stroke_width=3.5))


@draws_slot("tournamentGroupBig", "tournamentGroupSmall")
def group(p):
    if p.slot == "tournamentGroupSmall":
        return sheet(p, surface(p.width, p.height, round=20, edge=3, margin=4, blur=2.5, **STEEL_EDGE))
    return sheet(p, surface(p.width, p.height, VIOLET, round=24, edge=5, margin=5, blur=3),
                 rect(p.width / 2 - 1, 40, 2, p.height - 84, fill="#CDB2FF", fill_opacity=.35))


@draws_slot("tournamentPlayerBigWin", "tournamentPlayerSmallWin")
def winner(p):
    return sheet(p, surface(p.width, p.height, ("#1E7A3C", "#0F5428", "#083819"), round=16, edge=4, depth=2, margin=2,
                            blur=1.5))


@draws_slot("Button12")
def plate(p):
    return sheet(p, well(p.width, p.height, ("#101E42", "#0E1B3B", "#0A142C"), round=31, **GOLD_EDGE))


@draws_slot("ConsBkg8")
def header(p):
    return picture(p, rect(0, 0, p.width, p.height, round=18, fill="#FFF", fill_opacity=.1))


@draws_slot("scrollFade")
def more_follows(p):
    return kit.whole(p, "scroll-fade")


@draws_slot("stakeCard", "stakeCardChosen")
def stake_card(p):
    chosen = p.slot == "stakeCardChosen"
    tones = ("#5E93E6", "#2F62B8", "#1A3F86") if chosen else ("#2A4478", "#1C3160", "#142449")
    return sheet(p, surface(p.width, p.height, tones, round=24, edge=5 if chosen else 3, depth=5, margin=3, blur=2,
                            **(GOLD_EDGE if chosen else STEEL_EDGE)))


@draws_slot("windowFrame")
def window_frame(p):
    """Frame that is drawn over another picture. The rim hides the corners of that picture."""
    box = lambda **style: rect(4.5, 4.5, p.width - 9, p.height - 9, round=30, **style)
    return picture(p, gradient("s", (0, "#00140E", .6), (1, "#00140E", 0), span=(4, 70)), box(fill="url(#s)"),
                   box(fill="none", stroke="#4A2400", stroke_width=9), box(fill="none", stroke="#F6C65A", stroke_width=3.8))
