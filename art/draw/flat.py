"""Draws plain colours and small boxes that the client stretches.

Most of them belong to the flat look of Pişti.
"""
import re

import kit
from registry import draws, draws_slot
from shapes import gradient, picture, rect


def colours(p):
    """Returns the colours that the art list names for this picture."""
    return re.findall(r"#[0-9A-F]{6}", p.look)


@draws("flat")
def plain(p):
    return picture(p, rect(0, 0, p.width, p.height, fill=colours(p)[0]))


# The colours of each plate: light, face, deep, lower edge, rim
PLATES = {"ubea": ("#34699F", "#1A4474", "#123459", "#081D38", "#6FA0D0"),
          "ubea_green": ("#45C468", "#1E8A3C", "#136B2C", "#073516", "#B9F5C4"),
          "ubea_red2": ("#E2616A", "#C22F36", "#93222A", "#4A0B10", "#FFB3B0"),
          "ubea_purple": ("#7E5BB8", "#5B3A8C", "#432869", "#21103A", "#B398DE")}
PRESSED = {"ubea_highlighted": "ubea", "ubea_green3": "ubea_green", "ubea_red3": "ubea_red2"}


@draws_slot(*PLATES, *PRESSED)
def plate(p):
    """In Pişti these slots are plates that can be pressed. In the other editions they are plain colours."""
    if p.atlas != "atlasPisti":
        return plain(p)
    light, face, deep, lip, rim = PLATES[PRESSED.get(p.slot, p.slot)]
    if p.slot in PRESSED:
        light = face = deep
    return kit.whole(p, "pisti-plate", light=light, face=face, deep=deep, lip=lip, rim=rim,
                     gloss=0 if p.slot in PRESSED else .35)


@draws_slot("bg_grey")
def grid_head(p):
    return picture(p, gradient("f", (0, "#E4EDF8"), (1, "#B5C9E2")), rect(0, 0, p.width, p.height, fill="url(#f)"),
                   rect(0, p.height - 3, p.width, 3, fill="#F0B94E"))


@draws_slot("ubea_double")
def halves(p):
    upper, lower = colours(p)
    return picture(p, rect(0, 0, p.width, p.height, fill=lower), rect(0, 0, p.width, p.height / 2, fill=upper))


@draws_slot("greywhiteScale9", "bluewhiteScale9", "greyblueScale9", "darkwhiteScale9", "blueScale9")
def edged(p):
    """A box with an edge. Its measures are whole pixels, because the client draws it without smoothing."""
    fill, edge = colours(p)
    width = int(re.search(r"(\d) px edge", p.look)[1])
    return picture(p, rect(0, 0, p.width, p.height, fill=edge),
                   rect(width, width, p.width - 2 * width, p.height - 2 * width, fill=fill))


@draws_slot("backgroundpopupskin")
def dimmer(p):
    """Black picture that darkens the whole screen in the landscape games, or a speech bubble in Pişti.

    The speech bubble has round corners. The picture for the whole screen has square corners, because
    the client stretches it and round corners would be visible.
    """
    return picture(p, rect(0, 0, p.width, p.height, round=4 if p.edition == "P" else 0, fill="#000"))


@draws_slot("bakedglow")
def halo(p):
    return picture(p, rect(0, 0, p.width, p.height, fill="#000", fill_opacity=.5),
                   rect(1, 1, p.width - 2, p.height - 2, fill="#000"))


@draws_slot("cb_bg2")
def invite_box(p):
    return picture(p, rect(.5, .5, p.width - 1, p.height - 1, round=4, fill="#062A47", fill_opacity=.6, stroke="#F0D9A0",
                           stroke_opacity=.7))


@draws_slot("cb_bg")
def picker(p):
    return picture(p, gradient("f", (0, "#FFFFFF"), (1, "#E6EBF3")),
                   rect(.5, .5, p.width - 1, p.height - 1, round=4, fill="url(#f)", stroke="#9AA4B4"))
