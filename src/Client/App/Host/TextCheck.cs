using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>A text typed by the player, and whether the platform allows it.</summary>
public sealed record CheckedText(bool IsValid, string Text);

/// <summary>Marks the method that continues with a checked text. It takes the <see cref="CheckedText"/>.</summary>
/// <param name="keyValue">What was checked, usually the name of the pressed button.</param>
public sealed class OnNGWordAttribute(string keyValue) : HandlerAttribute(keyValue)
{
    /// <summary>Whether the method itself tells the player that the text was refused.</summary>
    public bool TellsRefusal { get; init; }

    /// <summary>Whether the text is a message and not a name. If the game checks it, forbidden words are only masked.</summary>
    public bool IsTalk { get; init; }

    public override bool Gives(Type parameter) => parameter == typeof(CheckedText);
}

/// <summary>The method that continues with a checked text, and its settings.</summary>
sealed record TextCheck(Action<CheckedText> Run, bool TellsRefusal, bool IsTalk)
{
    static readonly Lazy<HandlerTable<string, TextCheck>> All = new(() =>
        new HandlerTable<string, TextCheck>("checked text")
            .With<OnNGWordAttribute>(Handlers.OfClient, Bind, Join));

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
