using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The methods that the web page around the game calls by name, and the data that it gets.</summary>
public static class HostPage
{
    /// <summary>Sets the server to enter right after the login, by number. With any other text the player chooses the server.</summary>
    public static void SetQuickLogin(string serverID) =>
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = int.TryParse(serverID, out var id) ? id : 0;

    /// <summary>Logs the player in, in editions where the page does this. The text must be kept as secret as a password.</summary>
    public static void OnRequestLogin(string encStr)
    {
        if (GlobalConfig.Instance.IsSkipLoginWindow)
            HostLogin.Enter(encStr);
    }

    public static void OnNGWord(string json) => Tessel.Instance.OnNGWord(json);

    public static void OnBlackList(string json) => Tessel.Instance.OnBlackList(json);

    /// <summary>What the player can still do today, as five numbers for the page. The fourth has no meaning.</summary>
    public static string GetStrMyLeftGameContents() => string.Join('_',
        Value(_FIN_PC_ORDER), Value(_FIN_PC_COMPE_PRESENT), Value(_FIN_PC_PDUN_LEFTCOUNT), Sentinel.ErrorValue, Value(_FIN_PC_COLLECT_TAX));

    static long Value(long var) => CSPlayer.Instance.GetPlayerData(0, var);

    [On<SecondPassed>]
    static void TellPage(SecondPassed news)
    {
        if (GlobalConfig.Instance is { ServerType: ServerType.CHINA, IsEditor: false } && news.Second % 30 == 0)
            HostBridges.Instance.Page?.Call("setgamedata", GetStrMyLeftGameContents());
    }
}
