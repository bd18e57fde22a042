namespace Larkon.Client;

/// <summary>What is the same for every player of a game server: the calendar, wars, events and their bonuses.</summary>
public sealed class GlobalInfo : InventoryBase, IAccountState
{
    public static GlobalInfo Instance => Singleton<GlobalInfo>.Instance;
}
