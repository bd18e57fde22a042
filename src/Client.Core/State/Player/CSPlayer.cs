namespace Larkon.Client;

/// <summary>The root of the player's state. It processes network messages and delayed commands in each frame. After a logout a new one is created.</summary>
public sealed partial class CSPlayer : TSingleton<CSPlayer>
{
    public CMDQUEUE CMDQueue { get; } = new(News.Tell);

    protected override void OnCreated()
    {
        // The scene may change before the first frame.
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
        // The connection to the login server is no longer used in the map scene.
        if (!IsMapScene)
            Guard("[NET] login ProcessNetwork failed", static () => CSLoginConnector.Instance.ProcessNetwork());
        Guard("[NET] game ProcessNetwork failed", static () => CSGameConnector.Instance.ProcessNetwork());
        // A packet may have ended the session and destroyed this object.
        if (this.Exists())
            Guard("[CMDQ] CheckCommand failed", static () => Instance.CMDQueue.CheckCommand());
    }

    /// <summary>Runs a step and reports an exception, so that the other steps still run.</summary>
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
