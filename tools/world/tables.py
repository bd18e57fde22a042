"""The tables of the game as the generators see them: rows are added by column name, missing cells get a neutral value.

columns.tsv lists every table with its columns and what a cell holds:
- "key", the number of the row, "number", or "row T", the key of a row of table T; below 1 means none;
- "string B", a text that stands in the String table; the cell holds its number: B * 100000 + the key of the row;
- "text" for words that a player may read, "code" for names that only the program reads, "talk" for the first messages of a talk;
- "picture P" or "template P", where a path P has the cell in place of its star, "sound", a path, or "sprite", a row of sprites.tsv;
- "window" for the path of a window's template, or the name of a control in one, "control" for that of a control, a picture or a style;
- "menu" for what code calls the way from a building's menu to a window.
"""

from pathlib import Path

HERE = Path(__file__).resolve().parent
CONTENT = HERE.parents[1] / "content" / "TxtData_Normal"
BAND = 100_000

reading = {}  # the hand-written lists that are being read, with their present lines, for error messages


def read_tsv(path):
    """The rows of a tab-separated file as dictionaries."""
    lines = [line.split("\t") for line in path.read_text(encoding="utf-8").splitlines() if line]
    return [dict(zip(lines[0], cells)) for cells in lines[1:]]


def read_list(name):
    return read_tsv(HERE / "lists" / f"{name}.tsv")


def read_lines(name):
    """The lines of a hand-written list, split at the bars. Lines that begin with # explain the list."""
    for reading[name], line in enumerate((HERE / "lists" / f"{name}.txt").read_text(encoding="utf-8").splitlines(), 1):
        if line and not line.startswith("#"):
            yield line.split("|")
    reading.pop(name, None)


def schema():
    """Table name -> {column -> kind}, in the order of the columns."""
    tables = {}
    for row in read_tsv(HERE / "columns.tsv"):
        tables.setdefault(row["table"], {})[row["column"]] = row["kind"]
    return tables


def holds_number(kind):
    return kind.split()[0] in ("number", "row", "string")


class Table:
    """Rows of one table, written in the order in which they were added."""

    def __init__(self, name, kinds, texts=None):
        self.name = name
        self.kinds = kinds
        self.key = next(iter(kinds))
        self.rows = {}
        self.texts = texts
        self.said = {}
        self.homes = {}

    def add(self, key, **cells):
        """Adds a row. A string column takes its text, or the number of a text that another row has."""
        key = str(key)
        unknown = [column for column in cells if column not in self.kinds]
        if unknown or key in self.rows:
            raise ValueError(f"{self.name}, row {key}: {f'no column {unknown[0]}' if unknown else 'this key is taken'}")
        self.rows[key] = {self.key: key} | {column: self.cell(key, column, cells) for column in self.kinds if column != self.key}

    def cell(self, key, column, cells):
        kind = self.kinds[column]
        value = cells.get(column, 0 if holds_number(kind) else "-")
        if kind.startswith("string ") and isinstance(value, str):
            value = self.say(key, int(kind.split()[1]), value)
        return str(value)

    def say(self, key, band, text):
        """The number of a text. Equal texts of a table share one."""
        if text == "-":
            return 0
        if text not in self.said:
            self.said[text] = band * BAND + int(key)
            self.texts.add(self.said[text], STR_STRING_KR=text)
            self.texts.homes[str(self.said[text])] = self.name
        return self.said[text]

    def lines(self, home=None):
        """The header and all rows, or only the rows that the table "home" has added."""
        yield "\t".join(self.kinds)
        for key, row in self.rows.items():
            if home and self.homes.get(key) != home:
                continue
            for column, cell in row.items():
                if not cell or "\t" in cell or "\n" in cell or "\r" in cell:
                    raise ValueError(f"{self.name}, row {key}: {column} holds {cell!r}, which a table cannot keep")
            yield "\t".join(row.values())

    def text(self, home=None):
        return "\n".join(self.lines(home)) + "\n"


class World:
    """All tables of one run, and the texts that their rows refer to by number."""

    def __init__(self):
        self.schema = schema()
        self.texts = Table("String", self.schema["String"])
        self.phone_texts = Table("StringPhone", self.schema["StringPhone"])
        self.tables = {}

    def __getitem__(self, name):
        if name not in self.tables:
            self.tables[name] = Table(name, self.schema[name], self.texts)
        return self.tables[name]

    def files(self):
        """The name and the text of each file."""
        for table in self.tables.values():
            yield f"{table.name}.txt", table.text()
        yield "StringPhone.Description.txt", self.phone_texts.text()
        self.texts.rows = dict(sorted(self.texts.rows.items(), key=lambda row: int(row[0])))
        for home in sorted(set(self.texts.homes.values())):
            yield f"String.{home}.txt", self.texts.text(home)

    def write(self):
        CONTENT.mkdir(parents=True, exist_ok=True)
        for name, text in self.files():
            (CONTENT / name).write_text(text, encoding="utf-8", newline="\n")
