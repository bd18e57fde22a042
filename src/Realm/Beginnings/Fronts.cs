using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The fronts that a player can attack.</summary>
static class Fronts
{
    /// <summary>Opens the positions of a front for attacks.</summary>
    public static void Open(World world, Player lord, long front)
    {
        lord.Nations[front] = new Record();
        foreach (var position in world.Rows("TroopsPosition").Where(row => world.Cell("TroopsPosition", "TPOS_NAT", row) == front))
        {
            lord.TroopPositions[front][position] = new Record
            {
                [ENUMLIST._FIN_TROOPS_POS_TODAY_LEFT] = world.Cell("TroopsPosition", "TPOS_MAX_BATTLE", position),
            };
        }
    }
}
