using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GameConstants;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The silver that a young lord is led to spend. Once his fame suffices for a larger castle, its price is put aside.</summary>
static class Purse
{
    public static long Spare => Player.GetPlayerData(0, _FIN_PC_SILVER) - PutAside;

    static long PutAside =>
        BuildingUpgrades.IsRestricBldLv(Player.GetBuildingLV(MainBuildingID), MainBuildingID)
        && BuildingUpgrades.PriceOfNext(MainBuildingID, 1) is var price
        && Player.GetPlayerData(0, _FIN_PC_FAME) >= price[_FIN_PC_FAME] ? price[_FIN_PC_SILVER] : 0;
}
