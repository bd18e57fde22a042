using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Makes commanders experienced, with usual gear, mastery and complete troops.</summary>
sealed class Veterans(World world)
{
    /// <summary>The grade of usual gear from each level on.</summary>
    static readonly (long Level, long Grade)[] UsualGear = [(100, 50), (60, 40), (30, 30), (10, 20), (0, 10)];

    readonly List<TableRow> gear =
        [.. world.Tables.Rows("Item").Where(item => (ItemType)item.Number("ITEM_TYPE") is ItemType.ITEMTYPE_Weapon or ItemType.ITEMTYPE_Armor)];

    public void Prepare(Player lord, Record commander)
    {
        Dress(lord, commander);
        Teach(commander);
        world.Supply.Count(lord, commander);
        commander[_FIN_CUR_FORCE] = commander[_FIN_MAX_FORCE];
    }

    void Dress(Player lord, Record commander)
    {
        var level = commander[_FIN_LV];
        var grade = UsualGear.First(one => level >= one.Level).Grade;
        foreach (var kind in gear.Where(item => item.Number("ITEM_GRADE") == grade && item.Number("ITEM_REQ_UP_LV") <= level).GroupBy(item => item.Number("ITEM_TYPE")))
        {
            var piece = world.Supply.Item(lord, kind.MaxBy(item => item.Number("ITEM_REQ_UP_LV")).ID);
            lord.Bag.Remove(piece[_FIN_ITEM_EID]);
            piece[_FIN_ITEM_CUR_ENCHANT] = piece[_FIN_ITEM_ENCHANT_MAXCOUNT] / 2;
            lord.Gear[commander[_FIN_CMD_ID]][piece[_FIN_ITEM_EID]] = piece;
        }
    }

    /// <summary>Spends the growth points of all levels: half on the better attack, half on the defence against arms.</summary>
    static void Teach(Record commander)
    {
        const long gainOfPoint = 6;
        var level = commander[_FIN_LV];
        commander[_FIN_CMD_ENCHANT_LV] = Math.Min(6, level / 20);
        commander[commander[_FIN_MOS_PATK] >= commander[_FIN_MOS_TATK] ? _ADD_MOS_PATK : _ADD_MOS_TATK] = gainOfPoint * (level / 2);
        commander[_ADD_MOS_PDEF] = gainOfPoint * ((level - 1) / 2);
        commander[_FIN_GROW_POINT] = 0;
    }
}
