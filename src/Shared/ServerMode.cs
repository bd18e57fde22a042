namespace Larkon.Shared;

/// <summary>The rule sets of a game server. Some have their own versions of the data tables.</summary>
public enum ServerMode { NORMAL, COMBAT, FREEDOM, COMBAT_JP, SPEED, DEFAULT }

public static class ServerModes
{
    /// <summary>The modes that have their own tables.</summary>
    public static readonly ServerMode[] WithTables = [ServerMode.NORMAL, ServerMode.COMBAT, ServerMode.FREEDOM, ServerMode.SPEED];

    /// <summary>Whether this is a mode in which players only fight each other. Commanders can't be traded then.</summary>
    public static bool IsCombat(this ServerMode mode) => mode is ServerMode.COMBAT or ServerMode.COMBAT_JP;

    /// <summary>The name of the mode's tables, used for the folder and the bundle.</summary>
    public static string TablesName(this ServerMode mode) => mode switch
    {
        ServerMode.COMBAT or ServerMode.COMBAT_JP => "Combat",
        ServerMode.FREEDOM => "Freedom",
        ServerMode.SPEED => "Speed",
        _ => "Normal",
    };
}
