using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The window manager: opens, fills and closes windows, and passes events to their code, a <see cref="WindowCode{T}"/> for each window. The state
/// belongs to the logged-in account and is removed at the logout.
/// </summary>
public sealed partial class GUIManager : IAccountState
{
    public static GUIManager Instance => Singleton<GUIManager>.Instance;

    // For helpers with "using static ZPGUIManager.GUIManager". Windows inherit the same from WindowCode.

    internal static GUIManager Gui => Instance;

    internal static CSPlayer Player => CSPlayer.Instance;

    internal static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>The text with this id; null if there is none.</summary>
    internal static string? Text(long id) => StringManager.Instance.GetString_KR(id);

    /// <summary>Converts a template's path to that of the current edition and layout.</summary>
    internal static string GUIPath(string path) => UIPathInfo.GetGUIPath(path);
}
