namespace Larkon.Client;

/// <summary>Another second of the game has passed, the first one after the map has come.</summary>
public sealed record SecondPassed(long Second);

/// <summary>A new day has begun. Whoever shows what the server has told of the old one asks again.</summary>
public sealed record DayBegun;

/// <summary>How long the game is played, and what goes on meanwhile.</summary>
public sealed partial class CSPlayer
{
    const long SecondsAfterMidnight = 3;

    DateTime today;

    /// <summary>Whether the game itself is shown, and not the title or the way to another server.</summary>
    public bool IsMapScene { get; private set; }

    /// <summary>
    /// Whether the server has sent all of the player's data. Until then nobody hears of changes.
    /// </summary>
    public bool IsDBDataDownLoaded { get; private set; }

    /// <summary>How many seconds the map scene is there.</summary>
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

    /// <summary>The server's new day begins first.</summary>
    void CheckDay()
    {
        var day = CurSyncTime.AddSeconds(-SecondsAfterMidnight).Date;
        if (today != default && today != day)
            News.Tell(new DayBegun());
        today = day;
    }
}
