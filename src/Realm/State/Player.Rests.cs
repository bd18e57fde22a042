using Larkon.Shared;

namespace Larkon.Realm;

// What a player has to wait for.
sealed partial class Player
{
    /// <summary>Begins a wait. The time line can't be used again before its end.</summary>
    public Record Rest(long timeLine, DateTime end) => TimeLines[timeLine] = new Record
    {
        [ENUMLIST._FIN_COMMAND_PAR1] = 1,
        [ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(end),
    };

    /// <summary>The end of a wait that begins now.</summary>
    public DateTime EndOf(long timeLine) => World.Now.AddSeconds(Waiting.Seconds(World.Tables, this, timeLine));

    public bool IsResting(long timeLine) =>
        TimeLines.TryGetValue(timeLine, out var rest) && ServerTime.ToDate(rest[ENUMLIST._FIN_COMMAND_LEFT_TIME]) > World.Now;

    /// <summary>Ends a wait now. One that is over keeps its end: clients would show a new one for a moment, because their clocks are a little behind.</summary>
    public void EndRest(long timeLine)
    {
        if (!TimeLines.TryGetValue(timeLine, out var rest))
            return;
        if (IsResting(timeLine))
            rest[ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(World.Now);
        rest[ENUMLIST._FIN_COMMAND_PAR1] = 0;
    }
}
