using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The one window manager: what is open, what a click does, what each control shows. Every window of the game adds a file of
/// its own to this class, named after the window, with its state beside its methods; what a method serves is told by its name
/// (see <see cref="Service"/>). Only such methods and what others call by name are its members: constants, paths and helpers of a
/// window live in a <c>file static class</c> below it, so that no two features meet in a name. All of that state belongs to the
/// account that plays: the next one finds a new manager.
/// </summary>
public sealed partial class GUIManager : IAccountState
{
    public static GUIManager Instance => Singleton<GUIManager>.Instance;

    // What nearly every window needs. The helpers of a feature have them by "using static ZPGUIManager.GUIManager".

    internal static GUIManager Gui => Instance;

    internal static CSPlayer Player => CSPlayer.Instance;

    internal static GuildManager Guilds => GuildManager.Instance;

    internal static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>A text for the player by its id.</summary>
    internal static string? Text(long id) => StringManager.Instance.GetString_KR(id);

    /// <summary>The path of a window's template as the running edition and layout has it.</summary>
    internal static string Convert(string path) => UIPathInfo.GetGUIPath(path);
}
