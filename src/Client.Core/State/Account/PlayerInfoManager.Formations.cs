using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The formations that an account has chosen. Each value is the var that holds the formation's id.</summary>
public enum FormationType : long { DEFAULT = 0, OFFENSE = _FIN_PC_POS_UNIQID, DEFENSE = _FIN_PC_DEFPOS_UNIQID }

/// <summary>The chosen formations and their strength.</summary>
public sealed partial class PlayerInfoManager
{
    /// <summary>A chosen formation; null if there is none.</summary>
    public FormationPos? GetFormation(FormationType type) => MyNation?.GetFormationPosByUNIQ(NormalData.GetVarValue((long)type));

    /// <summary>The ids of the commanders in the nine main positions, 0 for an empty position. The list is empty if the formation doesn't exist.</summary>
    public List<long> GetFormationCMDs(FormationType type) => InPositions(type, 0, FormationPos.Main);

    /// <summary>The ids of the commanders in the six support positions, 0 for an empty position. The list is empty if the formation doesn't exist.</summary>
    public List<long> GetFormationCMD_Support(FormationType type) => InPositions(type, FormationPos.Main, FormationPos.All);

    /// <summary>Adds up the troop sizes, attacks and ruse attacks of the commanders in a formation's main positions.</summary>
    /// <returns>False if there is no such formation.</returns>
    public bool GetFormationCMDInfo(long formationID, out long force, out long patk, out long tatk) =>
        SumUp(formationID < 0 ? null : MyNation?.GetFormationPosByUNIQ(formationID), FormationPos.Main, out force, out patk, out tatk);

    /// <summary>Adds up the troop sizes, attacks and ruse attacks of all commanders in the formation for attacks, including its supporters.</summary>
    public bool GetDefaultFormationCMDInfo(out long force, out long patk, out long tatk) =>
        SumUp(GetFormation(FormationType.OFFENSE), FormationPos.All, out force, out patk, out tatk);

    /// <summary>Whether a commander of the formation for attacks stands in a position that is allowed against this enemy camp.</summary>
    public bool IsValidPositionOfScenario(long positionID)
    {
        if (GetFormation(FormationType.OFFENSE) is not { } formation)
            return false;
        for (var position = 0; position < BattlePlaces.LastWithEffects; position++)
        {
            if (formation[position] > 0 && CSVDataParser.Instance.GetCSVIntData("ValidPosition", $"VP_MAIN_POS{position + 1}", positionID) > 0)
                return true;
        }
        return false;
    }

    /// <summary>Whether a commander of the formation for attacks has the handbook skill that saves time in guild houses, and it hasn't expired.</summary>
    public bool IsHaving_SkillBoox_TimeShrink_Agit()
    {
        if (GetFormation(FormationType.OFFENSE) is not { } formation)
            return false;
        for (var position = 0; position < BattlePlaces.LastWithEffects; position++)
        {
            if (GetCommander(formation[position]) is { IsTimeLeftOfSP2: true } commander
                && commander.GetVarValue(_FIN_CMD_SP2) / 10 == GlobalVar.CONST_SKILLID_AGITBUFF)
                return true;
        }
        return false;
    }

    List<long> InPositions(FormationType type, int first, int end)
    {
        var commanders = new List<long>();
        if (GetFormation(type) is { } formation)
        {
            for (var position = first; position < end; position++)
                commanders.Add(Math.Max(formation[position], 0));
        }
        return commanders;
    }

    bool SumUp(FormationPos? formation, int positions, out long force, out long patk, out long tatk)
    {
        force = patk = tatk = 0;
        for (var position = 0; position < positions && formation != null; position++)
        {
            if (formation[position] <= 0 || GetCommander(formation[position]) is not { } commander)
                continue;
            force += commander.GetCount(_FIN_MAX_FORCE);
            patk += commander.GetCount(_FIN_MOS_PATK);
            tatk += commander.GetCount(_FIN_MOS_TATK);
        }
        return formation != null;
    }
}
