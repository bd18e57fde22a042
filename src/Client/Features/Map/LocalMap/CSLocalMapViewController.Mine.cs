using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The gem mine on the screen: its galleries to choose from, and the floor on which the player is.</summary>
public sealed partial class CSLocalMapViewController
{
    const float GroundOfMine = 4;

    /// <summary>Where the server counts in units of the world instead of points of the design.</summary>
    public static bool IsInMine => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_JewelDun;

    /// <summary>The shaft or the horn stone to which the player is on his way.</summary>
    public MineTouch? WantedInMine { get; set; }

    static string GroundPath =>
        Tables.GetCSVData("ConfigVar", "CF_DESC", "Jewel_Dun_Map") is { Length: > 1 } path ? path : "Mesh/Background/JewelDungeon/JewelDungeon01";

    [OnSpriteClicked(SpriteObjectType.SPOT_JewelDungeon)]
    static void GoToMine()
    {
        if (CSUtils.Instance.IsHUDMainBtnState || !CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Jewel_Nation))
            return;
        GUIManager.Instance.DeleteResourceSubInfoWindow();
    }

    [OpensMap(BGMapState.BGMapS_Jewel_Nation)]
    void OpenGalleries()
    {
        OpenMap(null);
        UIPrefabManager.Instance.UIOpen("g46_1");
    }

    [ClosesMap(BGMapState.BGMapS_Jewel_Nation)]
    static void CloseGalleries() => UIPrefabManager.Instance.UIDeleteAll();

    [OpensMap(BGMapState.BGMapS_Jewel_Dungeon)]
    void OpenFloor()
    {
        OpenMap(null);
        CS2DAssetManager.Instance.OpenGO(GroundPath, null, new Vector3(0, 0, GroundOfMine));
        MakeAllDungeonObject();
        CSCameraManager.Instance.MCam?.UpdateMainCamearaPosition(GetTObjectPosition(DungeonManager.Instance.GetPlayerDunTroopsObject()));
        (UIPrefabManager.Instance.UIOpen("g46_5") as CSG46_5)?.CloseInfoUI();
        CSG46_5.UpdateAlarm(LetterNews.Instance.IsMailAlarmState);
        CSPlayer.Instance.CheckSpecialQuestComplete(Deed.SeeMine);
    }

    [ClosesMap(BGMapState.BGMapS_Jewel_Dungeon)]
    void CloseFloor()
    {
        FreeSelectObject();
        UIPrefabManager.Instance.UIDeleteAll();
        CS2DAssetManager.Instance.DestroyGO(GroundPath);
        CS2DAssetManager.Instance.DestroyClones("g46_11");
        CS2DAssetManager.Instance.DestroyClones("s6_1");
    }

    /// <summary>Hangs a name, and what is left of its strength, over a troop.</summary>
    static void AddTag(CSObjectSprite shown, DunTroopsObject troop)
    {
        if (troop.IsRaidBoss())
            return;
        var made = CS2DAssetManager.Instance.GetClone("s6_1", troop.SpriteKeyName) ?? CS2DAssetManager.Instance.OpenClone("s6_1", troop.SpriteKeyName);
        if (made?.Get<CSS6_1>() is not { } tag)
            return;
        tag.SetDunTroopsObj(troop);
        tag.Set_Name();
        shown.Owner.Add(new TagCarrier { Tag = tag });
    }

    /// <summary>A troop of the mine has been chosen: the panel tells about it, or the windows of a foreman.</summary>
    static void ShowChosenInMine(DunTroopsObject troop)
    {
        if (!troop.IsRaidBoss())
        {
            (UIPrefabManager.Instance.GetUIManager("g46_5") as CSG46_5)?.OpenInfoUI(troop.GetID());
            return;
        }
        CSRaidInfo.Instance.IsOpenJewelRaidUI = true;
        CSRaidInfo.Instance.RequestRaidInfo(DungeonManager.Instance.JewelNationGID);
    }

    static void ForgetChosenInMine() => (UIPrefabManager.Instance.GetUIManager("g46_5") as CSG46_5)?.CloseInfoUI();
}
