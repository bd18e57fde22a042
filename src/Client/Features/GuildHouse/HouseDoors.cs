namespace Larkon.Client;

/// <summary>
/// Runs when the player turns to a building of his own guild's house. Without such a method a building stands there closed. It may take the
/// building's number.
/// </summary>
public sealed class OpensHouseBuildingAttribute(GUILD_AGITBLDG building) : HandlerAttribute(building);

/// <summary>The buildings of a guild's house that lead anywhere.</summary>
static class HouseDoors
{
    static readonly Lazy<HandlerTable<GUILD_AGITBLDG, Action<long[]>>> Doors = new(() =>
        new HandlerTable<GUILD_AGITBLDG, Action<long[]>>("building of a guild's house")
            .With<OpensHouseBuildingAttribute>(Handlers.In(typeof(HouseDoors).Assembly), Handlers.BindNumbers));

    public static bool IsServed(GUILD_AGITBLDG building) => Doors.Value.Find(building) != null;

    public static void Open(GUILD_AGITBLDG building) => Doors.Value.Find(building)?.Invoke([(long)building]);
}
