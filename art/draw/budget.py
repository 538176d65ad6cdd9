"""Prints how much graphics memory the atlases of each edition need, and a warning if it is too much."""
import re

from picture import ATLASES

MEGABYTES = {"P": 70}
LANDSCAPE_MEGABYTES = 150


def check(folder):
    used = dict.fromkeys("POZRG", 0)
    for atlas, editions in ATLASES.items():
        file = folder / f"{atlas}.xml"
        if not file.exists():
            continue
        with open(file, encoding="utf-8") as description:
            width, height = re.search(r'width="(\d+)" height="(\d+)"', description.readline()).groups()
        for edition in editions:
            used[edition] += int(width) * int(height) * 4 / 1e6
    for edition, megabytes in used.items():
        allowed = MEGABYTES.get(edition, LANDSCAPE_MEGABYTES)
        if megabytes > allowed:
            print(f"warning: the pictures of edition {edition} take {megabytes:.0f} MB; {allowed} are allowed")
    print("memory of the pictures:", ", ".join(f"{edition} {used[edition]:.0f} MB" for edition in used))
