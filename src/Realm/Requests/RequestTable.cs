/*
 * Connects methods of feature types, found by their attributes, with the requests and events of
 * the realm. The constructor creates an owner object for each feature that isn't abstract, stores
 * request methods under their commands, and hands event methods to the world as delegates. It
 * checks parameters there, so a wrong method stops construction instead of a later call. Answer
 * then looks up the method for a command and calls it within an Attempt, which takes back the
 * state changes of a failed call.
 */
using System.Reflection;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Finds all methods of features that have attributes for requests or events, and answers requests with them.</summary>
sealed class RequestTable
{
    /// <summary>
    /// DeclaredOnly leaves inherited methods to the type that declares them; otherwise a derived
    /// feature would register them a second time.
    /// </summary>
    const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// AllFeatures finds a type only through these marks, so an attribute that the constructor
    /// handles has to be listed here too.
    /// </summary>
    static readonly Type[] Marks =
    [
        typeof(RequestAttribute), typeof(OnEnterAttribute), typeof(OnBackAttribute), typeof(OnLeaveAttribute), typeof(OnNewDayAttribute),
        typeof(OnTimeAttribute), typeof(EveryAttribute), typeof(OnVisitAttribute), typeof(OnDeedAttribute),
    ];

    readonly World world;
    readonly Dictionary<int, RequestMethod> methods = [];

    /// <exception cref="InvalidOperationException">A method has the wrong parameters, or two answer the same request.</exception>
    public RequestTable(World world, IEnumerable<Type> features)
    {
        this.world = world;
        var entering = new List<(int Order, Action<Player> Tell)>();
        foreach (var feature in features)
        {
            var needsWorld = feature.GetConstructor([typeof(World)]) != null;
            // Static classes are abstract to reflection and get no owner, so only their static
            // methods can be called. The instance methods of another feature share one object,
            // whose fields last from call to call.
            var owner = feature.IsAbstract ? null : Activator.CreateInstance(feature, needsWorld ? [world] : []);
            foreach (var method in feature.GetMethods(Own))
            {
                foreach (var request in method.GetCustomAttributes<RequestAttribute>())
                {
                    var answer = new RequestMethod(owner, method);
                    if (!methods.TryAdd(request.Command, answer))
                        throw new InvalidOperationException($"Both {methods[request.Command]} and {answer} answer the request {request.Command}.");
                }
                if (method.GetCustomAttribute<OnEnterAttribute>() is { } enter)
                    entering.Add((enter.Order, ForPlayer(owner, method)));
                if (method.IsDefined(typeof(OnBackAttribute)))
                    world.Returning += ForPlayer(owner, method);
                if (method.IsDefined(typeof(OnLeaveAttribute)))
                    world.Leaving += ForPlayer(owner, method);
                if (method.IsDefined(typeof(OnNewDayAttribute)))
                    world.Dawning += ForPlayer(owner, method);
                if (method.GetCustomAttribute<OnTimeAttribute>() is { } time && !world.Later.TryAdd(time.Name, TimedMethod.Bind(world, owner, method)))
                    throw new InvalidOperationException($"{feature}.{method.Name} is not the only one that serves \"{time.Name}\".");
                foreach (var every in method.GetCustomAttributes<EveryAttribute>())
                    world.Repeat(TimedMethod.Bind(owner, method, every));
                if (method.GetCustomAttribute<OnVisitAttribute>() is { } visit)
                    world.Visitors.Add((ForPlayer(owner, method), visit.GoesOn));
                if (method.IsDefined(typeof(OnDeedAttribute)))
                    world.Witnesses.Add(ForDeeds(owner, method));
            }
        }
        // Sorting waits until all features are read, because orders count across them. It is
        // stable: orders 0, -1, 0 give -1 first, then both zeros as they were found.
        foreach (var (_, tell) in entering.OrderBy(one => one.Order))
            world.Entering += tell;
    }

    /// <summary>The requests of the protocol that no method answers.</summary>
    public static IEnumerable<string> Unhandled
    {
        get
        {
            var handled = AllFeatures.SelectMany(feature => feature.GetMethods(Own))
                .SelectMany(method => method.GetCustomAttributes<RequestAttribute>())
                .Select(request => request.Command)
                .ToHashSet();
            // The part of a name behind its first underscore decides whether it is listed: X_CG_Y
            // gives CG.
            return PacketCommandID.Names
                .Where(one => !handled.Contains(one.Key) && one.Value.Split('_')[1] is "CG" or "CL" or "CH" or "CHC")
                .OrderBy(one => one.Key)
                .Select(one => $"{one.Key} {one.Value}");
        }
    }

    public static IEnumerable<Type> AllFeatures => typeof(RequestTable).Assembly.GetTypes()
        .Where(type => type.GetMethods(Own).Any(method => Marks.Any(mark => method.IsDefined(mark))))
        .OrderBy(type => type.Name, StringComparer.Ordinal);

    /// <summary>Answers a request. If it fails, only its own changes are undone.</summary>
    public void Answer(Connection client, in Request request)
    {
        // An unknown command throws outside the try block below, so the caller gets the exception;
        // a known one without a method is only reported.
        var name = PacketCommandID.Names.GetValueOrDefault(request.Command)
            ?? throw new PacketException($"There is no request {request.Command}.");
        if (!methods.TryGetValue(request.Command, out var method))
        {
            world.ReportOnce($"Nobody answers the request {request.Command} {name}.");
            return;
        }
        try
        {
            // Disposed on leaving the try block, so changes are undone before the catch block
            // reports. A refusal also reaches Succeed, because Call refuses before it invokes the
            // method and nothing has to be undone.
            using var attempt = Attempt.Begin();
            if (method.Call(client, request) is { } refusal)
                world.ReportOnce($"The request {request.Command} {name} {refusal}.");
            attempt.Succeed();
        }
        catch (Exception failure) when (failure is not PacketException)
        {
            world.Report(client, $"The request {request.Command} {name} failed: {failure}");
        }
    }

    static Action<Player> ForPlayer(object? owner, MethodInfo method) => Bind<Action<Player>>(owner, method, "a player and nothing else");

    static Action<Player, Deed, long, long> ForDeeds(object? owner, MethodInfo method) =>
        Bind<Action<Player, Deed, long, long>>(owner, method, "a player, a deed and two numbers");

    /// <summary>
    /// For a static method the owner has to be null, or it would be bound as the first argument. A
    /// mismatch gives null instead of an exception, so that the error can name the method.
    /// </summary>
    static T Bind<T>(object? owner, MethodInfo method, string wanted) where T : Delegate =>
        Delegate.CreateDelegate(typeof(T), method.IsStatic ? null : owner, method, throwOnBindFailure: false) as T
        ?? throw new InvalidOperationException($"{method.DeclaringType}.{method.Name} has to take {wanted}.");
}
