using System.Text.Json.Serialization;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.TRADE_STATUS;

namespace Larkon.Realm;

/// <summary>An offer at the trading post. It exists until the seller has taken his money, or the goods back.</summary>
sealed class Offer : Kept
{
    /// <summary>The name of the call at the end of an offer.</summary>
    public const string Over = "OfferOver";

    public TRADE_TYPE Type { get; init; }

    public long Seller { get; init; }

    public long Price { get; init; }

    /// <summary>The index of the time that was paid for, in <see cref="TradeRules.Periods"/>.</summary>
    public long Period { get; init; }

    public DateTime Begins { get; init; }

    public DateTime Ends { get; init; }

    public TRADE_STATUS Status { get; set => Set(field, value, one => field = one); } = TRADE_STATUS_SELLING;

    public long Buyer { get; set => Set(field, value, one => field = one); }

    /// <summary>A copy of the goods for display, also after they have been taken.</summary>
    public Record Shown { get; init => field = Own(value); } = new();

    public Parcel Parcel { get; } = new();

    /// <summary>The values for searches; null until the first search.</summary>
    [JsonIgnore]
    public Traits? Traits { get; set; }

    /// <summary>The row id in the table "Item" or "Commander".</summary>
    [JsonIgnore]
    public long Row => Shown[Type == TRADE_TYPE.TRADE_TYPE_ITEM ? _FIN_ITEM_ID : _FIN_ORIGIN_ID];
}

sealed partial class RealmState
{
    public Shelf<Offer> Offers { get; } = new("offer");

    [JsonIgnore]
    public Func<long, ICollection<Offer>> OffersOf => field ??= Offers.By(offer => offer.Seller);
}

// Offers of players and neighbours.
sealed partial class World
{
    public ICollection<Offer> OffersOf(Player lord) => State.OffersOf(lord.Id);

    /// <summary>The fair price, which traders pay.</summary>
    public long Worth(TRADE_TYPE type, Record goods) => TradeRules.Worth(Tables, type, goods, State.GlobalValues[_FIN_GLOVAR_TRADE_MINPRICE]);

    /// <summary>Creates an offer. The caller then puts the goods into its parcel.</summary>
    public Offer PutUp(Player seller, TRADE_TYPE type, Record goods, long price, long period)
    {
        var offer = new Offer
        {
            Id = State.NextId(), Type = type, Seller = seller.Id, Price = price, Period = period, Begins = Now,
            Ends = Now.AddDays(TradeRules.Periods[(int)period]), Shown = goods.Copy(),
        };
        State.Offers.Add(offer);
        At(offer.Ends, Offer.Over, offer.Id);
        return offer;
    }

    /// <summary>Marks an offer as sold. A player is told, and can fetch his money; the offer of a neighbour is removed.</summary>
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
