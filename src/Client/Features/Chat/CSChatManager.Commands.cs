/*
 * Handles slash texts in two stages. While the player types, ChatInput asks
 * GetChatChannelShortuctKey for a channel and switches to it; the whisper shortcuts also set
 * WhisperUserName on the way. When a text that begins with a slash is submitted, RequestChat
 * passes it to Execute, which tries the commands open to everybody and hands the rest to
 * ExecuteForMaster if the player is a game master.
 */
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Commands that can be typed after a slash. Game masters have more of them.</summary>
public sealed partial class CSChatManager
{
    const int Block = 3900630;
    const int Unblock = 3900561;
    const int EffectToLookAt = 331;
    const int TextToLookAt = 5102955;

    /// <summary>The numbers of a game master's actions against a player whom he names.</summary>
    static readonly Dictionary<string, long> UserActions = new()
    {
        ["/useronline"] = 0, ["/setsummon"] = 1, ["/kickoffuser"] = 10, ["/unkickoffuser"] = 11, ["/banchat"] = 20, ["/unbanchat"] = 21,
    };

    /// <summary>The channel of a typed shortcut, such as "/G ", "/w name " or "/r ". The last two also choose who gets the whispers.</summary>
    /// <returns><see cref="ChatChannel.DEFAULT"/> if the text has no shortcut.</returns>
    public ChatChannel GetChatChannelShortuctKey(string text)
    {
        // The key counts only once a space follows it: "/g" gives DEFAULT, "/g " gives the key
        // "g". Text before the slash is allowed, so "hello/g " matches too.
        if (text.Split('/') is not [_, var typed, ..] || typed.Split(' ') is not [var key, _, ..] words)
            return ChatChannel.DEFAULT;
        foreach (var channel in ChannelLook.Spoken)
        {
            if (!ChannelLook.Of(channel).IsCalled(key))
                continue;
            // A whisper needs a space after the name as well, so that a half-typed name isn't
            // taken: "/w Bob" gives DEFAULT, "/w Bob " chooses Bob.
            return channel != ChatChannel.WHISPER ? channel : words is [_, { Length: > 0 } name, _, ..] ? WhisperTo(name) : ChatChannel.DEFAULT;
        }
        return ((string?[])["r", Text(3900538)]).Contains(key, StringComparer.OrdinalIgnoreCase) ? AnswerWhisper() : ChatChannel.DEFAULT;
    }

    /// <summary>Chooses the last player who has whispered to this one for the next whispers.</summary>
    /// <returns><see cref="ChatChannel.DEFAULT"/> if nobody has.</returns>
    public ChatChannel AnswerWhisper() => WhisperTo(ReplyWhisperUserName);

    ChatChannel WhisperTo(string? name)
    {
        if (string.IsNullOrEmpty(name) || !CSTextBoardManager.Instance.IsCharNonCompelete(name))
            return ChatChannel.DEFAULT;
        // Set before the caller switches channel, because ChatInput then stores this name with its
        // chosen channel. A refused name leaves the previous listener in place.
        WhisperUserName = CSUsersInfo.Instance.SpellingOf(name);
        return ChatChannel.WHISPER;
    }

    /// <summary>
    /// An unknown command of an ordinary player ends here without a message. RequestChat still
    /// returns true, so the field is emptied and nothing is said aloud.
    /// </summary>
    static void Execute(string text)
    {
        var words = text.Split(' ');
        var about = words.ElementAtOrDefault(1) ?? "";
        // Only the command ignores case; names and arguments keep theirs.
        words[0] = words[0].ToLowerInvariant();
        if (words[0] == "/ckeks" || words[0] == "/" + Text(Block)?.ToLowerInvariant())
            BlockUser(about);
        else if (words[0] == "/gowp" || words[0] == "/" + Text(Unblock)?.ToLowerInvariant())
            BlockList.RequestDeleteChatBanUI(about);
        else if (words[0] == "/makeeffect")
            BattleViewForDesign.Instance.MakeEffectLaunch(about.Length > 0 ? CSVStream.GetInt(about) : EffectToLookAt);
        else if (words[0] == "/maketxt")
            CSTextBoardManager.Instance.OnTextBoard(StringManager.Instance.MakeString(Text(TextToLookAt), [Game.Current.Random.Next(1_000, 99_999)]) ?? "");
        else if (Player.IsGM)
            ExecuteForMaster(words, about, text);
    }

    static void BlockUser(string name)
    {
        if (name.Length > 0)
            Server.RequestChatBan(name);
    }

    /// <summary>
    /// Expects the command in lower case. A command whose condition fails, such as "/gm" without a
    /// text, falls through to the default message.
    /// </summary>
    static void ExecuteForMaster(string[] words, string about, string text)
    {
        switch (words[0])
        {
            case "/gm" when about.Length > 0:
                // Cuts "/gm" from the whole text instead of joining words: "/gm Hi all" sends ":
                // Hi all".
                SendTo(Player.CurChatChannelID, $":{text[3..]}", isNotice: true);
                break;
            case "/essdup" when about.Length > 0:
                CSEventController.Instance.TestOverlapESS(about, words.ElementAtOrDefault(2) is { Length: > 0 } second ? second : about);
                break;
            case "/essdup":
                CSEventController.Instance.TestOverlapESS();
                break;
            case "/exception":
                CSClientErrorReporter.Instance.SendTestException();
                break;
            case "/blacklist":
                Tessel.Instance.getBlackList(50, 1);
                break;
            case "/ngword" when about.Length > 0:
                Tessel.Instance.getNGWord("keyValue", about);
                break;
            case "/lua" when about.Length > 0:
                // A name in the second word guarantees that the slice is valid; without arguments
                // it is empty. "/lua f 1 2" calls f with 1 and 2.
                Server.RequestCallLS(about, [.. words[2..].Select(word => (long)CSVStream.GetInt(word))]);
                break;
            case "/lua":
                MsgSystem.OnMsg("CHATLOG_Master_Calls");
                break;
            case var word when about.Length > 0 && UserActions.TryGetValue(word, out var action):
                // Joins all remaining words, so a name may contain spaces: "/banchat Big Bob"
                // sends "Big Bob" with 20.
                Server.RequestGMUserAction(string.Join(' ', words[1..]), action);
                break;
            default:
                MsgSystem.OnMsg("CHATLOG_Master_Commands");
                break;
        }
    }
}
