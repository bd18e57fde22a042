using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The displays of soldiers, action points and the upper hand (ASPE), which tells to which side the battle leans.</summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>The left end of the upper hand's gauge, in design units.</summary>
    const float AspectLeft = 222;

    const float AspectWidth = 709;

    string PortraitPath(long cmdID) => BattleUI(cmdID == RightCommanderID ? "WIN_TBattlePortrait_Enemy" : "WIN_TBattlePortrait_Cmd");

    /// <summary>Shows on an icon how many soldiers are left. The gauge is green from half of them on.</summary>
    public void SetForceGauge(PnxGauge gauge, long btl_cmd_id)
    {
        if (GetBattleObject(btl_cmd_id) is not { } fighter)
            return;
        gauge.Max_Value = GetMaxForceOrHp(btl_cmd_id);
        gauge.Min_Value = 0;
        gauge.CurrentValue = fighter.Cur_Force;
        ColourGauge(gauge, fighter.Cur_Force);
    }

    /// <summary>Moves a commander's gauges to the present number of soldiers.</summary>
    public void UpdateHP(long cmdID, float anitime, float delay = 0)
    {
        if (GetBattleObject(cmdID) is not { BattleWindow: { } icon } fighter)
            return;
        fighter.Cur_Force = GetCurForceOrHp(cmdID);
        Animate(icon.GetControlByType<PnxGauge>(Prefix(cmdID) + "_GAU_CmdForceVal"), cmdID, anitime, delay);
        if (cmdID == LeftCommanderID || cmdID == RightCommanderID)
            Animate(GUI.FindGUIWindow(PortraitPath(cmdID))?.GetControlByType<PnxGauge>(), cmdID, anitime, delay);
    }

    void Animate(PnxGauge? gauge, long cmdID, float anitime, float delay)
    {
        if (gauge is null || GetBattleObject(cmdID) is not { } fighter)
            return;
        gauge.Max_Value = GetMaxForceOrHp(cmdID);
        gauge.UpdateCurValueWithAni(delay, anitime, fighter.Cur_Force);
        ColourGauge(gauge, fighter.Cur_Force);
    }

    static void ColourGauge(PnxGauge gauge, long force)
    {
        var isWeak = 2 * force < gauge.Max_Value;
        gauge.Style.OnNormal.Background = (isWeak ? gauge.Style.OnFocused : gauge.Style.OnActive).Shown;
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_UPDATE_NPC_CUR_FORCE)]
    public void UpdateNPCBattleIcon() => UpdateAllHPOnCMDs(0, 0, 0);

    [OnCommand(PacketCommandID.PCOMMANDID_GC_UPDATEHP_ALLCMD_PAR2)]
    void OnUpdateAllHP(long delay, long exceptCMDID) => UpdateAllHPOnCMDs(delay / 1000f, exceptCMDID, 1.25f * BattleAccParameter);

    /// <summary>Moves the soldier gauges of all commanders except one to their present numbers.</summary>
    public void UpdateAllHPOnCMDs(float delay, long exceptCMDID, float anitime)
    {
        foreach (var (id, _) in Battledata.BattleObjects)
        {
            if (id != exceptCMDID)
                UpdateHP(id, anitime, delay);
        }
    }

    /// <summary>Shows the upper hand: blue for the left side, red for the right one.</summary>
    public void SetASPEGauge(PnxGauge gauge)
    {
        if (Cur_ASPE == -1)
            Cur_ASPE = VarValue(_FIN_BTL_ASPE);
        (gauge.Min_Value, gauge.Max_Value) = (0, 2 * MaxASPE);
        gauge.CurrentValue = Cur_ASPE;
    }

    /// <summary>Moves the gauge of the upper hand and its arrow to the present value.</summary>
    public IEnumerable<Wait> StartUpdateASPE()
    {
        Cur_ASPE = VarValue(_FIN_BTL_ASPE);
        if (GUI.FindGUIWindow(BattleUI("WIN_BattleAspect")) is not { } window || window.GetControlByType<PnxGauge>("780_GAU_Aspect") is not { } gauge)
            yield break;
        var time = 1.1f * BattleAccParameter;
        gauge.UpdateCurValueWithAni(0, time, Cur_ASPE);
        BattleScreen.Update5485_LBL_Count(Cur_ASPE);
        StopRoutines("UpdateArrowValue");
        if (window.GetControlByType<PnxLabel>("780_LBL_Arrow") is { } arrow)
            Run(UpdateArrowValue(gauge, arrow, time + 0.1), "UpdateArrowValue");
    }

    static IEnumerable<Wait> UpdateArrowValue(PnxGauge gauge, PnxLabel arrow, double seconds)
    {
        for (var end = Game.Current.Time.Now + seconds; gauge.Exists() && arrow.Exists();)
        {
            arrow.Text = $"{(long)gauge.CurrentValue}";
            var x = MainScreenController.Instance.GetXLength(AspectLeft + AspectWidth * gauge.GaugePercent);
            arrow.ForceSetXPosition(x - arrow.Size.X / 2);
            if (Game.Current.Time.Now >= end)
                yield break;
            yield return Wait.Frame;
        }
    }

    /// <summary>Shows on a commander's icon how many action points a skill would leave.</summary>
    public void ShowPreBact(long SkillID, long cmdID)
    {
        if (GetBattleObject(cmdID) is { BattleWindow: { } icon } fighter)
            BattleCard.Update_InBattle_GRP_CmdBact(icon, fighter.GetVarValue(_FIN_BTL_CUR_BACT), Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", SkillID));
    }

    [OnCommand(PacketCommandID.PCOMMANDID_GC_UPDATEAP_CMD_PAR2)]
    void OnUpdateAP(long delay, long cmdID) => KXTimer.ReserveFunctions(delay / 1000.0 * BattleAccParameter, "Update_CmdBackTUI", ("CMDID", cmdID));

    [DelayedCall("Update_CmdBackTUI")]
    static void UpdateAP(long cmdid) => BattleCard.Update_InBattle_GRP_CmdBact(cmdid, _FIN_BTL_CMD_ID, isPrevious: false);

    /// <summary>The sum of all action points. Commanders with negative points count as 0.</summary>
    public long GetTotalCurBackOfCMDs() => Battledata.BattleObjects.Sum(one => Math.Max(0, one.Value.GetVarValue(_FIN_BTL_CUR_BACT)));

    /// <summary>The sum of the left side's action points, including negative ones.</summary>
    public long GetTotalCurBackOfLeftCMDs() =>
        Battledata.BattleObjects.Where(one => IsLeftCommander(one.Key)).Sum(one => one.Value.GetVarValue(_FIN_BTL_CUR_BACT));
}
