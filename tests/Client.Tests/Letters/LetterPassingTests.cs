/*
 * Checks letters from the realm's side: guests send packets without any windows, and the tests
 * look into the world to see what was moved, charged or thrown away. The current realm is the last
 * one in a list; Enter kills it and logs in to its successor, Ask reads a value out of the world,
 * and Send posts a written letter. To let time pass, a test moves Realm.Clock and then calls
 * Settle, so that the realm acts on the new time.
 */
using System.Text;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Letters between players, with money, items and commanders.</summary>
public sealed class LetterPassingTests : IDisposable
{
    const long Horse = 10501;

    /// <summary>
    /// Killed and replaced realms stay in the list, so that Dispose reaches them too. Whatever goes
    /// through the Realm property meets the newest one.
    /// </summary>
    readonly List<TestRealm> realms = [new()];

    TestRealm Realm => realms[^1];

    public void Dispose() => realms.ForEach(realm => realm.Dispose());

    /// <summary>Logs in after killing and restarting the realm, so that each request is tested with a restart.</summary>
    Guest Enter(string name)
    {
        // Guests from before this call belong to the killed realm, so a test has to go on with the
        // guest returned here. Realm.Enter logs in without a restart.
        realms.Add(Realm.AfterKill());
        return Realm.Enter(name);
    }

    /// <summary>
    /// The answer leaves the callback through a captured variable, so this relies on Do returning
    /// only after the callback has run.
    /// </summary>
    T Ask<T>(Func<World, T> question)
    {
        T answer = default!;
        Realm.Realm.Do(world => answer = question(world));
        return answer;
    }

    static void Send(Guest from, NewLetter letter) => from.Binary(PCCOMMAND_CG_SEND_MAIL_BIN, letter.Write());

    /// <summary>Adds a game master with a player of his own.</summary>
    void AppointMaster() => Realm.Realm.Do(world =>
    {
        var account = new Account { Id = world.State.NextId(), Name = "master", Password = PasswordHash.Create("lamplight", 1), IsGameMaster = true };
        world.State.Accounts.Add(account);
        var lord = new Founding(world).NewLord(account, 1, "Master");
        world.Settle(lord, Land.Castle, 1);
        // These values are chosen to be recognised later: 20 of the 50 vouchers are sent, and the
        // enchantment of 7 and the level of 3 prove that the very same horse and commander arrive.
        lord[_FIN_PC_SILVERCHECK] = 50;
        world.Supply.Item(lord, Horse)[_FIN_ITEM_CUR_ENCHANT] = 7;
        world.Supply.Commander(lord, 90, level: 3);
    });

    [Fact]
    public void A_letter_with_everything_in_it_arrives_once_though_the_realm_dies_at_each_step()
    {
        AppointMaster();
        // Last is meant to pick what AppointMaster has just supplied, so it depends on both
        // collections listing the newest entry at the end.
        var (horse, person) = Ask(world => world.FindPlayer("Master")!) is { } master
            ? (master.Bag.Last().Key, master.Commanders.Last().Key)
            : default;
        // The sum adds amounts and counts together. That is enough here, because whatever moves
        // between a player and a letter leaves one side and joins the other, while a loss or a
        // copy changes the total.
        var all = Ask(Everything);

        var letter = new NewLetter("Arden", "For you", "Mind the horse.") { Silver = 900, Vouchers = 20, People = [person], Things = [horse] };
        var from = Enter("master");
        Send(from, letter);
        Send(from, letter);
        // The second letter is refused, because its content isn't there any more.
        Assert.Equal((1, 1), (from.Heard.Count(one => one.Command == 184), from.Heard.Count(one => one.Command == 187)));
        // The 50 that are missing are the postage of the first letter. The refused one has cost
        // nothing.
        Assert.Equal(all - 50, Ask(Everything));

        var to = Enter("arden");
        to.Ask(PCCOMMAND_CG_LOAD_MAIL_PAR1, 0);
        // The body of this packet begins with the letter's id, eight bytes long, which the later
        // requests have to name.
        var id = BitConverter.ToInt64(to.Last(174).Body);
        // Money has no key of its own, so 0 is passed for it; the commander and the horse are
        // named by theirs.
        foreach (var (kind, one) in new (Enclosure, long)[] { (Enclosure.Vouchers, 0), (Enclosure.Silver, 0), (Enclosure.Person, person), (Enclosure.Thing, horse) })
        {
            to = Enter("arden");
            // The letter still holds something in every round, so this request must leave it
            // alone; otherwise the takes that follow would find nothing.
            to.Ask(PCCOMMAND_CG_DELETE_MAIL_PAR1, id);
            to.Ask(PCCOMMAND_CG_REQ_MAILDETAIL_PAR1, id);
            // Each piece is asked for three times. All three requests are answered, but the
            // unchanged sum below shows that the repeats hand out nothing more.
            for (var time = 0; time < 3; time++)
                to.Ask(PCCOMMAND_CG_REQUEST_MOVE_ATTATCHED_DATA_PAR3, id, (long)kind, one, 0);
            Assert.Equal(3, to.Heard.Count(heard => heard.Command == 483));
            Assert.DoesNotContain(to.Heard, heard => heard.Command == 186);
            Assert.Equal(all - 50, Ask(Everything));
        }
        // Arden's horse and commander are looked up by the keys they had with the master, so
        // copies under new keys would fail here.
        Assert.Equal((7, 3, 20), Ask(world => world.FindPlayer("Arden")!) is { } arden
            ? (arden.Bag[horse][_FIN_ITEM_CUR_ENCHANT], arden.Commanders[person][_FIN_LV], arden[_FIN_PC_SILVERCHECK])
            : default);
        to = Enter("arden");
        // The request that was refused while something was enclosed now removes the letter,
        // because it is empty.
        to.Ask(PCCOMMAND_CG_DELETE_MAIL_PAR1, id);
        Assert.Equal(0, Ask(world => world.State.Letters.Count));
    }

    /// <summary>The sum of all silver, vouchers, items and commanders of players and in letters.</summary>
    static long Everything(World world) =>
        world.State.Players.Values.Sum(lord => lord[_FIN_PC_SILVER] + lord[_FIN_PC_SILVERCHECK] + lord.Bag.Count + lord.Commanders.Count)
        + world.State.Letters.Values.Sum(letter => letter.Parcel.Money.Values.Sum() + letter.Parcel.Things.Count + letter.Parcel.People.Count);

    /// <summary>
    /// Apart from the first two rows, each row breaks a different rule. A whole-guild letter is
    /// refused like an unknown name, since Arden has founded no guild here; the last row depends on
    /// Oruna having blocked Arden, which the test sets up.
    /// </summary>
    [Theory]
    [InlineData("Nobody", "A title", 0, "MSYS_RECEIVE_WARNING")]
    [InlineData(NewLetter.ToWholeGuild, "A title", 0, "MSYS_RECEIVE_WARNING")]
    [InlineData("Arden", "A title", 0, "MSYS_NO_SELFMAIL")]
    [InlineData("Corunne", "", 0, "MSYS_TITLE_WARNING")]
    [InlineData("Corunne", "A title", 1, "MSYS_ITEM_WARNING")]
    [InlineData("Oruna", "A title", 0, "NSYS_LETTER_UNWANTED")]
    public void Letters_that_cannot_go_cost_nothing(string to, string title, long silver, string refusal)
    {
        realms.Add(new TestRealm(hasNeighbours: true));
        Realm.Realm.Do(world => world.FindPlayer("Oruna")!.Blocked.Add(world.FindPlayer("Arden")!.Id));
        var arden = Realm.Enter("arden");
        var (purse, letters) = Ask(world => (world.FindPlayer("Arden")![_FIN_PC_SILVER], world.State.Letters.Count));
        Send(arden, new NewLetter(to, title, "") { Silver = silver });
        Assert.Equal(refusal, arden.Last(404).Ascii);
        // The reason comes first, and the refusal itself must be the last thing heard.
        Assert.Equal(187, arden.Heard[^1].Command);
        // Neither postage nor enclosed silver may be gone, and no letter may have been stored.
        Assert.Equal((purse, letters), Ask(world => (world.FindPlayer("Arden")![_FIN_PC_SILVER], world.State.Letters.Count)));
    }

    [Fact]
    public void Nobody_opens_empties_or_throws_away_what_is_not_his()
    {
        var letters = Ask(world =>
        {
            world.FindPlayer("Corunne")!.Write(Goods.Silver(5), "MSYSM_RewardCon");
            // This second letter encloses nothing, so its contents cannot be what protects it from
            // being thrown away; only its owner can.
            world.FindPlayer("Corunne")!.Write("NSYS_DUNGEON_ABANDONED");
            return world.State.Letters.Keys.ToArray();
        });
        var arden = Realm.Enter("arden");
        var mine = Ask(world => world.FindPlayer("Arden")![_FIN_PC_SILVER]);
        foreach (var letter in letters)
        {
            arden.Ask(PCCOMMAND_CG_REQ_MAILDETAIL_PAR1, letter);
            arden.Ask(PCCOMMAND_CG_REQUEST_MOVE_ATTATCHED_DATA_PAR3, letter, (long)Enclosure.Silver, 0, 0);
            arden.Ask(PCCOMMAND_CG_DELETE_MAIL_PAR1, letter);
        }
        arden.Ask(PCCOMMAND_CG_DELETE_MAILALL_PAR1, 1);
        Assert.DoesNotContain(arden.Heard, heard => heard.Command is PCCOMMAND_GC_ACK_MAILDETAIL_PAR1);
        // Counting the unread letters covers two things at once: both still exist, and none of
        // Arden's requests has marked one as read.
        Assert.Equal((mine, 2), Ask(world => (world.FindPlayer("Arden")![_FIN_PC_SILVER], world.State.Letters.Values.Count(letter => !letter.IsRead))));
    }

    [Fact]
    public void Only_its_master_writes_to_a_whole_guild()
    {
        realms.Add(new TestRealm(hasNeighbours: true));
        Realm.Realm.Do(world =>
        {
            var guild = Larkon.Realm.Guild.Found(world, world.FindPlayer("Arden")!, "Quiet Ones", "Q");
            // The blocker must be a third person without a guild, because Justlooking joins
            // separately and is expected to receive the letter.
            var blocker = world.Neighbours.First(one => one.Guild is null && one.Name != "Justlooking");
            blocker.Blocked.Add(guild.Master.Id);
            foreach (var member in (Player[])[world.FindPlayer("Oruna")!, world.FindPlayer("Justlooking")!, blocker])
                guild.TakeIn(member, GuildDuty.GuildDuty_Commoner);
        });
        var (arden, oruna) = (Realm.Enter("arden"), Realm.Enter("oruna"));
        var letter = new NewLetter(NewLetter.ToWholeGuild, "To all", "Hush.");
        Send(oruna, letter);
        Assert.Equal("MSYS_RECEIVE_WARNING", oruna.Last(404).Ascii);
        Send(arden, letter);
        Assert.Equal(184, arden.Heard[^1].Command);
        // One letter is stored for each member reached, which leaves out Arden, who wrote it, and
        // the member who has blocked Arden. The names are sorted so that the order of storing
        // doesn't matter.
        Assert.Equal(["Justlooking", "Oruna"],
            Ask(world => world.State.Letters.Values.Where(one => one.Title == "To all").Select(one => world.State.Players[one.To].Name).Order().ToArray()));
    }

    [Fact]
    public void Each_letter_of_a_day_is_dearer_than_the_one_before()
    {
        var arden = Realm.Enter("arden");
        // Each letter already sent that day adds 200 to the first price of 50: 50, then 250, then
        // 450. The purse is read anew in each round, so that only one price is measured at a time.
        foreach (var price in (long[])[50, 250, 450])
        {
            var before = Ask(world => world.FindPlayer("Arden")![_FIN_PC_SILVER]);
            Send(arden, new NewLetter("Corunne", "Again", "And again."));
            Assert.Equal(before - price, Ask(world => world.FindPlayer("Arden")![_FIN_PC_SILVER]));
        }
        // This is exactly the next midnight, where the count of the day's letters has to start
        // again from 0.
        Realm.Clock.Now = Realm.Clock.Now.Date.AddDays(1);
        Realm.Settle();
        Assert.Equal(0, Ask(world => world.FindPlayer("Arden")![_FIN_PC_MAIL_CHARGE_COUNT]));
    }

    [Fact]
    public void Many_things_come_in_several_letters_of_which_the_first_says_why()
    {
        Realm.Realm.Do(world => world.FindPlayer("Corunne")!.Write(Goods.Thing(Horse, 7), "MSYSM_RewardCon"));
        // Seven horses make three letters, which fits three to a letter: 3 + 3 + 1. Only the first
        // one carries the text that was given.
        Assert.Equal(["MSYSM_RewardCon", "MSYSM_Rest", "MSYSM_Rest"], Ask(world => world.State.Letters.Values.Select(letter => letter.Text).ToList()));
    }

    [Fact]
    public void Letters_are_kept_for_ten_days_until_they_are_empty_and_news_until_it_is_heard()
    {
        Realm.Realm.Do(world =>
        {
            var arden = world.FindPlayer("Arden")!;
            arden.Write("NSYS_DUNGEON_ABANDONED");
            arden.Write(Goods.Silver(5), "MSYSM_RewardCon");
            Letters(world).Last().IsRead = true; // the player has left the silver in it
            world.Post(new Letter(arden) { Type = MailType.MailTYPE_User });
        });
        Wait(TimeSpan.FromDays(9), left: 3);
        Wait(TimeSpan.FromDays(1), left: 3); // he has no letter box yet
        // Build sets the level directly instead of going through an upgrade request. The ten days
        // that have passed then count at once, and the empty player's letter is gone an hour
        // later.
        Realm.Realm.Do(world => world.FindPlayer("Arden")!.Build(GameConstants.MainBuildingID, Limits.LevelForLetters));
        Wait(TimeSpan.FromHours(1), left: 2);
        // Even after 30 more days two letters are left: the silver has not been taken out, and the
        // news has not been heard.
        Wait(TimeSpan.FromDays(30), left: 2);
        Assert.Contains(Realm.Enter("arden").Heard, one => one.Ascii == "NSYS_DUNGEON_ABANDONED");
        Realm.Realm.Drop();
        Realm.Settle();
        // Emptying the parcel removes the last reason to keep this letter, which has been marked
        // as read above. The news was heard at the login.
        Realm.Realm.Do(world => Assert.True(world.FindPlayer("Arden")!.Unpack(Letters(world).Last().Parcel)));
        Wait(TimeSpan.FromHours(1), left: 0);

        void Wait(TimeSpan time, int left)
        {
            Realm.Clock.Now += time;
            Realm.Settle();
            Assert.Equal(left, Ask(world => Letters(world).Count));
        }

        static ICollection<Letter> Letters(World world) => world.State.LettersTo(world.FindPlayer("Arden")!.Id);
    }

    [Fact]
    public void A_letter_that_has_waited_for_the_letter_box_can_still_be_read_for_ten_days()
    {
        const long castle = GameConstants.MainBuildingID, before = Limits.LevelForLetters - 1;
        Realm.Realm.Do(world => world.Post(new Letter(world.FindPlayer("Arden")!) { Type = MailType.MailTYPE_User }));
        // Twelve days are more than a letter is kept, but without a letter box they must not count
        // against it.
        Realm.Clock.Now += TimeSpan.FromDays(12);
        Realm.Settle();
        Realm.Realm.Do(world =>
        {
            var arden = world.FindPlayer("Arden")!;
            arden.Build(castle, before);
            // He is given exactly the price of the missing level, so that the upgrade can go
            // through the ordinary request.
            arden.Receive(BuildingRules.Price(world.Tables, castle, before, 1));
        });
        Realm.Enter("arden").Ask(PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2, castle, 1);
        Assert.True(Ask(world => world.FindPlayer("Arden")!.HasLetterBox));
        Realm.Realm.Drop();
        Realm.Settle();
        // The days count from the upgrade: after 9 the letter is still there, after 9 + 1 = 10 it
        // is gone. Counted from its posting, it would already be 12 days old at the start.
        foreach (var (days, left) in new[] { (9, 1), (1, 0) })
        {
            Realm.Clock.Now += TimeSpan.FromDays(days);
            Realm.Settle();
            Assert.Equal(left, Ask(world => world.State.Letters.Values.Count(letter => letter.Type == MailType.MailTYPE_User)));
        }
    }

    /// <summary>Players with a letter box take the content out themselves.</summary>
    [Theory]
    [InlineData(Limits.LevelForLetters - 1, 70)]
    [InlineData(Limits.LevelForLetters, 0)]
    public void Without_a_letter_box_a_lord_is_handed_what_was_sent(long castle, long handed)
    {
        // The purse is read after the letter was written but before the login, so the difference
        // below is what the login hands over: 70 one level below the letter box, nothing with it.
        var silver = Ask(world =>
        {
            var arden = world.FindPlayer("Arden")!;
            arden.Build(GameConstants.MainBuildingID, castle);
            arden.Write(Goods.Silver(70), "MSYSM_RewardCon");
            return arden[_FIN_PC_SILVER];
        });
        Realm.Enter("arden");
        Assert.Equal(silver + handed, Ask(world => world.FindPlayer("Arden")![_FIN_PC_SILVER]));
    }

    [Fact]
    public void Whoever_never_comes_sends_back_what_was_enclosed()
    {
        realms.Add(new TestRealm(hasNeighbours: true));
        Realm.Realm.Do(world =>
        {
            var (sender, sleeper) = (world.FindPlayer("Arden")!, world.Neighbours.First(one => one.Habits!.There == "gone"));
            var letter = new Letter(sleeper) { From = sender.Id, Type = MailType.MailTYPE_User, Title = "Wake up" };
            // The content is really taken from Arden's purse and bag, and both steps must succeed,
            // or there would be nothing to send back.
            Assert.True(sender.PackMoney(letter.Parcel, _FIN_PC_SILVER, 70) && sender.Pack(letter.Parcel, sender.Bag.Keys.First()));
            world.Post(letter);
        });
        Realm.Clock.Now += TimeSpan.FromDays(1);
        Realm.Settle();
        // The sleeper's own letter may remain under the same title, so only the one that still
        // holds something is looked for.
        var back = Ask(world => world.State.Letters.Values.Single(letter => letter.Title == "Wake up" && !letter.Parcel.IsEmpty));
        Assert.Equal((MailType.MailTYPE_Return, 70, 1, Ask(world => world.FindPlayer("Arden")!.Id)),
            (back.Type, back.Parcel.Money[_FIN_PC_SILVER], back.Parcel.Things.Count, back.To));
    }

    /// <summary>Texts are cut at the limits of the protocol, but not in the middle of a character.</summary>
    [Fact]
    public void A_letter_is_written_as_servers_read_it()
    {
        // The emoji takes two UTF-16 units, so the title has 31. A cut after 30 would split it,
        // and therefore only the 29 letters before it remain. The text is cut from 200 to 128.
        var written = new NewLetter("Arden", new string('a', 29) + "😀", new string('b', 200)) { Silver = 3, Vouchers = 4, People = [10, 11], Things = [12] }.Write();
        var numbers = Enumerable.Range(0, 15).Select(place => BitConverter.ToInt64(written, place * 8));
        // Silver and vouchers stand in places 1 and 2, three places for people start at 6 and
        // three for things at 9, with 0 where one is free. The last three numbers are the lengths
        // in bytes of name, title and text: 5, 29 and 128 characters of two bytes each.
        Assert.Equal([0, 3, 4, 0, 0, 0, 10, 11, 0, 12, 0, 0, 10, 58, 256], numbers);
        Assert.Equal("Arden" + new string('a', 29) + new string('b', 128), Encoding.Unicode.GetString(written.AsSpan(120)));
        // Byte 104 begins number 13 (13 × 8), the length of the title. It now claims 200 bytes
        // instead of 58, and reading must fail rather than take it at its word.
        written[104] = 200;
        Assert.Throws<PacketException>(() => NewLetter.Read(written));
    }
}
