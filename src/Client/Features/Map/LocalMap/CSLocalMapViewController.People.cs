using ZPGUIManager;
using static Larkon.Client.SpriteObjectType;

namespace Larkon.Client;

/// <summary>The people and places around the castle, which lead to other parts of the game.</summary>
public sealed partial class CSLocalMapViewController
{
    const float SmallerThanBuildings = 0.8f;
    const long Sponsors = 5593901;
    const long RelicForSale = 5112002;

    /// <summary>The objects, with the castle level from which they are there. They are only shown if clicks on them have a handler.</summary>
    static readonly (SpriteObjectType Kind, string Sprite, int X, int Y, long Level, long Name)[] People =
    [
        (SPOT_Recommend, "CompulsorySprite/NPC/Npc_02", 690, 374, 0, Sponsors),
        (SPOT_EnterGuild, "CompulsorySprite/NPC/Npc_03", 752, 446, 0, 3900822),
        (SPOT_HallofFame, "CompulsorySprite/Building/HallofFame_01", 850, 284, 0, 3900957),
        (SPOT_ManToMan, "CompulsorySprite/Building/ManToMan_01", 262, 520, 11, 3900973),
        (SPOT_JewelDungeon, "CompulsorySprite/Building/JewelDungeon_01", 385, 276, 11, 0),
        (SPOT_LotteryQuest, "CompulsorySprite/NPC/lotteryquest/Npc_LotteryQuestp", 604, 452, 36, 3901141),
    ];

    /// <summary>Whether the player is on the shared server of all realms, where his castle isn't shown.</summary>
    static bool IsBeyondSeaGate => CSGlobalGameServerInfo.Instance.IsOnShareServer;

    /// <summary>Adds the hall of fame to the shared server's map. It is the only object there, and larger than beside the castle.</summary>
    void AddHallOnQuay()
    {
        const float size = 1.4f;
        var hall = Array.Find(People, one => one.Kind == SPOT_HallofFame);
        if (MakeSpriteObject(hall.Sprite, 0, 620, 424) is not { } made)
            return;
        made.SPType = hall.Kind;
        made.Owner.LocalScale *= size;
        CWorldMapViewController.MakeObjectName(made, StringManager.Instance.GetString_KR(hall.Name) ?? "");
        PlayAnimationHallofFame(isBreath: false);
    }

    void AddPeople()
    {
        foreach (var (kind, sprite, x, y, level, name) in People)
        {
            if (!CSCharacterEventResponse.IsServed(kind) || CSPlayer.Instance.Level < level
                || (kind == SPOT_Recommend && GlobalConfig.Instance.IsTessel) || MakeSpriteObject(sprite, 0, x, y) is not { } made)
                continue;
            made.SPType = kind;
            if (kind != SPOT_Recommend)
                made.Owner.LocalScale *= SmallerThanBuildings;
            CWorldMapViewController.MakeObjectName(
                made, (name > 0 ? StringManager.Instance.GetString_KR(name) : CSUtils.GetLocalString("BLDNAME__1")) ?? "",
                isOnHover: kind == SPOT_Recommend);
        }
        PlayAnimationHallofFame(isBreath: false);
        SeaGate.Update();
        UpdateEnterGuildSprite();
        LotteryWindow.UpdateLotteryAlarm();
    }

    /// <summary>Adds a fire with two people beside the castle, for special days. Korean editions don't have them.</summary>
    public void AddFireworksSprite()
    {
        if (GlobalConfig.Instance.IsKoreaServer)
            return;
        MakeSpriteObject("CompulsorySprite/NPC/Npc_06", 0, 566, 446);
        MakeSpriteObject("CompulsorySprite/NPC/Npc_07", 0, 614, 446);
        MakeSpriteObject("CompulsorySprite/Building/Flame_01", 0, 590, 452);
    }

    public static CSObjectSprite? FindBesideCastle(SpriteObjectType kind) =>
        Find(Array.Find(People, one => one.Kind == kind).Sprite, 0);

    /// <summary>Adds the seller of a relic, if there is one.</summary>
    void AddHalidomSprite()
    {
        var seller = CSPlayer.Instance.Amount(ENUMLIST._FIN_PC_DROPED_HALIID);
        if (seller is >= 1 and <= 3 && CSPlayer.Instance.MyCountryID != GlobalVar.CONST_COUNTRY_Share
            && MakeSpriteObject($"CompulsorySprite/NPC/Npc_0{(seller == 1 ? 1 : seller + 2)}", 0, 424, 380) is { } made)
        {
            (made.SPType, made.Par1) = (SPOT_Halidom, seller);
            made.Owner.LocalScale *= SmallerThanBuildings;
            CWorldMapViewController.MakeObjectName(made, StringManager.Instance.GetString_KR(RelicForSale) ?? "", isOnHover: true);
        }
    }

    /// <summary>Draws the castle again when the seller of a relic has come or gone.</summary>
    [OnVarChanged(ENUMLIST._FIN_PC_DROPED_HALIID)]
    void CheckHaliItem() => Game.Current.AtEndOfStep(MakeMyBuildingSprite);

    [OnSpriteClicked(SPOT_Halidom)]
    static void OnHalidomClicked(long seller)
    {
        if (seller > 0)
            MsgSystem.OnMsg("NSYS_HALIDOM_BUY", RelicRules.Price);
    }

    [OnSpriteClicked(SPOT_Recommend)]
    static void OnRecommendClicked()
    {
        GUIManager.Instance.AddBlockStateUI();
        CSGameConnector.Instance.RequestRecommanderList();
    }
}
