namespace Larkon.Client;

/// <summary>How far a commander has come, and what he knows for a time.</summary>
public sealed partial class Commander
{
    /// <summary>The highest level that enchanting leads to.</summary>
    public const long MaxReinforceLevel = 6;

    /// <summary>The days until he forgets his second special skill; negative afterwards.</summary>
    public int DaysOfSP2 => TimeOfSP2.Days;

    /// <summary>Whether he still knows his second special skill.</summary>
    public bool IsTimeLeftOfSP2 => TimeOfSP2 > TimeSpan.Zero;

    TimeSpan TimeOfSP2 =>
        CSUtils.GetConvertedDateTimeFromLong(GetVarValue(ENUMLIST._FIN_CMD_SP2_EXPIRETIME)) - CSPlayer.Instance.CurSyncTime;

    /// <summary>Whether he is enchanted so far, or has outgrown that.</summary>
    public bool IsEnchantedTo(long level) => EnchantLevel >= level || EvolutionStep > 0;

    /// <summary>How far more mastery would lead: the level, and the mastery that is left over there.</summary>
    public void GetExpectPlusMasteryPoint(long plusPoint, out long resultMastery, out long resultReinforceLv)
    {
        resultMastery = this.GetCount(ENUMLIST._FIN_CMD_MASTERY);
        resultReinforceLv = EnchantLevel;
        if (resultReinforceLv >= MaxReinforceLevel)
            return;
        resultMastery += plusPoint;
        while (resultReinforceLv < MaxReinforceLevel)
        {
            var needed = CSVDataParser.Instance.GetCSVIntData("CMDMastery", $"CMDMSTR_REQ_{Grade}", resultReinforceLv + 1);
            if (needed <= 0 || resultMastery < needed)
                return;
            resultMastery -= needed;
            resultReinforceLv++;
        }
    }
}
