using Larkon.Client;
using static Larkon.Client.BGMapState;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.HudSets;

namespace ZPGUIManager;

/// <summary>
/// The windows around the map (HUD). They are opened for the map in view, stay if the next map has them too, and are closed for battles and dungeons.
/// </summary>
sealed class HudMenu : WindowCode<HudMenu>
{
    const float YOnBar = 648;

    /// <summary>The sign for a bonus for all players.</summary>
    const string BonusSign = "5299_WIN_GMBuff";

    /// <summary>The windows that appear when their building has the required level. All others are there from the beginning, but disabled until then.</summary>
    static readonly string[] ComeWithLevel =
    [
        "5106_WIN_Event", "5112_WIN_HalidomAlarm", "5117_WIN_GuildWar", "5120_WIN_CoolLevy", "5121_WIN_CoolStrengthen", "5122_WIN_CoolGoToWar",
        "5123_WIN_CoolTraining", "5126_WIN_CoolMenu", "5142_WIN_CWar", "5143_WIN_PlayerBuff", "5146_WIN_TutorialTip", "5154_WIN_HudCoupon",
        "5156_WIN_AchieveCompen", "6004_WIN_GuideOpen",
    ];

    /// <summary>Windows that are only shown under a condition.</summary>
    static readonly Dictionary<string, Func<bool>> Reasons = new()
    {
        ["5106_WIN_Event"] = () => DailyGift.IsGiftTime,
        ["5111_WIN_ScenarioMode"] = () => ModeWindow.HasOther,
        ["5112_WIN_HalidomAlarm"] = () => Player.Amount(_FIN_PC_DROPED_HALIID) > 0,
        ["5114_WIN_Trade"] = () => !GlobalConfig.Instance.IsMobile || !IsCombatOnPhones,
        ["5127_WIN_CoolInfo"] = () => IsDue(CoolTimes.CoolLevyPath),
        ["5154_WIN_HudCoupon"] = () => IsCombatOnPhones,
        [BonusSign] = () => GlobalInfo.Instance.IngGlobaGMBuf,
    };

    /// <summary>The positions on maps where the usual place is taken, or where the lower bar has another order.</summary>
    static readonly Dictionary<(string Window, HUDType Map), (float X, float Y)> OtherPlaces = new()
    {
        [("5113_WIN_PVP", HUDType._Scenario)] = (860, YOnBar), [("5113_WIN_PVP", HUDType._GChaos)] = (860, YOnBar),
        [("5135_WIN_CombiMission", HUDType._Scenario)] = (790, YOnBar), [("5135_WIN_CombiMission", HUDType._GChaos)] = (790, YOnBar),
        [("5114_WIN_Trade", HUDType._GHouse_Me)] = (580, YOnBar),
        // This map has no list of missions. What is beside the list elsewhere must not cover the first house here.
        [("5106_WIN_Event", HUDType._GCity)] = (4, 90), [("5112_WIN_HalidomAlarm", HUDType._GCity)] = (4, 136),
        [(BonusSign, HUDType._GCity)] = (18, 104),
        [("5917_WIN_HUD_GChaosRank", HUDType._GCity)] = (456, 594), [("6014_WIN_BadgeBtn", HUDType._GCity)] = (1080, 132),
        [("6014_WIN_BadgeBtn", HUDType._GChaos)] = (1014, 8),
        [("5155_WIN_CurServer", HUDType._GHouse_Other)] = (368, 14),
        [("5913_WIN_SearchNearEnemy", HUDType._GHouse_Me)] = (1012, 574),
    };

    /// <summary>The paths of the open windows, in the order in which they were opened.</summary>
    public List<string> HUDUIList { get; } = [];

    /// <summary>Whether this is a phone server where players fight each other. It has coupons, but no trading post.</summary>
    static bool IsCombatOnPhones => GlobalConfig.Instance is { IsPKServer: true, ServerType: ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test };

    /// <summary>The set of windows for the map in view.</summary>
    public static HUDType HudOfMap => Player.CurBGMapState switch
    {
        BGMapS_Scenario => HUDType._Scenario,
        BGMapS_Guild_House => GuildManager.Instance.IsEquipableGuildAgitID ? HUDType._GHouse_Other : HUDType._GHouse_Me,
        BGMapS_Guild_Chaos => HUDType._GChaos,
        BGMapS_Guild_City => HUDType._GCity,
        BGMapS_Jewel_Dungeon => HUDType._Dungeon_Jewel,
        _ => HUDType._Default,
    };

    /// <summary>The height of the gift of the day and the relic, which are above the sign in the same column.</summary>
    float HeightOfSignsAboveBonus
    {
        get
        {
            const float heightOfSign = 46;
            return heightOfSign * (1 + Array.FindLastIndex([DailyGift.Path, RelicSign.Path], HUDUIList.Contains));
        }
    }

    /// <summary>Opens the windows of the map in view, and closes those that only the previous map had.</summary>
    [DelayedCall("UpdateHUD")]
    public void InitHUDMenu()
    {
        var map = HudOfMap;
        var set = WindowsOf(map).FindAll(IsDue);
        foreach (var path in HUDUIList.Except(set))
            DeleteGUIObject(path);
        HUDUIList.Clear();
        HUDUIList.AddRange(set.Where(path => AddGUIObject(path, _FIN_PC_ID, Player.AID) != null));
        foreach (var window in HUDUIList.Select(Gui.FindGUIWindow).OfType<PnxWindow>())
            PutInPlace(window, map);
        MissionView.Instance.ShowWithHead();
        // Between the first battles, the player can skip the others.
        if (map == HUDType._Scenario && ScenarioSkipWindow.Instance.MaySkipBattles)
            ScenarioSkipWindow.Instance.Open_5462_WIN_ScenarioSkip();
        else if (map != HUDType._Scenario)
            DeleteGUIObject(ScenarioSkipWindow.Path);
        // In a feud this removes the pictures, because its windows have signs of their own.
        if (map == HUDType._GChaos || !BuffIcons.Instance.Windows.Any())
            BuffIcons.Instance.AddPlayerBuffUI();
        HudLevels.CheckHUDMenu();
        MapButtons.UpdateHUDMainBtnFontsize();
        ChatOutput.Instance.BringChat();
        ActiveHUDMenu();
    }

    /// <summary>On phones, hides all windows around the map while another window fills the screen.</summary>
    public void ActiveHUDMenu()
    {
        var isInTheWay = Gui.OpenWindows.Any(path => FindGUIWindow(path) is { IsFullViewOnTolmiPhone: true });
        if (isInTheWay)
            ChatOutput.Update_5103_WIN_ChatingOutputOneLine(false);
        var comesBack = !isInTheWay && Gui.FindGUIObject(TopBar.Path) is { ActiveSelf: false };
        var signs = Gui.OpenWindows.Where(path => FindGUIWindow(path) is { IsSignOnMap: true });
        foreach (var path in (string[])[.. HUDUIList, .. signs, .. BuffIcons.Instance.Windows])
            Gui.FindGUIObject(path)?.ActiveSelf = !isInTheWay;
        // Hidden windows were not updated.
        if (comesBack)
            UpdateHUD();
    }

    /// <summary>Closes all windows around the map. The next map or the end of a battle opens them again.</summary>
    public void SleepHUDMenu()
    {
        foreach (var path in HUDUIList.ToArray())
            DeleteGUIObject(path);
        HUDUIList.Clear();
        MissionView.CloseMissionView();
    }

    /// <summary>Closes menus, the window of a building, and the result of the last battle, when the player turns to something else.</summary>
    public static void CloseSubMenus()
    {
        ResultWindow.CloseBattleResultWindows();
        DeleteGUIObject(BuildingWindow.Path);
        StrengtheningMenu.Set_5121_TGL_CoolStrengthen(false);
        PhoneMenus.OpenMainMenuOnTolmiPhone(false);
        PhoneMenus.OpenCoolMainMenuOnTolmiPhone(false);
    }

    [OnVarChanged(_FIN_PC_GOLD)]
    [OnVarChanged(_FIN_PC_SILVERCHECK)]
    [OnVarChanged(_FIN_PC_SILVER)]
    [OnVarChanged(_FIN_PC_FAME)]
    [OnVarChanged(_FIN_PC_TROOPS)]
    [OnVarChanged(_FIN_PC_IRON)]
    [OnVarChanged(_FIN_PC_FOOD)]
    [OnVarChanged(_FIN_PC_LEVEL)]
    [OnVarChanged(_FIN_PC_COUNTRY)]
    [OnVarChanged(_FIN_PC_LEADER_ORI_CMDID)]
    [OnVarChanged(_FIN_QUESTING_FLAG)]
    [OnRecordChanged(_FIN_QUESTING_ID)]
    public void UpdateHUD()
    {
        foreach (var path in HUDUIList.ToArray())
            UpdateContents(path, _FIN_PC_ID, Player.AID);
    }

    /// <summary>Opens the windows that have been unlocked by a new level or a new day, for example.</summary>
    [OnVarChanged(_FIN_PC_BLD_LV)]
    [OnVarChanged(_FIN_PC_DROPED_HALIID)]
    [OnVarChanged(_FIN_PC_LEFT_PRESENT)]
    [OnVarChanged(_FIN_GLOVAR_ATTENDING)]
    void ExtendHUD()
    {
        // Dungeons have a HUD of their own.
        if (HUDUIList.Count > 0 && Player.CurBGMapState != BGMapS_Dungeon && !CSUtils.Instance.IsDisalbeDisPlay)
            InitHUDMenu();
    }

    /// <summary>Shows or hides windows for bonuses that all players get, when one may have begun or ended.</summary>
    [OnRecordChanged(_FIN_GLOBAL_START)]
    void CheckReasons()
    {
        if (WindowsOf(HudOfMap).Exists(path => IsDue(path) != HUDUIList.Contains(path)))
            ExtendHUD();
    }

    public void PutInPlace(PnxWindow window, HUDType map)
    {
        // On phones the guilds' map has the header of the missions, so the windows below it move down.
        const float headEnds = 226, headHeight = 40;
        if (OtherPlaces.TryGetValue((window.Name, map), out var place))
        {
            var below = map == HUDType._GCity && place.X < headEnds && MissionView.HasMissionHead ? headHeight : 0;
            window.ForceSetPosition(MainScreenController.Instance.GetXLength(place.X), MainScreenController.Instance.GetYLength(place.Y + below));
        }
        else
            window.ForceSetPosition(window.InitRect.X, window.InitRect.Y);
        if (window.Name == BonusSign)
            window.ForceSetYPosition(window.Location.Y + MainScreenController.Instance.GetYLength(HeightOfSignsAboveBonus));
    }

    /// <summary>Whether a window that belongs to the map should be open now.</summary>
    public static bool IsDue(string path)
    {
        var window = path[(path.LastIndexOf('/') + 1)..];
        return (!Reasons.TryGetValue(window, out var isGiven) || isGiven())
            && (!ComeWithLevel.Contains(window) || HudLevels.Rows.Any(row => HudLevels.PathOf(row) == path && HudLevels.IsUnlocked(row)));
    }
}
