using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The player's reputation in a gallery of the mine. When it is full, he can call out the foreman once.</summary>
static class Trust
{
    public static bool IsFull(Player lord, long gallery) => lord.Reputations.GetValueOrDefault(gallery)?[_FIN_REPUTE_VALUE] >= MineRules.FullTrust;

    public static void Gain(Player lord, long gallery, long points)
    {
        var wasFull = IsFull(lord, gallery);
        if (!lord.Reputations.TryGetValue(gallery, out var trust))
            lord.Reputations[gallery] = trust = new Record();
        trust[_FIN_REPUTE_VALUE] = Math.Min(MineRules.FullTrust, trust[_FIN_REPUTE_VALUE] + points * MineRules.TrustForPoint);
        trust[_FIN_REPUTE_ACCVALUE] += points * MineRules.TrustForPoint;
        if (!wasFull && IsFull(lord, gallery))
            lord.Message("TEXTBOX_DUNGEON_REPUTE_MAX");
    }

    public static void Spend(Player lord, long gallery) => lord.Reputations[gallery][_FIN_REPUTE_VALUE] = 0;
}
