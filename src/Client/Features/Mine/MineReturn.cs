using ZPGUIManager;

namespace Larkon.Client;

/// <summary>What the player sees when he is back from a battle: what he has won in the mine or a raid, and whether his troop shall get up.</summary>
public static class MineReturn
{
    const double BetweenLooks = 0.3;

    /// <summary>The map comes first, for it closes all windows.</summary>
    [On<StateBegun>]
    static void Wait(StateBegun news)
    {
        if (news.Before is SPECIALSTATE.TBattle or SPECIALSTATE.GuildAgit && news.State != SPECIALSTATE.TBattle)
            Game.Current.AtEndOfStep(ShowWhatWaits);
    }

    /// <summary>Something was won, perhaps outside of a battle. The outcome of a battle is read first.</summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_SHOW_GETREWARDUI_s5_1_VAR0)]
    [DelayedCall(nameof(ShowWhatWaits))]
    public static void ShowWhatWaits()
    {
        if (ResultWindow.IsBattleResultOpen)
        {
            KXTimer.CancelReserveFunctions(nameof(ShowWhatWaits));
            KXTimer.ReserveFunctions(BetweenLooks, nameof(ShowWhatWaits));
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
