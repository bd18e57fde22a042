/*
 * Shows the material for tempering or renewing the item on the anvil of the smithy, and sends the
 * request. CanRevive decides between the two actions wherever they differ: caption, price, message
 * and command. A click locks the smithy through its IsRequestStrengthen flag and starts
 * ShowTempering on the smithy's window. The server's answer is stored in a field, which that
 * routine reads after its wait; then it shows the result, frees the smith and lets the next item
 * follow.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>Tempers gear, so that it can be strengthened further, and renews tempered gear. Shows the material for it.</summary>
sealed class TranscendGearWindow : WindowCode<TranscendGearWindow>
{
    const int MaterialPlaces = 4;
    /// <summary>
    /// Both ids are used twice: as the caption of the action and as the text of its successful
    /// result.
    /// </summary>
    const long RenewCaption = 3941057;
    const long TemperCaption = 3901114;

    /// <summary>The text id for what the server has done; null if it has refused.</summary>
    long? done;

    static string Path => GUIPath("GUI/StrengthenGearUI/5930_WIN_TranscendGear");

    /// <summary>Tells what the button does: it tempers gear, or renews it if it is already tempered.</summary>
    static string? Tip_5366_BTN_Transcend(PnxButton button) =>
        Text(StrengthenGearWindow.Get5366_BOX_Item(button.ParentWindow!) is { } item && CSItemBasicInfo.Instance.CanRevive(item) ? 3941072 : 3941071);

    static void ButtonClicked_5366_BTN_Transcend(PnxButton button)
    {
        if (!StrengthenGearWindow.Instance.IsRequestStrengthen && StrengthenGearWindow.Get5366_BOX_Item(button.ParentWindow) is { } item)
            Open_5930_WIN_TranscendGear(item.EID);
    }

    /// <summary>
    /// Opens the window or fills an open one again; RefreshTempering uses it for the latter. The
    /// window's key is the EID of the item.
    /// </summary>
    static void Open_5930_WIN_TranscendGear(long eid)
    {
        if (Player.GetItemByEID(0, eid) is not { } item || AddGUIObject(Path, _FIN_ITEM_EID, eid) is not { } window)
            return;
        for (var place = 1; place <= MaterialPlaces; place++)
        {
            // With a price of two goods, groups 1 and 2 are shown, 3 and 4 hidden.
            window.SetHidableControl<PnxGroup>($"5930_GRP_Material{place}", place <= PriceOfTempering(item).All.Length);
            // The place is passed as the name of the key and the EID as its value. The content
            // functions below get them as place and item.
            UpdateContentsGroup(window, $"5930_GRP_Material{place}", place, eid);
        }
        var caption = CaptionFor(item);
        window.GetControl("5930_LBL_Title")?.Text = caption;
        window.GetControl("5930_BTN_Transend")?.Text = caption;
    }

    static bool CanClick_5930_BTN_Transend(long eid) =>
        !StrengthenGearWindow.Instance.IsRequestStrengthen && Player.GetItemByEID(0, eid) is { } item && CanTemper(item);

    /// <summary>Updates the window when the gear or its material has changed, or the smith is free again.</summary>
    [OnRecordChanged(_FIN_ITEM_ID)]
    public static void RefreshTempering()
    {
        // Looks for an open window first, because the call below would otherwise open one whenever
        // an item changes.
        if (FindOpen(Path) is { } window)
            Open_5930_WIN_TranscendGear(window.VarKeyValue);
    }

    public static void Delete_5930_WIN_TranscendGear() => DeleteGUIObject(Path);

    void ButtonClicked_5930_BTN_Transend(PnxButton button)
    {
        if (Player.GetItemByEID(0, button.ParentWindow!.VarKeyValue) is not { } item)
            return;
        // Read once before the request, so that the message and the command belong to the same
        // action.
        var isAgain = CSItemBasicInfo.Instance.CanRevive(item);
        if (!CanTemper(item))
        {
            MsgSystem.OnMsg(isAgain ? "NSYS_ITEM_REVIVE_NOTENOUGH" : "NSYS_TRANSCEND_NOTENOUGH");
            return;
        }
        (StrengthenGearWindow.Instance.IsRequestStrengthen, done) = (true, null);
        // By now the smith is locked and the last answer cleared, so an old success can't be taken
        // for the new one. Of the two commands, Smithy chooses the second for worn gear.
        if (isAgain)
            Smithy.AskInOne(item, PCCOMMAND_CG_REVIVE_ITEM_PAR2, PCCOMMAND_CG_REVIVE_ITEM_INCMD_PAR2);
        else
            Smithy.AskInOne(item, PCCOMMAND_CG_TRANSCEND_ITEM_PAR2, PCCOMMAND_CG_TRANSCEND_ITEM_INCMD_PAR2);
        // The routine runs on the smithy's window, because it closes this one on success and still
        // has the result to show.
        if (FindOpen(StrengthenGearWindow.Path) is { } smithy)
            smithy.Run(ShowTempering(smithy));
    }

    /// <summary>
    /// A result of 1 is a success and stores the text to show. Other values store null, which
    /// ShowTempering treats as a refusal.
    /// </summary>
    [OnSerialized(PCCOMMAND_GC_ACK_TRANSCEND_ITEM_PAR2)]
    void UpdateTranscendItemResult(long result) => done = result == 1 ? TemperCaption : null;

    [OnSerialized(PCCOMMAND_GC_ACK_REVIVE_ITEM_PAR2)]
    void UpdateReviveItemResult(long result) => done = result == 1 ? RenewCaption : null;

    /// <summary>Waits for the answer of the server and shows the result. No other item can be selected until then.</summary>
    IEnumerable<Wait> ShowTempering(PnxWindow window)
    {
        const float secondsToRead = 0.8f;
        yield return UnderWay.Instance.UntilDone();
        // Without a success the effects are skipped and the tempering window stays open, but the
        // smith is still freed below.
        if (done is { } caption)
        {
            Delete_5930_WIN_TranscendGear();
            Sounds.PlayOnce("Effect/UI2/e_upgrade");
            Smithy.Shine(window, "5366_BOX_EffectAniT", Smithy.SecondsOfStrike);
            // Lasts as long as the light, so the result appears when the strike is over.
            yield return Wait.Seconds(Smithy.SecondsOfStrike);
            window.GetControl("5366_LBL_ResultTranscend")?.Text = Text(caption) ?? "";
            Sounds.PlayOnce("Effect/UI2/e_upgrade_success");
            StrengthenGearWindow.ShowResult(window, "5366_LBL_ResultTranscend", secondsToRead);
            Smithy.Shine(window, "5366_BOX_EffectAniCom", secondsToRead);
            // With another item waiting, the smith stays locked 0.8 seconds longer, 2.3 seconds in
            // all after the answer. Otherwise the player can go on at once while the label is
            // still visible.
            if (StrengthenGearWindow.Instance.HasNext)
                yield return Wait.Seconds(secondsToRead);
        }
        // Has to come before the two calls below: the buttons are enabled by this flag, and
        // LayNext can't lay an item while it is set.
        StrengthenGearWindow.Instance.IsRequestStrengthen = false;
        StrengthenGearWindow.Instance.Update5366_TXT_AllKind();
        StrengthenGearWindow.Instance.LayNext(window);
    }

    static string Onxxx_5930_LBL_TranscendName(PnxLabel label, long item) => ItemValues.Onxxx_ItemEID_LBL_ItemName(label, item);

    /// <summary>What tempering or renewing brings.</summary>
    static string? Onxxx_5930_LBL_TranscendGain(long item) =>
        Player.GetItemByEID(0, item) is { } found ? Text(CSItemBasicInfo.Instance.CanRevive(found) ? 5930951 : 5930950) : null;

    /// <summary>
    /// One function serves the four places and tells them apart by the place parameter. Goods that
    /// aren't items have no grade, so their background stays empty.
    /// </summary>
    [Serves("5930_BOX_MaterialGrade2..4")]
    static ControlContent Onxxx_5930_BOX_MaterialGrade1(long place, long item) =>
        Material(place, item) is { Kind: GoodKind.Thing, Id: var material }
            ? ItemValues.Onxxx_ItemID_BOX_ItemGradeImg(material)
            : ControlContent.Picture(null);

    [Serves("5930_BOX_Material2..4")]
    static ControlContent Onxxx_5930_BOX_Material1(long place, long item) => Material(place, item) switch
    {
        { Kind: GoodKind.Thing, Id: var material } => ItemValues.Onxxx_ItemID_BOX_ItemIconImg(material),
        { } => ControlContent.Picture("CompulsoryImg/Icon/Icon_64_Iron"),
        null => ControlContent.Picture(null),
    };

    [Serves("5930_BOX_Material2..4")]
    static void Over_5930_BOX_Material1(PnxControl picture, long place, long item)
    {
        // The tooltip is looked up by item id, so other goods get none.
        if (Material(place, item) is { Kind: GoodKind.Thing, Id: var material })
            ItemTooltips.OpenIDItemTooltip(picture, material);
    }

    /// <summary>How much of the material the player has, and how much is needed.</summary>
    [Serves("5930_LBL_MaterialCount2..4")]
    static string Onxxx_5930_LBL_MaterialCount1(PnxLabel label, long place, long item)
    {
        if (Material(place, item) is not { } material)
            return "";
        var held = material.HeldBy(Player);
        // Here the Active color means too little, unlike in the smithy's price label, where it
        // means enough.
        label.Style.Normal.TextColor = (held >= material.Amount ? label.Style.Hover : label.Style.Active).TextColor;
        return $"{CSUtils.GetString_Currency(held)}/{CSUtils.GetString_Currency(material.Amount)}";
    }

    /// <summary>The name of what can be done to the item: tempering or renewing.</summary>
    public static string CaptionFor(ItemComponent item) => Text(CSItemBasicInfo.Instance.CanRevive(item) ? RenewCaption : TemperCaption) ?? "";

    /// <summary>
    /// Lacking gives null when the player has everything, so both the state of the item and the
    /// material must be right.
    /// </summary>
    static bool CanTemper(ItemComponent item) =>
        (CSItemBasicInfo.Instance.CanRevive(item) || CSItemBasicInfo.Instance.CanTranscend(item)) && PriceOfTempering(item).Lacking(Player) is null;

    static Goods PriceOfTempering(ItemComponent item) => CSItemBasicInfo.Instance.CanRevive(item)
        ? CSItemBasicInfo.Instance.GetRevivePrice(item.ID)
        : CSItemBasicInfo.Instance.GetTranscendPrice(item.ID);

    /// <summary>
    /// Places count from 1 and the array from 0: place 2 is all[1]. With two goods, place 3 gives
    /// null, as does an item that no longer exists.
    /// </summary>
    static Good? Material(long place, long item)
    {
        if (Player.GetItemByEID(0, item) is not { } found)
            return null;
        var all = PriceOfTempering(found).All;
        return place >= 1 && place <= all.Length ? all[(int)place - 1] : null;
    }
}
