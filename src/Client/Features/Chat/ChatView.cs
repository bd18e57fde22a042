/*
 * Joins the queued lines only when Text is first read after a change.
 */
namespace Larkon.Client;

/// <summary>The newest lines of one view of the chat.</summary>
sealed class ChatView
{
    const int MaxLine = 41;

    readonly Queue<string> lines = new();
    string? text;

    public string Text => text ??= string.Join('\n', lines);

    public void Add(string line)
    {
        // A 42nd line pushes out the oldest, so 41 remain.
        if (lines.Count == MaxLine)
            lines.Dequeue();
        lines.Enqueue(line);
        text = null;
    }

    public void Clear()
    {
        lines.Clear();
        text = null;
    }
}
