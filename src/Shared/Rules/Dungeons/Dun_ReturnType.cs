namespace Larkon.Shared;

/// <summary>What lies under a card at the end of a dungeon.</summary>
public enum Dun_ReturnType
{
    DG_DROP_NONE,
    DG_DROP_FAME,
    DG_DROP_FOOD,
    DG_DROP_ORDER,
    DG_DROP_SILVER,
    DG_DROP_ITEM,
    /// <summary>Nobody has turned the card yet.</summary>
    DG_DROP_UNIDENTIFY,
}
