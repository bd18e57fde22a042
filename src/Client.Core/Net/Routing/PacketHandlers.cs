/*
 * Sorts the marked methods into tables by their attribute, where PacketRouter looks them up by
 * command, record category or connection step. The methods take their input in one of three ways:
 * as numbers from an array that the caller fills, as the whole packet or record, or as numbers
 * read here from the packet's body. The client's own set is built once, on first use, and is
 * shared by Prepare and the router.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Larkon.Client;

/// <summary>The method for a command, and the number of its parameters.</summary>
public sealed record CommandHandler(int Parameters, Action<long[]> Run)
{
    /// <summary>
    /// The larger count applies to both methods. If one takes 1 number and the other 3, the router
    /// must find 3 values, or neither method runs.
    /// </summary>
    public static CommandHandler Join(CommandHandler first, CommandHandler second) =>
        new(Math.Max(first.Parameters, second.Parameters), Handlers.Join(first.Run, second.Run));
}

public delegate void PacketHandler(Packet packet);

public delegate void RecordHandler(CategoryRecord record);

/// <summary>All methods that handle packets, by command, record or step.</summary>
public sealed class PacketHandlers
{
    /// <summary>
    /// Lazy lets one thread build the set while others wait, so a packet may arrive while Prepare
    /// is still running.
    /// </summary>
    static readonly Lazy<PacketHandlers> Own = new(() => new PacketHandlers(Handlers.OfClient));

    public PacketHandlers(List<(HandlerAttribute Mark, MethodInfo Method)> marked)
    {
        Commands = new HandlerTable<int, CommandHandler>("command", PacketCommandID.NameOf)
            .With<OnCommandAttribute>(marked, method => new CommandHandler(method.GetParameters().Length, Handlers.BindNumbers(method)), CommandHandler.Join);
        Texts = new HandlerTable<int, PacketHandler>("text", PacketCommandID.NameOf)
            .With<OnTextAttribute>(marked, BindWhole<PacketHandler, Packet>);
        Binaries = new HandlerTable<int, PacketHandler>("binary", PacketCommandID.NameOf)
            .With<OnBinaryAttribute>(marked, BindWhole<PacketHandler, Packet>);
        Serialized = new HandlerTable<int, PacketHandler>("serialized", PacketCommandID.NameOf)
            .With<OnSerializedAttribute>(marked, BindSerialized);
        Records = new HandlerTable<long, RecordHandler>("record", NameOfVar)
            .With<OnRecordAttribute>(marked, BindWhole<RecordHandler, CategoryRecord>);
        // Steps carry no numbers: the router runs these methods with an empty array.
        Steps = new HandlerTable<ConnectionStep, Action<long[]>>("connection")
            .With<OnConnectionAttribute>(marked, Handlers.BindNumbers);
    }

    /// <summary>The client's own methods.</summary>
    public static PacketHandlers OfClient => Own.Value;

    public HandlerTable<int, CommandHandler> Commands { get; }

    public HandlerTable<int, PacketHandler> Texts { get; }

    public HandlerTable<int, PacketHandler> Binaries { get; }

    public HandlerTable<int, PacketHandler> Serialized { get; }

    public HandlerTable<long, RecordHandler> Records { get; }

    public HandlerTable<ConnectionStep, Action<long[]>> Steps { get; }

    /// <summary>Creates the client's delegates in the background. Otherwise the first packets would have to wait for them.</summary>
    public static void Prepare() => Task.Run(() => OfClient.BindAll());

    public void BindAll()
    {
        Commands.BindAll();
        Texts.BindAll();
        Binaries.BindAll();
        Serialized.BindAll();
        Records.BindAll();
        Steps.BindAll();
    }

    /// <summary>
    /// Only constants of type long can match, and the first match wins. An id without a name is
    /// given as its digits. GetRawConstantValue throws on a field that isn't constant, so
    /// ENUMLIST's public fields must all be constants.
    /// </summary>
    internal static string NameOfVar(long id) =>
        Array.Find(typeof(ENUMLIST).GetFields(), field => field.GetRawConstantValue() is long value && value == id)?.Name ?? $"{id}";

    static PacketHandler BindSerialized(MethodInfo method)
    {
        var parameters = method.GetParameters();
        // One Packet parameter is enough to choose this way, and no numbers are read from the body
        // then.
        if (parameters.Any(parameter => parameter.ParameterType == typeof(Packet)))
            return BindWhole<PacketHandler, Packet>(method);
        var run = Handlers.BindNumbers(method);
        return packet =>
        {
            var body = new CInputBuffer(packet.Body);
            var values = new long[parameters.Length];
            // The numbers have no tags, so the order of the method's parameters must be that of
            // the body. Anything after the last one is left unread.
            for (var i = 0; i < values.Length; i++)
                values[i] = body.ReadVarint64();
            run(values);
        };
    }

    /// <summary>
    /// CategoryRecord is a ref struct, so TInput must allow ref structs.
    /// </summary>
    static THandler BindWhole<THandler, TInput>(MethodInfo method) where THandler : Delegate where TInput : allows ref struct
    {
        var input = Expression.Parameter(typeof(TInput));
        return Handlers.Bind<THandler>(method, input, _ => input);
    }
}
