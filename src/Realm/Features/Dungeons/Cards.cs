using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The reward cards after a victory: five cards, of which each player can turn one.</summary>
sealed class Cards(Field field, DungeonRewards rewards, long cardsLeft)
{
    readonly Card[] cards = [.. rewards.Deal().Select(card => new Card(card.Kind, card.Goods))];

    /// <summary>Players who have turned a card, or refused to.</summary>
    readonly HashSet<Player> served = [];

    sealed record Card(Dun_ReturnType Kind, Goods Goods)
    {
        public Player? TakenBy { get; set; }
    }

    /// <summary>Turns a card for a player. False if he can't, or has no room for the reward.</summary>
    public bool Turn(Player lord, long number)
    {
        if (number < 0 || number >= cards.Length || cards[number] is not { TakenBy: null } card || served.Contains(lord) || lord[cardsLeft] < 1
            || !lord.Receive(card.Goods))
            return false;
        served.Add(lord);
        lord[cardsLeft]--;
        lord[_FIN_PC_DUN_GOT_REWARDCOUNT]++;
        FullDays.Check(lord);
        Show(number, card, lord);
        return true;
    }

    public void Refuse(Player lord) => served.Add(lord);

    /// <summary>Turns a card for a player who leaves without having chosen. Rewards that need no room in the bag come first.</summary>
    /// <returns>The reward; null if he gets none.</returns>
    public Goods? TurnFor(Player lord)
    {
        if (served.Contains(lord))
            return null;
        foreach (var (number, card) in cards.Index().Where(one => one.Item.TakenBy is null).OrderBy(one => one.Item.Kind == Dun_ReturnType.DG_DROP_ITEM))
        {
            if (Turn(lord, number))
                return card.Goods;
        }
        return null;
    }

    /// <summary>Turns a card for a neighbour, if enough cards remain for the players.</summary>
    public void TurnForHelper(Player helper)
    {
        var closed = cards.Index().Where(one => one.Item.TakenBy is null).ToArray();
        if (closed.Length <= field.Lords.Count(lord => !served.Contains(lord)))
            return;
        var (number, card) = closed[helper.World.Random.Next(closed.Length)];
        Show(number, card, helper);
    }

    void Show(long number, Card card, Player lord)
    {
        card.TakenBy = lord;
        var good = card.Goods.All[0];
        var isThing = good.Kind == GoodKind.Thing;
        field.Audience.Command(
            PCCOMMAND_GC_RETURNINFO_DUN_PAR5,
            (long)card.Kind, field.TroopOf(lord)?.Id ?? 0, isThing ? good.Id : good.Amount, number, isThing ? good.Amount : 0);
    }
}
