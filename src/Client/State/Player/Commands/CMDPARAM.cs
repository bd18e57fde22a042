namespace Larkon.Client;

/// <summary>The kinds of commands that can wait.</summary>
public enum CMDID_TYPE
{
    /// <summary>Moves a commander in the row of turns: the commander, the old place, the new one.</summary>
    CMDID_UPDATEPOSITION_BATTLEICON,
    /// <summary>Takes the mark off the commander <see cref="CMDPARAM.par1"/>.</summary>
    CMDID_DELETE_BATTLE_STATEICON,
}

/// <summary>A command for later.</summary>
public sealed record CMDPARAM(CMDID_TYPE CMDID)
{
    public long par1 { get; init; }

    public long par2 { get; init; }

    public long par3 { get; init; }

    /// <summary>When it runs, in seconds of game time. The queue sets it.</summary>
    public double ExeTime { get; internal set; }
}
