namespace Larkon.Client;

/// <summary>A commander and his gear.</summary>
public sealed partial class Commander() : InventoryBase(ENUMLIST._FIN_CMD_START, ENUMLIST._FIN_CMD_END)
{
    /// <summary>The unique id of the commander.</summary>
    public long CMDID => GetVarValue(ENUMLIST._FIN_CMD_ID);

    /// <summary>The row id in the table "Commander".</summary>
    public long OriginCMDID => GetVarValue(ENUMLIST._FIN_ORIGIN_ID);

    /// <summary>An id that all versions of the same person share.</summary>
    public long CmdFormID => CSVDataParser.Instance.GetCSVIntData("Commander2", "CMD_FORM_ID", OriginCMDID);

    public long Level => GetVarValue(ENUMLIST._FIN_LV);

    public long Grade => GetVarValue(ENUMLIST._FIN_CMD_GRADE);

    public long EnchantLevel => this.GetCount(ENUMLIST._FIN_CMD_ENCHANT_LV);

    /// <summary>The number of great steps after the highest mastery: 1 renewed, 2 proven, 3 crowned.</summary>
    public long EvolutionStep => this.GetCount(ENUMLIST._FIN_CMD_INTPAR3);

    public bool IsEvolution => EvolutionStep == 3;

    public long UseState => GetVarValue(ENUMLIST._FIN_CMD_USESTATE);

    /// <summary>Whether the commander is in the player's service, not in the tavern or elsewhere.</summary>
    public bool IsUsable => UseState == 0;

    public bool IsPackingCommander => GetVarValue(ENUMLIST._FIN_CMD_OWNER_AID) > 0;

    public bool IsHavingTroopPassiveSkill(long skillID) => GetVarValue(ENUMLIST._FIN_TPSK_SP) == skillID;
}
