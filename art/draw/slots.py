"""Writes two C++ files from the art list: the declarations of all pictures, and a table of their names."""
import textwrap

from picture import ATLASES, rows


def _declare(kind, names):
    return textwrap.fill(f"static {kind} " + ", ".join(names) + ";", 110, initial_indent="    ",
                         subsequent_indent="        ")


def write(folder, write_if_changed):
    singles, lists, table = [], {}, []
    for row in rows():
        name, _, index = row["slot"].rstrip("]").partition("[")
        if index:
            lists[name] = lists.get(name, 0) + 1
        else:
            singles.append(name)
        place = f"nullptr, &AssetSlots::{name}, {index}" if index else f"&AssetSlots::{name}, nullptr, 0"
        table.append(f'    {{"{row["region"]}", "{row["binder"]}", "{row["editions"]}", {place}}},')
    write_if_changed(folder / "AssetSlots.h", f"""// Written by the build from the art list.
#pragma once
#include <vector>

#include "engine/drawing/Texture.h"

/** One member for every picture; the lists hold frames and faces in order. */
struct AssetSlots {{
    using Slot = engine::TextureRef;
    using List = std::vector<engine::TextureRef>;

{_declare("Slot", singles)}
{_declare("List", lists)}
}};
""")
    definitions = [f"AssetSlots::Slot AssetSlots::{name};" for name in singles]
    definitions += [f"AssetSlots::List AssetSlots::{name}({count});" for name, count in lists.items()]
    write_if_changed(folder / "AssetTable.inc", "// Written by the build from the art list.\n" + "\n".join(definitions)
                     + "\n\nconst PictureEntry pictureEntries[] = {\n" + "\n".join(table) + "\n};\n\n"
                     + "const AtlasEntry atlasEntries[] = {\n"
                     + "".join(f'    {{"{atlas}", "{editions}"}},\n' for atlas, editions in ATLASES.items()) + "};\n")
