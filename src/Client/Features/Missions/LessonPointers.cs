using Larkon.Client;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.MissionTexts;

namespace ZPGUIManager;

/// <summary>Shows new lords where the next lesson goes on: a control on the screen, or a building on the map.</summary>
static class LessonPointers
{
    /// <summary>One thing at a time, and none while the player has to answer something.</summary>
    [ServesPlayer(PlayerCall.ShowTutorialPointers)]
    static void ShowTutorialPointers()
    {
        if (Player.MyNation is not { } nation || Gui.IsHavingMouseLeftUI || MsgSystem.Instance.IsMSGDialogOpend)
            return;
        foreach (var (quest, window, name) in nation.GetTutorialControls())
        {
            if (Gui.FindControl<PnxControl>(window, name) is not { Enabled: true, IsShown: true } control)
                continue;
            Gui.HighLightControl(control, quest);
            if (Gui.IsHavingMouseLeftUI)
                return;
        }
        if (!Gui.IsPossibleAttatchSpriteArrow() || PlayerCalls.Is(PlayerCall.IsHavingArrowBtns))
            return;
        foreach (var arrow in nation.GetTutorialArrows(Player.CurBGMapState).Where(arrow => arrow.Target == ArrowTarget.Building).Take(1))
            MapArrows.Instance.PointAt(arrow);
    }

    /// <summary>The lesson is over, and so is the pointing.</summary>
    [ServesPlayer(PlayerCall.UpdateQuestComUI)]
    static void EndPointing(long quest) =>
        Gui.DeHighLightControl(Convert(Data.GetCSVData(Quest, "QUEST_GUI_NAME", quest) ?? ""), Data.GetCSVData(Quest, "QUEST_GUI_CON_NAME", quest) ?? "", quest);
}
