using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A battle for a position of the campaign. It costs orders even if it is lost. A victory opens further positions.</summary>
class CampaignBattle : Occasion
{
    const string Table = "TroopsPosition";
    const long ScenarioFronts = 1;

    readonly World world;
    readonly Player lord;

    public CampaignBattle(Player lord, long position)
    {
        (world, this.lord, Position) = (lord.World, lord, position);
        Left = new OwnTroops(world.Book).Of(lord, Cell("TPOS_VALIDPOSITON"), Cell("TPOS_LV"));
        Right = new Party(null, Enemies());
        Setting = At(world, position);
    }

    public override BattleDetailType Kind => BattleDetailType.BattleDetailType_Scenario;

    public override long Position { get; }

    public override BattleSetting Setting { get; }

    public override Party Left { get; }

    public override Party Right { get; }

    public override Goods Price => IsDrill ? Goods.None : Goods.Orders(Cell("TPOS_NEED_ORDER"));

    public override bool IsLesson =>
        Position is GameConstants.CONST_TUTORIAL_TROOPSID_01 or GameConstants.CONST_TUTORIAL_TROOPSID_02 && lord[_FIN_PC_TPHASE] == 0;

    /// <summary>Whether it is a drill, which costs nothing and gives only experience.</summary>
    public bool IsDrill { get; init; }

    /// <summary>Whether the player watches it, and sees the result in a window.</summary>
    public bool IsWatched { get; init; } = true;

    /// <summary>The number of soldiers lost.</summary>
    public long Lost { get; private set; }

    /// <summary>The experience for each commander.</summary>
    public long Learned { get; private set; }

    /// <summary>The enemies at the position. Those who serve the player are shown as other commanders, but keep their values.</summary>
    SortedDictionary<long, Record> Enemies()
    {
        var enemies = new Muster(world.Book).Enemies(Position, world.State.NextId);
        var standIns = StandIns.At(world.Tables, Position, lord.Knows);
        foreach (var enemy in enemies.Values)
            enemy[_FIN_ORIGIN_ID] = standIns.GetValueOrDefault(enemy[_FIN_ORIGIN_ID], enemy[_FIN_ORIGIN_ID]);
        return enemies;
    }

    public override void End(Battle battle)
    {
        var isWon = battle.Winner == BattleSide.Left;
        Lost = IsDrill ? 0 : Losses.Take(lord, battle, BattleSide.Left);
        Learned = Lessons.Give(lord, Left, battle, Cell("TPOS_DROP_EXP"));
        var (fame, silver, trophies, best) = isWon && !IsDrill ? Reward(battle) : default;
        if (IsWatched)
        {
            lord.Command(
                PCCOMMAND_GC_PVE_BATTLE_RESULT_PAR7,
                (long)battle.ResultFor(BattleSide.Left), Lost, battle.Fallen(BattleSide.Right), fame, silver, best, trophies);
        }
        if (isWon)
            Advance();
    }

    (long Fame, long Silver, long Trophies, long Best) Reward(Battle battle)
    {
        var (prize, trophies) = (CampaignRules.Prize(world.Tables, Position, isFirst: !IsWon), Cell("TPOS_DROP_KEEPSAKE"));
        lord.Receive(prize + Goods.Of(_FIN_PC_KEEPSAKE, trophies));
        var luck = battle.Sum(BattleSide.Left, AE_Field.CAE_DROP_ITEM_PRO) + Math.Max(0, lord[_FIN_PC_ITEM_PRO])
            + world.State.GlobalValues[_FIN_GLOVAR_ITEMDROP_GMPRO];
        var best = TakeHome(new Finds(world.Tables, world.Random).At(Position, luck));
        world.Happened(lord, Deed.WinBattle, Position);
        return (prize[_FIN_PC_FAME], prize[_FIN_PC_SILVER], trophies, best);
    }

    /// <summary>Puts the finds into the bag as far as there is room. Returns the row id of the best one; 0 if there is none.</summary>
    long TakeHome(Goods finds)
    {
        var taken = finds.All.Where(find => lord.Receive(Goods.Thing(find.Id, find.Amount)))
            .OrderByDescending(find => world.Cell("Item", "ITEM_GRADE", find.Id)).ToList();
        foreach (var find in taken.Skip(IsWatched ? 1 : 0))
            lord.TellFind(find.Id, find.Amount);
        var best = taken.FirstOrDefault().Id;
        if (best > 0 && world.Cell("Item", "ITEM_GRADE", best) >= RareFinds.Grade)
            lord.Command(PCCOMMAND_GC_GETITEM_FROM_BATTLE_PAR1, lord.Bag.Values.Where(item => item[_FIN_ITEM_ID] == best).Max(item => item[_FIN_ITEM_EID]));
        return best;
    }

    /// <summary>Marks the position as won, and opens the fronts that depend on it.</summary>
    protected virtual void Advance()
    {
        var front = Cell("TPOS_NAT");
        var record = lord.TroopPositions[front][Position];
        record[_FIN_TROOPS_POS_TODAY_LEFT] = Math.Max(0, record[_FIN_TROOPS_POS_TODAY_LEFT] - 1);
        if (record[_FIN_TROOPS_POS_WIN] != 0)
            return;
        record[_FIN_TROOPS_POS_WIN] = 1;
        if (Cell("TPOS_IS_LAST_POS") != 0 && lord.Nations.TryGetValue(front, out var nation))
            nation[_FIN_NAT_CLEAR] = 1;
        if (lord[_FIN_PC_TPHASE] == 0 && Cell("TPOS_IS_LAST_POS") != 0)
            lord[_FIN_PC_TPHASE] = 1;
        foreach (var next in world.Tables.Rows("Nation").Where(row => row.Number("NAT_REQ_SPAWN_TROOP") == Position))
        {
            if (next.Number("NAT_TYPE") != ScenarioFronts || lord.Nations.ContainsKey(next.ID))
                continue;
            Fronts.Open(world, lord, next.ID);
            lord.Command(PCCOMMAND_GC_NEWNATION_ADDEDED_PAR1, next.ID);
        }
    }

    bool IsWon => lord.HasWon(Cell("TPOS_NAT"), Position);

    long Cell(string column) => world.Cell(Table, column, Position);
}
