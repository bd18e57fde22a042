/*
 * Drives the client's clock and its connection checks through a Peer that plays the server. The
 * constructor connects the game connector to it, so each test starts on an accepted connection.
 * The tests then send packets, let time go by with Pass, and read the outcome from CSPlayer,
 * SilentRealm, UnderWay or what the peer has recorded. Most depend on the order and spacing of
 * packets, so a changed Pass shifts the steps after it.
 */
using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The server's time, and the pings that check the connection.</summary>
public sealed class ClockTests : IDisposable
{
    /// <summary>1 February 2030, 12:30:15, as the server sends it.</summary>
    static readonly byte[] Date = [0xEE, 7, 2, 0, 5, 0, 1, 0, 12, 0, 30, 0, 15, 0, 0, 0];

    readonly Peer peer = new();

    public ClockTests()
    {
        CSGameConnector.Instance.Connect("127.0.0.1", peer.Port, _ => { });
        peer.Accept();
    }

    static CSPlayer Player => CSPlayer.Instance;

    public void Dispose() => peer.Dispose();

    [Fact]
    public void Both_times_go_on_from_what_the_server_said()
    {
        var noon = new DateTime(2030, 2, 1, 12, 30, 15);
        peer.Binary(PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN, Date);
        Assert.Equal(noon, Player.ServerTime);
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        Assert.Equal((noon, noon, TimeSpan.Zero), (Player.CurSyncTime, Player.ServerTime, Player.GetLeftTime(0)));

        peer.Pass(10.5);
        // The tolerance is for the time that the test itself takes. The countdown below gives
        // whole seconds, so 10.5 seconds past the end count as -10.
        Assert.Equal(noon.AddSeconds(10.5), Player.CurSyncTime, TimeSpan.FromSeconds(0.1));
        Assert.Equal(TimeSpan.FromSeconds(-10), Player.GetLeftTime(0));
        // The result is not looked at. The call has only to return for the largest number.
        Player.GetLeftTime(long.MaxValue);
        // The server tells whole seconds, and the countdown must not jump to and fro.
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, [.. Date[..12], (byte)(Date[12] + 11), .. Date[13..]]);
        // Byte 12 holds the seconds, so the server has just said 12:30:26, half a second ahead of
        // the client's 12:30:25.5. Taken over as it stands, that would make the countdown -11.
        Assert.Equal(TimeSpan.FromSeconds(-10), Player.GetLeftTime(0));

        // Only the device's clock moves by eight hours. The date that the server sends next
        // decides, so the time returns to 12:30:15.
        peer.Host.Clock.Now += TimeSpan.FromHours(8);
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        Assert.Equal(noon, Player.CurSyncTime, TimeSpan.FromSeconds(0.1));
    }

    [Theory]
    [InlineData(0, "12:30")]
    [InlineData(-9, "03:30")] // the server's clock shows the time of its own zone
    [InlineData(5, "17:30")]
    [InlineData(-48, "12:30")] // the device's date is wrong
    public void Times_are_shown_by_the_players_clock_whatever_zone_the_server_uses(double hours, string shown)
    {
        var noon = new DateTime(2030, 2, 1, 12, 30, 15);
        // The device's clock differs from the server's date by the given hours, and this
        // difference is added to the times shown: 12:30 less 9 hours is 03:30. A difference of 48
        // hours is too large for a time zone and is left out.
        peer.Host.Clock.Now = noon.AddHours(hours);
        peer.Binary(PCCOMMAND_GC_PLAYER_STANDARDTIME_BIN, Date);
        Assert.Equal(shown, CSUtils.Write(noon, "HH:mm"));
        Assert.Equal("9999", CSUtils.Write(DateTime.MaxValue, "yyyy")); // for what never ends

        // The leap undoes the difference, and the next date from the server has to replace the one
        // worked out before. Otherwise -9 would still give 03:30.
        peer.Host.Clock.Leapt = TimeSpan.FromHours(-hours); // the device's clock is set right
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        Assert.Equal("12:30", CSUtils.Write(noon, "HH:mm"));
    }

    [Fact]
    public void A_date_that_is_none_changes_nothing()
    {
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        // A rejected date must not pass for an answer to a ping either, so this count has to be 2
        // at the end.
        Player.UnansweredPings = 2;
        // Each case spoils one byte of a valid date: month 0, a year of 0x7FEE = 32750, which is
        // more than a DateTime can hold, and hour 24.
        foreach (var (at, value) in ((int, byte)[])[(2, 0), (1, 0x7F), (8, 24)])
        {
            byte[] wrong = [.. Date];
            wrong[at] = value;
            peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, wrong);
        }
        // Ten bytes end after the hour, so the minutes and seconds are missing.
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date.AsSpan(0, 10));
        Assert.Equal((2030, 2), (Player.ServerTime.Year, Player.UnansweredPings));
    }

    /// <summary>Some requests have no answer, so only a missing answer to a ping counts.</summary>
    [Fact]
    public void Whoever_waits_for_a_silent_realm_is_told_so_until_it_speaks_or_counts_as_lost()
    {
        // The sign is still read after SCN_MAP has been loaded below, so it has to outlive the
        // change of scene.
        var sign = new SceneObject("silence") { SurvivesSceneLoad = true }.Add<SilentRealm>();
        // Nothing has been requested yet, and silence alone is no reason for the sign.
        peer.Pass(20);
        Assert.False(sign.IsSilent);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_STIPEND);
        peer.Pass(5);
        Assert.False(sign.IsSilent);
        // This makes eight seconds since the request. At five the sign was still off, so the limit
        // lies between the two.
        peer.Pass(3);
        Assert.True(sign.IsSilent);
        // Data and the time together settle the request, so ten more quiet seconds don't bring the
        // sign back.
        peer.Value(VarTypeDef.VTD_AID, 77);
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        peer.Pass(10);
        Assert.False(sign.IsSilent);

        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_STIPEND);
        peer.Pass(10);
        Assert.True(sign.IsSilent, "the map can't open without the player's data");
        // From here the player's data has arrived and the map is loaded, but no time has come
        // since. An unanswered request then proves nothing, and the sign stays off until a time
        // packet shows that pings are answered here.
        peer.Game.Scene.Load("SCN_MAP");
        peer.Value(VarTypeDef.VTD_AID, 77);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_STIPEND);
        peer.Pass(10);
        Assert.False(sign.IsSilent, "the server may send the time only at the login");
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_STIPEND);
        peer.Pass(10);
        Assert.True(sign.IsSilent);
        Assert.Empty(peer.Messages);

        // The connection now counts as lost. The sign gives way to the message, which must come
        // only once.
        peer.Pass(60);
        Assert.False(sign.IsSilent);
        Assert.Equal(["SYS_Connect_CloseServer"], peer.Messages);
    }

    [Fact]
    public void A_button_rests_until_the_server_has_sent_more_than_the_time()
    {
        // The wish stands for the pressed button. While the way has it, the button rests.
        var (way, wish) = (UnderWay.Instance, new Wish("button", 1));
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_AID, 77);
        peer.Game.Scene.Load("SCN_MAP");

        // Case one, no word from the server: the button still rests after 9 seconds and is free
        // after 11.
        Click();
        peer.Pass(9);
        Assert.True(way.Has(wish));
        peer.Pass(2);
        Assert.False(way.Has(wish), "the server may answer neither the request nor pings");

        // Case two, data but no time so far: the wait ends between 2 and 4 seconds, as the time
        // may never come.
        Click();
        peer.Value(VarTypeDef.VTD_AID, 77);
        peer.Pass(2);
        Assert.True(way.Has(wish));
        peer.Pass(2);
        Assert.False(way.Has(wish), "the server may never send the time");
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        Assert.True(way.AnswersPings, "the connection may be slow");

        // Case three, the server is now known to answer pings: data alone no longer frees the
        // button, but the time after it does so at once.
        Click();
        peer.Value(VarTypeDef.VTD_AID, 77);
        Assert.True(way.Has(wish));
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        Assert.False(way.Has(wish));

        // Data without the time after it now holds the button as long as silence does, between 9
        // and 11 seconds. The second round shows that running out of time once does not bring back
        // the short wait of case two.
        for (var stall = 0; stall < 2; stall++)
        {
            Click();
            peer.Value(VarTypeDef.VTD_AID, 77);
            peer.Pass(9);
            Assert.True(way.Has(wish), "the rest may only be delayed");
            peer.Pass(2);
            Assert.False(way.Has(wish));
        }

        // The time may also come first. The button then rests a little longer for the data and is
        // free as soon as that arrives.
        Click();
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        peer.Pass(1.5);
        Assert.True(way.Has(wish));
        peer.Value(VarTypeDef.VTD_AID, 77);
        Assert.False(way.Has(wish));

        Click();
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        peer.Pass(4);
        Assert.False(way.Has(wish), "nothing else was due");

        void Click() => way.Do(wish, () => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_STIPEND));
    }

    [Fact]
    public void Whoever_opens_his_laptop_again_asks_at_once_what_time_it_is()
    {
        new SceneObject("ping").Add<CSPingGameServer>();
        peer.Pass(1);
        // Takes the earlier packet from the peer, so that the Heard below can only return one sent
        // after the leap.
        peer.Heard();
        peer.Host.Clock.Leapt = TimeSpan.FromMinutes(10);
        peer.Pass(1);
        Assert.Equal(PCCOMMAND_CG_PING_GAME_SERVER, new Packet(peer.Heard()).Command(0));
    }

    [Fact]
    public void The_fourth_unanswered_question_ends_the_connection()
    {
        new SceneObject("ping").Add<CSPingGameServer>();
        peer.Pass(601);
        Assert.Equal(PCCOMMAND_CG_PING_GAME_SERVER, new Packet(peer.Heard()).Command(0));
        peer.Binary(PCCOMMAND_GC_SERVER_TIME_BIN, Date);
        // The time packet has answered the earlier pings, so the count starts anew here. 900
        // seconds without an answer are still borne.
        peer.Pass(900);
        Assert.True(CSGameConnector.Instance.IsConnected);
        // Other servers may answer no pings, but send something else.
        peer.Value(VarTypeDef.VTD_AID, 77);
        peer.Pass(900);
        Assert.True(CSGameConnector.Instance.IsConnected);
        // The value began a new count, which reaches its limit between 900 and 1200 seconds of
        // silence.
        peer.Pass(300);
        Assert.False(CSGameConnector.Instance.IsConnected);
        Assert.Equal(["SYS_Connect_CloseServer"], peer.Messages);
    }
}
