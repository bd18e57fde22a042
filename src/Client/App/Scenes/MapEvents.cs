namespace Larkon.Client;

/// <summary>
/// Marks a method that is called when the player has entered the game: when the map opens, or <paramref name="second"/> seconds later. Windows that are always
/// on the map open here. Methods with a lower <see cref="HandlerAttribute.Order"/> run first.
/// </summary>
public sealed class OnMapBegunAttribute(int second = 0) : HandlerAttribute(second)
{
    public override bool Gives(Type parameter) => false;
}

/// <summary>
/// Marks a method that is called when the player leaves the game for the title or another server. The windows and the player's
/// data still exist then. For a change of the map, see <see cref="OpensMapAttribute"/> and <see cref="ClosesMapAttribute"/>.
/// </summary>
public sealed class OnMapLeftAttribute() : HandlerAttribute(0)
{
    public override bool Gives(Type parameter) => false;
}

/// <summary>Calls the methods marked with <see cref="OnMapBegunAttribute"/> and <see cref="OnMapLeftAttribute"/>.</summary>
static class MapEvents
{
    static readonly Lazy<HandlerTable<int, Action<long[]>>> Beginnings = new(Read<OnMapBegunAttribute>);
    static readonly Lazy<HandlerTable<int, Action<long[]>>> Ends = new(Read<OnMapLeftAttribute>);

    [On<SecondPassed>]
    static void Begun(SecondPassed news) => Begun((int)news.Second);

    public static void Begun(int second) => Run(Beginnings.Value, second);

    public static void Left() => Run(Ends.Value, 0);

    static HandlerTable<int, Action<long[]>> Read<T>() where T : HandlerAttribute =>
        new HandlerTable<int, Action<long[]>>("second on the map").With<T>(Handlers.OfClient, Handlers.BindNumbers);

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
