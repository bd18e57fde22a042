using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Raids on the houses of guilds: the requests of raiders, how much can be taken on which day, and the raids of neighbours.</summary>
sealed class HouseRaids
{
    /// <summary>The hour in which neighbours raid the houses of players at the weekend.</summary>
    const int HourOfNeighbours = 20;

    readonly World world;

    public HouseRaids(World world)
    {
        this.world = world;
        world.At(world.Now, Unlock);
    }

    [Every(Pace.Day)]
    void BeginDay()
    {
        foreach (var guild in world.State.Guilds.Values)
            guild.UnlockDoors();
        Unlock();
    }

    void Unlock()
    {
        if ((world.State.GlobalValues[_FIN_GLOVAR_FLAGWAR_STEALPERCENT] = FlagWarRules.PercentOn(world.Now.DayOfWeek)) == 0)
            EndAll(world);
    }

    /// <summary>Warns a player who enters while raiders are in the house of his guild.</summary>
    [OnEnter]
    static void Warn(Player lord)
    {
        if (lord.Guild?.Yard?.Aim is GuildYard { IsRaided: true })
            GuildYard.Warn(lord);
    }

    public static void EndAll(World world)
    {
        foreach (var yard in world.State.Guilds.Values.Select(guild => guild.Yard?.Aim).OfType<GuildYard>().ToList())
            yard.EndRaids();
    }

    [Request(PCCOMMAND_CG_START_STEALANI_GUILDAGIT_PAR1)]
    static void Search(Player lord) => GuildYard.RaidOf(lord)?.Search();

    [Request(PCCOMMAND_CG_CANCEL_STEALANI_GUILDAGIT_PAR1)]
    static void StopSearch(Player lord) => GuildYard.RaidOf(lord)?.StopSearch();

    [Request(PCCOMMAND_CG_REQ_STEAL_GUILDAGIT_PAR2)]
    static void Take(Player lord, long building) => GuildYard.RaidOf(lord)?.Take((GUILD_AGITBLDG)building);

    [Request(PCCOMMAND_CG_REQ_RUNAWAY_GUILDAGIT_PAR1)]
    static void Escape(Player lord) => GuildYard.RaidOf(lord)?.Escape();

    /// <summary>Lets a neighbour raid a guild's house. In an evening, a guild gets no more raiders than it has players online, who can stop them.</summary>
    [OnVisit(GoesOn = true)]
    void ComeOver(Player neighbour)
    {
        if (!neighbour.Plays("raider") || neighbour.Guild is null
            || world.Now.DayOfWeek is not (DayOfWeek.Saturday or DayOfWeek.Sunday) || world.Now.Hour != HourOfNeighbours)
            return;
        var today = DateOnly.FromDateTime(world.Now).DayNumber;
        var guild = world.State.Guilds.Values.FirstOrDefault(guild => guild != neighbour.Guild && guild.House.Count > 0
            && guild.Lords().Count(lord => lord is { Habits: null, Client: not null }) > (guild.Guests.Day == today ? guild.Guests.Count : 0));
        if (guild is null)
            return;
        guild.Guests = (today, guild.Guests.Day == today ? guild.Guests.Count + 1 : 1);
        var yard = GuildYard.Of(guild);
        yard.BeginRaid(neighbour, yard.Field.Add(neighbour, Field.Right));
    }
}

sealed partial class Guild
{
    /// <summary>The time at which raiders last took something.</summary>
    public DateTime RaidedAt { get; set => Set(field, value, one => field = one); }

    /// <summary>The day of the last raids by neighbours, and their number on that day.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public (int Day, int Count) Guests { get; set; }
}
