#!/usr/bin/env python3
"""Fails when the code looks up a text that src/texts/translations.tsv doesn't have, when nothing looks up a text
that it has (its key was mistyped, or the text can go), when a row is not a row, or when its languages differ in
what is filled into them."""
import pathlib
import re
import sys

joined_at_run_time = "shield6mIOS vip6mIOS boost1wIOS boost1mIOS boost3mIOS boost6mIOS"  # by ProductDB
shown_by_no_screen = """
    AddedIntoOkey BadHand ClubInv Conn02 DayLetter EliteExOkey Find FindingQ GoldSmall Language1 LogoutFB1 MinPlaAmount
    OpenValuesIncreased PlaAmTable PlaSingle QuickGameNone RewardText2 WaitingPl3 YMustDiscardCard"""
unwritten = set(f"{joined_at_run_time} {shown_by_no_screen}".split())

root = pathlib.Path(__file__).resolve().parent.parent
rows = (root / "src/texts/translations.tsv").read_text().rstrip("\n").split("\n")[1:]
text = r'"(?:[^\t{}]|\{[1-9]\})*"'  # with braces only around the number of a value: {1}
faults = [f"translations.tsv: no key with two texts in quotes: {row[:60]}"
          for row in rows if not re.fullmatch(rf"\w+\t{text}\t{text}", row)]
for key, *languages in (row.split("\t") for row in rows):
    # A language may do without the whole text.
    if len({frozenset(re.findall("{.}", each)) for each in languages if each != '""'}) > 1:
        faults.append(f"translations.tsv: \"{key}\" is filled with other values in Turkish than in English")
keys = {row.split("\t")[0] for row in rows}
filled = {row.split("\t")[0] for row in rows if "{1}" in row}
written = set()

for file in sorted((root / "src").rglob("*.cpp")) + sorted((root / "src").rglob("*.h")):
    for number, line in enumerate(file.read_text().split("\n"), 1):
        written.update(re.findall(r'"(\w+)"', line))
        # Also finds both keys of getValue(isPisti ? "One" : "Other"), and of fill("One", {"not this"}).
        for function, call in re.findall(r"Storage::(getValue|fill)\(((?:[^(){]|\([^()]*\))*)", line):
            for key in re.findall(r'"(\w+)"', call):
                if key not in keys:
                    faults.append(f"{file.relative_to(root)}:{number}: no text for \"{key}\"")
                elif function == "getValue" and key in filled:
                    faults.append(f"{file.relative_to(root)}:{number}: nothing fills \"{key}\", {{1}} would be read")

faults += [f"translations.tsv: nothing in src looks up \"{key}\": it is mistyped there, or the row can go"
           for key in sorted(keys - written - unwritten)]
faults += [f"tools/check-texts.py: \"{key}\" needs no exception any more"
           for key in sorted(unwritten & written | unwritten - keys)]
print("\n".join(faults) or f"texts: {len(keys)} keys, all that the code names are there")
sys.exit(bool(faults))
