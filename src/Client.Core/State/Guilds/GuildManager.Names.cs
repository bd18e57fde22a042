using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>The names of guilds. The server only sends them with the list of all guilds, so an unknown one is searched there, page by page.</summary>
public sealed partial class GuildManager
{
    /// <summary>The string that is shown for a guild that doesn't exist any more. Letters and histories can still mention it.</summary>
    const long FormerGuild = 5515909;

    /// <summary>Seconds until a guild is searched again, if the server hasn't answered or its list doesn't contain the guild.</summary>
    const double SecondsBetweenSearches = 300;

    /// <summary>Seconds for which a name stays empty while the server doesn't answer.</summary>
    const double AnswerLimit = 10;

    /// <summary>When each guild may be searched again, in real seconds.</summary>
    readonly Dictionary<long, double> nextSearch = [];

    /// <summary>The pages on their way that were requested to find a name, and not to show them.</summary>
    readonly HashSet<long> pagesForNames = [];

    /// <summary>The page that the search has requested; 0 without a search.</summary>
    long searchedPage;

    /// <summary>When that page was requested or has arrived, in real seconds.</summary>
    double searchedAt;

    /// <summary>Whether that page has arrived and isn't the last one. The next one is requested if a name is still missing.</summary>
    bool hasNextPage;

    bool IsSearching => searchedPage > 0 && Game.Current.Time.Real < searchedAt + AnswerLimit;

    static string Unknown => StringManager.Instance.GetString_KR(FormerGuild) ?? "";

    /// <summary>The name of a guild. Empty until the server has sent it. It is requested when it is first needed.</summary>
    public string NameOf(long guildID)
    {
        if (FindGuild(guildID) is { GuildName: { Length: > 0 } name })
            return name;
        var now = Game.Current.Time.Real;
        if (guildID > 0 && (IsSearching ? hasNextPage : now >= nextSearch.GetValueOrDefault(guildID)))
            Search(IsSearching ? searchedPage + 1 : 1);
        if (IsSearching)
        {
            nextSearch[guildID] = now + SecondsBetweenSearches;
            CSUsersInfo.Instance.MissedNames++;
        }
        return "";
    }

    /// <summary>The name of a guild, for texts that ask for a column by its name.</summary>
    public string GetGuildName(string var, long guildID)
    {
        GetGuildName(guildID, out var name);
        return var == "GUILD_NAME" ? name : Unknown;
    }

    /// <summary>Whether a guild is known. If it isn't, the name is empty during the search, and then that of a former guild.</summary>
    public bool GetGuildName(long guildID, out string guildName)
    {
        guildName = NameOf(guildID);
        if (FindGuild(guildID) != null)
            return true;
        if (!IsSearching)
            guildName = Unknown;
        return false;
    }

    void Search(long page)
    {
        var isRequested = Server.Request(PCCOMMAND_CG_REQ_GUILDLIST_PAR1, page);
        (searchedPage, searchedAt, hasNextPage) = (isRequested ? page : 0, Game.Current.Time.Real, false);
        if (isRequested)
            pagesForNames.Add(page);
    }

    /// <summary>Called for each page that has arrived, because the player may have requested the same one as the search.</summary>
    void ContinueSearch(long page, long pages)
    {
        if (page != searchedPage)
            return;
        (searchedAt, hasNextPage) = (Game.Current.Time.Real, page < pages);
        if (!hasNextPage)
            searchedPage = 0;
    }
}
