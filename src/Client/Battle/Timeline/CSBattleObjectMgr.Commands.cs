using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Handles the server's commands during a battle, and sends the player's requests.</summary>
public sealed partial class CSBattleObjectMgr
{
    /// <summary>Seconds between a result and its scene.</summary>
    const double ResultDelay = 0.2;

    /// <summary>The skill with which the computer chooses for the commander whose turn it is.</summary>
    const long LeaveItToComputer = 3;

    /// <summary>Stores changed values of the battle.</summary>
    [OnRecord(_FIN_BTL_ID)]
    void OfBattle(CategoryRecord record) => Battledata.UpdateDataPair(record.Fields);

    /// <summary>Stores changed values of a commander, or of an effect on him.</summary>
    [OnRecord(_FIN_BTL_CMD_ID)]
    void OfFighter(CategoryRecord record)
    {
        var commander = record.Category.Value;
        var fighter = Battledata.AddNewBattleObject(commander);
        switch (record.Sub.Var)
        {
            case _FIN_BTL_CMD_ID:
                fighter.UpdateDataPair(commander, record.Fields);
                break;
            case _FIN_BTL_BO_AE_INDEX:
                fighter.BattleBuff.Add_Buff(record.Sub.Value).UpdateDataPair(record.Fields);
                break;
            default:
                Unhandled.Report("record of a fighter", $"{record.Sub.Var}");
                break;
        }
    }

    /// <summary>Reads the order of turns: pairs of a var, which is ignored, and a commander.</summary>
    [OnSerialized(PCCOMMAND_GC_ACTIONLIST_ONBATTLE_BIN_VAR0)]
    void OnActionList(Packet packet)
    {
        var body = new CInputBuffer(packet.Body);
        var commanders = new List<long>();
        while (body.Remaining > 0)
        {
            body.ReadVarint32();
            commanders.Add(body.ReadVarint64());
        }
        Battledata.UpdateActionList(commanders);
    }

    [OnCommand(PCCOMMAND_GC_BATTLE_POSITION_PAR1)]
    void OnBattlePosition(long side) => Battledata.DirectionOnBattle = side == 1 ? KXDirection.LEFT : KXDirection.RIGHT;

    [OnCommand(PCCOMMAND_GC_DELETE_BATTLEOBJECT_PAR3)]
    static void OnDeleteBattleObjectFromServer(long cmdid, long aid, long delayTime) => RemoveLater(cmdid, delayTime / 1000.0);

    [DelayedCall("ResvDeleteBattleObject")]
    public void OnDeleteBattleObject(long CMDID)
    {
        DeleteBattleObjectIcon(CMDID);
        Battledata.DeleteBattleObjectData(CMDID);
    }

    /// <summary>Reads a result that comes in a packet of its own with nine numbers. An incomplete one is reported and ignored.</summary>
    [OnText(PCCOMMAND_GC_RESULT_ATTACK_BIN)]
    void OnResultAttackPar9(Packet packet)
    {
        const int fields = 9;
        if (packet.Body.Length < 1)
            return;
        var body = new CInputBuffer(packet.Body);
        Span<long> values = stackalloc long[fields];
        for (var i = 0; i < fields; i++)
            values[i] = body.ReadVarint64();
        OnResultAttackPar9(values[0], values[1], values[2], values[3], (int)values[4], (int)values[5], (int)values[6], (int)values[7], (int)values[8]);
    }

    [OnCommand(PCCOMMAND_GC_RESULT_ATTACK_PAR9)]
    void OnResultAttackPar9(long attackerAID, long attackerID, long targetAID, long targetID, long skillID, long isSucceed,
        long isRequestNextSkill, long isSecondSkill, long amount)
    {
        if (isSucceed == (long)USESKILL_RESULT_TYPE.CASTING)
        {
            OnResultAttack(attackerID, targetID, skillID, isSucceed, isRequestNextSkill, isSecondSkill, amount);
            return;
        }
        KXTimer.ReserveFunctions(Math.Max(ResultDelay, BattleViewForDesign.Instance.SecondsUntilQuiet),
            "ResultAttackFromServer", ("AttackerAID", attackerAID), ("AttackerID", attackerID),
            ("TargetAID", targetAID), ("TargetID", targetID), ("SkillID", skillID), ("intIsSucceed", isSucceed),
            ("IsRequestNextSkill", isRequestNextSkill), ("IsSecondSkill", isSecondSkill), ("Amount", amount));
    }

    [OnCommand(PCCOMMAND_GC_SP_PS_ON_PAR2)]
    void SetSwitchSPExp(long cmdid, CSBattleObject.SPShowTimeOption timeOption)
    {
        if (GetBattleObject(cmdid) is { } fighter)
            fighter.SPTimeOption = timeOption;
    }

    [OnCommand(PCCOMMAND_GC_DELETE_BUFF_PAR3)]
    void OnDeleteBuff(long cmdid, long index, long unused) => GetBattleObject(cmdid)?.Remove_Buff(index);

    [OnCommand(PCCOMMAND_GC_BLOCK_RANGESKILL_PAR2)]
    static void OnBlockRangeSkill(long unused, long skill) => KXTimer.ReserveFunctions(0.8, "BlockSkill", ("SkillID", skill));

    [OnCommand(PCOMMANDID_GC_REVIVAL_PAR1)]
    void OnRevival(long target) => KXTimer.ReserveFunctions(2 * BattleAccParameter, "ShowRevivalSkillEffect", ("TargetID", target));

    [OnCommand(PCCOMMAND_GC_SUCCESS_GFW_PAR0)]
    static void OnSuccessFlagwar() => BattleViewForDesign.Instance.ShowSuccessFlagwarEffect();

    [OnCommand(PCCOMMAND_GC_FAIL_GFW_PAR0)]
    static void OnFailFlagwar() => BattleViewForDesign.Instance.ShowFailFlagwarEffect();

    /// <summary>Called when the server has accepted the player's choice of the next supporter.</summary>
    [OnCommand(PCCOMMAND_GC_ACK_CHANGED_NEXTSUPPORTOR_POS_PAR1)]
    void OnChangedNextSupportor(long position) =>
        Update_BattleUI_TXT_Support(IsPVP() && !Player.IsMe(VarValue(_FIN_BTL_LEFT_AID)) ? KXDirection.RIGHT : KXDirection.LEFT);

    /// <summary>Attacks a position of the campaign. The server begins the battle, or says why it can't.</summary>
    public static void GoToWarOnScenario(long nation, long position) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, nation, position);

    /// <summary>Tells the server that the scene of a result is over, so that it sends the next one.</summary>
    public void SendAniCompleteToServer(long skillID, long isSecondSkill) =>
        CSGameConnector.Instance.Request(PCCOMMAND_CG_SKILLUSE_ANICOMPLETE_PAR2, skillID, isSecondSkill);

    /// <summary>Requests a skill. Until the commander's next turn no other one can be requested.</summary>
    public void RequestUseSkill(long enemyID, long skillID)
    {
        IsSpriteActing = true;
        CSGameConnector.Instance.RequestUseSkill(enemyID, skillID);
        if (Data.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skillID) > 1)
            Player.CheckSpecialQuestComplete(Deed.UseSkill);
    }

    /// <summary>Lets the computer play for the player's commanders, or ends that.</summary>
    public void RequestChangeEntrust(bool value)
    {
        CSGameConnector.Instance.SendToggleEntrust(value);
        if (value)
            RequestUseSkill(0, LeaveItToComputer);
    }
}
