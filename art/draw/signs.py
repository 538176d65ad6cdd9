"""Draws the signs of kit/signs.svg: a dark shadow, the white sign, and its golden part if it has one."""
import functools
import re

import kit
from picture import ART


@functools.cache
def _signs():
    text = (ART / "kit" / "signs.svg").read_text("utf-8")
    return dict(re.findall(r'^  <g id="([\w-]+)">(.*)</g>$', text, flags=re.M))


def sign(name, x, y, scale=1.0, color=None, shade="#040C22", dark=.5, drop=3.5, gold="#FFCB3A"):
    """Draws a sign with its middle at x, y, in white if no colour is given.

    `dark` is the opacity of its shadow.
    """
    white, golden = _signs().get(name, ""), _signs().get(f"{name}-gold", "")
    if not white and not golden:
        raise KeyError(f"signs.svg has no {name}")
    paint = color or "url(#white)"
    body = (f'<linearGradient id="white" x2="0" y2="1"><stop offset=".3" stop-color="#FFF"/>'
            f'<stop offset="1" stop-color="#D6E2FA"/></linearGradient>')
    if dark:
        shadow = re.sub(r'(fill|stroke)="#\w+"', rf'\1="{shade}"', white + golden)
        body += (f'<g transform="translate(0 {drop / scale:.2f})" fill="{shade}" stroke="{shade}" stroke-width="0" '
                 f'opacity="{dark}">{shadow}</g>')
    body += f'<g fill="{paint}" stroke="{color or "#FFF"}" stroke-width="0">{white}</g>'
    if golden:
        body += f'<g fill="{gold}" stroke="{gold}" stroke-width="0">{golden}</g>'
    return kit.scope(f'<g transform="translate({x:g} {y:g}) scale({scale:g})">{body}</g>')
