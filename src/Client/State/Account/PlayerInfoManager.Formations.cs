using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The formations that an account has chosen, by the vars that name them.</summary>
public enum FormationType : long { DEFAULT = 0, OFFENSE = _FIN_PC_POS_UNIQID, DEFENSE = _FIN_PC_DEFPOS_UNIQID }

/// <summary>Who fights for the account, and how strong they are.</summary>
public sealed partial class PlayerInfoManager
{
    /// <summary>A chosen formation, or none.</summary>
    public FormationPos? GetFormation(FormationType type) => MyNation?.GetFormationPosByUNIQ(NormalData.GetVarValue((long)type));

    /// <summary>Who stands in the nine main positions, 0 for nobody; no entries without the formation.</summary>
    public List<long> GetFormationCMDs(FormationType type) => InPositions(type, 0, FormationPos.Main);

    /// <summary>The same for the six support positions.</summary>
    public List<long> GetFormationCMD_Support(FormationType type) => InPositions(type, FormationPos.Main, FormationPos.All);

    /// <summary>The strength of all who stand in a formation's main positions.</summary>
    /// <returns>False when there is no such formation.</returns>
    public bool GetFormationCMDInfo(long formationID, out long force, out long patk, out long tatk) =>
        SumUp(formationID < 0 ? null : MyNation?.GetFormationPosByUNIQ(formationID), FormationPos.Main, out force, out patk, out tatk);

    /// <summary>The strength of the whole formation for attacks, supporters included.</summary>
    /// <inheritdoc cref="GetFormationCMDInfo"/>
    public bool GetDefaultFormationCMDInfo(out long force, out long patk, out long tatk) =>
        SumUp(GetFormation(FormationType.OFFENSE), FormationPos.All, out force, out patk, out tatk);

    /// <summary>Whether somebody in the formation for attacks stands where a camp's position can be fought from.</summary>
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

    /// <summary>Whether somebody in that formation has read the book that saves time in guild houses, and still knows it.</summary>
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
