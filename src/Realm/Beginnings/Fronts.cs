using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Where a lord can go to war.</summary>
static class Fronts
{
    /// <summary>The enemies of a front let themselves be fought.</summary>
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
