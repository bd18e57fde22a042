using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Makes dungeons short enough for a test.</summary>
static class TestExpedition
{
    /// <summary>Marks the position as won that opens the first dungeon.</summary>
    public static void OpenWay(Player lord)
    {
        if (!lord.TroopPositions.ContainsKey(FrontRules.PetrelStack))
            Fronts.Open(lord.World, lord, FrontRules.PetrelStack);
        lord.TroopPositions[FrontRules.PetrelStack][FrontRules.Larder][_FIN_TROOPS_POS_WIN] = 1;
    }

    /// <summary>Leaves each enemy only a single soldier.</summary>
    public static void Weaken(Field field)
    {
        foreach (var people in field.Troops.Where(troop => troop.Army is not null).Select(troop => troop.Army!.People.Values))
        {
            foreach (var (number, one) in people.Index())
                one[_FIN_CUR_FORCE] = number == 0 ? 1 : 0;
        }
    }
}
