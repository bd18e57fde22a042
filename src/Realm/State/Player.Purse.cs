using Larkon.Shared;

namespace Larkon.Realm;

// What a lord pays with, and what keeps him waiting.
sealed partial class Player
{
    /// <summary>Takes gold from the lord, vouchers first. If there is too little he hears of it and keeps what he has.</summary>
    public bool PayGold(long price)
    {
        if (this[ENUMLIST._FIN_PC_GOLD] + this[ENUMLIST._FIN_PC_SILVERCHECK] < price)
        {
            Message("NSYS_NOMONEY_GOLD");
            return false;
        }
        var vouchers = Math.Min(price, this[ENUMLIST._FIN_PC_SILVERCHECK]);
        this[ENUMLIST._FIN_PC_SILVERCHECK] -= vouchers;
        this[ENUMLIST._FIN_PC_GOLD] -= price - vouchers;
        return true;
    }

    /// <summary>Something cannot be done again before a certain time.</summary>
    public Record Rest(long timeLine, DateTime end) => TimeLines[timeLine] = new Record
    {
        [ENUMLIST._FIN_COMMAND_ID] = timeLine,
        [ENUMLIST._FIN_COMMAND_PAR1] = 1,
        [ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(end),
    };

    public bool IsResting(long timeLine, DateTime now) =>
        TimeLines.TryGetValue(timeLine, out var rest) && ServerTime.ToDate(rest[ENUMLIST._FIN_COMMAND_LEFT_TIME]) > now;
}
