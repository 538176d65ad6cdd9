"""Draws the emblems of clubs.

Each row of kit/emblems.tsv describes an emblem: the shape of the shield, the figure on the shield and the
colours. The column with the figure is called `charge`, as in heraldry.
"""
import csv
import functools
import re

import kit
from picture import ART
from registry import draws


@functools.cache
def _sets():
    with open(ART / "kit" / "emblems.tsv", encoding="utf-8", newline="") as file:
        return list(csv.DictReader(file, delimiter="\t"))


@draws("emblems")
def emblem(p):
    chosen = _sets()[p.index]
    variables = {name.replace("-", "_"): value for name, value in chosen.items() if name not in ("index", "field")}
    svg = kit.whole(p, "emblem", **variables)
    # The template contains the figures of all emblems. The figures that this emblem doesn't show are removed.
    return re.sub(r'<g id="\w+-c-([\w-]+)">.*?</g>\n\s*', lambda m: m[0] if m[1] == chosen["charge"] else "", svg)
