using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Which of the account's characters plays. With only one there is nothing to ask.</summary>
public sealed partial class GUIManager
{
    [OnConnection(ConnectionStep.ChooseCharacter)]
    void ChooseCharacter()
    {
        var info = CSGlobalGameServerInfo.Instance;
        var servers = info.GetUserCharacterList();
        var character = info.GetUserCharacterData(GlobalConfig.Instance.CurGameServerID) ?? info.GetUserCharacterData(servers[0]);
        if (servers.Count == 1 || Singleton<AutomaticLogin>.Instance.Id != null)
            CSGameConnector.Instance.SendSelectAID(character!.AID);
        else
            AddGUIObject(StartPath("5158_WIN_EventAccountList"));
    }
}
