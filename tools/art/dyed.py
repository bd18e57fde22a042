"""Gear that looks like other gear of its kind and grade, with other colours and perhaps a sign on it. Run it to draw it into content/Img/Item.

A line has the item's name, the drawing on which it is based, pairs of old and new materials, and the sign, an emblem of the guild flags.
"""
import re
import wares                                             # draws some of the gear that the lines below are based on
from flags import EMBLEMS
from gear import DRAWN
from icon import INK, MATERIALS, save

LOOKS = """
Reed spear | weapon-10 | wood straw
Highmoor spear | weapon-10 | steel iron
Copper sword | weapon-20 | steel copper
Orvane sword | weapon-20 | gold blue
Saltgate sword | weapon-20 | steel cloud
Ternholm sword | weapon-20 | gold steel, wood blue
Came Back Alone | weapon-30 | steel iron, red lacquer
Patrol blade | weapon-20 | steel iron, gold violet, wood lacquer
White Court blade | weapon-20 | steel cloud, wood bone
Emberfall glaive | weapon-40 | blue red
Nashil's reach | weapon-40 | blue green
Two Winters | weapon-40 | steel cloud, blue sapphire
Held the Bridge | weapon-40 | steel iron, blue amber
Edge of the Weir | weapon-50 | ember sapphire, red blue
Nightfall | weapon-70 | sapphire violet, violet lacquer
Floodmark | weapon-70 | sapphire emerald, violet wood
Copper lantern | ruse-20 | iron copper
Lamp of the Keeper | ruse-20 | iron green, gold steel
Hearsay | ruse-70 | violet jade, sapphire emerald
Daybreak | ruse-70 | violet ember, sapphire amber
Eye of the Gull | jewel-50 | ruby sapphire, gold steel
Tooth of the Lock | jewel-50 | ruby opal, gold iron
Afterthought | jewel-70 | amethyst emerald, steel gold
Reed cape | cape-10 | wood straw
Pine green cape | cape-10 | wood green
Felt cape | cape-10 | wood paper
Oiled cape | cape-10 | wood lacquer
Grey felt cape | cape-10 | wood iron
Ternholm cape | cape-20 | green cloud | lighthouse
Ropewalk cape | cape-20 | green straw | anchor
Highmoor cape | cape-20 | green violet | bee
Ilvane cape | cape-20 | green paper | feather
Sunfold cape | cape-20 | green amber | horseshoe
Sildra cape | cape-20 | green jade | bridge
Ashune's blanket | cape-30 | blue straw
Brannok's grey cape | cape-30 | blue iron
Jorrek's night cape | cape-30 | blue lacquer
Hemdar's best side | cape-30 | blue amber
Tirsha's shawl | cape-30 | blue violet
Hid the Cat | cape-40 | violet lacquer | cat
Sailed Home | cape-40 | violet blue | wave
Covered the Lamp | cape-40 | violet iron | lighthouse
Stopped the Draught | cape-40 | violet green | tower
Smoke of Ropewalk | cape-50 | red iron
Mist of the Stairs | cape-50 | red cloud
Shade of the Orchard | cape-50 | red green
Night of the Bell | cape-50 | red blue
Red Lance cape | cape-60 | bone red, red lacquer | horseshoe
Drover's cape | cape-60 | bone straw, red green | turnip
Patrol cape | cape-60 | bone lacquer, red violet | star
Office cape | cape-60 | bone blue, red iron | wave
Tablecloth | cape-60 | red copper | pot
Keeper's cape | cape-60 | bone jade, red wood | key
Court cape | cape-60 | bone violet, red sapphire | anchor
Driftwood | cape-70 | sapphire iron, steel wood
Homecoming | cape-70 | sapphire amber, steel lacquer
Reed coat | armour-10 | wood straw
Umrai's old coat | armour-10 | wood red
Drover's hide | armour-10 | wood lacquer | horseshoe
Ropewalk coat | armour-20 | blue lacquer
Dryfen coat | armour-20 | blue leaf
Ashmoor coat | armour-20 | blue iron
Saltgate coat | armour-20 | blue cloud
Goldreach coat | armour-20 | blue amber
Patrol coat | armour-20 | blue violet, wood iron
Copper coat | armour-30 | steel copper, leaf wood
Iron coat | armour-30 | steel iron, leaf lacquer
Grey steel coat | armour-40 | steel iron, blue lacquer
Pallisane's smile | armour-40 | blue red
Missed the Boat | armour-40 | blue jade
Slept on Ice | armour-40 | steel cloud, blue sapphire
Stood in the Door | armour-40 | blue wood
Kept the Furnace | armour-40 | steel copper, blue red
Skin of the Kettle | armour-50 | red copper, gold steel
Bark of the Mast | armour-50 | red wood, gold leaf
Coat of the Flood | armour-50 | red sapphire, gold steel
Red Lance plate | armour-50 | gold iron
Ekkar's robe | armour-60 | bone red, red lacquer
Office coat | armour-60 | bone blue, red iron
Keeper's coat | armour-60 | bone jade, red wood
Court robe | armour-60 | bone violet, red sapphire
Barnacle | armour-70 | sapphire jade, iron cloud
Hearthstone | armour-70 | sapphire ember
Pine cap | helmet-30 | steel wood
Dryfen hat | helmet-10 | straw leaf, red blue
Ishban's hat | helmet-10 | straw paper, red green
Ternholm hood | helmet-20 | green blue
Ropewalk cap | helmet-20 | green straw
Karrosh's cap | helmet-20 | green lacquer
Hood of the Envoy | helmet-20 | green violet
Copper cap | helmet-30 | steel copper
Iron hat | helmet-30 | steel iron
Orvane helmet | helmet-30 | steel blue
Mossgate helmet | helmet-30 | steel leaf
Grey steel helmet | helmet-40 | steel iron, blue lacquer
Rhadek's visor | helmet-40 | steel iron, gold copper, blue red
Met the Beam | helmet-40 | blue wood
Caught the Rain | helmet-40 | steel cloud, blue sapphire
Held the Candle | helmet-40 | blue fire
Heard It First | helmet-40 | blue green
Roof of the Watch | helmet-40 | steel blue, blue red
Tavrun helmet | helmet-50 | gold steel, red wood
Weathercock | helmet-70 | sapphire copper, cloud gold
Landfall | helmet-70 | sapphire emerald
Bay mare | mount-10 | wood copper, lacquer ink
Gull watcher | mount-10 | wood straw
Moor pony | mount-10 | wood iron
Cheldar's cob | mount-10 | wood bone, lacquer wood
Keeper's pony | mount-10 | wood lacquer, lacquer straw
Office mule | mount-20 | iron steel
Early Lunch | mount-30 | bone straw, straw wood
Jassune's mare | mount-30 | bone cloud, straw iron
Obrai's left horse | mount-30 | bone copper, straw lacquer
Tarkhai's loan | mount-30 | bone amber, straw bone
Lost the Race | mount-30 | bone skin, straw copper
Daughter of the Wide | mount-30 | bone fire, straw lacquer
White ox | mount-40 | lacquer bone, bone wood
Carried Three | mount-40 | lacquer copper
Son of the Tide | mount-50 | gold steel, red sapphire
Friend of the Keeper | mount-50 | gold bone, red green
Ghost of the Towpath | mount-60 | bone cloud, amber iron, red blue
Thunder | mount-70 | sapphire iron, cloud amber
Landslide | mount-70 | sapphire copper, cloud lacquer
Salt carrier | mount-black | ink cloud
Swam the Strait | mount-grey | steel iron
"""


def key(name):
    return re.sub("[^a-z]+", "-", name.lower().replace("'", ""))


def dyed(name, base, colours, sign=""):
    change = dict(pair.split() for pair in colours.split(", "))
    shape, top = DRAWN[base]
    shape = [(change.get(material, material), d) for material, d in shape]
    top = re.sub(r"url\(#(\w+)\)", lambda m: f"url(#{change.get(m[1], m[1])})", top)
    for old, new in change.items():                          # the shaded side of a blade is a colour, not a material
        top = top.replace(MATERIALS[old].split()[2], MATERIALS[new].split()[2])
    if sign:
        form, holes, lines = EMBLEMS[sign]
        pale = MATERIALS[shape[0][0]].split()[1] > "#c"      # a dark sign on pale cloth
        light, dark = ("#5c2a1c", "#f4e4c0") if pale else ("#ffe6ac", INK)
        top += (f'<g transform="translate(32 41) scale(.52)"><path d="{form}" fill="{light}" stroke="{dark}" stroke-opacity=".5" stroke-width="2"/><path d="{holes}" fill="{dark}"/><path d="{lines}" fill="none" stroke="{dark}" stroke-width="1.8"/></g>')
    save("Item", key(name), name, shape, top, zoom=.95)


if __name__ == "__main__":
    for look in LOOKS.strip().splitlines():
        dyed(*look.split(" | "))
