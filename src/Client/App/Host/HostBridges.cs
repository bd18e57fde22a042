namespace Larkon.Client;

/// <summary>Connections to the program around the game: a web page, the app on a phone, or a view for web pages. On desktops there is none.</summary>
public sealed class HostBridges
{
    public static HostBridges Instance => Singleton<HostBridges>.Instance;

    public IHostPage? Page { get; set; }

    public IHostActivity? Activity { get; set; }

    /// <summary>Creates a view for a web page.</summary>
    public Func<IWebView>? MakeWebView { get; set; }
}

/// <summary>The web page around the game. Its answers come later, through the methods of <see cref="HostPage"/>.</summary>
public interface IHostPage
{
    /// <summary>Calls a function of the page, if the page has it.</summary>
    void Call(string function, params object[] arguments);
}

/// <summary>The app around the game on an Android phone.</summary>
public interface IHostActivity
{
    /// <summary>Runs a method of the app on the app's own thread, after this call has returned.</summary>
    void Post(string method, params string[] arguments);
}

/// <summary>A web page that is shown over the game.</summary>
public interface IWebView
{
    /// <summary>Raised when the page sends a message: a path, and texts by name.</summary>
    event Action<string, IReadOnlyDictionary<string, string>>? MessageReceived;

    /// <summary>Raised when the player wants to close the page.</summary>
    event Action? ShouldClose;

    void Show(Uri address);

    /// <summary>Closes the view, which can't be used again.</summary>
    void Close();

    void Run(string script);

    void ClearCache();

    void ClearCookies();
}
