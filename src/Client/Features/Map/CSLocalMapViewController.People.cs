using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Those who wait before the castle for its lord.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>The clerk who keeps the list of sponsors.</summary>
    void AddRecommendSprite()
    {
        const int sponsors = 5593901;
        if (GlobalConfig.Instance.IsTessel || MakeSpriteObject("CompulsorySprite/NPC/Npc_02", 0, 752, 384) is not { } clerk)
            return;
        clerk.SPType = SpriteObjectType.SPOT_Recommend;
        CWorldMapViewController.MakeObjectName(clerk, StringManager.Instance.GetString_KR(sponsors) ?? "", isOnHover: true);
    }

    /// <summary>The ring where lords fight each other.</summary>
    void AddManToManSprite()
    {
        const int duels = 3900973;
        if (CSPlayer.Instance.GetBuildingLV(GlobalVar.MainBuildingID) < GameConstants.LevelForDuels
            || MakeSpriteObject("CompulsorySprite/Building/ManToMan_01", 0, 262, 520) is not { } ring)
            return;
        ring.SPType = SpriteObjectType.SPOT_ManToMan;
        CWorldMapViewController.MakeObjectName(ring, StringManager.Instance.GetString_KR(duels) ?? "");
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_Recommend)]
    static void OnRecommendClicked()
    {
        GUIManager.Instance.AddBlockStateUI();
        CSGameConnector.Instance.RequestRecommanderList();
    }
}
