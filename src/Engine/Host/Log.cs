using System.Reflection;

namespace Larkon.Engine;

/// <summary>How serious a message is. <see cref="Exception"/> is for failures that escaped a hook, a task or a handler.</summary>
public enum LogLevel { Normal, Warning, Error, Exception }

public readonly record struct LogEntry(LogLevel Level, string Text, string StackTrace);

/// <summary>
/// The program's log. Every message goes to the error stream and to each subscriber, on the thread that wrote it.
/// Each game has a log of its own, so that games of parallel tests do not hear each other.
/// </summary>
public static class Log
{
    sealed class Book { public Action<LogEntry>? Written; }

    static readonly AsyncLocal<Book?> Current = new();

    /// <summary>Messages below this level are not printed; subscribers hear them all the same.</summary>
    public static LogLevel Printed { get; set; } = LogLevel.Normal;

    /// <summary>Writes to the error stream. A program that mustn't wait for its terminal has a way of its own.</summary>
    public static Action<string> Print { get; set; } = text => Console.Error.WriteLine(text);

    public static event Action<LogEntry>? Written
    {
        add => (Current.Value ??= new Book()).Written += value;
        remove => (Current.Value ??= new Book()).Written -= value;
    }

    /// <summary>Gives the work that starts from here a log without subscribers.</summary>
    public static void Begin() => Current.Value = new Book();

    public static void Info(string text) => Write(LogLevel.Normal, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Reports a failure that nobody handled; <paramref name="where"/> names the hook or handler that it cost.</summary>
    public static void Exception(Exception failure, string where)
    {
        // What is made or called by its type wraps the failure, and says nothing about it.
        while (failure is TargetInvocationException or TypeInitializationException && failure.InnerException is { } cause)
            failure = cause;
        Write(LogLevel.Exception, $"{where}: {failure.GetType().Name}: {failure.Message}", failure.StackTrace ?? "");
    }

    static void Write(LogLevel level, string text, string stackTrace = "")
    {
        if (level >= Printed)
            Print(stackTrace.Length == 0 ? $"{level}: {text}" : $"{level}: {text}\n{stackTrace}");
        Current.Value?.Written?.Invoke(new LogEntry(level, text, stackTrace));
    }
}
