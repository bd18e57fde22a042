using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.TRADE_STATUS;

namespace Larkon.Realm;

/// <summary>Something that a lord sells at the market, from the day he brings it until he has his money or his goods back.</summary>
sealed class Offer : Kept
{
    /// <summary>What happens when its time is over.</summary>
    public const string Over = "OfferOver";

    public TRADE_TYPE Type { get; init; }

    public long Seller { get; init; }

    public long Price { get; init; }

    /// <summary>Which of <see cref="MarketRules.Periods"/> has been paid for.</summary>
    public long Period { get; init; }

    public DateTime Begins { get; init; }

    public DateTime Ends { get; init; }

    public TRADE_STATUS Status { get; set => Set(field, value, one => field = one); } = TRADE_STATUS_SELLING;

    public long Buyer { get; set => Set(field, value, one => field = one); }

    /// <summary>The goods as they can be seen, also when somebody has taken them home.</summary>
    public Record Shown { get; init => field = Own(value); } = new();

    public Parcel Parcel { get; } = new();

    /// <summary>By what it is found, as soon as somebody has looked for anything.</summary>
    [JsonIgnore]
    public Traits? Traits { get; set; }

    /// <summary>The row of "Item" or "Commander".</summary>
    [JsonIgnore]
    public long Row => Shown[Type == TRADE_TYPE.TRADE_TYPE_ITEM ? _FIN_ITEM_ID : _FIN_ORIGIN_ID];
}

sealed partial class RealmState
{
    public Shelf<Offer> Offers { get; } = new("offer");

    [JsonIgnore]
    public Func<long, ICollection<Offer>> OffersOf => field ??= Offers.By(offer => offer.Seller);
}

// What happens to offers, whoever brings or buys them.
sealed partial class World
{
    public ICollection<Offer> OffersOf(Player lord) => State.OffersOf(lord.Id);

    /// <summary>What somebody who lives by trade would pay.</summary>
    public long Worth(TRADE_TYPE type, Record goods) => MarketRules.Worth(Tables, type, goods, State.GlobalValues[_FIN_GLOVAR_TRADE_MINPRICE]);

    /// <summary>Puts up an offer. Its parcel is still empty.</summary>
    public Offer PutUp(Player seller, TRADE_TYPE type, Record goods, long price, long period)
    {
        var offer = new Offer
        {
            Id = State.NextId(), Type = type, Seller = seller.Id, Price = price, Period = period, Begins = Now,
            Ends = Now.AddDays(MarketRules.Periods[(int)period]), Shown = goods.Copy(),
        };
        State.Offers.Add(offer);
        At(offer.Ends, Offer.Over, offer.Id);
        return offer;
    }

    /// <summary>Somebody has taken the goods. The seller hears of it, and his money waits. Neighbours have other purses.</summary>
    public void Sell(Offer offer, Player buyer)
    {
        if (!State.Players.TryGetValue(offer.Seller, out var seller) || seller.Habits is not null)
        {
            TakeDown(offer);
            if (seller is not null)
                Thank(seller, buyer);
            return;
        }
        Cancel(Offer.Over, offer.Id);
        (offer.Status, offer.Buyer) = (TRADE_STATUS_SOLD, buyer.Id);
        seller.Command(PacketCommandID.PCCOMMAND_GC_TRADE_SOLD_PAR2, offer.Id, offer.Price);
        seller.Write(offer.Type == TRADE_TYPE.TRADE_TYPE_ITEM ? "CHATLOG_Trade_Sell_Item" : "CHATLOG_Trade_Sell_CMD", offer.Row);
    }

    public void TakeDown(Offer offer)
    {
        Cancel(Offer.Over, offer.Id);
        State.Offers.Remove(offer);
    }
}
