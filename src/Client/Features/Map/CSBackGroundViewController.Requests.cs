using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the maps of the island request from the server.</summary>
public sealed partial class CSBackGroundViewController
{
    static readonly Dictionary<WorldAssetType, long> OwnFloors = new()
    {
        [WorldAssetType.WorldAssetType_City] = _FIN_PC_CASTLEFLOOR_INDEX, [WorldAssetType.WorldAssetType_Farm] = _FIN_PC_FARMFLOOR_INDEX,
    };

    public void RequestWorldInfo() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_WORLDINFO);

    /// <summary>Requests the owners of all spots on a map of a province. Those of the present map are cleared.</summary>
    public void RequestLocalInfo(long ProID, long assetType, long Floor)
    {
        CSCurLocalMapInfo.Instance.ClearCurLocalMapInfo();
        CSPlayer.Instance.SeekNobody();
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_LOCALINFO_PAR3, ProID, assetType, Floor);
    }

    /// <summary>Requests the map of the player's own province on which his castle or his field is.</summary>
    public void RequestOwnLand(WorldAssetType land) => RequestLocalInfo(
        CSPlayer.Instance.Amount(_FIN_PC_PROVINCEID), (long)land, Math.Max(0, CSPlayer.Instance.GetPlayerData(0, OwnFloors[land])));

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_WORLDINFO)]
    public static void LoadGlobalCityInfo()
    {
        CWorldMapViewController.Instance.MakeCitySprite();
        Check20Lv();
    }

    /// <summary>Asks a player for his country as soon as he can choose one.</summary>
    static void Check20Lv()
    {
        if (CSPlayer.Instance.IsSelectableCountry)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_COUNTRYINFO);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_LOCALINFO_PAR3)]
    static void LoadLocalInfoItemSprite(long ProID, long assetType, long Floor) =>
        CSLocalMapViewController.Instance.MakeLocalObjectSprite((WorldAssetType)assetType);

    /// <summary>Shows the new surroundings when the player's castle has moved to another province.</summary>
    [OnVarChanged(_FIN_PC_PROVINCEID)]
    void GoToNewProvince(long province, long before)
    {
        if (province != before && before > 0 && CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None && ChangeState(BGMapState.BGMapS_City))
            RequestOwnLand(WorldAssetType.WorldAssetType_City);
    }
}
