/*
 * Fills the captions and values of the labels for a commander's abilities from one table. Both
 * handlers hand their label to CommanderValues.Of, which cuts the label's name down to a key and
 * returns the number of the caption's text with a function for the value. The caption handler uses
 * only the number; the value handler looks up the commander and applies the function to him. A new
 * value therefore needs an entry in the table and its label names in the handlers' lists.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>What a commander and the troops are worth in battle, each value beside its name.</summary>
public sealed partial class GUIManager
{
    [Serves(
        "5554_LBL_BasicAbilityLbl", "5554_LBL_TrickLbl", "5554_LBL_Speed", "5554_LBL_Hit", "5554_LBL_Defense", "5554_LBL_Fatal", "5554_LBL_CFatal",
        "5554_LBL_Counterattack", "5554_LBL_CCounterattack", "5554_LBL_Recovery", "5554_LBL_DMG", "5554_LBL_ATK", "5554_LBL_DOD", "5554_LBL_DEF",
        "5554_LBL_DEFPER", "5554_LBL_PASS")]
    static string? Onxxx_5554_LBL_AttackLbl(PnxLabel label) => Text(CommanderValues.Of(label).Caption);

    /// <summary>
    /// Gives an empty text if no commander is found for the id, so the functions in the table
    /// needn't handle null.
    /// </summary>
    [Serves(
        "5554_LBL_TrickConts", "5554_LBL_SpeedConts", "5554_LBL_HitConts", "5554_LBL_DefenseConts", "5554_LBL_FatalConts", "5554_LBL_CFatalConts",
        "5554_LBL_CounterattackConts", "5554_LBL_CCounterattackConts", "5554_LBL_RecoveryConts", "5554_LBL_DMGConts", "5554_LBL_ATKConts",
        "5554_LBL_DODConts", "5554_LBL_DEFConts", "5554_LBL_DEFPERConts", "5554_LBL_PASSConts")]
    static string Onxxx_5554_LBL_AttackConts(PnxLabel label, long commander) =>
        Player.GetCommander(commander) is { } found ? CommanderValues.Of(label).Value(found) : "";
}

file static class CommanderValues
{
    /// <summary>
    /// The keys are the label names without prefix and ending, and must match them exactly,
    /// including case. BasicAbility has a caption only, so its function ignores the commander.
    /// </summary>
    static readonly Dictionary<string, (long Caption, Func<Commander, string> Value)> All = new()
    {
        ["BasicAbility"] = (3900854, _ => ""),
        ["Attack"] = (3900546, Plain(_FIN_CMD_STR)),
        ["Trick"] = (3900634, Plain(_FIN_CMD_INT)),
        ["Speed"] = (3900093, Plain(_FIN_MOS_SPD)),
        ["ATK"] = (3900855, Better(_FIN_MOS_PATK, _FIN_MOS_TATK)),
        ["DMG"] = (3900849, Better(_FIN_MOS_PDMG_COR, _FIN_MOS_TDMG_COR)),
        ["DEF"] = (3900857, Plain(_FIN_MOS_PDEF)),
        ["DEFPER"] = (3900858, commander => $"{commander.GetCount(_FIN_MOS_GRD)}%"),
        ["Hit"] = (3900852, Chance(_FIN_CMD_HIT)),
        ["DOD"] = (3900856, Chance(_FIN_MOS_PDOD)),
        ["Defense"] = (3900850, Chance(_FIN_MOS_TDOD)),
        ["Fatal"] = (3900851, Chance(_FIN_MOS_CRI)),
        ["CFatal"] = (3900847, Chance(_FIN_MOS_CCRI)),
        ["Counterattack"] = (3900848, Chance(_FIN_MOS_CATK)),
        ["CCounterattack"] = (3900846, Chance(_FIN_MOS_CCATK)),
        ["PASS"] = (3900859, Chance(_FIN_MOS_PPASS)),
        ["Recovery"] = (3900853, Chance(_FIN_MOS_CURE)),
    };

    /// <summary>By the name of the caption ("5554_LBL_Hit", "5554_LBL_AttackLbl") or of the value ("5554_LBL_HitConts").</summary>
    public static (long Caption, Func<Commander, string> Value) Of(PnxLabel label)
    {
        var name = label.Name["5554_LBL_".Length..];
        // Only the ending is cut: HitConts and Hit both give Hit, and AttackLbl gives Attack. A
        // name without an entry throws a KeyNotFoundException.
        return All[name.EndsWith("Conts", StringComparison.Ordinal) ? name[..^5] : name.EndsWith("Lbl", StringComparison.Ordinal) ? name[..^3] : name];
    }

    /// <summary>
    /// Reads the count when the label is filled, not when the table is built.
    /// </summary>
    static Func<Commander, string> Plain(long var) => commander => CSUtils.GetString_Currency(commander.GetCount(var));

    /// <summary>By arms or by ruse, whichever the troops are better at.</summary>
    static Func<Commander, string> Better(long arms, long ruse) =>
        commander => CSUtils.GetString_Currency(Math.Max(commander.GetCount(arms), commander.GetCount(ruse)));

    /// <summary>Chances are kept in thousandths.</summary>
    static Func<Commander, string> Chance(long var) => commander => $"{commander.GetCount(var) / 10}%";
}
