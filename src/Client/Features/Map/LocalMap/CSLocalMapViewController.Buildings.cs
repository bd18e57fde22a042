using ZPGUIManager;
using static Larkon.Shared.GameConstants;

namespace Larkon.Client;

/// <summary>The buildings of the player's castle. Their sprites depend on their levels.</summary>
public sealed partial class CSLocalMapViewController
{
    const int Stages = 3;

    const float BeforeBuildings = -3;

    static GameTables Tables => CSVDataParser.Instance.Tables;

    /// <summary>The sprite of a building at a level. At level 0 it is a building site.</summary>
    public static string? GetBldSpriteName(long building, long level)
    {
        for (var stage = 1; level > 0 && stage <= Stages; stage++)
        {
            if (Tables.GetCSVIntData("BldBase", $"BLD_SPR_REQ_{stage}", building) >= level)
                return Tables.GetCSVData("BldBase", $"BLD_SPR_{stage}", building);
        }
        return Tables.GetCSVData("BldBase", "BLD_SPR_0", building);
    }

    /// <summary>The object of a building on the map; null if it isn't there.</summary>
    public static CSObjectSprite? FindBuildingSprite(long building) =>
        Find(GetBldSpriteName(building, CSPlayer.Instance.GetBuildingLV(building)), building);

    /// <summary>Draws all buildings again, and the background, which also changes with the castle's level.</summary>
    public void MakeMyBuildingSprite()
    {
        if (CSPlayer.Instance is not { CurBGMapState: BGMapState.BGMapS_MYCity, MyNation: { } nation })
            return;
        DeleteAllLocalMapViewObject();
        ShowBackground(GetMyCityMap());
        if (IsBeyondSeaGate)
        {
            AddHallOnQuay();
            return;
        }
        foreach (var (building, _) in nation.Buildings)
            AddBuilding(building, CSPlayer.Instance.GetBuildingLV(building));
        AddPeople();
        AddHalidomSprite();
        CastleSigns.CheckHalidom_Alarm();
    }

    /// <summary>Draws the castle again. The sparks come after that, because they need the new sprite.</summary>
    [OnVarChanged(ENUMLIST._FIN_PC_BLD_LV)]
    void OnBuildingGrown(long level, long before, long building)
    {
        Game.Current.AtEndOfStep(MakeMyBuildingSprite);
        if (level > before)
            Game.Current.AtEndOfStep(() => MakeEffectBuildingLvUp(building));
    }

    static void MakeEffectBuildingLvUp(long building)
    {
        if (FindBuildingSprite(building) is { } grown)
            CSParticleEffectMgr.Instance.CreateEffect("Effect/SkillMagic/Effects/manaRitual", grown.Owner.WorldPosition with { Z = BeforeBuildings });
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_MyBuilding)]
    static void OnMyBuildingClicked(long building)
    {
        if (CSPlayer.Instance.GetBuildingLV(building) > 0 && !(building == MainBuildingID && MissionOffers.Instance.HearOfferAtCastle()))
            BuildingWindow.Open_5129_WIN_Building(building);
    }

    void AddBuilding(long building, long level)
    {
        if (GetBldSpriteName(building, level) is not { } look)
            return;
        var made = MakeSpriteObject(
            look, building, Tables.GetCSVIntData("BldBase", "BLD_BASE_XPOS", building), Tables.GetCSVIntData("BldBase", "BLD_BASE_YPOS", building));
        if (made is null)
            return;
        (made.SPType, made.Par1) = (SpriteObjectType.SPOT_MyBuilding, building);
        if (level == 0)
            made.Lit += isOn => TellOfSite(made, isOn);
        else
            CWorldMapViewController.MakeObjectName(made, NameOf(building), level,
                isOnHover: building is >= PrivateHouseBID_Start and <= PrivateHouseBID_End);
    }

    static void TellOfSite(CSObjectSprite site, bool isOn)
    {
        if (isOn)
            BuildingSiteTooltip.OpenMyBuildingTooltip(site);
        else
            BuildingSiteTooltip.CloseMyBuildingTooltip();
    }

    /// <summary>The name of a building. That of the castle contains the player's name.</summary>
    static string NameOf(long building) => building == MainBuildingID
        ? $"{CSUsersInfo.Instance.GetPlayerName(CSPlayer.Instance.AID)} {StringManager.Instance.GetString_KR(3900058)}"
        : CSVDataParser.Instance.GetKoreanName("BldBase", "BLD_BASE_NAME", building) ?? "";
}
