using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the web page around the game calls by name, and what it is told.</summary>
public sealed partial class CSPlayer
{
    /// <summary>Chooses the server to enter right after the login, by its number; anything else leaves the choice to the player.</summary>
    public void SetQuickLogin(string serverID) =>
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = int.TryParse(serverID, out var id) ? id : 0;

    /// <summary>Logs the player in, where that is left to the page. What it brings is as secret as a password.</summary>
    public void OnRequestLogin(string encStr)
    {
        if (GlobalConfig.Instance.IsSkipLoginWindow)
            HostLogin.Enter(encStr);
    }

    public void OnNGWord(string json) => Tessel.Instance.OnNGWord(json);

    public void OnBlackList(string json) => Tessel.Instance.OnBlackList(json);

    /// <summary>What is left to do today. The page counts five numbers; the fourth has never meant anything.</summary>
    public string GetStrMyLeftGameContents() => string.Join('_',
        GetPlayerData(0, _FIN_PC_ORDER), GetPlayerData(0, _FIN_PC_COMPE_PRESENT), GetPlayerData(0, _FIN_PC_PDUN_LEFTCOUNT),
        Sentinel.ErrorValue, GetPlayerData(0, _FIN_PC_COLLECT_TAX));

    [ServesPlayer(PlayerCall.SetGameData)]
    void TellPage() => HostBridges.Instance.Page?.Call("setgamedata", GetStrMyLeftGameContents());
}
