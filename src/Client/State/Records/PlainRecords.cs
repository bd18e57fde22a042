namespace Larkon.Client;

/// <summary>An enemy camp on a scenario map.</summary>
public sealed class TroopsPos : InventoryBase;

/// <summary>A building of the castle with its level.</summary>
public sealed class UserBuilding : InventoryBase;

/// <summary>A mission that is under way.</summary>
public sealed class QuestIng : InventoryBase;

/// <summary>A mission that was finished, and how often.</summary>
public sealed class QuestCom : InventoryBase;

/// <summary>Something that helps the player for a while.</summary>
public sealed class PlayerBuf : InventoryBase;

/// <summary>How many pieces of a relic the player has.</summary>
public sealed class Halidom : InventoryBase;

/// <summary>A special ability of troops.</summary>
public sealed class CSReputation : InventoryBase;

/// <summary>An effect on a fighter.</summary>
public sealed class CSBuff : InventoryBase;
