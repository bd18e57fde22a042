using System.Text;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A player's letter box. What is enclosed stays in the letter until he takes it.</summary>
sealed class Letters(World world)
{
    const int MostBytesAtOnce = 4000;
    const long UnreadToo = 1;

    /// <summary>The online times of neighbours who never come, see <see cref="Habits.There"/>.</summary>
    const string Gone = "gone";

    static readonly TimeSpan DeletionAge = TimeSpan.FromDays(GameConstants.CONST_MAIL_DAELINE);
    static readonly TimeSpan ReturnAge = TimeSpan.FromDays(1);

    /// <summary>
    /// Sends a player who logs in the messages that arrived while he was away. Goods stay in the letters if he can use the letter box. Until then he has no
    /// button that shows new letters, so he is told who has written to him.
    /// </summary>
    [OnEnter(order: 10)]
    void TellNews(Player lord)
    {
        foreach (var letter in world.State.LettersTo(lord.Id).Where(IsUntold))
        {
            if (!letter.Parcel.IsEmpty && (lord.HasLetterBox || !lord.Unpack(letter.Parcel)))
                continue;
            Introduce(lord, [letter]);
            lord.Message(letter.Text, letter.Numbers[0], letter.Numbers[1], letter.Numbers[2]);
            letter.IsRead = true;
        }
        if (!lord.HasLetterBox)
        {
            foreach (var letter in world.State.LettersTo(lord.Id).DistinctBy(letter => (letter.From, letter.Type)))
                lord.TellWriterOf(letter);
        }
    }

    [Request(PCCOMMAND_CG_LOAD_MAIL_PAR1)]
    void List(Player lord, long unused)
    {
        var letters = world.State.LettersTo(lord.Id);
        Introduce(lord, letters);
        var list = new List<byte>();
        foreach (var letter in letters)
        {
            if (list.Count > MostBytesAtOnce)
                Tell();
            var title = Encoding.Unicode.GetBytes(letter.Title);
            list.AddRange([
                .. BitConverter.GetBytes(letter.Id),
                .. Numbers(letter.From, letter.To, (long)letter.Type, letter.IsRead ? 1 : 0, letter.Parcel.IsEmpty ? 0 : 1, title.Length),
                .. DateRecord.Write(letter.Written), .. title]);
        }
        Tell();
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_MAILLIST_PAR1, letters.Count);

        void Tell()
        {
            lord.Binary(new(PCCOMMAND_GC_ACKLOAD_MAIL_BIN), [.. list]);
            list.Clear();
        }
    }

    [Request(PCCOMMAND_CG_REQ_MAILDETAIL_PAR1)]
    void Open(Player lord, long id)
    {
        if (Find(lord, id) is not { } letter)
        {
            lord.Message("CHATLOG_Letter_Gone");
            return;
        }
        letter.IsRead = true;
        ShowContent(lord, letter);
    }

    /// <summary>Sends the text of a letter and what is enclosed.</summary>
    internal static void ShowContent(Player lord, Letter letter)
    {
        var (id, words, parcel) = (letter.Id, Encoding.Unicode.GetBytes(letter.Text), letter.Parcel);
        lord.Binary(new(PCCOMMAND_GC_ACK_MAILDETAIL_PAR1, id), [
            .. BitConverter.GetBytes(id),
            .. Numbers([
                parcel.Money.GetValueOrDefault(_FIN_PC_SILVER), parcel.Money.GetValueOrDefault(_FIN_PC_SILVERCHECK), letter.IsRead ? 1 : 0,
                .. letter.Numbers, words.Length]),
            .. words]);
        foreach (var (thing, record) in parcel.Things)
            Enclose(new(_FIN_ITEM_ID, thing), parcel.Things.Whole(record));
        foreach (var (person, record) in parcel.People)
            Enclose(new(_FIN_CMD_ID, person), parcel.People.Whole(record));
        lord.Command(PCCOMMAND_GC_SENDCOMPLETE_MAILDETAIL_PAR1, id);

        // The first two pairs of a record depend on where it is stored.
        void Enclose(VarDataPair name, VarDataPair[] whole) => lord.Client?.Record([new(_FIN_MAIL_EID, id), name, .. whole[2..]]);
    }

    /// <summary>Gives the player one thing out of a letter. If he already has it, his client is told again.</summary>
    /// <param name="place">Where the client shows it.</param>
    [Request(PCCOMMAND_CG_REQUEST_MOVE_ATTATCHED_DATA_PAR3)]
    void Take(Player lord, long id, long kind, long one, long place)
    {
        if (Find(lord, id) is not { Parcel: var parcel } letter)
            return;
        switch ((Enclosure)kind)
        {
            case Enclosure.Silver:
                lord.UnpackMoney(parcel, _FIN_PC_SILVER);
                break;
            case Enclosure.Vouchers:
                lord.UnpackMoney(parcel, _FIN_PC_SILVERCHECK);
                break;
            case Enclosure.Person:
                if (parcel.People.ContainsKey(one) && !lord.UnpackCommander(parcel, one))
                    return;
                lord.Command(PCCOMMAND_GC_DELETE_ATTATCHED_COMMANDER_PAR2, id, one);
                break;
            case Enclosure.Thing:
                if (parcel.Things.ContainsKey(one) && !lord.Unpack(parcel, one))
                    return;
                lord.Command(PCCOMMAND_GC_DELETE_ATTATCHED_ITEM_PAR2, id, place);
                break;
            default:
                return;
        }
        // Letters with rewards count as read when everything has been taken.
        letter.IsRead |= letter.Type.IsFromGame() && parcel.IsEmpty;
        lord.Command(PCCOMMAND_GC_ACK_REQUEST_MOVE_ATTATCHED_DATA_PAR3, id, kind, one);
    }

    [Request(PCCOMMAND_CG_DELETE_MAIL_PAR1)]
    void ThrowAway(Player lord, long id)
    {
        if (Find(lord, id) is not { } letter || !MayGo(letter))
            return;
        world.State.Letters.Remove(letter);
        lord.Command(PCCOMMAND_GC_DELETE_COMPLETE_PAR1, id);
    }

    /// <summary>Deletes all letters, except those with something in them.</summary>
    [Request(PCCOMMAND_CG_DELETE_MAILALL_PAR1)]
    void ThrowAwayAll(Player lord, long which)
    {
        foreach (var letter in world.State.LettersTo(lord.Id).Where(letter => MayGo(letter) && (letter.IsRead || which == UnreadToo)).ToList())
            world.State.Letters.Remove(letter);
        lord.Command(PCCOMMAND_GC_DELETE_MAILALL_COMPLETE);
    }

    static bool IsUntold(Letter letter) => !letter.IsRead && letter.Type == MailType.MailTYPE_System2;

    /// <summary>Deletes old letters, except those with something in them, and those that the player couldn't read yet.</summary>
    [Every(Pace.Hour)]
    void ClearAway()
    {
        foreach (var letter in world.State.Letters.Values.ToList())
        {
            var (age, to) = (world.Now - letter.Written, world.State.Players.GetValueOrDefault(letter.To));
            if (age >= ReturnAge && !letter.Parcel.IsEmpty && to?.Habits?.There == Gone)
                SendBack(letter);
            // Neighbours don't read their letters. A player who is online may be reading one.
            if (age >= DeletionAge
                && (to is null or { Habits: not null } || to is { Client: null, HasLetterBox: true } && letter.Parcel.IsEmpty && !IsUntold(letter)))
                world.State.Letters.Remove(letter);
        }
    }

    /// <summary>Returns what was sent to a neighbour who never comes.</summary>
    void SendBack(Letter letter)
    {
        if (!world.State.Players.TryGetValue(letter.From, out var sender))
            return;
        var back = new Letter(sender) { From = letter.To, Type = MailType.MailTYPE_Return, Title = letter.Title, Text = letter.Text };
        letter.Parcel.MoveTo(back.Parcel);
        world.Post(back);
    }

    /// <summary>Sends the players who have written the letters, and those named in them: some of the numbers are player ids.</summary>
    void Introduce(Player lord, IEnumerable<Letter> letters)
    {
        foreach (var id in letters.SelectMany(letter => letter.Numbers.Append(letter.From)).Distinct())
        {
            if (world.State.Players.TryGetValue(id, out var other))
                OtherLords.Introduce(lord, other);
        }
    }

    /// <summary>A letter of the player; null if it is gone, and then his client removes it.</summary>
    Letter? Find(Player lord, long id)
    {
        if (world.State.Letters.GetValueOrDefault(id) is { } letter && letter.To == lord.Id)
            return letter;
        lord.Command(PCCOMMAND_GC_DELETE_COMPLETE_PAR1, id);
        return null;
    }

    /// <summary>Whether a letter can be deleted. Money in it is lost only with reports of attacks.</summary>
    static bool MayGo(Letter letter) =>
        letter.Parcel is { Things.Count: 0, People.Count: 0 } && (letter.Parcel.IsEmpty || letter.Type == MailType.MailTYPE_SystemBattle);

    static IEnumerable<byte> Numbers(params IEnumerable<long> numbers) =>
        numbers.SelectMany(number => BitConverter.GetBytes((int)Math.Min(number, int.MaxValue)));
}
