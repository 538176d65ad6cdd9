"""Who draws what. A module of this folder registers its functions; a slot's own function wins over its group's.

    @draws("ribbons", "medals")            # groups of the art list
    def ribbon(p): return kit.page(p.width, p.height, kit.pic("ribbon", 0, 0))

    @draws_slot("gold", "gold2", "tilesK") # slots; a list's name stands for all its entries
    def coin(p): ...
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
