namespace Larkon.Client;

/// <summary>A deed that scripts can name besides talking. The method takes nothing.</summary>
public sealed class ScriptStepAttribute(string name) : HandlerAttribute(name)
{
    public override bool Gives(Type parameter) => false;
}
