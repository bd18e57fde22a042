namespace Larkon.Client;

/// <summary>
/// Runs when the player has come into the game: with the map, or that many seconds later, when things have settled. Windows that
/// lie on every map open here. Of several methods the one with the lower <see cref="HandlerAttribute.Order"/> comes first.
/// </summary>
public sealed class OnMapBegunAttribute(int second = 0) : HandlerAttribute(second)
{
    public override bool Gives(Type parameter) => false;
}

/// <summary>
/// Runs when the player leaves the game, for the title or another server. The windows and the player's state are still there. From
/// one map to the next lead <see cref="OpensMapAttribute"/> and <see cref="ClosesMapAttribute"/>.
/// </summary>
public sealed class OnMapLeftAttribute() : HandlerAttribute(0)
{
    public override bool Gives(Type parameter) => false;
}

/// <summary>Tells features that the game itself has begun or is left.</summary>
static class MapEvents
{
    static readonly Lazy<HandlerTable<int, Action<long[]>>> Beginnings = new(Read<OnMapBegunAttribute>);
    static readonly Lazy<HandlerTable<int, Action<long[]>>> Ends = new(Read<OnMapLeftAttribute>);

    [On<SecondPassed>]
    static void Begun(SecondPassed news) => Begun((int)news.Second);

    public static void Begun(int second) => Run(Beginnings.Value, second);

    public static void Left() => Run(Ends.Value, 0);

    static HandlerTable<int, Action<long[]>> Read<T>() where T : HandlerAttribute =>
        new HandlerTable<int, Action<long[]>>("second on the map").With<T>(Handlers.In(typeof(MapEvents).Assembly), Handlers.BindNumbers);

    static void Run(HandlerTable<int, Action<long[]>> table, int second)
    {
        try
        {
            table.Find(second)?.Invoke([]);
        }
        catch (Exception failure)
        {
            CSClientErrorReporter.Instance.ReportAndLog($"[MAP] Second {second} of the map failed\n{failure}");
        }
    }
}
