namespace Larkon.Client;

/// <summary>Battles that are fought while the player looks on.</summary>
public sealed partial class CSPlayer
{
    /// <summary>Whether battles go on by themselves for some turns more.</summary>
    public bool IsAutoBattling => GetPlayerData(0, ENUMLIST._FIN_AUTO_BAT_LEFTTURN) > 0;

    /// <summary>When these turns are over.</summary>
    public DateTime AutoBattle_expireTime { get; set; }

    /// <summary>Whether the next raid follows by itself. That ends when somebody has beaten the boss, or the player has left the field.</summary>
    public bool IsRepeatRaid
    {
        get => field && DungeonManager.Instance.GetDunTroopsObject(DungeonManager.Instance.CurRaidBossToID) is { IsClear: false };
        set;
    }

    public bool IsRepeatManToMan { get; set; }

    public bool IsRepeatChaosAttack { get; set; }

    /// <summary>Whether the list of watched lords opens again after the battle.</summary>
    public bool ShouldReopenWatchedLordWindow { get; set; }

    /// <summary>The next battle may have been under way for a while.</summary>
    void EstimateEndOfSeries()
    {
        if (!IsAutoBattling)
            return;
        var each = SeriesRules.TimeOf((SeriesKind)GetPlayerData(0, ENUMLIST._FIN_AUTO_BAT_TYPE));
        var next = CSUtils.GetConvertedDateTimeFromLong(GetPlayerData(0, ENUMLIST._FIN_AUTO_BAT_NEXT)) - CurSyncTime;
        AutoBattle_expireTime = Game.Current.Time.Device + (next > TimeSpan.Zero && next < each ? next : each)
            + (GetPlayerData(0, ENUMLIST._FIN_AUTO_BAT_LEFTTURN) - 1) * each;
    }

    /// <summary>Whether attacks in dungeons follow by themselves: patrons can choose that.</summary>
    public bool CanAutoBattleInDungeon()
    {
        var wanted = PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon;
        if (wanted && !IsHavingVIPbuf)
            wanted = PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon = false;
        return wanted;
    }
}
