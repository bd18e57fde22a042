/*
 * Shows the two extras of the gear laid in the smithy and turns clicks on their buttons into
 * requests. A redraw and a reset each take two stages: the click handler asks a question that
 * carries the item's EID, and the handler of the answer finds the item again by that EID and sends
 * the request through Smithy. The server's answers then update the layer and show messages. All
 * ties each button name to its extra, so one handler can serve four buttons and work out from the
 * name which extra and which change is meant. Taking gear off needs no question.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The two extras of the selected gear in the smithy, which can be drawn again for gold. Also undoes all steps, and takes the gear off.</summary>
sealed class GearExtras : WindowCode<GearExtras>
{
    /// <summary>
    /// Number completes the name of the "none" label and is sent to the server. The button names
    /// are the keys for ExtraOf, so they must match the controls and the Serves attributes below.
    /// </summary>
    public static readonly GearExtra[] All =
    [
        new(1, _FIN_ITEM_PLUS_TYPE1, _FIN_ITEM_PLUS_MOUNT1, "5366_BTN_StrengthenEffects", "5366_BTN_StrengthenEffectsValue"),
        new(2, _FIN_ITEM_PLUS_TYPE2, _FIN_ITEM_PLUS_MOUNT2, "5366_BTN_StrengthenEffects2", "5366_BTN_StrengthenEffectsValue2"),
    ];

    /// <summary>
    /// Must run again whenever IsAutoStrengthen changes, as the toggle's handler does, because the
    /// buttons are disabled during a series.
    /// </summary>
    public static void ShowExtras(PnxWindow window, ItemComponent item)
    {
        var isFree = !StrengthenGearWindow.Instance.IsRequestStrengthen && !GearStrengthening.Instance.IsAutoStrengthen;
        foreach (var extra in All)
        {
            var kind = (ItemPlusProperty)item.GetCount(extra.Kind);
            // A count below ITEM_EQP_PATK means that this extra is missing: the label appears and
            // both buttons are hidden.
            var exists = kind >= ItemPlusProperty.ITEM_EQP_PATK;
            window.SetHidableControl<PnxLabel>($"5366_LBL_NoneItemOption{extra.Number}", !exists);
            // OfType skips a button that the window doesn't have.
            foreach (var button in new[] { extra.KindButton, extra.ValueButton }.Select(window.GetControlByType<PnxButton>).OfType<PnxButton>())
            {
                button.SetHidableControl(exists);
                Gui.UpdateContentsControl(button, _FIN_ITEM_EID, item.EID);
            }
            window.SetEnableControl<PnxButton>(extra.KindButton, exists && isFree);
            // A value that has reached the top of its range can't be drawn again, but the kind
            // still can. With a range up to 10, the value button works at 9 and is disabled at 10.
            window.SetEnableControl<PnxButton>(extra.ValueButton,
                exists && isFree && item.GetCount(extra.Value) < CSItemBasicInfo.Instance.GetPlusRange(item, kind).Most);
        }
    }

    [Serves("5366_BTN_StrengthenEffects2", "5366_BTN_StrengthenEffectsValue", "5366_BTN_StrengthenEffectsValue2")]
    static void ButtonClicked_5366_BTN_StrengthenEffects(PnxButton button)
    {
        if (StrengthenGearWindow.Instance.IsRequestStrengthen || StrengthenGearWindow.Get5366_BOX_Item(button.ParentWindow) is not { } item)
            return;
        var (extra, change) = (ExtraOf(button), ChangeBy(button));
        // The bracketed values come back as the parameters of RequestStrengthenEffect, so their
        // order must stay EID, number, change.
        MsgSystem.Ask("SYS_CHANGE_EXTRA", [item.EID, extra.Number, change],
            TextOf(item, extra, item.GetCount(extra.Value)), BagSale.NamesOf([item]),
            Text(change == ItemRules.OtherValue ? 5366964 : 5366963) ?? "", GoodsText.OfPurse(GoldFor(item, button)));
        FirstUseLessons.OpenTutorialItemOptionUI();
    }

    [DialogAnswer("SYS_CHANGE_EXTRA")]
    static void RequestStrengthenEffect(long eid, long number, long change)
    {
        // The item may be gone by the time the player answers; then nothing is sent.
        if (Player.GetItemByEID(0, eid) is { } item)
            Smithy.Ask(item, PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEM_PAR4, PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEMINCMD_PAR4, number, change);
    }

    [Serves("5366_BTN_StrengthenEffects2", "5366_BTN_StrengthenEffectsValue", "5366_BTN_StrengthenEffectsValue2")]
    static string Onxxx_5366_BTN_StrengthenEffects(PnxButton button) => StrengthenGearWindow.Get5366_BOX_Item(button.ParentWindow) is { } item
        ? $"{GoldFor(item, button)}"
        : "";

    /// <summary>
    /// The price depends on the item's grade and on whether kind or value is drawn, not on which of
    /// the two extras it is.
    /// </summary>
    static long GoldFor(ItemComponent item, PnxButton button) =>
        CSItemBasicInfo.Instance.GetReqGoldChangePlusEffect(Data.GetCSVIntData("Item", "ITEM_GRADE", item.ID), ChangeBy(button));

    /// <summary>Lists the possible results of the draw. All are equally likely.</summary>
    [Serves("5366_BTN_StrengthenEffects2", "5366_BTN_StrengthenEffectsValue", "5366_BTN_StrengthenEffectsValue2")]
    static string? Tip_5366_BTN_StrengthenEffects(PnxButton button)
    {
        if (StrengthenGearWindow.Get5366_BOX_Item(button.ParentWindow) is not { } item)
            return null;
        var (rules, extra) = (CSItemBasicInfo.Instance, ExtraOf(button));
        var now = (ItemPlusProperty)item.GetCount(extra.Kind);
        // Another value keeps the kind, so only the range of the present kind is listed. The
        // doubled braces put a literal {N} into the text, the same separator that Join uses below.
        if (ChangeBy(button) == ItemRules.OtherValue)
            return $"{Text(5366952)}{{N}}{rules.GetTextOfPlusRange(item, now)}";
        // Kinds that the gear already has are left out, including the one to be replaced. If its
        // type allows A, B, C and D and it has A and B, the tip lists C and D.
        var taken = All.Select(other => (ItemPlusProperty)item.GetCount(other.Kind)).ToList();
        var possible = ItemRules.GetPlusKinds(rules.GetItemType(item.ID)).Except(taken).Select(kind => rules.GetTextOfPlusRange(item, kind));
        return $"{Text(5366953)}{{N}}{string.Join("{N}", possible)}";
    }

    static string? Onxxx_5366_LBL_Str_ItemOptionName1(PnxLabel label, long item) =>
        CSItemBasicInfo.Instance.GetStringOfitemAbility(label, item, ItemDescType.EID_PLUSFIRST);

    static string? Onxxx_5366_LBL_Str_ItemOptionName2(PnxLabel label, long item) =>
        CSItemBasicInfo.Instance.GetStringOfitemAbility(label, item, ItemDescType.EID_PLUSSECOND);

    /// <summary>
    /// Also called by StepsUndone. The window is looked up by its path, because it may have been
    /// closed before the answer arrives.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_SUCCESS_INITPLUSEFFECT_ITEM_PAR1)]
    static void OnReceive_Update_5366_GRP_StrengthenGearLayer()
    {
        if (FindGUIWindow(StrengthenGearWindow.Path) is { } window)
            StrengthenGearWindow.Instance.Update_5366_GRP_StrengthenGearLayer(window);
    }

    [OnCommand(PCCOMMAND_GC_CHANGED_ITEM_PLUSEFFECT_PAR4)]
    static void TextMsgChangedItemOption(long beforeType, long beforeVal, long afterType, long afterVal)
    {
        // The nested Min gives the smallest of the four numbers, so one below 1 is enough to
        // suppress both sound and text: 3, 5, 3, 0 shows nothing.
        if (Math.Min(Math.Min(beforeType, beforeVal), Math.Min(afterType, afterVal)) < 1)
            return;
        Sounds.PlayOnce("Effect/UI2/e_upgrade_success");
        CSTextBoardManager.Instance.OnTextBoard(
            CSItemBasicInfo.Instance.GetTextItemOption((ItemPlusProperty)beforeType, beforeVal, (ItemPlusProperty)afterType, afterVal));
    }

    static string? Tip_5366_BTN_INITItem(PnxButton button) => DescriptionFromTable(button, Goods.Gold(ItemRules.GoldForReset));

    /// <summary>
    /// Asks before an item is reset. The question names the refund, and keeps the item's id, because another one may be selected when the player answers.
    /// </summary>
    static void ButtonClicked_5366_BTN_INITItem(PnxButton button)
    {
        if (StrengthenGearWindow.Get5366_BOX_Item(button.ParentWindow) is { } item && BagSale.IsImproved(item))
            MsgSystem.Ask("NSYS_INIT_ITEM_REINFORCE", [item.EID],
                WorkOn(item), BagSale.NamesOf([item]), GoodsText.OfPurse(ItemRules.GoldForReset),
                CSUtils.GetString_Currency(CSItemBasicInfo.Instance.GetSilverOfReset(item)));
    }

    [DialogAnswer("NSYS_INIT_ITEM_REINFORCE")]
    static void RequestInitStrengthenItem(long eid)
    {
        if (Player.GetItemByEID(0, eid) is { } item)
            Smithy.AskInOne(item, PCCOMMAND_CG_INITITEM_REINFORCE_PAR2, PCCOMMAND_CG_INITITEM_REINFORCE_INCMD_PAR2);
    }

    /// <summary>
    /// The layer is updated whatever the result; the message about the refund depends only on the
    /// silver.
    /// </summary>
    [OnCommand(PCCOMMAND_GC_RESULT_INIT_STRENGTH_PAR3)]
    static void StepsUndone(long isSuccess, long item, long silver)
    {
        OnReceive_Update_5366_GRP_StrengthenGearLayer();
        if (silver > 0)
            MsgSystem.OnMsg("TEXTBOX_INITENCHANT_RETURN", silver);
    }

    static void ButtonClicked_5366_BTN_UnEquipItem(PnxButton button)
    {
        // Gear that no commander wears gives no positive wearer, so no request is sent. Nor is one
        // sent while a strengthening step is under way.
        if (!StrengthenGearWindow.Instance.IsRequestStrengthen && StrengthenGearWindow.Get5366_BOX_Item(button.ParentWindow) is { } item
            && Player.Find_CmdIDbyItemEID_Me(item.EID) is > 0 and var wearer)
            CSGameConnector.Instance.RequestUnEquipItem(item.ID, wearer, 0);
    }

    /// <summary>What a reset undoes, and how much of the extras is lost with it.</summary>
    static string WorkOn(ItemComponent item)
    {
        // Three cases: no transcend level; a transcend level and strengthening steps; a transcend
        // level without steps.
        var work = Text(item.GetCount(_FIN_ITEM_TRANSCEND_LEVEL) == 0 ? 5366959 : item.GetCount(_FIN_ITEM_CUR_ENCHANT) > 0 ? 5366960 : 5366961) ?? "";
        // Extras that lose nothing are not named. If the first loses 4 and the second 0, the
        // result is the work, a comma and the text for 4.
        var lost = All.Where(extra => LostOf(item, extra) > 0).Select(extra => TextOf(item, extra, LostOf(item, extra)));
        return string.Join(", ", lost.Prepend(work));
    }

    /// <summary>
    /// The whole subtraction belongs to the second branch: a missing extra loses 0, and one that
    /// falls from 12 to 9 loses 3.
    /// </summary>
    static long LostOf(ItemComponent item, GearExtra extra) => item.GetCount(extra.Kind) < 1 ? 0
        : item.GetCount(extra.Value)
        - CSItemBasicInfo.Instance.GetPlusAfterReset(item, (ItemPlusProperty)item.GetCount(extra.Kind), item.GetCount(extra.Value));

    /// <summary>
    /// The value is passed separately from the item because callers show either the present value
    /// or only the lost part.
    /// </summary>
    static string TextOf(ItemComponent item, GearExtra extra, long value) =>
        CSItemBasicInfo.Instance.GetTextOfPlus((ItemPlusProperty)item.GetCount(extra.Kind), value);

    /// <summary>
    /// For a name that is not in All this returns null despite the exclamation mark, and the
    /// callers would throw. Add a new button to All and to the Serves attributes together.
    /// </summary>
    static GearExtra ExtraOf(PnxButton button) => Array.Find(All, extra => button.Name == extra.KindButton || button.Name == extra.ValueButton)!;

    static int ChangeBy(PnxButton button) => ExtraOf(button).KindButton == button.Name ? ItemRules.OtherKind : ItemRules.OtherValue;
}

/// <param name="KindButton">Draws another kind of extra.</param>
/// <param name="ValueButton">Draws another value for the same extra.</param>
sealed record GearExtra(int Number, long Kind, long Value, string KindButton, string ValueButton);
