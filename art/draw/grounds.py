"""Draws the backgrounds of the screens: the club room and the cloths of the tables."""
import kit
from registry import draws_slot
from shapes import picture, rect

# The colours of each table's cloth, from the middle to the corners: lit, cloth, shade, corner
OKEY = ("#1FA86C", "#0A6C48", "#043A28", "#01140D")
YUZBIR = ("#2F7FD0", "#17508F", "#0B2C58", "#040F26")
RUMMY = ("#B23C55", "#74203A", "#401022", "#1A050D")
GIN = ("#6C4CC0", "#41298A", "#241552", "#0D0722")
PISTI = ("#63BCE6", "#3E97C7", "#226C9C", "#124668")
# The colours of the lobby's club room: four of the wall (lit, wall, shade, corner), then two
# of the table's cloth
LOUNGES = {
    "O": ("#1C8A5A", "#0B5A3D", "#04301F", "#010F0A", "#2FA870", "#0A5A3B"),
    "R": ("#9A3146", "#651C30", "#2E0B18", "#12040A", "#C4506A", "#5E1A2E"),
    "G": ("#5A3FA0", "#38256E", "#190E3A", "#0A0518", "#7F5FD0", "#35226E"),
}


def cloth(p, template, tones, **more):
    return kit.whole(p, template, **dict(zip(("lit", "cloth", "shade", "corner"), tones)), **more)


@draws_slot("bg1")
def night(p):
    return kit.whole(p, "night")


@draws_slot("bg3")
def lounge(p):
    if p.edition == "Z":
        # 101 shows this cloth not only at the table, but also in the lobby, which has no seats. So the cloth
        # is drawn without the line through the seats.
        return cloth(p, "felt", YUZBIR, track=0)
    tones = dict(zip(("lit", "wall", "shade", "corner", "cloth", "cloth_deep"), LOUNGES[p.edition]))
    return kit.whole(p, "lounge", **tones)


@draws_slot("bg4")
def table(p):
    if p.edition == "O":
        return cloth(p, "felt", OKEY)
    # Only Okey uses this slot for its table. In 101, Rummy 500 and Gin, the picture is the background of the
    # side panel and shows the wall of the club room at night.
    return kit.page(p.width, p.height, kit.pic("night", 0, 0, p.width, p.height, view=(343, 20, 1360, 765)))


@draws_slot("BGTable")
def card_table(p):
    return cloth(p, "felt-cards", GIN if p.edition == "G" else RUMMY)


@draws_slot("pistiGround")
def upright_table(p):
    """The cloth of Pişti's table. The picture is square; a window of another shape shows only its middle."""
    tones = dict(zip(("lit", "cloth", "shade", "corner"), PISTI))
    corners = ('<defs><radialGradient id="c" cx=".5" cy=".45" r=".72"><stop offset=".45" stop-color="#0A3A5E" '
               'stop-opacity="0"/><stop offset="1" stop-color="#0A3A5E" stop-opacity=".62"/></radialGradient></defs>')
    return picture(p, kit.pic("felt", 0, 0, p.width, p.height, (525, 0, 1350, 1350), track=0, **tones), corners,
                   rect(0, 0, p.width, p.height, fill="url(#c)"))
