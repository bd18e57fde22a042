using System.Text.Json;

namespace Larkon.Client;

/// <summary>
/// The notices that run over the map now and then: one at a time, each in up to five parts, and the next one when their time comes
/// again. They lie on the patch server, and are fetched whenever the map scene begins.
/// </summary>
public sealed class CSNoticeManager : IAccountState
{
    const int Parts = 5;
    const string End = "-";

    static readonly long[] SaidInFeuds = [3901028, 3901029, 3901030, 3901042];

    /// <summary>Who comes back to the map later has missed them.</summary>
    const double NewsLastSeconds = 60;

    readonly Queue<(string Text, double Time)> news = [];
    List<string[]> notices = [];
    int notice;
    int part;

    public static CSNoticeManager Instance => Singleton<CSNoticeManager>.Instance;

    /// <summary>Whether it is time for a notice, or for the rest of one.</summary>
    public bool IsScrollNotice { get; set; } = true;

    /// <summary>What the help page says, and where there is more of it.</summary>
    public (string Notice, string Link) Help { get; private set; } = ("", "");

    /// <summary>Begins anew with the notices of a file. One that makes no sense leaves everything as it is.</summary>
    public void Set_Parsing_KXNotice(byte[] file) => Read(file, read =>
    {
        notices = [.. read.GetProperty("notices").EnumerateArray().Select(TextsOf)];
        (notice, part, IsScrollNotice) = (0, 0, true);
    });

    public void Set_Parsing_KXHelp(byte[] file) =>
        Read(file, read => Help = (read.GetProperty("Notice").GetString() ?? "", read.GetProperty("Link").GetString() ?? ""));

    static void Read(byte[] file, Action<JsonElement> take)
    {
        try
        {
            using var read = JsonDocument.Parse(file.AsMemory(file.AsSpan().StartsWith("\uFEFF"u8) ? 3 : 0));
            take(read.RootElement);
        }
        catch (Exception failure) when (failure is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Log.Warning($"The file of notices is broken: {failure.Message}");
        }
    }

    /// <summary>What the server has to tell now runs before all others.</summary>
    public void Announce(string text) => news.Enqueue((text, Game.Current.Time.Real));

    /// <summary>The next part of the present notice; none after its last one, until <see cref="IsScrollNotice"/> is set again.</summary>
    public string? GetString_ScrollNotice()
    {
        while (news.TryDequeue(out var first))
        {
            if (Game.Current.Time.Real < first.Time + NewsLastSeconds)
                return first.Text;
        }
        if (!IsScrollNotice || notices.Count == 0)
            return null;
        var text = notices[notice].ElementAtOrDefault(part);
        PlusScrollNoticeElementIndex();
        return text;
    }

    /// <summary>Passes over a part of the present notice. After its last one it is over.</summary>
    public void PlusScrollNoticeElementIndex()
    {
        if (notices.Count > 0 && ++part >= notices[notice].Length)
            PlusScrollNoticeIndex();
    }

    /// <summary>Ends the present notice. The next one waits for its time.</summary>
    public void PlusScrollNoticeIndex() => (notice, part, IsScrollNotice) = ((notice + 1) % Math.Max(1, notices.Count), 0, false);

    /// <summary>One of the things that are said where guilds have feuds.</summary>
    public string? GetString_ChaosNotice() => StringManager.Instance.GetString_KR(Game.Current.Random.GetItems(SaidInFeuds, 1)[0]);

    static string[] TextsOf(JsonElement notice) =>
        [.. Enumerable.Range(1, Parts).Select(number => notice.GetProperty($"notice_0{number}").ToString()).TakeWhile(text => text != End)];
}
