/*
 * Asks before each action on the item selected in the stables or at the weavers, and sends the
 * request once the player agrees. A click handler reads the item through StablesWindow and calls
 * MsgSystem.Ask; the method whose DialogAnswer has the same key then gets the ids from the
 * bracketed list, in that order. The server's answers come back to the OnReceive methods, which
 * change the window only if the player hasn't selected another existing item since. A new question
 * therefore needs both its key here and a matching DialogAnswer.
 */
using Larkon.Client;
using static Larkon.Shared.ItemType;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>What the player can do with the selected mount or cape. Each action has a question first, because it can't be undone.</summary>
sealed class StablesDeeds : WindowCode<StablesDeeds>
{
    static void ButtonClicked_5705_BTN_Butchery(PnxButton button)
    {
        if (StablesWindow.ItemIn(button) is { ID: var kind } mount)
            MsgSystem.Ask(
                BagSale.IsImproved(mount) ? "GASYS_RANCH_BUTCHERY_STEPS_LOST" : "GASYS_RANCH_BUTCHERY", [mount.EID], kind, StablesWindow.LeftOf(kind).Amount);
    }

    static void ButtonClicked_5705_BTN_ButcheryGold(PnxButton button)
    {
        if (StablesWindow.ItemIn(button) is not { ID: var kind } mount)
            return;
        var gold = StableRules.PastureGold(Data.GetCSVIntData("Item", "ITEM_GRADE", kind));
        // Only the mount's id in brackets goes on to SendToBetterPasture. The amount is multiplied
        // by BetterPasture here because LeftOf gives the yield of the plain pasture.
        MsgSystem.Ask(
            BagSale.IsImproved(mount) ? "GASYS_RANCH_BUTCHERY_SP_STEPS_LOST" : "GASYS_RANCH_BUTCHERY_SP",
            [mount.EID], gold, kind, StablesWindow.LeftOf(kind).Amount * StableRules.BetterPasture);
    }

    static void ButtonClicked_5705_BTN_CarveHorse(PnxButton button) => AskToTradeUp(button, "GASYS_RANCH_EVOLUTION", "GASYS_RANCH_STEPS_LOST");

    static void ButtonClicked_5517_BTN_Making(PnxButton button) => AskToTradeUp(button, "GASYS_WEAVE_UPGRADE", "GASYS_WEAVE_STEPS_LOST");

    /// <param name="warning">The question for an item that was strengthened.</param>
    static void AskToTradeUp(PnxButton button, string question, string warning)
    {
        // The "is var target" part matches whatever comes back and only names it; the price
        // decides. A target below 1 has a default price with amount 0, so the button is disabled
        // and nothing is asked.
        if (StablesWindow.ItemIn(button) is { ID: var kind } item
            && Data.GetGainItemID(StablesWindow.TypeIn(button), kind) is var target && StablesWindow.PriceOf(target) is { Amount: > 0 and var count })
            MsgSystem.Ask(BagSale.IsImproved(item) ? warning : question, [item.EID, target], count, kind);
        else
            button.Enabled = false;
    }

    [Serves("5517_BTN_ChangeAbility")]
    static void ButtonClicked_5705_BTN_ChangeHorse(PnxButton button)
    {
        if (StablesWindow.ItemIn(button) is { } item)
            MsgSystem.Ask("GASYS_RANCH_CHANGE", [item.EID], StableRules.SwapGold(StablesWindow.TypeIn(button)), item.ID);
    }

    [DialogAnswer("GASYS_RANCH_BUTCHERY"), DialogAnswer("GASYS_RANCH_BUTCHERY_STEPS_LOST")]
    static void SendToPasture(long mount) => CSGameConnector.Instance.Request(PCCOMMAND_CG_BUTCHERY_PAR2, mount, 0);

    /// <summary>
    /// Uses the same command as the plain pasture; only the last value differs, 1 here and 0 there.
    /// </summary>
    [DialogAnswer("GASYS_RANCH_BUTCHERY_SP"), DialogAnswer("GASYS_RANCH_BUTCHERY_SP_STEPS_LOST")]
    static void SendToBetterPasture(long mount) => CSGameConnector.Instance.Request(PCCOMMAND_CG_BUTCHERY_PAR2, mount, 1);

    [DialogAnswer("GASYS_RANCH_EVOLUTION"), DialogAnswer("GASYS_RANCH_STEPS_LOST"), DialogAnswer("GASYS_WEAVE_UPGRADE"), DialogAnswer("GASYS_WEAVE_STEPS_LOST")]
    static void TradeUp(long item, long target) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CARVE_HORSE_PAR2, item, target);

    [DialogAnswer("GASYS_RANCH_CHANGE")]
    static void Swap(long item) => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_CHANGE_HORSE_PAR1, item);

    /// <summary>Called when the mount has gone to pasture. Its picture stays in the box, but pale.</summary>
    [OnCommand(PCCOMMAND_GC_COMPLETE_BUTCHERY_PAR1)]
    static void OnReceiveCompleteButchery(long kind)
    {
        var path = StablesWindow.StablesPath;
        // The mount is already gone when IsFree is true, unless nothing was selected. A wanted
        // item in the upper list also keeps the window as it is.
        if (FindGUIWindow(path) is not { } window || !StablesWindow.IsFree(path) || StablesWindow.WantedIn(window) > 0)
            return;
        // Clear first, then set the kind. The other way round, the zeros would overwrite the kind
        // and the pale picture would be lost.
        StablesWindow.Update_5705_GRP_ItemSlotInfo(window, 0, 0);
        UpdateContentsGroup(window, "5705_GRP_ItemSlotInfo", kind);
    }

    [OnCommand(PCCOMMAND_GC_ACK_CARVE_HORSE_PAR2)]
    static void OnReceiveCarveHorse(long item, long _) => ShowInStables(item);

    [OnCommand(PCCOMMAND_GC_ACK_CHANGE_HORSE_PAR1)]
    static void OnReceiveChangeHorse(long item) => ShowInStables(item);

    static void ShowInStables(long item)
    {
        if (Player.MyNation?.GetItemByEID(item) is not { } found)
            return;
        // The item's own type picks the window, so both answers can share this method.
        var path = CSItemBasicInfo.Instance.GetItemType(found.ID) == ITEMTYPE_Cape ? StablesWindow.WeaversPath : StablesWindow.StablesPath;
        if (FindGUIWindow(path) is { } window && StablesWindow.IsFree(path))
            StablesWindow.Update_5705_GRP_ItemSlotInfo(window, StablesWindow.WantedIn(window), item);
    }
}
