/*
 * Raises a building by one or more levels in one paid request, then updates what depends on the
 * new level: letters, openings, sponsor gifts and presents.
 */
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The upgrade of a building.</summary>
sealed class Buildings(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2)]
    void Upgrade(Player player, long building, long levels)
    {
        // Level 0 means that the building isn't open yet; Openings gives it its first level, not
        // this request.
        if (levels is < 1 or > GameConstants.CONST_BUILDUP_ONCE_MAXLEVEL || player.BuildingLevel(building) is not (> 0 and var level))
            return;
        if (level + levels > BuildingRules.HighestLevel(world.Tables, player, building) || !BuildingRules.Exists(world.Tables, building, level + levels))
        {
            player.Message(building == GameConstants.MainBuildingID ? "NSYS_CANTUPGRADE_MAIN_BLD" : "NSYS_NO_REQLV_USEITEM");
            return;
        }
        if (!player.Pay(BuildingRules.Price(world.Tables, building, level, levels)))
            return;
        // Read before Build, so that waiting letters are delivered only when this upgrade brings
        // the letter box.
        var hadLetterBox = player.HasLetterBox;
        player.Build(building, level + levels);
        if (player.HasLetterBox && !hadLetterBox)
            player.DeliverWaitingLetters();
        Openings.Update(world, player);
        Sponsors.Reward(world, player);
        // The silver gifts in the list are reckoned from the taxes, which building levels can
        // change.
        Presents.Tell(player);
        player.Command(PacketCommandID.PCCOMMAND_GC_BUILDING_UPGRADE_PAR2, building, player.BuildingLevel(GameConstants.MainBuildingID));
    }
}
