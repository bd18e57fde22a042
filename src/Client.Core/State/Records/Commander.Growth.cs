namespace Larkon.Client;

/// <summary>A commander's mastery, and the skill that expires.</summary>
public sealed partial class Commander
{
    /// <summary>The days until the second special skill expires; negative afterwards.</summary>
    public int DaysOfSP2 => TimeOfSP2.Days;

    /// <summary>Whether the second special skill hasn't expired.</summary>
    public bool IsTimeLeftOfSP2 => TimeOfSP2 > TimeSpan.Zero;

    TimeSpan TimeOfSP2 =>
        CSUtils.GetConvertedDateTimeFromLong(GetVarValue(ENUMLIST._FIN_CMD_SP2_EXPIRETIME)) - CSPlayer.Instance.CurSyncTime;

    /// <summary>Whether the commander has at least this mastery or was evolved, which includes any mastery.</summary>
    public bool IsEnchantedTo(long level) => EnchantLevel >= level || EvolutionStep > 0;
}
