using Larkon.Shared;
using static Larkon.Shared.Dun_ReturnType;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// What a victory brings: something for everybody, and five cards of which each lord may turn one.
sealed partial class DungeonRun
{
    static readonly string[] Both = ["01", "02"];

    readonly Card?[] cards = new Card?[DungeonRules.Cards];

    /// <summary>Those who have had their card, or did not want one.</summary>
    readonly HashSet<Player> served = [];

    sealed record Card(Dun_ReturnType Kind, Goods Goods)
    {
        public Player? TakenBy { get; set; }
    }

    long CardsLeft => Mode == Trial ? _FIN_PC_PDUN_LEFTCOUNT : _FIN_PC_DUN_LEFTCOUNT;

    /// <summary>A lord turns a card. One that he has no room for stays as it is.</summary>
    public bool Turn(Player lord, long number)
    {
        if (number is < 0 or >= DungeonRules.Cards || cards[number] is not { TakenBy: null } card || served.Contains(lord) || TroopOf(lord) is not { } troop
            || lord[CardsLeft] < 1 || !lord.Receive(card.Goods))
            return false;
        served.Add(lord);
        lord[CardsLeft]--;
        lord[_FIN_PC_DUN_GOT_REWARDCOUNT]++;
        FullDays.Check(lord);
        Show(number, card, troop);
        return true;
    }

    public void Refuse(Player lord) => served.Add(lord);

    /// <summary>Who goes without a word gets a card all the same, one that fits into any bag if there is one.</summary>
    void TurnForHim(Player lord)
    {
        foreach (var (number, _) in cards.Index().Where(one => one.Item is { TakenBy: null }).OrderBy(one => one.Item!.Kind == DG_DROP_ITEM))
        {
            if (served.Contains(lord) || Turn(lord, number))
                return;
        }
    }

    void Reward(long time, bool isFeast)
    {
        Deal(isFeast);
        foreach (var lord in Lords)
        {
            var party = troops.Count(one => one.Lord is not null && lord[_FIN_PC_GUILD_ID] > 0 && one.Lord[_FIN_PC_GUILD_ID] == lord[_FIN_PC_GUILD_ID]);
            var silver = Goods.Silver(Cell("DG_RETURN_SILVER")) * (party >= DungeonRules.GuildParty ? DungeonRules.SilverOfGuildParty : 1);
            lord.ReceiveOrKeep(silver + Goods.Thing(DungeonRules.Gems, Cell("DG_RETURN_JEWEL")) + Things("DG_", Both) + (isFeast ? Things("DGE_", ["01"]) : Goods.None));
            world.Happened(lord, Deed.FinishTrial, row);
            if (Mode == Trial)
                Trials.Remember(lord, row, time);
        }
        foreach (var helper in troops.Where(one => one.Lord is { } lord && lord.Dungeon != this))
            After(TimeSpan.FromSeconds(Random.Shared.Next(2, 8)), () => TurnForHelper(helper));
    }

    /// <summary>Helpers turn cards like everybody else, and leave to the others what lies there.</summary>
    void TurnForHelper(DungeonTroop helper)
    {
        var closed = cards.Index().Where(one => one.Item is { TakenBy: null }).ToArray();
        if (closed.Length <= Lords.Count(lord => !served.Contains(lord)))
            return;
        var (number, card) = closed[Random.Shared.Next(closed.Length)];
        Show(number, card!, helper);
    }

    void Show(long number, Card card, DungeonTroop troop)
    {
        card.TakenBy = troop.Lord;
        var good = card.Goods.All[0];
        var isThing = good.Kind == GoodKind.Thing;
        audience.Command(PCCOMMAND_GC_RETURNINFO_DUN_PAR5, (long)card.Kind, troop.Id, isThing ? good.Id : good.Amount, number, isThing ? good.Amount : 0);
    }

    void Deal(bool isFeast)
    {
        Card[] dealt =
        [
            new(DG_DROP_FAME, Goods.Fame(Cell("DG_DROP_FAME"))), new(DG_DROP_FOOD, Goods.Food(Cell("DG_DROP_FOOD"))),
            new(DG_DROP_ORDER, Goods.Orders(Cell("DG_DROP_ORDER"))), new(DG_DROP_SILVER, Goods.Silver(Cell("DG_DROP_SILVER"))),
            new(DG_DROP_ITEM, Goods.Thing(DrawThing(isFeast ? "DGE_DROPITEM_" : "DG_DROPITEM_"))),
        ];
        Random.Shared.Shuffle(dealt);
        dealt.CopyTo(cards, 0);
    }

    long DrawThing(string column)
    {
        var chances = Enumerable.Range(1, 5).Select(number => Cell($"DG_DROPITEM_PRO_{number}")).ToArray();
        var lot = Random.Shared.NextInt64(chances.Sum());
        var drawn = 0;
        while ((lot -= chances[drawn]) >= 0)
            drawn++;
        return Cell($"{column}{drawn + 1}");
    }

    Goods Things(string kind, string[] numbers) => numbers
        .Select(number => Goods.Thing(Cell($"{kind}RETURN_ITEM_{number}"), Cell($"{kind}RETURN_ITEM_COUNT_{number}")))
        .Aggregate(Goods.None, (sum, one) => sum + one);
}
