using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Shows the message of a building when it has reached a new level.</summary>
sealed class BuildingNews : IAccountState
{
    const long HighestToldLevel = 20;

    public static BuildingNews Instance => Singleton<BuildingNews>.Instance;

    /// <summary>The levels that the server has sent. It may send them again when something else about a building changes.</summary>
    readonly HashSet<(long Building, long Level)> known = [];

    /// <summary>The texts for the script that shows the messages of buildings. Each run takes one.</summary>
    public Queue<string> TempBuildingMSG { get; } = [];

    [OnVarChanged(ENUMLIST._FIN_PC_BLD_LV)]
    void CheckUpgradeBLD_MSG(long level, long before, long building)
    {
        if (!known.Add((building, level)) || !CSPlayer.Instance.IsMapScene || level <= 0)
            return;
        CSQuestUpdate.Instance.UpdateQuestList();
        if (CSVDataParser.Instance.GetBuildingMessage(building, level) is not { } message)
            return;
        var isScript = building switch
        {
            GlobalVar.MainBuildingID => level <= HighestToldLevel,
            GlobalVar.TrainingBuildingID => level is 4 or 12 or 16 or 18,
            GlobalVar.PrivateHouseBID_Start => true,
            _ => false,
        };
        if (!isScript)
        {
            // The window would cover the message.
            if (building == GlobalVar.MainBuildingID && BuildingWindow.ShownBuilding == building)
                GUIManager.Instance.DeleteGUIObject(BuildingWindow.Path);
            TempBuildingMSG.Enqueue(message);
        }
        KXTimer.ReserveFunctions(CSPlayer.SecondsToLook, "CallESS", ("ESSName", isScript ? message : "TPhase_TrainingTemplate"));
    }
}
