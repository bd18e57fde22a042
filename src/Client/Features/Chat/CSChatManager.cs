using ZPGUIManager;
using static Larkon.Client.AccountUserGrade;

namespace Larkon.Client;

/// <summary>The lines of the chat, from players and from the game itself. Each line is added to the views in which the player looks for it.</summary>
public sealed partial class CSChatManager : IAccountState
{
    readonly Dictionary<ChatType, ChatView> views =
        Enumerable.Range((int)ChatType.ALL, (int)ChatType.WHISPER + 1).ToDictionary(type => (ChatType)type, _ => new ChatView());

    string newest = "";

    public CSChatManager() => MessageLines.Instance.Listen(ShowMessage);

    public static CSChatManager Instance => Singleton<CSChatManager>.Instance;

    /// <summary>All lines of a view; null for a type that has no view.</summary>
    public string? GetChatString(ChatType type) => views.GetValueOrDefault(type)?.Text;

    public void Clear(ChatType type) => views.GetValueOrDefault(type)?.Clear();

    /// <summary>Adds a line, which can contain markup, and shows it.</summary>
    public void Update_Chat(ChatType type, ChatChannel channel, string text, AccountUserGrade grade = UserGrade_Normal)
    {
        var look = ChannelLook.Of(channel);
        var line = look.Code + (look.Name.Length > 0 ? $"[{look.Name}] " : "") + text;
        foreach (var view in ViewsOf(type, channel).Distinct())
            views[view].Add(line);
        newest = line;
        ChatOutput.Instance.Update_5101_LBL_ChatOut();
        // On desktops the strip shows only what players say. In battles, messages of the game would distract.
        if (GlobalConfig.Instance.IsMobile || channel != ChatChannel.DEFAULT)
            ChatOutput.Update_5103_WIN_ChatingOutputOneLine(true);
        if (channel == ChatChannel.GM && grade == UserGrade_Special)
            CSTextBoardManager.OnNoticeBoard(text);
    }

    /// <summary>Adds a message that comes from no player.</summary>
    public void ChatLog(string text) => Update_Chat(ChatType.NORMAL, ChatChannel.DEFAULT, text);

    /// <summary>The newest line in its channel's colour, shortened to the width of a label.</summary>
    public string GetOutLineText(PnxLabel label)
    {
        const string more = "...";
        var text = TypedText.Read(newest);
        var length = text.Length;
        while (length > 0 && WidthOf(text[..length] + (length < text.Length ? more : "")) > label.Rect.Width)
            length--;
        return newest[..(newest.IndexOf('}') + 1)] + TypedText.Quote(text[..length]) + (length < text.Length ? more : "");

        float WidthOf(string shown) => TextLayout.WidthOf(shown, label.Style.FontSize);
    }

    /// <summary>The channel for an id of the protocol.</summary>
    internal static ChatChannel ConverChatChannelToID(long id) => id switch
    {
        1000 => ChatChannel.WORLD,
        >= 1001 and <= 1003 => ChatChannel.NATION,
        >= 0 and <= 99 => ChatChannel.AREA,
        1004 => ChatChannel.GM,
        >= 10_000 and <= 999_999 => ChatChannel.DUNGEON,
        > 999_999 => ChatChannel.GUILD,
        CSPlayer.WhisperChannelID => ChatChannel.WHISPER,
        _ => ChatChannel.DEFAULT,
    };

    static IEnumerable<ChatType> ViewsOf(ChatType type, ChatChannel channel)
    {
        if (type == ChatType.SPECIAL || channel == ChatChannel.GM)
            return [ChatType.ALL, ChatType.NORMAL, ChatType.SYSTEM, ChatType.GUILD, ChatType.WHISPER];
        return (type, channel) switch
        {
            (ChatType.GUILD, ChatChannel.DEFAULT) => [ChatType.ALL, ChatType.GUILD, ChatType.SYSTEM],
            (ChatType.GUILD, _) => [ChatType.ALL, ChatType.GUILD, ChatType.NORMAL],
            (ChatType.ALL or ChatType.DEFAULT, _) => [ChatType.ALL],
            (_, ChatChannel.WHISPER) => [ChatType.ALL, type, ChatType.WHISPER, ChatType.GUILD],
            _ => [ChatType.ALL, type],
        };
    }

    /// <summary>Adds a message of the game. Errors of a whisper are shown among the whispers, and the refusal to talk so fast in all views.</summary>
    void ShowMessage(MessageLine line)
    {
        var (type, channel) = line.Id switch
        {
            "CHATLOG_NoExist_User" or "CHATLOG_NoConnect_User" => (ChatType.NORMAL, ChatChannel.WHISPER),
            "USERLOG_Chatting_Restraint" => (ChatType.SPECIAL, ChatChannel.DEFAULT),
            _ => (line.ToGuild ? ChatType.GUILD : ChatType.SYSTEM, ChatChannel.DEFAULT),
        };
        Update_Chat(type, channel, line.Text);
    }
}
