using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.GameConstants;

namespace Larkon.Client;

/// <summary>The map of the island, with a town for each province: the player's own, the opposing ones, and those to which he could move.</summary>
public sealed partial class CWorldMapViewController : IAccountState
{
    const string Provinces = "WorldProvince";
    const string AttackableSign = "CompulsorySprite/Etc/World_MAttackable_Sign";
    const string HoverLine = "World2/Etcs/World_HoverCity_Line";

    /// <summary>Groups of provinces that are not on the map.</summary>
    const long FirstHidden = 10, SecondHidden = 20;

    const byte Faded = 128;

    const long NeedsLevel = 3900397;

    /// <summary>Towns are smaller than the troops on which the sign is usually shown.</summary>
    const float SignScale = 0.65f;

    static readonly Color OwnProvince = new(255, 235, 4);

    // The positions of the marks, relative to the middle of a town.
    static readonly Vector3 AroundTown = new(1.1f, -5, 0.02f);
    static readonly Vector3 BesideTown = new(-7, 10.5f, -0.01f);
    static readonly Vector3 OverTown = new(9.2f, 9, -0.01f);

    static readonly Dictionary<long, string> Flags = new()
    {
        [CONST_COUNTRY_YUI] = "Flag/World_Flag_Wei", [CONST_COUNTRY_CHOC] = "Flag/World_Flag_Chok", [CONST_COUNTRY_O] = "Flag/World_Flag_Wu",
    };

    SceneObject? clouds;

    public static CWorldMapViewController Instance => Singleton<CWorldMapViewController>.Instance;

    /// <summary>The town of a province; null if another map is shown.</summary>
    public static CSObjectSprite? GetCitySprite(long ProID) =>
        CSCharacterObjectInfoManager.Instance.FindObjectInfo(
            CSLocalMapViewController.GetSpriteKeyName(CSVDataParser.Instance.GetCSVData(Provinces, "WP_SPR", ProID), ProID));

    /// <summary>Adds the towns, when the server has sent all provinces.</summary>
    public void MakeCitySprite()
    {
        if (CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_World)
            return;
        CSLocalMapViewController.Instance.DeleteAllLocalMapViewObject();
        foreach (var province in CSVDataParser.Instance.Tables.Rows(Provinces).Where(row => row.Number("WP_GROUP") is not (FirstHidden or SecondHidden)))
            MakeCity(province);
    }

    [OpensMap(BGMapState.BGMapS_World)]
    void LoadWorldBackGround()
    {
        CSLocalMapViewController.Instance.OpenMap("SecondBundles/Img/Background/WorldMapIMG");
        clouds = Game.Current.Templates.TryBuild("Effect/Background/MapCloud/MapCloudMain");
        CSBattleObjectMgr.PlayWorldStartBG();
    }

    [ClosesMap(BGMapState.BGMapS_World)]
    void UnloadWorldBackGround()
    {
        if (clouds.Exists())
            clouds.Destroy();
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_WorldCity)]
    static void OnWorldCityClicked(long ProID)
    {
        if (CSVDataParser.Instance.GetCSVTable(Provinces)?.Row(ProID) is { } province && new ProvinceView(province).IsInReach)
            WorldCityWindow.OpenAssetUI_5281_WIN_WorldCity(ProID);
    }

    /// <summary>Removes the signs for attacks: without a deputy the player can't attack provinces.</summary>
    [OnCommand(PacketCommandID.PCCOMMAND_GC_COMPLETE_SKIP_DEPUTY_PAR0)]
    static void DetachedAllSpriteAttackableSign() => CSCharacterObjectInfoManager.Instance.DetachedAllSprite(AttackableSign);

    static void MakeCity(TableRow province)
    {
        if (CSLocalMapViewController.Instance.MakeTown(province) is not { } made)
            return;
        var view = new ProvinceView(province);
        (made.Par1, made.SPType) = (province.ID, view.IsCity ? SpriteObjectType.SPOT_WorldCity : SpriteObjectType.SPOT_WorldAsset);
        if (!view.IsInReach)
        {
            made.Sprite!.Color = made.Sprite.Color with { A = Faded };
            if (view.IsCity)
                MakeObjectName(made, $"{Name(province)}  ({StringManager.Instance.GetString_KR(NeedsLevel)} {view.Least})", isOnHover: true);
            return;
        }
        MakeObjectName(made, Name(province), colour: view.IsOwn ? OwnProvince : Color.White);
        if (view.IsOwn)
            AttatchCitySprite(province.ID, "World2/Etcs/World_MyCity_Line", AroundTown);
        if (view.IsFacing)
            AttatchCitySprite(province.ID, "World2/Etcs/World_RedCity_Line", AroundTown);
        if (view.IsAttackable)
            AttatchCitySprite(province.ID, AttackableSign, BesideTown)?.Owner.LocalScale = new Vector3(SignScale);
        else if (view.IsMovable)
            AttatchCitySprite(province.ID, "World2/Etcs/World_Movable_Sign", BesideTown);
        if (Flags.TryGetValue(view.Country, out var flag))
            AttatchCitySprite(province.ID, flag, OverTown);
        made.Lit += isOn =>
        {
            DetatchCitySprite(province.ID, HoverLine);
            if (isOn)
                AttatchCitySprite(province.ID, HoverLine, AroundTown);
        };
    }

    static string Name(TableRow province) => CSVDataParser.Instance.GetKoreanName(Provinces, "WP_NAME", province.ID) ?? "";

    /// <summary>Adds a mark to a town. The sign for attacks can be clicked like the town itself; the others ignore the pointer.</summary>
    static CSObjectSprite? AttatchCitySprite(long ProID, string spritePath, Vector3 place) => GetCitySprite(ProID) is { } town
        ? CSCharacterObjectInfoManager.Instance.AttatchSprite(town, spritePath, place, spritePath + ProID, isSign: spritePath == AttackableSign)
        : null;

    static void DetatchCitySprite(long ProID, string spritePath) => CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(spritePath + ProID);
}
