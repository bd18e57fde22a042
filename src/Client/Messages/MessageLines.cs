namespace Larkon.Client;

/// <summary>A message that is shown as a line and not as a dialog.</summary>
/// <param name="ToGuild">Whether the line is also shown in the guild's chat.</param>
/// <param name="Floats">Whether the text also appears over the scene for a moment.</param>
/// <param name="Runs">Whether the text also scrolls over the map.</param>
public sealed record MessageLine(string Id, string Text, bool ToGuild = false, bool Floats = false, bool Runs = false);

/// <summary>The messages that are lines in the chat. They are kept until the chat listens.</summary>
public sealed class MessageLines : IAccountState
{
    const int Most = 100;

    readonly Queue<MessageLine> kept = new();
    Action<MessageLine>? shown;

    public static MessageLines Instance => Singleton<MessageLines>.Instance;

    /// <summary>Adds a listener. It first gets the lines that were kept, at the end of the step, when it is ready for them.</summary>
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
