using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// A login without hands: the name, the server to enter, and the position of the campaign to fight for there. The password comes from
/// the environment.
/// </summary>
public sealed record AutomaticLogin(string? Id, long? Server, long? Fight = null)
{
    const string PasswordVariable = "LARKON_PASSWORD";

    public AutomaticLogin() : this(null, null) { }

    bool isDone;
    bool isFighting;

    public static AutomaticLogin Instance => Singleton<AutomaticLogin>.Instance;

    /// <summary>The choice of a character is left to nobody while this login is under way.</summary>
    public bool IsUnderWay { get; private set; }

    /// <summary>The castle is there: whoever logs in next does so by hand.</summary>
    [OnCommand(PacketCommandID.PCCOMMANDID_GC_LOAD)]
    static void IsThere() => Instance.IsUnderWay = false;

    /// <summary>Logs in, once, when the login window would open.</summary>
    /// <returns>Whether there is nothing left for the player to do.</returns>
    public bool Run()
    {
        if (Id is null)
            return false;
        // Whoever logs in next chooses the server again.
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = isDone ? 0 : (int)(Server ?? 0);
        if (isDone)
            return false;
        isDone = IsUnderWay = true;
        CSLoginConnector.Instance.LogIn(Id, Environment.GetEnvironmentVariable(PasswordVariable) ?? "");
        return true;
    }

    /// <summary>It has led nowhere: the player goes on by hand.</summary>
    [OnConnection(ConnectionStep.LoginRefused)]
    void End()
    {
        if (!IsUnderWay)
            return;
        IsUnderWay = false;
        PlayerPrefsInfo.Instance.Identification = Id!;
        LoginSelectWindow.OpenLogin();
    }

    /// <summary>Goes to war, once, when the map is there.</summary>
    [DelayedCall("ClientLoadingComplete", Order = 1)]
    void GoToWar()
    {
        if (Fight is not { } position || isFighting)
            return;
        isFighting = true;
        GoingToWar.ReqeustGoToWarOnScenario(CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", position), position);
    }
}
