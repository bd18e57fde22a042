namespace Larkon.Shared;

/// <summary>The phase of the guild war: the values of _FIN_GLO_GWAR_STATE.</summary>
public enum GuildWarState { Over, Applications, War }

/// <summary>The stages of a running guild war, with their numbers in the protocol.</summary>
public enum GWAR_STATE
{
    GWAR_STATE_SHOW_VS1,
    GWAR_STATE_SHOW_COUNTDOWN1,
    GWAR_STATE_ROUND1,
    GWAR_STATE_SHOW_VS2,
    GWAR_STATE_SHOW_COUNTDOWN2,
    GWAR_STATE_ROUND2,
    GWAR_STATE_NONE = 1000,
}

/// <summary>Requests about taking part in a guild war, with their numbers in the protocol.</summary>
public enum GWAR_APPLY_COMMAND
{
    GWAR_APPLY_COMMAND_APPLY = 1,
    GWAR_APPLY_COMMAND_CANCEL,
    GWAR_APPLY_COMMAND_ACCEPT,
    GWAR_APPLY_COMMAND_DENY,
    GWAR_APPLY_COMMAND_ROLE,
}

/// <summary>The state of a member's application for the guild war.</summary>
public enum GWAR_APPLY_STATE
{
    GWAR_APPLY_STATE_INIT = 0,
    GWAR_APPLY_STATE_APPLY = 1,
    GWAR_APPLY_STATE_ACCEPT = 2,
    GWAR_APPLY_STATE_DEFAULT = 100,
}

public enum GWAR_ROLE
{
    GWAR_ROLE_NORMAL,
    GWAR_ROLE_VICE_GENERAL,
    GWAR_ROLE_GENERAL,
}

/// <summary>The guild war: eight guilds in two leagues fight two matches for points.</summary>
public static class GuildWarRules
{
    public const int Leagues = 2;
    public const int GuildsInLeague = 4;

    /// <summary>The place of a guild among all eight, from 1: the first league comes before the second. 0 if it didn't take part.</summary>
    public static long PlaceAmongAll(long league, long placeInLeague) =>
        league > 0 && placeInLeague > 0 ? (league - 1) * GuildsInLeague + placeInLeague : 0;

    /// <summary>The highest number of players for a guild.</summary>
    public const int MostFighters = 20;

    /// <summary>The points that end a match.</summary>
    public const long PointsToWin = 500_000;

    /// <summary>The points for defeating a player.</summary>
    public const long PointsForLord = 20_000;

    /// <summary>Additional points for each player defeated in a row before.</summary>
    public const long PointsInRow = 2_000;

    // The computer's troops on the battlefield: row ids of the table "TroopsPosition".
    public const long Riders = 41001, Captain = 41002, BreadCart = 41004, SupplyWagon = 41006;

    /// <summary>The item that calls a supply wagon.</summary>
    public const long Horn = 60238;

    /// <summary>The flags that give a bonus to a whole side: row ids of the table "GWar".</summary>
    public static readonly long[] Flags = [41011, 41012, 41013];

    /// <summary>The points for defeating one of the computer's troops.</summary>
    public static long PointsFor(long position) => position switch { Riders => 10_000, Captain => 25_000, _ => 15_000 };

    /// <summary>The reward for each player of a guild, as a multiple of one tax collection, by the guild's place in its league.</summary>
    public static double RoundsOfTaxes(long league, long place) => (GuildsInLeague + 1 - place) * (league == 1 ? 1.5 : 1);

    /// <summary>How often a player's defeated troop can recover in one war.</summary>
    public static long Recoveries(GameTables tables) => tables.GetCSVIntData("ConfigVar", "CF_PAR1", "Gwar_Buhwal_Count");
}
