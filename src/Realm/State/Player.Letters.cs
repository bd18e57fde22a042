using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// Messages and letters to a player, whether he is online or not.
sealed partial class Player
{
    /// <summary>The titles of letters with rewards, by the message in the letter.</summary>
    static readonly Dictionary<string, string> TitlesOfPay = new()
    {
        ["TEXTBOX_GuildWar_Result"] = "MSYSM_GuildWarTitle", ["TEXTBOX_GuildWar_BrokenOff"] = "MSYSM_GuildWarTitle",
        ["TEXTBOX_GuildShare"] = "MSYSM_GuildShareTitle", ["TEXTBOX_War_Result"] = "MSYSM_WarTitle", ["TEXTBOX_Tourney_Result"] = "MSYSM_TourneyTitle",
        ["CHATLOG_Raid_Won"] = "MSYSM_RaidTitle", ["CHATLOG_Raid_Lost"] = "MSYSM_RaidTitle", ["TEXTBOX_Raids_FirstBlows"] = "MSYSM_RaidTitle",
        ["CHATLOG_Contest_Paid"] = "MSYSM_ContestTitle",
    };

    /// <summary>Whether the player can open letters. Until then they wait for him.</summary>
    [JsonIgnore]
    public bool HasLetterBox => BuildingLevel(GameConstants.MainBuildingID) >= Limits.LevelForLetters;

    /// <summary>Sends the player a message. If he is offline, it comes as a letter, unless an equal one is waiting unread. Neighbours get nothing.</summary>
    public void Write(string message, long first = 0, long second = 0, long third = 0)
    {
        long[] numbers = [first, second, third];
        if (Client is null && Habits is null)
        {
            if (!World.State.LettersTo(Id).Any(letter => !letter.IsRead && letter.Text == message && letter.Numbers.SequenceEqual(numbers)))
                World.Post(new Letter(this) { Title = "MSYSM_NewsTitle", Text = message, Numbers = numbers });
        }
        else
            Message(message, first, second, third);
    }

    /// <summary>Sends the player goods with a message. Silver, vouchers, items and commanders come by letter, other amounts are added at once.</summary>
    public void Write(Goods goods, string message, long first = 0, long second = 0, long third = 0) =>
        Write(goods, () => new Letter(this) { Title = TitlesOfPay.GetValueOrDefault(message, "MSYSM_RewardTitle"), Text = message, Numbers = [first, second, third] });

    /// <summary>
    /// Sends the player goods by letter, in as many letters as they need. Other amounts than silver and vouchers are added at once. The function creates the
    /// first letter.
    /// </summary>
    public void Write(Goods goods, Func<Letter> begin)
    {
        var (things, people, money) = (new Queue<Good>(), new Queue<Good>(), Goods.None);
        foreach (var good in goods.All)
        {
            if (good.Kind == GoodKind.Person)
                people.Enqueue(good);
            else if (good.Kind == GoodKind.Thing)
            {
                foreach (var count in World.Supply.Pieces(good.Id, good.Amount))
                    things.Enqueue(good with { Amount = count });
            }
            else if (good.Id is _FIN_PC_SILVER or _FIN_PC_SILVERCHECK)
                money += Goods.Of(good.Id, good.Amount);
            else
                Add(good.Id, good.Amount);
        }
        do
        {
            var letter = begin();
            begin = () => new Letter(this) { Title = letter.Title, Text = "MSYSM_Rest" };
            letter.Parcel.Add(World, money);
            money = Goods.None;
            for (var place = 0; place < NewLetter.MostOfAKind; place++)
            {
                if (things.TryDequeue(out var thing))
                    letter.Parcel.Add(World, Goods.Thing(thing.Id, thing.Amount));
                if (people.TryDequeue(out var person))
                    letter.Parcel.Add(World, Goods.Person(person.Id, person.Amount));
            }
            World.Post(letter);
        }
        while (things.Count + people.Count > 0);
    }

    /// <summary>Gives the player a reward that he can't get later. What he has no room for comes by letter.</summary>
    /// <returns>What the player has received at once.</returns>
    public Goods ReceiveOrWrite(Goods goods, string message, long number = 0)
    {
        var (received, late) = (Goods.None, Goods.None);
        foreach (var good in goods.All)
        {
            var one = good.Kind switch
            {
                GoodKind.Thing => Goods.Thing(good.Id, good.Amount),
                GoodKind.Person => Goods.Person(good.Id, good.Amount),
                _ => Goods.Of(good.Id, good.Amount),
            };
            if (Receive(one))
                received += one;
            else
                late += one;
        }
        if (late.All.Length > 0)
            Write(late, () => new Letter(this) { Title = "MSYSM_FullTitle", Text = message, Numbers = [number, 0, 0] });
        return received;
    }

    /// <summary>Called when the player gets his letter box. Other players' letters count as new, because old ones would soon be deleted unread.</summary>
    public void DeliverWaitingLetters()
    {
        foreach (var letter in World.State.LettersTo(Id).Where(letter => !letter.Type.IsFromGame()))
            letter.Written = World.Now;
    }

    /// <summary>Tells the player who has written a letter, and from when on he can open it if he can't yet. Reports of battles have no writer.</summary>
    public void TellWriterOf(Letter letter)
    {
        if (letter.Type == MailType.MailTYPE_SystemBattle || !World.State.Players.TryGetValue(letter.From, out var writer))
            return;
        OtherLords.Introduce(this, writer);
        Message(HasLetterBox ? "CHATLOG_Letter_From" : "CHATLOG_Letter_TooEarly", writer.Id, Limits.LevelForLetters);
    }
}

sealed partial class World
{
    /// <summary>Delivers a letter, and tells the receiver if he is online.</summary>
    public void Post(Letter letter)
    {
        State.Letters.Add(letter);
        if (State.Players.GetValueOrDefault(letter.To) is not { Client: not null } lord)
            return;
        lord.Command(PacketCommandID.PCCOMMAND_GC_NEW_MAIL_ARRIVED_PAR0);
        lord.TellWriterOf(letter);
    }
}
