namespace Larkon.Client;

/// <summary>
/// What the player's state wants of features that it does not know: things to do and things to tell. A feature offers the method
/// with <see cref="ServesPlayerAttribute"/>; the numbers behind a call are its parameters. A search for a name finds
/// that method.
/// </summary>
public enum PlayerCall
{
    // Each frame of the map scene
    CheckInputKey,

    // Every second in the map scene
    CheckReservations,
    InitQuests,
    UpdateQuestList,
    CheckShowGameStartOnlyOne,
    GetTesselBlackList,
    SetGameData,
    ScrollNotice,
    Update_5284_LBL_RemainTime,
    /// <summary>(front)</summary>
    CheckScenarioObject,
    UpdateAllTimeLine,
    /// <summary>(level of the main building)</summary>
    CheckHUDEnableDisableUI,
    UpdatePlayerBuffUI,

    // Attacks that go on by themselves in dungeons
    /// <summary>Tells the <see cref="DUNGEON_TYPE"/>.</summary>
    GetDefaultDungeonType,
    /// <summary>Tells whether an attack is under way.</summary>
    IsAlreadyTryAttack,
    /// <summary>Tells whether the request for one is.</summary>
    IsSendingTryAttack,
    AttackNextEnemy,

    // From one special state to the next
    OnSetBattleState,
    OnDungeonFromBattle,
    OnAgitFromBattle,
    OnJewelDunFromBattle,
    OnNoneFromBattle,
    Update_5103_WIN_ChatingOutputOneLine,
    InitHUDMenu,
    /// <summary>A window that fills a phone's screen has come or gone.</summary>
    ActiveHUDMenu,
    /// <summary>A window over the signs of the wars has come or gone.</summary>
    CheckHUDMenu,
    SleepHUDMenu,
    AddPlayerBuffUI,
    EnableSpriteEvents,
    /// <summary>(<see cref="BGMapState"/>, whether its HUD is made); tells whether the map has changed.</summary>
    ChangeMapState,
    /// <summary>Tells the <see cref="BGMapState"/> that the player has asked for.</summary>
    GetWantingMapState,
    LoadGlobalCityInfo,
    /// <summary>(<see cref="BGMapState"/>)</summary>
    ReRequestCurLocalInfo,
    RequestMoveLastGuildArea,
    ResetFlagwarInfo,
    IsStayGuildChaos,
    Update_TempGuildAgitUpdate,
    DeleteUIOnExitOtherGuildAgit,
    Delete_CurGwarState,
    Delete_5171_BOX_RightBattleAI,
    DeleteTextBoardCountObj,
    ResetDungeons,
    ForgetJewelNation,
    DisableInitHUD,
    /// <summary>A battle or a visit is over: what it had interrupted, and somebody else still waits for, is there again.</summary>
    ResumeWindows,

    /// <summary>A new day has begun. Whoever shows what the server has told of the old one asks again.</summary>
    BeginDay,

    // Clicks on a map
    CloseSubMenus,

    /// <summary>Takes down the balloons of missions on offer.</summary>
    ClearQuestDialog,

    // Keys, tips and big windows
    /// <summary>Tells whether the player is giving points to a commander.</summary>
    IsCommanderGrowing,
    /// <summary>Tells whether there was one to leave.</summary>
    LeavePhoneChat,
    /// <summary>Lets go of the troop that is chosen on a field.</summary>
    FreeSelectObject,
    CloseBattleResultWindows,

    // What the player may do with commanders and items
    /// <summary>(account); tells how its part in the war of the guilds stands.</summary>
    GetGuildMemberWarState,
    IsRequestConsumeMaterial,
    /// <summary>(country); tells percent.</summary>
    GetCountrySilverBuf,

    // Missions
    ClearArrowBtns,

    // What has come in about the player and others
    UpdateMyNotice,
    /// <summary>(account)</summary>
    CheckReservedSysMessage,
    /// <summary>(account)</summary>
    ShowLocalOtherUserInfo,
    Open_5593_WIN_Recommend,
    /// <summary>(account)</summary>
    UpdateWatchedLord,
    StopChaosAutoAttack,
    Open_5405_WIN_ManToMan,
    /// <summary>The next duel avenges one before.</summary>
    MarkManToManRevenge,
    Update_5405_TXT_UserList,

    // After a battle
    /// <summary>Goes to war against a position. (front, position)</summary>
    ReqeustGoToWarOnScenario,

    /// <summary>Points at what to click in the very first battle.</summary>
    OpenMouseClickTutorial,
}
