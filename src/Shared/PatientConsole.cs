using System.Collections.Concurrent;

namespace Larkon.Shared;

/// <summary>
/// Writes to the console on a separate thread. A terminal can block its writers, as on Windows while text is selected, and the program must not
/// wait for it. <see cref="Dispose"/> waits until all lines are written.
/// </summary>
/// <remarks>Not used as <see cref="Console.Out"/>, because .NET locks that for as long as the terminal blocks.</remarks>
public sealed class PatientConsole : IDisposable
{
    /// <summary>The number of lines that can wait. Further ones are dropped.</summary>
    const int MaxWaiting = 10_000;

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
            isFull = waiting.Count >= MaxWaiting;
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
                // The terminal was closed.
            }
        }
    }
}
