using Larkon.Client;
using static Larkon.Client.BGMapState;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The buttons of the two bars: from one map to the next, and to the missions.</summary>
sealed class HudButtons : WindowCode<HudButtons>
{
    public static readonly Dictionary<string, BGMapState> MapButtons = new()
    {
        ["5133_BTN_World"] = BGMapS_World,
        ["5133_BTN_Area"] = BGMapS_City,
        ["5133_BTN_Farmland"] = BGMapS_Farm,
        ["5133_BTN_GoToWar"] = BGMapS_Scenario,
        ["5133_BTN_Castle"] = BGMapS_MYCity,
    };

    /// <summary>What the server has to tell before there is anything to be seen on a map.</summary>
    public static readonly Dictionary<BGMapState, Action<CSBackGroundViewController>> Questions = new()
    {
        [BGMapS_World] = maps => maps.RequestWorldInfo(),
        [BGMapS_Scenario] = _ => CSLocalMapViewController.FollowWar(),
        [BGMapS_City] = maps => maps.RequestOwnLand(WorldAssetType.WorldAssetType_City),
        [BGMapS_Farm] = maps =>
        {
            TellOfFields();
            maps.RequestOwnLand(WorldAssetType.WorldAssetType_Farm);
        },
    };

    /// <summary>The map that is shown has a shining button.</summary>
    public static void UpdateHUDMainBtnFontsize()
    {
        foreach (var (name, map) in MapButtons)
        {
            if (FindControl<PnxButton>(TopBarPath, name) is not { Style: var style })
                continue;
            var isShown = map == Player.CurBGMapState;
            style.Normal.Background = (isShown ? style.OnFocused : style.Focused).Background;
            var isGolden = isShown || map == BGMapS_Scenario; // the way to war is always the one that shines
            style.Bold = isGolden;
            style.Normal.TextColor = isGolden ? CSColors.GoldColor : CSColors.DarkBeigeColor;
        }
    }

    [Serves("5133_BTN_World", "5133_BTN_Area", "5133_BTN_Farmland", "5133_BTN_GoToWar")]
    static void ButtonClicked_5133_BTN_Castle(PnxButton button)
    {
        var map = MapButtons[button.Name];
        if (CSUtils.Instance.IsHUDMainBtnState)
            return;
        CloseSubMenus();
        if (map == BGMapS_MYCity)
            Player.CheckSpecialQuestComplete(Deed.SeeCastle);
        if (Player.PlayerSpecialState == SPECIALSTATE.GuildAgit)
        {
            CSBackGroundViewController.Instance.RequestLeaveGuildAgit(map);
            return;
        }
        if (map == Player.CurBGMapState || !CSBackGroundViewController.Instance.ChangeState(map))
            return;
        Gui.DeHighLightControl(button);
        AttackOrders.DeleteResourceSubInfoWindow();
        Gui.DeleteToggledUI();
        Questions.GetValueOrDefault(map)?.Invoke(CSBackGroundViewController.Instance);
    }

    public static void ButtonClicked_5133_BTN_Mission()
    {
        CloseSubMenus();
        Player.CheckSpecialQuestComplete(Deed.SeeMissions);
        // Phones have no list below the head in which the done ones glow.
        MissionListWindow.OpenMissionLeft(GlobalConfig.Instance.IsMobile ? MissionTexts.ShownMissions().Find(MissionTexts.CheckQuestComleteButton) : 0);
    }

    static void ButtonClicked_5133_BTN_Coupon()
    {
        CloseSubMenus();
        CSGameConnector.Instance.SendCommandOne(PacketCommandID.PCCOMMAND_CG_REQ_OPEN_COUPON_UI_PAR0, VarOwnerType.CommandOwnerType, 0);
    }

    /// <summary>Who looks for his first field hears what it is good for before he can choose one.</summary>
    static void TellOfFields()
    {
        const long looksForField = 2;
        if (CSSceneController.Instance.GetPhaseNumber() != looksForField)
            return;
        CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable = false;
        KXTimer.ReserveFunctions(1, "CallESS", ("ESSName", "TPhase_Castle_011_Resource"));
    }

    /// <summary>Whoever turns to something else has done with what he opened on the map, and has read how the last battle ended.</summary>
    [ServesPlayer(PlayerCall.CloseSubMenus)]
    public static void CloseSubMenus()
    {
        ResultWindow.CloseBattleResultWindows();
        DeleteGUIObject(BuildingWindow.Path);
        StrengtheningMenu.Set_5121_TGL_CoolStrengthen(false);
        PhoneMenus.OpenMainMenuOnTolmiPhone(false);
        PhoneMenus.OpenCoolMainMenuOnTolmiPhone(false);
    }
}
