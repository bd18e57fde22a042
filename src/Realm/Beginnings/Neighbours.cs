using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>Creates the neighbours: players whom the realm plays, so that nobody is alone. They are the same in every realm.</summary>
sealed class Neighbours(World world)
{
    const string List = "Lords.txt";
    const int Home = 1;
    const int MostOfOneTroop = 2;
    const long LadderFrom = 10;

    /// <summary>Neighbours up to this castle level place their archers badly, so that new players can beat them.</summary>
    const long LastBeginner = 20;

    /// <summary>The levels by which an army is below its player's castle, by what he mostly does.</summary>
    static readonly Dictionary<string, long> Behind = new() { ["fighter"] = 1, ["builder"] = 2, ["miner"] = 2, ["trader"] = 3, ["sleeper"] = 5 };

    static readonly Dictionary<string, Land> Lands = new() { ["farm"] = Land.Farm, ["silver"] = Land.SilverMine, ["iron"] = Land.IronMine };

    readonly Founding founding = new(world);
    readonly Veterans veterans = new(world);
    readonly List<TableRow> guests = [.. world.Tables.Rows("Commander").Where(row => row.Number("CMD_REQ_TAVE") == 1).OrderByDescending(StrengthOf)];

    /// <summary>Creates the neighbours who are missing. Do it before other players need plots.</summary>
    public void Settle()
    {
        var rows = RealmTables.List(world, List, numbers: "castle", texts: "country province leader guild duty motto plays there holds");
        if (rows.Count == 0)
            return;
        var known = world.State.Players.Values.ToLookup(lord => lord.Name);
        foreach (var (index, row) in rows.Index())
        {
            var lord = known[row.Key].FirstOrDefault() ?? MoveIn(row);
            lord.Habits = new Habits(row, index % 60);
            RememberDuels(lord, row);
            world.Neighbours.Add(lord);
        }
        new FirstGuilds(world).Found();
        Ladder.Rank(world);
    }

    /// <summary>Creates a neighbour from his row in the list.</summary>
    public Player MoveIn(TableRow row)
    {
        var castle = row.Number("castle");
        var lord = founding.Settler(Home, row.Key);
        lord.Notice = row.Text("motto") ?? "";
        lord[_FIN_PC_COUNTRY] = RowIn(row, "country");
        lord[_FIN_PC_PROVINCEID] = RowIn(row, "province");
        lord[_FIN_PC_LAST_PLAYTIME] = ServerTime.FromDate(world.Now.AddDays(row.Text("there") == "gone" ? -100 : -1));
        Build(lord, castle);
        for (var level = 2; level <= castle; level++)
            lord[_FIN_PC_ACC_FAME] += BuildingRules.Price(world.Tables, GameConstants.MainBuildingID, level)[_FIN_PC_FAME];
        Recruit(lord, RowIn(row, "leader"), Math.Max(castle - Behind.GetValueOrDefault(row.Text("plays") ?? ""), 1));
        var victory = GameConstants.GetWinnerCompetePoint(lord.Strength, lord.Strength);
        lord[_FIN_COMPE_RP] = VictoriesOf(row) * victory;
        world.Admit(lord);

        world.Settle(lord, Land.Castle, lord[_FIN_PC_PROVINCEID]);
        foreach (var land in (row.Text("holds") ?? "").Split(' ').Where(Lands.ContainsKey))
            world.Settle(lord, Lands[land], lord[_FIN_PC_PROVINCEID]);
        return lord;
    }

    /// <summary>Sets the total of laurels. Older realms don't have it yet.</summary>
    static void RememberDuels(Player lord, TableRow row)
    {
        if (lord[_FIN_PC_ACCUMULATE_JUSTICE] == 0)
            lord[_FIN_PC_ACCUMULATE_JUSTICE] = lord.LaurelsBefore = VictoriesOf(row) * Limits.LaurelsForDuel;
    }

    /// <summary>The number of past victories over equal players: one for each level since he can use ladder and duels, or two.</summary>
    static long VictoriesOf(TableRow row) => Math.Max(row.Number("castle") - LadderFrom, 0) * (row.Text("plays") == "climber" ? 2 : 1);

    void Build(Player lord, long castle)
    {
        lord.Build(GameConstants.MainBuildingID, castle);
        Openings.Update(world, lord);
        foreach (var building in lord.Buildings.Keys.Where(building => lord.BuildingLevel(building) > 0).ToList())
        {
            if (BuildingRules.Exists(world.Tables, building, castle))
                lord.Build(building, castle);
        }
        Openings.Update(world, lord);
    }

    /// <summary>Adds the leader and the best commanders of the tavern for this level, with the usual gear.</summary>
    void Recruit(Player lord, long leader, long level)
    {
        var first = world.Supply.Commander(lord, leader, level);
        var troops = new List<long> { first[_FIN_CUR_TMOS] };
        var stars = Math.Min(8, 1 + level / 16);
        foreach (var guest in guests.Where(guest => guest.ID != leader && guest.Number("CMD_GRADE") <= stars))
        {
            if (troops.Count >= FormationRules.MostCommanders(lord.BuildingLevel(GameConstants.TrainingBuildingID)))
                break;
            if (troops.Count(one => one == guest.Number("CMD_CUR_TMOS")) >= MostOfOneTroop)
                continue;
            troops.Add(world.Supply.Commander(lord, guest.ID, level)[_FIN_CUR_TMOS]);
        }
        foreach (var commander in lord.Commanders.Values)
            veterans.Prepare(lord, commander);
        founding.Line(lord, archersInFront: lord.BuildingLevel(GameConstants.MainBuildingID) <= LastBeginner);
        lord.Lead(first);
    }

    static long StrengthOf(TableRow commander) =>
        commander.Number("CMD_GRADE") * 1_000 + commander.Number("CMD_STR") + commander.Number("CMD_INT") + commander.Number("CMD_WIL");

    /// <summary>The row id at the end of a cell, which begins with a name for readers.</summary>
    public static long RowIn(TableRow row, string column) => CSVStream.GetInt((row.Text(column) ?? "").Split(' ')[^1]);
}
