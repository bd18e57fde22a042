using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Where a host hands a new game over to the client.</summary>
public static class GameClient
{
    /// <summary>Begins with the title.</summary>
    public static void Start()
    {
        Prepare();
        CSSceneManager.Instance.LoadScene("SCN_Title_Extra");
    }

    /// <summary>Opens one window over a quiet background, to look at it.</summary>
    /// <param name="window">The window's name, or the path of its template.</param>
    /// <returns>False when there is no such window.</returns>
    public static bool Show(string window)
    {
        var path = Game.Current.Assets.Paths(AssetKind.Template).FirstOrDefault(path =>
            path.Equals(window, StringComparison.OrdinalIgnoreCase) || path.EndsWith("/" + window, StringComparison.OrdinalIgnoreCase));
        if (path is null)
            return false;
        Prepare();
        Game.Current.Scene.Loaded += _ => GUIManager.Instance.AddGUIObject(path);
        Game.Current.Scene.Load("Sample");
        return true;
    }

    /// <summary>Makes what has to be there before the first scene, in the order in which it needs each other.</summary>
    static void Prepare()
    {
        _ = CSClientErrorReporter.Instance;
        _ = GlobalConfig.Instance;
        _ = CSVDataParser.Instance;
        _ = CSPlayer.Instance;
        MsgSystem.Instance.Listen();
    }
}
