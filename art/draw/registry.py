"""Finds the function that draws a picture.

The modules of this folder register their functions with two decorators:

    @draws("ribbons", "medals")             # for all pictures of these groups in the art list
    def ribbon(p): return kit.page(p.width, p.height, kit.pic("ribbon", 0, 0))

    @draws_slot("gold", "gold2", "tilesK")  # for these slots, or for all pictures of a list
    def coin(p): ...

If a picture has both, the function of its slot is used.
"""
import importlib
import pathlib

from picture import Picture

_by_group, _by_slot = {}, {}


def draws(*groups):
    def register(function):
        _by_group.update(dict.fromkeys(groups, function))
        return function
    return register


def draws_slot(*slots):
    def register(function):
        _by_slot.update(dict.fromkeys(slots, function))
        return function
    return register


def drawer(picture: Picture):
    return _by_slot.get(picture.slot) or _by_slot.get(picture.list) or _by_group.get(picture.group)


def load_all():
    tools = {"__main__", "budget", "kit", "letters", "picture", "registry", "sheet", "slots"}
    for file in sorted(pathlib.Path(__file__).parent.glob("*.py")):
        if file.stem not in tools:
            importlib.import_module(file.stem)
