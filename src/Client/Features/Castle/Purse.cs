using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The silver that a new player is advised to spend. If his fame is enough for the next castle level, the price of that is kept back.</summary>
static class Purse
{
    public static long Spare => Player.Amount(_FIN_PC_SILVER) - PutAside;

    static long PutAside =>
        BuildingUpgrades.IsRestricBldLv(Player.GetBuildingLV(MainBuildingID), MainBuildingID)
        && BuildingUpgrades.PriceOfNext(MainBuildingID, 1) is var price
        && Player.Amount(_FIN_PC_FAME) >= price[_FIN_PC_FAME] ? price[_FIN_PC_SILVER] : 0;
}
