using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Makes the records of commanders and things that come to a lord, from the tables.</summary>
sealed class Supply(World world)
{
    // Values that a new commander takes from the row of the commander, and from that of the troops.
    static readonly (long Var, string Column)[] Person =
    [
        (ENUMLIST._FIN_CMD_STR, "CMD_STR"), (ENUMLIST._FIN_CMD_INT, "CMD_INT"), (ENUMLIST._FIN_CMD_WIL, "CMD_WIL"),
        (ENUMLIST._ORD_CMD_STR, "CMD_STR"), (ENUMLIST._ORD_CMD_INT, "CMD_INT"), (ENUMLIST._ORD_CMD_WIL, "CMD_WIL"),
        (ENUMLIST._FIN_MAX_BACT, "CMD_BACT"), (ENUMLIST._FIN_CUR_TMOS, "CMD_CUR_TMOS"), (ENUMLIST._FIN_TPSK_SP, "CMD_TPSK_SP"),
        (ENUMLIST._FIN_TASK_CMD1, "CMD_GET_SKILL_1"), (ENUMLIST._FIN_TASK_CMD2, "CMD_GET_SKILL_2"),
        (ENUMLIST._FIN_CMD_GRADE, "CMD_GRADE"),
    ];

    static readonly (long Var, string Column)[] Troops =
    [
        (ENUMLIST._FIN_TASK_BS, "MOS_TASK_BS"), (ENUMLIST._FIN_TASK_MOS1, "MOS_TASK_1"), (ENUMLIST._FIN_TASK_MOS2, "MOS_TASK_2"),
        (ENUMLIST._FIN_CMD_HIT, "MOS_HIT"), (ENUMLIST._FIN_MOS_CRI, "MOS_CRI"), (ENUMLIST._FIN_MOS_CATK, "MOS_CATK"),
        (ENUMLIST._FIN_MOS_PDOD, "MOS_PDOD"), (ENUMLIST._FIN_MOS_TDOD, "MOS_TDOD"), (ENUMLIST._FIN_MOS_GRD, "MOS_GRD"),
        (ENUMLIST._FIN_MOS_SPD, "MOS_SPD"), (ENUMLIST._FIN_MOS_CURE, "MOS_CURE"),
    ];

    // Attack and defence come from the troops and from the person who leads them.
    static readonly (long Var, string Column, long Person)[] Strengths =
    [
        (ENUMLIST._FIN_MOS_PATK, "MOS_PATK", ENUMLIST._FIN_CMD_STR), (ENUMLIST._FIN_MOS_PDEF, "MOS_PDEF", ENUMLIST._FIN_CMD_WIL),
        (ENUMLIST._FIN_MOS_TATK, "MOS_TATK", ENUMLIST._FIN_CMD_INT), (ENUMLIST._FIN_MOS_TDEF, "MOS_TDEF", ENUMLIST._FIN_CMD_WIL),
    ];

    /// <summary>A commander of the table enters the lord's service.</summary>
    public Record Commander(Player player, long origin, long level)
    {
        var id = world.State.NextId();
        var commander = player.Commanders[id] = new Record
        {
            [ENUMLIST._FIN_CMD_ID] = id,
            [ENUMLIST._FIN_ORIGIN_ID] = origin,
            [ENUMLIST._FIN_CMD_NAT] = GameConstants.CONST_PLAYERNATIONID,
            [ENUMLIST._FIN_LV] = level,
        };
        foreach (var (var, column) in Person)
            commander[var] = world.Cell("Commander", column, origin);
        var troops = commander[ENUMLIST._FIN_CUR_TMOS];
        foreach (var (var, column) in Troops)
            commander[var] = world.Cell("Mos", column, troops);
        foreach (var (var, column, person) in Strengths)
            commander[var] = world.Cell("Mos", column, troops) + commander[person] * (10 + level) / 10;

        var grade = commander[ENUMLIST._FIN_CMD_GRADE];
        var more = world.Cell("Mos", "MOS_FORCE", troops) * (level - 1) * (10 + grade) / 10;
        var men = world.Cell("Commander", "CMD_MAX_FORCE", origin) + more;
        var attack = Math.Max(commander[ENUMLIST._FIN_MOS_PATK], commander[ENUMLIST._FIN_MOS_TATK]);
        commander[ENUMLIST._FIN_MAX_FORCE] = commander[ENUMLIST._FIN_CUR_FORCE] = men;
        commander[ENUMLIST._FIN_ATTACK_POWER] = men * (attack + commander[ENUMLIST._FIN_MOS_PDEF]) / 200;
        commander[ENUMLIST._FIN_REQ_EXP] = world.Cell("Exp", $"EXP_REQ_{grade}", level);
        return commander;
    }

    public ItemType TypeOf(long item) => (ItemType)world.Cell("Item", "ITEM_TYPE", item);

    /// <summary>A thing goes into the first free place of the bag.</summary>
    public Record Item(Player player, long item, long count = 1)
    {
        var id = world.State.NextId();
        var taken = player.Bag.Values.Select(one => one[ENUMLIST._FIN_ITEM_INDEX]).ToHashSet();
        return player.Bag[id] = new Record
        {
            [ENUMLIST._FIN_ITEM_EID] = id,
            [ENUMLIST._FIN_ITEM_ID] = item,
            [ENUMLIST._FIN_ITEM_INDEX] = Enumerable.Range(0, taken.Count + 1).First(place => !taken.Contains(place)),
            [ENUMLIST._FIN_ITEM_VAL] = count,
            [ENUMLIST._FIN_ITEM_ENCHANT_MAXCOUNT] = world.Cell("Item", "ITEM_ABLE_ENCHANT", item),
        };
    }
}
