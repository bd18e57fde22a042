using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The one window manager: which windows are open, who serves a click and fills a control, keys, guidance and tooltips. What a window
/// shows and does is in a class of its own, a <see cref="WindowCode{T}"/>. All state belongs to the account that plays: the next one
/// finds a new manager.
/// </summary>
public sealed partial class GUIManager : IAccountState
{
    public static GUIManager Instance => Singleton<GUIManager>.Instance;

    // What helpers without a window of their own ask, by "using static ZPGUIManager.GUIManager"; windows have it from their WindowCode.

    internal static GUIManager Gui => Instance;

    internal static CSPlayer Player => CSPlayer.Instance;

    internal static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>A text for the player by its id.</summary>
    internal static string? Text(long id) => StringManager.Instance.GetString_KR(id);

    /// <summary>The path of a window's template as the running edition and layout has it.</summary>
    internal static string GUIPath(string path) => UIPathInfo.GetGUIPath(path);
}
