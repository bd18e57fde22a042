using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// Logs in without input: with an account's name, the server to enter, and a position
/// of the campaign to attack there. The password is read from an environment variable.
/// </summary>
public sealed record AutomaticLogin(string? Id, long? Server, long? Fight = null)
{
    const string PasswordVariable = "LARKON_PASSWORD";

    public AutomaticLogin() : this(null, null) { }

    bool isDone;
    bool isFighting;

    public static AutomaticLogin Instance => Singleton<AutomaticLogin>.Instance;

    /// <summary>Whether the automatic login is running. It also chooses the character.</summary>
    public bool IsUnderWay { get; private set; }

    /// <summary>Called when the login has succeeded. The next login needs input again.</summary>
    [OnCommand(PacketCommandID.PCCOMMANDID_GC_LOAD)]
    static void IsThere() => Instance.IsUnderWay = false;

    /// <summary>Logs in instead of opening the login window, but only once.</summary>
    /// <returns>Whether the login has begun and the player needn't do anything.</returns>
    public bool Run()
    {
        if (Id is null)
            return false;
        // After the first login the player chooses the server.
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = isDone ? 0 : (int)(Server ?? 0);
        if (isDone)
            return false;
        isDone = IsUnderWay = true;
        CSLoginConnector.Instance.LogIn(Id, Environment.GetEnvironmentVariable(PasswordVariable) ?? "");
        return true;
    }

    /// <summary>Opens the login window if the automatic login has failed.</summary>
    [OnConnection(ConnectionStep.LoginRefused)]
    void End()
    {
        if (!IsUnderWay)
            return;
        IsUnderWay = false;
        PlayerPrefsInfo.Instance.Identification = Id!;
        LoginSelectWindow.OpenLogin();
    }

    /// <summary>Attacks the position when the map has been loaded, but only once.</summary>
    [DelayedCall("ClientLoadingComplete", Order = 1)]
    void GoToWar()
    {
        if (Fight is not { } position || isFighting)
            return;
        isFighting = true;
        GoingToWar.ReqeustGoToWarOnScenario(CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", position), position);
    }
}
