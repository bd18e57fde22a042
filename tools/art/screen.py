"""Combines finished drawings into a picture of a whole screen, to try out a window before it is built.

Only such pictures contain text; in the game the program draws it.
"""
import re
from xml.etree import ElementTree
import figure
import skin
import soldiers
from building import n
from folders import IMG, write

BEIGE, GOLD, GREEN, CORAL, BLUE, GREY = "#dac2a4", "#ffc85a", "#54a518", "#e9995e", "#3296ff", "#988a6e"
LEAF = re.compile(r'<(linearGradient|radialGradient|filter|pattern|g) id="([^"]+)"([^>]*)>((?:(?!</?\1\b).)*?)</\1>', re.S)
HEAD = (44, 34, 108, 108)                                # the part of a portrait for small cells


def lean(svg):
    """Removes unused definitions: every drawing brings all of its own."""
    ElementTree.register_namespace("", "http://www.w3.org/2000/svg")
    root = ElementTree.fromstring(svg, ElementTree.XMLParser(target=ElementTree.TreeBuilder(insert_comments=True)))
    while True:
        used, gone = set(re.findall(r'#([\w-]+)["\)]', ElementTree.tostring(root, "unicode"))), 0
        for defs in root.iter("{http://www.w3.org/2000/svg}defs"):
            for child in [c for c in defs if c.get("id") and c.get("id") not in used]:
                defs.remove(child)
                gone += 1
        if not gone:
            return re.sub(r"(?<=\d)\.0(?=[^\d])|\b0(?=\.\d)", "", ElementTree.tostring(root, "unicode").replace(" />", "/>")) + "\n"


class Screen:
    def __init__(self, title, width=1152, height=720):
        self.title, self.width, self.height = title, width, height
        self.defs, self.out, self.known, self.common, self.cast = [], [], {}, {}, figure.Sheet("F")

    def key(self):
        i = len(self.known)
        self.known[i] = None
        return "abcdefghijklmnopqrstuvwxyz"[i % 26] + (str(i // 26) if i > 25 else "")

    @staticmethod
    def rename(text, old, new):
        return re.sub(rf'(id="|href="#|url\(#){re.escape(old)}(?=["\)])', rf"\g<1>{new}", text)

    def own(self, text):
        """Makes the ids of a drawing unique. Gradients that several drawings have in common are stored once."""
        start = 0
        while m := LEAF.search(text, start):
            tag, old, attributes, body = m.groups()
            if not all(name[0] == "_" for name in re.findall(r'(?:href="|url\()#([\w-]+)', attributes + body)) or tag == "g" and f'#{old}"' not in text:
                start = m.start() + 1
                continue
            if (tag, attributes, body) not in self.common:
                self.common[tag, attributes, body] = new = f"_{len(self.common)}"
                self.defs.insert(0, f'<{tag} id="{new}"{attributes}>{body}</{tag}>')
            text, start = self.rename(text[:m.start()] + text[m.end():], old, self.common[tag, attributes, body]), 0
        key = self.key()
        for i, old in enumerate(dict.fromkeys(re.findall(r'\bid="([^"]+)"', text))):
            text = self.rename(text, old, f"{key}_{i}")
        return re.sub(r"\n+", "\n", re.sub(r"<defs>\s*</defs>\n?", "", text))

    def add(self, svg):
        self.out.append(svg)

    def drawing(self, name, text=None):
        """Stores a drawing in the picture once; name = its file below content/Img, or any name if its text is given."""
        if name not in self.known:
            text = re.sub(r"<title>.*?</title>\n?", "", text or (IMG / name).read_text())
            self.known[name] = key = self.key()
            self.defs.append(f'<g id="{key}">{self.own(re.search(r"<svg[^>]*>(.*)</svg>", text, re.S).group(1))}</g>')
        return self.known[name]

    def put(self, name, x, y, scale=1.0, text=None, extra=""):
        size = f" scale({scale:.4g})" if scale != 1 else ""
        self.add(f'<use href="#{self.drawing(name, text)}" transform="translate({n(x)} {n(y)}){size}"{extra}/>')

    def icon(self, name, x, y, size=64, extra=""):
        self.put(f"icons/{name}.svg", x, y, size / 64, extra=extra)

    def portrait(self, name, x, y, width, height, part=(0, 0, 200, 240), text=None, corner=0):
        key, clip = self.drawing(name, text), ""
        if corner:
            self.add(f'<clipPath id="{self.key()}"><path d="{skin.cut(x, y, width, height, corner)}"/></clipPath>')
            clip = re.search(r'id="(\w+)"', self.out[-1]).group(1)
            self.add(f'<g clip-path="url(#{clip})">')
        self.add(f'<svg x="{n(x)}" y="{n(y)}" width="{n(width)}" height="{n(height)}" viewBox="{" ".join(map(str, part))}"><use href="#{key}"/></svg>' + ("</g>" if clip else ""))

    def figure(self, name, animation, frame, x, y, scale=1.0, cloth="#b40000", right=False):
        """One frame of a soldier whose feet are at x, y; right = he looks to the right."""
        if (name, animation, frame) not in self.known:
            self.known[name, animation, frame] = key = self.key()
            self.defs.append(f'<g id="{key}F">{"".join(self.cast.use(*p) for p in soldiers.made(name)[animation][frame])}</g>'
                             f'<g id="{key}" stroke-linecap="round"><use href="#{key}F" stroke="{figure.LINE}" stroke-width="2.2" stroke-linejoin="round"/><use href="#{key}F"/></g>')
        self.add(f'<use href="#{self.known[name, animation, frame]}" transform="matrix({n(-scale if right else scale)} 0 0 {n(scale)} {n(x)} {n(y)})" color="{cloth}"/>')

    def skin(self, name, x, y, width=None, height=None):
        """A piece of the skin in the given size."""
        w, h, _, defs, draw = skin.PIECES[name]
        if name.startswith(("rim-", "cell")):                # these are scaled
            self.put(f"skin/{name}.svg", x, y, (width or w) / w)
            return
        w, h = width or w, height or h
        if (name, w, h) not in self.known:
            self.known[name, w, h] = key = self.key()
            self.defs.append(f'<g id="{key}">{self.own(f"<defs>{defs}</defs>{draw(w, h)}")}</g>')
        self.add(f'<use href="#{self.known[name, w, h]}" transform="translate({n(x)} {n(y)})"/>')

    def text(self, x, y, words, size=12, fill=BEIGE, align="", bold=False, halo=0.0):
        more = {"": "", "middle": ' text-anchor="middle"', "end": ' text-anchor="end"'}[align] + (' font-weight="bold"' if bold else "")
        if halo:
            more += f' stroke="#0a0605" stroke-width="{halo}" paint-order="stroke" stroke-linejoin="round"'
        self.add(f'<text x="{n(x)}" y="{n(y)}" font-size="{size}" fill="{fill}"{more}>{words}</text>')

    def save(self, file, cloth=""):
        write(file, self.svg(cloth))

    def svg(self, cloth=""):
        """The picture as SVG text; cloth = the colour that the game replaces by that of a country."""
        color = f' color="{cloth}"' if cloth else ""
        return "\n".join([
            f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {self.width} {self.height}" width="{self.width}" height="{self.height}"{color} font-family="Inter, DejaVu Sans">',
            f"<title>{self.title}</title>", "<defs>", *self.cast.defs, *self.defs, "</defs>", *self.out, "</svg>", ""])
