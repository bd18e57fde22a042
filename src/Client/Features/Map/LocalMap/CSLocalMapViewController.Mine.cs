using System.Numerics;
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The gem mine: the map for choosing a gallery, and the floor on which the player is.</summary>
public sealed partial class CSLocalMapViewController
{
    const float GroundOfMine = 4;

    /// <summary>Whether the player is in the mine, where the server uses world units. Everywhere else it uses design units.</summary>
    public static bool IsInMine => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_JewelDun;

    /// <summary>The shaft or the horn stone to which the player's troop is walking.</summary>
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

    /// <summary>Adds the name and the remaining strength above a troop.</summary>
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

    /// <summary>Shows the selected troop in the panel, or opens the windows about a boss.</summary>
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
