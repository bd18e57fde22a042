"""The island: provinces and their plots, the campaign with its enemies, the gem mine, cellars, raids and expeditions.

Owns WorldProvince, LocalEstate, LocalEstateImg, LocalEstate_Farm, LocalEstate_Silver, LocalEstate_Iron, Disposition_Farm,
Disposition_Silver, Disposition_Iron, Nation, NationGroup, TroopsPosition, ValidPosition, BanSkill, Dungeon, Base, Sun, Attack.
Lists: places, rooms; the armies come from people.
"""

import curves
from armies import add_position, boss_gift, strangers
from balance import player_power
from curves import TOP_LEVEL, nice
from people import PEOPLE, SLEEPY
from tables import read_lines, read_list

PLACES = read_list("places")
ROOMS = {int(key): names for key, *names in read_lines("rooms")}

MODES = ((0, "", 0, 0), (1, "hard", 1000, 20), (2, "grim", 2000, 40))  # class, its name, added to the ids of fronts, added to levels
MODE_POSITIONS = 100_000
FRONT_BUTTONS = ((145, 440), (365, 340), (575, 450), (785, 330), (575, 230))  # the buttons' upper left corners; tools/art/landmarks.py draws what is below them


def build(world):
    provinces(world)
    plots(world)
    grounds(world)
    campaign(world)
    guards(world)
    mine(world)
    cellars(world)
    guild_enemies(world)
    expeditions(world)
    for front in world["Nation"].rows.values():
        if front["NAT_REP_CMD"] != "0":
            front["NAT_ICON"] = f"CompulsoryImg/Portrait_MR/CMD_{int(front['NAT_REP_CMD']):05}_MR"


def of_kind(kind):
    return [place for place in PLACES if place["kind"] == kind]


def number(text):
    """The number in 'nation 120' or 'Norrek 108'; 0 for none."""
    return int(text.split()[-1]) if text != "-" else 0


# Who defends fields and mines without a lord, by the lowest level of a province: the front whose first army they copy, and their name.
GUARDS = {
    1: (100, "Field hands"), 10: (120, "Night watch"), 20: (132, "Village watch"), 40: (138, "Harvest watch"), 60: (141, "Drovers"), 80: (144, "Fen wardens"),
    110: (147, "Old soldiers"),
}
FIRST_GUARDS = 900
GUARD_POSITIONS = 43_000


def provinces(world):
    for place in of_kind("province"):
        key = int(place["id"])
        low, high = map(int, place["level"].split("-"))
        silver = curves.silver_a_day(low) // 24 // 4  # one plot brings an eighth of the taxes in food, an eighth in silver
        world["WorldProvince"].add(
            key, WP_NAME=place["name"], WP_DESC=place["line"], WP_TYPE=1, WP_REQ_LOW_LV=low, WP_REQ_LV=high, WP_GROUP=number(place["of"]), WP_POS_X=place["x"], WP_POS_Y=place["y"],
            WP_SILVER=int(key > 1), WP_IRON=int(low >= curves.IRON_FROM_LEVEL), WP_REQ_CLEAR_NAT=number(place["opens_after"]), WP_DEF_ENEMY=FIRST_GUARDS + low, WP_SPR=f"World2/City/City_{key:02}",
            WP_IMG_PATH=f"Province/Province_{key:02}", WP_PRODUCT_FOOD=max(10, nice(silver / 2 / curves.SILVER_FOR_FOOD)), WP_PRODUCT_SILVER=nice(silver / 2), WP_PRODUCT_IRON=nice(curves.iron_an_hour(low)) if low >= curves.IRON_FROM_LEVEL else 0)


def plots(world):
    """Ten plots on each map, and what one of them yields an hour in each province."""
    for spot in range(10):
        row = spot // 5  # names of the upper row have to end above the signs of the lower one
        x, y = 200 + 190 * (spot % 5) + 60 * row, 260 + 180 * row + 40 * ((spot + 1 + row) % 2)
        world["LocalEstate"].add(spot, LOCAL_ESTATE_X=x, LOCAL_ESTATE_Y=y, LOCAL_ESTATE_USER_SPR="LocalMap/City_01")
        for kind in ("Farm", "Silver", "Iron"):
            column = f"LOCAL_ESTATE_{kind.upper()}"
            world[f"LocalEstate_{kind}"].add(spot, **{f"{column}_X": x, f"{column}_Y": y, f"{column}_SPR": f"LocalMap/{kind}_01"})
    world["LocalEstateImg"].add(1, LOCAL_ESTATE_IMG_PATH="LocalMap/City_01")
    for row in world["WorldProvince"].rows.values():
        for kind, letter in (("Farm", "F"), ("Silver", "S"), ("Iron", "I")):
            resource = {"F": "FOOD", "S": "SILVER", "I": "IRON"}[letter]
            if int(row[f"WP_PRODUCT_{resource}"]):
                world[f"Disposition_{kind}"].add(row["WP_ID"], **{f"DIS{letter}_PROVINCE": row["WP_ID"], f"DIS{letter}_SPR": f"LocalMap/{kind}_01",
                                                                  f"DIS{letter}_OUTPUT": row[f"WP_PRODUCT_{resource}"], f"DIS{letter}_TERM": 3600})


IN_MINE = 7  # the ground of all battles in the mine; the kind with the same number has no rain
AT_LOW_TIDE = 8


def grounds(world):
    kinds = {"Plain": 1, "Forest": 2, "Mountains": 3, "Marsh": 4, "River": 5, "Fortress": 10, "Mine": IN_MINE, "Tide": 5}
    for key, (name, kind) in enumerate(kinds.items(), 1):
        picture = "BG_CityWall" if name == "Fortress" else f"BG_{name}"
        world["Base"].add(key, BASE_NAME=name, BASE_BG=f"Background/{picture}_01", BASE_TYPE=kind)
    for key, (name, line, rounds, rain) in enumerate((("Spring", "The rivers are high.", 12, 35), ("Summer", "The roads are dry.", 12, 10),
                                                      ("Autumn", "The granaries are full.", 12, 25), ("Winter", "Everybody wants your firewood.", 11, 20)), 1):
        world["Sun"].add(key, SUN_NAME=name, SUN_DESC=line, SUN_TBTL_LEN=rounds, SUN_RAIN_PRO=rain)
    for key, (least, most, share) in enumerate(((81, 100, 100), (61, 80, 92), (41, 60, 82), (21, 40, 70), (1, 20, 55)), 1):
        world["Attack"].add(key, ATK_MIN_FORCE=least, ATK_MAX_FORCE=most, ATK_COR=share)


HINTS = {
    10: "Put steel in front and bows behind.", 30: "He shoots first. Then it is your turn.",
    10102: "His riders strike first. Dress everybody, and spend all growth.", 10109: "He closes his ranks in the second round. Strike before.",
    10119: "The rocks are narrow. Nobody can be flanked here.", 10129: "He strikes back. Use ruses.", 10139: "Her spears face forward. Burn them.",
    10149: "They come all at once. Slow them down.", 10189: "Fast and straight. Snares help.", 10209: "He burns what stands in a row. Spread out.",
    10219: "The water is shallow. Only riders are quick in it.", 10239: "He comes from behind. Keep somebody there.", 10269: "When it rains, the water is his.",
    10279: "Twice as fast as you. Pin him down.", 10289: "One cut, rarely two. Keep your guard up.", 10299: "His armour is thick. Look for the weak spot.",
    10319: "He does not move. You have time.", 10329: "He keeps the gate, and will not leave it. Bring everybody.",
}

# Skills that an enemy is immune to, and positions where only some cells can be used: number, title, skills or cells.
BARRED = {10269: (1, "Too much water", ("Slow Fire", "Fire Pots", "Ember Charge")), 10289: (2, "Too polite", ("False Orders", "Borrowed Flag", "Kind Words")), 10329: (3, "Knows them all", ("Open Sluice", "Empty Camp", "Fine Print"))}
NARROW = {10313: (1, "Two abreast", (2, 3, 5, 6, 8, 9)), 10322: (2, "One behind the other", (4, 5, 6, 1, 3))}


def bar(world, key, title, names):
    skills = {s["name"]: int(s["id"]) + 1 for s in read_list("skills")}
    world["BanSkill"].add(key, BS_NAME=title, **{f"BS_{n}": skills[name] for n, name in enumerate(names, 1)})


def campaign(world):
    for barred in BARRED.values():
        bar(world, *barred)
    for key, title, cells in NARROW.values():
        world["ValidPosition"].add(key, VP_NAME=title, **{f"VP_MAIN_POS{n}": int(n in cells or n > 9) for n in range(1, 16)})
    groups = of_kind("campaign group")
    for group in groups:
        world["NationGroup"].add(group["id"], NATG_NAME=group["name"], NATG_INDEX=1, NATG_NUM=number(group["of"]), NATG_BG="-")
    for mode in MODES:
        fronts(world, *mode, pages=len(groups))
    world["Nation"].add(101, NAT_NAME="Open water", NAT_STRING="Nobody fights here.", NAT_INDEX=groups[0]["id"])  # shown for a front with an unknown number


def fronts(world, mode, word, step, harder, pages):
    """All fronts of one mode. A hard front opens after the hard one before it; the mode Hard opens after the Coast Road, Grim after all hard fronts."""
    positions = {front["id"]: [p for p in of_kind("position") if number(p["of"]) == int(front["id"])] for front in of_kind("nation")}
    boss_of = {front: next(int(p["id"]) for p in own if is_boss(p)) for front, own in positions.items()}
    page_places = {}
    previous = None
    for front in of_kind("nation"):
        key = int(front["id"])
        page = number(front["of"]) - 100
        page_places[page] = page_places.get(page, -1) + 1
        if mode and key == 100:
            continue
        x, y = FRONT_BUTTONS[page_places[page]]
        side = key in (3003, 3004)
        before, gate = entry(front, previous, boss_of, mode, step)
        world["Nation"].add(
            key + step, NAT_NAME=front["name"], NAT_STRING=front["line"], NAT_TYPE=1, NAT_INDEX=front["of"].split()[-1], NAT_BG=f"SecondBundles/Img/Scenario/Front_{front['name'].lower().replace(' ', '-').replace(chr(39), '')}",
            NAT_IS_MAIN=int(not side), NAT_NEIGHBOR={133: 3003, 3003: 133, 3004: 3003}.get(key, 0) + (step if key in (133, 3003, 3004) else 0), NAT_REQ_SPAWN=before, NAT_REQ_SPAWN_TROOP=gate,
            NAT_BTN_XPOS=x, NAT_BTN_YPOS=y, NAT_BTN_XPOS_MB=x, NAT_BTN_YPOS_MB=y, NAT_MODE_CLASS=mode, NAT_MODE_LINK=0 if key == 100 else {0: key + 1000, 1: key, 2: key + 1000}[mode],
            NAT_MAP_NUM=page + mode * pages, NAT_REP_CMD=number(front["general"]))
        own = positions[front["id"]]
        for n, place in enumerate(own):
            soldiers(world, place, key, mode, step, harder, n == 0)
        if not side:
            previous = key


def is_boss(place):
    return place["line"] == "boss"


def entry(front, previous, boss_of, mode, step):
    """The front that has to be won before this one, and its last position; zeros for none."""
    key = int(front["id"])
    if key == 100:
        return 0, 0
    if key in (3003, 3004):
        before = {3003: 133, 3004: 3003}[key]
    else:
        before = previous
    shift = MODE_POSITIONS * mode
    if before is None:  # the first front of a harder mode
        last = max(int(f["id"]) for f in of_kind("nation") if int(f["id"]) < 3000)
        return (134, boss_of["134"]) if mode == 1 else (last + 1000, boss_of[str(last)] + MODE_POSITIONS)
    return before + step, boss_of[str(before)] + shift


def soldiers(world, place, front, mode, step, harder, first):
    key = int(place["id"])
    boss = is_boss(place)
    before = number(place["opens_after"])
    shift = MODE_POSITIONS * mode
    hidden = key == 10208  # a camp that appears only after another front has been won
    cells = {}
    if key in BARRED:
        cells["TPOS_BATTLE_BANSKILL"] = BARRED[key][0]
    if key in NARROW:
        cells["TPOS_VALIDPOSITON"] = NARROW[key][0]
    if key in HINTS:
        cells["TPOS_ADVICE"] = HINTS[key]
    if boss:
        cells |= boss_gift(int(place["level"]) + harder)
    if front == 100:
        cells |= {f"TPOS_CORD_{cell}": 0 for cell in range(1, 10)} | {"TPOS_CORD_5": SLEEPY[place["general"].split()[0]]}
    add_position(world, key + shift, place["name"], front + step, number(place["general"]), min(160, int(place["level"]) + harder), 0 if hidden or not before else before + shift, boss, first, (place["x"], place["y"]), teaches=not shift,
                 TPOS_REQ_SPAWN=before + shift if hidden else 0, **cells)


def guards(world):
    fronts = world["TroopsPosition"]
    for level, (front, name) in GUARDS.items():
        like = next(row for row in fronts.rows.values() if row["TPOS_NAT"] == str(front))
        cells = {column: int(like[column]) if kind.startswith("string ") else like[column] for column, kind in fronts.kinds.items() if column != fronts.key}
        world["Nation"].add(FIRST_GUARDS + level, NAT_NAME=name, NAT_STRING="No lord")
        fronts.add(GUARD_POSITIONS + level, **cells | {"TPOS_NAME": name, "TPOS_STRING": name, "TPOS_NAT": FIRST_GUARDS + level, "TPOS_REQ_ATK": 0, "TPOS_ADVICE": 0})


# The gem mine. Positions on its floors are in units of the client's world, from the middle of the first screen, to the right and up.

# For each floor: the shafts up and down, and where people work. The last place is the boss's, beside the way that he blocks. The horn stone is at (203, -97).
FLOORS = (((-82, 14), (424, 12), ((6, -44), (108, -146), (292, -28), (338, -186), (470, -96), (388, -16))),
          ((60, 16), (496, -128), ((-60, -70), (150, -60), (60, -190), (300, -150), (400, -20), (452, -152))),
          ((-104, -112), (410, 14), ((0, -10), (90, -120), (210, -30), (260, -200), (420, -170), (400, -60))))
# The picture for each kind of troops; all others are "Heavy".
ON_FOOT = {"Riders": "Sword", "Swords": "Sword", "Spears": "Spear", "Bows": "Bow", "Crossbows": "Crossbow", "Catapults": "Crossbow"}

BESIDE_STONE = (250, -100)

# By gallery: number, title and skills that its foreman is immune to, and a hint for the player.
FOREMEN = {
    10001: (4, "Taxes that, too", ("Slow Fire", "Fire Pots", "Ember Charge", "Clean Cut"), "He taxes everything that glitters. Strike first, argue later."),
    10002: (5, "Has sold it already", ("False Orders", "Borrowed Flag", "Kind Words", "Thick Smoke"), "He knows where you will strike. He sold it this morning."),
    10003: (6, "Out of tune", ("Drum Beat", "Steady Drum", "Quick March", "Second Wind"), "She sings while she fights. Be done before the last verse."),
    10004: (7, "Too hot already", ("Slow Fire", "Hot Stones", "Ember Charge", "Weak Spot", "Hammer Blow"), "She made half of your swords, and she knows where they break."),
    10005: (8, "Seen it all", ("Bull Rush", "Snare Row", "Pinning Shot", "Empty Camp", "Fine Print"), "He has lost one battle in his life. Bring everybody."),
}


def mine(world):
    """Five galleries with their floors, one below the other, and the foreman of each."""
    markers = ((-426, -5), (-246, -120), (-6, 0), (194, -120), (414, -5))  # beside the road of the cave
    for n, gallery in enumerate(of_kind("gallery")):
        group = int(gallery["id"])
        low, high = map(int, gallery["level"].split("-"))
        world["NationGroup"].add(group, NATG_NAME=gallery["name"], NATG_INDEX=2, NATG_NUM=n + 1, NATG_MARK=int(n == 4), NATG_REQ_SPAWN_TROOP=number(gallery["opens_after"]), NATG_BG=f"Gallery_{n + 1}",
                                 NATG_IMG_SPRITE=f"Gallery_{n + 1}", NATG_IMG_REPUTE=f"Repute_{n + 1}", NATG_RECOM_POWER=f"{nice(player_power(low)):,}")
        floors = [f for f in of_kind("floor") if number(f["of"]) == group]
        foreman = next(f for f in of_kind("raid floor") if number(f["of"]) == group)
        for place, floor in enumerate(floors):
            key, first = int(floor["id"]), int(floor["line"].split()[1])
            up, down, works = FLOORS[place]
            back = int(floors[place - 1]["id"]) if place else 0
            ahead = int(floors[place + 1]["id"]) if place + 1 < len(floors) else 0
            world["Nation"].add(
                key, NAT_NAME=floor["name"], NAT_STRING=floor["name"], NAT_PARTS_STRING=floor["name"], NAT_TYPE=4, NAT_INDEX=group, NAT_REQ_SPAWN=back,
                NAT_REQ_SPAWN_TROOP=number(floor["opens_after"]), NAT_BTN_XPOS=markers[n][0], NAT_BTN_YPOS=markers[n][1], NAT_PORTAL_BACK=back, NAT_PORTAL_BACK_POSX=up[0],
                NAT_PORTAL_BACK_POSY=up[1], NAT_PORTAL_NEXT=ahead, NAT_PORTAL_NEXT_POSX=down[0], NAT_PORTAL_NEXT_POXY=down[1], NAT_REP_CMD=number(gallery["general"]))
            level, boss = int(floor["level"]), int(floor["line"].split()[-1])
            *miners, overseer = ROOMS[key]
            for n_miner, miner in enumerate(miners):
                add_miner(world, first + n_miner, miner, key, floor, level - 2, n_miner == 0, works[n_miner])
            add_miner(world, boss, overseer, key, floor, level, False, works[-1], boss=True)
        level = int(foreman["level"])
        key = int(foreman["id"])
        world["Nation"].add(key, NAT_NAME=foreman["name"], NAT_STRING=foreman["name"], NAT_PARTS_STRING=foreman["name"], NAT_TYPE=5, NAT_INDEX=group, NAT_BG=f"SecondBundles/Img/JewelNation/DescImg/Gallery_{n + 1}", NAT_REP_CMD=number(foreman["general"]), NAT_RAIDSUMMON_USE=100)
        barred, title, names, advice = FOREMEN[group]
        bar(world, barred, title, names)
        add_position(world, int(foreman["line"].split()[-1]), foreman["name"], key, number(foreman["general"]), level, boss=True, first=True, place=BESIDE_STONE, TPOS_MAX_BATTLE=10, TPOS_REQ_ATK=0, TPOS_NEED_ORDER=10, TPOS_BASE=IN_MINE,
                     TPOS_BATTLE_BANSKILL=barred, TPOS_ADVICE=advice, TPOS_SPR="JewelDungeon/DUNNPC_Foreman", **boss_gift(level))


def add_miner(world, key, name, floor_key, floor, level, first, place, boss=False):
    group = next(g for g in of_kind("gallery") if int(g["id"]) == number(floor["of"]))
    folk = [p for p in strangers(TOP_LEVEL) if int(p["stars"]) <= 3 + level // 25]  # players of any level come here
    general = number(group["general"]) if boss else int(folk[(key * 11) % len(folk)]["id"])
    gems = {"TPOS_DROPITEM_1": 60019, "TPOS_DROPITEM_PRO_1": 100, "TPOS_DROPITEM_NUM_1": 1 + level // 20, "TPOS_DROPITEM_2": 52136, "TPOS_DROPITEM_PRO_2": 30 if boss else 4, "TPOS_DROPITEM_NUM_2": 1}
    if level >= 70:
        gems |= {"TPOS_DROPITEM_3": 60200, "TPOS_DROPITEM_PRO_3": 20 if boss else 3, "TPOS_DROPITEM_NUM_3": 1}
    troops = next(p["troops"] for p in PEOPLE.values() if p["id"] == str(general))
    add_position(world, key, name, floor_key, general, level, 0, boss, first, place, spoils=gems, TPOS_SPR=f"JewelDungeon/DUNNPC_{'Master' if boss else ON_FOOT.get(troops, 'Heavy')}", TPOS_GETREPUTE=10 if boss else 2, TPOS_REGENTIME_MIN=60, TPOS_REGENTIME_MAX=180,
                 TPOS_MAX_BATTLE=999, TPOS_BASE=IN_MINE)


def cellars(world):
    world["Nation"].add(3002, NAT_NAME="Cellars", NAT_STRING="Ten cellars under the guild house. Nobody remembers who dug them.", NAT_TYPE=3, NAT_INDEX=11)
    world["NationGroup"].add(11, NATG_NAME="Cellars", NATG_INDEX=3, NATG_NUM=1)
    before = 0
    for cellar in of_kind("cellar"):
        low, high = map(int, cellar["level"].split("-"))
        general = number(cellar["general"])
        folk = [p for p in strangers(high) if int(p["stars"]) <= 3 + low // 20]
        for floor in range(1, 11):
            key = 35000 + (int(cellar["id"]) - 1) * 10 + floor
            boss = floor == 10
            level = low + (high - low) * (floor - 1) // 9
            who = general if boss else int(folk[(key * 3) % len(folk)]["id"])
            add_position(world, key, f"{cellar['name']} {floor}", 3002, who, level, before, boss, key == 35001, TPOS_MAX_BATTLE=1, TPOS_REQ_GUILDSPRIIT=nice(5 + level / 4), TPOS_BASE=IN_MINE,
                         TPOS_DROPITEM_1=60030, TPOS_DROPITEM_PRO_1=100, TPOS_DROPITEM_NUM_1=1 + level // 25)
            before = key


IN_YARD = 1330, 860                                      # on the meadow of a guild's house
# The pictures of the enemies whom the raid bell calls, in the yard and on their road, and the row of "BanSkill" with the skills that they are immune to.
CROWDS = {30051: ("Raid/cows", "Img/backgrounds/raid-cows", 1), 30071: ("Raid/parade", "Img/backgrounds/raid-parade", 2)}


def guild_enemies(world):
    world["NationGroup"].add(12, NATG_NAME="Raids", NATG_INDEX=3, NATG_NUM=2)
    for raid in of_kind("guild raid"):
        key = int(raid["id"])
        look, road, barred = CROWDS[key]
        nation = int(raid["of"].split(",")[0].split()[-1])
        world["Nation"].add(nation, NAT_NAME=raid["name"], NAT_STRING=raid["line"], NAT_PARTS_STRING=raid["name"], NAT_TYPE=5, NAT_INDEX=12, NAT_BG=road, NAT_REP_CMD=number(raid["general"]), NAT_RAIDSUMMON_USE=1)
        add_position(world, key, raid["name"], nation, number(raid["general"]), 20, boss=True, first=True, place=IN_YARD, TPOS_MAX_BATTLE=10, TPOS_SPR=look, TPOS_BATTLE_BANSKILL=barred, **boss_gift(20))
    world["Nation"].add(3010, NAT_NAME="No man's land", NAT_STRING="Two guilds, two camps, and a field that belongs to nobody.", NAT_TYPE=6, NAT_INDEX=13)
    world["NationGroup"].add(13, NATG_NAME="Guild war", NATG_INDEX=3, NATG_NUM=3)
    for key, name, general, kind, picture in ((41001, "Border riders", "Tarkhai", 1, "NPC/MOS_446"), (41002, "Border captain", "Olveny", 2, "NPC/MOS_448"), (41003, "War drum", "Hushkar", 1, "NPC/MOS_446"),
                                              (41004, "Bread cart", "Gorbei", 1, "NPC/MOS_451"), (41005, "Bandage cart", "Wadrin", 1, "NPC/MOS_451"), (41006, "Supply wagon", "Pelluk", 1, "NPC/MOS_451")):
        add_position(world, key, name, 3010, int(PEOPLE[general]["id"]), 60, first=key == 41001, TPOS_TYPE=kind, TPOS_SPR=picture)


CAMPS = ((390, 370), (530, 490), (690, 326), (840, 386), (955, 470), (1060, 392))  # beside the walls, the boss last

# The ground of their battles: under a roof, by the water, or outside.
GROUNDS = {1: 1, 2: IN_MINE, 3: AT_LOW_TIDE, 4: IN_MINE, 5: 5, 6: IN_MINE, 7: 1, 8: IN_MINE, 9: 5}


def expeditions(world):
    """Nine places that can be entered with others or alone. The enemies of both belong to the nation of the place."""
    world["NationGroup"].add(14, NATG_NAME="Expeditions", NATG_INDEX=4, NATG_NUM=1)
    places = of_kind("expedition")
    levels = [int(place["level"]) for place in places]
    for place, level, harder in zip(places, levels, levels[1:] + [200]):
        key = int(place["id"])
        nation = 6000 + key
        folk = [p for p in strangers(level) if int(p["stars"]) <= 2 + level // 20]
        world["Nation"].add(nation, NAT_NAME=place["name"], NAT_STRING=place["line"], NAT_TYPE=2, NAT_INDEX=14)
        for n, room in enumerate(ROOMS[key], 1):
            boss = n == 6
            # The list names the leaders for the first place, because few strangers are weak enough for it.
            who = folk[(key * 11 + n * 5) % len(folk)] if place["general"] == "-" else PEOPLE[place["general"].split(", ")[n - 1]]
            add_position(world, 50000 + key * 100 + n, room, nation, int(who["id"]), level - 6 + n, boss=boss, first=n == 1,
                         place=CAMPS[n - 1], teaches=True, TPOS_MAX_BATTLE=99, TPOS_BASE=GROUNDS[key])
        # A place is suitable for a player, and records his times, until his level is nearer to that of the next place.
        for mode in (0, 1):
            add_dungeon(world, 100 * mode + key, place["name"], nation, mode, level, number(place["opens_after"]), DG_CMD_REQLV=(level + harder) // 2)
    add_dungeon(world, 201, "Guild war", 3010, 2, 60, 10139, DG_MAP_PATH="SecondBundles/Img/Background/NoMansLand")
    add_dungeon(world, 301, "Guild house", 3002, 3, 60, 10109, DG_MAP_PATH="SecondBundles/Img/Background/GuildAgt_MAP_01")
    add_dungeon(world, 501, "Gem mine", 20101, 5, 20, 30, DG_MAP_PATH="UI/Wdg/JEWEL_NAT_BG_001")


def add_dungeon(world, key, name, nation, mode, level, gate, **cells):
    silver = nice(curves.tax(level) * (1 if mode == 0 else 0.6))
    material = 60034 + min(level // 25, 5)
    finds = [60019, material, 52136, 52115 if level < 60 else 52116, 60034 + min(level // 25 + 1, 6)]
    event = [60062, *finds[1:]]
    values = dict(
        DG_NAME=name, DG_NAT_ID=nation, DG_REQ_TPOS_ID=gate, DG_MODE=mode, DG_MAP_PATH=f"SecondBundles/Img/Background/Expedition_{key % 100}", DG_SHIELD_SP_PATH="Dungeon/Shield_01", DG_SHIELD_HP=nice(2000 * level),
        DG_MAX_USER=4 if mode == 0 else 1, DG_CMD_REQLV=level, DG_REQ_TIME=20 if mode == 0 else 10, DG_REQ_ORDER=2, DG_CLEAR_COUNT=3, DG_RETURN_SILVER=silver, DG_RETURN_JEWEL=2 + level // 15,
        DG_DROP_FAME=nice(3 * curves.fame_of_battle(level)), DG_DROP_FOOD=nice(20 + level), DG_DROP_ORDER=2, DG_DROP_SILVER=nice(silver / 2), DG_RETURN_ITEM_01=material,
        DG_RETURN_ITEM_COUNT_01=2 + level // 30, DG_RETURN_ITEM_02=60240, DG_RETURN_ITEM_COUNT_02=1, DGE_RETURN_ITEM_01=60062, DGE_RETURN_ITEM_COUNT_01=5, DG_MINREQ_LEVEL=max(1, level - 10),
        DG_MAXREQ_LEVEL=999, DG_PLAYER_XPOS=150, DG_PLAYER_YPOS=420, DG_NPC_XPOS=1000, DG_NPC_YPOS=300, DG_SHIELD_XPOS=240, DG_SHIELD_YPOS=380)
    for n, (item, chance) in enumerate(zip(finds, (40, 25, 15, 12, 8)), 1):
        values |= {f"DG_DROPITEM_{n}": item, f"DG_DROPITEM_PRO_{n}": chance, f"DGE_DROPITEM_{n}": event[n - 1]}
    world["Dungeon"].add(key, **(values | cells))
