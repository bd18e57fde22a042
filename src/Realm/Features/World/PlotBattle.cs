using Larkon.Shared;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>
/// A battle for a field or a mine, against the guards of the province or the army of the plot's owner. The attacker's losses last. If the owner is a vassal,
/// his master defends the plot if he has the stronger army at home.
/// </summary>
sealed class PlotBattle : Occasion
{
    static readonly Dictionary<Land, (string Attack, string Loss, string LossInSpiteOfLord, Deed Taken)> Words = new()
    {
        [Land.Farm] = ("USERLOG_Farm_Attacked", "USERLOG_FarmDef_Failed", "USERLOG_Master_FarmDef_Failed", Deed.TakeField),
        [Land.SilverMine] = ("USERLOG_Silver_Attacked", "USERLOG_SilverDef_Failed", "USERLOG_Master_SilverDef_Failed", Deed.TakeSilverMine),
        [Land.IronMine] = ("USERLOG_Iron_Attacked", "USERLOG_IronDef_Failed", "USERLOG_Master_IronDef_Failed", Deed.TakeIronMine),
    };

    readonly World world;
    readonly Player lord;
    readonly MapInView map;
    readonly long spot;
    readonly Player? holder;
    readonly Player? defender;

    /// <summary>Whether the attacker is a neighbour, that is, a player without a client. Neighbours always have complete troops.</summary>
    readonly bool isNeighbour;

    public PlotBattle(Player lord, MapInView map, long spot, Player? holder)
    {
        (world, this.lord, this.map, this.spot, this.holder) = (lord.World, lord, map, spot, holder);
        isNeighbour = lord.Client is null;
        defender = holder is null ? null : Vassalage.DefenderOf(holder, lord);
        var troops = new OwnTroops(world.Book);
        Position = holder is null ? PlotRules.Guards(world.Tables, map.Province) : 0;
        Left = troops.Of(lord, isRested: isNeighbour);
        Right = defender is null
            ? new Party(null, new Muster(world.Book).Enemies(Position, world.State.NextId))
            : troops.Of(defender, isRested: true, isAtHome: true) with { PlaysItself = true };
        Setting = InTheOpen(world);
    }

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Resource;

    public override long Position { get; }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    /// <summary>The computer plays both sides against another player's army: clients don't ask for choices then.</summary>
    public override bool PlaysItself => holder is not null;

    bool IsDefendedByLord => defender != holder;

    public override void Begin()
    {
        if (holder is null)
            return;
        OtherLords.Introduce(holder, lord);
        if (!IsDefendedByLord)
        {
            holder.Message(Words[map.Land].Attack, lord.Id);
            return;
        }
        holder.Message("USERLOG_Attacked_PlusMsg_Master", lord.Id);
        holder.Message("USERLOG_Attacked_PlusMsg_Courtier", defender!.Id);
        lord.Message("TEXTBOX_MASTER_DEFENCE");
        OtherLords.Introduce(defender, lord);
        defender.Message("USERLOG_VASSAL_DEFENDED", lord.Id, holder.Id);
    }

    public override void End(Battle battle)
    {
        var isWon = battle.Winner == BattleSide.Left;
        var lost = isNeighbour ? 0 : Losses.Take(lord, battle, BattleSide.Left);
        // Only the first plot of each kind on a day gives fame, because a plot can be given up and taken again at once.
        var fame = isWon && lord.Conquests.Add(map.Land) ? world.Cell("TroopsPosition", "TPOS_DROP_FAME", PlotRules.Guards(world.Tables, map.Province)) : 0;
        lord.Command(
            PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7,
            (long)battle.ResultFor(BattleSide.Left), lost, battle.Fallen(BattleSide.Right), fame, 0, 0, 0);
        // Another player may have won the plot meanwhile.
        var isLate = isWon && world.EstateAt(map.Land, map.Province, map.Floor, spot) is { } estate && estate.Owner != holder?.Id;
        if (!isLate)
            holder?.Write(!isWon ? "USERLOG_Defence_Success" : IsDefendedByLord ? Words[map.Land].LossInSpiteOfLord : Words[map.Land].Loss, lord.Id);
        if (!isWon)
            return;
        lord.Receive(Goods.Fame(fame));
        if (isLate)
        {
            lord.Write("NSYS_PLOT_TAKEN");
            return;
        }
        Plots.HandOver(world, lord, map, spot);
        lord.Message("TEXTBOX_TAKEAWAY_Success");
        world.Happened(lord, Words[map.Land].Taken);
    }
}
