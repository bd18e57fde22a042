using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The selected commander in the window of commanders: who he is, how many soldiers he has, and what can be done with him.</summary>
sealed class CommanderDetails : WindowCode<CommanderDetails>
{
    const long LevelForMastery = 41;

    public static void Update5554_GRP_DetailSkill(PnxWindow window)
    {
        var id = TroopsWindow.GetSelectedCommanderInCommanderListT();
        if (Player.MyNation?.GetCommander(id) is null)
        {
            window.SetVisibleControl<PnxGroup>("5554_GRP_DetailSkill", false);
            return;
        }
        window.SetVisibleControl<PnxGroup>("5554_GRP_DetailSkill", true);
        UpdateContentsGroup(window, "5554_GRP_DetailSkill", _FIN_CMD_ID, id);
        CommanderList.PutBehind(window, "5554_LBL_DetailCmdName", "5554_PIC_DetailCmdFlag");
        if (window.GetControl("5554_PIC_DetailCmdFlag") is { } flag)
            window.GetControl("5554_LBL_DetailCmdFlag")?.ForceSetXPosition(flag.Rect.Right + CommanderList.FlagDistance);
        CommanderSkills.UpdateVisibleRetentionSkill(window, id);
        CommanderSkills.UpdateSkillCheckBox(window, id);
    }

    static bool CanClick_5554_BTN_CmdInitMos(long id) => Player.GetCommander(id) is { } commander
        && CommanderRules.CanChange(Data.Tables, commander.OriginCMDID, Player.GetBuildingLV(TavernBuildingID));

    static bool CanClick_5554_BTN_EquipCancelAll(long id) => Player.GetCommander(id) is { IsEquipedItem: true };

    static bool CanClick_5554_BTN_CmdInitSkill(long id) => Player.GetCommander(id) is { } commander && CommanderGrowth.CanForget(Data.Tables, commander);

    /// <summary>Shows the button for dismissing a commander if he can't be merged, and from level 41 on the one for teaching him.</summary>
    public static void Update_MasteryBtn(PnxWindow window, long id)
    {
        var commander = Player.GetCommander(id);
        window.SetHidableControl<PnxButton>("5554_BTN_Dismiss", commander != null && Data.IsLock_Commander(commander.OriginCMDID));
        window.SetHidableControl<PnxButton>("5554_BTN_Mastery", commander != null && Player.Level >= LevelForMastery);
    }

    static string Onxxx_5554_LBL_DetailInfoMilitaryValue(long commander) => Player.GetCommander(commander) is { } found
        ? $"{CSUtils.GetString_Currency(found.GetCount(_FIN_CUR_FORCE))}/{CSUtils.GetString_Currency(found.GetCount(_FIN_MAX_FORCE))}"
        : "";

    /// <summary>Tells that the missing soldiers join by themselves. From a certain level on, they come from the barracks, which must not be empty.</summary>
    static string? Onxxx_5554_LBL_RestJoins(long commander) =>
        Player.GetCommander(commander) is { } found && found.GetCount(_FIN_CUR_FORCE) < found.GetCount(_FIN_MAX_FORCE)
        && (Player.Level < BarracksRules.FirstLevel || Player.Amount(_FIN_PC_TROOPS) > 0) ? Text(5554951) : "";

    static void Onxxx_5554_GAU_DetailMilitary(PnxGauge gauge, long commander) => ShowPart(gauge, commander, _FIN_CUR_FORCE, _FIN_MAX_FORCE);

    [Serves("5554_GAU_TrainingExp")]
    static void Onxxx_5554_GAU_GeneralExp(PnxGauge gauge, long commander) => ShowPart(gauge, commander, _FIN_CUR_EXP, _FIN_REQ_EXP);

    static void ShowPart(PnxGauge gauge, long commander, long now, long most)
    {
        var value = Player.GetPlayerData(commander, now);
        WindowLook.UpdateGaugeBar(gauge, Math.Max(0, value), value == Sentinel.ErrorValue ? 1 : Player.GetPlayerData(commander, most));
    }

    /// <summary>Switches the toggle on if the commander is the leader. Phones need its text, because they have no tooltip that explains the crown.</summary>
    static string? Onxxx_5554_TGL_DetailCheckBox(PnxToggle toggle, long commander)
    {
        toggle.SetValueWithoutEvent(commander == Player.LeaderCommander);
        toggle.Enabled = true;
        return GlobalConfig.Instance.IsMobile ? Text(3900820) : "";
    }

    static ControlContent Onxxx_5554_PIC_Leader() => ControlContent.ShownIf(!GlobalConfig.Instance.IsMobile);

    /// <summary>Makes a commander the leader. The player can't switch the leader off, because there must always be one.</summary>
    static void Changed_5554_TGL_DetailCheckBox(PnxToggle toggle, long commander)
    {
        if (toggle.Value)
            Player.RequestLeaderCommander(commander);
        CommanderList.Instance.UpdateCommanderList();
    }

    static string? Tip_5554_BTN_CmdInitSkill(PnxButton button) => DescriptionFromTable(
        button, Player.GetCommander(TroopsWindow.GetSelectedCommanderInCommanderListT()) is { } chosen
            ? Goods.Gold(CSCMDBasicInfo.Instance.GetReqGoldOfInitSkillPoint(chosen.Grade)) : Goods.None);

    static void ButtonClicked_5554_BTN_CmdInitSkill()
    {
        if (Player.GetCommander(TroopsWindow.GetSelectedCommanderInCommanderListT()) is not { } commander)
            return;
        var gold = CSCMDBasicInfo.Instance.GetReqGoldOfInitSkillPoint(commander.Grade);
        MsgSystem.Ask("NSYS_INIT_CMDSKILL", [commander.CMDID, gold], gold, commander.CMDID);
    }

    [DialogAnswer("NSYS_INIT_CMDSKILL")]
    static void InitCmdSkill(long commander, long gold)
    {
        if (Player.MyMoney < gold)
            MsgSystem.OnMsg("NSYS_NOMONEY_GOLD");
        else
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_INIT_CMDSKILL_PAR1, commander);
    }
}
