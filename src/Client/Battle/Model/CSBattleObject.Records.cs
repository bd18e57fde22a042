using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Shows on the board when the server changes a commander's record.</summary>
public sealed partial class CSBattleObject
{
    const double DelayedMove = 1.5;

    /// <summary>Seconds until the portrait shows that an effect has ended, which is after its scene.</summary>
    const double PortraitDelay = 1.8;

    static CSBattleObjectMgr Manager => CSBattleObjectMgr.Instance;

    /// <summary>Stores changed values. The icon moves before that, and the new state is shown afterwards.</summary>
    public void UpdateDataPair(long btl_cmd_id, ReadOnlySpan<VarDataPair> DataList)
    {
        foreach (var pair in DataList)
        {
            if (pair.Var == _FIN_BTL_POSITION && GetData(_FIN_BTL_POSITION, out var old))
                Move(btl_cmd_id, old, pair.Value);
        }
        UpdateDataPair(DataList);
        Update(_FIN_BTL_CMD_ID, btl_cmd_id);
        foreach (var pair in DataList)
        {
            if (pair.Var == _FIN_BTL_SKILL)
                ShowCasting(btl_cmd_id, pair.Value);
            else if (pair.Var == _FIN_BTL_CMD_STAT)
                ShowState(btl_cmd_id, pair.Value);
        }
    }

    /// <summary>Moves the number on the shield to a new value. It is hidden if the guard has no strength left.</summary>
    public void UpdateCurGrdVal(float delayTime, float aniTime, long curGrdVal)
    {
        Cur_Grd_Val = curGrdVal;
        if (GuardOf(State) is not { } guard || BattleWindow?.GetControlByType<PnxNumAniBox>(IconPrefix + guard.Number) is not { } number)
            return;
        number.Visible = curGrdVal > 0;
        number.UpdateCurValueWithAni(delayTime, aniTime, (int)curGrdVal);
    }

    /// <summary>Removes an effect. The portrait shows it a little later.</summary>
    public bool Remove_Buff(long index_Buff)
    {
        var isLeft = Manager.IsLeftCommander(GetID_Cmd());
        KXTimer.ReserveFunctions(PortraitDelay, "UpdateContentsGroup",
            ("GUIPath", CSBattleObjectMgr.FieldIconPath(isLeft, GetID_Cmd())),
            ("GroupName", isLeft ? "692_GRP_CmdPortrait" : "693_GRP_EnemyPortrait"),
            ("KeyVar", 0L), ("KeyValue", GetID_Cmd()));
        return BattleBuff.Remove_Buff(index_Buff);
    }

    /// <summary>The ends of the names of the group and the number that show a guard on an icon. Null if the state is no guard.</summary>
    public static (string Group, string Number)? GuardOf(long state) => state switch
    {
        3 => ("_GRP_BattleStat_ShieldDefense", "_NBOX_ShieldVal"),
        4 => ("_GRP_BattleStat_SpearDefense", "_NBOX_SpearVal"),
        5 => ("_GRP_BattleStat_TacticDefense", "_NBOX_TacticVal"),
        6 => ("_GRP_BattleStat_RuseDefense", "_NBOX_RuseVal"),
        _ => null,
    };

    string IconPrefix => Manager.IsLeftCommander(GetID_Cmd()) ? "692" : "693";

    /// <summary>Moves the icon. If the server sets UPDATEPOSITION_DELAY, it moves only after the scene has been seen.</summary>
    void Move(long commander, long old, long position)
    {
        // A revived commander can fall again.
        if (old == GlobalVar.CONST_DEAD_COMANDER_POSITION && position != old)
            IsDead = false;
        if (position != old && PopData(SystemVarInProgram.UPDATEPOSITION_DELAY, out _))
        {
            CSPlayer.Instance.CMDQueue.AddCommand(DelayedMove,
                new CMDPARAM(CMDID_TYPE.CMDID_UPDATEPOSITION_BATTLEICON) { par1 = commander, par2 = old, par3 = position });
            return;
        }
        Manager.Battledata.UpdateBattleIconPosition(commander, old, position);
    }

    void ShowCasting(long commander, long skill)
    {
        if (skill != 0)
            Manager.SetBattleStateIcon(BattleWindow, commander, CSBattleObjectMgr.STATE_CASTING_NUMBER);
        else
            BactPreViewCount = 0;
    }

    void ShowState(long commander, long state)
    {
        switch (state)
        {
            case 0:
                if (Manager.IsBattleStarted)
                {
                    CSPlayer.Instance.CMDQueue.AddCommand(CSBattleObjectMgr.BattleDialogViewTime + CSBattleObjectMgr.BattleObjectEnterTime,
                        new CMDPARAM(CMDID_TYPE.CMDID_DELETE_BATTLE_STATEICON) { par1 = commander });
                }
                IsWithDraw = false;
                break;
            case 1:
                IsWithDraw = true;
                break;
            case 2:
                IsDead = true;
                break;
            case >= 3 and <= 6 or CSBattleObjectMgr.STATE_CASTING_NUMBER:
                Manager.SetBattleStateIcon(BattleWindow, commander, state);
                break;
        }
    }
}
