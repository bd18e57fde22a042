using Larkon.Client;
using static ZPGUIManager.NameFields;

namespace ZPGUIManager;

/// <summary>Lets a player name the friend who has brought him into the game. Both get gifts for it.</summary>
sealed class RecommendNameWindow : WindowCode<RecommendNameWindow>
{
    const string FriendField = "5594_TXF_NameInput";
    const string FriendWarning = "5594_LBL_Warning";
    const int NoSuchLord = 7000102;

    static string Path => GUIPath("GUI/CompulsoryGUI/UtilityUI/5594_WIN_RecommendName");

    public static void Open_5594_WIN_RecommendName() => ToggleGUIObject(Path);

    public static void Delete_5594_WIN_RecommendName() => DeleteGUIObject(Path);

    /// <summary>Sets the focus to the player's own name, so that he can continue there.</summary>
    static void Closed_5594_WIN_RecommendName() => FindControl<PnxTextField>(NameWindow.Path, NameWindow.NameField)?.SetFocus();

    static void ButtonClicked_5151_BTN_Recommend() => Open_5594_WIN_RecommendName();

    static void ButtonClicked_5594_BTN_Confirm(PnxControl source)
    {
        if (TakeName(source, FriendField, FriendWarning) is not { } name)
            return;
        var isPossible = CSTextBoardManager.Instance.IsCheckUseingkOfString(name) && name != CSUsersInfo.Instance.GetPlayerName(Player.AID);
        AskAboutFriend(new CheckedText(isPossible, name));
    }

    static void SpecialButtonClicked_5594_BTN_Confirm(PnxControl source) => LetCheckName(source, FriendField, FriendWarning);

    /// <summary>Asks the player to confirm the name, because he can name a friend only once.</summary>
    [OnNGWord("5594_BTN_Confirm", TellsRefusal = true)]
    static void AskAboutFriend(CheckedText name)
    {
        if (FindGUIWindow(Path) is not { } window)
            return;
        if (!name.IsValid)
        {
            RefuseName(window, FriendWarning, NoSuchLord);
            return;
        }
        CSUtils.Instance.TempString = name.Text;
        MsgSystem.OnMsg("SYS_Recommand_Confirm");
    }

    [DialogAnswer("SYS_Recommand_Confirm")]
    static void FriendIsRight(DialogAnswer answer)
    {
        if (answer.Clicked == MSGButtonClickType.Select)
            CSGameConnector.Instance.RequestRecommand(CSUtils.Instance.TempString);
        else
            AskAgain();
        CSUtils.Instance.TempString = "";
    }

    /// <summary>Sets the focus to the name if the server doesn't know it, so that the player can correct it.</summary>
    [DialogAnswer("MSYS_RECEIVE_WARNING")]
    static void AskAgain() => FindControl<PnxTextField>(Path, FriendField)?.SetFocus();

    /// <summary>Called when the friend was accepted. The list of friends is requested and opens its window, unless the player has no character yet.</summary>
    [DialogAnswer("SYS_Recommand_Succeed")]
    static void FriendIsNamed()
    {
        Delete_5594_WIN_RecommendName();
        if (Player.AID != 0)
            CSGameConnector.Instance.RequestRecommanderList();
    }
}
