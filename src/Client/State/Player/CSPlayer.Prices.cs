using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>What things cost this player now.</summary>
public sealed partial class CSPlayer
{
    public long MyMoney => Gold + Amount(_FIN_PC_SILVERCHECK);

    /// <summary>How many military orders the player can have.</summary>
    public long MyMaxOrder => Amount(_FIN_PC_MAXORDER) + Amount(_FIN_PC_MAXORDER_SEC);

    /// <summary>The lamp oil of the gem mine.</summary>
    public long MyJewelOrder => Amount(_FIN_PC_SELF_CALL_UP_LEFT);

    public long MyMaxJewelOrder => MineRules.MostOrders(Level);

    /// <summary>Gold for new lamp oil.</summary>
    public long ReqGoldJewelOrder => MineRules.PriceOfOrders(Amount(_FIN_PC_VIP_GRADE));

    /// <summary>Gold for the next slot of the training ground.</summary>
    public long GoldTrainingAddSlot => TrainingRules.GoldForPlace(Amount(_FIN_PC_TRAING_SLOT_COUNT));

    /// <summary>Silver for a letter. It gets dearer with every one.</summary>
    public long EmailCharge => NewLetter.Postage(Amount(_FIN_PC_MAIL_CHARGE_COUNT));

    /// <summary>Gold for new faces in the tavern.</summary>
    public long Cost_TavernVisit => TavernRules.GoldForVisit(Amount(_FIN_PC_TAVERN_VISIT_COUNT));

    /// <summary>Silver for hiring a commander of the tavern.</summary>
    public long GetReqSilverOnTavern(long id) =>
        GetCommander(id) is { } commander ? TavernRules.Silver(commander.Grade, Percent(_FIN_PC_ELEVATECMD_PRO)) : 0;

    /// <summary>Gold for giving a commander other troops.</summary>
    public long GetReqGoldOfInitCMDMOS(long id) =>
        GetCommander(id) is { } commander ? CSCMDBasicInfo.Instance.GetReqGoldOfInitCMDMOS_Kor(commander.Grade, commander.GetCount(_FIN_TASK_CMD3)) : 0;

    /// <summary>Gold for letting a commander learn other skills.</summary>
    public long GetReqGoldOfInitCMDSkill(long id) => GetCommander(id) is { } commander ? CSCMDBasicInfo.Instance.GetReqGold_InitCmdSkill(commander.Grade) : 0;

    /// <summary>Silver checks for the same.</summary>
    public long GetReqSilverCheckOfInitCMDSkill(long id) =>
        GetCommander(id) is { } commander ? CSCMDBasicInfo.Instance.GetReqSilverCheck_InitCmdSkill(commander.Grade) : 0;

    /// <summary>The feud points to be won from another lord.</summary>
    public long GetStealPopularPoint(long aid) =>
        aid < 1 ? 0 : FeudRules.PointsFor(Amount(_FIN_PC_CURRENT_POWER), GetPlayerInfo(aid).NormalData.GetCount(_FIN_PC_ATTACK_POWER));
}
