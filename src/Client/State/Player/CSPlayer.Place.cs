namespace Larkon.Client;

/// <summary>Where the player is.</summary>
public sealed partial class CSPlayer
{
    /// <summary>What is shown instead of the ordinary game. Who sets it here leaves out all steps that lead there.</summary>
    public SPECIALSTATE PlayerSpecialState { get; set; }

    /// <summary>The map behind the windows. The map itself sets it.</summary>
    public BGMapState CurBGMapState { get; set; }

    /// <summary>The map that comes back when the special state ends.</summary>
    public BGMapState BeforeMapState { get; set; }

    public bool IsSpecialState => PlayerSpecialState != SPECIALSTATE.None;

    /// <summary>Whether the player walks among others' troops: in a dungeon, a guild's house or the mine.</summary>
    public bool IsDungeionSpecialState => PlayerSpecialState is SPECIALSTATE.Dungeon or SPECIALSTATE.GuildAgit or SPECIALSTATE.JewelDun;

    /// <summary>Whether a script is on the stage. It sets this itself.</summary>
    public bool IsESSOpened { get; set; }

    /// <summary>The room of a dungeon that the player is in, 0 for none. The rooms set it.</summary>
    public long CurDunChannelID { get; set; }

    /// <summary>The dungeon that the player is in.</summary>
    public long CurDunID { get; set; }
}
