using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

/// <summary>What a raider has taken from one building.</summary>
/// <param name="Guild">The id of the guild that it was taken from.</param>
sealed record Spoil(long Guild, long Points, long Silver, long Iron, long Morale)
{
    [System.Text.Json.Serialization.JsonIgnore]
    public bool IsNothing => this == new Spoil(Guild, 0, 0, 0, 0);

    /// <param name="sign">1 to add, -1 to subtract.</param>
    public Spoil With(Spoil other, int sign)
    {
        return new(Guild, Sum(Points, other.Points), Sum(Silver, other.Silver), Sum(Iron, other.Iron), Sum(Morale, other.Morale));

        long Sum(long one, long two) => Math.Max(0, one + sign * two);
    }
}

// The loot that a player carries in the yard of another guild's house. It belongs to him when he leaves by the back gate. If he fails, or the realm ends
// before, the guild gets it back.
sealed partial class Player
{
    /// <summary>The loot, by the building that it was taken from.</summary>
    public KeptMap<long, Spoil> Loot { get; } = [];

    public void Take(long building, Spoil spoil)
    {
        Move(building, spoil, -1);
        Loot[building] = spoil;
        TellLoot();
    }

    public void GiveBackLoot()
    {
        foreach (var (building, spoil) in Loot)
            Move(building, spoil, 1);
        Loot.Clear();
        TellLoot();
    }

    public void TellLoot()
    {
        this[_FIN_PC_STEAL_FLAGWAR_POINT] = Loot.Values.Sum(spoil => spoil.Points);
        this[_FIN_PC_STEAL_SILVER] = Loot.Values.Sum(spoil => spoil.Silver);
        this[_FIN_PC_STEAL_IRON] = Loot.Values.Sum(spoil => spoil.Iron);
        this[_FIN_PC_STEAL_SPIRIT] = Loot.Values.Sum(spoil => spoil.Morale);
    }

    void Move(long building, Spoil spoil, int sign)
    {
        if (!World.State.Guilds.TryGetValue(spoil.Guild, out var guild))
            return;
        if (guild.House.TryGetValue(building, out var record))
            record[_FIN_GCBLD_FLAGWAR_POINT] += sign * spoil.Points;
        guild[_FIN_GLD_SILVER] += sign * spoil.Silver;
        guild[_FIN_GLD_IRON] += sign * spoil.Iron;
        guild[_FIN_GLD_SPIRIT] += sign * spoil.Morale;
        guild.Gone[building] = guild.GoneFrom(building).With(spoil, -sign);
    }
}

// Limits what raiders can take from the guild: all of them together get only a part of its stores in a day. The next day begins only if one of the guild's
// players has been online.
sealed partial class Guild
{
    public static readonly GUILD_AGITBLDG[] Searchable = [GUILDAGIT_MAIN_BLDG, GUILDAGIT_MINE_BLDG, GUILDAGIT_CRAFT_BLDG, GUILDAGIT_DUNGEON_BLDG];

    /// <summary>What has been taken so far, by building.</summary>
    public KeptMap<long, Spoil> Gone { get; } = [];

    public Spoil GoneFrom(long building) => Gone.GetValueOrDefault(building) ?? new(Id, 0, 0, 0, 0);

    /// <summary>What a raider gets in a building, at a percentage of the normal amount.</summary>
    public Spoil SpoilIn(GUILD_AGITBLDG building, long percent)
    {
        var gone = GoneFrom((long)building);
        return new(Id, Share(House[(long)building][_FIN_GCBLD_FLAGWAR_POINT], gone.Points),
            Of(GUILDAGIT_MINE_BLDG, _FIN_GLD_SILVER, gone.Silver), Of(GUILDAGIT_MINE_BLDG, _FIN_GLD_IRON, gone.Iron),
            Of(GUILDAGIT_CRAFT_BLDG, _FIN_GLD_SPIRIT, gone.Morale));

        long Of(GUILD_AGITBLDG store, long var, long before) => building == store ? Share(this[var], before) : 0;

        long Share(long amount, long before) => Math.Min(FlagWarRules.TakenOf(amount, percent), FlagWarRules.Unlocked(amount, before));
    }

    /// <summary>The buildings in which there is something to take.</summary>
    public IEnumerable<GUILD_AGITBLDG> OpenDoors(long percent) => Searchable.Where(building => !SpoilIn(building, percent).IsNothing);

    /// <summary>Begins a new day for raiders. If none of the guild's players was online in the last day, what was taken before still counts.</summary>
    public void UnlockDoors()
    {
        var players = Lords().Where(lord => lord.Habits is null).ToList();
        if (players.Count == 0 || players.Exists(lord => lord.Client is not null || ServerTime.ToDate(lord[_FIN_PC_LAST_PLAYTIME]) > World.Now.AddDays(-1)))
            Gone.Clear();
    }
}
