using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;

namespace Larkon.Realm;

// The guild in the guild war.
sealed partial class Guild
{
    /// <summary>Its rank among all fighting guilds, from 1, in the current or last war; 0 if it doesn't take part.</summary>
    [JsonIgnore]
    public long WarPlace
    {
        get => PlaceAmongAll(this[_FIN_GLD_LAST_GWAR_LEAGUE_NO], this[_FIN_GLD_LAST_GWAR_LEAGUE_ORDER]);
        set => (this[_FIN_GLD_LAST_GWAR_LEAGUE_NO], this[_FIN_GLD_LAST_GWAR_LEAGUE_ORDER]) =
            value > 0 ? ((value - 1) / GuildsInLeague + 1, (value - 1) % GuildsInLeague + 1) : (0, 0);
    }

    /// <summary>Its rank at the beginning of the next war, from 1; 0 if it wasn't in the last one. A war that is broken off doesn't change it.</summary>
    public long NextWarPlace { get; set => Set(field, value, one => field = one); }

    /// <summary>Its victories in this war: 2 for the first round, and 1 for the second.</summary>
    public long WarVictories { get; set => Set(field, value, one => field = one); }

    /// <summary>The members who fight in the current or next war.</summary>
    public IEnumerable<Player> Fighters() =>
        Lords().Where(lord => Members[lord.Id][_FIN_GMEM_GWAR_APPLY_STATE] == (long)GWAR_APPLY_STATE.GWAR_APPLY_STATE_ACCEPT);

    /// <summary>Whether any of its fighters isn't a neighbour.</summary>
    [JsonIgnore]
    public bool HasPlayers => Fighters().Any(lord => lord.Habits is null);
}
