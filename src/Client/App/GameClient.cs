using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Starts the client in a new game.</summary>
public static class GameClient
{
    /// <summary>Whether the title needs no input now: the game is being prepared, or an automatic login is running.</summary>
    public static bool IsOnItsWay =>
        CSSceneManager.Instance.Get_CurScene<CSSceneTitle>() != null && PnxFormsManager.Instance.Forms.All(CSLoginView.IsLoadingBar);

    /// <summary>
    /// Runs the beginning of the title once in a hidden game on another thread. The code is
    /// compiled and the handlers are found then, so that the first picture appears sooner.
    /// </summary>
    public static void Rehearse() => Task.Run(() =>
    {
        using var game = new Game(assets: ContentFolders.Open());
        Prepare();
        new CSLoginView(new SceneObject("Rehearsal")).StartLoading();
        game.Step();
        game.Draw(new Canvas());
    });

    /// <summary>Starts with the title.</summary>
    /// <param name="show">A window to open when the player has entered the game: see <see cref="ShownWindow"/>.</param>
    public static void Start(AutomaticLogin? login = null, string? show = null)
    {
        Prepare();
        Game.Current.Router.IsFinger = GlobalConfig.Instance.IsMobile;
        Game.Current.Singletons.Set(new ShownWindow { Wanted = show });
        if (login != null)
            Game.Current.Singletons.Set(login);
        CSSceneManager.Instance.LoadScene("SCN_Title_Extra");
    }

    /// <summary>Opens a single window of controls or widgets on an empty background, to look at it.</summary>
    /// <param name="window">The window's name, or the path of its template.</param>
    /// <returns>False if there is no such window.</returns>
    public static bool Show(string window)
    {
        if (Find(window) is not { } path)
            return false;
        Prepare();
        Game.Current.Scene.Loaded += _ => Open(path);
        Game.Current.Scene.Load("Sample");
        return true;
    }

    /// <summary>The path of the template with this name, or null.</summary>
    internal static string? Find(string window) => Game.Current.Assets.Paths(AssetKind.Template).FirstOrDefault(path =>
        path.Equals(window, StringComparison.OrdinalIgnoreCase) || path.EndsWith("/" + window, StringComparison.OrdinalIgnoreCase));

    internal static void Open(string path, long key = 0)
    {
        if (path.StartsWith("Widgets/", StringComparison.OrdinalIgnoreCase))
            UIPrefabManager.Instance.UIOpen(path);
        else if (GUIManager.Instance.AddGUIObject(path, 0, key) is { } window)
            GUIManager.Instance.OpenCurrentTabs(window);
    }

    /// <summary>Creates all that the first scene needs. The order matters, as the later ones use the earlier ones.</summary>
    static void Prepare()
    {
        _ = Handlers.OfClient;
        ControlMethods.Check();
        _ = CSClientErrorReporter.Instance;
        _ = GlobalConfig.Instance;
        Game.Current.Templates.Skin.Folder = static () => GlobalConfig.Instance.IsMobile ? "GUIMobile/" : "";
        _ = CSVDataParser.Instance;
        _ = CSPlayer.Instance;
        CSAndroidManager.Instance.InitKxPlugin();
        MsgSystem.Instance.Listen();
        Game.Current.Widgets.Clicked += static button => Sounds.PlayOnce(button is Toggle ? Sounds.Page : Sounds.Click);
        Game.Current.Widgets.Do = static (button, deed) => GUIManager.Do(button.Owner.Name, UIContents.KeyOf(button.Owner), deed);
    }
}
