using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>
/// Offers a method to the texts: FUN[name] in a template shows what it returns, a number or a text. The method takes what the
/// text is about, <c>long key</c>; of two numbers the first is the var that says what kind of thing that is.
/// </summary>
public sealed class TextFunctionAttribute(string name) : HandlerAttribute(name)
{
    /// <summary>The text is one that a player typed.</summary>
    public bool IsTyped { get; init; }

    public override bool Gives(Type parameter) => parameter == typeof(long);

    public override bool IsQuestion => true;

    public override bool Wants(Type answer) => answer == typeof(long) || answer == typeof(string);
}

/// <summary>The methods that features offer to the texts.</summary>
static class TextFunctions
{
    static readonly Lazy<HandlerTable<string, Func<TextKey, TemplateAnswer>>> Own = new(() =>
        new HandlerTable<string, Func<TextKey, TemplateAnswer>>("text function")
            .With<TextFunctionAttribute>(Handlers.In(typeof(TextFunctions).Assembly), Bind));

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
