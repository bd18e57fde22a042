using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The window for growth. Each level brings a commander a point, which improves a value or a skill.</summary>
sealed class BuildUpWindow : WindowCode<BuildUpWindow>
{
    /// <summary>The rows of the window. They stay while it is open, so that a quick click after a value's last step doesn't hit another row.</summary>
    IReadOnlyList<long> growthSteps = [];

    public static string Path => GUIPath("GUI/CommanderUI/5201_WIN_BildUp");

    public static bool IsGrowing => FindGUIWindow(Path) is { IsClosing: false };

    /// <summary>Opens the window. The others are disabled until it closes.</summary>
    public void Open_5201_WIN_BildUp(long commander)
    {
        RestingWindows.Instance.DisableToogleedUI();
        growthSteps = Player.GetPlayerInfo(0).GetGrowthSatisfiedList(commander);
        AddGUIObject(Path, _FIN_CMD_ID, commander);
    }

    static void Closed_5201_WIN_BildUp() => RestingWindows.Instance.EnableToogleedUI();

    [Serves("5201_BTN_Close")]
    static void ButtonClicked_5201_BTN_End() => DeleteGUIObject(Path);

    void ButtonClicked_5554_BTN_GeneralBuildUp(PnxButton button, long commander)
    {
        if (commander <= 0 || Player.IsAlreadyAddedOnMix(commander))
            return;
        button.ParentWindow?.GetControlByType<PnxTextureTable>(TroopsWindow.PeopleTable)?.SelectByKeyValue(commander);
        Gui.DeHighLightControl(button, LessonOf.Growth);
        Open_5201_WIN_BildUp(commander);
    }

    static string Onxxx_5554_BTN_GeneralBuildUp(PnxButton button, long commander)
    {
        var points = Player.GetCommander(commander)?.GetCount(_FIN_GROW_POINT) ?? 0;
        button.Enabled = points > 0;
        return points > 0 ? $"+{points}" : "-";
    }

    IReadOnlyList<long> Rows_5201_TXT_BildUp() => growthSteps;

    static string Onxxx_5201_LBL_SkillPointConts(long commander) => $"{Player.GetCommander(commander)?.GetCount(_FIN_GROW_POINT)}";

    static string? Onxxx_5201_LBL_Name(long growth) => Growth.Name(growth);

    static string Onxxx_5201_LBL_Now(PnxControl label, long growth) => Growth.Explain(Grown(label), growth);

    static string Onxxx_5201_BTN_Plus(PnxButton button, long growth)
    {
        button.Enabled = Grown(button) is { } commander && commander.GetCount(_FIN_GROW_POINT) > 0 && Growth.CanRise(commander, growth);
        return "+1";
    }

    /// <summary>
    /// The text of the button that adds several levels at once. It is hidden if only one is possible, because there is another button for that.
    /// </summary>
    static ControlContent Onxxx_5201_BTN_PlusMax(PnxButton button, long growth) =>
        GetUpgradeCmdSkillOnceMaxLevel(Grown(button), growth) is > 1 and var levels ? $"+<color=#aafaa0ff>{levels}</color>" : ControlContent.Nothing;

    /// <summary>Shows what a skill does now, and what it would do one level higher.</summary>
    static void Over_5201_TXT_BildUp(PnxTextureTable steps, long growth)
    {
        if (steps.ParentWindow?.VarKeyValue is { } commander && CommanderGrowth.SkillOf(growth) is { } skill)
            Gui.AddFixedTooltip(steps, GUIPath("GUI/ToolTips/5343_TLT_Growth_SkillDetail"), skill.Var, commander);
    }

    static string Onxxx_5343_LBL_Desc_1(long skillVar, long commander) => SkillTexts.GetGrothSkillExpl(commander, skillVar, 0);

    /// <summary>The title above the next level; empty for a skill at its highest one.</summary>
    static string? Onxxx_5343_LBL_Next(long skillVar, long commander) => Onxxx_5343_LBL_Desc_2(skillVar, commander).Length > 0 ? Text(5343902) : "";

    static string Onxxx_5343_LBL_Desc_2(long skillVar, long commander) => SkillTexts.GetGrothSkillExpl(commander, skillVar, 1);

    static void ButtonClicked_5201_BTN_Plus(PnxButton button, long growth) => Grow(button, growth, 1);

    /// <summary>Adds several levels at once. The player is asked first, because that can use up all points.</summary>
    static void ButtonClicked_5201_BTN_PlusMax(PnxButton button, long growth)
    {
        var levels = GetUpgradeCmdSkillOnceMaxLevel(Grown(button), growth);
        if (levels > 1 && Grown(button) is { } commander)
            MsgSystem.Ask("NSYS_GROW_ALL", [commander.CMDID, growth, levels], $"{levels}", Growth.Name(growth) ?? "");
        else
            Grow(button, growth, levels);
    }

    [DialogAnswer("NSYS_GROW_ALL")]
    static void GrowAll(long commander, long growth, long levels) => Grow(commander, growth, levels);

    static void Grow(PnxButton button, long growth, long levels)
    {
        if (levels > 0 && Grown(button) is { } commander)
            Grow(commander.CMDID, growth, levels);
    }

    static void Grow(long commander, long growth, long levels) =>
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, commander, growth, levels);

    static Commander? Grown(PnxControl control) => Player.GetCommander(control.ParentWindow?.VarKeyValue ?? 0);

    /// <summary>The number of levels that can be added at once.</summary>
    static long GetUpgradeCmdSkillOnceMaxLevel(Commander? commander, long growth) =>
        commander is null ? 0 : CommanderGrowth.MostLevels(CSVDataParser.Instance.Tables, commander, growth);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_CMD_GROWTH_PAR2)]
    static void CommanderHasGrown(long commander, long growth)
    {
        Refresh(Path);
        MsgSystem.OnMsgSetCmd($"GSYS_GrowCmd_{growth}", commander);
        Player.CheckSpecialQuestComplete(Deed.Grow);
    }
}

/// <summary>Describes a step of growth: the value or skill now, and after one more level.</summary>
file static class Growth
{
    static GameTables Tables => CSVDataParser.Instance.Tables;

    public static bool CanRise(Commander commander, long step) =>
        CSPlayer.Instance.GetPlayerInfo(0).GetGrowthSatisfiedList(commander.CMDID).Contains(step);

    public static string? Name(long step) => Tables.GetCSVData("Growth_Commander", "GROW_NAME", step);

    public static string Explain(Commander? commander, long step)
    {
        if (commander is null)
            return "";
        if (CommanderGrowth.ValueOf(Tables, step) is var (value, _, perLevel))
        {
            var now = commander.GetCount(value);
            return $"{CSUtils.GetString_Currency(now)}  >  <color=#54a518>{CSUtils.GetString_Currency(now + perLevel)}</color>";
        }
        if (CommanderGrowth.SkillOf(step) is not { } skill)
            return "";
        var own = commander.GetCount(skill.Var);
        var name = NameOf(skill.Table, own) ?? "";
        return CanRise(commander, step) ? $"{name}  >  <color=#54a518>L{SkillLevels.Of(own) + 1}</color>" : name;
    }

    static string? NameOf(string table, long skill) =>
        CSVDataParser.Instance.GetKoreanName(table, table == "Skill_Passive" ? "PSK_NAME" : "ASK_NAME", skill);
}
