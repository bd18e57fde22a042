namespace Larkon.Client;

/// <summary>Marks the method that opens a building in the player's guild house. Buildings without one are closed. It can take their number.</summary>
public sealed class OpensHouseBuildingAttribute(GUILD_AGITBLDG building) : HandlerAttribute(building);

/// <summary>The buildings of a guild house that can be opened.</summary>
static class HouseDoors
{
    static readonly Lazy<HandlerTable<GUILD_AGITBLDG, Action<long[]>>> Doors = new(() =>
        new HandlerTable<GUILD_AGITBLDG, Action<long[]>>("building of a guild's house")
            .With<OpensHouseBuildingAttribute>(Handlers.OfClient, Handlers.BindNumbers));

    public static bool IsServed(GUILD_AGITBLDG building) => Doors.Value.Find(building) != null;

    public static void Open(GUILD_AGITBLDG building) => Doors.Value.Find(building)?.Invoke([(long)building]);
}
