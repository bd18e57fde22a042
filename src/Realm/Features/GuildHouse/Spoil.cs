using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

/// <summary>What a raider has taken out of one building of a guild.</summary>
/// <param name="Guild">The guild that misses it.</param>
sealed record Spoil(long Guild, long Points, long Silver, long Iron, long Morale)
{
    [System.Text.Json.Serialization.JsonIgnore]
    public bool IsNothing => this == new Spoil(Guild, 0, 0, 0, 0);

    /// <param name="sign">1 for more, -1 for less.</param>
    public Spoil With(Spoil other, int sign)
    {
        return new(Guild, Sum(Points, other.Points), Sum(Silver, other.Silver), Sum(Iron, other.Iron), Sum(Morale, other.Morale));

        long Sum(long one, long two) => Math.Max(0, one + sign * two);
    }
}

// What a lord carries through another guild's yard. It is his behind the postern; until then, and if the realm ends before, the other guild has it back.
sealed partial class Player
{
    /// <summary>By the building from which it is.</summary>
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

// How much raiders can get in its house: so much each day and no more, however many they are. Nobody is robbed twice in one sleep.
sealed partial class Guild
{
    public static readonly GUILD_AGITBLDG[] Searchable = [GUILDAGIT_MAIN_BLDG, GUILDAGIT_MINE_BLDG, GUILDAGIT_CRAFT_BLDG, GUILDAGIT_DUNGEON_BLDG];

    /// <summary>What has been taken by now, by the building.</summary>
    public KeptMap<long, Spoil> Gone { get; } = [];

    public Spoil GoneFrom(long building) => Gone.GetValueOrDefault(building) ?? new(Id, 0, 0, 0, 0);

    /// <summary>What a raider gets in a building, if he finds so much of a hundred as always.</summary>
    public Spoil SpoilIn(GUILD_AGITBLDG building, long percent)
    {
        var gone = GoneFrom((long)building);
        return new(Id, Share(House[(long)building][_FIN_GCBLD_FLAGWAR_POINT], gone.Points),
            Of(GUILDAGIT_MINE_BLDG, _FIN_GLD_SILVER, gone.Silver), Of(GUILDAGIT_MINE_BLDG, _FIN_GLD_IRON, gone.Iron),
            Of(GUILDAGIT_CRAFT_BLDG, _FIN_GLD_SPIRIT, gone.Morale));

        long Of(GUILD_AGITBLDG store, long var, long before) => building == store ? Share(this[var], before) : 0;

        long Share(long amount, long before) => Math.Min(FlagWarRules.TakenOf(amount, percent), FlagWarRules.Unlocked(amount, before));
    }

    /// <summary>The doors to search, without those behind which nothing can be had.</summary>
    public IEnumerable<GUILD_AGITBLDG> OpenDoors(long percent) => Searchable.Where(building => !SpoilIn(building, percent).IsNothing);

    /// <summary>A new day. What was taken while none of those who play for it has looked in still counts.</summary>
    public void UnlockDoors()
    {
        var players = Lords().Where(lord => lord.Habits is null).ToList();
        if (players.Count == 0 || players.Exists(lord => lord.Client is not null || ServerTime.ToDate(lord[_FIN_PC_LAST_PLAYTIME]) > World.Now.AddDays(-1)))
            Gone.Clear();
    }
}
