"""Stars and medals of the six league tiers, medals of the first three places, and the crown of a season's winner."""
import kit
from registry import draws, draws_slot

TIERS = [  # light, face, deep, outline: bronze, silver, gold, emerald, ruby, diamond
    ("#FFDDB0", "#FAA54A", "#B4601A", "#4A2008"),
    ("#FFFFFF", "#B9C9D2", "#6B8089", "#26343C"),
    ("#FFF3A8", "#FFD700", "#D98A00", "#5A2E00"),
    ("#CBF7D6", "#4FC27D", "#157A45", "#08331C"),
    ("#FFB3CC", "#E33C77", "#98113F", "#3E0418"),
    ("#C4EBFF", "#2792ED", "#0D55A8", "#062247"),
]
PLACES = [  # the same, and the ribbon's two tones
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
