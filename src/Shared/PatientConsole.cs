using System.Collections.Concurrent;

namespace Larkon.Shared;

/// <summary>
/// Writes to the console on a thread of its own. A terminal can hold whoever writes to it, as Windows does while somebody selects text there;
/// the program goes on meanwhile, and its lines wait here in their order. All are written when this has been disposed.
/// </summary>
/// <remarks>It isn't set as <see cref="Console.Out"/>: .NET locks that one for as long as a terminal takes nothing.</remarks>
public sealed class PatientConsole : IDisposable
{
    /// <summary>So many lines can wait.</summary>
    const int Most = 10_000;

    readonly TextWriter output;
    readonly TextWriter errors;
    readonly BlockingCollection<(TextWriter Console, string Line)> waiting = [];
    readonly Thread thread;
    bool isFull;

    public PatientConsole() : this(Console.Out, Console.Error) { }

    public PatientConsole(TextWriter output, TextWriter errors)
    {
        (this.output, this.errors) = (output, errors);
        thread = new Thread(WriteAll) { Name = "Console", IsBackground = true };
        thread.Start();
    }

    public void Write(string line) => Add(output, line);

    public void WriteError(string line) => Add(errors, line);

    public void Dispose()
    {
        lock (waiting)
            waiting.CompleteAdding();
        thread.Join();
    }

    void Add(TextWriter console, string line)
    {
        lock (waiting)
        {
            if (waiting.IsAddingCompleted)
                return;
            var wasFull = isFull;
            isFull = waiting.Count >= Most;
            if (!isFull)
                waiting.Add((console, line));
            else if (!wasFull)
                waiting.Add((console, "Lines are missing here: the console was held for too long."));
        }
    }

    void WriteAll()
    {
        foreach (var (console, line) in waiting.GetConsumingEnumerable())
        {
            try
            {
                console.WriteLine(line);
            }
            catch (IOException)
            {
                // The terminal has been closed. The program doesn't need one.
            }
        }
    }
}
