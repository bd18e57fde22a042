using System.Reflection;

namespace Larkon.Engine;

/// <summary>How serious a message is. <see cref="Exception"/> is for failures that escaped a hook, a task or a handler.</summary>
public enum LogLevel { Normal, Warning, Error, Exception }

public readonly record struct LogEntry(LogLevel Level, string Text, string StackTrace);

/// <summary>
/// The program's log. Each message goes to the error stream and to the subscribers, on the thread that wrote
/// it. Each game has subscribers of its own, so that parallel tests do not get each other's messages.
/// </summary>
public static class Log
{
    sealed class Subscribers { public Action<LogEntry>? Written; }

    static readonly AsyncLocal<Subscribers?> Current = new();

    /// <summary>Messages below this level are not printed, but subscribers still get them.</summary>
    public static LogLevel Printed { get; set; } = LogLevel.Normal;

    /// <summary>Prints a message, to the error stream by default. A program that must not wait for its terminal replaces it.</summary>
    public static Action<string> Print { get; set; } = text => Console.Error.WriteLine(text);

    public static event Action<LogEntry>? Written
    {
        add => (Current.Value ??= new Subscribers()).Written += value;
        remove => (Current.Value ??= new Subscribers()).Written -= value;
    }

    /// <summary>Gives this thread, and the tasks that it starts from now on, a log without subscribers.</summary>
    public static void Begin() => Current.Value = new Subscribers();

    public static void Info(string text) => Write(LogLevel.Normal, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Logs an exception that nobody handled; <paramref name="where"/> names the hook or handler that failed.</summary>
    public static void Exception(Exception failure, string where)
    {
        // Reflection and static constructors wrap the real exception in one that says nothing about it.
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
