using Larkon.Client;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>Founds a guild (5541), for fame and silver. The player chooses a name and a letter for the flag.</summary>
sealed class GuildFounding : WindowCode<GuildFounding>
{
    const string GuildNameField = "5541_TXF_NameConts";
    const string MarkField = "5541_TXF_InputBanner";
    const int TesselLetters = 6;

    const string NameCheck = "5541_BTN_GuildCreate_01";
    const string MarkCheck = "5541_BTN_GuildCreate_02";

    static string Path => GUIPath("GUI/UIGuild/5541_WIN_GuildCreate");

    public static void Open_5541_WIN_GuildCreate()
    {
        if (IsOpened(Path) || AddGUIObject(Path)?.GetControlByType<PnxTextField>(GuildNameField) is not { } name)
            return;
        name.MaxLenght = GlobalConfig.Instance.IsTessel ? TesselLetters : GuildRules.LongestName;
    }

    static string Onxxx_5541_LBL_FameConts() => $"{CONST_GLD_REQ_FAME}";

    static string Onxxx_5541_LBL_SilverConts() => $"{CONST_GLD_REQ_SILVER}";

    static ControlContent Onxxx_5541_BOX_Banner() => ControlContent.Picture(Data.GetCSVData("GuildFlag", "GFG_IMG_PATH", GuildRules.FirstFlag));

    static void Entered_5541_TXF_NameConts(PnxControl name) => Gui.GoOn(name, MarkField);

    static void ButtonClicked_5541_BTN_Preview(PnxButton button) => ShowMark(button.ParentWindow, "5541_LBL_Banner", MarkField);

    static bool CheckCreateGuildResource()
    {
        var lacking = Player.Amount(ENUMLIST._FIN_PC_FAME) < CONST_GLD_REQ_FAME ? "NSYS_NO_FAME"
            : Player.Silver < CONST_GLD_REQ_SILVER ? "NSYS_NOMONEY_SILVER"
            : null;
        if (lacking != null)
            MsgSystem.OnMsg(lacking);
        return lacking is null;
    }

    static void ButtonClicked_5541_BTN_GuildCreate(PnxButton button)
    {
        if (!CheckCreateGuildResource())
            return;
        var (name, mark) = (Typed(button.ParentWindow, GuildNameField), Typed(button.ParentWindow, MarkField));
        if (CSTextBoardManager.Instance.IsCheckUseingkOfString(name) && CSTextBoardManager.Instance.IsCheckUseingkOfString(mark))
            Guilds.RequestMakeGuild(name, mark);
        else
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
    }

    /// <summary>
    /// Closes the window when the guild exists. Until then it stays open: if the name is taken, the player finds everything that he has typed.
    /// </summary>
    [OnVarChanged(ENUMLIST._FIN_PC_GUILD_ID)]
    static void Founded(long guild)
    {
        if (guild > 0)
            DeleteGUIObject(Path);
    }

    /// <summary>Lets the platform check the name first, then the letter.</summary>
    static void SpecialButtonClicked_5541_BTN_GuildCreate(PnxButton button)
    {
        if (CheckCreateGuildResource())
            LetCheck(button.ParentWindow, GuildNameField, NameCheck);
    }

    [OnNGWord(NameCheck)]
    static void Running_5541_BTN_GuildCreate_01(CheckedText name)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        if (name.IsValid)
            LetCheck(window, MarkField, MarkCheck);
        else
            DeleteGUIObject(window);
    }

    [OnNGWord(MarkCheck)]
    static void Running_5541_BTN_GuildCreate_02(CheckedText mark)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        if (mark.IsValid && CSTextBoardManager.CheckSpaceString(Typed(window, GuildNameField)))
            Guilds.RequestMakeGuild(Typed(window, GuildNameField), mark.Text);
        else if (mark.IsValid)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        DeleteGUIObject(window);
    }

    /// <summary>Shows the letter on the flag. A text with more than one letter isn't shown.</summary>
    public static void ShowMark(PnxWindow? window, string label, string field)
    {
        var typed = Typed(window, field);
        if (window?.GetControl(label) is { } mark)
            GUIManager.Show(mark, ControlContent.Typed(typed.Length == 1 ? typed : ""));
    }

    /// <summary>Lets the platform check a text. If there is none, a message says so and the window closes.</summary>
    static void LetCheck(PnxWindow? window, string field, string check)
    {
        if (CSTextBoardManager.CheckSpaceString(Typed(window, field)))
        {
            Tessel.Instance.getNGWord(check, Typed(window, field));
            return;
        }
        MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
        DeleteGUIObject(window);
    }

    static string Typed(PnxWindow? window, string field) => window?.GetControl(field)?.Text ?? "";
}
