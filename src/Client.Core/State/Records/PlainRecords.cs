using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>An enemy camp on a front of the campaign.</summary>
public sealed class TroopsPos() : InventoryBase(_FIN_TROOPS_START, _FIN_TROOPS_END);

/// <summary>A building of the castle.</summary>
public sealed class UserBuilding() : InventoryBase(_FIN_PC_BLD_START, _FIN_PC_BLD_END);

/// <summary>An active mission.</summary>
public sealed class QuestIng() : InventoryBase(_FIN_QUESTING_START, _FIN_QUESTING_END);

/// <summary>A finished mission, with the number of times.</summary>
public sealed class QuestCom() : InventoryBase(_FIN_QUESTCOM_START, _FIN_QUESTCOM_END);

/// <summary>A buff of the player.</summary>
public sealed class PlayerBuf() : InventoryBase(_FIN_PBUF_START, _FIN_PBUF_END);

/// <summary>A kind of relic piece, and how many the player has.</summary>
public sealed class Halidom() : InventoryBase(_FIN_HALIDOM_START, _FIN_HALIDOM_END);

/// <summary>A troop or formation drill.</summary>
public sealed class CSReputation() : InventoryBase(_FIN_REPUTE_START, _FIN_REPUTE_END);

/// <summary>An effect on a commander in a battle.</summary>
public sealed class CSBuff() : InventoryBase(_FIN_BTL_BO_AE_START, _FIN_BTL_BO_AE_END);
