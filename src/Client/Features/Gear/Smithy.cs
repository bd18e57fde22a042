using Larkon.Client;

namespace ZPGUIManager;

/// <summary>How long the smith takes, what a step costs, and how she is asked.</summary>
static class Smithy
{
    public const float SecondsOfStrike = 1.5f;
    public const float SecondsBetweenStrikes = 0.8f;

    public static void Ask(ItemComponent item, int inBag, int worn, params ReadOnlySpan<long> more)
    {
        var (command, whose, which) = Address(item, inBag, worn);
        CSGameConnector.Instance.Request(command, [whose, which, .. more]);
    }

    /// <summary>Some requests come in one piece.</summary>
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

    /// <summary>How much silver the next step takes.</summary>
    public static long PriceOfStep(ItemComponent item) => CSItemBasicInfo.Instance.GetStrengthItemSilverValue(
        CSVDataParser.Instance.GetCSVIntData("Item", "ITEM_GRADE", item.ID), item.GetCount(ENUMLIST._FIN_ITEM_CUR_ENCHANT));

    /// <summary>Requests know gear of the bag by its place, and worn gear by whoever wears it.</summary>
    static (int Command, long Whose, long Which) Address(ItemComponent item, int inBag, int worn) =>
        GUIManager.Player.Find_CmdIDbyItemEID_Me(item.EID) is > 0 and var wearer
            ? (worn, wearer, (long)CSItemBasicInfo.Instance.GetItemType(item.ID))
            : (inBag, item.ID, item.Index);
}
