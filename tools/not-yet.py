#!/usr/bin/env python3
"""Writes src/app/NotYet.cpp: a placeholder for each operation of the facades that nobody has defined yet.

    tools/not-yet.py          write the file anew
    tools/not-yet.py --list   only name the operations that are still missing
"""
import pathlib
import re
import sys

root = pathlib.Path(__file__).resolve().parent.parent
facades = ["Start", "C", "LogicClass", "MainClassS"]
placeholders = root / "src/app/NotYet.cpp"

HEAD = """// Written by tools/not-yet.py: operations of the facades that aren't built yet. They do nothing or give an
// empty value, so that programs and tests link; what players would open tells them that it is to come. A real
// definition anywhere else takes the place of one here.
"""
TO_COME = """
static void tellThatItIsToCome() {
    if (LogicClass::mainClass)
        LogicClass::mainClass->makeNotificationZoneVisible(Storage::getValue("ToCome"));
}
"""
OPENED = re.compile(r"(make|show|magazaAbility).*(Visible|Panel|GorunurYap)|openPrivateChatWith|sikayetEkraniAc")
# These open by themselves: at the end of a game, at a first login or when the server says so.
OPENING = re.compile(r"GameEnding|LevelUp|Results|Finalized|IfVisible|LeaderboardPanel|TutorialPanelVisible")


def without_comments(text):
    text = re.sub(r"/\*.*?\*/", "", text, flags=re.S)
    return re.sub(r"//[^\n]*|^\s*#[^\n]*", "", text, flags=re.M)


def declarations(facade):
    """(result, name, parameters, ending) of each member function that has no body in the header."""
    body = without_comments((root / f"src/facades/{facade}.h").read_text())
    body = body[re.search(rf"class {facade}\b[^;{{]*{{", body).end():]
    body = re.sub(r"\b(public|private|protected):", "", body)
    body = body.replace("= {}", "= 0")
    while "{" in body:  # inline bodies
        body = re.sub(r"{[^{}]*}", "defined here;", body)
    for statement in body.split(";"):
        found = re.fullmatch(r"\s*((?:static |virtual |explicit )*)(.*?)\s*(~?\w+)\((.*)\)\s*(const)?\s*(noexcept)?(?: override)?\s*",
                             statement, re.S)
        if found and "=" not in found[2] and "using" not in found[2]:
            yield found[2], found[3], found[4], " ".join(filter(None, [found[5], found[6]]))


def parameter_types(parameters):
    """The parameters without names and default values."""
    parameters = re.sub(r"\s*=\s*[^,]+", "", " ".join(parameters.split()))
    return ", ".join(re.sub(r"(?<=[\w>&*]) ?\b\w+$", "", part.strip()) or part for part in parameters.split(",") if part)


def missing():
    sources = "\n".join(file.read_text() for file in (root / "src").rglob("*.cpp") if file != placeholders)
    definitions = re.sub(r"^[ \t][^\n]*", "", sources, flags=re.M)
    for facade in facades:
        for result, name, parameters, ending in declarations(facade):
            if not re.search(rf"\b{facade}::{re.escape(name)}\(", definitions):
                yield facade, result, name, parameter_types(parameters), ending


def placeholder(facade, result, name, parameters, ending):
    body = "{}" if result in ("", "void") else "{ return {}; }"
    if OPENED.fullmatch(name) and not OPENING.search(name):
        body = "{ tellThatItIsToCome(); }"
    if result.endswith("&"):
        body = '{ throw std::logic_error("not built yet"); }'
    head = f"{facade}::{name}({parameters})" + (f" {ending}" if ending else "")
    if result not in ("", "void"):
        head = f"auto {head} -> {result}"
    elif result:
        head = f"void {head}"
    return f"NOT_YET {head} {body}\n"


if "--list" in sys.argv:
    for facade, _, name, _, _ in missing():
        print(f"{facade}::{name}")
else:
    text = HEAD + "".join(f'#include "facades/{facade}.h"\n' for facade in sorted(facades))
    text += '#include "texts/Storage.h"\n\n#define NOT_YET __attribute__((weak))\n' + TO_COME
    last = None
    for entry in missing():
        text += ("\n" if entry[0] != last else "") + placeholder(*entry)
        last = entry[0]
    placeholders.write_text(text)
