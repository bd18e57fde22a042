using System.Numerics;
using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>A hint in each of the first battles. It appears when the player chooses his second skill, which is used when the hint closes.</summary>
static class BattleHints
{
    const double TutorialDialogDeleteTime = 5;

    /// <summary>The position after "The Larder", which unlocks automatic play.</summary>
    const long FirstOfRopewalk = 10101;

    static MainScreenController Screen => MainScreenController.Instance;

    /// <summary>Below the bar and the name of the skill.</summary>
    static Vector2 UnderBar => Screen.CalculationSizeByViewRect(new(346, 106));

    static Vector2 AboveBoard => Screen.CalculationSizeByViewRect(new(346, 350));

    static string HintPath => GUIPath("GUI/CompulsoryGUI_Kor/TutorialUI/5466_WIN_TutorialLable");

    static string EntrustPath => BattleScreen.PathOf("WIN_TBattleTurnInfo");

    /// <summary>Shows the hint for this battle, if it is due.</summary>
    /// <returns>Whether the chosen skill has to wait for it.</returns>
    public static bool ExplainBeforeBlow()
    {
        if (FirstBattles.Lesson is not (> 0 and var boat) || TimesBefore(boat) != 1)
            return false;
        return boat switch
        {
            GlobalVar.CONST_TUTORIAL_TROOPSID_01 => OpenASPETutorials(),
            FirstBattles.SecondBoat => OpenCurBactTutorials(),
            GlobalVar.CONST_TUTORIAL_TROOPSID_02 => OpenTurnTutorials(),
            _ => false,
        };
    }

    static bool OpenASPETutorials() => Explain(BattleScreen.PathOf("WIN_BattleAspect"), "780_GAU_Aspect", 3900579, UnderBar);

    /// <summary>Explains the action points. They are small, so the hint is directly below the icon that shows them.</summary>
    static bool OpenCurBactTutorials()
    {
        var path = CSBattleObjectMgr.FieldIconPath(isLeft: true, CSBattleObjectMgr.Instance.CurAttackerID);
        return Gui.FindGUIWindow(path) is { Rect: var card } && Explain(path, "InBattle_BOX_BactBg", 3900580, BelowCard(card));
    }

    static bool OpenTurnTutorials() => Explain(BattleScreen.PathOf("5487_WIN_BattleNumber"), "5487_LBL_Number", 3900581, AboveBoard);

    /// <summary>After automatic play was unlocked, shows where it is switched on. The player can choose skills meanwhile.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2)]
    static void OpenEntrustTutorials(long attacker)
    {
        const double seconds = 4;
        if (CSBattleObjectMgr.Instance.IsMyCMD(attacker) && !Player.GetPlayerInfo(0).IsClearTroopsPos(FrontRules.Ropewalk, FirstOfRopewalk)
            && Gui.FindControl<PnxToggle>(EntrustPath, "WIN_TGL_Entrust") is { Enabled: true, Value: false } entrust
            && TimesBefore(FirstOfRopewalk) == 0)
        {
            Say(EntrustPath, entrust.Name, 3900582, AboveBoard, seconds, isBlowWaiting: false);
            Gui.HighLightControl(entrust, GlobalVar.CONST_TUTORIAL_TEMPQUESTID_LW);
        }
    }

    static bool Explain(string path, string control, long text, Vector2 place)
    {
        CSBattleObjectMgr.Instance.ForceOffDetectMouseOnBattle = true;
        Say(path, control, text, place, TutorialDialogDeleteTime, isBlowWaiting: true);
        Gui.HighLightControl(Gui.FindControl<PnxControl>(path, control), isPointedAt: false);
        return true;
    }

    static void Say(string path, string control, long text, Vector2 place, double seconds, bool isBlowWaiting)
    {
        if (Gui.AddGUIObject(HintPath) is { } hint)
        {
            hint.ForceSetPosition(place.X, place.Y);
            hint.GetControl("5466_LBL_TutorialLable")?.Text = Text(text) ?? "";
            if (isBlowWaiting)
                hint.Run(EndByClick(path, control));
        }
        KXTimer.ReserveFunctions(seconds, nameof(DeleteTutorialsAndAttack),
            ("GUIName", HintPath), ("DehighlightPath", path), ("DehighlightCtlName", control), ("RequestUseSkill", isBlowWaiting ? 1L : 0));
    }

    /// <summary>A click closes the hint early and lets the attack begin. Clicks in the first second were meant for the skill.</summary>
    static IEnumerable<Wait> EndByClick(string path, string control)
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(static () => Game.Current.Input.WasPressed(PointerButton.Left));
        KXTimer.CancelReserveFunctions(nameof(DeleteTutorialsAndAttack));
        DeleteTutorialsAndAttack(HintPath, path, control, requestUseSkill: 1);
    }

    [DelayedCall(nameof(DeleteTutorialsAndAttack))]
    static void DeleteTutorialsAndAttack(string guiName, string dehighlightPath, string dehighlightCtlName, long requestUseSkill)
    {
        Gui.DeleteGUIObject(guiName);
        Gui.DeHighLightControl(Gui.FindControl<PnxControl>(dehighlightPath, dehighlightCtlName));
        if (requestUseSkill != 1)
            return;
        var battle = CSBattleObjectMgr.Instance;
        if (battle.PlayerAttackTurn)
            ActionButtons.UseChosenSkill();
        battle.ForceOffDetectMouseOnBattle = false;
    }

    /// <summary>The place below an icon, or above it if the icon is in the last row.</summary>
    static Vector2 BelowCard(Rect card)
    {
        const float gap = 4;
        var (width, height) = (Screen.GetXLength(460), Screen.GetYLength(44));
        var below = card.Bottom + gap;
        return new(Math.Max(gap, card.Centre.X - width / 2), below + height <= Game.Current.Screen.Y ? below : card.Y - gap - height);
    }

    /// <summary>Counts the calls for a position since the login. The first call returns 0.</summary>
    static int TimesBefore(long position) =>
        Singleton<Asked>.Instance.Times[position] = Singleton<Asked>.Instance.Times.GetValueOrDefault(position, -1) + 1;

    sealed class Asked : IAccountState
    {
        public Dictionary<long, int> Times { get; } = [];
    }
}
