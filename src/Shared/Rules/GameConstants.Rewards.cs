namespace Larkon.Shared;

public abstract partial class GameConstants
{
    /// <summary>The ladder's reward for a place, rounded down to whole hundreds.</summary>
    public static long GetCompeteReturn(float level, long index)
    {
        if (index is < 1 or > CONST_MAX_COMPETE_RETURNCOUNT)
            return 0;
        var value = ((level - 11) * 130 + 250) * index * (index * 0.5f + 0.5f);
        return (long)(value - value % 100);
    }

    /// <summary>The points for a victory on the ladder. They rise with the power of both players.</summary>
    public static long GetWinnerCompetePoint(float myAttackPower, float targetAttackPower)
    {
        var strength = MathF.Pow(myAttackPower, 1.52f) / 20000 + MathF.Pow(targetAttackPower, 1.52f) / 20000;
        var points = MathF.Pow(strength, 0.65f);
        return points >= 10 ? (long)points : 10;
    }
}
