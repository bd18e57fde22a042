using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>What game masters alone have: the way to the server of all realms, and a look at the names that templates and texts use.</summary>
sealed class GameMasterTools : WindowCode<GameMasterTools>
{
    const int NoText = 421900;

    static string Path => GUIPath("GUI/SCN_Map/WIN_PhaseEx");

    static void ButtonClicked_GameMaster_BTN_MoveServer() => Player.ReqChangeGameServer();

    /// <summary>Follows the pointer while a game master has the window for it open.</summary>
    [On<MapFrame>]
    static void NameControl()
    {
        if (Player.IsGM && IsOpened(Path))
        {
            var name = NameUnder(Game.Current.Router.Over as PnxControl, Game.Current.Input.Pointer);
            Update_WIN_PhaseEx(name, name.Length > 0);
        }
    }

    /// <summary>Writes the name of a control, and the text that the tables give it, or nothing.</summary>
    static void Update_WIN_PhaseEx(string controlName, bool isWrite)
    {
        if (FindControl<PnxLabel>(Path, "421_LBL_Message") is { } label)
            label.Text = isWrite ? $"{controlName}: {StringManager.Instance.GetOriginStringFromUITable(controlName) ?? Text(NoText)}" : "";
    }

    /// <summary>In a row it is what lies below the pointer; a column of plain texts has the name of its list and its number.</summary>
    static string NameUnder(PnxControl? over, Vector2 pointer) => over switch
    {
        PnxSlot { Parent: PnxGridGroup grid } => $"{grid.Name}${over.Owner.AllBelow<PnxLabel>().FindIndex(column => column.CurViewPosition.Contains(pointer))}",
        PnxSlot => over.Owner.AllBelow<PnxControl>()
            .FindLast(part => part != over && part.IsShown && part.Name.Length > 0 && part.CurViewPosition.Contains(pointer))?.Name
            ?? over.Parent?.Name ?? "",
        _ => over?.Name ?? "",
    };
}
