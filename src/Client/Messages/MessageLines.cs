namespace Larkon.Client;

/// <summary>A message that is no dialog.</summary>
/// <param name="ToGuild">It belongs among the guild's lines.</param>
/// <param name="Floats">It also floats over the scene for a moment.</param>
/// <param name="Runs">It also runs over the map.</param>
public sealed record MessageLine(string Id, string Text, bool ToGuild = false, bool Floats = false, bool Runs = false);

/// <summary>The messages that are lines of the chat. Whoever shows the chat listens; until then they are kept.</summary>
public sealed class MessageLines : IAccountState
{
    const int Most = 100;

    readonly Queue<MessageLine> kept = new();
    Action<MessageLine>? shown;

    public static MessageLines Instance => Singleton<MessageLines>.Instance;

    /// <summary>Hears every line, those from before first. They wait until whoever listens can be asked for what he has heard.</summary>
    public void Listen(Action<MessageLine> show)
    {
        shown += show;
        if (kept.Count > 0)
            Game.Current.AtEndOfStep(ShowKept);
    }

    void ShowKept()
    {
        while (kept.TryDequeue(out var line))
            shown?.Invoke(line);
    }

    internal void Add(MessageLine line)
    {
        if (line.Floats)
            CSTextBoardManager.Instance.OnTextBoardMessage(line.Text);
        if (line.Runs)
            CSWdgScrollText.Announce(line.Text);
        if (shown != null && kept.Count == 0)
        {
            shown(line);
            return;
        }
        kept.Enqueue(line);
        if (kept.Count > Most)
            kept.Dequeue();
    }
}
