using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Vassals: players who have lost a duel. Their taxes also bring the winner silver, until he releases them or they win at his castle.</summary>
sealed class Vassalage(World world)
{
    [OnEnter]
    void Tell(Player lord)
    {
        foreach (var id in lord.Vassals.Keys.Append(lord.Master))
        {
            if (world.State.Players.TryGetValue(id, out var other))
                OtherLords.Introduce(lord, other);
        }
        lord.Command(PCCOMMAND_GC_MASTER_PAR2, lord.Id, lord.Master);
        foreach (var (vassal, tax) in lord.Vassals)
            lord.Command(PCCOMMAND_GC_COURTIER_PAR3, lord.Id, vassal, tax);
    }

    [Request(PCCOMMAND_CG_REQ_RELEASE_COURTIER_PAR1)]
    void Release(Player lord, long vassal)
    {
        if (!lord.Vassals.ContainsKey(vassal) || !world.State.Players.TryGetValue(vassal, out var free))
            return;
        Part(lord, free);
        free.Write("USERLOG_VASSAL_FREE", lord.Id);
    }

    /// <summary>Gives masters their share of the taxes from vassals who are offline, once a day.</summary>
    [OnNewDay]
    void Collect(Player vassal)
    {
        if (vassal is { Master: > 0, Client: null })
            Share(vassal, Income.TaxesOf(world, vassal)[_FIN_PC_SILVER]);
    }

    /// <summary>Gives the master his share when a vassal has collected taxes. It depends on the master's hall. The vassal loses nothing.</summary>
    public static void Share(Player vassal, long silver)
    {
        if (vassal.Master == 0 || !vassal.World.State.Players.TryGetValue(vassal.Master, out var lord))
            return;
        var share = silver * lord.World.Cell("BldVassalHall", "BLD_VASS_ADD_SILVER", lord.BuildingLevel(GameConstants.VassalsHall_BID)) / 1000;
        vassal[_FIN_PC_MASTER_TAX] += share;
        lord[_FIN_PC_GAIN_TAX] += share;
        lord.Vassals[vassal.Id] += share;
        lord.Command(PCCOMMAND_GC_COURTIER_PAR3, lord.Id, vassal.Id, lord.Vassals[vassal.Id]);
    }

    /// <summary>
    /// Makes the loser of a duel a vassal, unless the winner's hall is full, or the loser is protected, already a vassal, or has no hall of his own. From there
    /// he attacks his master to be free again.
    /// </summary>
    public static void Win(Player lord, Player beaten)
    {
        var room = lord.World.Cell("BldVassalHall", "BLD_VASS_MAX_VASSAL", lord.BuildingLevel(GameConstants.VassalsHall_BID));
        if (lord.Vassals.Count >= room || Feuds.IsSafe(beaten) || beaten.BuildingLevel(GameConstants.VassalsHall_BID) == 0 || !Bind(lord, beaten))
            return;
        lord.Write("USERLOG_VASSAL_WON", beaten.Id);
        beaten.Write("USERLOG_VASSAL_LOST", lord.Id);
    }

    public static bool Bind(Player lord, Player vassal)
    {
        if (lord == vassal || vassal.Master > 0 || lord.Master == vassal.Id || lord.Vassals.Count >= GameConstants.CONST_MAX_VASSAL_COUNT)
            return false;
        (vassal.Master, lord.Vassals[vassal.Id]) = (lord.Id, 0);
        OtherLords.Introduce(lord, vassal);
        OtherLords.Introduce(vassal, lord);
        lord.Command(PCCOMMAND_GC_COURTIER_PAR3, lord.Id, vassal.Id, 0);
        vassal.Command(PCCOMMAND_GC_MASTER_PAR2, vassal.Id, lord.Id);
        return true;
    }

    /// <summary>The player who defends a plot: its owner, or his master if that one has a stronger defence and isn't the attacker.</summary>
    public static Player DefenderOf(Player holder, Player attacker) =>
        holder.World.State.Players.TryGetValue(holder.Master, out var lord) && lord != attacker && lord[_FIN_PC_ATTACK_POWER] > holder[_FIN_PC_ATTACK_POWER]
            ? lord : holder;

    public static void Part(Player lord, Player vassal)
    {
        lord.Vassals.Remove(vassal.Id);
        (vassal.Master, vassal[_FIN_PC_MASTER_TAX]) = (0, 0);
        lord.Command(PCCOMMAND_GC_DELETECOURTIER_PAR2, lord.Id, vassal.Id);
        vassal.Command(PCCOMMAND_GC_MASTER_PAR2, vassal.Id, 0);
    }

    /// <summary>Begins a player's attack on a castle. It can only be that of his own master.</summary>
    public static void Rise(World world, Player vassal, long province, long floor, long spot)
    {
        if (vassal.Master == 0 || world.EstateAt(Land.Castle, province, floor, spot)?.Owner != vassal.Master
            || !world.State.Players.TryGetValue(vassal.Master, out var lord))
            return;
        if (vassal[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT] < 1)
            vassal.Message("NSYS_CHAOS_CON_NOLEFTCOUNT");
        else if (Feuds.IsSafe(lord))
            vassal.Message("NSYS_PLOT_TRUCE", (long)Feuds.TruceOf(lord).TotalSeconds);
        else
            BattleRoom.Open(new Uprising(vassal, lord));
    }
}

/// <summary>The battle of a vassal against his master, for his freedom.</summary>
sealed class Uprising(Player vassal, Player lord) : BattleOfLords(vassal, lord)
{
    bool isFree;

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Conquer;

    public override bool PlaysItself => IsLeftToOfficers(World);

    public override void Begin() => OtherLords.TellOfAttack(Other, Challenger);

    public override void End(Battle battle)
    {
        Other.Write(battle.Winner == BattleSide.Left ? "USERLOG_CityDef_Failed" : "USERLOG_Defence_Success", Challenger.Id);
        Challenger[_FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT]--;
        FullDays.Check(Challenger);
        Challenger.Command(PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6, (long)battle.ResultFor(BattleSide.Left), 0, battle.Fallen(BattleSide.Right), 0, 0, 0);
        if (battle.Winner != BattleSide.Left)
            return;
        // After a defeat the castle can't be attacked for a while.
        Other.LeaveInPeaceUntil(World.Now + Plots.Truce);
        if (Challenger.Master == Other.Id)
        {
            Vassalage.Part(Other, Challenger);
            Other.Write("USERLOG_VASSAL_GONE", Challenger.Id);
            isFree = true;
            if (Room?.IsWatchedBy(Challenger) != true)
                Challenger.Write("TEXTBOX_VASSAL_RISEN", Other.Id);
        }
        if (Challenger[_FIN_PC_PROVINCEID] == Other[_FIN_PC_PROVINCEID])
            World.Happened(Challenger, Deed.TakeCastle);
    }

    public override void AfterTheWayHome(Player lord)
    {
        if (isFree)
            lord.Message("TEXTBOX_VASSAL_RISEN", Other.Id);
    }
}

sealed partial class Player
{
    /// <summary>The id of the player's master; 0 if he is nobody's vassal.</summary>
    public long Master { get; set => Set(field, value, one => field = one); }

    /// <summary>The ids of the player's vassals, with the taxes that each has brought in.</summary>
    public KeptMap<long, long> Vassals { get; } = [];
}
