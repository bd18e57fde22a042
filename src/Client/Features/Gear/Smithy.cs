using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What all windows of the smith share: durations, the price of a step, and the requests.</summary>
static class Smithy
{
    public const float SecondsOfStrike = 1.5f;
    public const float SecondsBetweenStrikes = 0.8f;

    public static void Ask(ItemComponent item, int inBag, int worn, params ReadOnlySpan<long> more)
    {
        var (command, whose, which) = Address(item, inBag, worn);
        CSGameConnector.Instance.Request(command, [whose, which, .. more]);
    }

    /// <summary>Sends the request as one serialized packet, as some commands require.</summary>
    public static void AskInOne(ItemComponent item, int inBag, int worn)
    {
        var (command, whose, which) = Address(item, inBag, worn);
        CSGameConnector.Instance.SendSerialized(command, whose, which);
    }

    public static void Shine(PnxWindow window, string light, float seconds)
    {
        if (window.GetControlByType<PnxAniBox>(light) is not { } box)
            return;
        box.StartBoxAni();
        box.DelayStopBoxAni(seconds);
    }

    /// <summary>The price of the next step, in silver.</summary>
    public static long PriceOfStep(ItemComponent item) => CSItemBasicInfo.Instance.GetStrengthItemSilverValue(
        CSVDataParser.Instance.GetCSVIntData("Item", "ITEM_GRADE", item.ID), item.GetCount(ENUMLIST._FIN_ITEM_CUR_ENCHANT));

    /// <summary>Requests identify gear in the bag by its place, and worn gear by its commander and type.</summary>
    static (int Command, long Whose, long Which) Address(ItemComponent item, int inBag, int worn) =>
        GUIManager.Player.Find_CmdIDbyItemEID_Me(item.EID) is > 0 and var wearer
            ? (worn, wearer, (long)CSItemBasicInfo.Instance.GetItemType(item.ID))
            : (inBag, item.ID, item.Index);
}
