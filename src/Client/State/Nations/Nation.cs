namespace Larkon.Client;

/// <summary>
/// A realm of an account, and everything in it: commanders, items, buildings, missions. The player's own is nation 1; enemies'
/// realms and scenario maps are others.
/// </summary>
public sealed partial class Nation(long id) : InventoryBase
{
    public long NationID => id;

    public RecordMap<Commander> Commanders { get; } = new();

    public RecordMap<TroopsPos> TroopsPositions { get; } = new();

    /// <summary>What takes its time, by time line.</summary>
    public RecordMap<UserCommand> UserCommands { get; } = new();

    public RecordMap<UserBuilding> Buildings { get; } = new();

    public RecordMap<FormationPos> Formations { get; } = new();

    public RecordMap<QuestIng> QuestIngs { get; } = new();

    public RecordMap<QuestCom> QuestComs { get; } = new();

    public RecordMap<PlayerBuf> PlayerBufs { get; } = new();

    public RecordMap<Halidom> Halidoms { get; } = new();

    public RecordMap<CSReputation> Reputations { get; } = new();

    public Commander? GetCommander(long id) => Commanders[id];

    /// <summary>A formation by its own id, or by the id of one of its layouts.</summary>
    public FormationPos? GetFormationPosByUNIQ(long id) => Formations[id / 10 * 10];
}
