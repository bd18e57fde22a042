using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A battle for a field or a mine, against the people of the province or the army that its lord has left at home. The attacker's losses
/// are real, and the plot is the prize.
/// </summary>
sealed class PlotBattle : Occasion
{
    static readonly Dictionary<Land, (string Attack, string Loss, Deed? Taken)> Words = new()
    {
        [Land.Farm] = ("USERLOG_Farm_Attacked", "USERLOG_FarmDef_Failed", Deed.TakeField),
        [Land.SilverMine] = ("USERLOG_Silver_Attacked", "USERLOG_SilverDef_Failed", Deed.TakeSilverMine),
        [Land.IronMine] = ("USERLOG_Iron_Attacked", "USERLOG_IronDef_Failed", null),
    };

    readonly World world;
    readonly Player lord;
    readonly MapInView map;
    readonly long spot;
    readonly Player? holder;

    /// <summary>The lords who come out of the tables always have all their men.</summary>
    readonly bool isNeighbour;

    public PlotBattle(Player lord, MapInView map, long spot, Player? holder)
    {
        (world, this.lord, this.map, this.spot, this.holder) = (lord.World, lord, map, spot, holder);
        isNeighbour = lord.Client is null;
        var troops = new OwnTroops(world.Book);
        Position = holder is null ? PlotRules.Guards(world.Tables, map.Province) : 0;
        Left = troops.Of(lord, isRested: isNeighbour);
        Right = holder is null ? new Party(null, new Muster(world.Book).Enemies(Position, world.State.NextId)) : troops.Of(holder, isRested: true, isAtHome: true) with { PlaysItself = true };
        Setting = InTheOpen(world);
    }

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Resource;

    public override long Position { get; }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    /// <summary>Against another lord's people officers lead; clients know it, and offer no choice.</summary>
    public override bool PlaysItself => holder is not null;

    public override void Begin()
    {
        if (holder is null)
            return;
        OtherLords.Introduce(holder, lord);
        holder.Message(Words[map.Land].Attack, lord.Id);
    }

    public override void End(Battle battle)
    {
        var isWon = battle.Winner == BattleSide.Left;
        var lost = isNeighbour ? 0 : Losses.Take(lord, battle, BattleSide.Left);
        var fame = isWon ? world.Cell("TroopsPosition", "TPOS_DROP_FAME", PlotRules.Guards(world.Tables, map.Province)) : 0;
        lord.Command(
            PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7,
            (long)battle.For(BattleSide.Left), lost, battle.Fallen(BattleSide.Right), fame, 0, 0, 0);
        holder?.Write(isWon ? Words[map.Land].Loss : "USERLOG_Defence_Success", lord.Id);
        if (!isWon)
            return;
        lord.Receive(Goods.Fame(fame));
        Plots.HandOver(world, lord, map, spot);
        lord.Message("TEXTBOX_TAKEAWAY_Success");
        if (Words[map.Land].Taken is { } deed)
            world.Happened(lord, deed);
    }
}
