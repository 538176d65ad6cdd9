"""Draws the stars and medals of the six leagues, the medals for the first places, and a crown."""
import kit
from registry import draws, draws_slot

# The colours of bronze, silver, gold, emerald, ruby and diamond: light, face, deep, outline
TIERS = [
    ("#FFDDB0", "#FAA54A", "#B4601A", "#4A2008"),
    ("#FFFFFF", "#B9C9D2", "#6B8089", "#26343C"),
    ("#FFF3A8", "#FFD700", "#D98A00", "#5A2E00"),
    ("#CBF7D6", "#4FC27D", "#157A45", "#08331C"),
    ("#FFB3CC", "#E33C77", "#98113F", "#3E0418"),
    ("#C4EBFF", "#2792ED", "#0D55A8", "#062247"),
]
# The colours of the medals for the first three places: light, face, deep, outline, then two
# colours of the ribbon
PLACES = [
    ("#FFF3A8", "#FFC52E", "#D98A00", "#5A2E00", "#F0625A", "#A3202B"),
    ("#FFFFFF", "#C4D2E2", "#7C90A8", "#2B3B52", "#5FA8F0", "#1D56AE"),
    ("#FFDDB0", "#E89A4E", "#A85A1C", "#4A2008", "#4FC47A", "#176B3A"),
]
TONES = ("light", "face", "deep", "outline", "tail", "tail_deep")


@draws("medals")
def medal(p):
    number = int(p.slot[-1])
    if p.slot == f"medal{number}":
        return kit.whole(p, "place-medal", number=number, **dict(zip(TONES, PLACES[number - 1])))
    template = "tier-star" if p.slot.startswith("star") else "tier-medal"
    return kit.whole(p, template, studs=number, **dict(zip(TONES, TIERS[number - 1])))


@draws_slot("iconcrown")
def crown(p):
    return kit.whole(p, "crown-cushion")
