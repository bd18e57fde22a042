namespace Larkon.Client;

/// <summary>Battles that are fought while the player looks on.</summary>
public sealed partial class CSPlayer
{
    /// <summary>Whether battles go on by themselves for some turns more.</summary>
    public bool IsAutoBattling => GetPlayerData(0, ENUMLIST._FIN_AUTO_BAT_LEFTTURN) > 0;

    /// <summary>When these turns are over.</summary>
    public DateTime AutoBattle_expireTime { get; set; }

    /// <summary>Whether the next raid follows by itself.</summary>
    public bool IsRepeatRaid { get; set; }

    public bool IsRepeatManToMan { get; set; }

    public bool IsRepeatChaosAttack { get; set; }

    /// <summary>Whether the list of watched lords opens again after the battle.</summary>
    public bool ShouldReopenWatchedLordWindow { get; set; }

    void EstimateEndOfSeries() => AutoBattle_expireTime = Game.Current.Time.Device
        + GetPlayerData(0, ENUMLIST._FIN_AUTO_BAT_LEFTTURN) * SeriesRules.TimeOf((SeriesKind)GetPlayerData(0, ENUMLIST._FIN_AUTO_BAT_TYPE));

    /// <summary>Whether attacks in dungeons follow by themselves: patrons can choose that.</summary>
    public bool CanAutoBattleInDungeon()
    {
        var wanted = PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon;
        if (wanted && !IsHavingVIPbuf)
            wanted = PlayerPrefsInfo.Instance.AutoBattleOptionInDungeon = false;
        return wanted;
    }
}
