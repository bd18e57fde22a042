namespace Larkon.Client;

/// <summary>Marks a method that scripts can call by this name. It has no parameters.</summary>
public sealed class ScriptStepAttribute(string name) : HandlerAttribute(name)
{
    public override bool Gives(Type parameter) => false;
}
