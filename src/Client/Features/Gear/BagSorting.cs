using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Lets the server sort the bag, at most every twenty seconds. The bag shows the old order until the server has finished.</summary>
sealed class BagSorting : WindowCode<BagSorting>
{
    const double SecondsBetweenSorts = 20;

    /// <summary>When the bag can be sorted again, in real seconds since the program began.</summary>
    double arrangeItemCoolTime;

    bool isArranging;

    /// <summary>The unique ids of the items that the server has sent since it was asked to sort the bag.</summary>
    readonly HashSet<long> received = [];

    /// <summary>Whether the server is sorting the bag. An answer that takes longer than the time between two sorts counts as lost.</summary>
    public bool IsRequestArrangeItem => isArranging && !IsEnableSortItemBtn;

    bool IsEnableSortItemBtn => Game.Current.Time.Real >= arrangeItemCoolTime;

    static bool IsOpenStrengthenUI() => IsOpened(StrengthenGearWindow.Path) || IsOpened(GemWindow.Path);

    void ButtonClicked_5202_BTN_Sort()
    {
        if (IsOpenStrengthenUI())
        {
            MsgSystem.OnMsg("NSYS_ITEM_ARRAY_DISABLE");
            return;
        }
        if (CSSupportManager.Instance.IsRequestConsumeMaterial || !IsEnableSortItemBtn)
            return;
        (isArranging, arrangeItemCoolTime) = (true, Game.Current.Time.Real + SecondsBetweenSorts);
        CSSupportManager.Instance.IsRequestConsumeMaterial = true;
        received.Clear();
        CSPlayer.Instance.ForgetUnnumberedItems();
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ARRANGEITEM_PAR1, 0);
        ShowTimeToSort();
    }

    [OnVarChanged(_FIN_ITEM_EID)]
    void ItemReceived(long item)
    {
        if (isArranging)
            received.Add(item);
    }

    /// <summary>The server has sent the whole bag again. Items that are missing have been joined with others.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_COMPLETE_ARRANGEITEM_PAR0)]
    void BagSorted()
    {
        if (isArranging && received.Count > 0)
            Player.ForgetItemsExcept(received);
        ReceiveArrangeItem();
    }

    void ReceiveArrangeItem()
    {
        isArranging = false;
        FindControl<PnxTextureTable>(BagWindow.Path, BagWindow.BagCells)?.CloseGaps();
        BagWindow.Update5202_TXT_Gear();
    }

    /// <summary>Counts down on the button while the bag is open. If the answer is lost, the bag shows the items as they are.</summary>
    [DelayedCall("ArrangeItemCooTiem")]
    public void ShowTimeToSort()
    {
        KXTimer.CancelReserveFunctions("ArrangeItemCooTiem");
        if (FindGUIWindow(BagWindow.Path)?.GetControlByType<PnxButton>("5202_BTN_Sort") is not { } button)
            return;
        var left = (long)Math.Max(0, arrangeItemCoolTime - Game.Current.Time.Real);
        button.Enabled = left < 1;
        Gui.UpdateContentsControl(button, 0, left);
        if (left > 0)
            KXTimer.ReserveFunctions(1, "ArrangeItemCooTiem");
        else if (isArranging)
            ReceiveArrangeItem();
    }

    static string? Onxxx_5202_BTN_Sort(long secondsLeft) => secondsLeft < 1 ? Text(3900210) : secondsLeft + Text(3900596);
}
