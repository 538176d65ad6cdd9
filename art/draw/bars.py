"""Draws progress bars and sliders.

A progress bar has three pictures, one over the other: groove, filling and frame.
"""
import kit
from registry import draws_slot
from shapes import gradient, picture, rect
from surfaces import pill, sheet

DARK = dict(rim_a="#01040C", rim_b="#081227", rim_c="#1B3468", rim_d="#35508A", rim_lip="#01040C")


@draws_slot("progressBkg", "progressInside")
def wide(p):
    return kit.whole(p, "progress-bar", part="back" if p.slot == "progressBkg" else "fill")


@draws_slot("progressTop")
def wide_frame(p):
    return kit.whole(p, "progress-bar", part="top", w=500, h=80)


@draws_slot("progressBkg2", "progressBkg3", "progressBkg4")
def groove(p):
    return sheet(p, pill(p.width, p.height, edge=2, rim=DARK, shadow=0))


@draws_slot("progressInside2")
def filling(p):
    return kit.whole(p, "level-bar", part="fill")


@draws_slot("progressTop3")
def frame(p):
    return kit.whole(p, "level-bar", part="frame", rim_light="#F4F8FF", rim_dark="#7A8DB0")


@draws_slot("Slider_frame")
def track(p):
    return kit.whole(p, "slider", part="track")


@draws_slot("tickLine")
def joint(p):
    return picture(p, gradient("f", (0, "#5FDB7C"), (1, "#1F9E49")), rect(0, 0, p.width, p.height, fill="#08401B"),
                   rect(0, 2.5, p.width, p.height - 5, fill="url(#f)"))
