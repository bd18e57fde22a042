namespace Larkon.Client;

/// <summary>
/// The root of the player's state, which keeps the connections and waiting commands going. When the account goes, it is made anew.
/// </summary>
public sealed partial class CSPlayer : TSingleton<CSPlayer>
{
    public CMDQUEUE CMDQueue { get; } = new(News.Tell);

    protected override void OnCreated()
    {
        // A change of the scene may come before the first frame.
        Owner.SurvivesSceneLoad = true;
        Singleton<CSVDataParser>.Instance.Host = new PlayerRules();
        Scene.Loaded += SceneLoaded;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(EverySecond(), nameof(EverySecond));
    }

    protected override void OnDestroyed() => Scene.Loaded -= SceneLoaded;

    protected override void OnPump()
    {
        // Who plays has left the login server.
        if (!IsMapScene)
            Guard("[NET] login ProcessNetwork failed", static () => CSLoginConnector.Instance.ProcessNetwork());
        Guard("[NET] game ProcessNetwork failed", static () => CSGameConnector.Instance.ProcessNetwork());
        // A packet may have ended the session, and this with it.
        if (this.Exists())
            Guard("[CMDQ] CheckCommand failed", static () => Instance.CMDQueue.CheckCommand());
    }

    /// <summary>Runs one of the steps that have to go on, whatever happens in the others.</summary>
    static void Guard(string report, Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            CSClientErrorReporter.Instance.ReportAndLog($"{report}\n{failure}");
        }
    }
}
