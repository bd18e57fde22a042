namespace Larkon.Client;

/// <summary>The kinds of delayed commands. Some have no handler and do nothing.</summary>
public enum CMDID_TYPE
{
    /// <summary>Starts the script <see cref="CMDPARAM.strPar1"/>.</summary>
    CMDID_CALL_ESS,
    CMDID_UPDATE_GAMESTATE,
    CMDID_REQUEST_NEXTATTACK,
    /// <summary>Starts the special state <see cref="CMDPARAM.par1"/>, see <see cref="SPECIALSTATE"/>. An invalid number returns to the normal game.</summary>
    CMDID_SET_SPECIALSTATE,
    /// <summary>Moves a commander's icon in the order of turns. Parameters: the commander, the old place, the new place.</summary>
    CMDID_UPDATEPOSITION_BATTLEICON,
    /// <summary>Removes the commander <see cref="CMDPARAM.par1"/> from the battle.</summary>
    CMDID_DELETEBATTLEOBJECT,
    /// <summary>Closes the window <see cref="CMDPARAM.strPar1"/>.</summary>
    CMDID_DELETEGUI,
    CMDID_DRAWACTIONDIALOGBOX,
    /// <summary>Plays the idle animation of the map object <see cref="CMDPARAM.strPar1"/>.</summary>
    CMDID_RETURN_DEFAULT_ANI,
    CMDID_UPDATE_BATTLE_ICON,
    /// <summary>Removes the state icon of the commander <see cref="CMDPARAM.par1"/>.</summary>
    CMDID_DELETE_BATTLE_STATEICON,
    CMDID_UPDATE_AE,
}

/// <summary>A delayed command. When it is due, it is sent as news.</summary>
public sealed record CMDPARAM(CMDID_TYPE CMDID)
{
    public string strPar1 { get; init; } = "";

    public long par1 { get; init; }

    public long par2 { get; init; }

    public long par3 { get; init; }

    /// <summary>When it is due, in seconds of game time. The queue sets this.</summary>
    public double ExeTime { get; internal set; }
}
