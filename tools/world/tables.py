"""The tables of the game as the generators see them: rows are added by column name, missing cells get a neutral value.

columns.tsv lists every table with its columns and what a cell holds: "key", "number", "text", "picture" (a path), "string"
(the number of a text) or "row T" (the key of a row of table T; below 1 means none).
"""

from pathlib import Path

HERE = Path(__file__).resolve().parent
CONTENT = HERE.parents[1] / "content" / "TxtData_Normal"


def read_tsv(path):
    """The rows of a tab-separated file as dictionaries."""
    lines = [line.split("\t") for line in path.read_text(encoding="utf-8").splitlines() if line]
    return [dict(zip(lines[0], cells)) for cells in lines[1:]]


def schema():
    """Table name -> {column -> kind}, in the order of the columns."""
    tables = {}
    for row in read_tsv(HERE / "columns.tsv"):
        tables.setdefault(row["table"], {})[row["column"]] = row["kind"]
    return tables


class Table:
    """Rows of one table, written in the order in which they were added."""

    def __init__(self, name, kinds):
        self.name = name
        self.kinds = kinds
        self.key = next(iter(kinds))
        self.rows = {}

    def add(self, key, **cells):
        key = str(key)
        unknown = [column for column in cells if column not in self.kinds]
        if unknown or key in self.rows:
            raise ValueError(f"{self.name}, row {key}: {f'no column {unknown[0]}' if unknown else 'this key is taken'}")
        self.rows[key] = {self.key: key} | {c: str(cells.get(c, self.neutral(c))) for c in self.kinds if c != self.key}
        return self.rows[key]

    def neutral(self, column):
        return "-" if self.kinds[column] in ("text", "picture") else "0"

    def lines(self):
        yield "\t".join(self.kinds)
        for key, row in self.rows.items():
            for column, cell in row.items():
                if not cell or "\t" in cell or "\n" in cell or "\r" in cell:
                    raise ValueError(f"{self.name}, row {key}: {column} holds {cell!r}, which a table cannot keep")
            yield "\t".join(row.values())


class World:
    """All tables of one run, and the texts that their rows refer to by number."""

    def __init__(self):
        self.schema = schema()
        self.tables = {}
        self.texts = Table("String", self.schema["String"])

    def __getitem__(self, name):
        if name not in self.tables:
            self.tables[name] = Table(name, self.schema[name])
        return self.tables[name]

    def text(self, number, text):
        """Stores a text under a fixed number and returns the number, ready for a cell."""
        self.texts.add(number, STR_STRING_KR=text)
        return number

    def write(self):
        CONTENT.mkdir(parents=True, exist_ok=True)
        for table in self.tables.values():
            save(table, f"{table.name}.txt")
        save(self.texts, "String.world.txt")


def save(table, file_name):
    (CONTENT / file_name).write_text("\n".join(table.lines()) + "\n", encoding="utf-8", newline="\n")
