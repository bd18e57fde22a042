"""Reads files of the content in whatever form an editor has left them, and reports what is wrong with file and line."""

ENCODING = "not in UTF-8 as the others are: save it anew"


def read_text(path, tell):
    """The text of a file. Calls tell(fault, place) for everything that the game could not read."""
    raw = path.read_bytes()
    if raw.startswith((b"\xff\xfe", b"\xfe\xff")) or b"\0" in raw:
        tell(ENCODING, f"{path.name}, line 1: UTF-16")
        text = raw.decode("utf-16", errors="replace")
    else:
        text = raw.decode("utf-8", errors="replace")
        if text.startswith("\ufeff"):
            tell(ENCODING, f"{path.name}, line 1: a byte order mark")
        if "\ufffd" in text:
            tell(ENCODING, f"{path.name}, line {text[:text.index(chr(0xFFFD))].count(chr(10)) + 1}: an unreadable letter")
    if "\r" in text:
        tell("lines end as on Windows: save it with \\n", path.name)
    return text.removeprefix("\ufeff").replace("\r", "")


def read_rows(path, tell):
    """The header of a table, and its rows as lists of cells. A row with an empty cell or another number of cells is reported and left out."""
    header, *lines = (line.split("\t") for line in read_text(path, tell).removesuffix("\n").split("\n"))
    rows = []
    for number, cells in enumerate(lines, 2):
        if len(cells) == len(header) and "" not in cells:
            rows.append(cells)
        else:
            tell("an empty cell, or another number of cells than columns", f"{path.name}, line {number}: {cells[0]}")
    return header, rows
