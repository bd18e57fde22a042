namespace Larkon.Shared;

/// <summary>Kinds of maps on which troops walk, by the DG_MODE of "Dungeon".</summary>
public enum DUNGEON_TYPE
{
    /// <summary>An expedition.</summary>
    DUNGEON_TYPE_NORMAL,
    /// <summary>A trial.</summary>
    DUNGEON_TYPE_PRIVATE,
    /// <summary>The war of the guilds.</summary>
    DUNGEON_TYPE_GWAR,
    DUNGEON_TYPE_GUILDAGIT,
    DUNGEON_TYPE_CASTLEAGIT,
    DUNGEON_TYPE_JewelDun,
    DUNGEON_TYPE_UNDEFINE = 10000,
}
