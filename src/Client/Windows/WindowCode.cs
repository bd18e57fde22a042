/*
 * Gives the classes of windows a common way to reach the GUI, the player, the guilds and the data
 * tables. The helpers hold no state: each passes its arguments on to GUIManager, so a change of
 * behaviour belongs there. The base without a type parameter also lists the methods of its
 * subclasses by reflection, while the generic one adds access to the single object of each window
 * class.
 */
using System.Reflection;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// The base for the code of a window: <c>sealed class CollectWindow : WindowCode&lt;CollectWindow&gt;</c>. Methods serve controls by their names,
/// see <see cref="Service"/>. The fields belong to the logged-in account: the object is removed at the logout.
/// </summary>
abstract class WindowCode : IAccountState
{
    /// <summary>
    /// The query is lazy and scans the assembly again at each enumeration, so keep the result if it
    /// is needed often. DeclaredOnly yields a method at the class that declares it, not again at
    /// subclasses. Private methods and property accessors are included, as is the Instance getter
    /// of the open generic WindowCode&lt;T&gt;, which can't be invoked.
    /// </summary>
    public static IEnumerable<MethodInfo> Methods =>
        from type in typeof(WindowCode).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(WindowCode))
        from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        select method;

    // Shortcuts for what most windows need.

    protected static GUIManager Gui => GUIManager.Instance;

    protected static CSPlayer Player => CSPlayer.Instance;

    protected static GuildManager Guilds => GuildManager.Instance;

    protected static CSVDataParser Data => CSVDataParser.Instance;

    /// <summary>
    /// The result can be null, so a caller that needs a string adds a fallback, as
    /// WindowLook.TellIfEmpty does with an empty one.
    /// </summary>
    protected static string? Text(long id) => GUIManager.Text(id);

    protected static string GUIPath(string path) => GUIManager.GUIPath(path);

    protected static string? DescriptionFromTable(PnxControl control, params IEnumerable<Goods> prices) =>
        GUIManager.DescriptionFromTable(control, prices);

    protected static PnxWindow? FindGUIWindow(string? path) => GUIManager.Instance.FindGUIWindow(path);

    protected static PnxWindow? FindOpen(string path) => GUIManager.Instance.FindOpen(path);

    protected static T? FindControl<T>(string? path, string control) where T : PnxControl => GUIManager.Instance.FindControl<T>(path, control);

    protected static bool IsOpened(string? path) => GUIManager.Instance.IsOpened(path);

    protected static PnxWindow? AddGUIObject(string? path, long keyVar = 0, long key = 0, bool update = true) =>
        GUIManager.Instance.AddGUIObject(path, keyVar, key, update);

    protected static PnxWindow? AddGUIObject(string path, SceneObject built, long keyVar, long key, bool update = true) =>
        GUIManager.Instance.AddGUIObject(path, built, keyVar, key, update);

    protected static PnxWindow? ToggleGUIObject(string path, long keyVar = 0, long key = 0) => GUIManager.Instance.ToggleGUIObject(path, keyVar, key);

    protected static PnxWindow? ShowAnswer(string path, long keyVar = 0, long key = 0) => GUIManager.Instance.ShowAnswer(path, keyVar, key);

    protected static bool DeleteGUIObject(string? path) => GUIManager.Instance.DeleteGUIObject(path);

    /// <summary>
    /// Takes a nullable window so that the result of FindOpen can be passed on unchecked. A bare
    /// null doesn't compile, because it fits the overload for paths equally well.
    /// </summary>
    protected static bool DeleteGUIObject(PnxWindow? window) => GUIManager.Instance.DeleteGUIObject(window);

    protected static void UpdateContents(string? path, long keyVar = 0, long key = 0) => GUIManager.Instance.UpdateContents(path, keyVar, key);

    protected static void UpdateContents(PnxWindow? window, long keyVar = 0, long key = 0) => GUIManager.Instance.UpdateContents(window, keyVar, key);

    protected static void UpdateContentsGroup(PnxWindow? window, string group, long keyVar = 0, long key = 0) =>
        GUIManager.Instance.UpdateContentsGroup(window, group, keyVar, key);

    protected static void UpdateControlSpecial(string? path, string control, long keyVar = 0, long key = 0) =>
        GUIManager.Instance.UpdateControlSpecial(path, control, keyVar, key);

    protected static void Refresh(string? path) => GUIManager.Instance.Refresh(path);

    protected static PnxToggle? CurrentTab(PnxWindow? window, string group) => GUIManager.CurrentTab(window, group);

    protected static void ShowTab(PnxWindow? window, string name, bool isShown) => GUIManager.ShowTab(window, name, isShown);

    /// <summary>
    /// Needs a tab that isn't null, so check the result of CurrentTab first.
    /// </summary>
    protected static void ShowPage(PnxWindow window, PnxToggle tab) => GUIManager.ShowPage(window, tab);

    /// <summary>
    /// Check for null before passing the result to the AddGUIObject that takes a built object.
    /// </summary>
    protected static SceneObject? BuildGUI(string template, string? name = null) => GUIManager.BuildGUI(template, name);
}

/// <inheritdoc cref="WindowCode"/>
abstract class WindowCode<T> : WindowCode where T : WindowCode<T>, new()
{
    /// <summary>
    /// T must be the declaring class itself. The compiler also accepts another window there, and
    /// Instance would then return that window's object.
    /// </summary>
    public static T Instance => Singleton<T>.Instance;
}
