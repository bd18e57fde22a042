/*
 * Lets the player choose a picture and a letter for his guild's flag and requests only what
 * differs from the present one. The chosen flag is kept in no field: HangOut stores its ID as the
 * key of the picture box, and RaiseFlag reads it from there. The first filling of the table and
 * both arrows go through TurnFlagPage. Confirming either checks the letter at once or sends it to
 * the platform, whose answer arrives later in Running_5544_BTN_Modification. Opening disables the
 * guild's window, and the handler for closing enables it again.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The flag of the player's guild: its picture, and the letter on it (5544). The guild's window is disabled while this one is open.</summary>
sealed class GuildBanner : WindowCode<GuildBanner>
{
    const string ChosenFlag = "5544_BOX_Banner";
    const string NewMark = "5544_TXF_InputBanner";

    static PageDataInven<long> Flags => GuildFlagInven.Instance.Flags;

    static string Path => GUIPath("GUI/UIGuild/5544_WIN_GuildBanner");

    public static void Open_5544_WIN_GuildBanner()
    {
        if (IsOpened(Path) || AddGUIObject(Path) is not { } window)
            return;
        if (Guilds.GetMyGuild() is { } guild)
        {
            // Needs the window that was added above, because the picture box is looked up by the
            // window's path.
            Update_5544_WIN_GuildBanner(guild.GetVarValue(_FIN_GLD_FLAG_ID));
            GUIManager.Show(window.GetControl("5544_LBL_Banner")!, ControlContent.Typed(guild.FlagName));
        }
        window.SetHidableControl<PnxButton>("5544_BTN_Buy", false);
        Gui.SetWindowEnable(GuildWindow.Path, false);
        Gui.FindGUIForm(Path)?.Focus();
    }

    /// <summary>Shows a flag as the selected one.</summary>
    static void Update_5544_WIN_GuildBanner(long flagID)
    {
        if (FindControl<PnxBox>(Path, ChosenFlag) is { } banner)
            HangOut(banner, flagID);
    }

    /// <summary>
    /// Picture and key have to change together: the key is what RaiseFlag takes for the player's
    /// choice. The guild's own window uses this method for its banner too.
    /// </summary>
    public static void HangOut(PnxControl banner, long flag)
    {
        banner.Image = ImgFactory.GetImageFromCSV("GuildFlag", "GFG_IMG_PATH", flag);
        (banner.VarKeyName, banner.VarKeyValue) = (_FIN_GLD_FLAG_ID, flag);
    }

    static void Clicked_5544_TXT_Banner(long flag)
    {
        // A key of 0 or less stands for no flag, so the earlier choice stays.
        if (flag > 0)
            Update_5544_WIN_GuildBanner(flag);
    }

    static void Rows_5544_TXT_Banner(PnxTextureTable table) => TurnFlagPage(table.ParentWindow!, RequestPageType.RPType_Refresh);

    static void ButtonClicked_5544_BTN_ArrowLeft(PnxButton arrow) => TurnFlagPage(arrow.ParentWindow!, RequestPageType.RPType_Before);

    static void ButtonClicked_5544_BTN_ArrowRight(PnxButton arrow) => TurnFlagPage(arrow.ParentWindow!, RequestPageType.RPType_After);

    static void TurnFlagPage(PnxWindow window, RequestPageType page)
    {
        // The page has to be fetched first, since the arrows and the page mark are then set from
        // the page number in Flags.
        window.GetControlByType<PnxTextureTable>("5544_TXT_Banner")?.Fill(Flags.GetItemList(page), _FIN_GLD_FLAG_ID);
        Update_5544_FlagListBtn(window);
    }

    static void Update_5544_FlagListBtn(PnxWindow window)
    {
        // On page 1 of 3 only the right arrow works, on page 2 both do, and on page 3 only the
        // left one.
        window.SetEnableControl<PnxButton>("5544_BTN_ArrowLeft", Flags.CurPageNumber > 1);
        window.SetEnableControl<PnxButton>("5544_BTN_ArrowRight", Flags.CurPageNumber != Flags.MaxPageCount);
        window.GetControl("5544_LBL_Mark")?.Text = Onxxx_5544_LBL_Mark();
    }

    static string Onxxx_5544_LBL_Mark() => $"{Flags.CurPageNumber} / {Flags.MaxPageCount}";

    static ControlContent Onxxx_5544_BOX_ListBanner(long flag) => ControlContent.Picture(Data.GetCSVData("GuildFlag", "GFG_IMG_PATH", flag));

    static string Onxxx_5544_LBL_LevelConts(long flag) => $"{Data.GetCSVIntData("GuildFlag", "GFG_BUY_LV", flag)}";

    static string Onxxx_5544_LBL_ScoreConts(long flag) => $"{Data.GetCSVIntData("GuildFlag", "GFG_REQ_GPOINT", flag)}";

    static void ButtonClicked_5544_BTN_Preview(PnxButton button) => GuildFounding.ShowMark(button.ParentWindow, "5544_LBL_Banner", NewMark);

    static void ButtonClicked_5544_BTN_Modification(PnxButton button)
    {
        var mark = button.ParentWindow?.GetControl(NewMark)?.Text ?? "";
        if (Guilds.GetMyGuild() is { } guild)
        {
            if (!CSTextBoardManager.Instance.IsCheckUseingkOfString(mark))
            {
                // Returns without closing, so that TypeAnotherMark can put the cursor back into
                // the field once the message is answered.
                MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
                return;
            }
            RaiseFlag(guild, mark);
        }
        // Reached without a guild as well; then nothing is requested and the window just closes.
        Close();
    }

    /// <summary>Lets the platform check the letter first.</summary>
    static void SpecialButtonClicked_5544_BTN_Modification(PnxButton button)
    {
        var mark = button.ParentWindow?.GetControl(NewMark)?.Text;
        if (Guilds.GetMyGuild() is null)
            return;
        // The button's name goes along with the text and comes back as the name of the check, so
        // it has to match the one in the OnNGWord attribute below.
        if (CSTextBoardManager.CheckSpaceString(mark))
            Tessel.Instance.getNGWord(button.Name, mark!);
        else
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
    }

    [OnNGWord("5544_BTN_Modification")]
    static void Running_5544_BTN_Modification(CheckedText mark)
    {
        // The player may have closed the window while the check was running, and the chosen flag
        // can only be read from an open window. A rejected letter leaves the window as it is.
        if (!mark.IsValid || !IsOpened(Path))
            return;
        if (Guilds.GetMyGuild() is { } guild)
            RaiseFlag(guild, mark.Text);
        Close();
    }

    /// <summary>Requests the changes to the flag.</summary>
    static void RaiseFlag(Guild guild, string mark)
    {
        // Letter and picture are requested separately. If the flag bears "A" and the player picks
        // another picture but types nothing, only the picture is requested.
        if (mark.Length > 0 && mark != guild.FlagName)
            Guilds.RequestUpdateGuildFlagName(mark);
        if (FindControl<PnxBox>(Path, ChosenFlag) is { VarKeyValue: > 0 and var flag } && flag != guild.GetVarValue(_FIN_GLD_FLAG_ID))
            Guilds.RequestUpdateGuildFlag(flag);
    }

    static void ButtonClicked_5544_BTN_End() => Close();

    static void Close() => DeleteGUIObject(Path);

    /// <summary>
    /// Undoes the disabling done on opening. Without it the guild's window would stay disabled.
    /// </summary>
    static void Closed_5544_WIN_GuildBanner() => Gui.SetWindowEnable(GuildWindow.Path, true);

    [DialogAnswer("GDSYS_INPUT_WARNING")]
    static void TypeAnotherMark() => Gui.SetWindowInTextfieldFocus(Path, NewMark);
}
