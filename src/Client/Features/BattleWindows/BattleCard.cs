using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>A commander's card on the board: his men, his points, his guard, and what he knows.</summary>
sealed class BattleCard : WindowCode<BattleCard>
{
    [Serves("693_GAU_CmdForceVal")]
    static void Onxxx_692_GAU_CmdForceVal(PnxGauge gauge, long commander) => CSBattleObjectMgr.Instance.SetForceGauge(gauge, commander);

    /// <summary>His soldiers, in the cloth of their side.</summary>
    [Serves("693_PIC_CmdMos")]
    static ControlContent Onxxx_692_PIC_CmdMos(long commander) => ControlContent.Picture(Data.GetStringData("Mos", "MOS_ICON", Troops(commander)));

    [Serves("693_PIC_CmdMos", "5589_PIC_Troops")]
    static void Over_692_PIC_CmdMos(PnxControl soldiers, long commander) => Gui.AddTooltip(soldiers, _MOS_ID, Troops(commander));

    /// <summary>The sign of a roof of shields over his men.</summary>
    [Serves("692_BOX_CmdBufType8", "693_BOX_CmdBufType8")]
    static ControlContent Onxxx_CmdID_BOX_CmdCmdBufType8(long commander)
    {
        const long shieldRoof = 20791;
        return CSBattleObjectMgr.Instance.GetBattleObject(commander)?.BattleBuff.Find_Buff_Div(shieldRoof) != null
            ? ControlContent.Picture(Data.GetStringData("AE_Commander", "CAE_ICON", shieldRoof)) : ControlContent.Nothing;
    }

    [Serves("693_LBL_BattleStatCasting")]
    static string Onxxx_692_LBL_BattleStatCasting(long commander) =>
        SkillTexts.NameOfActive(Points(commander).Casting);

    /// <summary>What he has read in a book, or what he knows by himself.</summary>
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

    /// <summary>The points that he has. What a skill takes of them shows behind the next bar.</summary>
    static void Onxxx_InBattle_BOX_ActBact(PnxBox box, long commander) => SetPoints(box, Points(commander).Now);

    /// <summary>The points that are left after the skill in the key, or the one that he prepares.</summary>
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

    /// <summary>Shows at once how many points there are, and what a skill would leave. One below 0 takes them all.</summary>
    public static void Update_InBattle_GRP_CmdBact(PnxWindow? window, long fin_btl_cur_bact, long ask_use_bact)
    {
        if (window?.GetControlByType<PnxBox>("InBattle_BOX_ActBact") is { } now)
            SetPoints(now, fin_btl_cur_bact);
        if (window?.GetControlByType<PnxBox>("InBattle_BOX_CurBact") is { } left)
            SetPoints(left, ask_use_bact < 0 ? 0 : fin_btl_cur_bact - ask_use_bact);
    }

    /// <summary>Shows somebody's points.</summary>
    /// <param name="isPrevious">The skill is paid for already, but it is yet to be seen.</param>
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

    /// <summary>Makes a bar as long as its points.</summary>
    static void SetPoints(PnxBox box, long points)
    {
        if (box.Parent is { } group)
            box.ForceSetSize(Math.Clamp((float)points / BattleSkill.MostPoints, 0, 1) * group.Rect.Width, box.Rect.Height);
    }

    static bool ReadsBooks(Commander commander) => Data.GetCSVIntData("Commander2", "CMD_TYPE", commander.OriginCMDID) == CommanderType.Noble;

    static long Of(CSBattleObject fighter, long var) => fighter.GetData(var, out var value) ? value : 0;
}
