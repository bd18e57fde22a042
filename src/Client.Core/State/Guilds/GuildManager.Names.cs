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

    readonly Dictionary<long, double> nextSearch = [];
    double lastSearch;
    long nextPage = 1;

    /// <summary>Whether a search has not reached the last page, and the next one has not been requested.</summary>
    bool isPageMissing;

    /// <summary>The pages on their way that were requested to find a name, and not to show them.</summary>
    readonly HashSet<long> pagesForNames = [];

    bool IsSearching => pagesForNames.Count > 0 && Game.Current.Time.Real < lastSearch + AnswerLimit;

    static string Unknown => StringManager.Instance.GetString_KR(FormerGuild) ?? "";

    /// <summary>The name of a guild. Empty until the server has sent it. It is requested when it is first needed.</summary>
    public string NameOf(long guildID)
    {
        if (FindGuild(guildID) is { GuildName: { Length: > 0 } name })
            return name;
        var now = Game.Current.Time.Real;
        if (guildID > 0 && (isPageMissing || (!IsSearching && now >= nextSearch.GetValueOrDefault(guildID))))
        {
            (lastSearch, isPageMissing) = (now, false);
            if (Server.Request(PCCOMMAND_CG_REQ_GUILDLIST_PAR1, nextPage))
                pagesForNames.Add(nextPage);
        }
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

    /// <summary>Called when a page has arrived that was requested to find a name. If one is still missing, the next page is requested at once.</summary>
    void ContinueSearch(long page, long pages)
    {
        isPageMissing = page < pages;
        nextPage = isPageMissing ? page + 1 : 1;
    }
}
