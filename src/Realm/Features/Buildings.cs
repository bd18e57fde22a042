using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The upgrade of a building: who may, and what it costs.</summary>
sealed class Buildings(World world)
{
    // What a level costs: the column of the building's table, what pays for it, and what is said when there is too little.
    static readonly (string Column, long Purse, string Refusal)[] Costs =
    [
        ("_REQ_FAME", ENUMLIST._FIN_PC_FAME, "NSYS_NO_FAME"),
        ("_REQ_SILVER", ENUMLIST._FIN_PC_SILVER, "NSYS_NOMONEY_SILVER"),
        ("_REQ_IRON", ENUMLIST._FIN_PC_IRON, "NSYS_NO_IRON"),
    ];

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2)]
    void Upgrade(Player player, long building, long levels)
    {
        if (levels is < 1 or > GameConstants.CONST_BUILDUP_ONCE_MAXLEVEL || player.BuildingLevel(building) is not (> 0 and var level))
            return;
        if (level + levels > HighestLevel(player, building))
        {
            player.Message(building == GameConstants.MainBuildingID ? "NSYS_CANTUPGRADE_MAIN_BLD" : "NSYS_NO_REQLV_USEITEM");
            return;
        }
        var prices = Costs.Select(cost => Price(building, cost.Column, level, levels)).ToArray();
        for (var i = 0; i < Costs.Length; i++)
        {
            if (player[Costs[i].Purse] < prices[i])
            {
                player.Message(Costs[i].Refusal);
                return;
            }
        }

        for (var i = 0; i < Costs.Length; i++)
            player[Costs[i].Purse] -= prices[i];
        player.Build(building, level + levels);
        Openings.Update(world, player);
        player.Command(PacketCommandID.PCCOMMAND_GC_BUILDING_UPGRADE_PAR2, building, player.BuildingLevel(GameConstants.MainBuildingID));
    }

    /// <summary>The province limits the castle, the castle all others, and the table each of them.</summary>
    long HighestLevel(Player player, long building)
    {
        var allowed = building == GameConstants.MainBuildingID
            ? world.Cell("WorldProvince", "WP_REQ_LV", player[ENUMLIST._FIN_PC_PROVINCEID])
            : player.BuildingLevel(GameConstants.MainBuildingID);
        return Math.Min(allowed, world.Rows(Table(building)).DefaultIfEmpty().Max());
    }

    long Price(long building, string column, long level, long levels)
    {
        var prefix = world.Tables["BldBase"]?.GetStringData(building, "BLD_BASE_INFO_COLNAME");
        var price = 0L;
        for (var next = level + 1; next <= level + levels; next++)
            price += world.Cell(Table(building), prefix + column, next);
        return price;
    }

    string Table(long building) => world.Tables["BldBase"]?.GetStringData(building, "BLD_BASE_INFO_FILENAME") ?? "";
}
