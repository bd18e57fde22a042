namespace Larkon.Client;

/// <summary>
/// Marks a method that handles a command. Its parameters are those of the command, in order:
/// numbers, flags or enumerations. If the server hasn't sent all of them, the method isn't called.
/// </summary>
public sealed class OnCommandAttribute(int commandID) : HandlerAttribute(commandID);

/// <summary>Marks a method that handles a command with a text. It takes the <see cref="Packet"/>.</summary>
public sealed class OnTextAttribute(int commandID) : HandlerAttribute(commandID)
{
    public override bool Gives(Type parameter) => parameter == typeof(Packet);
}

/// <summary>Marks a method that handles a command with binary data. It takes the <see cref="Packet"/>.</summary>
public sealed class OnBinaryAttribute(int commandID) : HandlerAttribute(commandID)
{
    public override bool Gives(Type parameter) => parameter == typeof(Packet);
}

/// <summary>Marks a method that handles a serialized command. It takes the first numbers of the body, or the <see cref="Packet"/>.</summary>
public sealed class OnSerializedAttribute(int commandID) : HandlerAttribute(commandID)
{
    public override bool Gives(Type parameter) => parameter == typeof(Packet) || IsNumber(parameter);
}

/// <summary>Marks a method that handles the records of a category. It takes a <see cref="CategoryRecord"/>.</summary>
public sealed class OnRecordAttribute(long category) : HandlerAttribute(category)
{
    public override bool Gives(Type parameter) => parameter == typeof(CategoryRecord);
}

/// <summary>Marks a method that is called at a step of the connections. It has no parameters.</summary>
public sealed class OnConnectionAttribute(ConnectionStep step) : HandlerAttribute(step)
{
    public override bool Gives(Type parameter) => false;
}

/// <summary>
/// Marks a method that is called by delayed calls of this name. Its parameters get the arguments with the same names,
/// ignoring case and underscores. A missing one is -1, false or null. A dictionary as a parameter gets all that are left.
/// </summary>
public sealed class DelayedCallAttribute(string name) : HandlerAttribute(name)
{
    public override bool Gives(Type parameter) =>
        IsNumber(parameter) || parameter == typeof(string) || parameter == typeof(Dictionary<string, object?>);
}
