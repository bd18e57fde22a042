namespace Larkon.Shared;

/// <summary>Working slots among the received values.</summary>
public static class SystemVarInProgram
{
    public const long WANTING_CONSTRUCT_BUILDINGID = 15000;
    public const long WANTING_CONSTRUCT_BEFORE_BUILDINGID = 15001;
    public const long WANTING_CONSTRUCT_BEFORE_BUILDINGSLOTINDEX = 15002;
    public const long WANTING_UPGRADE_BASEID = 15003;
    public const long WANTING_UPGRADE_BEFORE_BASEID = 15004;
    public const long WANTING_UPGRADE_BEFORE_BASESLOTINDEX = 15005;
    public const long WANTED_POLVAL_INDEVELOPEMENT = 15006;
    public const long WANTED_SELECTEDTERRITORYID_INDEVELOPEMENT = 15007;
    public const long SELECTED_PLAYERID = 15008;
    public const long PROCESSED_TACTICMONEY_THISTURN = 15009;
    public const long UPDATEPOSITION_DELAY = 15010;
    /// <summary>Battle var: commander who stepped in front of the target.</summary>
    public const long USED_GUARDSKILL = 15011;
    public const long CLIENT_ONLY_FORM_LIST_FOCUSED = 15012;
    public const long CANNOT_CANCEL_DISPOSITION_ALL = 15013;
    /// <summary>First parameter of the message USERLOG_GaRoulette_GetLog.</summary>
    public const long TEMPORARY_LOCAL_VAR1 = 15014;
    /// <summary>Second parameter of that message.</summary>
    public const long TEMPORARY_LOCAL_VAR2 = 15015;
    /// <summary>Third parameter of that message.</summary>
    public const long TEMPORARY_LOCAL_VAR3 = 15016;
    public const long TEMPORARY_LOCAL_VAR4 = 15017;
    public const long PROVAR_CMID_CLIENT_ESSSTARTED = 15018;
    public const long PROVAR_ENTERED_DUNGEON = 15019;
    public const long PROVAR_ENEMYPH_ACTIONTYPE = 15020;
    public const long PROVAR_ENEMYPH_MYNATIONID = 15021;
    public const long PROVAR_ENEMYPH_TARGETNATIONID = 15022;
    public const long PROVAR_ENEMYPH_TERRITORYID = 15023;
    public const long PROVAR_ENEMYPH_BASEID = 15024;
    public const long PROVAR_ENEMYPH_LOGMSGID = 15025;
    public const long PROVAR_ENEMYPH_KEYINDEX_CACHE_WAITING_CLIENT = 15026;
    public const long PROVAR_GAIN_NEWSKILL = 15027;
    public const long PROVAR_GAIN_NEWSKILL_ORIGINSKILL = 15028;
    public const long PROVAR_GAIN_NEWSKILL_ORIGINTARGET = 15029;
}
