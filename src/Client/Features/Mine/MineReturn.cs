using ZPGUIManager;

namespace Larkon.Client;

/// <summary>After a battle, shows what the player has won in the mine or a raid, and asks whether a defeated troop shall continue.</summary>
public static class MineReturn
{
    const double RetryInterval = 0.3;

    /// <summary>Waits until the map has changed, because this closes all windows.</summary>
    [On<StateBegun>]
    static void Wait(StateBegun news)
    {
        if (news.Before is SPECIALSTATE.TBattle or SPECIALSTATE.GuildAgit && news.State != SPECIALSTATE.TBattle)
            Game.Current.AtEndOfStep(ShowWhatWaits);
    }

    /// <summary>
    /// Shows rewards and questions after the player has read the result of a battle. There may have been no battle, as rewards also have other reasons.
    /// </summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_SHOW_GETREWARDUI_s5_1_VAR0)]
    [DelayedCall(nameof(ShowWhatWaits))]
    public static void ShowWhatWaits()
    {
        if (ResultWindow.IsBattleResultOpen)
        {
            KXTimer.CancelReserveFunctions(nameof(ShowWhatWaits));
            KXTimer.ReserveFunctions(RetryInterval, nameof(ShowWhatWaits));
            return;
        }
        var manager = DungeonManager.Instance;
        if (manager.IsRewardAct)
        {
            manager.IsRewardAct = false;
            (UIPrefabManager.Instance.UIOpen("s5_1") as CSS5_1)?.InitUI();
        }
        if (manager.IsOpenReviveUI)
        {
            manager.IsOpenReviveUI = false;
            UIPrefabManager.Instance.UIOpen("g46_9");
        }
    }
}
