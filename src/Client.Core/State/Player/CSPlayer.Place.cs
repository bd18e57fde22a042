namespace Larkon.Client;

/// <summary>Where the player is: map, dungeon and special state.</summary>
public sealed partial class CSPlayer
{
    /// <summary>The special state. Setting it directly skips the steps that open and close windows and maps.</summary>
    public SPECIALSTATE PlayerSpecialState { get; set; }

    /// <summary>The map behind the windows. The map sets this itself.</summary>
    public BGMapState CurBGMapState { get; set; }

    /// <summary>The map to return to when the special state ends.</summary>
    public BGMapState BeforeMapState { get; set; }

    public bool IsSpecialState => PlayerSpecialState != SPECIALSTATE.None;

    /// <summary>Whether the player's troop moves on a map together with others: in a dungeon, a guild house or the gem mine.</summary>
    public bool IsDungeionSpecialState => PlayerSpecialState is SPECIALSTATE.Dungeon or SPECIALSTATE.GuildAgit or SPECIALSTATE.JewelDun;

    /// <summary>Whether a script is running. The script sets this itself.</summary>
    public bool IsESSOpened { get; set; }

    /// <summary>The room of the dungeon that the player is in; 0 for none.</summary>
    public long CurDunChannelID { get; set; }

    /// <summary>The id of the dungeon that the player is in.</summary>
    public long CurDunID { get; set; }
}
