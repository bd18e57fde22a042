"""Badges for a player's power, in fourteen steps from a wooden shield to a crowned one. Run it to draw them into content/Img/badges."""
from icon import INK, dot, fill, line, save

METALS = ("wood", "iron", "steel", "gold", "ruby")
SHIELD = "M18 16Q26 18 32 12Q38 18 46 16V34Q45 47 32 54Q19 47 18 34Z"
WINGS = "M18 20Q6 18 3 8Q2 20 6 25Q3 25 3 24Q4 34 11 36Q9 37 8 37Q12 44 20 42ZM46 20Q58 18 61 8Q62 20 58 25Q61 25 61 24Q60 34 53 36Q55 37 56 37Q52 44 44 42Z"
LEAVES = "M20 50Q12 46 10 36Q18 38 21 44ZM44 50Q52 46 54 36Q46 38 43 44ZM30 58Q22 58 16 52Q24 48 30 52ZM34 58Q42 58 48 52Q40 48 34 52Z"
CROWN = "M22 12L20 2L27 7L32 0L37 7L44 2L42 12Z"

for step in range(1, 15):
    metal, stars = METALS[(step - 1) // 3], (step - 1) % 3 + 1
    shape = ([("amethyst" if step > 12 else "cloud", WINGS)] if step > 6 else []) + ([("green", LEAVES)] if 3 < step < 7 or step > 9 else []) + [(metal, SHIELD)] + ([("gold", CROWN)] if step > 9 else [])
    top = line("M21 32V19.5Q27 20 32 15.5", "#fff", 1.8) + fill("M22 20Q27 21 32 17Q37 21 42 20V33Q41 43 32 49Q23 43 22 33Z", INK, .25)
    top += "".join(dot(32, round(32 + (k - (stars - 1) / 2) * 8, 1), 3, "amber", INK, 1.2) for k in range(stars))
    if step > 6:
        top += line("M6 13Q8 22 16 24M58 13Q56 22 48 24", INK, 1.3, .5)
    save("badges", f"badge-{step}", f"Badge of power {step}", shape, top)
