/*
 * Takes texts that players send for their guild, stores them on the guild and passes them on. The
 * handlers share one path: find the guild or stop silently, fit or check the text, store it, then
 * call Tell, which writes to each lord in guild.Lords(). Notice, intro and greeting are cut when
 * too long, while the mark is refused unless it is exactly one allowed character.
 */
using static Larkon.Shared.GuildRules;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The texts that the master writes for his guild, and each member about himself.</summary>
sealed class GuildWords(World world)
{
    [Request(PCCOMMAND_CG_UPDATE_GLDNOTICE_BIN)]
    static void ChangeNotice(Player lord, string words)
    {
        if (lord.GuildIf(IsMaster) is not { } guild)
            return;
        guild.Notice = Fitting(words, LongestNotice);
        Tell(guild, PCCOMMAND_GC_GLDNOTICE_BIN, guild.Id, guild.Notice);
    }

    [Request(PCCOMMAND_CG_UPDATE_GLDINTRO_BIN)]
    static void ChangeIntro(Player lord, string words)
    {
        if (lord.GuildIf(IsMaster) is not { } guild)
            return;
        guild.Intro = Fitting(words, LongestNotice);
        Tell(guild, PCCOMMAND_GC_GLDINTRO_BIN, guild.Id, guild.Intro);
    }

    [Request(PCCOMMAND_CG_UPDATE_MYGUILD_INTRO_BIN)]
    static void ChangeGreeting(Player lord, string words)
    {
        if (lord.Guild is not { } guild)
            return;
        // The entry is keyed by the sender's own id, so a new text replaces only his earlier one.
        guild.Greetings[lord.Id] = Fitting(words, LongestGreeting);
        Tell(guild, PCCOMMAND_GC_GLDMEMBER_INTRO_BIN, lord.Id, guild.Greetings[lord.Id]);
    }

    /// <summary>Changes the letter on the guild's flag.</summary>
    [Request(PCCOMMAND_GC_GLD_CHANGE_FLAGNAME_BIN)]
    void ChangeMark(Player lord, string words)
    {
        if (lord.GuildIf(IsMaster) is not { } guild || words.Length != 1)
            return;
        if (!Naming.IsAllowed(world, words))
        {
            lord.Message("GDSYS_INPUT_WARNING");
            return;
        }
        guild.Mark = words;
        Tell(guild, PCCOMMAND_GC_FLAGNAME_BIN, guild.Id, words);
    }

    /// <summary>
    /// With longest 3, "abcde" becomes "abc" and "abc" stays whole.
    /// </summary>
    public static string Fitting(string words, int longest) => words.Length > longest ? words[..longest] : words;

    static void Tell(Guild guild, int command, long about, string words)
    {
        foreach (var lord in guild.Lords())
            GuildNews.Write(lord, command, about, words);
    }
}
