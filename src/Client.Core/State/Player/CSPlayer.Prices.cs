using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The player's money, and prices that depend on the player.</summary>
public sealed partial class CSPlayer
{
    public long MyMoney => Gold + Amount(_FIN_PC_SILVERCHECK);

    /// <summary>The highest number of orders that the player can have.</summary>
    public long MyMaxOrder => Amount(_FIN_PC_MAXORDER) + Amount(_FIN_PC_MAXORDER_SEC);

    /// <summary>The player's lamp oil, which attacks in the gem mine cost.</summary>
    public long MyJewelOrder => Amount(_FIN_PC_SELF_CALL_UP_LEFT);

    public long MyMaxJewelOrder => MineRules.MostOrders(Level);

    /// <summary>The price of new lamp oil, in gold.</summary>
    public long ReqGoldJewelOrder => MineRules.PriceOfOrders(Amount(_FIN_PC_VIP_GRADE));

    /// <summary>The price of the next training place, in gold.</summary>
    public long GoldTrainingAddSlot => TrainingRules.GoldForPlace(Amount(_FIN_PC_TRAING_SLOT_COUNT));

    /// <summary>The price of sending a letter, in silver. It rises with each letter of the day.</summary>
    public long EmailCharge => NewLetter.Postage(Amount(_FIN_PC_MAIL_CHARGE_COUNT));

    /// <summary>The price of inviting new commanders to the tavern, in gold.</summary>
    public long Cost_TavernVisit => TavernRules.GoldForVisit(Amount(_FIN_PC_TAVERN_VISIT_COUNT));

    /// <summary>The price of hiring a commander in the tavern, in silver.</summary>
    public long GetReqSilverOnTavern(long id) =>
        GetCommander(id) is { } commander ? TavernRules.Silver(commander.Grade, Percent(_FIN_PC_ELEVATECMD_PRO)) : 0;

    /// <summary>The price of changing a commander's kind of troops, in gold.</summary>
    public long GetReqGoldOfInitCMDMOS(long id) =>
        GetCommander(id) is { } commander ? CSCMDBasicInfo.Instance.GetReqGoldOfInitCMDMOS_Kor(commander.Grade, commander.GetCount(_FIN_TASK_CMD3)) : 0;

    /// <summary>The price of resetting a commander's skills, in gold.</summary>
    public long GetReqGoldOfInitCMDSkill(long id) => GetCommander(id) is { } commander ? CSCMDBasicInfo.Instance.GetReqGold_InitCmdSkill(commander.Grade) : 0;

    /// <summary>The price of resetting a commander's skills, in vouchers.</summary>
    public long GetReqSilverCheckOfInitCMDSkill(long id) =>
        GetCommander(id) is { } commander ? CSCMDBasicInfo.Instance.GetReqSilverCheck_InitCmdSkill(commander.Grade) : 0;

    /// <summary>The feud points that a victory over another player brings.</summary>
    public long GetStealPopularPoint(long aid) =>
        aid < 1 ? 0 : FeudRules.PointsFor(Amount(_FIN_PC_CURRENT_POWER), GetPlayerInfo(aid).NormalData.GetCount(_FIN_PC_ATTACK_POWER));
}
