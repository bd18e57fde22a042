"""How the game grows: what a castle earns, what a level costs, how strong an army is. All generators count with these curves.

An hour of play a day has 20 battles; taxes come in all day, 15 rounds. A level takes as long as its fame takes to win; prices are shares of what the castle
earns in that time, so silver never runs far ahead of fame, nor behind it.
"""

TOP_LEVEL = 150
BATTLES_A_DAY = 20
ORDERS = 30  # that a rested army has
TAXES_A_DAY = 15

# The castle pays a third of what is earned on the way to its next level, and half of what a mine brings; each of the other
# buildings a fiftieth.
CASTLE_SHARE = 0.35
CASTLE_IRON_SHARE = 0.5
BUILDING_SHARE = 0.02

# As long as the castle takes no iron, the other buildings may take more of it.
BUILDING_IRON_SHARE = 0.05

# Above these levels buildings take iron, and then the castle, too. Missions bring some from the first one on, and so does a mine.
IRON_FROM_LEVEL = 10
IRON_FOR_CASTLE_FROM_LEVEL = 50

SILVER_FOR_FOOD = 80  # at the market, too


def nice(value):
    """A price that a person would write on a board: two figures, the rest noughts."""
    value = int(round(value))
    if value < 100:
        return value if value < 20 else value // 5 * 5
    step = 10 ** (len(str(value)) - 2)
    return value // step * step


def houses(level):
    """Houses that a castle of this level usually has."""
    return min(9, 1 + level // 2)


def people(level):
    return max(250, houses(level) * (245 + 5 * level))


def tax(level):
    """Silver of one tax round, with every building at the castle's level."""
    return 15 * people(level) * (100 + level) // 100


def silver_a_day(level):
    return TAXES_A_DAY * tax(level)


def battles_for(level):
    """Battles of the level before that win the fame for this one."""
    return 1 + level * level // 20


def fame_of_battle(level):
    return 10 + 2 * level


def fame_for(level):
    return nice(battles_for(level) * fame_of_battle(level - 1)) if level > 1 else 0


def days_for(level):
    return battles_for(level) / BATTLES_A_DAY


def silver_for(level, share):
    """A share of what comes in on the way to this level, and an hour and a half more: the first levels take minutes."""
    return nice(silver_a_day(level - 1) * (days_for(level) + 0.06) * share) if level > 1 else 0


def iron_an_hour(level):
    """What one mine brings."""
    return 5 + level // 2


def iron_for(level, share, first=IRON_FROM_LEVEL):
    """A share of what one mine brings on the way to this level, above the first one that takes none."""
    return nice(24 * iron_an_hour(level) * (days_for(level) / 2 + 0.1) * share) if level > first else 0


def build_seconds(level):
    """Minutes at first, a day at level 100."""
    return min(86400, 10 * level * (1 + level // 10)) if level > 1 else 5


def experience_for(level, stars):
    """Experience from this level to the next: about as many battles as the castle needs, a little more for better commanders. While
    missions lift the castle, too, commanders have to keep up with it."""
    return nice(battles_for(level + 1) * experience_of_battle(level) * (0.5 + stars / 20) * min(1, 0.4 + level / 50))


def experience_of_battle(level):
    return 20 + 12 * level


# Armies. The rules of the battle count the same way.

# Below these levels a lord can place so many commanders.
RANKS = ((4, 1), (11, 2), (21, 3), (41, 4), (61, 5), (71, 6), (101, 7), (999, 8))


def ranks(level):
    return next(count for top, count in RANKS if level < top)


def men(first, a_level, stars, level):
    """Men whom a commander leads."""
    return first + a_level * (level - 1) * (10 + stars) // 10


def value(base, level, points, each):
    """Attack or defence: what troops and the person behind them have, grown with the level, and growth points spent on it."""
    return base * (10 + level) // 10 + points * each


def power(soldiers, attack, defence, speed):
    return soldiers * (attack + defence) / 200 * speed / 100
