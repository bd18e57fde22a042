using Larkon.Shared;
using static Larkon.Shared.Dun_ReturnType;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// What a victory brings: something for everybody, and five cards of which each lord may turn one.
sealed partial class DungeonRun
{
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
        lord.Venture = null;
        lord[CardsLeft]--;
        lord[_FIN_PC_DUN_GOT_REWARDCOUNT]++;
        FullDays.Check(lord);
        Show(number, card, troop);
        return true;
    }

    public void Refuse(Player lord)
    {
        if (!isOver)
            return;
        served.Add(lord);
        lord.Venture = null;
    }

    /// <summary>Who goes without a word gets a card all the same, one that fits into any bag if there is one.</summary>
    void TurnForHim(Player lord)
    {
        foreach (var (number, _) in cards.Index().Where(one => one.Item is { TakenBy: null }).OrderBy(one => one.Item!.Kind == DG_DROP_ITEM))
        {
            if (served.Contains(lord) || Turn(lord, number))
                return;
        }
    }

    void Reward(long time, DungeonRewards rewards)
    {
        foreach (var (number, (kind, goods)) in rewards.Deal().Index())
            cards[number] = new Card(kind, goods);
        foreach (var lord in Lords)
        {
            var party = troops.Count(one => one.Lord is not null && lord[_FIN_PC_GUILD_ID] > 0 && one.Lord[_FIN_PC_GUILD_ID] == lord[_FIN_PC_GUILD_ID]);
            lord.ReceiveOrWrite(rewards.ForAll(isGuildParty: party >= DungeonRules.GuildParty), "NSYS_DUNGEON_CARD_KEPT");
            world.Happened(lord, Deed.FinishTrial, row);
            if (Mode == Trial)
                Trials.Remember(lord, row, time);
        }
        foreach (var helper in troops.Where(one => one.Lord is { } lord && lord.Dungeon != this))
            After(TimeSpan.FromSeconds(world.Random.Next(2, 8)), () => TurnForHelper(helper));
    }

    /// <summary>Helpers turn cards like everybody else, and leave to the others what lies there.</summary>
    void TurnForHelper(DungeonTroop helper)
    {
        var closed = cards.Index().Where(one => one.Item is { TakenBy: null }).ToArray();
        if (closed.Length <= Lords.Count(lord => !served.Contains(lord)))
            return;
        var (number, card) = closed[world.Random.Next(closed.Length)];
        Show(number, card!, helper);
    }

    void Show(long number, Card card, DungeonTroop troop)
    {
        card.TakenBy = troop.Lord;
        var good = card.Goods.All[0];
        var isThing = good.Kind == GoodKind.Thing;
        audience.Command(PCCOMMAND_GC_RETURNINFO_DUN_PAR5, (long)card.Kind, troop.Id, isThing ? good.Id : good.Amount, number, isThing ? good.Amount : 0);
    }
}
