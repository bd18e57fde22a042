using Larkon.Client;
using static Larkon.Client.BGMapState;

namespace ZPGUIManager;

/// <summary>The buttons of the top bar that open other maps.</summary>
sealed class MapButtons : WindowCode<MapButtons>
{
    static readonly Dictionary<string, BGMapState> Maps = new()
    {
        ["5133_BTN_World"] = BGMapS_World,
        ["5133_BTN_Area"] = BGMapS_City,
        ["5133_BTN_Farmland"] = BGMapS_Farm,
        ["5133_BTN_GoToWar"] = BGMapS_Scenario,
        ["5133_BTN_Castle"] = BGMapS_MYCity,
    };

    /// <summary>The methods that request the data of each map.</summary>
    static readonly Dictionary<BGMapState, Action<CSBackGroundViewController>> DataRequests = new()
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

    /// <summary>The map whose button was clicked last.</summary>
    BGMapState wanted;

    /// <summary>The map that a button opens, or null.</summary>
    public static BGMapState? MapBehind(string button) => Maps.TryGetValue(button, out var map) ? map : null;

    /// <summary>Shows a new player the button for another map.</summary>
    public static void PointAt(BGMapState map) => Gui.HighLightControl(TopBar.Path, ButtonTo(map), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);

    public static void StopPointingAt(BGMapState map) => Gui.DeHighLightControl(TopBar.Path, ButtonTo(map), GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LN);

    /// <summary>Highlights the button of the map in view.</summary>
    public static void UpdateHUDMainBtnFontsize()
    {
        foreach (var (name, map) in Maps)
        {
            if (FindControl<PnxButton>(TopBar.Path, name) is not { Style: var style })
                continue;
            var isShown = map == Player.CurBGMapState;
            style.Normal.Background = (isShown ? style.OnFocused : style.Focused).Background;
            var isGolden = isShown || map == BGMapS_Scenario; // the campaign's button is always highlighted
            style.Bold = isGolden;
            style.Normal.TextColor = isGolden ? CSColors.GoldColor : CSColors.DarkBeigeColor;
        }
    }

    [Serves("5133_BTN_World", "5133_BTN_Area", "5133_BTN_Farmland", "5133_BTN_GoToWar")]
    void ButtonClicked_5133_BTN_Castle(PnxButton button)
    {
        wanted = Maps[button.Name];
        if (CSUtils.Instance.IsHUDMainBtnState)
            button.ParentWindow!.Run(GoWhenFree(wanted));
        else
            GoTo(wanted);
    }

    /// <summary>Opens a map after the present change of maps, unless the player has turned to something else meanwhile.</summary>
    IEnumerable<Wait> GoWhenFree(BGMapState map)
    {
        yield return Wait.Until(static () => !CSUtils.Instance.IsHUDMainBtnState);
        if (map == wanted && !GUIManager.HasTurnedAway)
            GoTo(map);
    }

    public static void GoTo(BGMapState map)
    {
        if (CSUtils.Instance.IsHUDMainBtnState)
            return;
        HudMenu.CloseSubMenus();
        if (map == BGMapS_MYCity)
            Player.CheckSpecialQuestComplete(Deed.SeeCastle);
        if (Player.PlayerSpecialState == SPECIALSTATE.GuildAgit)
        {
            CSBackGroundViewController.Instance.RequestLeaveGuildAgit(map);
            return;
        }
        if (map == Player.CurBGMapState || !CSBackGroundViewController.Instance.ChangeState(map))
            return;
        Gui.DeHighLightControl(FindControl<PnxButton>(TopBar.Path, ButtonTo(map)));
        Gui.DeleteResourceSubInfoWindow();
        Gui.DeleteToggledUI();
        DataRequests.GetValueOrDefault(map)?.Invoke(CSBackGroundViewController.Instance);
    }

    /// <summary>Completes a mission that leads to the castle, if the player is already there.</summary>
    [OnMapBegun(1)]
    [OnCommand(PacketCommandID.PCCOMMAND_GC_ACCEPTED_QUEST_PAR1)]
    static void ComeHome()
    {
        if (Player.CurBGMapState == BGMapS_MYCity)
            Player.CheckSpecialQuestComplete(Deed.SeeCastle);
    }

    /// <summary>Explains fields to a player who looks for his first one, before he can choose it.</summary>
    static void TellOfFields()
    {
        const long looksForField = 2;
        if (CSSceneController.Instance.GetPhaseNumber() != looksForField)
            return;
        CSCharacterObjectInfoManager.Instance.IsEventHandlerEnable = false;
        KXTimer.ReserveFunctions(1, "CallESS", ("ESSName", "TPhase_Castle_011_Resource"));
    }

    static string ButtonTo(BGMapState map) => Maps.First(one => one.Value == map).Key;
}
