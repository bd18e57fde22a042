using System.Linq.Expressions;
using System.Reflection;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Which button of a dialog was pressed: the deed of a question, the one button of a message, or the way back.</summary>
public enum MSGButtonClickType { Select, Confirm, Cancel }

/// <summary>What the player has answered, and the dialog with its parameters, which closes right afterwards.</summary>
public sealed record DialogAnswer(string Message, MSGButtonClickType Clicked, PnxWindow Window)
{
    public bool IsYes => Clicked != MSGButtonClickType.Cancel;

    /// <summary>What the question was asked about. The realm names one thing.</summary>
    public long[] About { get; } = Window.Param.Param is { Length: > 0 } about ? [.. about.OfType<long>()] : [Window.VarKeyValue];

    /// <summary>The player has chosen the other way. Whoever leaves a question with Escape has chosen none.</summary>
    public bool IsNo { get; } = Clicked == MSGButtonClickType.Cancel && !GUIManager.Instance.HasKeyAnswered;
}

/// <summary>
/// The answer to a message's dialog. The method's numbers are those that the question was asked about (<see cref="MsgSystem.Ask"/>), whatever any
/// window shows by now. One that also takes the <see cref="DialogAnswer"/>, before them, hears every button; others hear only the deed.
/// </summary>
public sealed class DialogAnswerAttribute(string message) : HandlerAttribute(message)
{
    public override bool Gives(Type parameter) => parameter == typeof(DialogAnswer) || parameter == typeof(long[]) || IsNumber(parameter);
}

/// <summary>Runs whenever a message is raised, however it is shown. The method takes the message's numbers.</summary>
public sealed class OnRaisedAttribute(string message) : HandlerAttribute(message);

/// <summary>The methods that belong to messages.</summary>
static class MessageHandlers
{
    public static readonly HandlerTable<string, Action<DialogAnswer>> Answers =
        new HandlerTable<string, Action<DialogAnswer>>("dialog answer")
            .With<DialogAnswerAttribute>(Handlers.In(typeof(MessageHandlers).Assembly), BindAnswer);

    public static readonly HandlerTable<string, Action<long[]>> Raised =
        new HandlerTable<string, Action<long[]>>("raised message")
            .With<OnRaisedAttribute>(Handlers.In(typeof(MessageHandlers).Assembly), BindRaised);

    static Action<DialogAnswer> BindAnswer(MethodInfo method)
    {
        var answer = Expression.Parameter(typeof(DialogAnswer));
        var about = Expression.Property(answer, nameof(DialogAnswer.About));
        var hearsAll = method.GetParameters() is [{ ParameterType: var first }, ..] && first == typeof(DialogAnswer);
        var handler = Handlers.Bind<Action<DialogAnswer>>(method, answer, parameter =>
            parameter.ParameterType == answer.Type ? answer
            : parameter.ParameterType == about.Type ? about
            : Handlers.Convert(Expression.ArrayIndex(about, Expression.Constant(parameter.Position - (hearsAll ? 1 : 0))), parameter.ParameterType));
        return hearsAll ? handler : given =>
        {
            if (given.IsYes)
                handler(given);
        };
    }

    static Action<long[]> BindRaised(MethodInfo method)
    {
        var numbers = Expression.Parameter(typeof(long[]));
        return Handlers.Bind<Action<long[]>>(method, numbers, parameter =>
            Handlers.Convert(Expression.Call(typeof(MessageHandlers), nameof(NumberAt), null, numbers, Expression.Constant(parameter.Position)),
                parameter.ParameterType));
    }

    static long NumberAt(long[] numbers, int index) => index < numbers.Length ? numbers[index] : 0;
}
