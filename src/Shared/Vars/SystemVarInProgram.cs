namespace Larkon.Shared;

/// <summary>Vars that only the client uses, for temporary values.</summary>
public static class SystemVarInProgram
{
    public const long UPDATEPOSITION_DELAY = 15010;
    /// <summary>In a battle: the commander who protected the target of the last attack.</summary>
    public const long USED_GUARDSKILL = 15011;
    /// <summary>The first parameter of the message USERLOG_GaRoulette_GetLog.</summary>
    public const long TEMPORARY_LOCAL_VAR1 = 15014;
    /// <summary>The second parameter of the message USERLOG_GaRoulette_GetLog.</summary>
    public const long TEMPORARY_LOCAL_VAR2 = 15015;
    /// <summary>The third parameter of the message USERLOG_GaRoulette_GetLog.</summary>
    public const long TEMPORARY_LOCAL_VAR3 = 15016;
}
