/*
 * Feeds made-up logs of guild wars to the client as packets and reads the text that its windows
 * would show. Receive packs the values of the logs into one binary packet and hands it to the
 * PacketRouter, after which CSContentsLogManager can be asked for pages. Names answers for the
 * host of the tables, so that lords are called by their number. The constructor must create
 * CSPlayer before it sets this host.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>The logs of guild wars in their windows.</summary>
public sealed class ContentsLogTests : IDisposable
{
    const long Reeds = 7;
    const int Arden = 3;
    const int Corunne = 4;

    readonly TestGame game = new();

    public ContentsLogTests()
    {
        _ = CSPlayer.Instance; // when it is created, it sets a host, which the next line replaces
        CSVDataParser.Instance.Host = new Names();
    }

    public void Dispose() => game.Dispose();

    sealed class Names : NoPlayer
    {
        public override string GetPlayerName(string var, long account) => $"lord {account}";

        public override string? GetGuildName(string var, long guild) => guild == Reeds ? "Reeds" : null;
    }

    static void Receive(int command, params long[][] logs)
    {
        // The logs are written one after the other without a mark between them, so each must have
        // the full number of values: eight for the flag war, seven for the other.
        var body = new COutputBuffer(new byte[4096]);
        foreach (var value in logs.SelectMany(log => log))
            body.WriteVariant64(value);
        var packet = new byte[4096];
        var length = VarParser.MakeCommandPacketWithVariableLenString(packet, new(command, 0, 0, 0, 0, 0), body.Written, VarOwnerType.DataVarValueList, 0);
        PacketRouter.Instance.OnText(new Packet(packet[..length]));
    }

    [Fact]
    public void The_flag_war_is_told_line_by_line_and_22_on_a_page()
    {
        // The second value chooses the sentence. Kind 9 is unknown and leaves a line with nothing
        // but the date. With 20 copies of the first there are 23 logs, so 22 fill the first page
        // and one is left for the next.
        long[][] kinds = [[1, 1, Arden, 0, 50, 0, Reeds, 0], [1, 2, 0, Arden, 50, 0, 0, 0], [1, 9, 0, 0, 0, 0, 0, 0]];
        Receive(PacketCommandID.PCCOMMAND_GC_ACK_FLAGWARLOGLIST_BIN, [.. kinds, .. Enumerable.Repeat(kinds[0], 20)]);
        var logs = CSContentsLogManager.Instance;
        Assert.Equal(7, logs.GetGuildFlagShortLog().Split('\n').Length);
        var lines = logs.GetGuildFlagLog(RequestPageType.RPType_First).Split('\n');
        Assert.Equal(22, lines.Length);
        Assert.Matches("^\\d\\d-\\d\\d <color=#c0504dff>Reeds .*lord 3.*: 50</color>$", lines[0]);
        Assert.Contains("lord 3 dropped the loot", lines[1]);
        Assert.Matches("^\\d\\d-\\d\\d$", lines[2]);
        Assert.DoesNotContain('\n', logs.GetGuildFlagLog(RequestPageType.RPType_After));
        logs.GetGuildFlagShortLog(); // the player has opened another tab
        // A single line again: the short log hasn't turned the page back to the first.
        Assert.DoesNotContain('\n', logs.GetGuildFlagLog(RequestPageType.RPType_Refresh));
    }

    [Fact]
    public void News_of_a_guild_that_has_been_dissolved_stays_readable()
    {
        // No guild 7 has been added to GuildManager. The text has to fall back to general words,
        // although Names knows the number.
        Receive(PacketCommandID.PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN, [2, Arden, Corunne, Reeds, 0, 0, 0]);
        Assert.Contains("a former guild", CSContentsLogManager.Instance.GetString_ChaosLog(RequestPageType.RPType_First, out _));
    }

    [Fact]
    public void Whoever_has_won_against_the_player_can_be_struck_back_at()
    {
        GuildManager.Instance.GetNewGuild(Reeds, out _).GuildName = "Reeds";
        Receive(PacketCommandID.PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN,
            [1, Arden, Corunne, Reeds, 5, 6, 0], [2, Arden, Corunne, Reeds, 0, 0, 0], [4, Corunne, Arden, Reeds, 0, 6, 0], [4, Corunne, Arden, 99, 0, 6, 0]);
        var text = CSContentsLogManager.Instance.GetString_ChaosLog(RequestPageType.RPType_First, out var accounts);
        // One account for each log, with 0 where there is nobody to strike back at, as for kind 1
        // and for guild 99, which wasn't added.
        Assert.Equal([0, Corunne, Corunne, 0], accounts);
        // The 11 points are the 5 and the 6 of the first log added together.
        Assert.EndsWith("and takes 11 feud points", text.Split('\n')[1]);
    }
}
