namespace Larkon.Client;

/// <summary>The root of the player's state. Here it keeps both connections going.</summary>
public sealed partial class CSPlayer : TSingleton<CSPlayer>
{
    protected override void OnCreated() => Singleton<CSVDataParser>.Instance.Host = new PlayerRules();

    protected override void OnPump()
    {
        Guard("[NET] login ProcessNetwork failed", static () => CSLoginConnector.Instance.ProcessNetwork());
        Guard("[NET] game ProcessNetwork failed", static () => CSGameConnector.Instance.ProcessNetwork());
    }

    /// <summary>Asks to move to the server on which players of all servers meet, or back from it.</summary>
    public void ReqChangeGameServer() => ServerChange.Instance.Request();

    /// <summary>Runs one of the steps that have to go on every frame, whatever happens in the others.</summary>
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
