/*
 * Sends a letter that one player has written to another. Send reads the request and looks up the
 * recipient, WhyNot checks the rules before anything is taken, and Post then charges postage and
 * packs the enclosures within one Attempt. The client hears either that the letter is complete or
 * that it failed.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Letters from one lord to another. Only game masters can enclose something.</summary>
sealed class LetterWriting(World world)
{
    [Request(PCCOMMAND_CG_SEND_MAIL_BIN)]
    void Send(Player lord, byte[] written)
    {
        var letter = NewLetter.Read(written);
        var to = world.FindPlayer(letter.To);
        if (WhyNot(lord, to, letter) is { } refusal)
            lord.Message(refusal, to?.Id ?? 0);
        else if (Post(lord, to!, letter))
        {
            world.Happened(lord, Deed.WriteLetter);
            lord.Command(PCCOMMAND_GC_SENDMAIL_TOOTHER_COMPLETE);
            return;
        }
        lord.Command(PCCOMMAND_GC_SENDMAIL_FAILED);
    }

    /// <summary>
    /// The missing recipient must be ruled out first, because later cases read his data.
    /// </summary>
    static string? WhyNot(Player lord, Player? to, NewLetter letter) =>
        to is null ? "MSYS_RECEIVE_WARNING"
        : to == lord ? "MSYS_NO_SELFMAIL"
        : letter.Title.Length == 0 ? "MSYS_TITLE_WARNING"
        : to.Blocked.Contains(lord.Id) ? "NSYS_LETTER_UNWANTED"
        : letter.HasEnclosures && !lord.Client!.Account!.IsGameMaster ? "MSYS_ITEM_WARNING"
        : null;

    /// <summary>Either all of it is on its way and paid for, or the lord still has everything.</summary>
    bool Post(Player lord, Player to, NewLetter written)
    {
        using var attempt = Attempt.Begin();
        var letter = new Letter(to) { From = lord.Id, Type = MailType.MailTYPE_User, Title = written.Title, Text = written.Text };
        // Postage depends on the count before this letter, which goes up only once everything is
        // packed. Leaving here without Succeed gives up the attempt, and with it what was already
        // taken.
        if (!lord.Pay(Goods.Silver(NewLetter.Postage(lord[_FIN_PC_MAIL_CHARGE_COUNT]))) || !Enclose(lord, letter.Parcel, written))
            return false;
        lord[_FIN_PC_MAIL_CHARGE_COUNT]++;
        world.Post(letter);
        attempt.Succeed();
        return true;
    }

    static bool Enclose(Player lord, Parcel parcel, NewLetter letter)
    {
        // Negative amounts must be refused here, since the tests for more than zero would simply
        // skip them.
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
        // Without things this is true, so a plain letter passes.
        return letter.Things.All(thing => lord.Pack(parcel, thing));
    }
}
