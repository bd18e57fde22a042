/*
 * Runs the cut and swap tabs of the gem window. GemWindow keeps the selected gem and calls the two
 * Update methods when the selection, the items, the silver or the gold change. A cut is requested
 * straight from its button, whereas a swap is requested only after the player has answered a
 * question. The server replies with the EID of the resulting gem, which GemWindow.ShowWhatBecameOf
 * displays if the matching tab is still selected. The Onxxx methods supply texts and pictures:
 * their item parameters are table IDs, their gem parameters are EIDs.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>Cuts gems, which makes them better, and swaps them for other gems.</summary>
sealed class GemCutting : WindowCode<GemCutting>
{
    /// <summary>Shows the gem to cut on the left. After the cut the result appears on the right, and the left is empty.</summary>
    public static void Update_StrengthenGemInfo(PnxWindow window, long gem)
    {
        // If no item has this EID, item is null: the description replaces the material panel, ID 0
        // is bound and the button is disabled.
        var item = Player.MyNation?.GetItemByEID(gem);
        window.SetHidableControl<PnxGroup>("5362_GRP_ReqMaterial", item != null);
        window.SetHidableControl<PnxGroup>("5362_GRP_ReqMaterialDesc", item is null);
        UpdateContentsGroup(window, "5362_GRP_MaterialGem", item?.Index ?? 0, item?.ID ?? 0);
        UpdateContentsGroup(window, "5362_GRP_ReqMaterial", item?.Index ?? 0, item?.ID ?? 0);
        // Bound to GemJustCut instead of gem, because a finished cut empties the selection while
        // its result must stay visible. GemWindow sets it back to 0 when the player picks another
        // gem.
        UpdateContentsGroup(window, "5362_GRP_ReqMaterialDesc", _FIN_ITEM_EID, GemWindow.Instance.GemJustCut);
        foreach (var name in (string[])["5362_BOX_ResultItem", "5362_BOX_ResultItemGrade"])
        {
            if (window.GetControl(name) is { } box)
                Gui.UpdateContentsControl(box, _FIN_ITEM_EID, GemWindow.Instance.GemJustCut);
        }
        window.SetEnableControl<PnxButton>("5362_BTN_Manufacture", item != null);
    }

    static void ButtonClicked_5362_BTN_Manufacture(PnxButton button)
    {
        if (button.ParentWindow is not { } window || GemWindow.Instance.GemOnCloth is not { } gem)
            return;
        // The button is enabled for any selected gem, so the price is checked only here. Lacking
        // returns null if nothing is missing; otherwise the message names the material and no
        // request is sent.
        if (CSItemBasicInfo.Instance.GetCarvePrice(gem.ID).Lacking(Player) != null)
        {
            MsgSystem.OnMsg("NSYS_NOCARVE_MATERIAL", Data.GetCSVIntData("Item", "ITEM_CRV_MATRL", gem.ID));
            return;
        }
        Sounds.PlayOnce("Effect/UI2/e_upgrade");
        Smithy.Shine(window, "5362_BOX_EffectAni", Smithy.SecondsOfStrike);
        RequestCarvesJewel();
    }

    [DelayedCall("StrengthGemRequest")]
    static void RequestCarvesJewel()
    {
        // Reads the selection again, so nothing is sent if the gem has left the player's items.
        if (GemWindow.Instance.GemOnCloth is { } gem)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CARVES_JEWEL_PAR2, gem.ID, gem.Index);
    }

    [OnCommand(PCCOMMAND_GC_COMPE_CARVEING_PAR1)]
    static void OnReceive_Jewel_CompeCarveing(long gem)
    {
        // Ends the strike light that the button started, before the light of the result begins.
        FindControl<PnxAniBox>(GemWindow.Path, "5362_BOX_EffectAni")?.StopBoxAni();
        GemWindow.Instance.ShowWhatBecameOf(gem, GemWindow.CutTab, "5362_BOX_EffectAniCom", "5362_LBL_ResultSuccessful");
    }

    /// <summary>Shows the result of a cut, without the light effect.</summary>
    [DelayedCall("StrengthenGemComAniEffect")]
    static void ShowCutGem(long itemEID) => GemWindow.Instance.ShowGemResult(itemEID, GemWindow.CutTab, "5362_BOX_EffectAniCom");

    public static void Update_5362_GRP_ChangeGem(PnxWindow window, long gem)
    {
        UpdateContentsGroup(window, "5362_GRP_ChangeGem", _FIN_ITEM_EID, gem);
        // Unlike the cut button, this one is disabled when the gold is too little, and also when
        // no gem is found.
        window.SetEnableControl<PnxButton>("5362_BTN_Change",
            Player.MyNation?.GetItemByEID(gem) is { } item && Goods.Gold(GoldForSwap(item.ID)).Lacking(Player) is null);
    }

    /// <summary>Asks first, because the new gem is random and the old one is lost.</summary>
    static void ButtonClicked_5362_BTN_Change()
    {
        // The EID travels with the question and comes back to RequestChangeJewel, so the answer
        // concerns the gem that was named even if the selection has changed meanwhile.
        if (GemWindow.Instance.GemOnCloth is { } gem)
            MsgSystem.Ask("SYS_SWAP_GEM", [gem.EID], BagSale.NamesOf([gem]), GoodsText.OfPurse(GoldForSwap(gem.ID)));
    }

    [DialogAnswer("SYS_SWAP_GEM")]
    static void RequestChangeJewel(long eid)
    {
        // The gem may be gone by the time the player answers; then nothing is sent.
        if (Player.MyNation?.GetItemByEID(eid) is { } gem)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CHANGE_JEWEL_PAR2, gem.ID, gem.Index);
    }

    [OnCommand(PCCOMMAND_GC_COMPE_CHANGE_JEWEL_PAR1)]
    static void OnReceive_Jewel_ChangeGem(long gem) =>
        GemWindow.Instance.ShowWhatBecameOf(gem, GemWindow.SwapTab, "5362_BOX_ChangeEffectAniCom", "5362_LBL_ChangeSuccessful");

    /// <summary>Shows the result of a swap, without the light effect.</summary>
    [DelayedCall("ChangeGemComAniEffect")]
    static void ShowSwappedGem(long itemEID) => GemWindow.Instance.ShowGemResult(itemEID, GemWindow.SwapTab, "5362_BOX_ChangeEffectAniCom");

    static ControlContent Onxxx_5362_BOX_ReqPowder(long item) =>
        ItemValues.Onxxx_ItemID_BOX_ItemIconImg(Data.GetCSVIntData("Item", "ITEM_CRV_MATRL", item));

    static string Onxxx_5362_LBL_ReqPowder(long item) =>
        item < 1 ? "" : Data.GetKoreanName("Item", "ITEM_NAME", Data.GetCSVIntData("Item", "ITEM_CRV_MATRL", item)) ?? "";

    static string Onxxx_5362_LBL_ReqPowderConts(PnxLabel label, long item)
    {
        if (item < 1)
            return "0/0";
        var held = Player.CountOf(Data.GetCSVIntData("Item", "ITEM_CRV_MATRL", item));
        var needed = Data.GetCSVIntData("Item", "ITEM_CRV_COUNT", item);
        // Normal takes its colour from Focused if too little is held, otherwise from Active. With
        // 3 held and 5 needed it is Focused; with 5 of 5 it is Active.
        label.Style.Normal.TextColor = (held < needed ? label.Style.Focused : label.Style.Active).TextColor;
        return $"{CSUtils.GetString_Currency(held)}/{CSUtils.GetString_Currency(needed)}";
    }

    static string Onxxx_5362_LBL_ReqSilverConts(PnxLabel label, long item)
    {
        // Without an item the price is 0, which also puts the label back to the Active colour.
        var silver = item < 1 ? 0 : Data.GetCSVIntData("Item", "ITEM_CRV_REQ_SILVER", item);
        label.Style.Normal.TextColor = (Player.Amount(_FIN_PC_SILVER) < silver ? label.Style.Focused : label.Style.Active).TextColor;
        return CSUtils.GetString_Currency(silver);
    }

    /// <summary>The gem that the cut will produce.</summary>
    static string Onxxx_5362_LBL_CutBrings(PnxLabel label, long item) =>
        item > 0 && CSItemBasicInfo.Instance.GetCarvedGem(item) is > 0 and var better ? $"{Text(5362950)} {GemWindow.NameAndValue(label, better)}" : "";

    /// <summary>The gem that the last cut has produced, or what to do if there is none.</summary>
    static string? Onxxx_5362_LBL_CutHint(PnxLabel label, long gem) =>
        Player.GetItemByEID(gem) is { } made ? GemWindow.NameAndValue(label, made.ID) : Text(5362951);

    static string? Onxxx_5362_LBL_ChangeGemAbility(PnxLabel label, long gem) =>
        CSItemBasicInfo.Instance.GetStringOfitemAbility(label, gem, ItemDescType.EID_VALUE);

    /// <summary>How many different gems the swap can bring.</summary>
    static string? Onxxx_5362_LBL_SwapBrings(long gem) => Player.GetItemByEID(gem) is { } found
        ? $"{Text(5362952)} {CSItemBasicInfo.Instance.GetSwappedGems(found.ID).Count} {Text(5362953)}"
        : Text(5362954);

    static string? Onxxx_5362_BTN_Change(long gem) =>
        Player.GetItemByEID(gem) is { } found ? $"{Text(3900516)}    {GoldForSwap(found.ID)}" : Text(3900516);

    /// <summary>
    /// The price depends only on the two grades of the gem. The button's text, its enabling and the
    /// question all take it from here, so they agree.
    /// </summary>
    static long GoldForSwap(long item) => CSItemBasicInfo.Instance.GetChangeGemGold(
        Data.GetCSVIntData("Item", "ITEM_GRADE", item), Data.GetCSVIntData("Item", "ITEM_MYTH_GRADE", item));
}
