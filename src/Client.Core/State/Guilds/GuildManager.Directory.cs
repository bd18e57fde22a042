/*
 * Keeps one page of the server's guild list for display and updates the shared guild map from each
 * page that arrives. The name search uses the same replies: pagesForNames marks its pages, which
 * update guilds but leave the displayed list and page number alone. The code relies on a page's
 * data coming before its completion command, which either removes that mark or tells listeners
 * that the page is there.
 */
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Reports that a page of the list of guilds has arrived, which the player has requested.</summary>
public sealed record GuildListArrived;

/// <summary>The list of all guilds, in pages.</summary>
public sealed partial class GuildManager
{
    /// <summary>
    /// The values in front of the member count, flag letter and name of each entry. They are read
    /// one after another, so moving, adding or dropping one shifts everything read after it.
    /// </summary>
    static readonly long[] VarsBeforeName = [_FIN_GLD_ACCSCORE, _FIN_GLD_MASTERAID, _FIN_GLD_LEVEL, _FIN_GLD_NATION, _FIN_GLD_FLAG_ID];

    static readonly long[] VarsAfterName =
    [
        _FIN_GLD_CWAR_ORDER, _FIN_GLD_CWARPSUM, _FIN_GLD_GWAR_ATTACKPOWER_SUM, _FIN_GLD_GWAR_POINT, _FIN_GLD_LAST_GWAR_LEAGUE_NO,
        _FIN_GLD_LAST_GWAR_LEAGUE_ORDER, _FIN_GLD_AREA_INDEX, _FIN_GLD_SILVER, _FIN_GLD_IRON, _FIN_GLD_SPIRIT, _FIN_GLD_POPULAR_POINT,
    ];

    readonly List<long> _curGuildPageList = [];
    long _curGuildPage = 1;

    /// <summary>The current page, from 1. Setting it requests the page from the server; a number that doesn't exist is ignored.</summary>
    public long CurGuildPage
    {
        get => _curGuildPage;
        set
        {
            if (value < 1 || value > ToTalGuildPage || value == _curGuildPage)
                return;
            // Stored before the request, because RequestGuildInfoList reads the number back
            // through CurGuildPage.
            _curGuildPage = value;
            RequestGuildInfoList();
        }
    }

    public long ToTalGuildPage { get; private set; } = 1;

    /// <summary>The guild ids of the current page, in the server's order.</summary>
    public IReadOnlyList<long> GetCurGuildPageList() => _curGuildPageList;

    void ResetGuildPage(long curPage, long totalPage)
    {
        SetGuidPage(curPage, totalPage);
        _curGuildPageList.Clear();
    }

    /// <summary>
    /// Numbers below 1 are raised, so page 0 of 0 becomes page 1 of 1.
    /// </summary>
    public void SetGuidPage(long curPage, long totalPage) =>
        (_curGuildPage, ToTalGuildPage) = (Math.Max(1, curPage), Math.Max(1, totalPage));

    /// <summary>Requests the current page.</summary>
    public void RequestGuildInfoList()
    {
        // Drops the name search's mark on this page, so that the reply is displayed and not only
        // used for names.
        pagesForNames.Remove(CurGuildPage);
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQ_GUILDLIST_PAR1, CurGuildPage);
    }

    [OnBinary(PCCOMMAND_GC_REQ_GUILDLIST_BIN)]
    void OnReceiveGuildList(Packet packet)
    {
        var (page, pages) = (packet.Param.par1, packet.Param.par2);
        var isForName = pagesForNames.Contains(page);
        if (!isForName)
            ResetGuildPage(page, pages);
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
        {
            var id = body.ReadVarint64();
            var guild = GetNewGuild(id, out _);
            foreach (var var in VarsBeforeName)
                guild.Update(var, body.ReadVarint64());
            guild.GuildMemberCount = body.ReadVarint64();
            guild.FlagName = body.ReadFixedLenString(sizeof(char));
            guild.GuildName = body.ReadUnicodeString();
            foreach (var var in VarsAfterName)
                guild.Update(var, body.ReadVarint64());
            if (!isForName && !_curGuildPageList.Contains(id))
                _curGuildPageList.Add(id);
        }
        ContinueSearch(page, pages);
    }

    [OnCommand(PCCOMMAND_GC_COMPLETE_GUILDLIST_PAR2)]
    void OnReceiveCompleteGuildList(long curPage, long totalPage)
    {
        // A page for a name ends here without news. With its mark gone, the next reply for this
        // page is displayed.
        if (pagesForNames.Remove(curPage))
            return;
        SetGuidPage(curPage, totalPage);
        News.Tell(new GuildListArrived());
    }
}
