/*
 * Switches controls inside a commander's icon window on and off to show a target mark, one of the
 * guards, or a skill being cast. Control names are built from Prefix, which depends on the
 * commander's side, so the id passed must belong to the icon. Callers either hand over the window,
 * as MakeBattleIcon does for a new icon, or give only the id and have it looked up. A null icon
 * leaves the marks untouched.
 */
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Marks on the icons: the target, a guard, or a skill in preparation.</summary>
public sealed partial class CSBattleObjectMgr
{
    static readonly long[] Guards = [3, 4, 5, 6];

    public void SetBattleTargetIcon(long cmd_id) => SetTargetIconVisible(GetBattleFieldIcon(cmd_id), cmd_id, true);

    public void DeleteBattleTargetIcon(long cmd_id) => SetTargetIconVisible(GetBattleFieldIcon(cmd_id), cmd_id, false);

    public void DeleteAllBattleTargetIcon()
    {
        foreach (var (id, _) in Battledata.BattleObjects)
            DeleteBattleTargetIcon(id);
    }

    void SetTargetIconVisible(PnxWindow? icon, long cmd_id, bool flag)
    {
        // On mobile a second label is switched together with the target label.
        if (GlobalConfig.Instance.IsMobile)
            icon?.GetControl(Prefix(cmd_id) + "_LBL_BattleSelect")?.Visible = flag;
        icon?.GetControl(Prefix(cmd_id) + "_LBL_BattleTarget")?.Visible = flag;
    }

    /// <summary>Shows the state that the server has sent. A new guard replaces the old one.</summary>
    public void SetBattleStateIcon(PnxWindow? icon, long cmd_id, long type)
    {
        // Drops removals still queued for this commander first; otherwise an older one could wipe
        // out the state set below.
        Player.CMDQueue.DeleteCommandS(CMDID_TYPE.CMDID_DELETE_BATTLE_STATEICON, cmd_id);
        ShowCasting(icon, cmd_id, type == STATE_CASTING_NUMBER);
        // Casting leaves the guard marks as they are.
        if (type == STATE_CASTING_NUMBER)
            return;
        // With type 4, guard 4 is shown while 3, 5 and 6 are hidden; a type outside the list hides
        // all four.
        foreach (var guard in Guards)
            ShowGuard(icon, cmd_id, guard, guard == type);
        if (Guards.Contains(type))
            UpdateCurGrdVal(cmd_id, 0);
    }

    public void DeleteBattleStateIcon(PnxWindow? icon, long cmd_id)
    {
        ShowCasting(icon, cmd_id, false);
        foreach (var guard in Guards)
            ShowGuard(icon, cmd_id, guard, false);
    }

    public void DeleteBattleStateIcon(long cmd_id) => DeleteBattleStateIcon(GetBattleObject(cmd_id)?.BattleWindow, cmd_id);

    /// <summary>Moves the number on a commander's shield to the present strength of the guard.</summary>
    public void UpdateCurGrdVal(long cmd_id, float delayTime)
    {
        const float countTime = 1.25f;
        // The strength comes from the player's commander data, not from the fighter, and a
        // negative value counts as 0.
        if (Player.GetCommander(cmd_id) is { } commander)
            GetBattleObject(cmd_id)?.UpdateCurGrdVal(delayTime, countTime, Math.Max(0, commander.GetVarValue(_FIN_MOS_GRD)));
    }

    void ShowGuard(PnxWindow? icon, long cmd_id, long state, bool flag)
    {
        if (icon is null || CSBattleObject.GuardOf(state) is not { } guard)
            return;
        icon.GetControl(Prefix(cmd_id) + guard.Group)?.Visible = flag;
        // A hidden guard's number goes back to 0, so the old strength does not reappear when it is
        // shown again.
        if (!flag)
            icon.GetControlByType<PnxNumAniBox>(Prefix(cmd_id) + guard.Number)?.CurrentValue = 0;
    }

    void ShowCasting(PnxWindow? icon, long cmd_id, bool flag)
    {
        icon?.GetControl(Prefix(cmd_id) + "_GRP_BattleStat_Casting")?.Visible = flag;
        if (flag)
            GUI.UpdateContentsGroup(icon, Prefix(cmd_id) + "_GRP_BattleStat_Casting", _CMD_ID, cmd_id);
        icon?.GetControl(Prefix(cmd_id) + "_LBL_BattleStatSkillBook")?.SetHidableControl(!flag);
    }
}
