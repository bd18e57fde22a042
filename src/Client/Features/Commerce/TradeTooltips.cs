/*
 * Opens a tooltip when an offer in one of the trading post's lists is pointed at, and supplies its
 * contents. The offer's id is handed to the tooltip as its key, and the content methods look the
 * goods up again from that id through the TradeGoods helpers. They then leave the formatting to
 * the code that serves ordinary item and commander tooltips, so a change there shows here, too.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.TradeGoods;

namespace ZPGUIManager;

/// <summary>The tooltips of offers with an item (5344) or a commander (5345). The key is the id of the offer.</summary>
sealed class TradeTooltips : WindowCode<TradeTooltips>
{
    /// <summary>
    /// The list is asked for its own key name, so one method can serve lists of items, commanders
    /// and goods.
    /// </summary>
    [Serves("5576_TXT_CmdList", "5576_TXT_GoodsList")]
    static void Over_5576_TXT_ItemList(PnxTextureTable offers, long trade)
    {
        // An offer that can't be found gets no tooltip. The type of the offer picks the layout,
        // which matters for the goods list because its name doesn't tell.
        if (TradeOf(trade) is { } offer)
            Gui.AddTooltip(offers, GUIPath(offer is TradeItem ? "GUI/ToolTips/5344_TLT_TradeItemInfo" : "GUI/ToolTips/5345_TLT_TradeCmdInfo"),
                offers.IntKeyVarName, trade, new(20, 10));
    }

    /// <summary>
    /// ItemTooltips expects the EID of an item, not the id of an offer. If the offer holds no item,
    /// 0 is passed.
    /// </summary>
    static string? Onxxx_5344_LBL_Grade(PnxLabel label, long trade) => ItemTooltips.Onxxx_5371_LBL_Grade(label, ThingIn(trade)?.EID ?? 0);

    static string? Onxxx_5344_LBL_ReqLevel(PnxLabel label, long trade) => ItemTooltips.Onxxx_5371_LBL_ReqLevel(label, ThingIn(trade)?.EID ?? 0);

    static string Onxxx_5344_LBL_EnchantCount(PnxLabel label, long trade) =>
        ItemTooltips.Onxxx_5371_LBL_EnchantCount(label, ThingIn(trade)?.EID ?? 0);

    static string Onxxx_5344_LBL_AbilityDesc(PnxLabel label, long trade) => ItemTooltips.Onxxx_5371_LBL_AbilityDesc(label, ThingIn(trade)?.EID ?? 0);

    static string? Onxxx_5344_LBL_ItemDesc(PnxLabel label, long trade) => ItemTooltips.Onxxx_5371_LBL_ItemDesc(label, ThingIn(trade)?.EID ?? 0);

    static string? Onxxx_5344_LBL_ItemMosType(long trade) => ItemTooltips.Onxxx_5371_LBL_ItemMosType(ThingIn(trade)?.EID ?? 0);

    /// <summary>
    /// Shares the method of the list's rows, so that row and tooltip show the same flag.
    /// </summary>
    static ControlContent Onxxx_5345_PIC_CountryFlag(PnxControl picture, long trade) => TradeRows.Onxxx_5576_PIC_CmdCountry(picture, trade);

    static string? Onxxx_5345_LBL_CountryFlag(long trade) => PlayerValues.CountryName(CountryIn(trade));

    static string Onxxx_5345_LBL_DetailInGrade(PnxLabel label, long trade) => CommanderNames.Onxxx_CmdID_LBL_UniqueCmdGrade(label, NumberIn(trade));

    static string Onxxx_5345_LBL_DetailCmdName(PnxLabel label, long trade)
    {
        // The row in the list passes GoldColor here, so the same commander's name can differ in
        // colour between list and tooltip.
        label.Style.Normal.TextColor = NameColour(CommanderIn(trade), CSColors.OrangeColor);
        return CommanderNames.GetCommanderName(OriginIn(trade));
    }

    /// <summary>
    /// The keys of these rows come from the commander's origin id. The cells below therefore
    /// receive a set as their key, not an offer.
    /// </summary>
    static RowKeys Rows_5345_LST_CmdBufList(long trade) => CommanderTooltips.Rows_5364_LST_CmdBufList(OriginIn(trade));

    static string? Onxxx_5345_LST_CmdBufList0(long set) => CommanderTooltips.Onxxx_5374_LST_CmdBufList0(set);

    static ControlContent Onxxx_5345_PIC_DetailGeneral(long trade) => CommanderPictures.Portrait("CMD_PORTRAIT_FR", OriginIn(trade));

    static ControlContent Onxxx_5345_PIC_DetailInfantry(long trade) => CommanderPictures.Onxxx_CmdID_BOX_CmdMos(NumberIn(trade));

    /// <summary>
    /// Without a commander the value is null, which the interpolated string turns into an empty
    /// text instead of a 0.
    /// </summary>
    static string Onxxx_5345_LBL_StrValue(long trade) => $"{CommanderIn(trade)?.GetVarValue(_FIN_CMD_STR)}";

    static string Onxxx_5345_LBL_IntValue(long trade) => $"{CommanderIn(trade)?.GetVarValue(_FIN_CMD_INT)}";

    static string Onxxx_5345_LBL_WilValue(long trade) => $"{CommanderIn(trade)?.GetVarValue(_FIN_CMD_WIL)}";

    /// <summary>
    /// Level 12 gives "Lv 12". Without a commander only the prefix remains.
    /// </summary>
    static string Onxxx_5345_LBL_CmdLevel(long trade) => $"Lv {CommanderIn(trade)?.Level}";

    static ControlContent Onxxx_5345_BOX_DetailMastery(long trade) => ControlContent.Picture(CommanderPictures.MasteryPicture(CommanderIn(trade)));

    static ControlContent Onxxx_5345_BOX_DetailResol(long trade) => CommanderPictures.Onxxx_CmdID_BOX_Resol(NumberIn(trade));

    /// <summary>
    /// For one offer the label is the only argument that differs between these controls, so it has
    /// to be passed on.
    /// </summary>
    [Serves("5345_LBL_OwnSkillName_1", "5345_LBL_OwnSkillName_2", "5345_LBL_TroopsSkillName_1..3")]
    static string Onxxx_5345_LBL_DurationSkillName(PnxLabel label, long trade) =>
        SkillTooltips.Onxxx_5374_LBL_DurationSkillName(label, NumberIn(trade));

    static string? Onxxx_5345_LBL_SkillBookName(long trade) => CommanderNames.Onxxx_CmdID_LBL_SkillBook(NumberIn(trade));
}
