using System.Text.Json;

namespace Larkon.Client;

/// <summary>
/// The platform of the Tessel edition, which the game reaches through its web page. It checks all texts that other players can
/// read, and has the player's list of blocked people. Without the page the game checks the texts itself, and nobody is blocked.
/// </summary>
public sealed class Tessel : IAccountState
{
    /// <summary>Seconds after which a text without an answer is given up, so that the next one can be checked.</summary>
    const double AnswerLimit = 10;

    const int BlackListPage = 50;

    readonly Dictionary<string, (string Text, double Due)> pending = [];

    public static Tessel Instance => Singleton<Tessel>.Instance;

    /// <summary>Asks whether a text may be used. Until the answer arrives, other texts with the same key are ignored.</summary>
    public void getNGWord(string keyValue, string chat)
    {
        if (HostBridges.Instance.Page is not { } page)
        {
            var check = TextCheck.Find(keyValue);
            Finish(check, Judge(chat, check?.IsTalk == true));
            return;
        }
        var now = Game.Current.Time.Real;
        if (!pending.TryGetValue(keyValue, out var asked) || now >= asked.Due)
            pending[keyValue] = (chat, now + AnswerLimit);
        page.Call("getNGWord", keyValue, chat);
    }

    /// <summary>The page's answer to <see cref="getNGWord"/>.</summary>
    public void OnNGWord(string json)
    {
        if (Read<Verdict>(json) is not { keyValue: { } key } verdict || !pending.Remove(key, out var asked))
            return;
        Finish(TextCheck.Find(key), new CheckedText(verdict.valid, asked.Text));
    }

    /// <summary>Checks a text with the list of forbidden words that the other editions use.</summary>
    static CheckedText Judge(string text, bool isTalk) => isTalk
        ? new CheckedText(true, CSBanString.Instance.GetFiltedContainingBanChatField(text))
        : new CheckedText(CSTextBoardManager.Instance.IsCheckUseingkOfString(text, maxBlanks: 1), text);

    static void Finish(TextCheck? check, CheckedText text)
    {
        check?.Run(text);
        if (!text.IsValid && check?.TellsRefusal != true)
            MsgSystem.OnMsg("GDSYS_INPUT_WARNING");
    }

    /// <summary>Requests a part of the list of blocked people.</summary>
    /// <param name="startIndex">Counted from 1.</param>
    public void getBlackList(int totalCount, int startIndex) => HostBridges.Instance.Page?.Call("getBlackList", totalCount, startIndex);

    /// <summary>Blocks the people on the list in the game, too. If this part is full, requests the next one.</summary>
    public void OnBlackList(string json)
    {
        if (Read<BlackList>(json) is not { } list)
            return;
        foreach (var member in list.entry ?? [])
            RequestBAnPublicID(CSVStream.GetInt(member.targetId is { } id ? id[(id.IndexOf(':') + 1)..] : ""));
        if (list.entry?.Length >= BlackListPage)
            getBlackList(BlackListPage, list.startIndex + BlackListPage);
    }

    [OnMapBegun(5)]
    void GetBlackList()
    {
        if (GlobalConfig.Instance.IsTessel)
            getBlackList(BlackListPage, 1);
    }

    static void RequestBAnPublicID(long member) =>
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_ADD_BANPUBID_PAR1, member);

    static T? Read<T>(string json) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json);
        }
        catch (JsonException failure)
        {
            Log.Warning($"The page around the game has sent something that makes no sense: {failure.Message}");
            return null;
        }
    }

    sealed record Verdict(bool valid, string? keyValue);

    sealed record BlackList(int startIndex, Blocked[]? entry);

    sealed record Blocked(string? targetId);
}
