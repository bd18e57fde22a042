/*
 * Keeps the player's formations, each a record with commander ids in numbered positions. Place
 * moves commanders within such a record, LetFight chooses the formation for attack or defence, and
 * OpenPlace sells further places for supporters, which raises the highest position that Place
 * accepts. Records and choices go by the family of a formation, so ids of one family share them.
 * Changes to positions or choices end with CountPower.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>The commanders in the formations, the formations for attack and defence, and the number of supporters.</summary>
sealed class Formations(World world)
{
    const long Nowhere = -1;
    const string NobodyLeft = "NSYS_NOFORMATION_CMD_MINIMUM";

    [OnNewDay]
    static void BeginDay(Player lord) => lord.ForgetPower();

    /// <summary>Puts a commander into a position, or removes him (-1). A commander who was there gets his old position, if he had one.</summary>
    [Request(PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3)]
    void Place(Player lord, long place, long id, long formation)
    {
        // A commander or formation that the player doesn't have is ignored without a message.
        if (lord.Commander(id) is not { } commander || Find(lord, formation) is not { } record)
            return;
        var held = Player.PlaceIn(record, id);
        // Removal needs a commander who holds a position. Otherwise positions run from 1 to the
        // last open helper place: with a cheer count of 2 that is FirstHelper + 1, and never
        // beyond LastHelper.
        if (place == Nowhere ? held == 0 : place < 1 || place > BattlePlaces.FirstHelper - 1 + lord[_FIN_PC_CHEER_COUNT] || place > BattlePlaces.LastHelper)
            return;
        var onField = Player.CountIn(record);
        // The occupant has to be read before the record is written, as he may move to the old
        // position below.
        var (comes, leaves, other) = (BattlePlaces.IsOnField(place), BattlePlaces.IsOnField(held), place == Nowhere ? 0 : Occupant(record, place));
        // Only a newcomer to an empty field position raises the number on the field. An exchange
        // keeps it, so it is allowed even when the field is full.
        if (comes && !leaves && other == 0 && onField >= FormationRules.MostCommanders(lord.BuildingLevel(GameConstants.TrainingBuildingID)))
        {
            lord.Message("NSYS_COMMANDER_MAXDISPOSITION");
            return;
        }
        // The last commander on the field can't leave a formation that is chosen for attack or
        // defence, unless another takes his position in exchange.
        if (leaves && !comes && other == 0 && onField == 1 && Fights(lord, formation))
        {
            lord.Message(NobodyLeft);
            return;
        }
        // With nobody to exchange, other is 0 and this empties the old position. If the newcomer
        // held no position, the former occupant simply drops out of the formation.
        if (held > 0)
            record[_FIN_POS_CMD_ID1 + held - 1] = other;
        if (place != Nowhere)
        {
            record[_FIN_POS_CMD_ID1 + place - 1] = id;
            Bind(lord, commander);
            world.Happened(lord, Deed.PlaceCommander, BattlePlaces.Line(place) == 1 && comes ? lord.WhoIs(commander[_FIN_ORIGIN_ID]) : 0);
        }
        lord.CountPower();
    }

    /// <summary>Marks a commander who can't be traded any more once he has been in a formation.</summary>
    void Bind(Player lord, Record commander)
    {
        if (world.Cell("Commander", "CMD_BIND", commander[_FIN_ORIGIN_ID]) > 0)
            commander[_FIN_CMD_OWNER_AID] = lord.Id;
    }

    [Request(PCCOMMAND_CG_SET_DEFAULT_FORMATION_PAR1)]
    static void LetMarch(Player lord, long formation) => LetFight(lord, _FIN_PC_POS_UNIQID, formation);

    [Request(PCCOMMAND_CG_SET_DEFAULT_DEFENCE_FORMATION_PAR1)]
    static void LetGuard(Player lord, long formation) => LetFight(lord, _FIN_PC_DEFPOS_UNIQID, formation);

    static void LetFight(Player lord, long var, long formation)
    {
        if (Find(lord, formation) is not { } record)
            return;
        if (Player.CountIn(record) == 0)
        {
            lord.Message(NobodyLeft);
            return;
        }
        // The family is stored rather than the id that was sent, because Fights compares families.
        lord[var] = FormationRules.FamilyOf(formation);
        lord.CountPower();
    }

    [Request(PCCOMMAND_CG_REQ_CHANGE_CHEEREUP_SLOT_PAR1)]
    static void OpenPlace(Player lord, long payment)
    {
        // The present count also serves as the index of the next place to open, so prices and
        // levels are looked up with it before it rises.
        var (place, kind) = (lord[_FIN_PC_CHEER_COUNT], (SupporterPayment)payment);
        if (place >= SupporterPlaces.Count || !SupporterPlaces.IsOffered(place, kind) || SupporterPlaces.Cost(place, kind) is not (> 0 and var cost)
            || lord.BuildingLevel(GameConstants.MainBuildingID) < SupporterPlaces.Level(place))
            return;
        // An offered kind that isn't named here is paid as gold through Pay.
        var isPaid = kind switch
        {
            SupporterPayment.Justice => lord.Pay(Goods.Of(_FIN_PC_JUSTICE, cost)),
            SupporterPayment.Vouchers => lord.Pay(Goods.Of(_FIN_PC_SILVERCHECK, cost)),
            SupporterPayment.Gold => lord.PayWithoutVouchers(cost),
            _ => lord.Pay(Goods.Gold(cost)),
        };
        if (!isPaid)
            return;
        lord[_FIN_PC_CHEER_COUNT]++;
        lord.Command(PCCOMMAND_GC_ACK_CHANGE_CHEEREUP_SLOT_PAR0);
    }

    static bool Fights(Player lord, long formation) =>
        FormationRules.FamilyOf(formation) is var family && (lord[_FIN_PC_POS_UNIQID] == family || lord[_FIN_PC_DEFPOS_UNIQID] == family);

    static Record? Find(Player lord, long formation) => lord.Formations.GetValueOrDefault(FormationRules.FamilyOf(formation));

    /// <summary>
    /// Positions count from 1 and lie in consecutive variables, so position 3 is _FIN_POS_CMD_ID1 +
    /// 2.
    /// </summary>
    static long Occupant(Record formation, long place) => formation[_FIN_POS_CMD_ID1 + place - 1];
}
