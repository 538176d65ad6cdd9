#!/usr/bin/env python3
"""Fails when the code looks up a text that src/texts/translations.tsv doesn't have, or when a row is not a row."""
import pathlib
import re
import sys

root = pathlib.Path(__file__).resolve().parent.parent
rows = (root / "src/texts/translations.tsv").read_text().rstrip("\n").split("\n")[1:]
faults = [f"translations.tsv: no key with two texts in quotes: {row[:60]}"
          for row in rows if not re.fullmatch(r'\w+\t"[^\t]*"\t"[^\t]*"', row)]
keys = {row.split("\t")[0] for row in rows}

for file in sorted((root / "src").rglob("*.cpp")) + sorted((root / "src").rglob("*.h")):
    for number, line in enumerate(file.read_text().split("\n"), 1):
        # Also finds both keys of getValue(isPisti ? "One" : "Other").
        for call in re.findall(r"Storage::getValue\(((?:[^()]|\([^()]*\))*)\)", line):
            for key in re.findall(r'"(\w+)"', call):
                if key not in keys:
                    faults.append(f"{file.relative_to(root)}:{number}: no text for \"{key}\"")

print("\n".join(faults) or f"texts: {len(keys)} keys, all that the code names are there")
sys.exit(bool(faults))
