using System.Globalization;

namespace Larkon.Client;

/// <summary>
/// The connection to the login server. It exists only during a login: the server sends the account's
/// data and the list of game servers, accepts the login, and the client closes the connection.
/// </summary>
public sealed class CSLoginConnector : CSConnector2
{
    double answerDue;
    bool disableAlert;

    public static CSLoginConnector Instance => Singleton<CSLoginConnector>.Instance;

    /// <summary>Whether a login is running. It ends with any answer, a lost connection, or after <see cref="AnswerLimit"/>.</summary>
    public bool IsLogining { get; private set; }

    /// <summary>The seconds in which the server has to answer.</summary>
    public double AnswerLimit { get; set; } = 20;

    protected override string Name => "CSLoginConnector";

    /// <summary>Logs an account in. Does nothing while a login is running.</summary>
    /// <param name="password">Null if the player was already checked by another service, such as a portal. Then the id is the proof.</param>
    public void LogIn(string id, string? password = null)
    {
        if (IsLogining)
            return;
        if (id.Length == 0)
        {
            ConnectionMessages.Raise("SYS_ConnectFail_ReLogin");
            return;
        }
        // The previous account may still be entering a game server, which would refuse this one as a second login.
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

    /// <summary>Ends the login after an answer or an error.</summary>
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

    /// <summary>Shows the player why the login failed, and lets him try it by hand if it was an automatic one.</summary>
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

    /// <summary>The text in place of a password: the server to enter at once, if the page around the game has chosen one, or else a fixed text.</summary>
    static string PasswordOfChecked =>
        GlobalConfig.Instance.IsSkipLoginWindow && CSSecuritySocketPolicy.Instance.QuickLoginServerID is >= 1 and var server
            ? server.ToString(CultureInfo.InvariantCulture)
            : GlobalConfig.Instance.Settings.LoginPlaceholder;
}
