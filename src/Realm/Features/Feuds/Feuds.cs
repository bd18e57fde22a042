using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Feuds: players of different guilds attack each other for feud points.</summary>
sealed class Feuds(World world)
{
    const int Listed = 100;

    readonly Census<List<Player>> first = new(world, () =>
        [.. world.State.Players.Values.Where(lord => PointsOf(lord) > 0).OrderByDescending(PointsOf).ThenBy(lord => lord.Id).Take(Listed)]);

    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] = FeudRules.AttacksPerDay;

    /// <summary>Sends all members of a guild. The client then opens its camp.</summary>
    [Request(PCCOMMAND_CG_REQ_OTHERGUILD_ALLMEMBERINFO_PAR1)]
    void ShowCamp(Player lord, long id)
    {
        if (lord.Guild is null || !world.State.Guilds.TryGetValue(id, out var guild))
            return;
        foreach (var other in guild.Lords().ToList())
            Describe(lord, other);
        lord.Command(PCCOMMAND_GC_OTHERGUILD_ALLMEMBERINFO_SEND_COMPLETE_PAR1, id);
    }

    static void Describe(Player lord, Player other)
    {
        OtherLords.Introduce(lord, other);
        Names.TellNotice(lord, other);
        TellPoints(lord, other);
    }

    /// <summary>Sends the feud points of a player and those of his guild.</summary>
    public static void TellPoints(Player lord, Player other)
    {
        if (lord.Client is null || other.Guild is not { } guild)
            return;
        var id = new VarDataPair(_FIN_GLD_ID, guild.Id);
        lord.Client.Record([id, id, new(_FIN_GLD_POPULAR_POINT, guild[_FIN_GLD_POPULAR_POINT])]);
        lord.Client.Record(guild.Members.Whole(guild.Members[other.Id]));
    }

    /// <summary>Sends the rankings of players and guilds, and the player's watch list and log.</summary>
    [Request(PCCOMMAND_CG_REQUEST_POPULARPOINT_INFO_PAR0)]
    void Rank(Player lord)
    {
        var lords = new COutputBuffer(new byte[4096]);
        foreach (var other in first.Answer)
        {
            OtherLords.Introduce(lord, other);
            lords.WriteVariant64(other.Id);
            lords.WriteVariant64(PointsOf(other));
        }
        var guilds = new COutputBuffer(new byte[4096]);
        foreach (var guild in Best(world).Take(Listed))
        {
            guilds.WriteVariant64(guild.Id);
            guilds.WriteVariant64(guild[_FIN_GLD_POPULAR_POINT]);
        }
        foreach (var other in lord.Watched.Keys.Select(id => world.State.Players.GetValueOrDefault(id)).OfType<Player>())
            Describe(lord, other);
        lord.Client!.Words(new(PCCOMMAND_GC_POPULARPOINT_PERSONALORDER_BIN), lords.Written);
        lord.Client.Words(new(PCCOMMAND_GC_POPULARPOINT_GUILDORDER_BIN), guilds.Written);
        lord.Client.Words(new(PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN), LogOf(lord));
        lord.Command(CCOMMAND_GC_POPULARPOINT_INFO_SENDCOMPLETE);
    }

    /// <summary>The newest first.</summary>
    byte[] LogOf(Player lord)
    {
        var body = new COutputBuffer(new byte[8192]);
        foreach (var feud in lord.Feuds.Values.Reverse())
        {
            foreach (var id in (long[])[feud.Attacker, feud.Defender])
            {
                if (world.State.Players.TryGetValue(id, out var other))
                    OtherLords.Introduce(lord, other);
            }
            foreach (var number in (long[])[(long)feud.Kind, feud.Attacker, feud.Defender])
                body.WriteVariant64(number);
            body.WriteVariant64(feud.Guild);
            body.WriteVariant64(feud.Points - feud.Stolen);
            body.WriteVariant64(feud.Stolen);
            body.WriteVariant64(ServerTime.FromDate(feud.Time));
        }
        return body.Written.ToArray();
    }

    [Request(PCCOMMAND_CG_ATTACK_POPULARWAR_PAR2)]
    void Attack(Player lord, long target, long isPractice)
    {
        if (!world.State.Players.TryGetValue(target, out var other) || other == lord)
            return;
        if (isPractice == 1)
            BattleRoom.Open(new Practice(lord, other));
        else if (WhyNot(lord, other) is { } reason)
            lord.Message(reason, (long)TruceOf(other).TotalSeconds);
        else
            BattleRoom.Open(new FeudBattle(lord, other));
    }

    /// <summary>The message that tells why a player can't attack another one; null if he can.</summary>
    public static string? WhyNot(Player lord, Player other) =>
        lord.Guild is null || other.Guild is null || lord.Guild == other.Guild ? "NSYS_FEUD_NO_GUILD"
        : lord[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] < 1 ? "NSYS_CHAOS_CON_NOLEFTCOUNT"
        : IsSafe(other) ? "NSYS_PLOT_TRUCE" : null;

    public static bool IsSafe(Player lord) => TruceOf(lord) > TimeSpan.Zero;

    /// <summary>The time for which a player can't be attacked; zero or less if he can be now.</summary>
    public static TimeSpan TruceOf(Player lord) => ServerTime.ToDate(lord[_FIN_PC_LAST_DEFTIME]) - lord.World.Now;

    public static long PointsOf(Player lord) => lord.Guild?.Members[lord.Id][_FIN_GMEM_POPULAR_POINT] ?? 0;

    static IEnumerable<Guild> Best(World world) =>
        world.State.Guilds.Values.Where(guild => guild[_FIN_GLD_POPULAR_POINT] > 0).OrderByDescending(guild => guild[_FIN_GLD_POPULAR_POINT]).ThenBy(guild => guild.Id);

    /// <summary>Ends the week of feuds. The weekly contest, which can count the same points, has been paid a minute earlier.</summary>
    [Every(Pace.Week, After = 1)]
    void Settle()
    {
        foreach (var (index, guild) in Best(world).ToList().Index())
            FlagWar.Reward(guild, index + 1, "TEXTBOX_Feud_Settled");
        foreach (var guild in world.State.Guilds.Values)
        {
            guild[_FIN_GLD_POPULAR_POINT] = 0;
            foreach (var member in guild.Books)
                member[_FIN_GMEM_POPULAR_POINT] = 0;
        }
        world.Everybody.Message("GCSYS_GCHAOS_ENDTIME");
    }
}

/// <summary>The result of a feud for the player who has it in his log. The numbers are those of the protocol.</summary>
enum FeudKind { Won = 1, Lost, Held, Beaten }

/// <param name="Guild">The id of the other player's guild.</param>
/// <param name="Points">The points that the attacker has won.</param>
/// <param name="Stolen">The part of them that the defender has lost.</param>
sealed record Feud(FeudKind Kind, long Attacker, long Defender, long Guild, long Points, long Stolen, DateTime Time);

sealed partial class Player
{
    /// <summary>The player's last feuds.</summary>
    public KeptMap<long, Feud> Feuds { get; } = [];

    /// <summary>Protects the player and his land from attacks. A protection that lasts longer stays as it is.</summary>
    public void LeaveInPeaceUntil(DateTime end) => this[_FIN_PC_LAST_DEFTIME] = Math.Max(this[_FIN_PC_LAST_DEFTIME], ServerTime.FromDate(end));
}
