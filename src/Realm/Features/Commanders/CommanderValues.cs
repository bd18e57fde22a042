/*
 * Fills in the derived values of a commander's record. New copies the fixed facts from the tables
 * and then calls Count, which works out person, battle values, force, power and required
 * experience. Count starts from table cells and the born values, not from its own last results, so
 * it can run again after each change without adding a bonus twice. The caller passes the sum of
 * the gear, as Sum builds it, while talent and handbook are looked up here through Gifts.
 */
using System.Collections.Frozen;
using Larkon.Shared;
using static Larkon.Shared.AE_Field;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Calculates the values of a commander from his troops, his person, his level, his growth and his gear.</summary>
sealed class CommanderValues(BattleBook book)
{
    readonly GameTables tables = book.Tables;

    /// <summary>
    /// The divisor for grades: each grade adds a tenth to the force gained by levels.
    /// </summary>
    const long Stars = 10;

    /// <summary>The values that are stored in the record of a commander. It has no vars for percentages and for values of a whole side.</summary>
    public static readonly FrozenDictionary<AE_Field, long> Vars = new Dictionary<AE_Field, long>
    {
        [CAE_PATK] = _FIN_MOS_PATK, [CAE_TATK] = _FIN_MOS_TATK, [CAE_PDEF] = _FIN_MOS_PDEF, [CAE_TDEF] = _FIN_MOS_TDEF,
        [CAE_HIT] = _FIN_CMD_HIT, [CAE_CRI] = _FIN_MOS_CRI, [CAE_CCRI] = _FIN_MOS_CCRI, [CAE_CATK] = _FIN_MOS_CATK, [CAE_CCATK] = _FIN_MOS_CCATK,
        [CAE_PDOD] = _FIN_MOS_PDOD, [CAE_TDOD] = _FIN_MOS_TDOD, [CAE_GRD] = _FIN_MOS_GRD, [CAE_SPD] = _FIN_MOS_SPD, [CAE_CURE] = _FIN_MOS_CURE,
        [CAE_PDMG_COR] = _FIN_MOS_PDMG_COR, [CAE_TDMG_COR] = _FIN_MOS_TDMG_COR, [CAE_PPASS] = _FIN_MOS_PPASS, [CAE_TPASS] = _FIN_MOS_TPASS,
        [CAE_CPPASS] = _FIN_MOS_CPPASS, [CAE_CTPASS] = _FIN_MOS_CTPASS,
    }.ToFrozenDictionary();

    /// <summary>
    /// These values start from the troops' row in the Mos table. The others in Vars start at 0 and
    /// come only from gear and effects.
    /// </summary>
    static readonly FrozenSet<AE_Field> OfTroops =
    [
        CAE_PATK, CAE_TATK, CAE_PDEF, CAE_TDEF, CAE_HIT, CAE_CRI, CAE_CATK, CAE_PDOD, CAE_TDOD, CAE_GRD, CAE_SPD, CAE_CURE,
    ];

    // Attack and defence depend on the troops and on the commander's person, and grow with his level.
    static readonly FrozenDictionary<AE_Field, (long Person, long Learned)> Trained = new Dictionary<AE_Field, (long, long)>
    {
        [CAE_PATK] = (_FIN_CMD_STR, _ADD_MOS_PATK), [CAE_TATK] = (_FIN_CMD_INT, _ADD_MOS_TATK),
        [CAE_PDEF] = (_FIN_CMD_WIL, _ADD_MOS_PDEF), [CAE_TDEF] = (_FIN_CMD_WIL, _ADD_MOS_TDEF),
    }.ToFrozenDictionary();

    /// <summary>
    /// Now is what Count writes, Born is what it starts from, and Column names the matching gear
    /// property.
    /// </summary>
    static readonly (long Now, long Born, string Column)[] Person =
        [(_FIN_CMD_STR, _ORD_CMD_STR, "STR"), (_FIN_CMD_INT, _ORD_CMD_INT, "INT"), (_FIN_CMD_WIL, _ORD_CMD_WIL, "WIL")];

    /// <summary>
    /// Read from the Commander table by origin, once, in New.
    /// </summary>
    static readonly (long Var, string Column)[] Facts =
    [
        (_ORD_CMD_STR, "CMD_STR"), (_ORD_CMD_INT, "CMD_INT"), (_ORD_CMD_WIL, "CMD_WIL"), (_FIN_MAX_BACT, "CMD_BACT"), (_FIN_CUR_TMOS, "CMD_CUR_TMOS"),
        (_FIN_TPSK_SP, "CMD_TPSK_SP"), (_FIN_TASK_CMD1, "CMD_GET_SKILL_1"), (_FIN_TASK_CMD2, "CMD_GET_SKILL_2"), (_FIN_CMD_GRADE, "CMD_GRADE"),
        (_FIN_CMD_TYPE, "CMD_PORTRAIT_TYPE"),
    ];

    /// <summary>
    /// Read from the Mos table by the kind of troops, so the Facts must be in the record first.
    /// </summary>
    static readonly (long Var, string Column)[] TroopSkills =
        [(_FIN_TASK_BS, "MOS_TASK_BS"), (_FIN_TASK_MOS1, "MOS_TASK_1"), (_FIN_TASK_MOS2, "MOS_TASK_2")];

    static readonly long[] UsedInAutomaticPlay = [_FIN_TASK_ENT_BS, _FIN_TASK_ENT_MOS1, _FIN_TASK_ENT_MOS2, _FIN_TASK_ENT_CMD1, _FIN_TASK_ENT_CMD2];

    /// <summary>Creates a commander from the table, with complete troops.</summary>
    public Record New(long id, long origin, long level)
    {
        var commander = new Record
        {
            [_FIN_CMD_ID] = id, [_FIN_ORIGIN_ID] = origin, [_FIN_CMD_NAT] = GameConstants.CONST_PLAYERNATIONID, [_FIN_LV] = level,
        };
        foreach (var (var, column) in Facts)
            commander[var] = Cell("Commander", column, origin);
        foreach (var (var, column) in TroopSkills)
            commander[var] = Cell("Mos", column, commander[_FIN_CUR_TMOS]);
        foreach (var var in UsedInAutomaticPlay)
            commander[var] = 1;
        // Count must come before the next line, because it sets the greatest force. It only ever
        // lowers the current force, so a new commander has to be filled up by hand.
        Count(commander, FrozenDictionary<ItemPlusProperty, long>.Empty);
        commander[_FIN_CUR_FORCE] = commander[_FIN_MAX_FORCE];
        return commander;
    }

    /// <param name="gear">The sum of what the commander's gear adds.</param>
    /// <param name="drills">The permanent bonuses of the commander's troops.</param>
    /// <param name="more">The number of additional soldiers that the player's buffs allow.</param>
    public void Count(Record commander, IReadOnlyDictionary<ItemPlusProperty, long> gear, IEnumerable<EffectKind>? drills = null, long more = 0)
    {
        var (level, grade, troops) = (commander[_FIN_LV], commander[_FIN_CMD_GRADE], commander[_FIN_CUR_TMOS]);
        var (lessons, lesson) = (MasteryRules.Levels(commander), MasteryRules.Gain(tables, commander));
        // Strength, intellect and will have to be ready before the loop over Vars, which builds
        // attack and defence on them.
        foreach (var (now, born, column) in Person)
        {
            var learnt = now switch { _FIN_CMD_STR => lesson.Force, _FIN_CMD_INT => lesson.Wits, _ => lesson.Will };
            commander[now] = commander[born] + lessons * learnt + Worn(gear, column);
        }

        List<EffectKind> gifts = [.. Gifts(commander), .. drills ?? []];
        foreach (var (field, var) in Vars)
        {
            // The name of the enum member is also the key to the data: CAE_PATK leads to the
            // column MOS_PATK and the gear property ITEM_EQP_PATK. Renaming a member breaks both
            // lookups.
            var column = field.ToString()["CAE_".Length..];
            var value = OfTroops.Contains(field) ? Cell("Mos", "MOS_" + column, troops) : 0;
            // Each level adds a tenth to troops and person together, but not to learned points,
            // gear or effects. With 100 from the troops, 50 strength, level 5 and 7 learned
            // points: 150 * 15 / 10 + 7 = 232.
            if (Trained.TryGetValue(field, out var trained))
                value = (value + commander[trained.Person]) * (10 + level) / 10 + commander[trained.Learned];
            commander[var] = value + Worn(gear, column) + gifts.Sum(gift => gift.Values[field]);
        }

        // Level 1 adds nothing to the commander's own force. With a MOS_FORCE of 20, level 11 and
        // grade 5, the levels add 20 * 10 * 15 / 10 = 300.
        commander[_FIN_MAX_FORCE] = Cell("Commander", "CMD_MAX_FORCE", commander[_FIN_ORIGIN_ID])
            + Cell("Mos", "MOS_FORCE", troops) * (level - 1) * (Stars + grade) / Stars
            + Worn(gear, "MAX_FORCE") + gifts.Sum(gift => gift.Values[CAE_MAX_FORCE]) + more;
        // If the greatest force shrinks, for example without a piece of gear, the surplus soldiers
        // are lost. If it grows, the current force stays.
        commander[_FIN_CUR_FORCE] = Math.Min(commander[_FIN_CUR_FORCE], commander[_FIN_MAX_FORCE]);
        // Uses the values just stored, so it has to follow the loop. Only the better of the two
        // attacks counts.
        commander[_FIN_ATTACK_POWER] = CommanderRules.Power(
            commander[_FIN_MAX_FORCE], Math.Max(commander[_FIN_MOS_PATK], commander[_FIN_MOS_TATK]), commander[_FIN_MOS_PDEF], commander[_FIN_MOS_SPD]);
        // Each grade has its own column of required experience, with a row for each level.
        commander[_FIN_REQ_EXP] = Cell("Exp", $"EXP_REQ_{grade}", level);
    }

    /// <summary>The sum of what gear adds.</summary>
    public IReadOnlyDictionary<ItemPlusProperty, long> Sum(IEnumerable<Record> gear)
    {
        var sum = new Dictionary<ItemPlusProperty, long>();
        foreach (var (property, value, _) in gear.SelectMany(item => GearValues.Of(tables, item)))
            sum[property] = sum.GetValueOrDefault(property) + value;
        return sum;
    }

    /// <summary>The effects of a commander's talent and of his handbook.</summary>
    public IEnumerable<EffectKind> Gifts(Record commander) =>
        ((EffectKind?[])[book.Talent(commander[_FIN_TPSK_SP]), book.Talent(commander[_FIN_CMD_SP2])]).OfType<EffectKind>();

    /// <summary>
    /// A negative cell counts as 0, so table data can't lower a value.
    /// </summary>
    long Cell(string table, string column, long key) => Math.Max(0, tables.GetCSVIntData(table, column, key));

    /// <summary>
    /// A column without a gear property of that name gives 0, so Count can ask for each of its
    /// values.
    /// </summary>
    static long Worn(IReadOnlyDictionary<ItemPlusProperty, long> gear, string column) =>
        Enum.TryParse<ItemPlusProperty>("ITEM_EQP_" + column, out var property) ? gear.GetValueOrDefault(property) : 0;
}
