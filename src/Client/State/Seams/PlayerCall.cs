namespace Larkon.Client;

/// <summary>
/// What the player's state wants of features that it does not know: things to do and things to tell. A feature offers the method
/// with <see cref="ServesPlayerAttribute"/>; the numbers behind a call are its parameters. All names are those of the methods.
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
    /// <summary>Asks the way out of a guild's house. (<see cref="BGMapState"/> to go to)</summary>
    RequestLeaveGuildAgit,
    /// <summary>Asks the way out of the gem mine.</summary>
    RequestLeaveJewelDun,
    /// <summary>Somebody has stopped to plunder: the window of the building tells again what there is to take.</summary>
    UpdateOtherGuildAgitBuildingInfo,
    Delete_CurGwarState,
    Delete_5171_BOX_RightBattleAI,
    DeleteTextBoardCountObj,
    ResetDungeons,
    ForgetJewelNation,
    DisableInitHUD,

    // Clicks on a map
    CloseSubMenus,

    // From one map to the next
    /// <summary>(<see cref="BGMapState"/> before, the one now)</summary>
    Update_Position_ChatOutAndOutline,
    /// <summary>The server's running notice, which not every map has. (<see cref="BGMapState"/> before, the one now)</summary>
    Update_Wdg_Text,
    /// <summary>Marks the button of the map. (<see cref="BGMapState"/> now, the one before)</summary>
    UpdateHUDMainBtnFontsize,
    Open_5608_WIN_StoreEvent,
    /// <summary>Shows the works under way around the castle. (flag)</summary>
    ClearQuestDialog,

    // What the player may do with commanders and items
    /// <summary>(commander); tells whether it lies in the mix.</summary>
    IsAlreadyAddedOnMix,
    /// <summary>(account); tells how its part in the war of the guilds stands.</summary>
    GetGuildMemberWarState,
    /// <summary>(account); tells its points in the war of the countries.</summary>
    GetCountryWarPoints,
    IsRequestConsumeMaterial,
    /// <summary>(country); tells percent.</summary>
    GetCountrySilverBuf,

    // Missions
    /// <summary>(mission); tells whether its conditions hold.</summary>
    CheckQuestCompleteCondi,
    /// <summary>(mission)</summary>
    ShowQuestReward,
    /// <summary>(mission)</summary>
    OnFinishedQuest,
    /// <summary>(mission)</summary>
    CatchFinishQuestCom,
    /// <summary>Shows what <see cref="Nation.GetTutorialControls"/> and <see cref="Nation.GetTutorialArrows"/> tell.</summary>
    ShowTutorialPointers,
    /// <summary>(mission)</summary>
    UpdateQuestComUI,
    ClearArrowBtns,

    // Signs on the castle
    /// <summary>Tells whether an arrow may be put up now.</summary>
    IsPossibleAttatchSpriteArrow,
    /// <summary>Tells whether arrows are up.</summary>
    IsHavingArrowBtns,
    /// <summary>Shows <see cref="CSPlayer.MainBuildingArrow"/>.</summary>
    PointAtMainBuilding,
    /// <summary>(whether it is shown): "Utils/Halidom_Alarm_01" over the main building, at (-12, 18, -1).</summary>
    ShowHalidomAlarm,
    UpdateLotteryAlarm,

    // What has come in about the player and others
    UpdateMyNotice,
    /// <summary>(account)</summary>
    CheckReservedSysMessage,
    /// <summary>(account)</summary>
    ShowLocalOtherUserInfo,
    Update_5801_WIN_LotteryMission,
    Open_5593_WIN_Recommend,
    /// <summary>(account)</summary>
    UpdateWatchedLord,
    StopChaosAutoAttack,
    Open_5405_WIN_ManToMan,
    /// <summary>The next duel avenges one before.</summary>
    MarkManToManRevenge,
    Update_5405_TXT_UserList,

    // After a battle
    /// <summary>Strikes the enemy of the whole guild once more.</summary>
    RequestAttackInDungeon,
    /// <summary>Goes to war against a position. (front, position)</summary>
    ReqeustGoToWarOnScenario,
    /// <summary>Attacks the boss of a front again and again: whether that is wanted, its next fight, and its end.</summary>
    IsSetScenarioBoss,
    RequestGoToWarScenarioBoss,
    ResetScenarioBoss,
    /// <summary>Tells whether the raid's boss is still there.</summary>
    CanRepeatRaid,
    /// <summary>(what it is for)</summary>
    RequestRaidInfo,

    /// <summary>Points at what to click in the very first battle.</summary>
    OpenMouseClickTutorial,
}
