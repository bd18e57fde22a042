namespace Larkon.Client;

/// <summary>
/// Marks the method that builds a map, beginning with <see cref="CSLocalMapViewController.OpenMap"/>. The player can only go to maps that have one. The
/// background, the objects and the map's windows (<see cref="PnxWindow.Maps"/>) are removed automatically when he leaves.
/// </summary>
public sealed class OpensMapAttribute(BGMapState map) : HandlerAttribute(map);

/// <summary>Marks a method that ends what else a map has started, such as weather or requests. It can take the next map as a parameter.</summary>
public sealed class ClosesMapAttribute(BGMapState map) : HandlerAttribute(map);

/// <summary>The methods that open and close maps.</summary>
static class MapSteps
{
    static readonly Lazy<HandlerTable<BGMapState, Action<long[]>>> Openers = new(Read<OpensMapAttribute>);
    static readonly Lazy<HandlerTable<BGMapState, Action<long[]>>> Closers = new(Read<ClosesMapAttribute>);

    /// <summary>Whether a map can be shown. In battles there is none, which is also valid.</summary>
    public static bool IsThere(BGMapState map) => map == BGMapState.BGMapS_None || Openers.Value.Find(map) != null;

    public static void Open(BGMapState map) => Openers.Value.Find(map)?.Invoke([]);

    public static void Close(BGMapState map, BGMapState next) => Closers.Value.Find(map)?.Invoke([(long)next]);

    static HandlerTable<BGMapState, Action<long[]>> Read<T>() where T : HandlerAttribute =>
        new HandlerTable<BGMapState, Action<long[]>>("map").With<T>(Handlers.OfClient, Handlers.BindNumbers);
}
