using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The server's data of a province: its country, and how many maps of plots it has.</summary>
public sealed class WorldProvince() : InventoryBase(_FIN_PROVI_START, _FIN_PROVI_END);

/// <summary>The land of a province that guilds hold.</summary>
public sealed class WorldAsset() : InventoryBase(_FIN_PROVIASSET_START, _FIN_PROVIASSET_END);

/// <summary>What the server has sent about the provinces. The rest is in the table "WorldProvince".</summary>
public sealed class CWorldMapDataMgr : IAccountState
{
    readonly RecordMap<WorldProvince> provinces = new(_FIN_PROVI_ID);
    readonly RecordMap<WorldAsset> assets = new(_FIN_PROVIASSET_ID);

    public static CWorldMapDataMgr Instance => Singleton<CWorldMapDataMgr>.Instance;

    WorldProvince AddNewWorldProvince(long ProID) => provinces.FindOrAdd(ProID, out _);

    WorldProvince? GetWorldProvince(long ProID) => provinces[ProID];

    WorldAsset AddNewWorldAsset(long ProID) => assets.FindOrAdd(ProID, out _);

    public WorldAsset? GetWorldAsset(long ProID) => assets[ProID];

    /// <summary>A value of a province; 0 if it isn't known.</summary>
    public long GetWorldProvinceVar(long ProID, long varName) =>
        GetWorldProvince(ProID)?.GetData(varName, out var value) == true ? value : 0;

    [OnRecord(_FIN_PROVI_ID)]
    void ProvinceArrived(CategoryRecord record) => Fill(AddNewWorldProvince(record.Category.Value), record);

    [OnRecord(_FIN_PROVIASSET_ID)]
    void AssetArrived(CategoryRecord record) => Fill(AddNewWorldAsset(record.Category.Value), record);

    static void Fill(InventoryBase into, CategoryRecord record)
    {
        into.UpdateDataPair([record.Category, record.Sub]);
        into.UpdateDataPair(record.Fields);
    }
}
