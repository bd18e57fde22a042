using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The one window manager: what is open, what a click does, what each control shows. Every window of the game adds a file of
/// its own to this class, named after the window, with its state beside its methods; what a method serves is told by its name
/// (see <see cref="Service"/>). All of that state belongs to the account that plays: the next one finds a new manager.
/// </summary>
public sealed partial class GUIManager : IAccountState
{
    public static GUIManager Instance => Singleton<GUIManager>.Instance;

    static CSVDataParser Data => CSVDataParser.Instance;

    static string Convert(string path) => UIPathInfo.GetGUIPath(path);
}
