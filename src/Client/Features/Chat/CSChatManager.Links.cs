using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Links to the player's commanders and items in chat texts. Other players can click their names.</summary>
public sealed partial class CSChatManager
{
    const int MostLinks = 2;

    /// <summary>The id of a channel that everybody reads, for announcements.</summary>
    const long AnnouncementChannelID = 998;

    /// <summary>The least length of an announcement with a name in it.</summary>
    const int MinLength = 31;

    readonly List<ChatLink> links = [];

    /// <summary>A name in the typed text, and the commander or item to which it leads.</summary>
    sealed record ChatLink(string Kind, long EID, long OriginID, string Name)
    {
        public string Markup => $"{{{Kind} {EID} {OriginID}}}{Name}";
    }

    /// <summary>Adds a link to a commander to the typed text.</summary>
    /// <returns>The name to insert; null if the text has this link already, or enough others.</returns>
    public string? AddLinkChat_Commander(long commander, string typed) => LinkTo(commander) is { } link ? Add(link, typed) : null;

    /// <inheritdoc cref="AddLinkChat_Commander"/>
    public string? AddLinkChat_Item(long item, long index, string typed) =>
        Player.MyNation?.GetItem(item, index) is { } found ? Add(LinkTo(found), typed) : null;

    [OnCommand(PacketCommandID.PCCOMMAND_GC_GETITEM_FROM_BATTLE_PAR1)]
    static void BragOfLoot(long item) => RequestChat_Item(item, 3900173, 3900174);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_GETCMD_FROM_TAVERN_PAR1)]
    static void BragOfGuest(long commander) => RequestChat_Commander(commander, 3900175, 3900176);

    [OnCommand(PacketCommandID.PCCOMMAND_GC_GETCMD_FROM_MIX_PAR1)]
    static void BragOfMerge(long commander) => RequestChat_Commander(commander, 3900177, 3900178);

    /// <summary>Announces an item of the player to everybody, between two texts.</summary>
    static void RequestChat_Item(long item, long before, long after)
    {
        if (Player.MyNation?.GetItemByEID(item) is { } found)
            Announce(before, LinkTo(found), after);
    }

    /// <summary>Announces a commander of the player to everybody, between two texts.</summary>
    static void RequestChat_Commander(long commander, long before, long after) => Announce(before, LinkTo(commander), after);

    /// <summary>
    /// Announces a commander who has joined the player, between two texts. Everybody reads it if the commander has six stars, otherwise only the player. On
    /// most servers other players don't read it from a game master either.
    /// </summary>
    public static void RequestChat_CommanderPackage(long commander, long before, long after)
    {
        const long starsToTalkAbout = 6;
        var isNews = !Player.IsGM || GlobalConfig.Instance.ServerType is ServerType.TOLMI or ServerType.FERRA_TEST;
        if (isNews && Player.MyNation?.GetCommander(commander) is { Grade: >= starsToTalkAbout })
            Announce(before, LinkTo(commander), after);
        else if (AnnouncementOf(before, LinkTo(commander), after) is { } line)
            Instance.Update_Chat(ChatType.SYSTEM, ChatChannel.DEFAULT, Read(Signed(line), ChatChannel.DEFAULT));
    }

    static void Announce(long before, ChatLink? link, long after)
    {
        if (AnnouncementOf(before, link, after) is { } line)
            SendTo(AnnouncementChannelID, line);
    }

    static string? AnnouncementOf(long before, ChatLink? link, long after) =>
        link != null
            && $"{Text(before)} {link.Markup}{ChannelLook.Of(ChatChannel.WORLD).Code} {Text(after)}" is { Length: >= MinLength } line ? $" {line}" : null;

    static ChatLink? LinkTo(long commander) =>
        Player.MyNation?.GetCommander(commander) is { } found ? Link("CMD", commander, found.OriginCMDID, "Commander2", "CMD_STRING") : null;

    static ChatLink LinkTo(ItemComponent item) =>
        Link("ITM", item.GetVarValue(_FIN_ITEM_EID), item.GetVarValue(_FIN_ITEM_ID), "Item", "ITEM_NAME");

    static ChatLink Link(string kind, long eid, long origin, string table, string column) =>
        new(kind, eid, origin, $"[{CSVDataParser.Instance.GetKoreanName(table, column, origin)}]");

    string? Add(ChatLink link, string typed)
    {
        links.RemoveAll(known => !typed.Contains(known.Name, StringComparison.Ordinal));
        if (links.Count >= MostLinks || links.Contains(link))
            return null;
        links.Add(link);
        return link.Name;
    }

    /// <summary>Replaces the names in the text with their links, each name once.</summary>
    string WithLinks(string message)
    {
        var from = 0;
        foreach (var link in links.OrderBy(link => message.IndexOf(link.Name, StringComparison.Ordinal)).ToArray())
        {
            var at = message.IndexOf(link.Name, from, StringComparison.Ordinal);
            if (at < 0)
                continue;
            var markup = link.Markup + ChannelLook.Of(Player.CurChatChannel).Code;
            message = message[..at] + markup + message[(at + link.Name.Length)..];
            from = at + markup.Length;
        }
        return message;
    }
}
