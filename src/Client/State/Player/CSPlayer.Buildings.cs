using ZPGUIManager;

namespace Larkon.Client;

/// <summary>What a building says when it has grown.</summary>
public sealed partial class CSPlayer
{
    const long HighestToldLevel = 20;

    /// <summary>So long everybody looks at what was done before somebody speaks of it.</summary>
    public const double SecondsToLook = 0.8;

    /// <summary>The texts that the script for such news is about to show, one each time.</summary>
    public Queue<string> TempBuildingMSG { get; } = [];

    [OnVarChanged(ENUMLIST._FIN_PC_BLD_LV)]
    void CheckUpgradeBLD_MSG(long level, long before, long building)
    {
        if (!IsMapScene || level <= 0)
            return;
        PlayerCalls.Do(PlayerCall.UpdateQuestList);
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
            // The window makes room for the news.
            if (building == GlobalVar.MainBuildingID)
                GUIManager.Instance.DeleteGUIObject(BuildingWindow.Path);
            TempBuildingMSG.Enqueue(message);
        }
        KXTimer.ReserveFunctions(SecondsToLook, "CallESS", ("ESSName", isScript ? message : "TPhase_TrainingTemplate"));
    }
}
