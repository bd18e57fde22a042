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

    [OnSpriteClicked(SpriteObjectType.SPOT_Recommend)]
    static void OnRecommendClicked()
    {
        GUIManager.Instance.AddBlockStateUI();
        CSGameConnector.Instance.RequestRecommanderList();
    }
}
