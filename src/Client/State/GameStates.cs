namespace Larkon.Client;

/// <summary>Which map is shown behind the windows.</summary>
public enum BGMapState
{
    /// <summary>None, as during a battle.</summary>
    BGMapS_None,
    BGMapS_World,
    /// <summary>The player's own castle.</summary>
    BGMapS_MYCity,
    /// <summary>The estates of a province.</summary>
    BGMapS_City,
    BGMapS_Farm,
    BGMapS_Silver,
    BGMapS_Iron,
    /// <summary>A front of the campaign.</summary>
    BGMapS_Scenario,
    BGMapS_Dungeon,
    BGMapS_Guild_City,
    BGMapS_Guild_House,
    BGMapS_Guild_Chaos,
    /// <summary>The choice of a gallery of the gem mine.</summary>
    BGMapS_Jewel_Nation,
    BGMapS_Jewel_Dungeon,
}

/// <summary>What takes the place of the ordinary game for a while.</summary>
public enum SPECIALSTATE { None, TBattle, Event, Dungeon, GuildAgit, CastleAgit, JewelDun }
