using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The servers to choose from, those with the player's own characters first.</summary>
public sealed partial class GUIManager
{
    static string ServerListPath => StartPath("5150_WIN_GServer_List");

    [OnConnection(ConnectionStep.ChooseServer)]
    public void Open_5150_WIN_GServer_List() => AddGUIObject(ServerListPath);
}
