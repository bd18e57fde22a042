namespace Larkon.Client;

/// <summary>
/// What the game runs in, where that is more than a window: a web page, the app of a phone, a view for web pages. On a desktop
/// there is none of it.
/// </summary>
public sealed class HostBridges
{
    public static HostBridges Instance => Singleton<HostBridges>.Instance;

    public IHostPage? Page { get; set; }

    public IHostActivity? Activity { get; set; }

    /// <summary>Makes a view for one web page.</summary>
    public Func<IWebView>? MakeWebView { get; set; }
}

/// <summary>The web page that the game is part of. It answers later, by methods of <see cref="HostPage"/>.</summary>
public interface IHostPage
{
    /// <summary>Calls a function of the page. One that the page lacks does nothing.</summary>
    void Call(string function, params object[] arguments);
}

/// <summary>The app that the game is part of on an Android phone.</summary>
public interface IHostActivity
{
    /// <summary>Runs a method of the app on its own thread, after this has returned.</summary>
    void Post(string method, params string[] arguments);
}

/// <summary>A web page over the game.</summary>
public interface IWebView
{
    /// <summary>The page has something to tell: a path, and texts by their names.</summary>
    event Action<string, IReadOnlyDictionary<string, string>>? MessageReceived;

    /// <summary>The player wants to close the page.</summary>
    event Action? ShouldClose;

    void Show(Uri address);

    /// <summary>The view is gone for good.</summary>
    void Close();

    /// <summary>Runs a script in the page.</summary>
    void Run(string script);

    void ClearCache();

    void ClearCookies();
}
