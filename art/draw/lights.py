"""Draws the rays and glows behind prizes."""
import kit
from registry import draws_slot


@draws_slot("Shine")
def shine(p):
    return kit.whole(p, "prize-rays", light="#FFCF4A")


@draws_slot("BlueLightRound")
def blue_light(p):
    return kit.page(p.width, p.height, f"""<defs><radialGradient id="l"><stop offset="0" stop-color="#BFE3FF" stop-opacity=".75"/>
<stop offset=".35" stop-color="#4FA6F5" stop-opacity=".5"/><stop offset=".7" stop-color="#2F7FE0" stop-opacity=".16"/>
<stop offset="1" stop-color="#2F7FE0" stop-opacity="0"/></radialGradient></defs>
<rect width="{p.width}" height="{p.height}" fill="url(#l)"/>""")


@draws_slot("chestShine")
def chest_shine(p):
    """Rays that rise from an open chest. They are the enlarged upper half of the rays behind prizes."""
    middle = p.width / 2
    fan = kit.pic("prize-rays", middle - 250, p.height - 250, 500, 500, light="#FFE27A")
    return kit.page(p.width, p.height, f"""<defs>
<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate({middle} {p.height}) scale({middle} {p.height})">
<stop offset=".3" stop-color="#FFF"/><stop offset="1" stop-color="#FFF" stop-opacity="0"/></radialGradient>
<radialGradient id="core" gradientUnits="userSpaceOnUse" cx="{middle}" cy="{p.height}" r="130"><stop offset="0" stop-color="#FFFBE0" stop-opacity=".95"/>
<stop offset="1" stop-color="#FFE27A" stop-opacity="0"/></radialGradient>
<mask id="m"><rect width="{p.width}" height="{p.height}" fill="url(#fade)"/></mask></defs>
<g mask="url(#m)">{fan}{kit.scope(fan)}<rect width="{p.width}" height="{p.height}" fill="url(#core)"/></g>""")
