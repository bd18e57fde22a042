"""How the game grows: what a castle earns, what a level costs, how strong an army is. All generators use these curves.

They assume an hour of play a day with 20 battles, and 15 tax rounds during the day. A level takes as long as it takes to win its fame.
Prices are shares of what the castle earns in that time, so silver and fame keep pace with each other.
"""

TOP_LEVEL = 150
BATTLES_A_DAY = 20
ORDERS = 30  # the most that come back by themselves
TAXES_A_DAY = 15

# The castle costs a third of the silver that is earned on the way to its next level, and half of the iron of a mine; each other building costs a fiftieth.
CASTLE_SHARE = 0.35
CASTLE_IRON_SHARE = 0.5
BUILDING_SHARE = 0.02

# While the castle costs no iron, the other buildings can cost more of it.
BUILDING_IRON_SHARE = 0.05

# Above these levels buildings cost iron, and then the castle, too. Missions and mines bring iron from the first of them on.
IRON_FROM_LEVEL = 10
IRON_FOR_CASTLE_FROM_LEVEL = 50

SILVER_FOR_FOOD = 80  # the market's price, too


def nice(value):
    """Rounds a price down to two digits followed by zeros."""
    value = int(round(value))
    if value < 100:
        return value if value < 20 else value // 5 * 5
    step = 10 ** (len(str(value)) - 2)
    return value // step * step


def houses(level):
    """The number of houses that a castle of this level usually has."""
    return min(9, 1 + level // 2)


def people(level):
    return max(250, houses(level) * (245 + 5 * level))


def tax(level):
    """Silver of one tax round, if every building has the castle's level."""
    return 15 * people(level) * (100 + level) // 100


def silver_a_day(level):
    return TAXES_A_DAY * tax(level)


def battles_for(level):
    """How many battles at the level before win the fame for this one."""
    return 1 + level * level // 20


def fame_of_battle(level):
    return 10 + 2 * level


def fame_for(level):
    return nice(battles_for(level) * fame_of_battle(level - 1)) if level > 1 else 0


def days_for(level):
    return battles_for(level) / BATTLES_A_DAY


def silver_for(level, share):
    """A share of the silver earned on the way to this level, and in an hour and a half more, because the first levels take only minutes."""
    return nice(silver_a_day(level - 1) * (days_for(level) + 0.06) * share) if level > 1 else 0


def iron_an_hour(level):
    """Iron from one mine."""
    return 5 + level // 2


def iron_for(level, share, first=IRON_FROM_LEVEL):
    """A share of the iron from one mine on the way to this level; none up to the level "first"."""
    return nice(24 * iron_an_hour(level) * (days_for(level) / 2 + 0.1) * share) if level > first else 0


def build_seconds(level):
    """Seconds to build this level: minutes at first, three hours at level 100."""
    return min(86400, 10 * level * (1 + level // 10)) if level > 1 else 5


def experience_for(level, stars):
    """Experience from this level to the next: about as many battles as the castle needs, a little more with more
    stars. It is less at low levels, where missions raise the castle quickly and commanders have to keep up."""
    return nice(battles_for(level + 1) * experience_of_battle(level) * (0.5 + stars / 20) * min(1, 0.4 + level / 50))


def experience_of_battle(level):
    return 20 + 12 * level


# Armies. The battle uses the same formulas.

# How many commanders a player can place below these levels.
RANKS = ((4, 1), (11, 2), (21, 3), (41, 4), (61, 5), (71, 6), (101, 7), (999, 8))


def ranks(level):
    return next(count for top, count in RANKS if level < top)


def men(first, a_level, stars, level):
    """The number of soldiers that a commander leads."""
    return first + a_level * (level - 1) * (10 + stars) // 10


def value(base, level, points, each):
    """Attack or defence: that of the troops and the commander, grown with the level, and the growth points spent on it."""
    return base * (10 + level) // 10 + points * each


def power(soldiers, attack, defence, speed):
    return soldiers * (attack + defence) / 200 * speed / 100
