"""Draws the bodies of buttons in any size. Other modules add signs and coins."""
import kit

GOLD_RIM = ("#FFF2B8", "#FFCB4D", "#D5861A", "#F2BC52", "#6B3A05")
STEEL_RIM = ("#F4F8FF", "#BCD0F2", "#7F9FD8", "#C4D6F6", "#0A1B40")
NAVY = ("#4A74C4", "#1C3777", "#0F2150", "#070F24")
INK = ("#3A4E78", "#16223F", "#0A1226", "#03070F")
# The middle of a golden button is dark, so that white text on the button can be read.
GOLD = ("#FFE38A", "#E79A1C", "#A8640E", "#5A2E00")
WHITE = ("#FFFFFF", "#FFFFFF", "#DDE5F2", "#6F7F9E")
VIOLET = ("#A27BF0", "#5B35B5", "#341A78", "#1C0B47")
AMBER = ("#FFC24A", "#D97A0C", "#8E4600", "#4E2500")


def own_rim(tones):
    """Returns the colours of a plain rim, made from the button's own light colours."""
    light, face = tones[:2]
    return light, light, face, light


def darker(tones, share=.12):
    tone = lambda c: "#" + "".join(f"{round(int(c[i:i + 2], 16) * (1 - share)):02X}" for i in (1, 3, 5))
    return tuple(map(tone, tones))


def plate(width, height, tones, rim=None, round=22, edge=4, depth=7, margin=3, inset=0, pressed=False, gloss=1, **more):
    """Draws the body of a button.

    `margin` is the empty space round the button, and `inset` is more space at the left and the right side.
    `edge` is the width of the rim, and `depth` is the height of the dark lower edge.
    """
    a, b, c, d, rim_lip = (*(rim or own_rim(tones)), tones[3])[:5]
    if pressed:
        # A pressed button is darker. Its light colour would look dirty, so the face's colour replaces it.
        tones = darker((tones[1], *tones[1:3])) + tones[3:]
    light, face, deep, lip = tones
    side, drop = margin + edge, depth - 3 if pressed else 0
    return kit.fill(
        "plate", w=width, h=height, x=side + inset, y=side - 1, width=width - 2 * (side + inset),
        height=height - 2 * side + 1 - depth, round=round, edge=2 * edge, groove=2.4, depth=depth,
        light=light, face=face, deep=deep, lip=lip, seam=lip, rim_a=a, rim_b=b, rim_c=c, rim_d=d, rim_lip=rim_lip,
        down=drop, gloss=0 if pressed else gloss, pressed=int(pressed), **more)


def down(pressed, depth=7):
    """Returns by how many pixels the sign of a button moves down while the button is pressed."""
    return depth - 3 if pressed else 0
