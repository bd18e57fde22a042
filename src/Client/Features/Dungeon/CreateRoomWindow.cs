/*
 * Lets the player open a room for an expedition. OpenCombiCreateRoom fills the window with a
 * fitting dungeon and a proposed title, and a click in the list shows that dungeon's details. The
 * create button reads the controls afresh and checks them. It then either shows one message and
 * leaves the window open, or sends the request and closes it.
 */
using Larkon.Client;
using static Larkon.Shared.PacketCommandID;
using static ZPGUIManager.DungeonWindows;
using static ZPGUIManager.RoomListWindow;

namespace ZPGUIManager;

/// <summary>Opening a room: where to, under which title, and perhaps with a password.</summary>
public sealed partial class GUIManager
{
    static string CreateRoomPath => DungeonPath("5525_WIN_CombiCreateRoom");

    void OpenCombiCreateRoom()
    {
        if (ToggleGUIObject(CreateRoomPath) is not { } window)
            return;
        var fitting = FittingDungeon(DUNGEON_TYPE.DUNGEON_TYPE_NORMAL);
        window.SetHidableControl<PnxLabel>("5525_LBL_NothingOpen", fitting == 0);
        if (fitting > 0)
            window.SelectGridGroupByKeyValue("5525_LST_DungeonList", fitting);
        var title = PlayerPrefsInfo.Instance.DungeonName;
        // Proposes the stored title, or the player's name if none is stored.
        window.GetControl("5525_TXF_SubjectConts")?.Text = title.Length > 0 ? title : CSUsersInfo.Instance.GetPlayerName(Player.AID) ?? "";
    }

    static IReadOnlyList<long> Rows_5525_LST_DungeonList() => GetDungeonList(DUNGEON_TYPE.DUNGEON_TYPE_NORMAL);

    void Clicked_5525_LST_DungeonList(PnxGridGroup list, long dungeon) => UpdateContentsGroup(list.ParentWindow, "5525_GRP_DungeonInfo", 0, dungeon);

    void ButtonClicked_5525_BTN_Create(PnxButton button)
    {
        var window = button.ParentWindow!;
        var (dungeon, title) = (window.GetSelectedGridGroupValue("5525_LST_DungeonList"), window.GetControl("5525_TXF_SubjectConts")?.Text ?? "");
        var password = PasswordIn(window, "5525_TXF_PasswordConts");
        // The checks stop at the first failure, so one click gives one message. A password can
        // only be wrong if something was typed: an empty field passes, whatever number it yields.
        if (dungeon < 1)
            MsgSystem.OnMsg("MSYS_DUNGEON_NOSELECT");
        else if (title.Length == 0)
            MsgSystem.OnMsg("MSYS_ROOMTITLE_EMPTY");
        else if (window.GetControl("5525_TXF_PasswordConts") is { Text.Length: > 0 } field && password < DungeonRules.LeastPassword)
        {
            field.Text = "";
            MsgSystem.OnMsg("MSYS_PASSWORD_MISTAKE");
        }
        else
        {
            // Stored as typed, while the request carries the filtered text, so the next proposal
            // has no replaced words.
            PlayerPrefsInfo.Instance.DungeonName = title;
            CSGameConnector.Instance.RequestMakeChannel_Dun(CSBanString.Instance.GetFiltedContainingBanChatField(title), dungeon, password);
            DeleteGUIObject(window);
        }
    }

    void ButtonClicked_5525_BTN_End()
    {
        DeleteGUIObject(CreateRoomPath);
        OpenCombiWaitingRoom();
    }

    /// <summary>Asks the server to let the expedition begin.</summary>
    static void ButtonClicked_5526_BTN_Start() => CSGameConnector.Instance.Request(PCCOMMAND_CG_STARTDUNGEON);
}
