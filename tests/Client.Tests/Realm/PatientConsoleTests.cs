/*
 * Checks that PatientConsole lets its callers go on while the terminal is blocked, and that lines
 * beyond the first 10,000 are replaced by a note.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

public sealed class PatientConsoleTests
{
    [Theory]
    [InlineData(1000, 1000)]
    [InlineData(20_000, 10_000)]
    public void A_held_console_holds_nobody(int lines, int written)
    {
        var terminal = new HeldTerminal();
        using (var console = new PatientConsole(terminal, terminal))
        {
            for (var i = 0; i < lines; i++)
                console.Write($"{i}");
            // The terminal is released after the loop. If Write waited for it, the loop would
            // never end.
            terminal.LetGo.Set();
        }
        // Disposing the console has to wait until the kept lines are written, since they are read
        // right after it.
        Assert.Equal(Enumerable.Range(0, written).Select(i => $"{i}"), terminal.Lines.Take(written));
        Assert.Equal(lines > written, terminal.Lines[^1].Contains("missing"));
    }

    /// <summary>A terminal that blocks until it is released, like one in which somebody selects text.</summary>
    sealed class HeldTerminal : StringWriter
    {
        public ManualResetEventSlim LetGo { get; } = new();

        public List<string> Lines { get; } = [];

        public override void WriteLine(string? value)
        {
            LetGo.Wait();
            Lines.Add(value!);
        }
    }
}
