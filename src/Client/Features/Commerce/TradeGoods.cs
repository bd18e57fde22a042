using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Finds what an offer contains, by the id of the offer.</summary>
static class TradeGoods
{
    public static Trade? TradeOf(long trade) => TradeManager.Instance.FindTrade(trade);

    public static ItemComponent? ThingIn(long trade) => TradeManager.FindTradeItem(trade);

    /// <summary>How many pieces are sold together; 1 for items that can't be stacked.</summary>
    public static long PiecesIn(long trade) =>
        ThingIn(trade) is { } thing && CSItemBasicInfo.Instance.IsOverlapItemCounts(thing.ID) ? thing.GetCount(_FIN_ITEM_VAL) : 1;

    public static Commander? CommanderIn(long trade) => TradeManager.Instance.FindTradeCmd(trade);

    /// <summary>The id of the commander; 0 for none.</summary>
    public static long NumberIn(long trade) => CommanderIn(trade)?.CMDID ?? 0;

    public static long OriginIn(long trade) => CommanderIn(trade)?.OriginCMDID ?? 0;

    public static long CountryIn(long trade) => GUIManager.Data.GetCSVIntData("Commander2", "CMD_NATION", OriginIn(trade));

    public static Color NameColour(Commander? commander, Color ordinary) => commander?.GetVarValue(_FIN_CMD_TYPE) switch
    {
        CommanderType.Noble => CSItemBasicInfo.Instance.GetItemGradeColor(ItemGradeGlobalInfo.ItemGradeGI_Set),
        CommanderType.Peerless => CSItemBasicInfo.Instance.GetItemGradeColor(ItemGradeGlobalInfo.ItemGradeGI_Mix),
        _ => ordinary,
    };
}
