namespace Larkon.Client;

/// <summary>Further controls that a method of the window manager serves, besides the one in its own name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ServesAttribute(params string[] controls) : Attribute
{
    public string[] Controls { get; } = controls;
}
