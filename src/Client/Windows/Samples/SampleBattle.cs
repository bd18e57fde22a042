/*
 * Plays a battle by feeding the client the records and commands that it handles through
 * PacketRouter. At the start it sets the battle state, announces the battle, adds the commanders
 * and only then builds the battle's interface. Fight then runs as a coroutine, one commander's
 * turn per pass, until one side is left, and ends with the result commands. Tell sends records and
 * Say sends commands; the battle's state is held by CSBattleObjectMgr and CSPlayer, from which
 * each turn reads it again.
 */
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>
/// Sample: a battle without a server, to look at the battlefield and try the skills. Each attack kills a fifth of the target's soldiers. It starts
/// with the window 9010_WIN_Battle.
/// </summary>
public sealed class SampleBattle : Behaviour
{
    const long Realm = GlobalVar.CONST_PLAYERNATIONID;
    const long Campaign = 1001;
    const long Position = 21;

    /// <summary>The commanders: nation, position, row id in "Commander", soldiers in percent, action points, state.</summary>
    static readonly (long Nation, long Place, long Origin, long Men, long Points, long State)[] People =
    [
        (Realm, 1, 177, 91, 4, 0), (Realm, 3, 564, 84, 3, 3), (Realm, 4, 60, 97, 6, 0), (Realm, 6, 167, 84, 5, 0), (Realm, 9, 443, 39, 2, 0),
        (Campaign, 1, 236, 90, 5, 0), (Campaign, 3, 275, 42, 2, 0), (Campaign, 4, 19, 96, 6, 0), (Campaign, 6, 209, 79, 3, 0), (Campaign, 7, 201, 100, 4, 0),
    ];

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    protected override void OnStarted()
    {
        CSPlayer.Instance.PlayerSpecialState = SPECIALSTATE.TBattle;
        // The same pair stands here three times because Tell takes the first as category, the
        // second as subcategory, and the third as an ordinary field.
        Tell((_FIN_BTL_ID, Position), (_FIN_BTL_ID, Position), (_FIN_BTL_ID, Position), (_FIN_BTL_TYPE, 0), (_FIN_BTL_RIGHT_AID, 0),
            (_FIN_BTL_BASE_ID, 1), (_FIN_BTL_ASPE, 540), (_FIN_BTL_CUR_LEN, 9), (_FIN_BTL_DETAIL_TYPE, 9), (_FIN_BTL_RAIN_STAT, 0));
        for (var i = 0; i < People.Length; i++)
            Join(IdOf(i), People[i]);
        Battle.OnMakeStartBattleUI();
        Run(Fight());
    }

    /// <summary>
    /// Takes turns until the remaining commanders all have the same BOType. The player's commanders
    /// wait for his choice, the others act by themselves.
    /// </summary>
    IEnumerable<Wait> Fight()
    {
        yield return Wait.Seconds(3);
        for (var turn = 0; Battle.Battledata.BattleObjects.GroupBy(commander => commander.Value.BOType).Count() > 1; turn++)
        {
            var order = Battle.Battledata.BattleObjects.Select(commander => commander.Key).ToList();
            // Rotates the list so that the next commander comes first: in turn 1, a, b, c becomes
            // b, c, a. The remainder uses the current count, so it stays in range when the number
            // of commanders changes.
            order = [.. order.Skip(turn % order.Count), .. order.Take(turn % order.Count)];
            Battle.Battledata.UpdateActionList(order);
            Write("9010_GRP_Turns", _FIN_CMD_ID, order[0]);
            Write("9010_GRP_Act_1", order[0], BattleSkill.Wait);
            Write("9010_GRP_Act_2", order[0], BattleSkill.Withdraw);
            Battle.OnDrawTopObject(0, 0, 0);
            Battle.OnSelectTargetAndSkillPar2(order[0], 0);
            var isMine = Battle.IsMyCMD(order[0]);
            // Skill and target are read after this wait, because for the player's own commander
            // they are known only once the action has begun.
            yield return isMine ? Wait.Until(() => Battle.IsSpriteActing) : Wait.Seconds(0.5);
            var skill = isMine ? Battle.CurSkillID : CSPlayer.Instance.GetCommander(order[0])!.GetVarValue(_FIN_TASK_BS);
            // An opponent attacks the first of the player's commanders in turn order. Find gives 0
            // if there is none.
            var target = isMine ? Battle.CurEnemyID : order.Find(Battle.IsMyCMD);
            Write("9010_GRP_Skill", 0, skill);
            Write("9010_GRP_Target", _FIN_CMD_ID, target);
            // Skills below 10 and turns without a target do no damage, so the next turn begins at
            // once.
            if (skill < 10 || target == 0)
                continue;
            // With a maximum of 3000, a hit costs 600, and 570 remaining soldiers become 0 rather
            // than -30. A skill used on oneself costs nothing.
            var loss = target == order[0] ? 0 : Battle.GetMaxForceOrHp(target) / 5;
            var left = Math.Max(0, Battle.GetCurForceOrHp(target) - loss);
            // The new strength, and a death if there is one, are recorded before the attack's
            // result is reported.
            Tell((_FIN_NAT_ID, CSPlayer.Instance.GetCommander(target)!.GetVarValue(_FIN_CMD_NAT)), (_FIN_CMD_ID, target), (_FIN_CUR_FORCE, left));
            if (left == 0)
                Tell((_FIN_BTL_CMD_ID, target), (_FIN_BTL_CMD_ID, target), (_FIN_BTL_CMD_STAT, 2), (_FIN_BTL_POSITION, GlobalVar.CONST_DEAD_COMANDER_POSITION));
            Battle.OnResultAttack(order[0], target, skill, 1, 1, 0, -loss);
            yield return Wait.Seconds(5);
        }
        Say(PacketCommandID.PCCOMMAND_GC_BATTLE_END_PAR1, 1);
        yield return Wait.Seconds(2);
        Say(PacketCommandID.PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7, (int)BattleWinType.WinType_WIN_3, 312, 4180, 56, 12400, 1501, 2);
    }

    /// <summary>Shows values as text beside the battlefield.</summary>
    void Write(string group, long keyVar, long key) => GUIManager.Instance.UpdateContentsGroup(Owner.Get<PnxWindow>(), group, keyVar, key);

    /// <summary>
    /// A command carries no numbers itself, so they are first written to consecutive local
    /// variables, from VTD_LOCALVAR_1 on. Variables beyond the last number keep their earlier
    /// values.
    /// </summary>
    static void Say(int command, params long[] numbers)
    {
        for (var i = 0; i < numbers.Length; i++)
            GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_LOCALVAR_1 + i, numbers[i]);
        PacketRouter.Instance.OnCommand(command, VarOwnerType.CommandOwnerType);
    }

    /// <summary>
    /// The ten commanders get the ids 9001 to 9010; the player's side has the first five.
    /// </summary>
    static long IdOf(int index) => 9001 + index;

    /// <summary>
    /// Sends three records for a commander: his own data, filed under his nation, then his place
    /// and state in the battle, then one effect entry.
    /// </summary>
    static void Join(long id, (long Nation, long Place, long Origin, long Men, long Points, long State) commander)
    {
        const long most = 3000;
        var table = CSVDataParser.Instance;
        var troops = table.GetCSVIntData("Commander2", "CMD_CUR_TMOS", commander.Origin);
        // Strength is a percentage of 3000, multiplied before dividing to keep whole numbers
        // exact: 91 percent gives 2730.
        Tell((_FIN_NAT_ID, commander.Nation), (_FIN_CMD_ID, id), (_FIN_ORIGIN_ID, commander.Origin), (_FIN_CMD_NAT, commander.Nation), (_FIN_LV, 54),
            (_FIN_CUR_TMOS, troops),
            (_FIN_MAX_FORCE, most), (_FIN_CUR_FORCE, most * commander.Men / 100), (_FIN_MOS_GRD, 50), (_FIN_CMD_ENCHANT_LV, commander.Place),
            (_FIN_TASK_BS, table.GetCSVIntData("Mos", "MOS_TASK_BS", troops)), (_FIN_TASK_MOS1, table.GetCSVIntData("Mos", "MOS_TASK_1", troops)),
            (_FIN_TASK_MOS2, table.GetCSVIntData("Mos", "MOS_TASK_2", troops)),
            (_FIN_TASK_CMD1, table.GetCSVIntData("Commander2", "CMD_GET_SKILL_1", commander.Origin)));
        // The last digit of the id staggers this value: 9001 gets 930, 9009 gets 370 and 9010 gets
        // 1000.
        Tell((_FIN_BTL_CMD_ID, id), (_FIN_BTL_CMD_ID, id), (_FIN_BTL_POSITION, commander.Place), (_FIN_BTL_CMD_STAT, commander.State),
            (_FIN_BTL_AP, 1000 - 70 * (id % 10)),
            (_FIN_BTL_CUR_BACT, commander.Points), (_FIN_BTL_SKILL, 0), (_FIN_BTL_RES_CUR_BACT, commander.Points));
        Tell((_FIN_BTL_CMD_ID, id), (_FIN_BTL_BO_AE_INDEX, 1), (_FIN_BTL_BO_AE_ID, id % 2 == 0 ? 30121 : 30241));
    }

    static void Tell((long, long) category, (long, long) sub, params (long Var, long Value)[] fields) => PacketRouter.Instance.OnRecord(
        new(new(category.Item1, category.Item2), new(sub.Item1, sub.Item2),
            [.. fields.Select(field => new VarDataPair(field.Var, field.Value))], CSPlayer.Instance.AID));
}
