using static Larkon.Client.PlayerCall;

namespace Larkon.Client;

/// <summary>What goes on every second while the game is played.</summary>
public sealed partial class CSPlayer
{
    const long HighestTaughtLevel = 35;
    const long SecondsBetweenNotices = 420;
    const long SecondsAfterMidnight = 3;

    long hoursPlayed;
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
        PlayingSecCount++;
        CheckDay();
        PlayerCalls.Do(CheckReservations);
        Begin(PlayingSecCount);
        MapEvents.Begun((int)PlayingSecCount);
        var config = GlobalConfig.Instance;
        if (config is { ServerType: ServerType.CHINA, IsEditor: false } && PlayingSecCount % 30 == 0)
            PlayerCalls.Do(SetGameData);
        if (PlayingSecCount == 7 || PlayingSecCount % SecondsBetweenNotices == 0)
            PlayerCalls.Do(ScrollNotice);
        if (IsAutoBattling)
        {
            PlayerCalls.Do(Update_5284_LBL_RemainTime);
            PlayerCalls.Do(UpdateAllTimeLine);
            return;
        }
        if (CurBGMapState == BGMapState.BGMapS_Scenario)
            PlayerCalls.Do(CheckScenarioObject, GetPlayerData(0, ENUMLIST._FIN_LAST_PLAYSCENARO_NATID));
        if (PlayerSpecialState is SPECIALSTATE.None or SPECIALSTATE.GuildAgit)
            KeepCastle();
        else
            KeepDungeon();
    }

    /// <summary>The server's new day begins first.</summary>
    void CheckDay()
    {
        var day = CurSyncTime.AddSeconds(-SecondsAfterMidnight).Date;
        if (today != default && today != day)
            PlayerCalls.Do(BeginDay);
        today = day;
    }

    /// <summary>What comes one after the other when the player enters the game.</summary>
    static void Begin(long second)
    {
        switch (second)
        {
            case 1:
                PlayerCalls.Do(InitQuests);
                CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_DUNINSLIST);
                CSVDataParser.Instance.Init_BuildingMaxLevelUpDic();
                break;
            case 2:
                MsgSystem.Instance.CheckMsgSystemQueue();
                break;
            case 3:
                PlayerCalls.Do(UpdateQuestList);
                GreetInChat();
                PlayerCalls.Do(UpdatePlayerBuffUI);
                PlayerCalls.Do(CheckShowGameStartOnlyOne);
                break;
            case 5 when GlobalConfig.Instance.IsTessel:
                PlayerCalls.Do(GetTesselBlackList);
                break;
        }
    }

    static void GreetInChat()
    {
        var type = GlobalConfig.Instance.ServerType;
        if (type is not (ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test))
        {
            MsgSystem.OnMsg(CSGlobalGameServerInfo.Instance.IsOnShareServer ? "CHATLOG_SEA_GATE" : "CHATLOG_Stealth_UserInfo");
            MsgSystem.OnMsg("CHATLOG_Changed_UserInfo");
        }
        if (type != ServerType.CHINA || Instance.GetPlayerData(0, ENUMLIST._FIN_PC_USERID_STATE) == 1)
            KXTimer.ReserveFunctions(3600, "ChatlogPlayingTime");
    }

    /// <summary>Each hour he hears how long he has played.</summary>
    [DelayedCall("ChatlogPlayingTime")]
    void TellHours()
    {
        MsgSystem.OnMsg(GlobalConfig.Instance.ServerType == ServerType.CHINA ? "SYS_Game_TimeLimit_Rest" : "CHATLOG_PlayingTime_Warning", ++hoursPlayed);
        KXTimer.ReserveFunctions(3600, "ChatlogPlayingTime");
    }

    void KeepCastle()
    {
        PlayerCalls.Do(UpdateAllTimeLine);
        if (Level <= HighestTaughtLevel)
        {
            PlayerCalls.Do(CheckHUDEnableDisableUI, Level);
            ZPGUIManager.LessonPointers.CheckTutorialQuestGUIHighLight();
        }
        CheckMainBuildingLevelUP();
    }

    void KeepDungeon()
    {
        switch ((DUNGEON_TYPE)PlayerCalls.Ask(GetDefaultDungeonType))
        {
            case DUNGEON_TYPE.DUNGEON_TYPE_GWAR:
                PlayerCalls.Do(UpdateAllTimeLine);
                break;
            case DUNGEON_TYPE.DUNGEON_TYPE_NORMAL when PlayingSecCount % 3 == 1:
            case DUNGEON_TYPE.DUNGEON_TYPE_PRIVATE when PlayingSecCount % 2 == 1:
                CheckAutoAttackInDungeon();
                break;
        }
    }
}
