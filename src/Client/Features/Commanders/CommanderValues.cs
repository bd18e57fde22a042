using System.Globalization;
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.ItemPlusProperty;

namespace ZPGUIManager;

/// <summary>The battle values of a commander and his troops, with tooltips that tell where they come from.</summary>
sealed class CommanderValues : WindowCode<CommanderValues>
{
    [Serves(
        "5554_LBL_BasicAbilityLbl", "5554_LBL_TrickLbl", "5554_LBL_Speed", "5554_LBL_Hit", "5554_LBL_Defense", "5554_LBL_Fatal", "5554_LBL_CFatal",
        "5554_LBL_Counterattack", "5554_LBL_CCounterattack", "5554_LBL_Recovery", "5554_LBL_DMG", "5554_LBL_ATK", "5554_LBL_DOD", "5554_LBL_DEF",
        "5554_LBL_DEFPER", "5554_LBL_PASS")]
    static string? Onxxx_5554_LBL_AttackLbl(PnxLabel label, long commander) => CommanderValue.Of(label).Name(Player.GetCommander(commander));

    [Serves(CommanderValue.Controls)]
    static string Onxxx_5554_LBL_AttackConts(PnxLabel label, long commander) =>
        Player.GetCommander(commander) is { } found ? CommanderValue.Of(label).Shown(found) : "";

    [Serves(CommanderValue.Controls)]
    static string? Tip_5554_LBL_AttackConts(PnxLabel label, long commander) =>
        Player.GetCommander(commander) is { } found ? $"{CommanderValue.Meaning(label)}{{N}}{CommanderValue.Of(label).Reason(found)}" : null;
}

/// <summary>A value from a commander's record. If it has two sources, for arms and ruse, the higher one is used.</summary>
/// <param name="Caption">The text id of the value's name.</param>
/// <param name="Unit">Chances are stored in thousandths.</param>
file sealed record CommanderValue(long Caption, Unit Unit, params (long Var, long Learnt, ItemPlusProperty Gear)[] Sources)
{
    const long FromWithin = 5554920;
    const long Learnt = 5554921;
    const long FromGear = 5554922;

    public const string Controls = "5554_LBL_TrickConts 5554_LBL_SpeedConts 5554_LBL_HitConts 5554_LBL_DefenseConts 5554_LBL_FatalConts 5554_LBL_CFatalConts "
        + "5554_LBL_CounterattackConts 5554_LBL_CCounterattackConts 5554_LBL_RecoveryConts 5554_LBL_DMGConts 5554_LBL_ATKConts 5554_LBL_DODConts "
        + "5554_LBL_DEFConts 5554_LBL_DEFPERConts 5554_LBL_PASSConts";

    static readonly Dictionary<string, CommanderValue> All = new()
    {
        ["BasicAbility"] = new(3900854, Unit.Plain),
        ["Attack"] = new(3900633, Unit.Plain, (_FIN_CMD_STR, 0, ITEM_EQP_STR)),
        ["Trick"] = new(3900634, Unit.Plain, (_FIN_CMD_INT, 0, ITEM_EQP_INT)),
        ["Speed"] = new(3900093, Unit.Plain, (_FIN_MOS_SPD, 0, ITEM_EQP_SPD)),
        ["ATK"] = new(3900855, Unit.Plain, (_FIN_MOS_PATK, _ADD_MOS_PATK, ITEM_EQP_PATK), (_FIN_MOS_TATK, _ADD_MOS_TATK, ITEM_EQP_TATK)),
        ["DMG"] = new(3900849, Unit.Plain, (_FIN_MOS_PDMG_COR, 0, ITEM_EQP_PDMG_COR), (_FIN_MOS_TDMG_COR, 0, ITEM_EQP_TDMG_COR)),
        ["DEF"] = new(3900857, Unit.Plain, (_FIN_MOS_PDEF, _ADD_MOS_PDEF, ITEM_EQP_PDEF)),
        ["DEFPER"] = new(3900858, Unit.Plain, (_FIN_MOS_GRD, 0, ITEM_EQP_GRD)),
        ["Hit"] = new(3900852, Unit.Thousandth, (_FIN_CMD_HIT, 0, ITEM_EQP_HIT)),
        ["DOD"] = new(3900856, Unit.Thousandth, (_FIN_MOS_PDOD, 0, ITEM_EQP_PDOD)),
        ["Defense"] = new(3900850, Unit.Thousandth, (_FIN_MOS_TDOD, 0, ITEM_EQP_TDOD)),
        ["Fatal"] = new(3900851, Unit.Thousandth, (_FIN_MOS_CRI, 0, ITEM_EQP_CRI)),
        ["CFatal"] = new(3900847, Unit.Thousandth, (_FIN_MOS_CCRI, 0, 0)),
        ["Counterattack"] = new(3900848, Unit.Thousandth, (_FIN_MOS_CATK, 0, ITEM_EQP_CATK)),
        ["CCounterattack"] = new(3900846, Unit.Thousandth, (_FIN_MOS_CCATK, 0, 0)),
        ["PASS"] = new(3900859, Unit.Thousandth, (_FIN_MOS_PPASS, 0, 0)),
        ["Recovery"] = new(3900853, Unit.Thousandth, (_FIN_MOS_CURE, 0, ITEM_EQP_CURE)),
    };

    /// <summary>Finds the value by the name of its caption ("5554_LBL_Hit", "5554_LBL_AttackLbl") or of its number ("5554_LBL_HitConts").</summary>
    public static CommanderValue Of(PnxLabel label)
    {
        var name = label.Name["5554_LBL_".Length..];
        return All[name.EndsWith("Conts", StringComparison.Ordinal) ? name[..^5]
            : name.EndsWith("Lbl", StringComparison.Ordinal) ? name[..^3]
            : name];
    }

    /// <summary>The explanation of a value, which is also the tooltip of its caption.</summary>
    public static string? Meaning(PnxLabel value)
    {
        var caption = value.Name[..^"Conts".Length];
        return CSVDataParser.Instance.GetKoreanName("Description", "DESC_DETAIL", caption)
            ?? CSVDataParser.Instance.GetKoreanName("Description", "DESC_DETAIL", caption + "Lbl");
    }

    /// <summary>The value's name. With two sources, the name that gear and gems give to the higher one.</summary>
    public string? Name(Commander? commander) => commander is null || Sources.Length < 2 ? Text(Caption)
        : CSVDataParser.Instance.GetKoreanName("ItemPlusProperty", "IPP_KORNAME", (long)Highest(commander).Gear);

    public string Shown(Commander commander) => Sources.Length == 0 ? "" : Write(commander.GetCount(Highest(commander).Var));

    /// <summary>How much of the value is the commander's own, and how much growth and gear have added.</summary>
    public string? Reason(Commander commander)
    {
        if (Sources.Length == 0)
            return null;
        var (var, learntVar, property) = Highest(commander);
        var learnt = learntVar == 0 ? 0 : commander.GetCount(learntVar);
        var gear = commander.EquipedItems.SelectMany(item => GearValues.Of(CSVDataParser.Instance.Tables, item))
            .Where(one => one.Property == property).Sum(one => one.Value);
        return $"{Text(FromWithin)}  {WriteExactly(commander.GetCount(var) - learnt - gear)}" + More(Learnt, learnt) + More(FromGear, gear);
    }

    (long Var, long Learnt, ItemPlusProperty Gear) Highest(Commander commander) => Sources.MaxBy(one => commander.GetCount(one.Var));

    string More(long text, long amount) => amount == 0 ? "" : $"{{N}}{Text(text)}  {{C AAFAA0FF}}+{WriteExactly(amount)}{{C ?}}";

    string Write(long value) => Unit switch
    {
        Unit.Thousandth => $"{value / 10}%",
        _ => CSUtils.GetString_Currency(value),
    };

    /// <summary>Writes chances with one decimal.</summary>
    string WriteExactly(long value) => Unit == Unit.Thousandth ? string.Create(CultureInfo.InvariantCulture, $"{value / 10.0:0.#}%") : Write(value);

    static string? Text(long id) => StringManager.Instance.GetString_KR(id);
}

file enum Unit { Plain, Thousandth }
