namespace Larkon.Client;

/// <summary>The kinds of commands that can wait. Those without a meaning do nothing when their time comes.</summary>
public enum CMDID_TYPE
{
    /// <summary>Begins the script <see cref="CMDPARAM.strPar1"/>.</summary>
    CMDID_CALL_ESS,
    CMDID_UPDATE_GAMESTATE,
    CMDID_REQUEST_NEXTATTACK,
    /// <summary>Leads into the battle, event or dungeon of <see cref="CMDPARAM.par1"/>; any other number leads back.</summary>
    CMDID_SET_SPECIALSTATE,
    /// <summary>Moves a commander in the row of turns: the commander, the old place, the new one.</summary>
    CMDID_UPDATEPOSITION_BATTLEICON,
    /// <summary>Takes the commander <see cref="CMDPARAM.par1"/> out of the battle.</summary>
    CMDID_DELETEBATTLEOBJECT,
    /// <summary>Closes the window <see cref="CMDPARAM.strPar1"/>.</summary>
    CMDID_DELETEGUI,
    CMDID_DRAWACTIONDIALOGBOX,
    /// <summary>Lets the thing of the map <see cref="CMDPARAM.strPar1"/> stand.</summary>
    CMDID_RETURN_DEFAULT_ANI,
    CMDID_UPDATE_BATTLE_ICON,
    /// <summary>Takes the mark off the commander <see cref="CMDPARAM.par1"/>.</summary>
    CMDID_DELETE_BATTLE_STATEICON,
    CMDID_UPDATE_AE,
}

/// <summary>A command for later. It is told as news when its time has come.</summary>
public sealed record CMDPARAM(CMDID_TYPE CMDID)
{
    public string strPar1 { get; init; } = "";

    public long par1 { get; init; }

    public long par2 { get; init; }

    public long par3 { get; init; }

    /// <summary>When it runs, in seconds of game time. The queue sets it.</summary>
    public double ExeTime { get; internal set; }
}
