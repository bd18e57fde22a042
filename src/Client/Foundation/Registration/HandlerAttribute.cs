namespace Larkon.Client;

/// <summary>
/// Marks a method as the one that handles a key, so that a feature joins in without anybody naming it. The method is static, or
/// it belongs to a class with a static <c>Instance</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public abstract class HandlerAttribute(object key) : Attribute
{
    public object Key => key;
}
