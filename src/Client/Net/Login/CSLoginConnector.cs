using System.Globalization;

namespace Larkon.Client;

/// <summary>
/// The connection to the login server. It lives only while somebody logs in: the server sends the account's numbers and the
/// list of game servers, accepts, and the client leaves.
/// </summary>
public sealed class CSLoginConnector : CSConnector2
{
    double answerDue;
    bool disableAlert;

    public static CSLoginConnector Instance => Singleton<CSLoginConnector>.Instance;

    /// <summary>A login is under way. Every answer, a lost connection and <see cref="AnswerLimit"/> end it.</summary>
    public bool IsLogining { get; private set; }

    /// <summary>How many seconds the server may take to answer.</summary>
    public double AnswerLimit { get; set; } = 20;

    protected override string Name => "CSLoginConnector";

    /// <summary>Logs an account in. While a login is under way this does nothing.</summary>
    /// <param name="password">None for a player whom somebody else has checked, such as a portal. The id proves it then.</param>
    public void LogIn(string id, string? password = null)
    {
        if (IsLogining)
            return;
        if (id.Length == 0)
        {
            ConnectionMessages.Raise("SYS_ConnectFail_ReLogin");
            return;
        }
        // A server that was about to let the last account in would hold this one for a second login.
        CSGameConnector.Instance.Disconnect();
        CSPlayer.Instance.ForgetAccount();
        CSPlayer.Instance.myID = id;
        IsLogining = true;
        disableAlert = false;
        var server = GlobalConfig.Instance.LoginServerInfo;
        Connect(server.Host, server.Port, connected =>
        {
            if (connected)
            {
                RequestLogin(id, password ?? PasswordOfChecked);
                return;
            }
            EndLogin();
            if (!disableAlert)
                Fail("SYS_ConnectFail_CloseServer");
        });
    }

    public override void Disconnect()
    {
        EndLogin();
        disableAlert = true;
        base.Disconnect();
    }

    public override bool ProcessNetwork()
    {
        var wasConnected = base.ProcessNetwork();
        if (IsLogining && wasConnected && Game.Current.Time.Real > answerDue)
        {
            Log.Warning("The login server has not answered.");
            Close();
        }
        return wasConnected;
    }

    /// <summary>The login has its answer, whatever it is.</summary>
    internal void EndLogin()
    {
        if (!IsLogining)
            return;
        IsLogining = false;
        PacketRouter.Instance.OnStep(ConnectionStep.LoginOver);
    }

    protected override void OnDisconnected()
    {
        EndLogin();
        if (!disableAlert)
            Fail("SYS_Login_Disconnect");
    }

    /// <summary>Tells the player why he is not let in. Whoever has come without hands goes on by hand.</summary>
    internal static void Fail(string message, params object[] arguments)
    {
        PacketRouter.Instance.OnStep(ConnectionStep.LoginRefused);
        ConnectionMessages.Raise(message, arguments);
    }

    void RequestLogin(string id, string password)
    {
        const long owner = 10;
        var config = GlobalConfig.Instance;
        answerDue = Game.Current.Time.Real + AnswerLimit;
        SendASCIIString(VarTypeDef.VTD_LOGINID, id);
        SendASCIIString(VarTypeDef.VTD_LOGINPASSWD, password);
        SendVarOne(VarTypeDef.VTD_LOCALVAR_1, (int)config.Platform, VarOwnerType.DataVarValueList, owner);
        SendVarOne(VarTypeDef.VTD_LOCALVAR_2, config.ExeVer, VarOwnerType.DataVarValueList, owner);
        SendCommandOne(PacketCommandID.PCOMMANDID_CL_REQUEST_LOGIN, VarOwnerType.CommandOwnerType, 0);
    }

    /// <summary>What the server gets in the place of a password: the realm to enter at once, where a page around the game has chosen one.</summary>
    static string PasswordOfChecked =>
        GlobalConfig.Instance.IsSkipLoginWindow && CSSecuritySocketPolicy.Instance.QuickLoginServerID is >= 1 and var server
            ? server.ToString(CultureInfo.InvariantCulture)
            : GlobalConfig.Instance.Settings.LoginPlaceholder;
}
