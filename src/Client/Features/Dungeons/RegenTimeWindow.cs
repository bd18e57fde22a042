using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Counts the seconds until the player's troop recovers from a defeat, or arrives in a war.</summary>
sealed class RegenTimeWindow : WindowCode<RegenTimeWindow>
{
    /// <summary>The states of the troop. The window has them as its key var.</summary>
    const long Arrives = 0, Fallen = 1, StaysDown = 2;

    DateTime warRegenTime;

    static string Path => GUIPath("GUI/HUDGWar/5169_WIN_RegenTime");

    long SecondsToRise => (long)(warRegenTime - Player.CurSyncTime).TotalSeconds;

    /// <param name="isInDungeon">1 if the troop has just been defeated, 0 if it comes from the castle.</param>
    public void Set_RegenTime_War(long isInDungeon) =>
        warRegenTime = Player.CurSyncTime.AddSeconds(GetRegenTime_War_Init(isInDungeon, RecoveryRules.WayBack));

    [On<TroopTurned>]
    void FollowOwnTroop(TroopTurned news)
    {
        if (!news.Troop.IsMyPlayer())
            return;
        if (news.Troop.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Normal)
            Delete_5169_WIN_RegenTime();
        else if (news.Troop.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Dead && !CSLocalMapViewController.IsInMine)
        {
            Set_RegenTime_War(Fallen);
            // After a battle the map opens the window. If the player hasn't seen the battle, the map is there already.
            if (CSLocalMapViewController.GetInDunObject(news.Troop) is not null)
                CSLocalMapViewController.ShowRecovery();
        }
    }

    /// <summary>Continues the countdown of a player who returns after a lost connection.</summary>
    /// <param name="left">The milliseconds until the troop recovers.</param>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_TROOP_RISES_PAR1)]
    void CountOn(long left) => warRegenTime = Player.CurSyncTime.AddMilliseconds(left);

    static double GetRegenTime_War_Init(long isInDungeon, double delay)
    {
        if (isInDungeon != Fallen)
            return RecoveryRules.InCamp;
        var isShorter = DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GUILDAGIT
            && Player.GetPlayerInfo(0).IsHaving_SkillBoox_TimeShrink_Agit();
        return delay + (isShorter ? RecoveryRules.InCampWithBook : RecoveryRules.InCamp);
    }

    /// <param name="regenType">0 for a troop that arrives in a war, 1 for a defeated one, 2 for one that doesn't recover any more.</param>
    public void Add_5169_WIN_RegenTime(long regenType) => AddGUIObject(Path, regenType, SecondsToRise);

    public static void Delete_5169_WIN_RegenTime() => DeleteGUIObject(Path);

    /// <summary>Allows other windows to open again, unless the player is writing on a phone.</summary>
    static void Closed_5169_WIN_RegenTime() => CSUtils.Instance.IsDisalbeDisPlay = ChatInput.IsPhoneTalking;

    static string? Onxxx_5169_LBL_Title(long regenType, long seconds) => Text(regenType == Arrives ? 3900604 : 3900600);

    static string? Onxxx_5169_LBL_Desc1(long regenType, long seconds) => Text(regenType switch { Arrives => 3900605, Fallen => 3900601, _ => 5169901 });

    static string? Onxxx_5169_LBL_Desc2(long regenType, long seconds) => regenType switch
    {
        Arrives => $"{GetRegenTime_War_Init(Arrives, 0)}{Text(3900606)}",
        Fallen => $"{GetRegenTime_War_Init(Fallen, 0)}{Text(3900602)}",
        _ => Text(3941032),
    };

    string Onxxx_5169_LBL_Time(long regenType, long seconds) =>
        regenType == StaysDown ? StringManager.Instance.MakeString(Text(3941033), [GuildWarRules.Recoveries(Data.Tables)]) ?? ""
        : SecondsToRise >= 0 ? $"{Text(regenType == Arrives ? 3900603 : 3900595)} {SecondsToRise:00} {Text(3900596)}" : "";
}
