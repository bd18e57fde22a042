using System.Text;

namespace Larkon.Client;

/// <summary>
/// Reports errors on players' machines to the game server. Uncaught ones are taken from the log, caught ones come
/// through <see cref="ReportAndLog(string)"/>. Each is reported once, and only a limited number in a run of the program.
/// </summary>
public sealed class CSClientErrorReporter
{
    const long DBGPKT_TYPE_CLIENT_EXCEPTION = 90001;
    const int MAX_PER_PROCESS = 20;
    const int MAX_REPORT_PER_PROCESS = 12;
    const int MAX_MSG_LEN = 3800;
    const string FILL_MARK = "FILL_TO_MAX";

    enum Kind { Exception = 1, Report = 2, Test = 9 }

    readonly record struct Entry(int Hash, Kind Kind, string Body);

    readonly Lock gate = new();
    readonly HashSet<int> sentHashes = [];
    readonly Queue<Entry> pending = [];
    int reportCount;

    public CSClientErrorReporter() => Log.Written += entry =>
    {
        if (entry.Level == LogLevel.Exception)
            Enqueue(Kind.Exception, $"{entry.Text}\n{entry.StackTrace}", $"{entry.Text}\n{entry.StackTrace}");
    };

    public static CSClientErrorReporter Instance => Singleton<CSClientErrorReporter>.Instance;

    /// <summary>Logs a caught error and reports it to the server.</summary>
    public void ReportAndLog(string msg) => ReportAndLog(msg, msg);

    /// <summary>Logs and reports an error whose message has changing values. All messages with the same key count as one error.</summary>
    public void ReportAndLog(string dedupKey, string msg)
    {
        Log.Error(msg);
        Enqueue(Kind.Report, dedupKey, msg);
    }

    /// <summary>Reports something rare that is no error, but helps to understand later ones.</summary>
    public void Report(string dedupKey, string msg)
    {
        Log.Info(msg);
        Enqueue(Kind.Report, dedupKey, msg);
    }

    /// <summary>Sends a report of the maximum length, for tests by game masters.</summary>
    public void SendTestException()
    {
        lock (gate)
            pending.Enqueue(new Entry(0, Kind.Test, FILL_MARK));
    }

    /// <summary>Sends the waiting reports as soon as the game server is connected.</summary>
    internal void Flush(CSGameConnector connection)
    {
        while (connection.IsConnected && TryTake(out var entry))
        {
            var prefix = ToAscii($"{Version}|{Platform}|{Device}|{(int)entry.Kind}|");
            var (hash, body) = (entry.Hash, entry.Body);
            if (entry.Kind == Kind.Test)
            {
                body = MakeFiller(MAX_MSG_LEN - prefix.Length);
                hash = Fnv1a(body);
            }
            var line = prefix + ToAscii(body);
            connection.SendDebugPacket(DBGPKT_TYPE_CLIENT_EXCEPTION, hash, line[..Math.Min(line.Length, MAX_MSG_LEN)]);
        }
    }

    internal static int Fnv1a(string text)
    {
        var hash = 2166136261;
        foreach (var unit in text)
            hash = unchecked((hash ^ unit) * 16777619);
        return unchecked((int)hash);
    }

    /// <summary>A text of this length. Its end mark shows whether it was received completely.</summary>
    internal static string MakeFiller(int length)
    {
        const string end = "<<<END>>>";
        if (length <= end.Length)
            return end[..Math.Max(length, 0)];
        var text = new StringBuilder("GM TEST /exception - max size payload. ");
        while (text.Length < length - end.Length)
            text.Append($"[{text.Length:D4}]0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ");
        text.Length = length - end.Length;
        return text.Append(end).ToString();
    }

    static string ToAscii(string text) =>
        string.Create(text.Length, text, static (ascii, text) =>
        {
            for (var i = 0; i < text.Length; i++)
                ascii[i] = text[i] is '\n' or (>= ' ' and <= '~') ? text[i] : '?';
        });

    static string Version => $"{GlobalConfig.Instance.ExeVer}.{GlobalConfig.Instance.SubExeVer}";

    static string Platform => $"{GlobalConfig.Instance.Platform}/{8 * IntPtr.Size}";

    static string Device
    {
        get
        {
            var device = Game.Current.Host.Device;
            var text = $"{device.Model} {device.System}";
            return text[..Math.Min(text.Length, 128)];
        }
    }

    void Enqueue(Kind kind, string dedupKey, string body)
    {
        var hash = Fnv1a(dedupKey);
        lock (gate)
        {
            if (sentHashes.Count >= MAX_PER_PROCESS || (kind == Kind.Report && reportCount >= MAX_REPORT_PER_PROCESS) || !sentHashes.Add(hash))
                return;
            if (kind == Kind.Report)
                reportCount++;
            pending.Enqueue(new Entry(hash, kind, body));
        }
    }

    bool TryTake(out Entry entry)
    {
        lock (gate)
            return pending.TryDequeue(out entry);
    }
}
