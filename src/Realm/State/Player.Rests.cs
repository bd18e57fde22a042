using Larkon.Shared;

namespace Larkon.Realm;

// What keeps a lord waiting.
sealed partial class Player
{
    /// <summary>Something cannot be done again before a certain time.</summary>
    public Record Rest(long timeLine, DateTime end) => TimeLines[timeLine] = new Record
    {
        [ENUMLIST._FIN_COMMAND_PAR1] = 1,
        [ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(end),
    };

    /// <summary>When something is over that begins now.</summary>
    public DateTime EndOf(long timeLine) => World.Now.AddSeconds(Waiting.Seconds(World.Tables, this, timeLine));

    public bool IsResting(long timeLine) =>
        TimeLines.TryGetValue(timeLine, out var rest) && ServerTime.ToDate(rest[ENUMLIST._FIN_COMMAND_LEFT_TIME]) > World.Now;

    /// <summary>What took its time is over now.</summary>
    public void EndRest(long timeLine)
    {
        if (!TimeLines.TryGetValue(timeLine, out var rest))
            return;
        rest[ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(World.Now);
        rest[ENUMLIST._FIN_COMMAND_PAR1] = 0;
    }
}
