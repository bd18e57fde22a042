/*
 * Keeps clients informed about a guild. On entering, a member gets the guild's texts and everyone
 * in it through Tell, and then TellOfVisit informs the others; a player without a guild gets at
 * most the record of his application. TellOfVisit also runs when a player leaves, and compares the
 * time with LeftAt, which it stored at the last departure. The texts go out through Write, which
 * GuildList uses too.
 */
using System.Text;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>What members are told about each other, and the texts of the guild.</summary>
sealed class GuildNews(World world)
{
    [OnEnter]
    static void Arrive(Player lord)
    {
        if (lord.Guild is not { } guild)
        {
            ShowApplication(lord);
            return;
        }
        Tell(lord, guild);
        TellOfVisit(lord);
    }

    /// <summary>Tells the other members that a player has come or gone. After a short absence they get no message.</summary>
    [OnLeave]
    public static void TellOfVisit(Player lord)
    {
        // The same method serves arrival and departure, so the online flag decides which it is.
        var isHere = lord[_FIN_PC_ISONLINE] == 1;
        // Must be read before LeftAt is overwritten below. Someone back after 4 minutes is only
        // introduced again; after 11 minutes the others get the login message.
        var wasAway = lord.World.Now > lord.LeftAt + TimeSpan.FromMinutes(10);
        if (!isHere)
            lord.LeftAt = lord.World.Now;
        foreach (var other in lord.Guild is { } guild ? OthersOf(guild, lord) : [])
        {
            if (isHere && wasAway)
                other.Message("USERLOG_Login", lord.Id);
            else if (isHere)
                OtherLords.Introduce(other, lord);
            else
                other.Serialized(PCCOMMAND_GC_GUILD_MEMBER_LOGOUT_PAR1, lord.Id);
        }
    }

    [Request(PCCOMMAND_CG_REQ_MYGUILDINFO_PAR0)]
    void TellAll(Player lord)
    {
        // Called for its side effect: it renews the rank stored in each guild before the records
        // are sent.
        GuildList.Rank(world);
        if (lord.Guild is { } guild)
            Tell(lord, guild);
        else
            ShowApplication(lord);
        lord.Command(PCCOMMAND_GC_ACK_MYGUILDINFO_PAR0);
    }

    /// <summary>Sends an applicant his own record, but not those of the members.</summary>
    static void ShowApplication(Player lord)
    {
        // An applicant already carries the guild's id although his Guild is null. With an id that
        // matches no guild, nothing is sent.
        if (lord.World.State.Guilds.TryGetValue(lord[_FIN_PC_GUILD_ID], out var guild))
            lord.Client?.Record(guild.Members.Whole(guild.Members[lord.Id]));
    }

    /// <summary>Sends a member the texts of the guild, and all other members and applicants.</summary>
    public static void Tell(Player lord, Guild guild)
    {
        Write(lord, PCCOMMAND_GC_GLDNOTICE_BIN, guild.Id, guild.Notice);
        Write(lord, PCCOMMAND_GC_GLDINTRO_BIN, guild.Id, guild.Intro);
        Write(lord, PCCOMMAND_GC_FLAGNAME_BIN, guild.Id, guild.Mark);
        // The loop below skips the player, so his own greeting is sent here.
        TellGreeting(lord, guild, lord);
        foreach (var other in guild.Everybody().Where(other => other != lord))
            Introduce(lord, guild, other);
    }

    public static void Introduce(Player lord, Guild guild, Player other)
    {
        if (lord.Client is null)
            return;
        OtherLords.Introduce(lord, other);
        GuildBadge.Show(lord, other);
        TellGreeting(lord, guild, other);
    }

    /// <summary>
    /// Without a greeting an empty text is sent.
    /// </summary>
    static void TellGreeting(Player lord, Guild guild, Player of) =>
        Write(lord, PCCOMMAND_GC_GLDMEMBER_INTRO_BIN, of.Id, guild.Greetings.GetValueOrDefault(of.Id) ?? "");

    /// <summary>
    /// The text goes out as UTF-16 without a terminator. The id in about is the guild's for its own
    /// texts, and the player's for a greeting.
    /// </summary>
    public static void Write(Player lord, int command, long about, string text) => lord.Binary(new(command, about), Encoding.Unicode.GetBytes(text));

    public static IEnumerable<Player> OthersOf(Guild guild, Player lord) => guild.Lords().Where(other => other != lord);
}

sealed partial class Player
{
    /// <summary>
    /// Not serialized to JSON. Until the first departure is noted it holds the earliest possible
    /// date, so that arrival counts as one after a long absence.
    /// </summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public DateTime LeftAt { get; set; }
}
