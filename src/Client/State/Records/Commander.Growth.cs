namespace Larkon.Client;

/// <summary>How far a commander has come, and what he knows for a time.</summary>
public sealed partial class Commander
{
    /// <summary>The days until he forgets his second special skill; negative afterwards.</summary>
    public int DaysOfSP2 => TimeOfSP2.Days;

    /// <summary>Whether he still knows his second special skill.</summary>
    public bool IsTimeLeftOfSP2 => TimeOfSP2 > TimeSpan.Zero;

    TimeSpan TimeOfSP2 =>
        CSUtils.GetConvertedDateTimeFromLong(GetVarValue(ENUMLIST._FIN_CMD_SP2_EXPIRETIME)) - CSPlayer.Instance.CurSyncTime;

    /// <summary>Whether he has so much mastery, or has outgrown that.</summary>
    public bool IsEnchantedTo(long level) => EnchantLevel >= level || EvolutionStep > 0;
}
