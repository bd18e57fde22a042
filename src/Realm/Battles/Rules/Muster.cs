using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Creates fighters from the records of commanders, and the records of enemies from the tables.</summary>
sealed class Muster(BattleBook book)
{
    // The levels from which on an enemy has gear, and from which on he also has mastery.
    const long FirstLevelWithGear = 10;
    const long FirstLevelWithMastery = 60;

    readonly GameTables tables = book.Tables;
    readonly CommanderValues values = new(book);

    /// <summary>Whether a var tells if the computer can use one of the skills.</summary>
    public static bool IsTick(long var) => Array.Exists(SkillSlot.All, slot => slot.Ticked == var);

    /// <param name="more">The bonuses of the commander's side, for example those of the player.</param>
    /// <param name="drills">The permanent bonuses from drills of the commander's troops.</param>
    public Fighter Fighter(Record commander, BattleSide side, long place, Values? more = null, IEnumerable<EffectKind>? drills = null)
    {
        var own = new Values();
        foreach (var gift in values.Gifts(commander).Concat(drills ?? []))
            own.Add(gift.Values);
        foreach (var (field, var) in CommanderValues.Vars)
            own[field] = commander[var];
        own.AddShareOf(more ??= new());

        var known = SkillSlot.All.Where(slot => slot.IsOpenAt(tables, commander[_FIN_LV]))
            .Select(slot => (Skill: book.Skill(commander[slot.Skill]), IsTicked: commander[slot.Ticked] != 0))
            .Where(one => one.Skill is not null).ToList();
        var ticked = known.Where(one => one.IsTicked).ToList();
        List<BattleSkill> skills = [.. known.Select(one => one.Skill!)];
        var men = more[AE_Field.CAE_MAX_FORCE];
        return new Fighter(commander[_FIN_CMD_ID], side, place, commander[_FIN_CUR_FORCE] + men, commander[_FIN_MAX_FORCE] + men, own, skills)
        {
            Talent = commander[_FIN_TPSK_SP],
            PointsPerTurn = commander[_FIN_MAX_BACT],
            Shoots = CommanderRules.Shoots(tables, commander[_FIN_CUR_TMOS]),
            Favourites = [.. (ticked.Count > 0 ? ticked : known).Select(one => one.Skill!)],
        };
    }

    /// <summary>The records of the enemies at a position of "TroopsPosition", by their places there.</summary>
    /// <param name="grown">Their level; null for that of the table.</param>
    public SortedDictionary<long, Record> Enemies(long position, Func<long> nextId, long? grown = null)
    {
        var nation = Cell("TroopsPosition", "TPOS_NAT", position);
        // The first front is part of the introduction, so its enemies are weak.
        var level = grown ?? (nation == FrontRules.Ternholm ? 1 : Cell("TroopsPosition", "TPOS_LV", position));
        var enemies = new SortedDictionary<long, Record>();
        for (var place = 1; place <= BattlePlaces.LastHelper; place++)
        {
            if (Cell("TroopsPosition", $"TPOS_CORD_{place}", position) is > 0 and var origin)
                enemies[place] = Stranger(nextId(), origin, level, nation);
        }
        return enemies;
    }

    /// <summary>A commander without an owner. His values are those that his level usually gives, without a handbook and circles.</summary>
    public Record Stranger(long id, long origin, long level, long nation)
    {
        var stranger = values.New(id, origin, level);
        stranger[_FIN_CMD_NAT] = nation;
        foreach (var learned in (long[])[_ADD_MOS_PATK, _ADD_MOS_TATK, _ADD_MOS_PDEF, _ADD_MOS_TDEF])
            stranger[learned] = (level - 1) / 2 * GrowthPoint;
        foreach (var (skill, _, _) in SkillSlot.All)
            stranger[skill] += stranger[skill] > 0 ? Math.Min(4, level / 20) : 0;

        var gear = level < FirstLevelWithGear ? 0 : (long)Math.Round((level + 10) * (1.5 + level / 50.0));
        var worn = new Dictionary<ItemPlusProperty, long>
        {
            [ItemPlusProperty.ITEM_EQP_PATK] = gear, [ItemPlusProperty.ITEM_EQP_TATK] = gear,
            [ItemPlusProperty.ITEM_EQP_PDEF] = gear, [ItemPlusProperty.ITEM_EQP_TDEF] = gear,
        };
        if (level >= FirstLevelWithMastery)
        {
            worn[ItemPlusProperty.ITEM_EQP_MAX_FORCE] = 2 * (level + 10);
            stranger[_FIN_CMD_ENCHANT_LV] = Math.Min(10, level / 15);
        }
        values.Count(stranger, worn);
        stranger[_FIN_CUR_FORCE] = stranger[_FIN_MAX_FORCE];
        return stranger;
    }

    /// <summary>The increase of a value for one growth point.</summary>
    long GrowthPoint => Cell("Growth_Commander", "GROW_GET_PATK", 2);

    long Cell(string table, string column, long key) => Math.Max(0, tables.GetCSVIntData(table, column, key));
}
