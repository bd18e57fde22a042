using Larkon.Client;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>Missions on offer: a balloon stands where somebody has one to give, and a click on it tells more.</summary>
sealed class MissionOffers : WindowCode<MissionOffers>
{
    readonly List<string> balloons = [];
    readonly HashSet<long> heardAtCastle = [];

    static string Path => GUIPath("GUI/CompulsoryGUI/BattleTalkBalloonUI/5486_WIN_Scenario_Castle_Dialog");

    public bool IsOfferPointedAt => Gui.PointedControl?.ParentWindow is { } window && balloons.Exists(path => FindGUIWindow(path) == window);

    /// <summary>Whether an arrow may stand on the map now. It never does while a control is pointed at, nor where the houses do nothing.</summary>
    public bool IsPossibleAttatchSpriteArrow() => !Gui.IsHavingMouseLeftUI && !CSGlobalGameServerInfo.Instance.IsOnShareServer && IsPossibleToOffer();

    /// <summary>Whether missions can be offered on the map now, whatever a lesson points at. Balloons go when they can't.</summary>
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
    /// Puts up a balloon for a mission at a point of the screen, or as near as the bars around the map let it. Large windows hide them all.
    /// </summary>
    public void AddQuestDialogUI(long questID, float x, float y)
    {
        var path = Path + questID;
        if (CSGlobalGameServerInfo.Instance.IsOnShareServer || IsOpened(path)
            || Gui.OpenWindows.Any(open => FindGUIWindow(open) is { IsToggled: true }))
            return;
        if (BuildGUI(Path) is not { } built || AddGUIObject(path, built, 0, questID) is not { } window)
            return;
        var (screen, size) = (Game.Current.Screen, MainScreenController.Instance);
        window.ForceSetPosition(
            Math.Clamp(x, size.GetXLength(40), screen.X - window.Rect.Width - size.GetXLength(80)),
            Math.Clamp(y, size.GetYLength(80), screen.Y - window.Rect.Height - size.GetYLength(60)));
        balloons.Add(path);
        // The first ones of a campaign are pointed at, if nothing else is.
        if (GUIManager.PointerSides.ContainsKey(questID))
            Gui.HighLightControl(window.GetControl("5486_BTN_Skip"), questID, isPointedAt: !Gui.IsHavingMouseLeftUI);
    }

    /// <summary>Balloons stay as long as all of them are still on offer. Otherwise they are put up anew, without gaps.</summary>
    public void CheckOffers(IEnumerable<long> offered)
    {
        if (balloons.Except(offered.Select(quest => Path + quest)).Any())
            ClearQuestDialog();
    }

    /// <summary>Takes down the balloon of one mission.</summary>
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

    /// <summary>Points at the first balloon, once it is there.</summary>
    /// <returns>Always true: it will be there soon.</returns>
    public bool PointAtOffer()
    {
        Gui.HighLightControl(balloons.Count > 0 ? FindGUIWindow(balloons[0])?.GetControl("5486_BTN_SenseSkip") : null,
            GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        return true;
    }

    /// <summary>A finger means the castle's balloon as well as the castle. Once the player has heard of a mission, it means the castle.</summary>
    /// <returns>Whether there was a mission to hear of.</returns>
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
