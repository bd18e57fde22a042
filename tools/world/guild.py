"""Guilds: levels, flags, duties, skills, the guild house with its jobs, and the rewards of contests and raids.

Owns GuildExp, GuildFlag, GuildMGrade, GuildSkill, GuildSkillExp, GuildTotalWar, GaBldgList, GaCastle, GaMine, GaCraft, GaLegacy, GWar,
GuildChaosPos, GAWCompensate, GARaidCompensate, RaidReward, RaidSummon, RaidRandomReward and RotationWeekEvent, and adds the buffs of
guild skills to PBuff. List: guild.
"""

import curves
from camp import add_buff, raised_by
from curves import nice
from people import PEOPLE
from tables import read_lines

TOP = 20
FLAGS = 24
SKILL_LEVELS = 10
SHARDS, MORALE, BARS, TOKEN, BRIGHT, STEEL = 60019, 60030, 60031, 60052, 60200, 60040
ITEM, MONEY = 2, 3
SILVER, VOUCHERS = 20, 10
QUARRY = 1.1  # silver that the quarry pays for food which costs 1 at the market
IRON_FOR_FOOD = 0.04  # iron for one food, as at the market
BY_PLACE, CALLED, LAST_BLOW = 0, 1, 2


def build(world):
    for line in read_lines("guild"):
        {"building": building, "duty": duty, "skill": skill, "thing": thing, "war": war}[line[0]](world, *line[1:])
    levels(world)
    for flag in range(1, FLAGS + 1):
        world["GuildFlag"].add(flag, GFG_IMG_PATH=f"flags/guild-{flag:02}", GFG_BUY_LV=max(1, flag - 7), GFG_REQ_GPOINT=0 if flag <= 8 else 100 * (flag - 8))
    chaos(world)
    raids(world)
    weeks(world)


def building(world, key, name, level, x, y, picture, line):
    world["GaBldgList"].add(key, GA_BLD_BASE_NAME=name, GA_BLD_BASE_DESC=line, GA_BLD_REQ_CASTLE_LV=level, GA_BLD_BASE_XPOS=x, GA_BLD_BASE_YPOS=y,
                            GA_BLD_SPR_1=f"GuildAgitBld/{picture}", GA_BLD_SPR_REQ_1=1)


def duty(world, key, name):
    world["GuildMGrade"].add(key, GLDMG_NAME=name)


def skill(world, first, effect, variable, step, picture, name, line):
    """A skill with ten levels. Each has a buff of its own, which members switch on for an hour."""
    for level in range(1, SKILL_LEVELS + 1):
        amount, buff = int(step) * level, int(effect) + level - 1
        text = f"{line} {raised_by(variable, amount)} for an hour"
        add_buff(world, buff, 2, f"{name} L{level}", text, variable, amount, 60, picture)
        world["GuildSkill"].add(int(first) + level - 1, GLDSKL_NAME=f"{name} L{level}", GLDSKL_DESC=text, GLDSKL_DIVID=first, GLDSKL_CURLV=level, GLDSKL_MAXLV=SKILL_LEVELS,
                                GLDSKL_LV_VALUE=2 * level - 1, GLDSKL_COST_VALUE=nice(500 * level ** 2) if level > 1 else 0, GLDSKL_REQ_PRES=10 * level, GLDSKL_ICON=f"Buff/{picture}",
                                GLDSKL_PBUF=buff)


def thing(world, key, effect, name, sprite):
    world["GWar"].add(key, GWAR_OBJ_NAME=name, GWAR_OBJ_SPIPATH_I=sprite, GWAR_OBJ_USEBUF=effect)


def war(world, guild, count, place, name, banner, flag, realm, country, power, leader, portrait, members):
    world["GuildTotalWar"].add(guild, GTWAR_COUNT=count, GTWAR_RANK=place, GTWAR_G_NAME=name, GTWAR_G_FLAG_NAME=banner, GTWAR_G_FLAG_IMG=flag, GTWAR_G_SERVER=realm,
                               GTWAR_G_NAT=country, GTWAR_G_ALL_POWAR=power, GTWAR_G_LEADER_NAME=leader, GTWAR_G_LEADER_IMG=PEOPLE[portrait]["id"],
                               **{f"GTWAR_G_JOIN_USER_{n}": member for n, member in enumerate(members.split(), 1)})


def levels(world):
    """The first levels of a guild with thirty busy members take a few days, the last ones two
    months. The guild house opens in the first three weeks, even if only one member is busy."""
    places = {2: (3, 500), 3: (5, 2_500), 4: (8, 10_000)}  # for each place in a workplace: the level of the building and the member's experience that it needs
    for level in range(1, TOP + 1):
        asked, house = nice(2700 * level ** 2), nice(100 * level * (level + 1))
        world["GuildExp"].add(level, GLDEXP_EXP=asked, GLDEXP_COUNT=20 + 2 * level)
        world["GuildSkillExp"].add(level, GLDSKLE_EXP=asked // 10)
        world["GaCastle"].add(level, GA_CASTLE_REQEXP=house, GA_CASTLE_GETEXP=20 + 5 * level, GA_CASTLE_REQFOOD=nice(300 + 60 * level), GA_CASTLE_GETITEM=SHARDS, GA_CASTLE_GETITEM_COUNT=1 + level // 4)
        silver = curves.tax(10 + 5 * level)
        food = silver / QUARRY / curves.SILVER_FOR_FOOD
        jobs = {1: ("SILVER1", silver), 2: ("SILVER2", 2 * silver), 3: ("ITEM3", 3 * food * IRON_FOR_FOOD), 4: ("ITEM4", 4 * food * IRON_FOR_FOOD)}
        mine = {f"GA_MINE_{column}": nice(value) for column, value in jobs.values()} | {f"GA_MINE_REQFOOD{n}": nice(food * n) for n in jobs}
        world["GaMine"].add(level, GA_MINE_REQEXP=house, GA_MINE_GETEXP=10 + 3 * level, **mine, **needs("GA_MINE_REQ", places))
        world["GaCraft"].add(level, GA_CRAFT_REQEXP=house, GA_MNF_ITEM_GRADE=1 + level // 5, **needs("GA_DCP_REQ", places), **needs("GA_MNF_REQ", places))
        world["GaLegacy"].add(level, GA_LEGACY_REQEXP=house * 2)


def needs(columns, places):
    return {f"{columns}_{part}{n}": value for n, pair in places.items() for part, value in zip(("LV", "EXP"), pair)}


# x, y and size of the camps, as tools/art/feuds.py draws them. The first five have flags.
CAMPS = ((400, 268, 1.15), (140, 336, .9), (668, 356, .95), (336, 470, 1.05), (646, 560, 1.1), (930, 330, .9), (1000, 540, 1.1))
AROUND_FIRE = ((-46, 40), (48, 38), (0, 62), (-94, 10), (94, 10))


def chaos(world):
    """Where guild members stand in a feud: around the fires of the camps, which fill evenly. All three maps have their camps in the same places."""
    flagged, others = CAMPS[:5], CAMPS[5:]
    spots = [(x + a * size, y + b * size) for camps in (flagged, others) for a, b in AROUND_FIRE for x, y, size in camps]
    rows = dict(enumerate(spots, 1)) | {101 + n: (x, y) for n, (x, y, _) in enumerate(flagged)}
    for key, (x, y) in rows.items():
        world["GuildChaosPos"].add(key, **{f"GCPOS_POS_{axis}_{ground}": round(value) for ground in (1, 2, 3) for axis, value in (("X", x), ("Y", y))})


def gifts(columns, *things):
    """Cells for the things that a row pays, each given as (class, what, how much)."""
    return {f"{columns}_{part}_{n}": value for n, thing in enumerate(things, 1) for part, value in zip(("CLASS_TYPE", "DEATIL_TYPE", "COUNT"), thing)}


PLACES = ((1, 1, 10), (2, 3, 7), (4, 10, 5), (11, 30, 3), (31, 100, 2))  # from place, to place, how many times the smallest reward


STRENGTHS = (1, 50), (51, 100), (101, 999)                # levels of the enemies whom the raid bell calls; each range costs more and pays more


def raids(world):
    for place in range(1, 21):
        points = {f"GAW_GUILD_RANK_{guild}": nice(3000 / (place + 2) / (1 + (guild - 1) / 4)) for guild in range(1, 21)}
        world["GAWCompensate"].add(place, **points)
        world["GARaidCompensate"].add(place, GARAID_USER_RANK_1=nice(1000 / place), **{f"GARAID_GUILD_RANK_{guild}": nice(2000 / (place + 1) / guild ** 0.5) for guild in range(1, 21)})
    for key, (first, last, times) in enumerate(PLACES, 1):
        world["RaidReward"].add(key, RAIDREWARD_NAME=f"Place {first}", RAIDREWARD_RANK_FROM=first, RAIDREWARD_RANK_TO=last,
                                **gifts("RAIDREWARD", (MONEY, SILVER, 100_000 * times), (ITEM, SHARDS, 5 * times), (ITEM, MORALE, 3 * times)))
    for key, (low, high) in enumerate(STRENGTHS, 1):
        world["RaidSummon"].add(key, RAIDSUMMON_NAME=f"Level {low}", RAIDSUMMON_ENEMYLV_FROM=low, RAIDSUMMON_ENEMYLV_TO=high, RAIDSUMMON_SUMMONTEM_COUNT=key, RAIDSUMMON_ENTERITEM_COUNT=1)
    key = 0
    enemies = [(boss, 1, 999) for boss in (21031, 22031, 23031, 24031, 70021)] + [(boss, *strength) for boss in (30051, 30071) for strength in STRENGTHS]
    for boss, low, high in enemies:
        level = int(world["TroopsPosition"].rows[str(boss)]["TPOS_LV"]) if low == 1 else low + 24
        rare = (ITEM, STEEL, 1) if level >= 100 else (ITEM, BRIGHT, 1) if level >= 60 else (ITEM, SHARDS, 5)
        for kind, (first, last, times) in [(CALLED, (1, 1, 3)), (LAST_BLOW, (1, 1, 5))] + [(BY_PLACE, place) for place in PLACES]:
            key += 1
            things = ((MONEY, SILVER, nice(curves.tax(level) * times)), (ITEM, SHARDS, 2 * times), (ITEM, BARS, 3 * times), rare[:2] + (rare[2] * times,), (MONEY, VOUCHERS, 5 * times))
            world["RaidRandomReward"].add(
                key, RAIDRANDOM_REWARD_NAME=world.texts.rows[world["TroopsPosition"].rows[str(boss)]["TPOS_STRING"]]["STR_STRING_KR"], RAIDRANDOM_REWARD_RANK_TYPE=kind,
                RAIDRANDOM_REWARD_TPOS_ID=boss, RAIDRANDOM_REWARD_RANK_FROM=first, RAIDRANDOM_REWARD_RANK_TO=last, RAIDRANDOM_REWARD_ENEMYLV_FROM=low, RAIDRANDOM_REWARD_ENEMYLV_TO=high,
                **{f"RAIDRANDOM_REWARD_RATE_{n}": 100 if n < 4 else 30 for n in range(1, 6)}, **gifts("RAIDRANDOM_REWARD", *things))


def weeks(world):
    """Each week another contest rewards its best hundred players. The codes are those that the realm announces."""
    key = 0
    for code, item in (("DUEL", 53122), ("FEUD", BRIGHT), ("RAID", MORALE), ("FAME", SHARDS)):
        for first, last, times in PLACES:
            key += 1
            world["RotationWeekEvent"].add(key, RWE_ContentType=code, RWE_RankMin=first, RWE_RankMax=last, RWE_SilverMoney=15_000 * times, RWE_Item1Name=item, RWE_Item1Count=times,
                                           RWE_Item2Name=SHARDS if item != SHARDS else BARS, RWE_Item2Count=5 * times, RWE_Item3Name=0 if times < 5 else BRIGHT if item != BRIGHT else BARS, RWE_Item3Count=times if times > 4 else 0)
