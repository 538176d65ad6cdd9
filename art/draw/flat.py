"""Plain colours that are stretched, and tiny stretchable boxes of the flat interface."""
import re

import kit
from registry import draws, draws_slot


def colours(p):
    """The tones that the list names for this picture."""
    return re.findall(r"#[0-9A-F]{6}", p.look)


@draws("flat")
def plain(p):
    return kit.page(p.width, p.height, f'<rect width="{p.width}" height="{p.height}" fill="{colours(p)[0]}"/>')


@draws_slot("ubea_double")
def halves(p):
    upper, lower = colours(p)
    return kit.page(p.width, p.height, f'<rect width="16" height="16" fill="{lower}"/><rect width="16" height="8" fill="{upper}"/>')


@draws_slot("greywhiteScale9", "bluewhiteScale9", "greyblueScale9", "darkwhiteScale9", "blueScale9")
def edged(p):
    """Whole pixels only, since it is drawn unsmoothed."""
    fill, edge = colours(p)
    line = int(re.search(r"(\d) px edge", p.look)[1])
    return kit.page(p.width, p.height, f'<rect width="{p.width}" height="{p.height}" fill="{edge}"/>'
                    f'<rect x="{line}" y="{line}" width="{p.width - 2 * line}" height="{p.height - 2 * line}" fill="{fill}"/>')


@draws_slot("backgroundpopupskin")
def dimmer(p):
    """Solid to its edge, or it would show a rim round the whole screen; a speech bubble in the flat interface."""
    radius = 4 if p.edition == "P" else 0
    return kit.page(p.width, p.height, f'<rect width="{p.width}" height="{p.height}" rx="{radius}" fill="#000"/>')


@draws_slot("bakedglow")
def halo(p):
    return kit.page(p.width, p.height, f'<rect width="{p.width}" height="{p.height}" fill="#000" fill-opacity=".5"/>'
                    f'<rect x="1" y="1" width="{p.width - 2}" height="{p.height - 2}" fill="#000"/>')


@draws_slot("cb_bg", "cb_bg2")
def picker(p):
    top, foot = ("#FFFFFF", "#E6EBF3") if p.slot == "cb_bg" else ("#F3F5F9", "#F3F5F9")
    return kit.page(p.width, p.height, f'<linearGradient id="f" x2="0" y2="1"><stop stop-color="{top}"/><stop offset="1" stop-color="{foot}"/></linearGradient>'
                    f'<rect x=".5" y=".5" width="{p.width - 1}" height="{p.height - 1}" rx="4" fill="url(#f)" stroke="#9AA4B4"/>')
