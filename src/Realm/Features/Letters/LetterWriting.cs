/*
 * Turns a written letter into one posted letter for each reader and charges the writer a single
 * postage. Send parses the bytes, finds the readers and asks WhyNot for a refusal; only without
 * one does Post pay, enclose and send within one attempt. The daily count kept on the player sets
 * the postage, and BeginDay resets it.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Letters between players. Only game masters can enclose something, and only the master of a guild can write to all members.</summary>
sealed class LetterWriting(World world)
{
    [OnNewDay]
    static void BeginDay(Player lord) => lord[_FIN_PC_MAIL_CHARGE_COUNT] = 0;

    [Request(PCCOMMAND_CG_SEND_MAIL_BIN)]
    void Send(Player lord, byte[] written)
    {
        var letter = NewLetter.Read(written);
        var readers = ReadersOf(lord, letter.To);
        if (WhyNot(lord, readers, letter) is { } refusal)
        {
            // The name goes out before the refusal, which carries this reader's id, or 0 when
            // nobody was found.
            if (readers is [var reader, ..])
                Names.Tell(lord, reader);
            lord.Message(refusal, readers.FirstOrDefault()?.Id ?? 0);
        }
        else if (Post(lord, readers, letter))
        {
            world.Happened(lord, Deed.WriteLetter);
            lord.Command(PCCOMMAND_GC_SENDMAIL_TOOTHER_COMPLETE);
            // Matches exactly one reader, so a letter to several guild members brings no such
            // notice.
            if (readers is [{ HasLetterBox: false } newcomer])
            {
                Names.Tell(lord, newcomer);
                lord.Message("CHATLOG_Letter_Waits", newcomer.Id, Limits.LevelForLetters);
            }
            return;
        }
        lord.Command(PCCOMMAND_GC_SENDMAIL_FAILED);
    }

    /// <summary>The player with this name, or all other members if a guild's master writes to them.</summary>
    List<Player> ReadersOf(Player lord, string name) =>
        name == NewLetter.ToWholeGuild ? [.. lord.GuildIf(GuildRules.IsMaster)?.Lords().Where(one => one != lord) ?? []]
        : world.FindPlayer(name) is { } reader ? [reader]
        : [];

    /// <summary>
    /// The first match wins. The empty list must be caught first, because TrueForAll is true for
    /// it. A guild letter is unwanted only if all its readers block the writer; otherwise Post
    /// skips those who do.
    /// </summary>
    static string? WhyNot(Player lord, List<Player> readers, NewLetter letter) =>
        readers.Count == 0 ? "MSYS_RECEIVE_WARNING"
        : readers.Contains(lord) ? "MSYS_NO_SELFMAIL"
        : letter.Title.Length == 0 ? "MSYS_TITLE_WARNING"
        : readers.TrueForAll(reader => reader.Blocked.Contains(lord.Id)) ? "NSYS_LETTER_UNWANTED"
        : letter.HasEnclosures && (readers.Count > 1 || !lord.IsGameMaster) ? "MSYS_ITEM_WARNING"
        : null;

    /// <summary>Sends and pays the whole letter, or does nothing.</summary>
    bool Post(Player lord, List<Player> readers, NewLetter written)
    {
        // Leaving without Succeed takes back the payment, the count and what was already packed or
        // posted.
        using var attempt = Attempt.Begin();
        // The price uses the count before this letter: 0 for the first of the day, 1 for the
        // second. Three guild members still cost one postage.
        if (!lord.Pay(Goods.Silver(NewLetter.Postage(lord[_FIN_PC_MAIL_CHARGE_COUNT]))))
            return false;
        lord[_FIN_PC_MAIL_CHARGE_COUNT]++;
        foreach (var reader in readers.Where(reader => !reader.Blocked.Contains(lord.Id)))
        {
            var letter = new Letter(reader) { From = lord.Id, Type = MailType.MailTYPE_User, Title = written.Title, Text = written.Text };
            if (!Enclose(lord, letter.Parcel, written))
                return false;
            world.Post(letter);
        }
        attempt.Succeed();
        return true;
    }

    static bool Enclose(Player lord, Parcel parcel, NewLetter letter)
    {
        // Negative amounts fail the whole letter; zero packs nothing.
        if (letter.Silver < 0 || letter.Vouchers < 0 || (letter.Silver > 0 && !lord.PackMoney(parcel, _FIN_PC_SILVER, letter.Silver))
            || (letter.Vouchers > 0 && !lord.PackMoney(parcel, _FIN_PC_SILVERCHECK, letter.Vouchers)))
            return false;
        foreach (var person in letter.People)
        {
            if (lord.WhyNotLeave(person) is { } refusal)
            {
                lord.Message(refusal);
                return false;
            }
            if (lord.Commander(person) is null || !lord.PackCommander(parcel, person))
                return false;
        }
        // Stops at the first thing that can't be packed; an empty list succeeds.
        return letter.Things.All(thing => lord.Pack(parcel, thing));
    }
}
