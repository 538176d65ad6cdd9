"""Gold lettering with words: titles of screens and results, in both languages."""
import re

import kit
from registry import draws


@draws("titles-TR", "titles-EN")
def title(p):
    words = re.search(r'"([^"]+)"', p.look)[1]
    steel = "steel" in p.look or "silver" in p.look
    return kit.page(p.width, p.height, kit.lettering(words, p.width, p.height, kit.STEEL if steel else kit.GOLD))
