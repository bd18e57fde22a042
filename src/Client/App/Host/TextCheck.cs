using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>A text that the player typed, and whether the platform lets others read it.</summary>
public sealed record CheckedText(bool IsValid, string Text);

/// <summary>Goes on with a text that the platform has judged. The method takes the <see cref="CheckedText"/>.</summary>
/// <param name="keyValue">What the check was asked for: mostly the button that was pressed.</param>
public sealed class OnNGWordAttribute(string keyValue) : HandlerAttribute(keyValue)
{
    /// <summary>The method itself tells the player that a text was refused.</summary>
    public bool TellsRefusal { get; init; }

    /// <summary>It is talk, not a name: where the game itself reads it, bad words are masked.</summary>
    public bool IsTalk { get; init; }

    public override bool Gives(Type parameter) => parameter == typeof(CheckedText);
}

/// <summary>What waits for a verdict.</summary>
sealed record TextCheck(Action<CheckedText> Run, bool TellsRefusal, bool IsTalk)
{
    static readonly Lazy<HandlerTable<string, TextCheck>> All = new(() =>
        new HandlerTable<string, TextCheck>("checked text")
            .With<OnNGWordAttribute>(Handlers.In(typeof(TextCheck).Assembly), Bind, Join));

    public static TextCheck? Find(string keyValue) => All.Value.Find(keyValue);

    static TextCheck Join(TextCheck first, TextCheck second) =>
        new(Handlers.Join(first.Run, second.Run), first.TellsRefusal || second.TellsRefusal, first.IsTalk || second.IsTalk);

    static TextCheck Bind(MethodInfo method)
    {
        var text = Expression.Parameter(typeof(CheckedText));
        var asked = method.GetCustomAttribute<OnNGWordAttribute>()!;
        return new TextCheck(Handlers.Bind<Action<CheckedText>>(method, text, _ => text), asked.TellsRefusal, asked.IsTalk);
    }
}
