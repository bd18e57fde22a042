using System.Reflection;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>All requests that the realm answers, found by the attributes of the features' methods.</summary>
sealed class RequestTable
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly World world;
    readonly Dictionary<int, RequestMethod> methods = [];

    public RequestTable(World world)
    {
        this.world = world;
        foreach (var feature in Features)
        {
            var needsWorld = feature.GetConstructor([typeof(World)]) != null;
            var owner = Activator.CreateInstance(feature, needsWorld ? [world] : [])!;
            foreach (var method in feature.GetMethods(Own))
            {
                foreach (var request in method.GetCustomAttributes<RequestAttribute>())
                    methods.Add(request.Command, new RequestMethod(owner, method));
                if (method.IsDefined(typeof(OnEnterAttribute)))
                    world.Entering += method.CreateDelegate<Action<Player>>(owner);
            }
        }
    }

    /// <summary>The requests of clients that nobody answers yet.</summary>
    public static IEnumerable<string> Unhandled
    {
        get
        {
            var handled = Features.SelectMany(feature => feature.GetMethods(Own))
                .SelectMany(method => method.GetCustomAttributes<RequestAttribute>())
                .Select(request => request.Command)
                .ToHashSet();
            return PacketCommandID.Names
                .Where(one => !handled.Contains(one.Key) && one.Value.Split('_')[1] is "CG" or "CL" or "CH" or "CHC")
                .OrderBy(one => one.Key)
                .Select(one => $"{one.Key} {one.Value}");
        }
    }

    static IEnumerable<Type> Features => typeof(RequestTable).Assembly.GetTypes()
        .Where(type => type.GetMethods(Own).Any(IsForClients))
        .OrderBy(type => type.Name, StringComparer.Ordinal);

    static bool IsForClients(MethodInfo method) =>
        method.IsDefined(typeof(RequestAttribute)) || method.IsDefined(typeof(OnEnterAttribute));

    /// <summary>Answers one request. A failure costs that request alone.</summary>
    public void Answer(Connection client, in Request request)
    {
        var name = PacketCommandID.Names.GetValueOrDefault(request.Command)
            ?? throw new PacketException($"There is no request {request.Command}.");
        if (!methods.TryGetValue(request.Command, out var method))
        {
            world.ReportOnce($"Nobody answers the request {request.Command} {name}.");
            return;
        }
        try
        {
            if (method.Call(client, request) is { } refusal)
                world.ReportOnce($"The request {request.Command} {name} {refusal}.");
        }
        catch (Exception failure) when (failure is not PacketException)
        {
            world.Report($"The request {request.Command} {name} failed: {failure}");
        }
    }
}
