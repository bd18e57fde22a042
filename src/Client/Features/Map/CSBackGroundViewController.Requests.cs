using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What the maps of the island ask the server for.</summary>
public sealed partial class CSBackGroundViewController
{
    static readonly Dictionary<WorldAssetType, long> OwnFloors = new()
    {
        [WorldAssetType.WorldAssetType_City] = _FIN_PC_CASTLEFLOOR_INDEX, [WorldAssetType.WorldAssetType_Farm] = _FIN_PC_FARMFLOOR_INDEX,
    };

    public void RequestWorldInfo() => CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_WORLDINFO);

    /// <summary>Asks who holds what on a map of a province. What is known of the present one is forgotten.</summary>
    public void RequestLocalInfo(long ProID, long assetType, long Floor)
    {
        CSCurLocalMapInfo.Instance.ClearCurLocalMapInfo();
        CSPlayer.Instance.SeekNobody();
        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_LOCALINFO_PAR3, ProID, assetType, Floor);
    }

    /// <summary>Asks for the map of the player's own province where his castle or his field lies.</summary>
    public void RequestOwnLand(WorldAssetType land) => RequestLocalInfo(
        CSPlayer.Instance.GetPlayerData(0, _FIN_PC_PROVINCEID), (long)land, Math.Max(0, CSPlayer.Instance.GetPlayerData(0, OwnFloors[land])));

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_WORLDINFO)]
    public static void LoadGlobalCityInfo()
    {
        CWorldMapViewController.Instance.MakeCitySprite();
        Check20Lv();
    }

    /// <summary>Whoever may choose a country now is asked for it on the map of the world.</summary>
    static void Check20Lv()
    {
        if (CSPlayer.Instance.IsSelectableCountry)
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQUEST_COUNTRYINFO);
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_SENDCOMPLETE_LOCALINFO_PAR3)]
    static void LoadLocalInfoItemSprite(long ProID, long assetType, long Floor) =>
        CSLocalMapViewController.Instance.MakeLocalObjectSprite((WorldAssetType)assetType);

    /// <summary>The player's castle has moved: he sees its new surroundings.</summary>
    [OnVarChanged(_FIN_PC_PROVINCEID)]
    void GoToNewProvince(long province, long before)
    {
        if (province != before && before > 0 && CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None && ChangeState(BGMapState.BGMapS_City))
            RequestOwnLand(WorldAssetType.WorldAssetType_City);
    }
}
