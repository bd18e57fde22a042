namespace Larkon.Client;

/// <summary>The map that is shown behind the windows.</summary>
public enum BGMapState
{
    /// <summary>No map, for example during a battle.</summary>
    BGMapS_None,
    BGMapS_World,
    /// <summary>The player's own castle.</summary>
    BGMapS_MYCity,
    /// <summary>The castles in an area of a province.</summary>
    BGMapS_City,
    BGMapS_Farm,
    BGMapS_Silver,
    BGMapS_Iron,
    /// <summary>A front: one map of the campaign.</summary>
    BGMapS_Scenario,
    BGMapS_Dungeon,
    BGMapS_Guild_City,
    BGMapS_Guild_House,
    BGMapS_Guild_Chaos,
    /// <summary>The choice of a gallery in the gem mine.</summary>
    BGMapS_Jewel_Nation,
    BGMapS_Jewel_Dungeon,
}

/// <summary>Modes that replace the normal game for a while, such as a battle or a dungeon.</summary>
public enum SPECIALSTATE { None, TBattle, Event, Dungeon, GuildAgit, CastleAgit, JewelDun }
