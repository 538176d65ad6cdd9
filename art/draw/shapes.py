"""Functions that return simple SVG shapes, such as rect(0, 0, 40, 9, round=3, fill="#FFF")."""
import kit

# The colours of golden rims, from top to bottom, for `gradient`
GOLD = ((0, "#FFF0B4"), (.35, "#FFC94C"), (.78, "#C87B16"), (1, "#F0B94E"))


def _attributes(values):
    return "".join(f' {name.replace("_", "-")}="{value if isinstance(value, str) else format(value, "g")}"'
                   for name, value in values.items())


def _shape(tag, values):
    return f"<{tag}{_attributes(values)}/>"


def rect(x, y, width, height, round=0, **style):
    return _shape("rect", dict(x=x, y=y, width=width, height=height, rx=round) | style)


def circle(x, y, radius, **style):
    return _shape("circle", dict(cx=x, cy=y, r=radius) | style)


def path(outline, **style):
    return _shape("path", dict(d=outline) | style)


def line(outline, width, **style):
    """Draws a line with round ends."""
    return path(outline, **(dict(fill="none", stroke="#FFF", stroke_width=width, stroke_linecap="round",
                                 stroke_linejoin="round") | style))


def gradient(name, *stops, across=False, span=None):
    """Returns a gradient from top to bottom, or from left to right if `across` is set.

    Each stop is (place from 0 to 1, colour) or (place, colour, opacity). The gradient is as large as the
    shape that uses it, unless `span` gives its start and its end in pixels.
    """
    start, end = span or (0, 1)
    ends = dict(x1=start, x2=end, y1=0, y2=0) if across else dict(x1=0, x2=0, y1=start, y2=end)
    if span:
        ends["gradientUnits"] = "userSpaceOnUse"
    colours = "".join(_shape("stop", dict(offset=place, stop_color=colour, stop_opacity=rest[0] if rest else 1))
                      for place, colour, *rest in stops)
    return f'<linearGradient id="{name}"{_attributes(ends)}>{colours}</linearGradient>'


def blur(name, strength):
    return (f'<filter id="{name}" x="-10%" y="-20%" width="120%" height="140%">'
            f'<feGaussianBlur stdDeviation="{strength}"/></filter>')


def picture(p, *parts):
    """Returns the finished picture. The parts are drawn one over the other."""
    return kit.page(p.width, p.height, "".join(parts))
