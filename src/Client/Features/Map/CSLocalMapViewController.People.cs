/*
 * Places two people on the castle map and answers clicks on them. The SPType given to a sprite
 * ties it to the click handler marked with the same type, and Par1 holds the seller's number. A
 * change of the relic variable has the whole castle drawn again.
 */
using Larkon.Shared;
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

    /// <summary>Somebody has brought a relic.</summary>
    void AddHalidomSprite()
    {
        var seller = CSPlayer.Instance.GetPlayerData(0, ENUMLIST._FIN_PC_DROPED_HALIID);
        // Sellers 1, 2 and 3 become Npc_01, Npc_04 and Npc_05, so none looks like the clerk, who
        // is Npc_02. Any other value, such as 0, adds nobody.
        if (seller is >= 1 and <= 3 && MakeSpriteObject($"CompulsorySprite/NPC/Npc_0{(seller == 1 ? 1 : seller + 2)}", 0, 372, 262) is { } made)
            (made.SPType, made.Par1) = (SpriteObjectType.SPOT_Halidom, seller);
    }

    /// <summary>
    /// The full redraw also removes the previous seller, whose key contains his picture's path and
    /// so differs from the new one's.
    /// </summary>
    [OnVarChanged(ENUMLIST._FIN_PC_DROPED_HALIID)]
    void CheckHaliItem() => Game.Current.AtEndOfStep(MakeMyBuildingSprite);

    [OnSpriteClicked(SpriteObjectType.SPOT_Halidom)]
    static void OnHalidomClicked(long seller)
    {
        if (seller > 0)
            MsgSystem.OnMsg("NSYS_HALIDOM_BUY", RelicRules.Price);
    }

    [OnSpriteClicked(SpriteObjectType.SPOT_Recommend)]
    static void OnRecommendClicked()
    {
        GUIManager.Instance.AddBlockStateUI();
        CSGameConnector.Instance.RequestRecommanderList();
    }
}
