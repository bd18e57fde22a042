namespace Larkon.Client;

/// <summary>
/// Handles a command. The method's parameters are the command's own, in their order: numbers, flags or enumerations. When the
/// server has not sent one of them, the method is not called.
/// </summary>
public sealed class OnCommandAttribute(int commandID) : HandlerAttribute(commandID);

/// <summary>Handles a command with a text. The method takes the <see cref="Packet"/>.</summary>
public sealed class OnTextAttribute(int commandID) : HandlerAttribute(commandID)
{
    public override bool Gives(Type parameter) => parameter == typeof(Packet);
}

/// <summary>Handles a command with a body of bytes. The method takes the <see cref="Packet"/>.</summary>
public sealed class OnBinaryAttribute(int commandID) : HandlerAttribute(commandID)
{
    public override bool Gives(Type parameter) => parameter == typeof(Packet);
}

/// <summary>Handles a serialized command. The method takes the numbers at the start of its body, or the <see cref="Packet"/>.</summary>
public sealed class OnSerializedAttribute(int commandID) : HandlerAttribute(commandID)
{
    public override bool Gives(Type parameter) => parameter == typeof(Packet) || IsNumber(parameter);
}

/// <summary>Handles the records of a category. The method takes a <see cref="CategoryRecord"/>.</summary>
public sealed class OnRecordAttribute(long category) : HandlerAttribute(category)
{
    public override bool Gives(Type parameter) => parameter == typeof(CategoryRecord);
}

/// <summary>Runs when the connections have reached something. The method takes nothing.</summary>
public sealed class OnConnectionAttribute(ConnectionStep step) : HandlerAttribute(step)
{
    public override bool Gives(Type parameter) => false;
}

/// <summary>
/// Runs when a delayed call of this name is due. The method's parameters are the arguments of the same names, whatever their
/// case and underscores; one that was not given is -1, false or null. A parameter of the table's own type gets what is left.
/// </summary>
public sealed class DelayedCallAttribute(string name) : HandlerAttribute(name)
{
    public override bool Gives(Type parameter) =>
        IsNumber(parameter) || parameter == typeof(string) || parameter == typeof(Dictionary<string, object?>);
}
