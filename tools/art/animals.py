"""Animals for the pasture of a guild. They look left and stand at the middle of the lower edge. Run it to draw them into content/Img/animals."""
from icon import INK, dot, fill, line, save, shade

HORSE = "M10 14L14 8L17 12Q22 16 24 24Q34 27 46 24Q54 24 56 30Q59 36 57 46L58 58H52L50 44Q46 41 42 41L34 42L33 58H27L26 42Q20 38 19 30L14 24L7 26Q3 25 4 21Z"
TAIL = "M54 25Q62 26 62 36L60 48L56 44Q58 34 53 30Z"
MANE = "M14 8L20 11Q27 17 28 26L23 25Q20 16 15 13Z"
OX = "M8 20L4 12L10 15H16L22 12L19 20Q24 18 34 19H50Q58 20 59 28Q60 36 57 44L58 58H51L49 46H34L33 58H26L25 44Q18 42 17 34L12 36Q6 36 6 30Z"
GOAT = "M12 20L16 8L18 14L22 7L21 18Q24 24 30 26H46L52 20L53 28Q55 34 53 42L54 58H49L47 44H34L33 58H28L27 44Q22 40 21 33L16 32L15 40L12 33Q7 32 7 28Z"


def animal(name, title, coat, body, mane="", *more):
    shape = ([(mane, TAIL), (mane, MANE)] if body is HORSE else []) + [(coat, body)]
    save("animals", name, title, shape, (fill(MANE, mane, 1, INK, 1.2) if body is HORSE else "") + shade("M24 38Q40 44 57 36L57 46L58 58H52L50 45Q40 42 34 43L33 58H30L28 43Z", .28) + line("M26 28Q36 30 48 27", "#fff", 1.7, .6) + dot(12 if body is HORSE else 13, 19 if body is HORSE else 24, 1.3, INK) + "".join(more))


if __name__ == "__main__":
    animal("pony", "Brown pony", "wood", HORSE, "lacquer")
    animal("mare", "Grey mare", "steel", HORSE, "iron")
    animal("ox", "White ox", "bone", OX, "", line("M4 12Q3 6 9 4M22 12Q25 6 20 3", "#8a7a5c", 2.4), dot(8, 31, 1.2, INK))
    animal("cow", "Spotted cow", "bone", OX, "", fill("M30 20Q38 20 38 28T30 34Q24 30 26 24ZM46 22Q54 22 56 30L50 36Q44 32 46 22Z", "#6a3c2c"), line("M4 12Q3 6 9 4M22 12Q25 6 20 3", "#8a7a5c", 2.4))
    animal("goat", "Kitchen goat", "lacquer", GOAT, "", line("M16 8Q18 2 24 3M22 7Q26 3 30 6", "#d8c8a0", 2.2))
