namespace Larkon.Shared;

/// <summary>Working slots among the received values.</summary>
public static class SystemVarInProgram
{
    public const long UPDATEPOSITION_DELAY = 15010;
    /// <summary>Battle var: commander who stepped in front of the target.</summary>
    public const long USED_GUARDSKILL = 15011;
    /// <summary>First parameter of the message USERLOG_GaRoulette_GetLog.</summary>
    public const long TEMPORARY_LOCAL_VAR1 = 15014;
    /// <summary>Second parameter of that message.</summary>
    public const long TEMPORARY_LOCAL_VAR2 = 15015;
    /// <summary>Third parameter of that message.</summary>
    public const long TEMPORARY_LOCAL_VAR3 = 15016;
}
