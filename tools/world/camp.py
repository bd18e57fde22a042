"""The castle: the levels of its buildings, what they open, formations, drills, offices and buffs.

Owns BldBase and the ten level tables (BldCastle, BldShop, BldTrainingGround, BldBarracks, BldBreadbasket, BldIronStorage, BldTavern,
BldVassalHall, BldAccountHall, BldPrivateHouse), BldFortification, BldPostTown, LocalBldPos, HUDMenu, TimeLine, PBuff, PBuffVar, Stipend,
StipendTech, Formation, StarEffect, MosSpecialAbility, Badge. Lists: buildings, hud, buffs, privileges, offices, formations, drills.
"""

import curves
from curves import BUILDING_IRON_SHARE, BUILDING_SHARE, CASTLE_IRON_SHARE, CASTLE_SHARE, IRON_FOR_CASTLE_FROM_LEVEL, TOP_LEVEL, nice
from people import PEOPLE, TROOPS
from skills import FIELDS, add_effect, figure
from tables import read_lines

LEVELS = range(1, TOP_LEVEL + 2)  # one beyond the top, because the next level is always looked up


def build(world):
    buildings(world)
    levels(world)
    for key, building, level, window in read_lines("hud"):
        world["HUDMenu"].add(key, HUDMENU_BUILDING_ID=building, HUDMENU_BUILDING_LV=level, HUDMENU_PRFABNAME=window, HUDMENU_USE=1)
    commands(world)
    buffs(world)
    offices(world)
    drills(world)
    formations(world)
    stars(world)
    badges(world)


def buildings(world):
    for key, name, table, columns, opens, x, y, picture, *menu in read_lines("buildings"):
        cells = {}
        for n, slot in enumerate(menu, 1):
            if slot != "-":
                head, line = slot.split(": ", 1)
                function, level, caption = head.split(" ", 2)
                cells |= {f"BLD_MENU_{n}": caption, f"BLD_MENU_ID_{n}": function, f"BLD_MENU_REQ_{n}": level, f"BLD_MENU_EXP_{n}": line}
        world["BldBase"].add(
            key, BLD_BASE_NAME=name, BLD_BASE_INFO_FILENAME=table, BLD_BASE_INFO_COLNAME=columns, BLD_REQ_CASTLE_LV=opens, BLD_BASE_XPOS=x, BLD_BASE_YPOS=y,
            BLD_SPR_0=f"Castle/{picture}_0", BLD_SPR_1=f"Castle/{picture}_1", BLD_SPR_REQ_1=20, BLD_SPR_2=f"Castle/{picture}_2", BLD_SPR_REQ_2=60,
            BLD_SPR_3=f"Castle/{picture}_3", BLD_SPR_REQ_3=TOP_LEVEL + 1, BLD_UI_IMG_PATH=f"CompulsoryImg/UI/Building_{picture}", **cells)
        world["LocalBldPos"].add(key, LOCAL_BLD_POS_X=x, LOCAL_BLD_POS_Y=y)


# The lowest limit for the fame that a castle can store. New players win this much before they know how to spend it.
FAME_OF_THE_FIRST_HOUR = 200

# The texts when a building reaches a level: scripts for the castle up to level 20, single messages otherwise.
CASTLE_TALKS = {level: f"TPhase_Castle_{level:03}" for level in range(2, 21)} | {level: f"TSYS_CastleLv{level}_Msg1" for level in (21, 23, 24, 25, 26, 30, 31, 40, 41, 50, 51)}
YARD_TALKS = {level: f"TPhase_Training_{level:03}" for level in (4, 12, 16, 18)}
HOUSE_TALKS = {3: "TPhase_PrivateHouse_003"}

# The guests of the tavern by their stars: the tavern level from which they come, and their share in percent at its highest level. Those with one star always
# come.
GUESTS = {1: (-39, 10), 2: (1, 20), 3: (31, 30), 4: (46, 25), 5: (61, 10), 6: (76, 4), 7: (100, 1), 8: (125, 1), 9: (150, 1)}

# The lord's share of his vassals' taxes, in thousandths. With one vassal who collects three times a day, the hall's levels have paid for themselves at castle
# 40. Two who collect all fifteen rounds bring three quarters of the lord's own evening at castle 60.
SHARE_OF_TAXES, SHARE_FOR_LEVEL = 100, 3


def levels(world):
    for level in LEVELS:
        level_of(world, "BldCastle", "BLD_CAST", level, CASTLE_SHARE, BLD_CAST_MESSAGE_1=CASTLE_TALKS.get(level, "-"), BLD_CAST_LIMIT_FAME=max(FAME_OF_THE_FIRST_HOUR, 2 * curves.fame_for(level + 1)))
        level_of(world, "BldShop", "BLD_SHOP", level)
        level_of(world, "BldTrainingGround", "BLD_TRAG", level, BLD_TRAG_EXP_NORMAL=lesson(9, level), BLD_TRAG_EXP_SPECIAL=lesson(3, level),
                 BLD_TRAG_MESSAGE_1=YARD_TALKS.get(level, "-"))
        level_of(world, "BldBarracks", "BLD_BARC", level, BLD_BARC_MAX_TROOPS=4000 + 400 * level)
        level_of(world, "BldBreadbasket", "BLD_BRED", level, BLD_BRED_MAX_FOOD=5000 + 500 * level)
        level_of(world, "BldIronStorage", "BLD_IRON", level, BLD_IRON_MAX_IRON=400 * level)
        level_of(world, "BldTavern", "BLD_TAVE", level, **{f"BLD_TAVE_CMDPRO_{stars}": guests(stars, level) for stars in GUESTS})
        level_of(world, "BldVassalHall", "BLD_VASS", level, BLD_VASS_MAX_VASSAL=1 + (level >= 60), BLD_VASS_ADD_SILVER=SHARE_OF_TAXES + SHARE_FOR_LEVEL * level)
        level_of(world, "BldAccountHall", "BLD_ACON", level, BLD_ACON_TAX_RATE=level)
        level_of(world, "BldPrivateHouse", "BLD_HOUS", level, BLD_HOUS_DUTY=245 + 5 * level, BLD_HOUS_MESSAGE_1=HOUSE_TALKS.get(level, "-"))


def level_of(world, table, columns, level, share=BUILDING_SHARE, **cells):
    """The row for a level of a building. The castle costs fame, silver and later iron; the other buildings a little of each."""
    castle = table == "BldCastle"
    if castle:
        iron = curves.iron_for(level, CASTLE_IRON_SHARE, IRON_FOR_CASTLE_FROM_LEVEL)
    else:
        iron = curves.iron_for(level, BUILDING_SHARE if level > IRON_FOR_CASTLE_FROM_LEVEL else BUILDING_IRON_SHARE)
    fame = curves.fame_for(level) if castle else nice(curves.fame_for(level) / 100)
    world[table].add(level, **{f"{columns}_REQ_SILVER": curves.silver_for(level, share) if level > 1 else 0 if castle else 500, f"{columns}_REQ_FAME": fame,
                               f"{columns}_REQ_IRON": iron, f"{columns}_GET_TIME": curves.build_seconds(level)}, **cells)


def lesson(battles, level):
    """The experience of so many battles. It is rounded to tens only, so that each level of the drill yard brings more."""
    return battles * curves.experience_of_battle(level) // 10 * 10


def guests(stars, level):
    """How often guests with so many stars come, compared to others. It grows with the level of the tavern."""
    opens, most = GUESTS[stars]
    return most * min(level - opens + 10, 50) if level >= opens else 0


def commands(world):
    """How often a day things can be done, the seconds between two times, and the seconds that one gold saves. Lessons and orders have prices of their own."""
    for key, group, name, times, seconds, gold in (
            (11, 10, "Taxes", 15, 1800, 60), (21, 20, "Training 1", 0, 21600, 0), (22, 20, "Training 2", 0, 21600, 0), (23, 20, "Training 3", 0, 21600, 0),
            (24, 20, "Training 4", 0, 21600, 0), (31, 30, "Orders", curves.ORDERS, 1200, 0), (41, 40, "Building 1", 0, 0, 300), (42, 40, "Building 2", 0, 0, 300),
            (43, 40, "Building 3", 0, 0, 300), (44, 40, "Building 4", 0, 0, 300), (45, 40, "Building 5", 0, 0, 300), (51, 50, "Strengthening", 0, 60, 60),
            (61, 60, "Attack on a lord", 0, 600, 120), (81, 80, "Tavern", 0, 3600, 300), (91, 90, "Market", 0, 3600, 300), (121, 120, "Showing off", 0, 600, 120),
            (131, 130, "Muster", 10, 1800, 300), (141, 140, "Farmland", 0, 3600, 300), (151, 150, "Silver mine", 0, 3600, 300), (161, 160, "Iron mine", 0, 3600, 300),
            (171, 170, "Supply wagon", 0, 120, 60), (100001, 100000, "Bag", 0, 0, 3600)):
        world["TimeLine"].add(key, TIME_NAME=name, TIME_UNIQID=group, TIME_MAX_COUNT=times, TIME_SECONDS=seconds, TIME_COST_PER1GOLD=gold)


def raised_by(variable, amount):
    """How much a player's value changes something, as text: most in percent, some as they are. It has a minus where a value lowers something."""
    sign = "−" if variable in ("21120", "21151") else "+"
    return f"{sign}{amount}" if variable in ("21121", "21138", "21213") else f"{sign}{amount / 10:g}%" if variable in ("21135", "21139", "21142") else f"{sign}{amount}%"



def in_numbers(variable, amount):
    """The effect of a buff in numbers, to be read before paying; empty for a buff without a number."""
    return f" {'Orders: ' if variable == '21121' else ''}{raised_by(variable, amount)}" if int(amount) else ""


def numbers_of_buffs():
    """The effect of each buff's first level, by its id."""
    return {first: in_numbers(variable, int(value)) for first, _, _, variable, value, *_ in read_lines("buffs")}


def add_buff(world, key, kind, name, line, variable, amount, minutes, picture, effect=0):
    world["PBuff"].add(key, PBUFF_NAME=name, PBUFF_DESC=line, PBUFF_TYPE=kind, PBUFF_ICON=f"Buff/{picture}", PBUFF_VAR1=variable, PBUFF_VALUE1=amount,
                       PBUF_MINUTE=minutes, PBUFF_AE_BUFF=effect)


WAR_EFFECTS = {"21105": ("PER_PATK", "PER_TATK"), "21103": ("PER_PDEF",), "21138": ("SPD",)}


def buffs(world):
    for first, kind, name, variable, value, step, ranks, minutes, picture, told in read_lines("buffs"):
        for rank in range(int(ranks)):
            key, amount = int(first) + rank, int(value) + rank * int(step)
            line = told + in_numbers(variable, amount)
            effect = 0
            if kind == "5":
                effect = 60_000 + key
                add_effect(world, effect, name, told, dict.fromkeys(WAR_EFFECTS[variable], amount))
            add_buff(world, key, kind, name, line, variable, amount, minutes, picture, effect)
    names = {21105: "Attack", 21111: "Lessons", 21113: "Taxes", 21116: "Food", 21120: "Call up", 21121: "Orders"}
    for place, (variable, name) in enumerate(names.items(), 1):
        world["PBuffVar"].add(place, PBUFFVAR_NAME=name, PBUFFVAR_VAR=variable)


def offices(world):
    for grade, (name, level, line) in enumerate(read_lines("offices"), 1):
        level = int(level)
        world["Stipend"].add(grade, STIPEND_NAME=name, STIPEND_DESC=line, STIPEND_GET=nice(curves.tax(level) * 1.5) if grade > 1 else 0, STIPEND_REQ_CASTLELV=level,
                             STIPEND_REQ_FAME=nice(curves.fame_for(level) * 1.5) if grade > 1 else 0, STIPEND_REQ_JUSTICE=nice(50 * (grade - 2) ** 3) if grade > 2 else 0)
    for tech, board, place, spent, asked, variable, first, step, picture, name, line in read_lines("privileges"):
        for rank in range(1, 6):
            key = int(tech) * 10 + rank
            amount = int(first) + int(step) * (rank - 1)
            before = int(spent) + rank - 1 if spent != "0" else 0
            text = f"{line} {raised_by(variable, amount)}"
            add_buff(world, 50_000 + key, 4, f"{name} L{rank}", text, variable, amount, 0, picture)
            world["StipendTech"].add(key, STPDT_NAME=f"{name} L{rank}", STPDT_DESC=text, STPDT_TYPE=board, STPDT_ICON=f"Privilege/{picture}", STPDT_CURLV=rank, STPDT_MAXLV=5,
                                     STPDT_BLD_POINT=before if board == "1" else 0, STPDT_BTL_POINT=before if board == "2" else 0,
                                     STPDT_REQ_SPAWN=int(asked) * 10 + 1 if asked != "0" else 0, STPDT_PBUF=50_000 + key, STPDT_IMAGE_POS=place)


def formations(world):
    """Ten families of formations with five ranks each; the drill yard opens one after another. Drills open better forms with three ranks."""
    for family, name, advanced, better, column, first, step, yard, line, better_line, teachers in read_lines("formations"):
        family, advanced, yard = int(family), int(advanced), int(yard)
        for rank in range(1, 6):
            amount = int(first) + int(step) * (rank - 1)
            add_formation(world, family + rank, name, line, column, amount, rank, 5, yard + 10 * (rank - 1))
        for rank in range(1, 4):
            amount = int(first) + int(step) * (rank + 4)
            drill = 1001 + family * 100 + 10 * rank
            add_formation(world, advanced + rank, better, better_line, column, amount, rank, 3, yard, drill)
            four = [PEOPLE[teacher]["id"] for teacher in teachers.split()]
            world["MosSpecialAbility"].add(
                drill, Mos_SPAbility_NAME=f"{better} L{rank}", Mos_SPAbility_Explanation=f"{better_line}{{N}}{gain(column, amount)}{{N}}Formation drill",
                Mos_SPAbility_Material_ITEM_1=60034 + rank, Mos_SPAbility_Material_ITEM_Count1=100 * rank, Mos_SPAbility_NationID=4, Mos_SPAbility_ReqCMD_Enhance=2 * rank,
                Mos_SPAbility_Release=1, Mos_SPAbility_ReqID=drill - 10 if rank > 1 else 0, Mos_SPAbility_Type=2, Mos_SPAbility_GroupID=family,
                **{f"Mos_SPAbility_Material_CMD_{n}": teacher for n, teacher in enumerate(four, 1)})


def stars(world):
    """Five stars that a formation can earn; each asks for a larger castle and more silver than the one before."""
    for rank in range(1, 6):
        world["StarEffect"].add(rank, STAR_EFFECT_CUR_LV=rank, STAR_EFFECT_MAX_LV=5, STAR_EFFECT_REQ_BLD_LV=12 * rank, STAR_EFFECT_REQ_UPG_SILVER=nice(500 * rank ** 3))


def add_formation(world, key, name, line, column, amount, rank, ranks, yard, drill=0):
    effect = 70_000 + key
    text = f"{line} {FIELDS[column]['name']} {figure(column, amount)}"
    add_effect(world, effect, f"{name} L{rank}", text, {column: amount}, kind=3)
    world["Formation"].add(key, FORM_NAME=f"{name} L{rank}", FORM_DESC=text, FORM_CUR_LV=rank, FORM_MAX_LV=ranks, FORM_REQ_LV=yard, FORM_ADD_AE_1=effect, FORM_REQ_MOSSPECIAL=drill)


def gain(column, amount):
    return f"<color=#3cc628><b>{FIELDS[column]['name']} {figure(column, amount)}</b></color>"


def drills(world):
    for number, (name, country, column, value, troops, teachers, item, count, line) in enumerate(read_lines("drills"), 1):
        targets = [troop["id"] for troop_name, troop in TROOPS.items() if troop_name in troops]
        four = [PEOPLE[teacher]["id"] for teacher in teachers.split()]
        effect = 80_000 + number
        add_effect(world, effect, name, line, {column: int(value)})
        world["MosSpecialAbility"].add(
            number, Mos_SPAbility_NAME=name, Mos_SPAbility_Explanation=f"{line}{{N}}{gain(column, int(value))}", Mos_SPAbility_Material_ITEM_1=item,
            Mos_SPAbility_Material_ITEM_Count1=count, Mos_SPAbility_NationID=country, Mos_SPAbility_ReqCMD_Enhance=3, Mos_SPAbility_Release=1, Mos_SPAbility_Type=1,
            Mos_SPAbility_Effect=effect, **{f"Mos_SPAbility_Material_CMD_{n}": teacher for n, teacher in enumerate(four, 1)},
            **{f"Mos_SPAbility_TargetMos{n}": troop for n, troop in enumerate(targets, 1)})


def badges(world):
    steps = [0, 2_000, 5_000, 12_000, 25_000, 50_000, 90_000, 150_000, 250_000, 400_000, 600_000, 900_000, 1_500_000, 3_000_000]
    for number, least in enumerate(steps, 1):
        most = steps[number] - 1 if number < len(steps) else 20_000_000
        world["Badge"].add(number, BG_RANK_MIN=least, BG_RANK_MAX=most, BG_RANK_ICON=f"BadgeIcon/BadgeIconbadge_{number}")
