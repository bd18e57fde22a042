using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Values that texts ask for, such as "FUN[FUN_VAL_NAME_LIMIT]", and that are in no table.</summary>
static class TextValues
{
    const long PlaceOfDrill = GameConstants.TrainingBuildingID;
    const long MostTimes = 5;

    [TextFunction("FUN_VAL_NAME_LIMIT")]
    static long LongestName() => GlobalConfig.Instance.IsTessel ? GlobalVar.CONST_TESSEL_MAXINPUT : GlobalVar.CONST_DEFAULT_MAXINPUT;

    /// <summary>A large number in groups of three.</summary>
    [TextFunction("FUN_STR_AMOUNT:xxx")]
    static string Amount(long amount) => CSUtils.GetString_Currency(amount);

    [TextFunction("FUN_STR_TIME:xxx")]
    static string Duration(long seconds) => CSUtils.GetTimeStr(TimeSpan.FromSeconds(seconds));

    /// <summary>When the next day of the server begins, in the player's time zone.</summary>
    [TextFunction("FUN_STR_NEW_DAY")]
    static string HourOfNewDay() => CSUtils.Write(Player.CurSyncTime.Date.AddDays(1), "HH:mm");

    /// <summary>The day on which the server's next week begins, in the player's time zone. In the far west it is the evening before.</summary>
    [TextFunction("FUN_STR_NEW_WEEK")]
    static string DayOfNewWeek() => CSUtils.Write(NewWeek, "dddd");

    /// <summary>
    /// The hour at which the server's next week begins, in the player's time zone. It can differ from that of the next day when the clocks change.
    /// </summary>
    [TextFunction("FUN_STR_NEW_WEEK_HOUR")]
    static string HourOfNewWeek() => CSUtils.Write(NewWeek, "HH:mm");

    static DateTime NewWeek => Player.CurSyncTime.Date is var today ? today.AddDays(7 - ((int)today.DayOfWeek + 6) % 7) : default;

    /// <summary>How many commanders fight in a formation after the next step of the drill yard.</summary>
    [TextFunction("FUN_VAL_NEXT_DISPOSTION")]
    static long NextPlaces() => BuildingProperties.NextStep(BuildingProperties.DrillSteps, PlaceOfDrill).Gain;

    [TextFunction("FUN_VAL_REQLV_TRAININGBLD")]
    static long LevelOfNextPlaces() => BuildingProperties.NextStep(BuildingProperties.DrillSteps, PlaceOfDrill).Level;

    // What mastery has added to a commander's values.

    [TextFunction("FUN_VAL_CMD_MSTR")]
    static long ForceOfMaster(long commander) => Mastered(commander).Force;

    [TextFunction("FUN_VAL_CMD_MINT")]
    static long WitsOfMaster(long commander) => Mastered(commander).Wits;

    [TextFunction("FUN_VAL_CMD_MWIL")]
    static long WillOfMaster(long commander) => Mastered(commander).Will;

    /// <summary>How often a commander has got new troops.</summary>
    [TextFunction("FUN_STR_INITMOSCOUNT_CMDID")]
    static string TimesOfNewTroops(long commander) =>
        Player.GetCommander(commander)?.GetVarValue(_FIN_TASK_CMD3) switch { null => "", >= MostTimes => $"{MostTimes}+", var times => $"{times}" };

    /// <summary>How often a commander on sale has got new troops.</summary>
    [TextFunction("FUN_STR_INITMOSCOUNT_TRADID")]
    static string TimesOfNewTroopsInTrade(long trade) => TimesOfNewTroops(TradeGoods.NumberIn(trade));

    [TextFunction("FUN_STR_OPENSUPPORT_REQJUSTICE")]
    static string? LaurelsForPlace(long place) => Price(place, SupporterPayment.Justice);

    [TextFunction("FUN_STR_OPENSUPPORT_REQSILVERCHECK")]
    static string VouchersForPlace(long place) => Price(place, SupporterPayment.Vouchers) ?? "0";

    [TextFunction("FUN_STR_OPENSUPPORT_REQGOLD")]
    static string GoldForPlace(long place) => Price(place, SupporterPayment.Gold) ?? "0";

    [TextFunction("FUN_STR_AGITRESOURCE_TYPE:xxx")]
    public static string? GoodsOfGuildHouse(long kind) =>
        kind switch { 0 => Text(3900054), 1 => Text(3900187), 2 => Data.GetKoreanName("Item", "ITEM_NAME", CellarRules.Morale), _ => "" };

    /// <summary>An item in the colour of its grade.</summary>
    [TextFunction("FUN_STR_CASHITEM:xxx")]
    static string ColouredItem(long kind) =>
        $"{CSItemBasicInfo.Instance.GetStrItemColorToHex(kind)}{Data.GetKoreanName("Item", "ITEM_NAME", kind)}{{C F0DCBE}}";

    /// <summary>What an effect does. That of a raid depends on the side, that of a supporter on the commander in this battle.</summary>
    [TextFunction("FUN_STR_AEDESC_AEID")]
    static string? Effect(long side, long effect)
    {
        if (effect == CSBattleBuff.RaidBuff)
            return CSBuffBasicManager.Instance.GetStringNameOfRaidBuff(effect, side);
        if (effect is not (4001 or 4011 or 4021))
            return Data.GetKoreanName("AE_Commander", "CAE_DESC", effect);
        var place = 10 + (effect - 4001) / 10;
        return Player.GetCommander(SupporterAt((int)place)) is { } supporter
            ? CSBuffBasicManager.Instance.GetStringNameOfSupprotBuff(place, supporter)
            : null;
    }

    static long SupporterAt(int place)
    {
        var battle = CSBattleObjectMgr.Instance;
        var lord = battle.VarValue(_FIN_BTL_LEFT_AID);
        return lord < 1 ? 0 : battle.Battledata.Get_Supportor(Player.IsMe(lord) ? KXDirection.LEFT : KXDirection.RIGHT).GetCMD(place);
    }

    static (long Force, long Wits, long Will) Mastered(long commander)
    {
        if (Player.GetCommander(commander) is not { EnchantLevel: >= 1 and var level } master)
            return default;
        var (force, wits, will) = MasteryRules.Gain(Data.Tables, master);
        return (level * force, level * wits, level * will);
    }

    static string? Price(long place, SupporterPayment payment) =>
        SupporterPlaces.Cost(place, payment) is > 0 and var price ? CSUtils.GetString_Currency(price) : null;
}
