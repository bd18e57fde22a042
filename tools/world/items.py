"""Everything that fits into a bag: gear, gems, handbooks, supplies, materials and relics.

Owns Item, ItemPlusProperty, CouponReward (what a box contains), ItemDrop, Halidom, HalidomSet, LotteryInfo, Text.
Lists: gear, sets, pictures, gems, supplies, coaches, relics (all .txt, one thing a line).
"""

from camp import numbers_of_buffs
from curves import nice, silver_a_day
from people import PEOPLE, handbook_of
from tables import read_lines, read_list

# kind -> type, first id, stats as (column, weight)
GEAR = {
    "weapon": (10, 1000, (("PATK", 2.0),)),
    "ruse": (10, 5000, (("TATK", 2.0),)),
    "armour": (20, 10000, (("PDEF", 2.0),)),
    "jewel": (40, 20000, (("PATK", 0.7), ("TATK", 0.7), ("CRI", 0.25))),
    "mount": (30, 30000, (("TDEF", 1.7), ("SPD", 0.06))),
    "helmet": (50, 40000, (("PDEF", 0.5), ("TDEF", 0.5), ("HIT", 0.3))),
    "cape": (60, 45000, (("MAX_FORCE", 3.0), ("TDOD", 0.2))),
}
GRADES = {10: 0.8, 20: 1.0, 30: 1.25, 40: 1.55, 50: 1.9, 60: 1.85, 70: 2.4}
GRADE_NAMES = {10: 3900353, 20: 3900354, 30: 3900355, 40: 3900356, 50: 3900357, 60: 3900358, 70: 3900775}
TYPE_NAMES = {1: 3900826, 10: 3900360, 20: 3900361, 30: 3900363, 40: 3900362, 50: 3900364, 60: 3900365, 70: 3900571,
              110: 3900984, 120: 3900985, 130: 3900986, 140: 3900987, 150: 3900988, 160: 3900989}
HANDBOOK = 3900916
ONE_COMMANDER = 1  # who an item is for: a row of the table "Text"

# Strengthening gear: the first 10 steps always succeed; after that each step lowers the chance by 2 in a hundred, down to 30.
CHANCES = (("StrengthenSurely", 10), ("StrengthenLoss", 2), ("StrengthenLeast", 30))

LEFTOVERS = {10: 60034, 20: 60035, 30: 60036, 40: 60037, 50: 60038, 60: 60039, 70: 60040}
STRONGEST = {10: 20, 20: 30, 30: 40, 40: 50, 50: 60, 60: 60, 70: 70}
WORKSHOP_GRADE = {30: 1, 40: 2, 50: 3, 60: 4, 70: 5}
SHARDS, BRIGHT_SHARDS, IRON_BARS, BLANK_BOOK, TACK, WOOL = 60019, 60200, 60031, 60123, 60071, 60073

PRICE_COLUMNS = {"silver": "ITEM_REQ_SILVER", "gold": "ITEM_REQ_GOLD", "laurel": "ITEM_PRICE_JUSTICE", "trophy": "ITEM_REQ_KEEPSAKE", "medal": "ITEM_REQ_CONTEST",
                 "tally": "ITEM_REQ_MILEAGE", "credit": "ITEM_REQ_CASHPOINT", "merit": "ITEM_REQ_CONTRIBUTE"}


BUNDLES, GOODS, HELPERS, LETTERS = 1, 2, 3, 4  # the pages of the store
GIFT_TAKEN = 331  # the daily mission that remembers that the free gift was taken

PICTURES = dict(read_lines("pictures"))


def build(world):
    names = {f["column"]: f["name"] for f in read_list("fields")} | {"STR": "Force", "INT": "Wits", "WIL": "Charm"}
    for number, column in enumerate("PATK HIT CRI PDEF CATK PDOD TDOD GRD TATK TDEF PDMG_COR TDMG_COR SPD CURE MAX_FORCE STR INT WIL".split(), 1):
        world["ItemPlusProperty"].add(number, IPP_KORNAME=names[column])
    gear(world)
    noble_sets(world)
    gems(world)
    handbooks(world)
    supplies(world)
    coaches(world)
    relics(world)
    drops(world)
    world["LotteryInfo"].add(1, **{f"LOTTERY_{name}_{n}": value for n, row in enumerate(((70, 1, 60040), (50, 3, 52223), (40, 10, 52136), (30, 30, 60019)), 1)
                                   for name, value in zip(("TYPE", "MAXCOUNT", "ITEM"), row)})
    for kind, name in TYPE_NAMES.items():
        world["Text"].add(kind, TEXT_ITEMTYPE=name, TEXT_ITEMTARGET="One commander" if kind == ONE_COMMANDER else "-")


def add_item(world, key, name, line, kind, grade, level, picture, **cells):
    world["Item"].add(
        key, ITEM_NAME=name, ITEM_DESC=line, ITEM_ICON=PICTURES.get(name, f"Item/{picture}"), ITEM_TYPE=kind, ITEM_GRADE=grade, ITEM_STRTYPE=TYPE_NAMES[kind],
        ITEM_STRGRADE=cells.pop("grade_name", GRADE_NAMES[grade]), ITEM_REQ_UP_LV=level, **cells)


def price_of(grade, level):
    """The price of gear in silver: a thirtieth of a day's taxes for common gear, more for each grade."""
    return nice(silver_a_day(level) / 30 * {10: 1, 20: 3, 30: 8, 40: 20, 50: 60, 60: 50, 70: 160}[grade])


def gear(world):
    place = {}
    for kind, grade, level, name, line in read_lines("gear"):
        grade, level = int(grade), int(level)
        place[kind, grade] = place.get((kind, grade), 0) + 1
        add_gear(world, kind, grade, level, name, line, place[kind, grade])


def gear_id(kind, grade, place):
    return GEAR[kind][1] + grade * 10 + place


def add_gear(world, kind, grade, level, name, line, place, wearers=()):
    item_type, _, stats = GEAR[kind]
    values = {f"ITEM_EQP_{column}": max(1, round((level + 10) * weight * GRADES[grade])) for column, weight in stats}
    price = price_of(grade, level)
    cells = values | {"ITEM_SELL_PRICE": max(1, price // 10), "ITEM_STORE_SORT_ORDER": level, "ITEM_TRADE_AVAILABLE": int(grade < 30)}
    if kind != "helmet":
        cells |= {"ITEM_ABLE_ENCHANT": 1, "ITEM_ADD_ENCHANT": max(1, next(iter(values.values())) // 50), "ITEM_LIMIT_ENCHANT": STRONGEST[grade]}
    cells |= {f"ITEM_UNIQUE_USER{'' if n == 1 else n}": person for n, person in enumerate(wearers, 1)}
    if grade <= 20:
        cells |= {"ITEM_STORE_ACTIVE": 1, "ITEM_REQ_SILVER": price}
    elif grade == 30:
        cells |= {"ITEM_STORE_ACTIVE": 1, "ITEM_PRICE_JUSTICE": nice(40 * (level + 10))}
    elif grade == 40:
        cells |= {"ITEM_STORE_ACTIVE": 1, "ITEM_REQ_KEEPSAKE": nice(6 * (level + 10))}
    add_item(world, gear_id(kind, grade, place), name, line, item_type, grade, level, f"{kind}-{grade}", **cells, **taken_apart(kind, grade), **made(kind, grade, level, place),
             **tempered(grade, level))


def taken_apart(kind, grade):
    """What the workshop gives for a piece of gear. Tack and wool are worth gold, so they only come from mounts and capes that silver can't buy."""
    item = {"mount": TACK, "cape": WOOL}.get(kind, LEFTOVERS[grade]) if grade >= 40 else LEFTOVERS[grade]
    step = grade // 10
    return {"ITEM_DCP_GAINITEM": item, "ITEM_DCP_GAINCOUNT": 1 + step // 2, "ITEM_DCP_REQ_TIME": 600 * step, "ITEM_DCP_GAINEXP": 5 * step, "ITEM_DCP_GAINSPIRIT": step}


def made(kind, grade, level, place):
    """What the workshop needs to make gear: a legendary piece for peerless mounts and capes, leftovers for the rest. Noble gear is only shown."""
    if grade == 60:
        return {"ITEM_MNF_VIEW": 1, "ITEM_MNF_OPTION": 1}
    if grade not in WORKSHOP_GRADE:
        return {}
    is_mount_or_cape = kind in ("mount", "cape")
    if is_mount_or_cape and grade != 70:
        return {}
    below = LEFTOVERS[grade - 10] if grade < 60 else LEFTOVERS[50]
    cells = {"ITEM_MNF_REQ_MINELV": WORKSHOP_GRADE[grade], "ITEM_MNF_VIEW": 1, "ITEM_MNF_OPTION": 1, "ITEM_MNF_REQ_IRON": nice((level + 10) * grade / 2),
             "ITEM_MNF_REQ_TIME": 3600 * WORKSHOP_GRADE[grade] * 2, "ITEM_MNF_REQ_ITEM_01": below, "ITEM_MNF_REQ_COUNT_01": nice(10 + level / 3)}
    if grade >= 50:
        cells |= {"ITEM_MNF_REQ_STONE": LEFTOVERS[grade], "ITEM_MNF_REQ_COUNT": nice(2 + level / 15)}
    if grade == 70:
        cells |= {"ITEM_MNF_REQ_MATRL": gear_id(kind, 50, place)}
    if is_mount_or_cape:
        cells |= {"ITEM_MNF_REQ_ADD": TACK if kind == "mount" else WOOL, "ITEM_MNF_REQ_ADDCOUNT": nice(60 + level)}
    return cells


def tempered(grade, level):
    """What tempering and renewing cost. Legendary gear and better can be tempered, after that noble and peerless gear can be renewed."""
    cells = {}
    if grade >= 50:
        cells |= {"ITEM_TSEND_OPTION": 1, "ITEM_TSEND_IRON": nice((level + 10) * 60), "ITEM_TSEND_MATITEM_1": LEFTOVERS[40], "ITEM_TSEND_MATITEM_COUNT_1": 20,
                  "ITEM_TSEND_MATITEM_2": LEFTOVERS[50], "ITEM_TSEND_MATITEM_COUNT_2": 8, "ITEM_TSEND_MATITEM_3": IRON_BARS, "ITEM_TSEND_MATITEM_COUNT_3": 50}
    if grade >= 60:
        cells |= {"ITEM_REVIVE_OPTION": 1, "ITEM_REVIVE_MATITEM_1": LEFTOVERS[50], "ITEM_REVIVE_MATITEM_COUNT_1": 30, "ITEM_REVIVE_MATITEM_2": LEFTOVERS[60],
                  "ITEM_REVIVE_MATITEM_COUNT_2": 20, "ITEM_REVIVE_MATITEM_3": LEFTOVERS[70], "ITEM_REVIVE_MATITEM_COUNT_3": 5, "ITEM_REVIVE_MATITEM_4": BRIGHT_SHARDS,
                  "ITEM_REVIVE_MATITEM_COUNT_4": 20}
    return cells


def noble_sets(world):
    """Noble gear is only for the members of one circle."""
    for place, (circle, level, *things) in enumerate(read_lines("sets"), 1):
        members = sorted(int(p["id"]) for p in PEOPLE.values() if circle in p["circles"].split("; "))
        for kind, thing in zip(("weapon", "armour", "mount", "cape"), things):
            name, line = thing.split(": ", 1)
            kind = "ruse" if kind == "weapon" and circle in ("White Court", "Water Office", "Harbour Court") else kind
            add_gear(world, kind, 60, int(level), name, line, place, members[:6])


CUTS = {
    10: ("Rough", 20, 100_000, "There is still some mine on it."), 20: ("Cut", 40, 200_000, "The corners are where they should be."),
    30: ("Clear", 80, 400_000, "You can read a bill through it."), 40: ("Bright", 160, 900_000, "Lights up a small pocket."),
    50: ("Pure", 320, 2_500_000, "People have looked for the flaw."),
}
GEM_VALUES = {"PATK": 12, "PDEF": 12, "TATK": 12, "TDEF": 12, "PDMG_COR": 10, "TDMG_COR": 10, "MAX_FORCE": 30, "CRI": 8, "HIT": 10, "PDOD": 7, "TDOD": 7, "CURE": 12}


def bartered(grade, shards):
    """The price in shards of the small gems that the store has. A cut one costs half as much again as cutting it, because that also costs silver."""
    return {"ITEM_REQ_TYPE": SHARDS, "ITEM_REQ_COUNT": shards if grade == 10 else shards * 3 // 2} if grade <= 30 else {}


def gems(world):
    """Each colour has two series from rough to pure gems. A pure one of the first series can become peerless, and then rise twice more."""
    for colour, kind, first, stat, _, other, tint, line, peerless in read_lines("gems"):
        kind, first = int(kind), int(first)
        for chain, (column, word) in enumerate(((stat, ""), (other, f"{tint} "))):
            for step, (grade, (cut, shards, silver, look)) in enumerate(CUTS.items()):
                key = first + chain * 5 + step
                value = GEM_VALUES[column] * 2 ** step
                add_item(world, key, f"{cut} {word}{colour.lower()}", f"{line} {look}", kind, grade, 1, f"gem-{colour.lower()}{f'-{tint}' if chain else ''}-{grade}", ITEM_SELL_PRICE=1000 * 3 ** step, **{f"ITEM_EQP_{column}": value},
                         ITEM_CRV_MATRL=SHARDS, ITEM_CRV_COUNT=shards, ITEM_CRV_REQ_SILVER=silver, ITEM_DCP_GAINITEM=SHARDS, ITEM_DCP_GAINCOUNT=shards // 4 if grade > 10 else 3,
                         ITEM_DCP_GAINITEM2=BRIGHT_SHARDS if grade == 50 else 0, ITEM_DCP_GAINCOUNT2=int(grade == 50), ITEM_STORE_ACTIVE=int(grade <= 30),
                         **bartered(grade, shards))
        for rise, text in enumerate(peerless.split(";"), 1):
            name, line_of_it = text.split(": ", 1)
            key = first + 9 + rise
            values = {f"ITEM_EQP_{stat}": GEM_VALUES[stat] * 2 ** (4 + rise), f"ITEM_EQP_{other}": GEM_VALUES[other] * 2 ** (2 + rise)}
            add_item(world, key, name, line_of_it, kind, 70, 70, f"gem-{colour.lower()}-70", ITEM_MYTH_GRADE=rise, ITEM_MNF_VIEW=1, ITEM_SELL_PRICE=500_000 * rise, **values,
                     ITEM_CRV_MATRL=BRIGHT_SHARDS, ITEM_CRV_COUNT=30 * 2 ** rise, ITEM_CRV_REQ_SILVER=5_000_000 * rise, ITEM_CRV_UMATRL=key - 1 if rise > 1 else first + 4,
                     ITEM_DCP_GAINITEM=SHARDS, ITEM_DCP_GAINCOUNT=200 * rise, ITEM_DCP_GAINITEM2=BRIGHT_SHARDS, ITEM_DCP_GAINCOUNT2=10 * 2 ** (rise - 1))


def handbooks(world):
    ruse = {"Sly Tongue", "Sour Smile", "Back Door", "Rain Cloak"}
    arms = {"Sharp Edge", "Heavy Hand", "Crowbar", "Short Fuse"}
    for talent in read_list("talents"):
        name = talent["name"]
        add_item(world, handbook_of(name), f"{name} book", f"{talent['text']} {talent['book']}", 1, 50, 51, f"book-{name.lower().replace(' ', '-')}", grade_name=HANDBOOK, ITEM_SKILLBOOK=1,
                 ITEM_GET_PS=int(talent["id"]) + 5, ITEM_USE_TIME=30, ITEM_USE_CMD_TYPE=1 if name in arms else 2 if name in ruse else 0, ITEM_TARGET=ONE_COMMANDER, ITEM_STORE_ACTIVE=1,
                 ITEM_REQ_TYPE=BLANK_BOOK, ITEM_REQ_COUNT=3, ITEM_SELL_PRICE=10_000)


# The columns for the words in "gives".
REWARD_COLUMNS = {"silver": "CR_ETC_SILVER", "iron": "CR_ETC_IRON", "food": "CR_ETC_FOOD", "gold": "CR_ETC_IRONGOLD", "order": "CR_ETC_ORDER", "laurel": "CR_ETC_LAUREL", "medal": "CR_ETC_MEDAL"}


# Beginnings of "gives" whose content the item's description tells already.
TOLD = ("-", "piece ", "buff ", "order ", "laurel ", "gem ")

# Sell prices of things that can be bought with merit, which silver buys: less than that silver.
SOLD_FOR = {"60030": 50}


def supplies(world):
    names = {key: name for key, name, *_ in read_lines("supplies")}
    helps = numbers_of_buffs()
    for key, name, pile, grade, level, prices, gives, picture, line in read_lines("supplies"):
        cells = priced(prices)
        if "ITEM_REQ_GOLD" in cells:
            cells["ITEM_GOLDSHOP_TYPE"] = HELPERS if gives == "-" or gives.startswith(("buff ", "order ")) else GOODS
        stack = pile == "stack"
        if gives.startswith("piece "):
            cells |= {"ITEM_PIECE_COUNT": gives.split()[1], "ITEM_CouponReward": reward(world, key, "gem 10", name)}
        elif gives.startswith("buff "):
            cells["ITEM_PBUF"] = gives.split()[1]
            line += helps[gives.split()[1]]
        elif gives != "-":
            cells["ITEM_CouponReward"] = reward(world, key, gives, name)
            cells["ITEM_PIECE_COUNT"] = int(stack)
        if not stack and not gives.startswith(TOLD):
            line += "{N}Inside: " + ", ".join(inside(part, names) for part in gives.split(",")) + "."
        worth = nice(100 * int(grade) ** 1.6) // (10 if stack else 1)
        if "ITEM_REQ_SILVER" in cells:
            worth = min(worth, int(cells["ITEM_REQ_SILVER"]) // 10)
        add_item(world, key, name, line, 70 if stack else 1, int(grade), int(level), picture, ITEM_SELL_PRICE=SOLD_FOR.get(key, worth),
                 ITEM_TRADE_AVAILABLE=int(not stack), **cells)


def inside(part, names):
    """Puts 'item 60019 60' or 'silver 200000-600000' into words."""
    what, *amounts = part.split()
    if what == "item":
        return f"{names[amounts[0]]} ×{amounts[1]}"
    return " to ".join(f"{int(amount):,}" for amount in amounts[0].split("-")) + f" {what}" + "s" * (what in ("order", "laurel", "medal"))


def priced(text):
    """'gold=30,merit=400' or 'item=60062:5' -> the price columns, and whether the stores show the item."""
    if text == "-":
        return {}
    if text == "free":
        return {"ITEM_STORE_ACTIVE": 1, "ITEM_STORE_EVENT": 1, "ITEM_BUY_QUEST": GIFT_TAKEN, "ITEM_STORE_SORT_ORDER": 1}
    cells = {"ITEM_STORE_ACTIVE": 1}
    for part in text.split(","):
        money, amount = part.split("=")
        if money == "item":
            item, count = amount.split(":")
            cells |= {"ITEM_REQ_TYPE": item, "ITEM_REQ_COUNT": count, "ITEM_STORE_EVENT": 1}
        else:
            cells[PRICE_COLUMNS[money]] = amount
    return cells


def reward(world, key, gives, name):
    """Adds a row of CouponReward, under the item's own number, with what opening the item gives."""
    cells, place = {}, 0
    for part in gives.split(","):
        what, *amounts = part.split()
        if what == "item":
            place += 1
            cells |= {f"CR_ITEM_ID_{place}": amounts[0], f"CR_ITEM_VAL_{place}": amounts[1]}
        elif what == "gem":
            cells["CR_GEM_GRADE"] = amounts[0]
        else:
            least, _, most = amounts[0].partition("-")
            cells[REWARD_COLUMNS[what]] = least
            cells |= {"CR_ETC_SILVER_MAX": most} if most else {}
    world["CouponReward"].add(key, CR_PRODUCT_ID=key, CR_PRODUCT_DESC=name, **cells)
    return key


def coaches(world):
    """Bundles of commanders. ItemPackag lists who may be in them; the same bundle comes in several sizes."""
    for ids, name, grade, stars, gold, line in read_lines("coaches"):
        picture = f"letter-{name.split('-')[0].lower()}" if "letter" in name else f"coach-{name.split()[0].lower()}"
        for size, key in zip((1, 5, 10, 1), ids.split()):
            single = size == 1
            cells = {"ITEM_STORE_ACTIVE": 1, "ITEM_REQ_GOLD": nice(int(gold) * size * (1 if single else 0.9)), "ITEM_GOLDSHOP_TYPE": LETTERS if "letter" in name else BUNDLES}
            world["CouponReward"].add(key, CR_PRODUCT_ID=key, CR_PRODUCT_DESC=name, CR_CMD_COUNT=size)
            add_item(world, key, name if single else f"{name} ×{size}", f"{line}{{N}}Inside: {size} commander{'s' * (not single)} with {stars} stars{', and one more with at least 6' * (size == 10)}.", 1, int(grade), 1, picture, ITEM_TRADE_AVAILABLE=1,
                     ITEM_SELL_PRICE=1000, ITEM_GET_CMD_AMOUNT=size, ITEM_CouponReward=key, **cells)


def relics(world):
    """Sets of six pieces, and what a full set is exchanged for."""
    for number, (name, grade, rewards, *pieces) in enumerate(read_lines("relics"), 1):
        key = number * 10
        first, second, third = rewards.split()
        world["HalidomSet"].add(key, HALISET_NAME=name, HALISET_RETURN_ITEM1=first, HALISET_RETURN_ITEM2=second, HALISET_RETURN_ITEM3=third,
                                HALISET_ITEM_PRO1=60, HALISET_ITEM_PRO2=30, HALISET_ITEM_PRO3=10)
        for place, piece in enumerate(pieces, 1):
            world["Halidom"].add(key + place, HALIDOM_NAME=piece, HALIDOM_ICON=f"Relic/relic-{key + place}", HALIDOM_GRADE=grade)


def drops(world):
    """What can be found after a battle, by the level of the enemy: mostly materials, sometimes something to use."""
    for row, top in enumerate((10, 20, 40, 60, 80, 100, 120, 150), 1):
        materials = [60034, SHARDS, 60034 + min(row // 2 + 1, 5), IRON_BARS]
        use = [53101 if row < 3 else 53102 if row < 5 else 53103, 52033 if row < 3 else 52115 if row < 5 else 52116, 52136]
        cells = {}
        for n, item in enumerate(materials, 1):
            cells |= {f"ITEM_DROP_INGREDIENT_{n}": item, f"ITEM_DROP_INGREDIENT_COUNT_MIN_{n}": 1, f"ITEM_DROP_INGREDIENT_COUNT_MAX_{n}": 1 + row // 2, f"ITEM_DROP_INGREDIENT_RATE_{n}": (40, 30, 20, 10)[n - 1]}
        for n, item in enumerate(use, 1):
            cells |= {f"ITEM_DROP_CONSUMABLE_{n}": item, f"ITEM_DROP_CONSUMABLE_COUNT_{n}": 1, f"ITEM_DROP_CONSUMABLE_RATE_{n}": (70, 20, 10)[n - 1]}
        world["ItemDrop"].add(row, ITEM_DROP_NAME=f"Up to level {top}", ITEM_DROP_CONSUMABLE_RATE=5, ITEM_DROP_INGREDIENT_RATE=25, **cells)
