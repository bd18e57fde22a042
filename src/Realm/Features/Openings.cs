using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What stands open to a lord because of the levels of his buildings.</summary>
static class Openings
{
    public static void Update(World world, Player player)
    {
        var castle = player.BuildingLevel(GameConstants.MainBuildingID);
        player[ENUMLIST._FIN_PC_LEVEL] = castle;
        foreach (var building in world.Rows("BldBase"))
        {
            // What is not open yet has a building site.
            if (player.BuildingLevel(building) == 0)
                player.Build(building, world.Cell("BldBase", "BLD_REQ_CASTLE_LV", building) <= castle ? 1 : 0);
        }
        foreach (var formation in FormationRules.Taught(world.Tables, player.BuildingLevel(GameConstants.TrainingBuildingID)))
            Drill(player, formation);
    }

    static void Drill(Player player, long formation)
    {
        var family = FormationRules.FamilyOf(formation);
        if (!player.Formations.TryGetValue(family, out var record))
            player.Formations[family] = record = new Record();
        record[ENUMLIST._FIN_POS_ID] = Math.Max(record[ENUMLIST._FIN_POS_ID], formation);
    }
}
