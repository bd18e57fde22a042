namespace Larkon.Client;

/// <summary>
/// Builds up a map, beginning with <see cref="CSLocalMapViewController.OpenMap"/>. The player can go to a map as soon as somebody does
/// that for it. Its ground, what stands on it and its windows (<see cref="PnxWindow.Maps"/>) go by themselves when he leaves.
/// </summary>
public sealed class OpensMapAttribute(BGMapState map) : HandlerAttribute(map);

/// <summary>Ends whatever else a map has begun: weather, requests. The method may take the map that follows.</summary>
public sealed class ClosesMapAttribute(BGMapState map) : HandlerAttribute(map);

/// <summary>Who builds up which map, and who takes it down.</summary>
static class MapSteps
{
    static readonly Lazy<HandlerTable<BGMapState, Action<long[]>>> Openers = new(Read<OpensMapAttribute>);
    static readonly Lazy<HandlerTable<BGMapState, Action<long[]>>> Closers = new(Read<ClosesMapAttribute>);

    /// <summary>Whether there is anything to be seen on a map. Having none at all is possible as well, in a battle.</summary>
    public static bool IsThere(BGMapState map) => map == BGMapState.BGMapS_None || Openers.Value.Find(map) != null;

    public static void Open(BGMapState map) => Openers.Value.Find(map)?.Invoke([]);

    public static void Close(BGMapState map, BGMapState next) => Closers.Value.Find(map)?.Invoke([(long)next]);

    static HandlerTable<BGMapState, Action<long[]>> Read<T>() where T : HandlerAttribute =>
        new HandlerTable<BGMapState, Action<long[]>>("map").With<T>(Handlers.In(typeof(MapSteps).Assembly), Handlers.BindNumbers);
}
