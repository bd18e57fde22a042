using System.Linq.Expressions;
using System.Reflection;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The pressed button: the one that agrees to a question, the only one of a message, or the one that cancels.</summary>
public enum MSGButtonClickType { Select, Confirm, Cancel }

/// <summary>The player's answer to a dialog. The window closes right after it has been handled.</summary>
public sealed record DialogAnswer(string Message, MSGButtonClickType Clicked, PnxWindow Window)
{
    public bool IsYes => Clicked != MSGButtonClickType.Cancel;

    /// <summary>The numbers that the question is about; without any, the key of the window.</summary>
    public long[] About { get; } = Window.Param.Param is { Length: > 0 } about ? [.. about.OfType<long>()] : [Window.VarKeyValue];

    /// <summary>Whether the player pressed the cancel button. Closing the question with Escape doesn't count.</summary>
    public bool IsNo { get; } = Clicked == MSGButtonClickType.Cancel && !GUIManager.Instance.HasKeyAnswered;
}

/// <summary>
/// Marks a method that handles the answer to a message's dialog. Its numbers are those that were given to <see cref="MsgSystem.Ask"/>.
/// If its first parameter is the <see cref="DialogAnswer"/>, it is called for each button, otherwise only if the player agrees.
/// </summary>
public sealed class DialogAnswerAttribute(string message) : HandlerAttribute(message)
{
    public override bool Gives(Type parameter) => parameter == typeof(DialogAnswer) || parameter == typeof(long[]) || IsNumber(parameter);
}

/// <summary>Marks a method that is called when a message is raised, however it is shown. It takes the message's numbers.</summary>
public sealed class OnRaisedAttribute(string message) : HandlerAttribute(message);

/// <summary>All methods that handle messages.</summary>
static class MessageHandlers
{
    public static readonly HandlerTable<string, Action<DialogAnswer>> Answers =
        new HandlerTable<string, Action<DialogAnswer>>("dialog answer")
            .With<DialogAnswerAttribute>(Handlers.OfClient, BindAnswer);

    public static readonly HandlerTable<string, Action<long[]>> Raised =
        new HandlerTable<string, Action<long[]>>("raised message")
            .With<OnRaisedAttribute>(Handlers.OfClient, BindRaised);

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
