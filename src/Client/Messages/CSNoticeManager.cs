using System.Text.Json;

namespace Larkon.Client;

/// <summary>
/// The notices that scroll over the map at times. Each has up to five parts, and the next notice
/// waits until it is due. They are downloaded from the patch server each time the map scene begins.
/// </summary>
public sealed class CSNoticeManager : IAccountState
{
    const int Parts = 5;
    const string End = "-";

    static readonly long[] FeudTexts = [3901028, 3901029, 3901030, 3901042];

    /// <summary>Seconds after which a message that could not be shown is dropped.</summary>
    const double NewsSeconds = 60;

    readonly Queue<(string Text, double Time)> news = [];
    List<string[]> notices = [];
    int notice;
    int part;

    public static CSNoticeManager Instance => Singleton<CSNoticeManager>.Instance;

    /// <summary>Whether a notice is due, or has parts left.</summary>
    public bool IsScrollNotice { get; set; } = true;

    /// <summary>The text of the help page, and a link to more.</summary>
    public (string Notice, string Link) Help { get; private set; } = ("", "");

    /// <summary>Reads the notices from a file and starts with the first. An invalid file changes nothing.</summary>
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

    /// <summary>Adds a message that is shown before all notices.</summary>
    public void Announce(string text) => news.Enqueue((text, Game.Current.Time.Real));

    /// <summary>The next message or part of a notice. Null after a notice's last part, until <see cref="IsScrollNotice"/> is set again.</summary>
    public string? GetString_ScrollNotice()
    {
        while (news.TryDequeue(out var first))
        {
            if (Game.Current.Time.Real < first.Time + NewsSeconds)
                return first.Text;
        }
        if (!IsScrollNotice || notices.Count == 0)
            return null;
        var text = notices[notice].ElementAtOrDefault(part);
        PlusScrollNoticeElementIndex();
        return text;
    }

    /// <summary>Skips a part of the present notice. After the last one, the notice ends.</summary>
    public void PlusScrollNoticeElementIndex()
    {
        if (notices.Count > 0 && ++part >= notices[notice].Length)
            PlusScrollNoticeIndex();
    }

    /// <summary>Ends the present notice. The next one waits until it is due.</summary>
    public void PlusScrollNoticeIndex() => (notice, part, IsScrollNotice) = ((notice + 1) % Math.Max(1, notices.Count), 0, false);

    /// <summary>A random text for the map of feuds.</summary>
    public string? GetString_ChaosNotice() => StringManager.Instance.GetString_KR(Game.Current.Random.GetItems(FeudTexts, 1)[0]);

    static string[] TextsOf(JsonElement notice) =>
        [.. Enumerable.Range(1, Parts).Select(number => notice.GetProperty($"notice_0{number}").ToString()).TakeWhile(text => text != End)];
}
