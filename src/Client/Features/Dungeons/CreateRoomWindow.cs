using Larkon.Client;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The window for creating a room: its dungeon, its title, and a password if the player wants one.</summary>
sealed class CreateRoomWindow : WindowCode<CreateRoomWindow>
{
    const string PasswordField = "5525_TXF_PasswordConts";
    const string TitleCheck = "5525_BTN_Create_01";

    static string Path => DungeonPath("5525_WIN_CombiCreateRoom");

    public static void OpenCombiCreateRoom()
    {
        if (ToggleGUIObject(Path) is not { } window)
            return;
        var fitting = DungeonDetails.FittingDungeon(DUNGEON_TYPE.DUNGEON_TYPE_NORMAL);
        window.SetHidableControl<PnxLabel>("5525_LBL_NothingOpen", fitting == 0);
        window.SetSelectedGridGroupDefaultKeyValue("5525_LST_DungeonList", fitting);
        if (GlobalConfig.Instance.IsTessel)
        {
            window.GetControlByType<PnxTextField>("5525_TXF_SubjectConts")?.MaxLenght = GlobalVar.CONST_TESSEL_MAXINPUT;
            window.GetControlByType<PnxPasswordField>(PasswordField)?.MaxLenght = GlobalVar.CONST_TESSEL_MAXINPUT;
        }
        var title = PlayerPrefsInfo.Instance.DungeonName;
        window.GetControl("5525_TXF_SubjectConts")?.Text = title.Length > 0 ? title : CSUsersInfo.Instance.GetPlayerName(Player.AID) ?? "";
    }

    static IReadOnlyList<long> Rows_5525_LST_DungeonList() => DungeonDetails.GetDungeonList(DUNGEON_TYPE.DUNGEON_TYPE_NORMAL);

    /// <summary>Shows the selected dungeon. Also stores a typed title for the next room, even if this one is never created.</summary>
    static void Clicked_5525_LST_DungeonList(PnxGridGroup list, long dungeon)
    {
        UpdateContentsGroup(list.ParentWindow, "5525_GRP_DungeonInfo", 0, dungeon);
        if (list.ParentWindow?.GetControl("5525_TXF_SubjectConts")?.Text is { Length: > 0 } title
            && title != CSUsersInfo.Instance.GetPlayerName(Player.AID))
            PlayerPrefsInfo.Instance.DungeonName = title;
    }

    static void ButtonClicked_5525_BTN_Create(PnxButton button)
    {
        var window = button.ParentWindow!;
        if (!IsRoomDescribed(window, out var title) || !IsPasswordGood(window))
            return;
        OpenRoom(window, title, CSBanString.Instance.GetFiltedContainingBanChatField(title));
    }

    /// <summary>Lets the platform check the title, in the Tessel edition. The password is a number and needs no check.</summary>
    static void SpecialButtonClicked_5525_BTN_Create(PnxButton button)
    {
        if (IsRoomDescribed(button.ParentWindow!, out var title))
            Tessel.Instance.getNGWord(TitleCheck, title);
    }

    [OnNGWord(TitleCheck, IsTalk = true)]
    static void Running_5525_BTN_Create_01(CheckedText title)
    {
        if (title.IsValid && FindGUIWindow(Path) is { } window && IsRoomDescribed(window, out _) && IsPasswordGood(window))
            OpenRoom(window, title.Text, title.Text);
    }

    /// <summary>Creates the room. The title is proposed for the next one as it was typed, without replaced words.</summary>
    static void OpenRoom(PnxWindow window, string typed, string title)
    {
        PlayerPrefsInfo.Instance.DungeonName = typed;
        CSGameConnector.Instance.RequestMakeChannel_Dun(title, window.GetSelectedGridGroupValue("5525_LST_DungeonList"), window.GetNumber(PasswordField));
        DeleteGUIObject(window);
    }

    static void ButtonClicked_5525_BTN_End()
    {
        DeleteGUIObject(Path);
        RoomListWindow.OpenCombiWaitingRoom();
    }

    /// <summary>Whether a dungeon is selected and the title isn't empty. If not, a message tells what is missing.</summary>
    static bool IsRoomDescribed(PnxWindow window, out string title)
    {
        title = window.GetControl("5525_TXF_SubjectConts")?.Text ?? "";
        var lacking = window.GetSelectedGridGroupValue("5525_LST_DungeonList") < 1 ? "MSYS_DUNGEON_NOSELECT"
            : title.Length == 0 ? "MSYS_ROOMTITLE_EMPTY"
            : null;
        if (lacking != null)
            MsgSystem.OnMsg(lacking);
        return lacking is null;
    }

    /// <summary>Whether the password is empty or high enough. If not, a message tells it.</summary>
    static bool IsPasswordGood(PnxWindow window)
    {
        if (window.GetControl(PasswordField) is not { Text.Length: > 0 } field || window.GetNumber(PasswordField) >= DungeonRules.LeastPassword)
            return true;
        field.Text = "";
        MsgSystem.OnMsg("MSYS_PASSWORD_MISTAKE");
        return false;
    }
}
