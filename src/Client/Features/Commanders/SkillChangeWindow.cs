/*
 * Lets the player exchange one active skill of a commander for gold. The window itself carries the
 * state: VarKeyName is the commander and VarKeyValue the skill to replace, and the methods read
 * both from there. A click in the list selects a row of Skill_GetActive, SkillToLearn turns it
 * into a skill at the old level, and CanLearn decides about the button. The button checks the gold
 * and asks, and the answer sends the request.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Replaces one of a commander's own skills with another one that his troops can learn. The level stays the same.</summary>
sealed class SkillChangeWindow : WindowCode<SkillChangeWindow>
{
    public static string Path => GUIPath("GUI/CommanderUI/6009_WIN_CMDSkill_Change");

    static void ButtonClicked_5589_BTN_ChangeSkill_1(long commander) => OpenSkillChange(commander, _FIN_TASK_CMD1);

    static void ButtonClicked_5589_BTN_ChangeSkill_2(long commander) => OpenSkillChange(commander, _FIN_TASK_CMD2);

    /// <summary>Opens the window. Its key is the skill, and its var the commander.</summary>
    static void OpenSkillChange(long commander, long skill)
    {
        // A commander without a skill in this place gets no window.
        if (Player.GetPlayerData(commander, skill) is > 0 and var own)
            ToggleGUIObject(Path, commander, own);
    }

    /// <summary>Closes the window if the commander has lost the skill in another way.</summary>
    public static void CloseIfForgotten()
    {
        // Compares both places, because the window knows the skill but not the place that it came
        // from.
        if (FindGUIWindow(Path) is { VarKeyName: var commander, VarKeyValue: var skill } window
            && Player.GetPlayerData(commander, _FIN_TASK_CMD1) != skill && Player.GetPlayerData(commander, _FIN_TASK_CMD2) != skill)
            DeleteGUIObject(window);
    }

    /// <summary>
    /// The commander's current _FIN_CUR_TMOS leads to MOS_ASK_TYPE, which selects the list. Its
    /// keys are rows of Skill_GetActive, not skills.
    /// </summary>
    static IReadOnlyList<long>? Rows_6009_TXT_SkillList(PnxTextureTable table) =>
        Data.GetDicMosGetSkillList(Data.GetCSVIntData("Mos", "MOS_ASK_TYPE", Player.GetPlayerData(table.ParentWindow!.VarKeyName, _FIN_CUR_TMOS)));

    static void Clicked_6009_TXT_SkillList(PnxTextureTable table)
    {
        if (table.ParentWindow is not { } window)
            return;
        // Without a usable selection the skill is 0, and the next line disables the button.
        UpdateContentsGroup(window, "6009_GRP_SelectedSkill", window.VarKeyName, SkillToLearn(window));
        window.SetEnableControl<PnxButton>("6009_BTN_Change", CanLearn(window));
    }

    /// <summary>Whether the commander can learn the selected skill. He can't have the same skill twice.</summary>
    static bool CanLearn(PnxWindow window) => SkillToLearn(window) is > 0 and var next && Player.GetCommander(window.VarKeyName) is { } commander
        && SkillLevels.First(next) != SkillLevels.First(commander.GetCount(_FIN_TASK_CMD1))
        && SkillLevels.First(next) != SkillLevels.First(commander.GetCount(_FIN_TASK_CMD2));

    /// <summary>The selected skill, at the level of the one that it replaces.</summary>
    static long SkillToLearn(PnxWindow window) =>
        Data.GetCSVIntData("Skill_GetActive", "GASK_ASK", window.GetSelectedKeyValueInTable("6009_TXT_SkillList")) is > 0 and var first
            ? SkillLevels.At(first, SkillLevels.Of(window.VarKeyValue))
            : 0;

    /// <summary>
    /// Gets a row of the list and has to look up its skill first, unlike the label for the selected
    /// skill, which gets the skill itself.
    /// </summary>
    static string Onxxx_6009_LBL_SkillName(long learnt) =>
        SkillTexts.NameOfActive(Data.GetCSVIntData("Skill_GetActive", "GASK_ASK", learnt));

    static string Onxxx_6009_LBL_Title(PnxControl label) => label.ParentWindow is not { } window ? ""
        : $"<color=#63b553ff>{CommanderNames.Onxxx_CmdID_LBL_CmdName(window.VarKeyName)}</color>: "
            + Data.GetKoreanName("Skill_Active", "ASK_NAME", window.VarKeyValue);

    static string? Onxxx_6009_LBL_RightSkillName(long skill) => Data.GetKoreanName("Skill_Active", "ASK_NAME", skill);

    static string Onxxx_6009_LBL_SkillHead(PnxControl label, long commander, long skill)
    {
        // Finds the place by comparing skills: if the commander has 10 and 20 and the window
        // replaces 20, it is the second; otherwise the first is taken.
        var isSecond = Player.GetPlayerData(commander, _FIN_TASK_CMD2) == label.ParentWindow?.VarKeyValue;
        return SkillTexts.GetSkillHead(Player.GetCommander(commander), isSecond ? _FIN_TASK_CMD2 : _FIN_TASK_CMD1, skill);
    }

    static string Onxxx_6009_LBL_SkillExp(long commander, long skill) => SkillTexts.GetSkillExpl(commander, _FIN_TASK_CMD1, skill);

    static string Onxxx_6009_BTN_Change(PnxButton button)
    {
        // Sets the state together with the text, so the button is disabled before a row has been
        // selected.
        button.Enabled = button.ParentWindow is { } window && CanLearn(window);
        return CSUtils.GetString_Currency(PriceOfSkill(button));
    }

    /// <summary>
    /// Depends only on the commander's grade, so it is the same for each skill in the list.
    /// </summary>
    static long PriceOfSkill(PnxControl control) =>
        CommanderRules.GoldForSkill(CSCMDBasicInfo.Instance.GetCMDGrade(control.ParentWindow!.VarKeyName));

    static void ButtonClicked_6009_BTN_Change(PnxButton button)
    {
        if (button.ParentWindow is not { } window || SkillToLearn(window) is not (> 0 and var next))
            return;
        var (commander, old) = (window.VarKeyName, window.VarKeyValue);
        // Gold equal to the price is enough: with a price of 500, 500 leads to the question and
        // 499 to the message.
        if (Player.MyMoney < PriceOfSkill(button))
            MsgSystem.OnMsg("NSYS_NOMONEY_GOLD");
        else
            MsgSystem.Ask("SYS_CHANGE_CMD_SKILL", [commander, old, next], commander, old, next, PriceOfSkill(button));
    }

    /// <summary>
    /// Gets the three kept values in the order in which the question stored them. It only sends the
    /// request and changes no data here.
    /// </summary>
    [DialogAnswer("SYS_CHANGE_CMD_SKILL")]
    static void ChangeSkill(long commander, long old, long next) =>
        CSGameConnector.Instance.SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_CMDSKILL_PAR3, commander, old, next);
}
