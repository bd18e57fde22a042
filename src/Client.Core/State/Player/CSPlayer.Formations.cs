using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The player's formations, and how many commanders they can hold.</summary>
public sealed partial class CSPlayer
{
    bool isWarnedOfTraining;

    /// <summary>The formation that the player is editing.</summary>
    public long CurSelectedFormationID { get; set; }

    public long ConvertFormIDToPosUniqID(long formID) => FormationRules.FamilyOf(formID);

    public bool IsEqualPosUniqOffenseID(long formID) => ConvertFormIDToPosUniqID(formID) == Amount(_FIN_PC_POS_UNIQID);

    public bool IsEqualPosUniqDefenseID(long formID) => ConvertFormIDToPosUniqID(formID) == Amount(_FIN_PC_DEFPOS_UNIQID);

    /// <summary>Whether a commander is in the formation for attacks or in the one for defence.</summary>
    public bool IsFighting(long commander) => IsCMDInPos(commander, Amount(_FIN_PC_POS_UNIQID)) || IsCMDInPos(commander, Amount(_FIN_PC_DEFPOS_UNIQID));

    bool IsEqualPosUniqID(long formID) => IsEqualPosUniqOffenseID(formID) || IsEqualPosUniqDefenseID(formID);

    public int GetDispositionMaxNumber(long level) => FormationRules.MostCommanders(level);

    public int GetDispositionMaxNumber() => GetDispositionMaxNumber(GetBuildingLV(GlobalVar.TrainingBuildingID));

    /// <summary>The next level of the training ground that allows another commander in a formation; 0 if there is none.</summary>
    public long NextDispositionLevel => FormationRules.NextStep(GetBuildingLV(GlobalVar.TrainingBuildingID));

    /// <summary>The id of the commander in a position of the formation for attacks, counted from 1; negative if there is no such position.</summary>
    public long GetMatchingTroopsCommander(int index) =>
        index >= 1 && own.GetFormation(FormationType.OFFENSE) is { } formation ? formation[index - 1] : Sentinel.ErrorValue;

    public bool IsCMDInPos(long cmdID, long formationID) => Formation(formationID)?.IsHavingAllCommander(cmdID) == true;

    public bool IsCMDInAllPos(long cmdID) => MyNation?.IsCMDInAllPos(cmdID) == true;

    /// <summary>Returns the first formation that a commander is in, 0 for none, and the number of such formations.</summary>
    public void GetDisposInCMD(long cmdID, out long first, out int total)
    {
        var holding = MyNation?.GetDisposIDList(0).FindAll(formation => IsCMDInPos(cmdID, formation)) ?? [];
        (first, total) = (holding.FirstOrDefault(), holding.Count);
    }

    /// <inheritdoc cref="Nation.GettCmdInDisposIDList"/>
    public List<long> RequestAllSubCmdPos(long cmdID, out bool isMessage)
    {
        isMessage = false;
        return MyNation?.GettCmdInDisposIDList(cmdID, Amount(_FIN_PC_POS_UNIQID), Amount(_FIN_PC_DEFPOS_UNIQID), out isMessage) ?? [];
    }

    /// <summary>The ids of the commanders in a formation's main positions, as all versions of a commander share them (CMD_FORM_ID).</summary>
    public List<long> GetCmdFormIDListOnFormation(long formationID) => FormIDs(formationID, 0, FormationPos.Main);

    /// <summary>The ids of the commanders in a formation's support positions, as all versions of a commander share them (CMD_FORM_ID).</summary>
    public List<long> GetCmdFormIDListOnSupport(long formationID) => FormIDs(formationID, FormationPos.Main, FormationPos.All);

    public bool CheckUseDisposition(long formationID) => MyNation?.GetCountCMDOnFormation(formationID) > 0;

    /// <summary>Whether a commander can be removed from a formation. The formations for attack and defence keep at least one.</summary>
    public bool CheckMinCMDInfaultPos(long formID) => !IsEqualPosUniqID(formID) || MyNation?.GetCountCMDOnFormation(formID) >= 2;

    /// <summary>Whether a formation can be used. Those with an id above 999 may need a formation drill that is active.</summary>
    public bool IsEnabledFormation(long formID) =>
        formID <= 999
        || Cell("Formation", "FORM_REQ_MOSSPECIAL", formID) is var ability && (ability <= 0 || MyNation?.IsOnMosSpecial(ability) == true);

    /// <summary>The number of free duels each day.</summary>
    public long ManToManMinCoount => Limits.DuelsEachDay;

    /// <summary>Whether the training ground allows fewer commanders than the castle's level would. Above level 11 this is returned only once.</summary>
    public bool IsUniquPositionByLackTraningGroundBldLv()
    {
        var training = GetBuildingLV(GlobalVar.TrainingBuildingID);
        if (isWarnedOfTraining || GetDispositionMaxNumber(training) >= GetDispositionMaxNumber(Level))
            return false;
        isWarnedOfTraining = training > 11;
        return true;
    }

    /// <summary>Whether the formation for attacks has room for more commanders.</summary>
    public bool IsUniquPositionInLackOfPersonnel() =>
        GetDispositionMaxNumber() is > 1 and var room && MyNation?.GetCountCMDOnFormation(Amount(_FIN_PC_POS_UNIQID)) < room;

    FormationPos? Formation(long id) => MyNation?.GetFormationPosByUNIQ(id);

    List<long> FormIDs(long formationID, int first, int end)
    {
        var ids = new List<long>();
        for (var position = first; position < end && Formation(formationID) is { } formation; position++)
        {
            if (MyNation!.GetCommander(formation[position]) is { } commander)
                ids.Add(commander.CmdFormID);
        }
        return ids;
    }
}
