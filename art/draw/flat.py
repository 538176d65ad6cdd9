"""Plain colours that are stretched, and tiny stretchable boxes of the flat interface."""
import re

from registry import draws, draws_slot
from shapes import gradient, picture, rect


def colours(p):
    """The tones that the list names for this picture."""
    return re.findall(r"#[0-9A-F]{6}", p.look)


@draws("flat")
def plain(p):
    return picture(p, rect(0, 0, p.width, p.height, fill=colours(p)[0]))


@draws_slot("ubea_double")
def halves(p):
    upper, lower = colours(p)
    return picture(p, rect(0, 0, p.width, p.height, fill=lower), rect(0, 0, p.width, p.height / 2, fill=upper))


@draws_slot("greywhiteScale9", "bluewhiteScale9", "greyblueScale9", "darkwhiteScale9", "blueScale9")
def edged(p):
    """Whole pixels only, since it is drawn unsmoothed."""
    fill, edge = colours(p)
    width = int(re.search(r"(\d) px edge", p.look)[1])
    return picture(p, rect(0, 0, p.width, p.height, fill=edge),
                   rect(width, width, p.width - 2 * width, p.height - 2 * width, fill=fill))


@draws_slot("backgroundpopupskin")
def dimmer(p):
    """Solid to its edge, or it would show a rim round the whole screen; a speech bubble in the flat interface."""
    return picture(p, rect(0, 0, p.width, p.height, round=4 if p.edition == "P" else 0, fill="#000"))


@draws_slot("bakedglow")
def halo(p):
    return picture(p, rect(0, 0, p.width, p.height, fill="#000", fill_opacity=.5),
                   rect(1, 1, p.width - 2, p.height - 2, fill="#000"))


@draws_slot("cb_bg", "cb_bg2")
def picker(p):
    top, foot = ("#FFFFFF", "#E6EBF3") if p.slot == "cb_bg" else ("#F3F5F9", "#F3F5F9")
    return picture(p, gradient("f", (0, top), (1, foot)),
                   rect(.5, .5, p.width - 1, p.height - 1, round=4, fill="url(#f)", stroke="#9AA4B4"))
