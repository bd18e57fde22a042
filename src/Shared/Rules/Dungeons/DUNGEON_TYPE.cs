namespace Larkon.Shared;

/// <summary>The kinds of maps on which troops move: the column DG_MODE of the table "Dungeon".</summary>
public enum DUNGEON_TYPE
{
    /// <summary>An expedition of several players.</summary>
    DUNGEON_TYPE_NORMAL,
    /// <summary>A trial for a single player.</summary>
    DUNGEON_TYPE_PRIVATE,
    /// <summary>A guild war.</summary>
    DUNGEON_TYPE_GWAR,
    DUNGEON_TYPE_GUILDAGIT,
    DUNGEON_TYPE_CASTLEAGIT,
    DUNGEON_TYPE_JewelDun,
    DUNGEON_TYPE_UNDEFINE = 10000,
}
