"""Draws the racks, and the places for tiles and cards on the tables."""
import kit
from registry import draws_slot
from shapes import picture, rect

# Slots that show a template without any addition. Each slot has the name of the template and the values of
# the template's variables.
TEMPLATES = {
    "board": ("rack", {}),
    "boardlarge": ("rack-101", {}),
    "tileslot2": ("slot", {}),
    "tile_glow": ("tile-glow", {}),
    "layoffArea": ("meld-board", {}),
    "meld_area": ("meld-tray", {}),
    # Rummy 500 and Gin share this picture. Its colours suit the cloths of both tables.
    "tileslot_rum": ("card-slot", {"top": "#1A0A1E", "mid": "#27122E", "foot": "#3E2248"}),
    "line_discard": ("guide-line-discard", {}),
    "line_accept": ("guide-line", {}),
    "line_cancel": ("guide-line", {"flip": -1}),
    "pistiMat": ("pisti-ring", {}),
    "suitRow": ("suit-row", {}),
}


@draws_slot(*TEMPLATES)
def template(p):
    name, variables = TEMPLATES[p.slot]
    return kit.whole(p, name, **variables)


@draws_slot("DropAreaO2")
def blue_place(p):
    """Empty place for a tile in 101. The picture is cut at the outline of the tile."""
    pocket = kit.fill("slot", top="#061636", mid="#0A2148", foot="#0F2E62")
    return picture(p, kit.place(pocket, 0, 0, p.width, p.height, (6, 5, 125, 171)))


@draws_slot("greenRow")
def drop_row(p):
    return picture(p, rect(0, 0, p.width, p.height, fill="#2DA350", fill_opacity=.45),
                   rect(1.5, 1.5, p.width - 3, p.height - 3, fill="none", stroke="#8BF0A2", stroke_width=3))
