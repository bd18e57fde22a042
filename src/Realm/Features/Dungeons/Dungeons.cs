using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The players' requests on all kinds of fields, and for the reward cards of dungeons.</summary>
sealed class Dungeons
{
    const long OfParty = 0, OfTrial = 1;

    /// <summary>Whether a player can enter a dungeon now: it is open to him, and he isn't in a battle or on a field.</summary>
    public static bool MayEnter(World world, Player lord, long dungeon) =>
        lord.Field?.IsHere(lord) != true && !BattleRoom.IsBusy(lord) && KnowsTheWay(world, lord, dungeon);

    public static DUNGEON_TYPE KindOf(World world, long dungeon) => (DUNGEON_TYPE)world.Cell("Dungeon", "DG_MODE", dungeon);

    public static bool KnowsTheWay(World world, Player lord, long dungeon) =>
        world.Cell("Dungeon", "DG_REQ_TPOS_ID", dungeon) is > 0 and var gate && lord.HasWon(world.Cell("TroopsPosition", "TPOS_NAT", gate), gate);

    [OnNewDay]
    static void BeginDay(Player lord)
    {
        lord[_FIN_PC_DUN_PLAYLEFTCOUNT] = lord[_FIN_PC_PDUN_PLAYLEFTCOUNT] = DungeonRules.RunsPerDay;
        lord[_FIN_PC_DUN_LEFTCOUNT] = lord[_FIN_PC_PDUN_LEFTCOUNT] = DungeonRules.CardsPerDay;
        lord[_FIN_PC_DUN_GOT_REWARDCOUNT] = 0;
    }

    [Request(PCCOMMAND_CG_REQ_MOVE_PAR2)]
    static void Move(Player lord, long x, long y) => lord.Field?.Move(lord, new Vector2(x, y));

    /// <summary>Attacks a troop. The client also sends the positions that it shows, but only those of the realm count.</summary>
    [Request(PCCOMMAND_CG_REQ_ATTACK_PAR6)]
    static void Attack(Player lord, long target) => lord.Field?.Attack(lord, target);

    /// <summary>Lets a player leave the field. If his troop is still in a battle there, it leaves afterwards.</summary>
    [Request(PCCOMMAND_CG_EXITDUNGEON)]
    static void Leave(Player lord)
    {
        if (lord.Battle is null)
            lord.Field?.Leave(lord);
        else
            lord.Field?.CallHome(lord);
    }

    [Request(PCCOMMAND_CG_SELECT_RETURN_DUN_PAR1)]
    static void Turn(Player lord, long card) => (lord.Field?.Aim as DungeonAim)?.Turn(lord, card);

    [Request(PCCOMMAND_CG_GIVEUP_DUNRETURN_PAR0)]
    static void Refuse(Player lord) => (lord.Field?.Aim as DungeonAim)?.Refuse(lord);

    /// <summary>Adds a reward card for today, for gold. There can't be more cards than runs.</summary>
    [Request(PCCOMMAND_CG_RECHARGE_DUNRETURNCOUNT_PAR1)]
    static void BuyCard(Player lord, long kind)
    {
        if (kind is not (OfParty or OfTrial))
            return;
        var (cards, runs) = kind == OfTrial ? (_FIN_PC_PDUN_LEFTCOUNT, _FIN_PC_PDUN_PLAYLEFTCOUNT) : (_FIN_PC_DUN_LEFTCOUNT, _FIN_PC_DUN_PLAYLEFTCOUNT);
        if (lord[cards] < lord[runs] && lord.Pay(Goods.Gold(DungeonRules.PriceOfCard)))
            lord[cards]++;
    }

    [OnLeave]
    static void Lose(Player lord) => lord.Field?.Lose(lord);

    /// <summary>Asks a player who was disconnected whether he wants to return to the field.</summary>
    [OnBack]
    static void AskBack(Player lord)
    {
        if (lord.Field is not { } field || field.IsHere(lord))
            return;
        if (field.IsOver)
            field.Leave(lord);
        else
            lord.Message("DSYS_DUNGEON_REENTRY");
    }

    [Request(PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0)]
    static void ComeBack(Player lord)
    {
        if (lord.Field is not { } field)
            lord.Message("NSYS_DUNGEON_ABANDONED");
        else if (lord.Battle is { } battle)
            battle.Return(lord);
        else if (!field.IsOver && !field.IsHere(lord))
            field.Enter(lord);
    }
}
