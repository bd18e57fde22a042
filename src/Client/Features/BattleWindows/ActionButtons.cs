using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The buttons on an icon of the board: what the acting commander can do to the commander whom the player points at.</summary>
sealed class ActionButtons : WindowCode<ActionButtons>
{
    /// <summary>Uses a skill. Buttons of skills that can't be used now are disabled.</summary>
    [Serves("692_BTN_Act_1..4", "692_BTN_Skill_1..5", "693_BTN_Act_1..4", "693_BTN_Skill_1..5")]
    static void ButtonClicked_692_BTN_SkillAct(long skill)
    {
        var battle = CSBattleObjectMgr.Instance;
        battle.CurSkillID = skill;
        battle.ClearSkillTooltipOnBattleField();
        battle.ClearSkillList();
        if (!BattleHints.ExplainBeforeBlow())
            UseChosenSkill();
    }

    /// <summary>A click on the icon beside the buttons uses the skill if there is only one. If there are several, the player is asked to choose.</summary>
    [Serves("693_BOX_Veil")]
    static void Clicked_692_BOX_Veil(PnxBox veil)
    {
        var buttons = veil.ParentWindow?.GetControlByTypes<PnxButton>().FindAll(button => button.IsShown) ?? [];
        if (buttons is [{ Enabled: true } only])
            only.MakeButtonClick(new ClickEventArgs(MouseButton.Left));
        else if (buttons.Exists(button => button.Enabled))
            CSTextBoardManager.Instance.OnTextBoard(Text(3942027) ?? "");
    }

    public static void UseChosenSkill()
    {
        var battle = CSBattleObjectMgr.Instance;
        battle.RequestUseSkill(battle.CurEnemyID, battle.CurSkillID);
        FirstBattles.EndLesson();
        battle.GetBattleObject(battle.CurAttackerID)?.BactPreViewCount = 0;
        battle.PlayerAttackTurn = false;
    }

    [Serves("692_BTN_Skill_1..5", "693_BTN_Skill_1..5")]
    static string Onxxx_692_BTN_Act(long skill) => SkillTexts.NameOfActive(skill);

    /// <summary>The cost of a skill in action points. A cost below 0 in the table means all points. The spaces leave room for the icon of the points.</summary>
    [Serves("692_LBL_Act_1..2", "693_LBL_Act_1..2", "692_LBL_Skill_1..5", "693_LBL_Skill_1..5")]
    static string Onxxx_692_LBL_SkillAct(long attacker, long skill)
    {
        var cost = SkillTooltip.Column(skill, "ASK_USE_BACT");
        return $"(    −{(cost < 0 ? CSBattleObjectMgr.Instance.GetBattleObject(attacker)?.GetVarValue(_FIN_BTL_CUR_BACT) ?? 0 : cost)})";
    }

    /// <summary>The cost of a step forward or back. The button has no room for brackets.</summary>
    [Serves("692_LBL_Act_4", "693_LBL_Act_3", "693_LBL_Act_4")]
    static string Onxxx_692_LBL_Act_3(long skill) => $"−{SkillTooltip.Column(skill, "ASK_USE_BACT")}";

    /// <summary>Shows whom a skill hits, its cost and its effect, or why it can't be used.</summary>
    [Serves("692_BTN_Act_1..4", "692_BTN_Skill_1..5", "693_BTN_Act_1..4", "693_BTN_Skill_1..5")]
    static void Over_692_BTN_SkillAct(PnxControl button, long reason, long skill)
    {
        var battle = CSBattleObjectMgr.Instance;
        if (skill == 0 || AddGUIObject(CSBattleObjectMgr.TooltipPath, _ASK_ID, skill) is not { } tooltip)
            return;
        Gui.FindGUIForm(CSBattleObjectMgr.TooltipPath)!.IsTip = true;
        SkillTooltip.Fill(tooltip, battle.CurAttackerID, skill, button.Enabled ? 0 : reason);
        SkillTooltip.Place(tooltip, button, button.Enabled ? battle.OnSplashSkill(battle.CurAttackerID, battle.CurEnemyID, skill) : []);
        battle.ShowPreBact(skill, battle.CurAttackerID);
        battle.ShowSkillNameUI(skill, isAnimation: false);
    }

    [Serves("692_BTN_Act_1..4", "692_BTN_Skill_1..5", "693_BTN_Act_1..4", "693_BTN_Skill_1..5")]
    static void Out_692_BTN_SkillAct(PnxControl button)
    {
        var battle = CSBattleObjectMgr.Instance;
        battle.ClearSkillTooltipOnBattleField();
        if (!battle.PlayerAttackTurn)
            return;
        battle.ClearSkillListExcept(battle.CurEnemyID);
        battle.DeleteSkillNameUI(0, 0);
        BattleCard.Update_InBattle_GRP_CmdBact(battle.CurAttackerID, _FIN_BTL_CMD_ID, isPrevious: false);
    }
}

file static class SkillTooltip
{
    const float Gap = 8;

    public static long Column(long skill, string column) => Data.GetCSVIntData("Skill_Active", column, skill);

    public static void Fill(PnxWindow tooltip, long attacker, long skill, long reason)
    {
        if (tooltip.GetControlByType<PnxLabel>("3010_LBL_Head") is not { } head || tooltip.GetControlByType<PnxLabel>("3010_LBL_Desc") is not { } desc)
            return;
        head.Text = SkillTexts.ReachAndCost(skill);
        desc.Text = (reason == 0
            ? StringManager.Instance.MakeString(Text(Data.GetCSVIntData("Skill_Active", "ASK_DESC", skill)) ?? "", [], _FIN_CMD_ID, attacker)
            : Text(reason switch { 3 => 3900873, 2 when Column(skill, "ASK_REQ_RAIN") == 2 => 3900549, 2 => 3900389, _ => 3900390 })) ?? "";
        if (reason != 0)
            desc.Style.Normal.TextColor = CSColors.DarkPinkColor;
        tooltip.ResizingWindow(desc, desc.Text, 12);
    }

    /// <summary>Places the tooltip beside the icon. It moves above the board if it would cover other commanders whom the skill hits.</summary>
    public static void Place(PnxWindow tooltip, PnxControl button, IReadOnlyList<long> reached)
    {
        var battle = CSBattleObjectMgr.Instance;
        var card = button.ParentWindow!.Rect;
        var screen = Game.Current.Screen;
        var x = card.Right + Gap + tooltip.Size.X <= screen.X ? card.Right + Gap : card.X - Gap - tooltip.Size.X;
        tooltip.ForceSetPosition(x, Math.Min(button.AbsoluteLocation.Y, screen.Y - tooltip.Size.Y - Gap));
        if (reached.Any(id => battle.GetBattleObject(id)?.BattleWindow is { } other && !other.Rect.Intersect(tooltip.Rect).IsEmpty))
            tooltip.ForceSetPosition(x, battle.GetBattleIconLocation(1, KXDirection.LEFT).Y - 2 * Gap - tooltip.Size.Y);
    }
}
