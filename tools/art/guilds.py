"""A guild's house at dusk in the colours of a country, and the marks for members in a list. Run it to draw them."""
import building
import landscape as L
import places
from folders import IMG, write
from screen import Screen

W, H = 284, 280


def home():
    s = Screen("A guild's house at dusk", W, H)
    s.defs.append(L.gradient("dusk", [(0, "#26344a"), (.42, "#7d6a74"), (.62, "#d3875a"), (.8, "#f7c984")]) + L.gradient("soil", [(0, "#b8a068"), (.25, "#7c8a58"), (1, "#223832")])
                  + L.mist_defs("#f0c9a0", "#ffb46a") + "".join(f'<g id="{kind}">{L.TREES[kind]}</g>' for kind in ("pine", "oak")))
    s.add(f'<path d="M0 0H{W}V{H}H0Z" fill="url(#dusk)"/>')
    s.add('<path d="M0 204L34 176 62 190 104 150 148 184 186 160 232 196 284 168V224H0Z" fill="#9a7c80"/><path d="M104 150L112 166 128 170 148 184M186 160L196 176 214 184M34 176L44 186 62 190" fill="none" stroke="#eab586" stroke-opacity=".6"/>')
    s.add('<path d="M0 210Q50 190 112 204T220 200Q260 194 284 204V230H0Z" fill="#66606c"/>' + L.mist(142, 212, 150, 10, .7))
    s.add(f'<path d="M0 216Q80 206 150 212T{W} 210V{H}H0Z" fill="url(#soil)"/>')
    s.add("".join(L.plant(kind, x, y, size) for kind, x, y, size in (
        ("pine", 16, 224, .62), ("pine", 34, 220, .5), ("oak", 262, 222, .5), ("pine", 246, 218, .44), ("pine", 278, 226, .64))))
    s.put("house", 146, 226, 1.05, places.guild_house().svg(""))
    s.add("".join(L.plant(kind, x, y, size) for kind, x, y, size in (("oak", 14, 276, .8), ("pine", 272, 282, .95))))
    s.save(IMG / "backgrounds" / "guild-home.svg", "#b40000")


def mark(name, title, width, height, drawing):
    write(IMG / "marks" / f"{name}.svg", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" width="{width}" height="{height}">\n<title>{title}</title>\n{drawing}\n</svg>\n')


if __name__ == "__main__":
    building.GRID = .5
    home()
    mark("own-row", "Edge of the row that belongs to the player", 5, 64, '<path d="M0 0H5V64H0Z" fill="#54a518"/><path d="M0 0H1V64H0Z" fill="#9ad060" opacity=".6"/>')
    mark("away", "Shade over the portrait of somebody who is away", 52, 52, '<path d="M0 0H52V52H0Z" fill="#0a0e10" opacity=".62"/>')
