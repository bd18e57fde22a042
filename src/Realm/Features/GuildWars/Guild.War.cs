using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;

namespace Larkon.Realm;

// The guild in the war of the guilds.
sealed partial class Guild
{
    /// <summary>
    /// Its place among all guilds that fight, from 1 on, in the war that is on or the last one; 0 for a guild that has stayed at home.
    /// </summary>
    [JsonIgnore]
    public long WarPlace
    {
        get => PlaceAmongAll(this[_FIN_GLD_LAST_GWAR_LEAGUE_NO], this[_FIN_GLD_LAST_GWAR_LEAGUE_ORDER]);
        set => (this[_FIN_GLD_LAST_GWAR_LEAGUE_NO], this[_FIN_GLD_LAST_GWAR_LEAGUE_ORDER]) =
            value > 0 ? ((value - 1) / GuildsInLeague + 1, (value - 1) % GuildsInLeague + 1) : (0, 0);
    }

    /// <summary>
    /// Its place among all guilds when the next war begins, from 1 on; 0 if it wasn't in the last one. Only a war that is fought to its end changes it.
    /// </summary>
    public long NextWarPlace { get; set => Set(field, value, one => field = one); }

    /// <summary>What it has won in this war: 2 for the first round, and 1 for the second.</summary>
    public long WarVictories { get; set => Set(field, value, one => field = one); }

    /// <summary>The members who fight, or will.</summary>
    public IEnumerable<Player> Fighters() =>
        Lords().Where(lord => Members[lord.Id][_FIN_GMEM_GWAR_APPLY_STATE] == (long)GWAR_APPLY_STATE.GWAR_APPLY_STATE_ACCEPT);

    /// <summary>Whether anybody who plays himself fights for it.</summary>
    [JsonIgnore]
    public bool HasPlayers => Fighters().Any(lord => lord.Habits is null);
}
