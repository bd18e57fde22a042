using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Where the player's commanders stand, and how many formations there may be.</summary>
public sealed partial class CSPlayer
{
    bool isWarnedOfTraining;

    /// <summary>The formation that its window shows.</summary>
    public long CurSelectedFormationID { get; set; }

    public long ConvertFormIDToPosUniqID(long formID) => FormationRules.FamilyOf(formID);

    public bool IsEqualPosUniqOffenseID(long formID) => ConvertFormIDToPosUniqID(formID) == Amount(_FIN_PC_POS_UNIQID);

    public bool IsEqualPosUniqDefenseID(long formID) => ConvertFormIDToPosUniqID(formID) == Amount(_FIN_PC_DEFPOS_UNIQID);

    /// <summary>Whether somebody stands in the formation that marches out, or in the one that stays at home.</summary>
    public bool IsFighting(long commander) => IsCMDInPos(commander, Amount(_FIN_PC_POS_UNIQID)) || IsCMDInPos(commander, Amount(_FIN_PC_DEFPOS_UNIQID));

    bool IsEqualPosUniqID(long formID) => IsEqualPosUniqOffenseID(formID) || IsEqualPosUniqDefenseID(formID);

    public int GetDispositionMaxNumber(long level) => FormationRules.MostCommanders(level);

    public int GetDispositionMaxNumber() => GetDispositionMaxNumber(GetBuildingLV(GlobalVar.TrainingBuildingID));

    /// <summary>The level of the training ground that allows one more in a formation; 0 when there is none.</summary>
    public long NextDispositionLevel => FormationRules.NextStep(GetBuildingLV(GlobalVar.TrainingBuildingID));

    /// <summary>The commander in a position of the formation for attack, counted from 1.</summary>
    public long GetMatchingTroopsCommander(int index) =>
        index >= 1 && own.GetFormation(FormationType.OFFENSE) is { } formation ? formation[index - 1] : Sentinel.ErrorValue;

    public bool IsCMDInPos(long cmdID, long formationID) => Formation(formationID)?.IsHavingAllCommander(cmdID) == true;

    public bool IsCMDInAllPos(long cmdID) => MyNation?.IsCMDInAllPos(cmdID) == true;

    /// <summary>The first formation in which a commander stands, 0 for none, and how many there are.</summary>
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

    /// <summary>Who stands in the main positions, by the ids that all versions of a commander share.</summary>
    public List<long> GetCmdFormIDListOnFormation(long formationID) => FormIDs(formationID, 0, FormationPos.Main);

    /// <summary>The same for the support positions.</summary>
    public List<long> GetCmdFormIDListOnSupport(long formationID) => FormIDs(formationID, FormationPos.Main, FormationPos.All);

    public bool CheckUseDisposition(long formationID) => MyNation?.GetCountCMDOnFormation(formationID) > 0;

    /// <summary>Whether somebody may leave a formation: one for attack or defence keeps its last commander.</summary>
    public bool CheckMinCMDInfaultPos(long formID) => !IsEqualPosUniqID(formID) || MyNation?.GetCountCMDOnFormation(formID) >= 2;

    /// <summary>Whether a formation can be used: those above 999 need a special ability that is switched on.</summary>
    public bool IsEnabledFormation(long formID) =>
        formID <= 999
        || Cell("Formation", "FORM_REQ_MOSSPECIAL", formID) is var ability && (ability <= 0 || MyNation?.IsOnMosSpecial(ability) == true);

    /// <summary>How many duels a day are free.</summary>
    public long ManToManMinCoount => Limits.DuelsEachDay;

    /// <summary>Whether the training ground has fallen behind the castle. Once it is half-way up, this is told one time only.</summary>
    public bool IsUniquPositionByLackTraningGroundBldLv()
    {
        var training = GetBuildingLV(GlobalVar.TrainingBuildingID);
        if (isWarnedOfTraining || GetDispositionMaxNumber(training) >= GetDispositionMaxNumber(Level))
            return false;
        isWarnedOfTraining = training > 11;
        return true;
    }

    /// <summary>Whether the formation for attack has fewer commanders than it could.</summary>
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
