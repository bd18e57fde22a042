using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What stands open to a lord because of the levels of his buildings.</summary>
static class Openings
{
    // Formations come in families of ten: the rows are their levels, the number that ends in 0 is the family's.
    const long Family = 10;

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

        var training = player.BuildingLevel(GameConstants.TrainingBuildingID);
        foreach (var formation in world.Rows("Formation").Order())
        {
            if (formation > Family && formation % Family != 0 && world.Cell("Formation", "FORM_REQ_MOSSPECIAL", formation) == 0
                && world.Cell("Formation", "FORM_REQ_LV", formation) <= training)
                Drill(player, formation);
        }
    }

    static void Drill(Player player, long formation)
    {
        var family = formation / Family * Family;
        if (!player.Formations.TryGetValue(family, out var record))
            player.Formations[family] = record = new Record();
        record[ENUMLIST._FIN_POS_ID] = Math.Max(record[ENUMLIST._FIN_POS_ID], formation);
    }
}
