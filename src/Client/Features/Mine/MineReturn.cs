namespace Larkon.Client;

/// <summary>What the player sees when he is back on a floor of the mine: what he has won, or whether his troop shall get up.</summary>
public static class MineReturn
{
    /// <summary>The map comes first, for it closes all windows.</summary>
    [ServesPlayer(PlayerCall.OnJewelDunFromBattle)]
    static void Wait() => Game.Current.AtEndOfStep(ShowWhatWaits);

    /// <summary>Something was won outside of a battle.</summary>
    [OnSerialized(PacketCommandID.PCCOMMAND_GC_SHOW_GETREWARDUI_s5_1_VAR0)]
    public static void ShowWhatWaits()
    {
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
