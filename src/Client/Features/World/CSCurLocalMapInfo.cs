using System.Buffers.Binary;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What players can hold on the maps of a province. The server uses these numbers.</summary>
public enum WorldAssetType : long
{
    WorldAssetType_City = 1,
    WorldAssetType_Farm,
    WorldAssetType_Silver,
    WorldAssetType_Iron,
}

/// <summary>A place on the map in view, and its owner.</summary>
public sealed class PriResource() : InventoryBase(_FIN_SM_START, _FIN_PRIC_END)
{
    /// <summary>The account that holds the place; 0 for nobody.</summary>
    public long Owner => Math.Max(0, GetData(_FIN_PRIC_OWNER_AID, out var lord) ? lord : GetVarValue(_FIN_SM_OWNER_AID));
}

/// <summary>The map of a province that is in view: which one it is, and who holds what there.</summary>
public sealed partial class CSCurLocalMapInfo : IAccountState
{
    const int RecordSize = 16;

    readonly SortedDictionary<long, PriResource> spots = [];

    public static CSCurLocalMapInfo Instance => Singleton<CSCurLocalMapInfo>.Instance;

    /// <summary>The province, the kind of land and the floor (from 0) of the last map that has arrived.</summary>
    public long LastRequestProID { get; private set; } = -1;

    public long LastReqResourceType { get; private set; } = -1;

    public long LastReqFloor { get; private set; } = -1;

    /// <summary>The part of the guilds' map that the player has seen last.</summary>
    public long LastRequestGuildCityLayer { get; set; } = -1;

    public void ClearCurLocalMapInfo() => spots.Clear();

    /// <summary>The record of a place, or a new one.</summary>
    public PriResource AddNewLocalResource(long SubIndex)
    {
        if (!spots.TryGetValue(SubIndex, out var spot))
            spots.Add(SubIndex, spot = new PriResource());
        return spot;
    }

    public PriResource? GetLocalResources(long SubIndex) => spots.GetValueOrDefault(SubIndex);

    /// <summary>The place that a player holds on this map; negative if he holds none.</summary>
    public long GetLocalResourcesIndex(long OwnerAID) =>
        spots.Where(spot => spot.Value.Owner == OwnerAID).Select(spot => (long?)spot.Key).FirstOrDefault() ?? Sentinel.ErrorValue;

    /// <summary>Reads the owners. Each record has four 32-bit numbers: the player, his place, the end of its truce, and what it brings.</summary>
    public void OnArrivedNewLocalInfo(long ProID, long assetType, long Floor, ReadOnlySpan<byte> inputBuf)
    {
        (LastRequestProID, LastReqResourceType, LastReqFloor) = (ProID, assetType, Floor);
        ClearCurLocalMapInfo();
        for (; inputBuf.Length >= RecordSize; inputBuf = inputBuf[RecordSize..])
        {
            var index = Number(inputBuf, 1);
            var spot = AddNewLocalResource(index);
            if (assetType == (long)WorldAssetType.WorldAssetType_City)
            {
                spot.UpdateDataPair([
                    new(_FIN_PRIC_OWNER_AID, Number(inputBuf, 0)), new(_FIN_PRIC_PRO_ID, ProID), new(_FIN_PRIC_FLOOR, Floor),
                    new(_FIN_PRIC_SUBINDEX, index)]);
            }
            else
            {
                spot.UpdateDataPair([
                    new(_FIN_SM_TYPE, assetType), new(_FIN_SM_OWNER_AID, Number(inputBuf, 0)), new(_FIN_SM_PRO_ID, ProID), new(_FIN_SM_FLOOR, Floor),
                    new(_FIN_SM_SUBINDEX, index), new(_FIN_SM_LEFT_TIME, Number(inputBuf, 2)), new(_FIN_SM_AMOUNT, Number(inputBuf, 3))]);
            }
        }
        FloorWindows.SetFloorOnGUI(ProID, assetType, Floor);
        PlotWindow.FollowMap();
        LordWindows.CheckMyNoticeUI();
    }

    /// <summary>Requests the map again after a battle. If the player has returned to another kind of land, requests that of his own province.</summary>
    public void ReRequestCurLocalInfo(BGMapState wantingMapState)
    {
        var own = wantingMapState switch
        {
            BGMapState.BGMapS_Farm => WorldAssetType.WorldAssetType_Farm,
            BGMapState.BGMapS_City => WorldAssetType.WorldAssetType_City,
            _ => default,
        };
        if (own != default && LastReqResourceType != (long)own)
            CSBackGroundViewController.Instance.RequestOwnLand(own);
        else
            CSBackGroundViewController.Instance.RequestLocalInfo(LastRequestProID, LastReqResourceType, LastReqFloor);
    }

    public void ResourceMovementLeftButtonClicked() => GoToFloor(LastReqFloor - 1);

    public void ResourceMovementRightButtonClicked() => GoToFloor(LastReqFloor + 1);

    /// <param name="Value">The number of the floor, from 1.</param>
    public void ResourceMovementAreaButtonClicked(long Value) => GoToFloor(Value - 1);

    void GoToFloor(long floor) => CSBackGroundViewController.Instance.RequestLocalInfo(LastRequestProID, LastReqResourceType, floor);

    [OnBinary(PacketCommandID.PCCOMMAND_GC_LOCAL_MAPINFO_BIN)]
    void SpotsArrived(Packet packet) => OnArrivedNewLocalInfo(packet.Param.par1, packet.Param.par2, packet.Param.par3, packet.Body);

    /// <summary>Called when a single place has another owner.</summary>
    [OnRecord(_FIN_PRIC_SUBINDEX)]
    void SpotChanged(CategoryRecord record)
    {
        var spot = AddNewLocalResource(record.Category.Value);
        spot.Clear();
        spot.UpdateDataPair([record.Category, record.Sub]);
        spot.UpdateDataPair(record.Fields);
        PlotWindow.FollowMap();
    }

    static long Number(ReadOnlySpan<byte> record, int place) => BinaryPrimitives.ReadInt32LittleEndian(record[(place * sizeof(int))..]);
}
