using ZPGUIManager;
using static Larkon.Shared.BattleDetailType;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// The player's turn: pointing at a commander's icon shows the skills that can be used on that commander, and a click
/// on a skill uses it. The client shows the time that is left; what happens at its end is decided by the server.
/// </summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>The actions that a commander can do without a target.</summary>
    static readonly long[] BasicActs = [BattleSkill.Wait, BattleSkill.Withdraw, BattleSkill.StepUp, BattleSkill.FallBack];

    internal static string TooltipPath => UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/TooltipUI/TLT_TBattle_SkillDetail");

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2)]
    public void OnSelectTargetAndSkillPar2(long attackerID, long aid)
    {
        SelectTargetAndSkill(attackerID);
        if (Cur_ASPE != -1 && Cur_ASPE != VarValue(_FIN_BTL_ASPE))
            Run(StartUpdateASPE());
        // The time from the server counts: against other players it can be shorter than usual.
        LeftTimeOfSelectTargetAndSkill = VarValue(_FIN_BTL_TIME_TO_CHOOSE) is >= 0 and var left ? left
            : IsPVP() ? 8
            : GetBattleDetailType() is BattleDetailType_Conquer or BattleDetailType_CWar or BattleDetailType_FreeWar or BattleDetailType_GWar_SummonAI ? 15
            : 30;
        KXTimer.CancelReserveFunctions("LeftTimeOfSelectTarget");
        if (!IsUnhurried)
            KXTimer.ReserveFunctions(0.1, "LeftTimeOfSelectTarget", ("FIN_BTL_ID", VarValue(_FIN_BTL_ID)));
    }

    /// <summary>Whether to hide the time for a turn. In the tutorial battles the server waits for minutes.</summary>
    bool IsUnhurried => CSSceneController.Instance.IsFirstGame
        && VarValue(_FIN_BTL_ID) is GameConstants.CONST_TUTORIAL_TROOPSID_01 or GameConstants.CONST_TUTORIAL_TROOPSID_02;

    void SelectTargetAndSkill(long attackerID)
    {
        if (GetBattleObject(attackerID)?.BattleWindow is null)
            return;
        ClearSkillList();
        DeleteAllBattleTargetIcon();
        CurAttackerID = attackerID;
        if (!IsMyCMD(attackerID))
            return;
        (PlayerAttackTurn, IsSpriteActing) = (true, false);
        MouseOnRestingPointer();
    }

    /// <summary>Raises the enter event for the icon under the pointer again, because the pointer may have reached it before a choice was possible.</summary>
    static void MouseOnRestingPointer()
    {
        PnxFormsManager.Instance.Entered = null;
        PnxFormsManager.Instance.Entered = GUI.GetRandomGUI(Game.Current.Input.Pointer);
    }

    /// <summary>Counts a second of the time for a choice. During a tutorial, and in the battle with the id 1, the time stands still.</summary>
    [DelayedCall("LeftTimeOfSelectTarget")]
    void CountDown(long finBtlId)
    {
        if ((!PlayerAttackTurn && !IsPVP()) || AutomaticPlay.IsOn)
            return;
        BattleScreen.ShowChoiceTime(LeftTimeOfSelectTargetAndSkill);
        if (LeftTimeOfSelectTargetAndSkill < 1)
            return;
        KXTimer.ReserveFunctions(1, "LeftTimeOfSelectTarget");
        if (finBtlId != 1 && !ForceOffDetectMouseOnBattle)
            LeftTimeOfSelectTargetAndSkill--;
    }

    void StopCountDown()
    {
        LeftTimeOfSelectTargetAndSkill = 0;
        KXTimer.CancelReserveFunctions("LeftTimeOfSelectTarget");
        BattleScreen.ShowChoiceTime(null);
    }

    /// <summary>When the player points at a commander's icon, shows that commander on the stage, and the possible skills on the icon.</summary>
    void MouseOnIcon(long cmd, PnxWindow icon)
    {
        if (ForceOffDetectMouseOnBattle || !PlayerAttackTurn || IsSpriteActing || AutomaticPlay.IsOn
            || (IsLeftCommander(cmd) && VarValue(_FIN_BTL_ID) == FirstBattles.SecondBoat))
            return;
        ClearSkillList();
        DeleteAllBattleTargetIcon();
        if (cmd == CurAttackerID)
        {
            LeaveStageTo(cmd);
        }
        else if (IsMyCMD(cmd))
        {
            MyTeamCmdIDByMouserOver = cmd;
            MakeMyTeamSprites(cmd, EnterBattleObjectType.Side);
        }
        else
        {
            MakeOtherSprites(cmd, EnterBattleObjectType.Side);
        }
        CurEnemyID = cmd;
        MakeSkillList(cmd, icon);
        SetBattleTargetIcon(cmd);
        CursorHints.OpenMouseClickTutorial();
    }

    /// <summary>Shows only the commander whose turn it is.</summary>
    void LeaveStageTo(long acting)
    {
        if (IsLeftCommander(acting))
        {
            ResetRightCommanderSprite();
            SetActiveAllBuffInfoUI(KXDirection.RIGHT, false);
        }
        else
        {
            ResetLeftCommanderSprite();
            SetActiveAllBuffInfoUI(KXDirection.LEFT, false);
        }
        if (LeftCommanderID != acting && RightCommanderID != acting)
            MakeOtherSprites(acting, EnterBattleObjectType.Side);
    }

    void MakeSkillList(long targetID, PnxWindow icon)
    {
        if (Player.PlayerSpecialState != SPECIALSTATE.TBattle || GetBattleObject(CurAttackerID) is not { } attacker || GetBattleObject(targetID) is not { } target)
            return;
        var points = attacker.GetVarValue(_FIN_BTL_CUR_BACT);
        if (Player.GetCommander(CurAttackerID) is { } commander)
        {
            target.TempSkillList.AddRange(SkillSlot.All
                .Where(slot => slot.IsOpenAt(Data.Tables, commander.Level))
                .Select(slot => commander.GetVarValue(slot.Skill))
                .Where(skill => skill > 0 && IsRightTarget(attacker, target, Data.GetCSVIntData("Skill_Active", "ASK_TARGET", skill))
                    && Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skill) <= points));
        }
        UpdateSkillList(target.TempSkillList, targetID, CurAttackerID, icon);
    }

    /// <summary>Shows the skills on the icon. A skill that can't be used now is disabled, and its tooltip says why.</summary>
    void UpdateSkillList(List<long> skills, long targetID, long attackerID, PnxWindow icon)
    {
        var side = Prefix(targetID);
        var isSelf = targetID == attackerID;
        if ((!isSelf && skills.Count == 0) || ActionPanel(side, icon) is not { } panel)
            return;
        panel.GetControl($"{side}_GRP_BattleGroupAct")?.Visible = true;
        panel.GetControl($"{side}_GRP_BasicAct")?.Visible = isSelf;
        for (var i = 0; isSelf && i < BasicActs.Length; i++)
            Bind(panel, $"{side}_BTN_Act_{i + 1}", $"{side}_LBL_Act_{i + 1}", attackerID, BasicActs[i]);
        for (var i = 0; i < SkillSlot.All.Length; i++)
        {
            var (name, price) = ($"{side}_BTN_Skill_{i + 1}", $"{side}_LBL_Skill_{i + 1}");
            var isThere = i < skills.Count;
            panel.GetControl(name)?.Visible = isThere;
            panel.GetControl(price)?.Visible = isThere;
            if (!isThere || Bind(panel, name, price, attackerID, skills[i]) is not { } button)
                continue;
            var refusal = WhyNot(attackerID, targetID, skills[i]);
            button.Enabled = refusal == 0;
            if (panel.GetControl(price) is { } label)
            {
                label.Enabled = button.Enabled;
                label.Style.Normal.TextColor = (button.Enabled ? label.Style.Active : label.Style.Focused).TextColor;
            }
            if (refusal != 0)
                button.VarKeyName = refusal;
        }
        if (panel.IsFitting)
            panel.FitContent();
    }

    /// <summary>The window with the skill buttons: the icon itself, on phones a window of its own.</summary>
    static PnxWindow? ActionPanel(string side, PnxWindow icon) =>
        GlobalConfig.Instance.IsMobile ? GUI.AddGUIObjectWithoutUpdate(BattleUI($"{side}_WIN_BattleGroupAct")) : icon;

    static PnxControl? Bind(PnxWindow panel, string button, string price, long attackerID, long skill)
    {
        foreach (var name in new[] { price, button })
        {
            if (panel.GetControl(name) is { } control)
                GUI.UpdateContentsControl(control, attackerID, skill);
        }
        return panel.GetControl(button);
    }

    /// <summary>Removes the offered skills from all icons.</summary>
    public void ClearSkillList()
    {
        foreach (var (id, _) in Battledata.BattleObjects)
            ClearSkillList(id);
    }

    public void ClearSkillList(long cmd_id)
    {
        if (GetBattleObject(cmd_id) is not { } fighter)
            return;
        fighter.TempSkillList.Clear();
        if (GlobalConfig.Instance.IsMobile)
            GUI.DeleteGUIObject(BattleUI($"{Prefix(cmd_id)}_WIN_BattleGroupAct"));
        fighter.BattleWindow?.GetControl(Prefix(cmd_id) + "_GRP_BattleGroupAct")?.Visible = false;
    }

    /// <summary>Removes the offered skills of all other commanders, and the target marks on the side of this one.</summary>
    public void ClearSkillListExcept(long TargetID)
    {
        foreach (var (id, fighter) in Battledata.BattleObjects)
        {
            if (id == TargetID)
                continue;
            fighter.TempSkillList.Clear();
            if (IsLeftCommander(id) == IsLeftCommander(TargetID))
                DeleteBattleTargetIcon(id);
        }
    }

    public void ClearSkillTooltipOnBattleField() => GUI.DeleteGUIObject(TooltipPath);

    /// <summary>The commander of a side in this place, or 0.</summary>
    public long GetCmdIDByIndex(KXDirection direction, long index) => Battledata.GetCommanderAt(direction, index);
}
