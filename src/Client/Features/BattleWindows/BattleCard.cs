using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>A commander's icon on the board: soldiers, action points, guard and skills.</summary>
sealed class BattleCard : WindowCode<BattleCard>
{
    [Serves("693_GAU_CmdForceVal")]
    static void Onxxx_692_GAU_CmdForceVal(PnxGauge gauge, long commander) => CSBattleObjectMgr.Instance.SetForceGauge(gauge, commander);

    [Serves("693_PIC_CmdMos")]
    static ControlContent Onxxx_692_PIC_CmdMos(long commander) => ControlContent.Picture(Data.GetStringData("Mos", "MOS_ICON", Troops(commander)));

    [Serves("693_PIC_CmdMos", "5589_PIC_Troops")]
    static void Over_692_PIC_CmdMos(PnxControl soldiers, long commander) => Gui.AddTooltip(soldiers, _MOS_ID, Troops(commander));

    /// <summary>The icon of the effect "shield roof", which protects the commander's soldiers.</summary>
    [Serves("692_BOX_CmdBufType8", "693_BOX_CmdBufType8")]
    static ControlContent Onxxx_CmdID_BOX_CmdCmdBufType8(long commander)
    {
        const long shieldRoofEffect = 20791;
        return CSBattleObjectMgr.Instance.GetBattleObject(commander)?.BattleBuff.Find_Buff_Div(shieldRoofEffect) != null
            ? ControlContent.Picture(Data.GetStringData("AE_Commander", "CAE_ICON", shieldRoofEffect)) : ControlContent.Nothing;
    }

    [Serves("693_LBL_BattleStatCasting")]
    static string Onxxx_692_LBL_BattleStatCasting(long commander) =>
        SkillTexts.NameOfActive(Points(commander).Casting);

    /// <summary>The special skill. Noble commanders have it from a book for some days, of which the last are red. Others have up to two.</summary>
    [Serves("693_LBL_BattleStatSkillBook")]
    static string Onxxx_692_LBL_BattleStatSkillBook(PnxControl label, long commander)
    {
        const long lastDays = 5;
        if (Player.GetCommander(commander) is not { } found || Points(commander).Casting != 0)
            return "";
        if (!ReadsBooks(found))
            return SkillTexts.NameOfPassive(Data.GetCSVIntData("Commander2", "CMD_TPSK_SP_4", found.OriginCMDID));
        if (!found.IsTimeLeftOfSP2)
            return "";
        if (found.DaysOfSP2 <= lastDays && Player.IsMyCommander(commander))
            label.Style.Normal.TextColor = CSColors.RedColor;
        return SkillTexts.NameOfPassive(found.GetVarValue(_FIN_CMD_SP2));
    }

    [Serves("693_LBL_BattleStatSkillBook2")]
    static string Onxxx_692_LBL_BattleStatSkillBook2(long commander) =>
        Player.GetCommander(commander) is { } found && !ReadsBooks(found) && Points(commander).Casting == 0
            ? SkillTexts.NameOfPassive(Data.GetCSVIntData("Commander2", "CMD_TPSK_SP_5", found.OriginCMDID))
            : "";

    [Serves("693_BOX_SkillBook")]
    static ControlContent Onxxx_692_BOX_SkillBook(long commander) => ControlContent.ShownIf(
        Player.GetCommander(commander) is { IsTimeLeftOfSP2: true } found && found.GetVarValue(_FIN_CMD_SP2) >= 1);

    [Serves(
        "692_NBOX_SpearVal", "692_NBOX_TacticVal", "692_NBOX_RuseVal",
        "693_NBOX_ShieldVal", "693_NBOX_SpearVal", "693_NBOX_TacticVal", "693_NBOX_RuseVal")]
    static string Onxxx_692_NBOX_ShieldVal(long commander) => $"{CSBattleObjectMgr.Instance.GetBattleObject(commander)?.Cur_Grd_Val ?? 0}%";

    /// <summary>The bar of the commander's action points. The next bar covers it, except for the part that a skill would cost.</summary>
    static void Onxxx_InBattle_BOX_ActBact(PnxBox box, long commander) => SetPoints(box, Points(commander).Now);

    /// <summary>The bar of the points that are left after the skill in the key var, or else after the skill that the commander is preparing.</summary>
    static void Onxxx_InBattle_BOX_CurBact(PnxBox box, long skill, long commander)
    {
        var (now, casting, reserved) = Points(commander);
        if (casting > 0)
            reserved = now;
        if (skill is not (0 or _FIN_BTL_CMD_ID))
            casting = skill;
        var cost = casting < 1 ? 0 : CostOf(casting) is >= 0 and var price ? price : reserved;
        SetPoints(box, now - cost);
    }

    /// <summary>Shows a number of action points, and how many of them a skill would leave. A cost below 0 means all points.</summary>
    public static void Update_InBattle_GRP_CmdBact(PnxWindow? window, long fin_btl_cur_bact, long ask_use_bact)
    {
        if (window?.GetControlByType<PnxBox>("InBattle_BOX_ActBact") is { } now)
            SetPoints(now, fin_btl_cur_bact);
        if (window?.GetControlByType<PnxBox>("InBattle_BOX_CurBact") is { } left)
            SetPoints(left, ask_use_bact < 0 ? 0 : fin_btl_cur_bact - ask_use_bact);
    }

    /// <summary>Shows a commander's action points.</summary>
    /// <param name="isPrevious">The skill is paid already, but not played yet. So its cost is added again.</param>
    public static void Update_InBattle_GRP_CmdBact(long btl_cmd_id, long skillID, bool isPrevious)
    {
        var icon = CSBattleObjectMgr.Instance.GetBattleFieldIcon(btl_cmd_id);
        var cost = Math.Max(0, CostOf(skillID));
        if (isPrevious)
            Update_InBattle_GRP_CmdBact(icon, Points(btl_cmd_id).Now + cost, cost);
        else
            UpdateContentsGroup(icon, "InBattle_GRP_CmdBact", skillID, btl_cmd_id);
    }

    static long Troops(long commander) => Player.GetCommander(commander)?.GetVarValue(_FIN_CUR_TMOS) ?? 0;

    static (long Now, long Casting, long Reserved) Points(long commander) =>
        CSBattleObjectMgr.Instance.GetBattleObject(commander) is { } fighter
            ? (Of(fighter, _FIN_BTL_CUR_BACT), Of(fighter, _FIN_BTL_SKILL), Of(fighter, _FIN_BTL_RES_CUR_BACT))
            : default;

    static long CostOf(long skill) => Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skill);

    static void SetPoints(PnxBox box, long points)
    {
        if (box.Parent is { } group)
            box.ForceSetSize(Math.Clamp((float)points / BattleSkill.MostPoints, 0, 1) * group.Rect.Width, box.Rect.Height);
    }

    static bool ReadsBooks(Commander commander) => Data.GetCSVIntData("Commander2", "CMD_TYPE", commander.OriginCMDID) == CommanderType.Noble;

    static long Of(CSBattleObject fighter, long var) => fighter.GetData(var, out var value) ? value : 0;
}
