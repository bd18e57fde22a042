/*
 * Runs the two tabs that upgrade peerless gems and take gems apart. GemWindow passes the selected
 * gem's EID to the Update methods, which fill the panels and lists. Both kinds of work go from a
 * button to a question and from its answer to a request; the keys given to MsgSystem.Ask return as
 * the parameters of the DialogAnswer method. Throughout, gem is an EID and target is the table ID
 * of the gem to be made. An upgrade reply is shown through GemWindow.ShowWhatBecameOf, a reply
 * about taking apart only by a sound.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>Upgrades peerless gems, and takes gems apart. Both ask first.</summary>
sealed class GemRising : WindowCode<GemRising>
{
    public static void Update_5362_GRP_MythGradeGem(PnxWindow window, long gem)
    {
        UpdateContentsGroup(window, "5362_GRP_MythGradeMterial", _FIN_ITEM_EID, gem);
        if (window.GetControlByType<PnxTextureTable>("5362_TXT_MythGradeList") is not { } list)
            return;
        var kind = Player.MyNation?.GetItemByEID(gem)?.ID ?? 0;
        // Offers the gems of the same type that are one myth grade higher: a gem of grade 1 gets
        // the targets of grade 2. With no gem, or with grade 0, the list is empty.
        list.Fill(kind > 0 && Data.GetCSVIntData("Item", "ITEM_MYTH_GRADE", kind) is > 0 and var rise
            ? Data.GetList_MythGrade(CSItemBasicInfo.Instance.GetItemType(kind), rise + 1) ?? [] : [], gem);
    }

    static string? Onxxx_5362_LBL_MythSlotProperty(PnxLabel label, long gem) =>
        CSItemBasicInfo.Instance.GetStringOfitemAbility(label, gem, ItemDescType.EID_VALUE);

    static string? Onxxx_5362_LBL_MythSlotDesc(long gem) => gem < 1 ? Text(1186) : "";

    static string Onxxx_5362_LBL_MythDesc(PnxLabel label, long target) => GemWindow.NameAndValue(label, target);

    static ControlContent Onxxx_5520_BOX_MythReqItem_01(long gem, long target) =>
        ItemValues.Onxxx_ItemID_BOX_ItemIconImg(PartOfRise(gem, target, GoodKind.Thing).Id);

    static string Onxxx_5520_LBL_MythReqItem_01(PnxLabel label, long gem, long target) =>
        $"{Data.GetKoreanName("Item", "ITEM_NAME", PartOfRise(gem, target, GoodKind.Thing).Id)} {RisePart(label, gem, target, GoodKind.Thing)}";

    static ControlContent Onxxx_5520_BOX_MythReqItem_02() => ControlContent.Picture("CompulsoryImg/Icon/Icon_64_Silver");

    static string Onxxx_5520_LBL_MythReqItem_02(PnxLabel label, long gem, long target) => RisePart(label, gem, target, GoodKind.Amount);

    /// <summary>
    /// An unknown gem gives a default Good with ID and amount 0, which the callers show as no
    /// price. For a known gem the price must contain a good of the asked kind, because First throws
    /// if there is none.
    /// </summary>
    static Good PartOfRise(long gem, long target, GoodKind kind) => Player.GetItemByEID(gem) is { } found
        ? CSItemBasicInfo.Instance.GetRisePrice(found.ID, target).All.First(good => good.Kind == kind)
        : default;

    /// <summary>One part of the price, in another colour if the player has too little of it.</summary>
    static string RisePart(PnxLabel label, long gem, long target, GoodKind kind)
    {
        if (PartOfRise(gem, target, kind) is not { Amount: > 0 } part)
            return "";
        var held = part.HeldBy(Player);
        // Only the needed amount is written; the colour alone tells whether it is covered. If 20
        // are needed and 12 held, the label shows 20 in the colour of Focused.
        label.Style.Normal.TextColor = (held < part.Amount ? label.Style.Focused : label.Style.Active).TextColor;
        return CSUtils.GetString_Currency(part.Amount);
    }

    static string? Onxxx_5362_BTN_MythApply(PnxButton button, long gem, long target)
    {
        // Supplying the text also sets the button's state, because each target has its own price
        // and so needs its own check.
        button.Enabled = Player.MyNation?.GetItemByEID(gem) is { } found
            && CSItemBasicInfo.Instance.GetRisePrice(found.ID, target).Lacking(Player) is null;
        return Text(3900306);
    }

    static void ButtonClicked_5362_BTN_MythApply(long gem, long target)
    {
        if (Player.MyNation?.GetItemByEID(gem) is not { } found)
            return;
        var price = CSItemBasicInfo.Instance.GetRisePrice(found.ID, target);
        // ListOf names only things, so the silver is passed as a separate text. Gem and target are
        // both keys, since the answer needs to know which row was clicked.
        MsgSystem.Ask("NSYS_CRV_UPGRADE", [gem, target], BagSale.NamesOf([found]), ListOf(price), CSUtils.GetString_Currency(price[_FIN_PC_SILVER]),
            Data.GetKoreanName("Item", "ITEM_NAME", target) ?? "");
    }

    [DialogAnswer("NSYS_CRV_UPGRADE")]
    static void Request_Jewel_UpdateMyth(long gem, long target)
    {
        // Looks the gem up again, because it may have gone while the question was open. The
        // request needs its ID and index, not the EID.
        if (Player.MyNation?.GetItemByEID(gem) is { } found)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_UPGRADE_MYTHJEWEL_PAR3, found.ID, found.Index, target);
    }

    [OnCommand(PCCOMMAND_GC_ACK_UPGRADE_MYTHJEWEL_PAR1)]
    static void OnReceive_Jewel_UpdateMyth(long gem) =>
        GemWindow.Instance.ShowWhatBecameOf(gem, GemWindow.PeerlessTab, "5362_BOX_MythEffectAniCom", "5362_LBL_MythSuccessful");

    public static void Update_5362_GRP_DecomposeGem(PnxWindow window, long gem)
    {
        UpdateContentsGroup(window, "5362_GRP_DecomposeGem", _FIN_ITEM_EID, gem);
        // Refreshes the player's own stock of pieces, which doesn't depend on the selected gem and
        // therefore gets no key.
        UpdateContentsGroup(window, "5362_GRP_PieceItemList");
        foreach (var button in (string[])["5362_BTN_Decompose", "5362_BTN_DecomposeGold"])
            window.SetEnableControl<PnxButton>(button, gem > 0);
    }

    /// <summary>
    /// Lists the items in the bag that can come from gems, by EID.
    /// </summary>
    static RowKeys Rows_5362_TXT_PieceItemList() =>
        new([.. (Player.MyNation?.Items ?? []).Where(item => CSItemBasicInfo.Instance.IsMaterialFromGem(item.ID)).Select(item => item.EID)], _FIN_ITEM_EID);

    static ControlContent Onxxx_5362_BOX_SlotItem(long gem) => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(ItemValues.KindOfItem(gem));

    static ControlContent Onxxx_5362_BOX_SoltItemGrade(long gem) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(ItemValues.KindOfItem(gem));

    [Serves("5362_BOX_GainItem2")]
    static ControlContent Onxxx_5362_BOX_GainItem(PnxControl box, long gem) => ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(PieceIn(box, gem).Id);

    [Serves("5362_PIC_GainItem2")]
    static ControlContent Onxxx_5362_PIC_GainItem(PnxControl picture, long gem) =>
        PieceIn(picture, gem) is { Id: > 0 and var piece } ? ItemValues.Onxxx_ItemID_BOX_ItemIconImg(piece)
        : ControlContent.Picture(picture.Name.EndsWith('2') ? "CompulsoryImg/UI/Box_Lock_01" : null);

    [Serves("5362_LBL_GainItemNum2")]
    static string Onxxx_5362_LBL_GainItemNum(PnxControl label, long gem) =>
        PieceIn(label, gem) is { Amount: > 0 and var count } ? CSUtils.GetString_Currency(count) : "";

    [Serves("5362_PIC_GainItem2")]
    static void Over_5362_PIC_GainItem(PnxControl picture, long gem) => ItemTooltips.OpenIDItemTooltip(picture, PieceIn(picture, gem).Id);

    /// <summary>
    /// The last character of the control's name chooses the piece: a name ending in 2 gets the
    /// second, any other the first. If the gem yields fewer pieces, the result is a default Good
    /// with ID and amount 0, so the place looks empty. The preview always uses the way without
    /// gold; only the question computes the pieces for the way that was chosen.
    /// </summary>
    static Good PieceIn(PnxControl place, long gem) =>
        CSItemBasicInfo.Instance.GetPiecesOfGem(ItemValues.KindOfItem(gem), isCareful: false).All.ElementAtOrDefault(place.Name.EndsWith('2') ? 1 : 0);

    static string? Onxxx_5362_BTN_DecomposeGold(long gem) => ItemValues.KindOfItem(gem) is > 0 and var item
        ? $"{Text(5362007)}    {CSItemBasicInfo.Instance.GetReqGoldDecomposeJewel(item)}"
        : Text(5362007);

    /// <summary>
    /// Without a gem the tooltip describes a price of 0 gold.
    /// </summary>
    static string? Tip_5362_BTN_DecomposeGold(PnxButton button, long gem) =>
        DescriptionFromTable(button,
            Goods.Gold(ItemValues.KindOfItem(gem) is > 0 and var item ? CSItemBasicInfo.Instance.GetReqGoldDecomposeJewel(item) : 0));

    [Serves("5362_BTN_DecomposeGold")]
    static void ButtonClicked_5362_BTN_Decompose(PnxButton button)
    {
        if (button.ParentWindow is null || GemWindow.Instance.GemOnCloth is not { } gem)
            return;
        // Both buttons share this method, and the name tells them apart. The choice decides the
        // pieces, the question and the second key, 1 or 0, which reaches the server through
        // Request_Jewel_Decompose.
        var isCareful = button.Name == "5362_BTN_DecomposeGold";
        var (name, pieces) = (BagSale.NamesOf([gem]), ListOf(CSItemBasicInfo.Instance.GetPiecesOfGem(gem.ID, isCareful)));
        if (isCareful)
            MsgSystem.Ask("NSYS_JEWEL_DECOMPOSITION_SP", [gem.EID, 1],
                name, GoodsText.OfPurse(CSItemBasicInfo.Instance.GetReqGoldDecomposeJewel(gem.ID)), pieces);
        else
            MsgSystem.Ask("NSYS_JEWEL_DECOMPOSITION_NM", [gem.EID, 0], name, pieces);
    }

    /// <summary>
    /// One method answers both questions, as the second key already holds the difference. It sends
    /// the EID as it is, whereas cutting, swapping and upgrading send ID and index.
    /// </summary>
    [DialogAnswer("NSYS_JEWEL_DECOMPOSITION_NM")]
    [DialogAnswer("NSYS_JEWEL_DECOMPOSITION_SP")]
    static void Request_Jewel_Decompose(long gem, long isCareful) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_DECOMPOSE_JEWEL_PAR2, gem, isCareful);

    /// <summary>
    /// Needs no redrawing here, because GemWindow updates itself when item records change.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_ACK_DECOMPOSE_JEWEL_PAR1)]
    static void OnReceive_Jewel_Decompose() => Sounds.PlayOnce("Effect/UI2/e_upgrade_success");

    /// <summary>For example "Gem shards ×80, Bright shards ×1".</summary>
    static string ListOf(Goods things) => string.Join(", ", things.All.Where(good => good.Kind == GoodKind.Thing)
        .Select(good => $"{Data.GetKoreanName("Item", "ITEM_NAME", good.Id)} ×{CSUtils.GetString_Currency(good.Amount)}"));
}
