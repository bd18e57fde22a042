using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.DUNGEON_TYPE;

namespace Larkon.Client;

/// <summary>Attacks in a dungeon. Who is too far away goes nearer first, and tries again every second.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>How far away somebody may be for the troop to set out against him. In a war of guilds one has to get near by oneself.</summary>
    static int WidestRange => DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE_GWAR ? 125 : 525;

    /// <summary>In units of the world, within the range of all attacks.</summary>
    const float ArmsLength = 9;

    /// <summary>Whether the troop is on its way to somebody.</summary>
    public bool IsAlreadyTryAttack { get; private set; }

    /// <summary>Whether an attack was asked for and its battle has not begun.</summary>
    bool IsSendingTryAttack { get; set; }

    [DelayedCall("SetFalseSendingTryAttack")]
    void SetFalseSendingTryAttack() => IsSendingTryAttack = false;

    /// <summary>Attacks a troop, unless a wall lies between. Whoever is still shown around finds his way there by himself.</summary>
    /// <param name="isSeries">Whether attacks on it go on by themselves. That ends with any other attack, and with one that can't begin.</param>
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
        var rhythm = DungeonManager.Instance.GetDefaultDungeonType() switch { DUNGEON_TYPE_NORMAL => 3, DUNGEON_TYPE_PRIVATE => 2, _ => 0 };
        if (rhythm > 0 && news.Second % rhythm == 1 && CSPlayer.Instance is { IsAutoBattling: false, PlayerSpecialState: not (SPECIALSTATE.None or SPECIALSTATE.GuildAgit) })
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

    /// <summary>Chooses the next enemy and sets out against him, however far the way is.</summary>
    void AttackNextEnemy()
    {
        if (DungeonManager.Instance.NextEnemy?.GetID() is not { } next)
            return;
        OnDunObjectLeftClicked(next);
        TryAttack(next);
    }

    /// <summary>Once more against the enemy of the whole guild.</summary>
    public void AttackRaidBoss()
    {
        if (DungeonManager.Instance.CurRaidBossToID is > 0 and var boss)
            RequestAttackInDungeon(boss, CSPlayer.Instance.IsRepeatRaid);
    }

    /// <returns>Whether the attack has been asked for.</returns>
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
        // Whom the bell has called stands in a crowd. A foreman of the mine stands alone.
        if (isBoss && !IsInMine && GetInDunObject(own) is { } rider ? IsBesideCrowd(shown, rider, out goal) : own.IsInRange(target, range))
        {
            CSBattleObjectMgr.Instance.RaidBoossLevel = isBoss ? target.GetVarValue(ENUMLIST._FIN_TROOPOBJ_KILLTROOPS) : 0;
            RequestAttack(own, target);
            return true;
        }
        var place = ForServer(goal);
        // There are no walls in the mine: one can stand beside everybody.
        if (IsInMine)
            place.X += GetTObjectPosition(own).X < place.X ? -ArmsLength : ArmsLength;
        if (!TroopOrders.Instance.OnRequestMoveInDungeon((int)place.X, (int)place.Y, new(goal.X, goal.Y)))
            return false;
        KXTimer.ReserveFunctions(1, "TryAttack", ("TO_ID", toId));
        IsAlreadyTryAttack = true;
        return false;
    }

    /// <summary>The player wants something else. A series of attacks ends, too, even if it hasn't begun.</summary>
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

    /// <summary>Who has struck whom, for those who test a server. What is left of a troop comes with its record.</summary>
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

    /// <summary>The point of the design over a place in the world, counted from the upper left corner.</summary>
    public static Vector2 PointOf(Vector3 place)
    {
        var screen = CSCameraManager.Instance.ConvertWorldToScreen(place);
        return MainScreenController.Instance.GetDefaultResolutionPoint(new Vector2(screen.X, Game.Current.Screen.Y - screen.Y));
    }
}
