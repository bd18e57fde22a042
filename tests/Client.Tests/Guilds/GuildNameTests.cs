using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The names of guilds on servers that send them only with the list of all guilds.</summary>
public sealed class GuildNameTests : IDisposable
{
    const long Sought = 7;

    readonly Peer peer = new();

    public GuildNameTests()
    {
        CSGameConnector.Instance.Connect("127.0.0.1", peer.Port, _ => { });
        peer.Accept();
    }

    public void Dispose() => peer.Dispose();

    [Fact]
    public void A_missing_name_is_searched_page_by_page_and_then_not_for_some_minutes()
    {
        Assert.Equal(1, PageAskedFor());
        Assert.Equal(0, PageAskedFor());
        Assert.False(GuildManager.Instance.GetGuildName(Sought, out var name));
        Assert.Equal("", name);
        Page(1, of: 2);
        Assert.Equal(2, PageAskedFor());
        End(1, of: 2); // doesn't open the list, although another page has been requested since
        Page(2, of: 2);
        End(2, of: 2);
        Assert.Equal(0, PageAskedFor());
        Assert.False(GuildManager.Instance.GetGuildName(Sought, out name));
        Assert.Equal(StringManager.Instance.GetString_KR(5515909) ?? "", name);
        Assert.Equal((0, 1), (GuildManager.Instance.GetCurGuildPageList().Count, GuildManager.Instance.ToTalGuildPage));
        Assert.Equal(1, PageAskedFor(guild: Sought + 1)); // may have been founded since
        peer.Pass(301);
        Assert.Equal(1, PageAskedFor());
    }

    [Fact]
    public void A_search_goes_on_when_the_player_opens_the_list_and_never_turns_its_page()
    {
        Assert.Equal(1, PageAskedFor());
        GuildManager.Instance.RequestGuildInfoList();
        peer.Heard(); // the page's number
        peer.Heard(); // the command
        Page(1, of: 3);
        End(1, of: 3);
        Assert.Equal(2, PageAskedFor());
        Page(1, of: 3); // the second answer, because the page was requested twice
        End(1, of: 3);
        Assert.Equal(0, PageAskedFor());
        Page(2, of: 3);
        End(2, of: 3);
        Assert.Equal(3, PageAskedFor());
        Assert.Equal((1, 101), (GuildManager.Instance.CurGuildPage, GuildManager.Instance.GetCurGuildPageList().Single()));
        Assert.False(GuildManager.Instance.GetGuildName(Sought, out var name));
        Assert.Equal("", name);
    }

    [Fact]
    public void A_line_does_not_wait_for_ever_if_the_server_never_sends_the_guilds()
    {
        string? shown = null;
        NamelessLines.Instance.Add(() => "Guild: " + GuildManager.Instance.GetGuildName("GUILD_NAME", Sought), text => shown = text);
        peer.Pass(5);
        Assert.Null(shown);
        peer.Pass(11);
        Assert.Equal("Guild: " + StringManager.Instance.GetString_KR(5515909), shown);
    }

    /// <summary>Shows the name of the guild. Returns the page of the list that the client requests for it; 0 for none.</summary>
    long PageAskedFor(long guild = Sought)
    {
        var sent = CSGameConnector.Instance.Traffic.Sent;
        Assert.Equal("", GuildManager.Instance.NameOf(guild));
        if (CSGameConnector.Instance.Traffic.Sent == sent)
            return 0;
        var page = new List<VarDataPair>();
        new Packet(peer.Heard()).ReadPairs(page);
        Assert.Equal(PCCOMMAND_CG_REQ_GUILDLIST_PAR1, new Packet(peer.Heard()).Command(0));
        return page[0].Value;
    }

    /// <summary>Sends a page with one other guild.</summary>
    void Page(long page, long of)
    {
        var row = new COutputBuffer(new byte[100]);
        row.WriteVariant64(page + 100);
        for (var value = 0; value < 6; value++)
            row.WriteVariant64(1);
        row.WriteArray([65, 0]);
        row.WriteUnicodeString("Other");
        for (var value = 0; value < 11; value++)
            row.WriteVariant64(1);
        peer.Binary(PCCOMMAND_GC_REQ_GUILDLIST_BIN, row.Written, page, of);
    }

    void End(long page, long of) => peer.Command(PCCOMMAND_GC_COMPLETE_GUILDLIST_PAR2, page, of);
}
