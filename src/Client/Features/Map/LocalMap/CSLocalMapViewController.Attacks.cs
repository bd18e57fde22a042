using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.DUNGEON_TYPE;

namespace Larkon.Client;

/// <summary>Attacks in a dungeon. If the target is too far away, the troop walks to it and tries again every second.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>The distance from which the troop walks to a target by itself, in world units. In the guild war it must be closer.</summary>
    static int WidestRange => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE_GWAR ? 125 : 525;

    /// <summary>How far beside its target the troop stops in the mine, in world units. All attacks reach that far.</summary>
    const float DistanceBesideTarget = 9;

    /// <summary>Whether the troop is walking to a target.</summary>
    public bool IsAlreadyTryAttack { get; private set; }

    /// <summary>Whether an attack was requested and its battle hasn't begun.</summary>
    bool IsSendingTryAttack { get; set; }

    [DelayedCall("SetFalseSendingTryAttack")]
    void SetFalseSendingTryAttack() => IsSendingTryAttack = false;

    /// <summary>Attacks a troop, unless it is too far away or behind a wall. New players who are still led can attack from anywhere.</summary>
    /// <param name="isSeries">Whether the attack is repeated. The series ends with any other attack, and with one that can't begin.</param>
    public void RequestAttackInDungeon(long toid, bool isSeries = false)
    {
        var manager = DungeonManager.Instance;
        StopTryAttack();
        MineTouch.DeselectBuildObj();
        if (manager.GetDunTroopsObject(toid) is not { IsDown: false } target || manager.GetPlayerDunTroopsObject() is not { } own || own == target)
            return;
        if (target.PreBatlleState == DunTObjBattleState.DunTObjBattleState_Battle)
            MsgSystem.OnMsg("TEXTBOX_Attack_Taken");
        else if (!TrialLesson.IsShownAround
            && (mCam.IsLineCollistionDetection(GetTObjectPosition(own), GetTObjectPosition(target)) || !own.IsInRange(target, WidestRange)))
            MsgSystem.OnMsg("TEXTBOX_NoAttack_Distance");
        else
        {
            CSPlayer.Instance.IsRepeatRaid = isSeries;
            TryAttack(toid);
        }
    }

    [On<SecondPassed>]
    void AttackByItself(SecondPassed news)
    {
        var interval = DungeonManager.Instance.GetDefaultDungeonType() switch { DUNGEON_TYPE_NORMAL => 3, DUNGEON_TYPE_PRIVATE => 2, _ => 0 };
        if (interval > 0 && news.Second % interval == 1 && CSPlayer.Instance is { IsAutoBattling: false, PlayerSpecialState: not (SPECIALSTATE.None or SPECIALSTATE.GuildAgit) })
            CheckAutoAttackInDungeon();
    }

    /// <summary>Attacks the next enemy in a dungeon, unless an attack is under way.</summary>
    void CheckAutoAttackInDungeon()
    {
        if (!CSPlayer.Instance.CanAutoBattleInDungeon() || CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.TBattle || IsAlreadyTryAttack)
            return;
        if (IsSendingTryAttack)
            KXTimer.ReserveFunctions(1, "SetFalseSendingTryAttack");
        else
            AttackNextEnemy();
    }

    /// <summary>Selects the next enemy and attacks him, however far away he is.</summary>
    void AttackNextEnemy()
    {
        if (DungeonManager.Instance.NextEnemy?.GetID() is not { } next)
            return;
        OnDunObjectLeftClicked(next);
        TryAttack(next);
    }

    /// <summary>Attacks the guild's raid boss again.</summary>
    public void AttackRaidBoss()
    {
        if (DungeonManager.Instance.CurRaidBossToID is > 0 and var boss)
            RequestAttackInDungeon(boss, CSPlayer.Instance.IsRepeatRaid);
    }

    /// <returns>Whether the attack was requested. If not, the troop may be walking to the target.</returns>
    [DelayedCall("TryAttack")]
    bool TryAttack(long toId)
    {
        IsAlreadyTryAttack = false;
        var manager = DungeonManager.Instance;
        if (manager.GetPlayerDunTroopsObject() is not { } own || manager.GetDunTroopsObject(toId) is not { IsClear: false } target
            || GetInDunObject(target) is not { } shown)
            return false;
        var range = manager.GetDefaultDungeonType() switch
        {
            DUNGEON_TYPE_GWAR => 18,
            DUNGEON_TYPE_GUILDAGIT => 50,
            DUNGEON_TYPE_JewelDun when target.IsPlayer() => 200,
            _ => 10,
        };
        var (isBoss, goal) = (target.IsRaidBoss(), shown.Owner.WorldPosition);
        manager.CurRaidBossToID = isBoss ? toId : 0;
        // A boss who was called with the bell is surrounded by a crowd. A boss in the mine stands alone.
        if (isBoss && !IsInMine && GetInDunObject(own) is { } rider ? IsBesideCrowd(shown, rider, out goal) : own.IsInRange(target, range))
        {
            CSBattleObjectMgr.Instance.RaidBoossLevel = isBoss ? target.GetVarValue(ENUMLIST._FIN_TROOPOBJ_KILLTROOPS) : 0;
            RequestAttack(own, target);
            return true;
        }
        var place = ForServer(goal);
        // There are no walls in the mine, so there is room beside every target.
        if (IsInMine)
            place.X += GetTObjectPosition(own).X < place.X ? -DistanceBesideTarget : DistanceBesideTarget;
        if (!TroopOrders.Instance.OnRequestMoveInDungeon((int)place.X, (int)place.Y, new(goal.X, goal.Y)))
            return false;
        KXTimer.ReserveFunctions(1, "TryAttack", ("TO_ID", toId));
        IsAlreadyTryAttack = true;
        return false;
    }

    /// <summary>Cancels the way to a target, because the player wants something else. Also ends a series of attacks, even before its first one.</summary>
    public void StopTryAttack()
    {
        CSPlayer.Instance.IsRepeatRaid = false;
        KXTimer.CancelReserveFunctions("TryAttack");
        IsAlreadyTryAttack = false;
    }

    void RequestAttack(DunTroopsObject own, DunTroopsObject target)
    {
        var (from, to) = (ForServer(GetTObjectPosition(own)), ForServer(GetTObjectPosition(target)));
        CSGameConnector.Instance.Request(
            PacketCommandID.PCCOMMAND_CG_REQ_ATTACK_PAR6, target.GetID(), (long)from.X, (long)from.Y,
            (long)to.X, (long)to.Y, CSPlayer.Instance.IsRepeatRaid ? 1 : 0);
        IsSendingTryAttack = true;
        KXTimer.ReserveFunctions(1, "SetFalseSendingTryAttack");
    }

    /// <summary>Logs the damage of an attack, for tests of a server. The remaining soldiers come with the troop's record.</summary>
    [OnBinary(PacketCommandID.PCCOMMAND_GC_ATTACK_INDUN_BIN_PAR5)]
    static void OnNotifyAttackDamage(Packet packet)
    {
        const int size = 5 * sizeof(int);
        if (!CSUtils.IsDebug || packet.Body.Length < size)
            return;
        var body = new CInputBuffer(packet.Body);
        var (attacker, damaged, _, given, received) = (body.ReadInt32(), body.ReadInt32(), body.ReadInt32(), body.ReadInt32(), body.ReadInt32());
        Log.Info($"OnNotifyAttackDamage AttackerTO_ID: {attacker} DamagedTO_ID: {damaged} GiveDamage: {given} GotDamage: {received}");
    }

    /// <summary>Converts a position in the world to the design, counted from the upper left corner.</summary>
    public static Vector2 PointOf(Vector3 place)
    {
        var screen = CSCameraManager.Instance.ConvertWorldToScreen(place);
        return MainScreenController.Instance.GetDefaultResolutionPoint(new Vector2(screen.X, Game.Current.Screen.Y - screen.Y));
    }
}
