/*
 * Follows a client from the login port to the game server and checks which numbered packets it
 * hears, and in which order. Login stops after the answer of the login port, Arrive takes that
 * guest on to the game server, and Enter is used where a test needs a lord who already plays. The
 * slots filled by the login carry the state between these steps: slot 37 holds the code that the
 * game server checks, and slot 8 later holds the lord's id. The realm works only when it is
 * stepped, so tests that handle sockets themselves call Step or Settle.
 */
using System.Net;
using Larkon.Realm;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The login, and accounts or names that are refused.</summary>
public sealed class RealmLoginTests : IDisposable
{
    /// <summary>
    /// Logins have to name this version; the row with 30303 is answered with 452.
    /// </summary>
    readonly TestRealm realm = new(version: new VersionFile { AppVersion = 30304 });

    public void Dispose() => realm.Dispose();

    /// <summary>
    /// The world is closed in each row, yet only the newcomer hears 308. A wrong name or password,
    /// an old version and a blocked account are therefore answered ahead of the closing. A wrong
    /// password and an unknown name share answer 2, so the answer does not tell which names exist.
    /// </summary>
    [Theory]
    [InlineData("arden", "Lamplight", 30304, 2)]
    [InlineData("nobody", "lamplight", 30304, 2)]
    [InlineData("", "", 30304, 2)]
    [InlineData("arden", "lamplight", 30303, 452)]
    [InlineData("corunne", "lamplight", 30304, 326)]
    [InlineData("newcomer", "lamplight", 30304, 308)]
    public void A_refused_login_says_why(string name, string password, long version, int answer)
    {
        realm.Realm.Do(world =>
        {
            world.State.Accounts.Values.Single(account => account.Name == "corunne").IsBlocked = true;
            world.Closed = new PlainCommand(308, 204, 60);
        });

        var guest = realm.Login(name, password, version);

        // Single also shows that nothing follows the refusal, and the empty slots show that no
        // code for the game server was handed out.
        Assert.Equal(answer, Assert.Single(guest.Heard).Command);
        Assert.Equal(answer == 308 ? [204L, 60] : [], guest.Heard[0].Numbers);
        Assert.Empty(guest.Slots);
    }

    /// <summary>
    /// The login is put together by hand because the socket has to close between the moment the
    /// realm takes up the request and the moment it answers.
    /// </summary>
    [Fact]
    public void Whoever_leaves_while_his_password_is_checked_causes_no_error()
    {
        var guest = realm.Connect(realm.Realm.LoginPort);
        realm.Realm.Step();
        var line = realm.Realm.Lines.Single();
        var packets = new byte[1000];
        // Name, password and command are written one behind the other into one buffer; length is
        // both the end of the last packet and the start of the next.
        var length = VarParser.MakeVariableLengthStringPacket(packets, VarTypeDef.VTD_LOGINID, "arden", VarOwnerType.VarStringOwnerType, 10);
        length += VarParser.MakeVariableLengthStringPacket(packets.AsSpan(length), VarTypeDef.VTD_LOGINPASSWD, "lamplight", VarOwnerType.VarStringOwnerType, 10);
        length += VarParser.MakeCommandWithParameters(packets.AsSpan(length), PacketCommandID.PCOMMANDID_CL_REQUEST_LOGIN, 0, 2, 30304);
        guest.Socket.Send(packets.AsSpan(0, length));
        // Handled bytes prove that the request was taken up. Closing earlier would only test a
        // client that never asked.
        TestRealm.Until(() =>
        {
            realm.Realm.Step();
            return line.HandledBytes > 0;
        });

        guest.Socket.Close();
        // The realm is not stepped here, so the line is already closed when the realm takes its
        // next turn and comes to the answer.
        TestRealm.Until(() => !line.IsOpen);
        TestRealm.Until(() =>
        {
            realm.Realm.Step();
            return line.IsOver;
        });
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void A_login_gets_what_opens_the_game_server_and_the_list_before_it_is_accepted()
    {
        var guest = realm.Login("ARDEN");

        // The list, 414, has to come before the acceptance, 1.
        Assert.Equal([414, 1], guest.Heard.Select(one => one.Command));
        var list = new CInputBuffer(guest.Heard[0].Body);
        Assert.Equal((1, 1), (list.ReadInt32(), list.ReadInt32()));
        // Each read moves on through the body, so the order of these lines is the layout of the
        // list. The inner ReadInt32 runs first and gives the length of the name that follows it.
        Assert.Equal("Ferra (North)", list.ReadFixedLenString(list.ReadInt32()));
        Assert.Equal([127, 0, 0, 1, 0, 0, 0, 0], list.Take(8).ToArray());
        Assert.Equal((realm.Realm.GamePort, 0, 2, 1), (list.ReadInt32(), list.ReadInt32(), list.ReadInt32(), list.ReadInt32()));
        // These two calls skip 22 bytes that the test does not check, up to the length of the
        // second server's name.
        list.Take(14);
        list.Take(8);
        Assert.Equal("Summerford (South)", list.ReadFixedLenString(list.ReadInt32()));
    }

    [Theory]
    [InlineData("arden")]
    [InlineData("corunne")]
    public void The_world_opens_after_everything_about_the_lord_is_told(string name)
    {
        var guest = realm.Enter(name);

        var id = guest.Slots[8];
        // The checks below read record[0] and record[1], which this length guarantees.
        Assert.All(guest.Records, record => Assert.True(record.Length > 2));
        Assert.Equal([20001, 20401, 20452, 21002], guest.Records.Select(record => record[0].Var).Distinct().Take(4));
        Assert.Equal(id, guest.Records.First(record => record[0].Var == 21002)[0].Value);
        Assert.Equal(1, guest.Know(ENUMLIST._FIN_PC_BLD_ID, 1, ENUMLIST._FIN_PC_BLD_ID));
        Assert.Equal(0, guest.Know(ENUMLIST._FIN_PC_ID, id, ENUMLIST._FIN_PC_GUILD_ID));

        long[] kinds = name == "arden"
            ? [22002, 22102, 22202, 22303, 22402, 22502]
            : [22002, 22102, 22202, 22303, 22402, 22502, 22602, 22802, 22853];
        // Superset takes the required set first: further kinds may arrive, but none of these may
        // be missing.
        Assert.Superset(kinds.ToHashSet(), guest.Records.Select(record => record[1].Var).ToHashSet());
        Assert.Superset(new HashSet<int> { 92, 491, 141, 83 }, guest.Heard.Select(one => one.Command).ToHashSet());
        Assert.DoesNotContain(realm.Reports, report => !report.StartsWith("Table", StringComparison.Ordinal));
    }

    [Fact]
    public void A_new_lord_needs_a_name_that_is_free()
    {
        var guest = realm.Arrive(realm.Login("newcomer"));
        Assert.Equal([80], guest.Heard.Select(one => one.Command));

        // The second name is the one that letters to a whole guild are addressed to.
        foreach (var name in (string[])["Wet  boots", NewLetter.ToWholeGuild])
        {
            guest.Heard.Clear();
            guest.Words(new(82), name);
            Assert.Equal("GDSYS_INPUT_WARNING", guest.Last(404).Ascii);
        }
        // Both spellings count as the existing Arden, so neither case nor an accent makes a name
        // new.
        foreach (var taken in (string[])["arden", "Ardén"])
        {
            guest.Words(new(82), taken);
            Assert.Equal(81, guest.Heard[^1].Command);
        }
        guest.Words(new(82), "Wetboots");
        Assert.Equal(39, guest.Heard[^1].Command);
        Assert.Equal(12, guest.Know(ENUMLIST._FIN_PC_ID, guest.Slots[8], ENUMLIST._FIN_PC_FAME));

        // Coming back with the same id shows that the account kept its lord and that no second one
        // was made.
        guest.Socket.Close();
        realm.Settle();
        Assert.Equal(guest.Slots[8], realm.Enter("newcomer").Slots[8]);
    }

    /// <summary>
    /// Everything in this login is arden's own except the code in slot 37, which was given to
    /// corunne. The whole answer is a single packet with an empty body.
    /// </summary>
    [Fact]
    public void Nobody_enters_with_a_code_that_was_not_given_to_him()
    {
        var login = realm.Login("arden");
        var other = realm.Login("corunne");
        login.Slots[37] = other.Slots[37];

        var guest = realm.Arrive(login);
        Assert.Empty(Assert.Single(guest.Heard).Body);
    }

    [Fact]
    public void Those_who_never_log_in_make_room_and_whoever_plays_stays()
    {
        var arden = realm.Enter("arden");
        var friend = realm.Connect(realm.Realm.LoginPort);
        realm.Settle();
        // The friend connected before the strangers and never logs in either. Only the other
        // address keeps his line from being among the oldest that are closed.
        realm.Realm.Lines.Last().RemoteAddress = IPAddress.Parse("192.168.1.9");
        var strangers = Enumerable.Range(0, 202).Select(_ => realm.Connect(realm.Realm.LoginPort)).ToList();
        TestRealm.Until(() =>
        {
            realm.Settle();
            // Of the 202 strangers the three oldest have to go, which leaves 199 of them beside
            // arden, who connects from the same address.
            return strangers.Count(one => one.Socket.IsOver) == 3;
        });
        Assert.Equal(strangers[..3], strangers.Where(one => one.Socket.IsOver));
        Assert.False(arden.Socket.IsOver || friend.Socket.IsOver);
        realm.Login("corunne");
    }

    [Fact]
    public void A_second_login_can_end_the_first()
    {
        var first = realm.Enter("arden");
        var second = realm.Login("arden");
        second.Words(new(82), "Impostor");
        // The account is already playing, so the second login hears only 5. The name it sends
        // meanwhile gets no answer.
        Assert.Equal([5], second.Heard.Select(one => one.Command));

        second.Ask(6);
        Assert.Equal(8, first.Heard[^1].Command);
        // A request from the guest that was put out has no effect: 8 is still the last packet it
        // heard.
        first.Ask(93, 1, 1);
        Assert.Equal(8, first.Heard[^1].Command);

        second.Login("arden", "lamplight");
        Assert.Equal(39, realm.Arrive(second).Heard[^1].Command);
    }

    /// <summary>
    /// A granted change is answered with 560, after which the client reconnects with the login it
    /// already has. Server 2 is refused without a word, so the 39 from the last arrival stays the
    /// latest packet.
    /// </summary>
    [Fact]
    public void The_sea_gate_leads_to_another_server_and_back()
    {
        var login = realm.Login("arden");
        var guest = realm.Arrive(login);

        foreach (var target in (int[])[3, 1])
        {
            guest.Serialized(559, target);
            Assert.Equal(560, guest.Heard[^1].Command);
            guest.Socket.Close();
            realm.Settle();
            guest = realm.Arrive(login);
            Assert.Equal(39, guest.Heard[^1].Command);
            realm.Realm.Do(world => Assert.Equal(target, world.Online.Single().Client!.Server));
        }

        guest.Serialized(559, 2);
        Assert.Equal(39, guest.Heard[^1].Command);
    }
}
