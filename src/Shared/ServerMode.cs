namespace Larkon.Shared;

/// <summary>The rules that a game server plays by. Each may have data tables of its own.</summary>
public enum ServerMode { NORMAL, COMBAT, FREEDOM, COMBAT_JP, SPEED, DEFAULT }

public static class ServerModes
{
    /// <summary>The modes with tables of their own.</summary>
    public static readonly ServerMode[] WithTables = [ServerMode.NORMAL, ServerMode.COMBAT, ServerMode.FREEDOM, ServerMode.SPEED];

    /// <summary>Lords only fight one another there: nobody trades commanders.</summary>
    public static bool IsCombat(this ServerMode mode) => mode is ServerMode.COMBAT or ServerMode.COMBAT_JP;

    /// <summary>What the tables of a mode are called, as a folder and as a bundle.</summary>
    public static string TablesName(this ServerMode mode) => mode switch
    {
        ServerMode.COMBAT or ServerMode.COMBAT_JP => "Combat",
        ServerMode.FREEDOM => "Freedom",
        ServerMode.SPEED => "Speed",
        _ => "Normal",
    };
}
