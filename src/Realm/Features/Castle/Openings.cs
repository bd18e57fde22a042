using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What a player can use because of the levels of his buildings.</summary>
static class Openings
{
    public static void Update(World world, Player player)
    {
        var castle = player.BuildingLevel(GameConstants.MainBuildingID);
        foreach (var building in world.Rows("BldBase"))
        {
            // Buildings that aren't open yet have level 0.
            if (player.BuildingLevel(building) == 0)
                player.Build(building, world.Cell("BldBase", "BLD_REQ_CASTLE_LV", building) <= castle ? 1 : 0);
        }
        Learning.CatchUp(player);
        LeaveHarbour(world, player);
        foreach (var formation in FormationRules.Taught(world.Tables, player.BuildingLevel(GameConstants.TrainingBuildingID)))
            Drill(player, formation);
    }

    /// <summary>Leads a player who has won the first front to the next one.</summary>
    static void LeaveHarbour(World world, Player player)
    {
        if (player[ENUMLIST._FIN_LAST_PLAYSCENARO_NATID] == FrontRules.Ternholm && player.Nations.GetValueOrDefault(FrontRules.Ternholm)?[ENUMLIST._FIN_NAT_CLEAR] == 1
            && player.Nations.Keys.FirstOrDefault(front => world.Cell("Nation", "NAT_REQ_SPAWN", front) == FrontRules.Ternholm) is > 0 and var next)
            player[ENUMLIST._FIN_LAST_PLAYSCENARO_NATID] = next;
    }

    /// <summary>Gives the player a formation, or a higher level of it.</summary>
    public static void Drill(Player player, long formation)
    {
        var family = FormationRules.FamilyOf(formation);
        if (!player.Formations.TryGetValue(family, out var record))
            player.Formations[family] = record = new Record();
        record[ENUMLIST._FIN_POS_ID] = Math.Max(record[ENUMLIST._FIN_POS_ID], formation);
    }
}
