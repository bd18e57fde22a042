using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Tools for game masters: a button to the share server, and a window with the names of controls and their texts.</summary>
sealed class GameMasterTools : WindowCode<GameMasterTools>
{
    const int NoText = 421900;

    static string Path => GUIPath("GUI/SCN_Map/WIN_PhaseEx");

    static void ButtonClicked_GameMaster_BTN_MoveServer() => Player.ReqChangeGameServer();

    /// <summary>Updates the window while it is open.</summary>
    [On<MapFrame>]
    static void NameControl()
    {
        if (Player.IsGM && IsOpened(Path))
        {
            var name = NameUnder(Game.Current.Router.Over as PnxControl, Game.Current.Input.Pointer);
            Update_WIN_PhaseEx(name, name.Length > 0);
        }
    }

    /// <summary>Shows the name of a control and its text from the tables, or nothing.</summary>
    static void Update_WIN_PhaseEx(string controlName, bool isWrite)
    {
        if (FindControl<PnxLabel>(Path, "421_LBL_Message") is { } label)
            label.Text = isWrite ? $"{controlName}: {StringManager.Instance.GetOriginStringFromUITable(controlName) ?? Text(NoText)}" : "";
    }

    /// <summary>For a row: the control below the pointer, or the list's name with the number of the column.</summary>
    static string NameUnder(PnxControl? over, Vector2 pointer) => over switch
    {
        PnxSlot { Parent: PnxGridGroup grid } => $"{grid.Name}${over.Owner.AllBelow<PnxLabel>().FindIndex(column => column.CurViewPosition.Contains(pointer))}",
        PnxSlot => over.Owner.AllBelow<PnxControl>()
            .FindLast(part => part != over && part.IsShown && part.Name.Length > 0 && part.CurViewPosition.Contains(pointer))?.Name
            ?? over.Parent?.Name ?? "",
        _ => over?.Name ?? "",
    };
}
