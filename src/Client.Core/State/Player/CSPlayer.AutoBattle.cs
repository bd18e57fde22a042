namespace Larkon.Client;

/// <summary>Battles that run automatically.</summary>
public sealed partial class CSPlayer
{
    /// <summary>Whether a series of automatic battles has rounds left.</summary>
    public bool IsAutoBattling => Amount(ENUMLIST._FIN_AUTO_BAT_LEFTTURN) > 0;

    /// <summary>When the series ends, by the device's clock.</summary>
    public DateTime AutoBattle_expireTime { get; set; }

    /// <summary>Whether the next raid starts automatically. False once the boss is beaten or the player has left the field.</summary>
    public bool IsRepeatRaid
    {
        get => field && DungeonManager.Instance.GetDunTroopsObject(DungeonManager.Instance.CurRaidBossToID) is { IsClear: false };
        set;
    }

    public bool IsRepeatManToMan { get; set; }

    public bool IsRepeatChaosAttack { get; set; }

    /// <summary>Whether the watch list opens again after the battle.</summary>
    public bool ShouldReopenWatchedLordWindow { get; set; }

    /// <summary>Calculates when the series ends. The next battle may already be running, so it can take less than the full time.</summary>
    void EstimateEndOfSeries()
    {
        if (!IsAutoBattling)
            return;
        var each = SeriesRules.TimeOf((SeriesKind)Amount(ENUMLIST._FIN_AUTO_BAT_TYPE));
        var next = CSUtils.GetConvertedDateTimeFromLong(Amount(ENUMLIST._FIN_AUTO_BAT_NEXT)) - CurSyncTime;
        AutoBattle_expireTime = CurSyncTime + (next > TimeSpan.Zero && next < each ? next : each)
            + (Amount(ENUMLIST._FIN_AUTO_BAT_LEFTTURN) - 1) * each;
    }

    /// <summary>
    /// Whether the player attacks automatically in dungeons. Only players with a patron's pass can choose this; without it the option is reset.
    /// </summary>
    public bool CanAutoBattleInDungeon()
    {
        var wanted = PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon;
        if (wanted && !IsHavingVIPbuf)
            wanted = PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon = false;
        return wanted;
    }
}
