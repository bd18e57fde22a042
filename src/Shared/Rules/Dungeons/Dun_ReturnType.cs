namespace Larkon.Shared;

/// <summary>The kinds of reward cards at the end of a dungeon.</summary>
public enum Dun_ReturnType
{
    DG_DROP_NONE,
    DG_DROP_FAME,
    DG_DROP_FOOD,
    DG_DROP_ORDER,
    DG_DROP_SILVER,
    DG_DROP_ITEM,
    /// <summary>The card hasn't been turned yet.</summary>
    DG_DROP_UNIDENTIFY,
}
