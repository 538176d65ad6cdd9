"""Calculates the width of a text from the font files, so that the text can be fitted into a box."""
import functools
import struct

from picture import ART

FILES = {("Ubuntu", 700): "Ubuntu-Bold.ttf", ("Ubuntu", 400): "Ubuntu-Regular.ttf",
         ("Baloo Bhaijaan 2", 800): "BalooBhaijaan2-ExtraBold.ttf"}


@functools.cache
def _font(family, weight):
    data = (ART / "fonts" / FILES[family, weight]).read_bytes()
    tables = {}
    for i in range(struct.unpack_from(">H", data, 4)[0]):
        tag, _, offset, _ = struct.unpack_from(">4sIII", data, 12 + 16 * i)
        tables[tag.decode()] = offset
    units = struct.unpack_from(">H", data, tables["head"] + 18)[0]
    metrics = struct.unpack_from(">H", data, tables["hhea"] + 34)[0]
    advance = [struct.unpack_from(">H", data, tables["hmtx"] + 4 * i)[0] / units for i in range(metrics)]
    return {code: advance[min(glyph, metrics - 1)] for code, glyph in _characters(data, tables["cmap"])}


def _characters(data, cmap):
    """Yields each code point of the font with the number of its glyph.

    Reads only a character map of format 4.
    """
    for i in range(struct.unpack_from(">H", data, cmap + 2)[0]):
        start = cmap + struct.unpack_from(">I", data, cmap + 8 + 8 * i)[0]
        if struct.unpack_from(">H", data, start)[0] == 4:
            break
    else:
        raise ValueError("font without a format 4 character map")
    count = struct.unpack_from(">H", data, start + 6)[0] // 2
    ends, starts = start + 14, start + 16 + 2 * count
    for n in range(count):
        last, first = (struct.unpack_from(">H", data, at + 2 * n)[0] for at in (ends, starts))
        delta = struct.unpack_from(">h", data, starts + 2 * count + 2 * n)[0]
        place = starts + 4 * count + 2 * n
        shift = struct.unpack_from(">H", data, place)[0]
        for code in range(first, min(last, 0xFFFE) + 1):
            glyph = struct.unpack_from(">H", data, place + shift + 2 * (code - first))[0] if shift else code
            if glyph or not shift:
                yield code, (glyph + delta) & 0xFFFF


def text_width(text, size, family="Ubuntu", weight=700):
    font = _font(family, weight)
    return size * sum(font.get(ord(letter), .6) for letter in text)
