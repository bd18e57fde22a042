namespace Larkon.Shared;

/// <summary>What the realm tells of the war of the guilds, in its var.</summary>
public enum GuildWarState { Over, Applications, War }

/// <summary>The stages of a war of the guilds, by their numbers in the protocol.</summary>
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

/// <summary>What a member asks for before a war, by the numbers of the protocol.</summary>
public enum GWAR_APPLY_COMMAND
{
    GWAR_APPLY_COMMAND_APPLY = 1,
    GWAR_APPLY_COMMAND_CANCEL,
    GWAR_APPLY_COMMAND_ACCEPT,
    GWAR_APPLY_COMMAND_DENY,
    GWAR_APPLY_COMMAND_ROLE,
}

/// <summary>How a member's wish to fight stands.</summary>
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

/// <summary>The war of the guilds: eight of them in two leagues, two rounds on a field, and points.</summary>
public static class GuildWarRules
{
    public const int Leagues = 2;
    public const int GuildsInLeague = 4;

    /// <summary>A guild's place among all that fight, from 1 on: the first league comes before the second one. 0 for one that stays at home.</summary>
    public static long PlaceAmongAll(long league, long placeInLeague) =>
        league > 0 && placeInLeague > 0 ? (league - 1) * GuildsInLeague + placeInLeague : 0;

    /// <summary>So many may fight for a guild.</summary>
    public const int MostFighters = 20;

    /// <summary>So many points end a round.</summary>
    public const long PointsToWin = 500_000;

    /// <summary>So many points a lord brings whoever beats him.</summary>
    public const long PointsForLord = 20_000;

    /// <summary>More for each enemy whom he has beaten in a row before.</summary>
    public const long PointsInRow = 2_000;

    // Who stands between the camps: rows of "TroopsPosition".
    public const long Riders = 41001, Captain = 41002, BreadCart = 41004, SupplyWagon = 41006;

    /// <summary>The item that calls a wagon with supplies.</summary>
    public const long Horn = 60238;

    /// <summary>The flags that help a whole side: rows of "GWar".</summary>
    public static readonly long[] Flags = [41011, 41012, 41013];

    /// <summary>What those who belong to no lord are worth.</summary>
    public static long PointsFor(long position) => position switch { Riders => 10_000, Captain => 25_000, _ => 15_000 };

    /// <summary>How many rounds of his taxes a place in its league brings each fighter of a guild.</summary>
    public static double RoundsOfTaxes(long league, long place) => (GuildsInLeague + 1 - place) * (league == 1 ? 1.5 : 1);

    /// <summary>How often a fighter gets up again in one war.</summary>
    public static long Recoveries(GameTables tables) => tables.GetCSVIntData("ConfigVar", "CF_PAR1", "Gwar_Buhwal_Count");
}
