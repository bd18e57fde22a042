namespace Larkon.Client;

/// <summary>
/// Marks a method that handles a key. The method is static, or its class has a static
/// <c>Instance</c>. A key can have several methods, but only one that returns an answer.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public abstract class HandlerAttribute(object key) : Attribute
{
    public object Key => key;

    /// <summary>If a key has several methods, those with a lower number run first.</summary>
    public int Order { get; init; }

    /// <summary>Whether the method may have a parameter of this type. Most handlers get numbers, flags and enumerations.</summary>
    public virtual bool Gives(Type parameter) => IsNumber(parameter);

    /// <summary>Whether the returned value is used. For most handlers it is ignored.</summary>
    public virtual bool IsQuestion => false;

    /// <summary>Whether the method may return this type if the returned value is used.</summary>
    public virtual bool Wants(Type answer) => IsNumber(answer);

    protected static bool IsNumber(Type type) => type.IsPrimitive || type.IsEnum;
}
