namespace Larkon.Client;

/// <summary>Sent once a second while the map scene is shown. The number starts at 1 when the scene is loaded.</summary>
public sealed record SecondPassed(long Second);

/// <summary>A new day has begun. What the server has sent about the old day must be requested again.</summary>
public sealed record DayBegun;

/// <summary>Counts the seconds in the game and detects a new day.</summary>
public sealed partial class CSPlayer
{
    const long SecondsAfterMidnight = 3;

    DateTime today;

    /// <summary>Whether the map scene is shown, not the title.</summary>
    public bool IsMapScene { get; private set; }

    /// <summary>Whether the server has sent all of the player's data. Until then changes are not reported.</summary>
    public bool IsDBDataDownLoaded { get; private set; }

    /// <summary>The number of seconds since the map scene was loaded.</summary>
    public long PlayingSecCount { get; private set; }

    void SceneLoaded(string scene)
    {
        IsMapScene = scene == "SCN_MAP";
        IsDBDataDownLoaded |= IsMapScene;
        PlayingSecCount = 0;
        CurBGMapState = BGMapState.BGMapS_None;
        if (IsMapScene && IsAutoBattling)
            EstimateEndOfSeries();
    }

    IEnumerable<Wait> EverySecond()
    {
        while (true)
        {
            if (IsMapScene)
                Guard("[SEC] OneSecondComplete failed", OneSecondComplete);
            yield return Wait.Seconds(1);
        }
    }

    void OneSecondComplete()
    {
        if (++PlayingSecCount == 1)
            CSVDataParser.Instance.Init_BuildingMaxLevelUpDic();
        CheckDay();
        News.Tell(new SecondPassed(PlayingSecCount));
    }

    /// <summary>Reports a new day some seconds after midnight, so that the server's day has changed before.</summary>
    void CheckDay()
    {
        var day = CurSyncTime.AddSeconds(-SecondsAfterMidnight).Date;
        if (today != default && today != day)
            News.Tell(new DayBegun());
        today = day;
    }
}
