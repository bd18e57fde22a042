using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>
/// Makes a method available to texts: FUN[name] in a template shows the number or text
/// that it returns. The method takes the key of the text, or the key's var and the key.
/// </summary>
public sealed class TextFunctionAttribute(string name) : HandlerAttribute(name)
{
    /// <summary>Whether a player has typed the returned text.</summary>
    public bool IsTyped { get; init; }

    public override bool Gives(Type parameter) => parameter == typeof(long);

    public override bool IsQuestion => true;

    public override bool Wants(Type answer) => answer == typeof(long) || answer == typeof(string);
}

/// <summary>The methods with a <see cref="TextFunctionAttribute"/>.</summary>
static class TextFunctions
{
    static readonly Lazy<HandlerTable<string, Func<TextKey, TemplateAnswer>>> Own = new(() =>
        new HandlerTable<string, Func<TextKey, TemplateAnswer>>("text function")
            .With<TextFunctionAttribute>(Handlers.OfClient, Bind));

    public static Func<TextKey, TemplateAnswer>? Find(string name) => Own.Value.Find(name);

    static Func<TextKey, TemplateAnswer> Bind(MethodInfo method)
    {
        var key = Expression.Parameter(typeof(TextKey));
        var last = method.GetParameters().Length - 1;
        Expression Argument(ParameterInfo parameter) =>
            Expression.Property(key, parameter.Position == last ? nameof(TextKey.Value) : nameof(TextKey.Var));

        if (method.ReturnType == typeof(long))
        {
            var number = Handlers.Bind<Func<TextKey, long>>(method, key, Argument);
            return about => TemplateAnswer.Of(number(about));
        }
        var text = Handlers.Bind<Func<TextKey, string?>>(method, key, Argument);
        var kind = method.GetCustomAttribute<TextFunctionAttribute>()!.IsTyped ? AnswerKind.TypedText : AnswerKind.Text;
        return about => TemplateAnswer.Of(text(about), kind);
    }
}
