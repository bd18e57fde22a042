namespace Larkon.Client;

/// <summary>
/// Marks a method as one that handles a key, so that a feature joins in without anybody naming it. The method is static, or it
/// belongs to a class with a static <c>Instance</c>. Several may handle one key; of those that answer there can be one only.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public abstract class HandlerAttribute(object key) : Attribute
{
    public object Key => key;

    /// <summary>Of several methods for one key the one with the lower number comes first.</summary>
    public int Order { get; init; }

    /// <summary>Whether a parameter of this type can be given to the method: numbers, flags and enumerations for most kinds.</summary>
    public virtual bool Gives(Type parameter) => IsNumber(parameter);

    /// <summary>Whether the method is asked for something. Most are told something, and what they answer interests nobody.</summary>
    public virtual bool IsQuestion => false;

    /// <summary>Whether the answer to a question may have this type.</summary>
    public virtual bool Wants(Type answer) => IsNumber(answer);

    protected static bool IsNumber(Type type) => type.IsPrimitive || type.IsEnum;
}
