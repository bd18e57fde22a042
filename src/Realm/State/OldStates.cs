using System.Text.Json;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Brings the states of older programs up to date, one version after the other.</summary>
static class OldStates
{
    public const int Now = 1;

    public static void Update(RealmState state)
    {
        if (state.Version < 1)
        {
            foreach (var player in state.Players.Values)
                CountInUtc(state, player);
        }
        state.Version = Math.Max(state.Version, Now);
    }

    /// <summary>Once, times were those of the place where the realm ran, and lords knew themselves when their buffs end.</summary>
    static void CountInUtc(RealmState state, Player player)
    {
        foreach (var work in player.TimeLines.Values)
        {
            if (work[ENUMLIST._FIN_COMMAND_LEFT_TIME] is > 0 and var end)
                work[ENUMLIST._FIN_COMMAND_LEFT_TIME] = ServerTime.FromDate(ToUtc(ServerTime.ToDate(end)));
        }
        if (player.Unknown?.Remove("BuffEnds", out var ends) != true)
            return;
        foreach (var (buff, end) in ends.Deserialize<Dictionary<long, DateTime>>()!)
            state.Appointments.Add(new Appointment { Time = ToUtc(end), Name = Buffs.Over, Numbers = [player.Id, buff] });
    }

    static DateTime ToUtc(DateTime local) => DateTime.SpecifyKind(local, DateTimeKind.Local).ToUniversalTime();
}
