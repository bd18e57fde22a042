"""What windows look up: templates of widgets and tooltips, help for controls, banned words, and single settings.

Owns UI, ToolTipUI, Description, BanChat, BanID, ConfigVar, Calculation, StringMsg, SystemText, BldFortification and BldPostTown.
Lists: tooltips, help, banned.
"""

import curves
import items
from tables import read_lines

# Widgets by their folders. The gem mine has its windows, what is won there, and the names of troops; maps have the names of things.
WIDGETS = {"Mine": [f"g46_{n}" for n in range(1, 13) if n != 4] + ["s5_1", "s6_1"], "Map": ["s7_1"]}

SETTINGS = (
    ("Gwar_Buhwal_Count", 5, "-"), ("AGit_MakingExp_Legend", 50, "-"), ("AGit_MakingExp_Myth", 150, "-"),
    ("Jewel_Dun_Map", 0, "Mesh/Background/JewelDungeon/JewelDungeon01"), ("Jewel_Dun_GateMap", 0, "UI/Wdg/JEWEL_NAT_BG_001"),
)


def build(world):
    for folder, names in WIDGETS.items():
        for name in names:
            world["UI"].add(name, PATH=f"Widgets/{folder}/{name}")
    for template, controls in read_lines("tooltips"):
        for control in controls.split():
            world["ToolTipUI"].add(control, TST_TOOLTIP=template)
    for controls, text, *touched in read_lines("help"):
        row = len(world["Description"].rows) + 1
        said = world["Description"].say(row, 122, text)
        if touched:
            world.phone_texts.add(said, STR_STRING_KR=touched[0])
        for control in controls.split():
            world["Description"].add(control, DESC_DETAIL=said)
    banned = {where: words.split() for where, words in read_lines("banned")}
    for table, column, words in (("BanChat", "BANCHAT_NAME", banned["anywhere"]), ("BanID", "BANID_NAME", banned["anywhere"] + banned["names"])):
        for key, word in enumerate(words, 1):
            world[table].add(key, **{column: word})
    for name, value, text in SETTINGS:
        world["ConfigVar"].add(name, CF_PAR1=value, CF_DESC=text)
    for name, value in (("TaxesADay", curves.TAXES_A_DAY), ("BattlesADay", curves.BATTLES_A_DAY), ("TopLevel", curves.TOP_LEVEL), *items.CHANCES):
        world["Calculation"].add(name, CALC_VALUE=value)
    world["StringMsg"].add(1, STR_STRING_KR="Continue")
    world["SystemText"].add(1, STXT_STRING="Larkon")
    for level in range(1, 11):
        cost = curves.silver_for(10 * level, curves.BUILDING_SHARE)
        world["BldFortification"].add(level, BLD_FORT_REQ_SILVER=cost, BLD_FORT_GET_TIME=curves.build_seconds(10 * level), BLD_FORT_PDEF=5 * level, BLD_FORT_TDEF=5 * level)
        world["BldPostTown"].add(level, BLD_POST_REQ_SILVER=cost, BLD_POST_GET_TIME=curves.build_seconds(10 * level), BLD_POST_MAX_MERCHANT_GIVE=level, BLD_POST_MAX_MERCHANT_TAKE=level)
