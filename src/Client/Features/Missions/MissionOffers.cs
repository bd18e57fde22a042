using Larkon.Client;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>Missions on offer. Each has a balloon on the map; a click on it opens the mission.</summary>
sealed class MissionOffers : WindowCode<MissionOffers>
{
    readonly List<string> balloons = [];
    readonly HashSet<long> heardAtCastle = [];

    static string Path => GUIPath("GUI/CompulsoryGUI/BattleTalkBalloonUI/5486_WIN_Scenario_Castle_Dialog");

    public bool IsOfferPointedAt => Gui.PointedControl?.ParentWindow is { } window && balloons.Exists(path => FindGUIWindow(path) == window);

    /// <summary>Whether an arrow can be shown on the map: not while the pointer is shown, nor on the share server, where buildings can't be used.</summary>
    public bool IsPossibleAttatchSpriteArrow() => !Gui.IsHavingMouseLeftUI && !CSGlobalGameServerInfo.Instance.IsOnShareServer && IsPossibleToOffer();

    /// <summary>Whether missions can be offered on the map now. If an open window prevents it, the balloons are removed.</summary>
    public bool IsPossibleToOffer()
    {
        if (MsgSystem.Instance.IsMSGDialogOpend)
            return false;
        if (!Gui.OpenWindows.Any(path => FindGUIWindow(path) is { HidesOffers: true }))
            return true;
        ClearQuestDialog();
        return false;
    }

    /// <summary>
    /// Shows the balloon of a mission at a point of the screen, or as close as the bars around the map allow. Not while a large window is open
    /// or the map is dark.
    /// </summary>
    public void AddQuestDialogUI(long questID, float x, float y)
    {
        var path = Path + questID;
        if (CSGlobalGameServerInfo.Instance.IsOnShareServer || CSUtils.Instance.IsDisalbeDisPlay || IsOpened(path)
            || Gui.OpenWindows.Any(open => FindGUIWindow(open) is { IsToggled: true }))
            return;
        if (BuildGUI(Path) is not { } built || AddGUIObject(path, built, 0, questID) is not { } window)
            return;
        var (screen, size) = (Game.Current.Screen, MainScreenController.Instance);
        window.ForceSetPosition(
            Math.Clamp(x, size.GetXLength(40), screen.X - window.Rect.Width - size.GetXLength(80)),
            Math.Clamp(y, size.GetYLength(80), screen.Y - window.Rect.Height - size.GetYLength(60)));
        // The chat may be in the same place.
        PnxFormsManager.Instance.SendToBack(window.Owner.GetAbove<PnxForm>()!);
        balloons.Add(path);
        // Some missions get a frame, and also the pointer if no other control has it.
        if (GUIManager.PointerSides.ContainsKey(questID))
            Gui.HighLightControl(window.GetControl("5486_BTN_Skip"), questID, isPointedAt: !Gui.IsHavingMouseLeftUI);
    }

    /// <summary>Removes all balloons if one of their missions is no longer offered. The others appear again, without a gap.</summary>
    public void CheckOffers(IEnumerable<long> offered)
    {
        if (balloons.Except(offered.Select(quest => Path + quest)).Any())
            ClearQuestDialog();
    }

    public void DeleteQuestDialogUI(long questID)
    {
        if (balloons.Remove(Path + questID))
            DeleteGUIObject(Path + questID);
    }

    public void ClearQuestDialog()
    {
        foreach (var path in balloons)
            DeleteGUIObject(path);
        balloons.Clear();
    }

    /// <summary>Shows the pointer beside the first balloon.</summary>
    /// <returns>Always true: if there is no balloon yet, it appears soon.</returns>
    public bool PointAtOffer()
    {
        Gui.HighLightControl(balloons.Count > 0 ? FindGUIWindow(balloons[0])?.GetControl("5486_BTN_SenseSkip") : null,
            GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return true;
    }

    /// <summary>
    /// Opens the mission offered in the balloon above the castle of a phone, which a tap on the castle may have meant. Each offer is opened only once, so that
    /// the next tap opens the castle.
    /// </summary>
    /// <returns>Whether a mission was opened.</returns>
    public bool HearOfferAtCastle()
    {
        var offers = balloons.Select(path => FindGUIWindow(path)?.VarKeyValue ?? 0)
            .Where(quest => Data.GetCSVIntData(Quest, "QUEST_CLIENT_TYPE", quest) == GlobalVar.MainBuildingID);
        if (!GlobalConfig.Instance.IsMobile || offers.FirstOrDefault(heardAtCastle.Add) is not (> 0 and var offer))
            return false;
        MissionWindow.Open_5520_WIN_MissionRight("5520_GRP_MissionAccept", offer);
        return true;
    }

    static string? Onxxx_5486_LBL_Dialog(long quest) => Data.GetKoreanName(Quest, "QUEST_STRING", quest);

    [Serves("5486_BTN_SenseSkip")]
    static void ButtonClicked_5486_BTN_Skip(PnxControl balloon)
    {
        Gui.DeHighLightControl(balloon, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        if (!Player.IsAutoBattling)
            MissionWindow.Open_5520_WIN_MissionRight("5520_GRP_MissionAccept", balloon.ParentWindow!.VarKeyValue);
    }
}
