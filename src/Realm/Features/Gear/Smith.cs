/*
 * Changes the steps, the temper level and the additional bonuses of one piece of gear. Requests
 * come in pairs, one for the bag and one for gear worn by a commander; InBag and Worn turn both
 * into a Piece, or null if there is no such gear, and a shared method does the work. These methods
 * test everything first and pay last, so a refused request costs nothing. Tell then recalculates
 * the wearer, if there is one, and answers the client.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Improves gear in the bag or on a commander: strengthens it, tempers it, or changes its additional bonuses.</summary>
sealed class Smith(World world)
{
    readonly ItemRules rules = new(world.Tables);

    /// <summary>A piece of gear that is being changed.</summary>
    /// <param name="Wearer">The commander whose values have to be calculated afterwards; null for gear in the bag.</param>
    internal readonly record struct Piece(Player Lord, Record Gear, Record? Wearer)
    {
        public long Item => Gear[_FIN_ITEM_ID];
    }

    static Piece? InBag(Player lord, long item, long place) => lord.InBag(item, place) is var (_, gear) ? new Piece(lord, gear, null) : null;

    /// <summary>
    /// A commander's gear is found by its type, not by a place. The commander is looked up first,
    /// so lord.Gear is read only for one the player has.
    /// </summary>
    Piece? Worn(Player lord, long commander, long type) =>
        lord.Commander(commander) is { } wearer && lord.Gear[commander].Values.FirstOrDefault(one => (long)rules.GetItemType(one[_FIN_ITEM_ID]) == type) is { } gear
            ? new Piece(lord, gear, wearer)
            : null;

    [Request(PCCOMMAND_CG_REQUEST_STRENGTH_ITEM_PAR2)]
    void Strengthen(Player lord, long item, long place) => Strengthen(InBag(lord, item, place));

    [Request(PCCOMMAND_CG_REQUEST_STRENGTH_ITEMINCMD_PAR2)]
    void StrengthenWorn(Player lord, long commander, long type) => Strengthen(Worn(lord, commander, type));

    [Request(PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEM_PAR4)]
    void ChangeExtra(Player lord, long item, long place, long number, long change) => ChangeExtra(InBag(lord, item, place), number, change);

    [Request(PCCOMMAND_CG_REQUEST_INITPLUSEFFECT_ITEMINCMD_PAR4)]
    void ChangeWornExtra(Player lord, long commander, long type, long number, long change) => ChangeExtra(Worn(lord, commander, type), number, change);

    [Request(PCCOMMAND_CG_INITITEM_REINFORCE_PAR2)]
    void Undo(Player lord, long item, long place) => Undo(InBag(lord, item, place));

    [Request(PCCOMMAND_CG_INITITEM_REINFORCE_INCMD_PAR2)]
    void UndoWorn(Player lord, long commander, long type) => Undo(Worn(lord, commander, type));

    [Request(PCCOMMAND_CG_TRANSCEND_ITEM_PAR2)]
    void Temper(Player lord, long item, long place) => Temper(lord, InBag(lord, item, place), isAgain: false);

    [Request(PCCOMMAND_CG_TRANSCEND_ITEM_INCMD_PAR2)]
    void TemperWorn(Player lord, long commander, long type) => Temper(lord, Worn(lord, commander, type), isAgain: false);

    [Request(PCCOMMAND_CG_REVIVE_ITEM_PAR2)]
    void Renew(Player lord, long item, long place) => Temper(lord, InBag(lord, item, place), isAgain: true);

    [Request(PCCOMMAND_CG_REVIVE_ITEM_INCMD_PAR2)]
    void RenewWorn(Player lord, long commander, long type) => Temper(lord, Worn(lord, commander, type), isAgain: true);

    /// <summary>Strengthens a piece by one step. If the step fails, the silver is lost, but the steps reached before are kept.</summary>
    internal void Strengthen(Piece? given)
    {
        if (given is not { } piece || world.Cell("Item", "ITEM_ABLE_ENCHANT", piece.Item) != 1)
            return;
        // The steps are copied before the change, so the price and the chance both go by the level
        // from which the piece starts.
        var (lord, steps) = (piece.Lord, piece.Gear[_FIN_ITEM_CUR_ENCHANT]);
        // Two limits apply: the gear's own, and the one that the level of the store building sets
        // together with the temper level.
        if (steps >= rules.GetMaxEnchantLevelOfItem(piece.Gear))
            lord.Message("NSYS_ITEM_LIMIT_ENCHANT");
        else if (steps >= ItemRules.GetMarketLimit(lord.BuildingLevel(GameConstants.StoreBuildingID), piece.Gear[_FIN_ITEM_TRANSCEND_LEVEL]))
            lord.Message("NSYS_BUILDUP_SHOPLV");
        else if (lord.Pay(Goods.Silver(rules.GetStrengthItemSilverValue(world.Cell("Item", "ITEM_GRADE", piece.Item), steps))))
        {
            // Next(100) gives 0 to 99, so a chance of 30 with a global bonus of 5 succeeds for 0
            // to 34, which is 35 in 100.
            var succeeds = world.Random.Next(100) < rules.GetChanceToStrengthen(steps) + world.State.GlobalValues[_FIN_GLOVAR_STRENGTH_PLUSPRO];
            if (succeeds)
                piece.Gear[_FIN_ITEM_CUR_ENCHANT]++;
            // A failed try counts as a deed as well.
            world.Happened(lord, Deed.StrengthenGear, piece.Item);
            Tell(piece, PCCOMMAND_GC_RESULT_STRENGTH_PAR2, succeeds ? 1 : 0, piece.Item);
        }
    }

    void ChangeExtra(Piece? given, long number, long change)
    {
        if (given is not { } piece || number is not (1 or 2) || change is not (ItemRules.OtherKind or ItemRules.OtherValue))
            return;
        var (lord, gear, type) = (piece.Lord, piece.Gear, rules.GetItemType(piece.Item));
        // The chosen bonus is read and written through these variables; otherVar is the kind in
        // the other place, which must not be drawn a second time.
        var (kindVar, valueVar, otherVar) = number == 1
            ? (_FIN_ITEM_PLUS_TYPE1, _FIN_ITEM_PLUS_MOUNT1, _FIN_ITEM_PLUS_TYPE2)
            : (_FIN_ITEM_PLUS_TYPE2, _FIN_ITEM_PLUS_MOUNT2, _FIN_ITEM_PLUS_TYPE1);
        // Kept because the draw overwrites both, and the client is told the old and the new bonus.
        var (oldKind, oldValue) = (gear[kindVar], gear[valueVar]);
        // A new value keeps the kind, so the list holds just that one. A new kind can be neither
        // the present one nor that of the other place.
        var kinds = change == ItemRules.OtherValue ? [(ItemPlusProperty)oldKind]
            : ItemRules.GetPlusKinds(type).Where(kind => (long)kind != oldKind && (long)kind != gear[otherVar]).ToList();
        // A kind below 1 means that there is no bonus here to change. A value that has reached its
        // maximum isn't drawn again. The count is tested before kinds[0] is read.
        if (oldKind < 1 || kinds.Count == 0 || (change == ItemRules.OtherValue && oldValue >= rules.GetPlusRange(gear, kinds[0]).Most)
            || !lord.Pay(Goods.Gold(rules.GetReqGoldChangePlusEffect(world.Cell("Item", "ITEM_GRADE", piece.Item), change))))
            return;
        (gear[kindVar], gear[valueVar]) = Extras.Draw(world.Random, rules, gear, kinds);
        Tell(piece, PCCOMMAND_GC_SUCCESS_INITPLUSEFFECT_ITEM_PAR1, piece.Item);
        lord.Command(PCCOMMAND_GC_CHANGED_ITEM_PLUSEFFECT_PAR4, oldKind, oldValue, gear[kindVar], gear[valueVar]);
    }

    void Undo(Piece? given)
    {
        // The && binds more tightly than the ||: gear is turned away only if it has neither steps
        // nor temper levels, and either one is enough for a reset.
        if (given is not { } piece || piece.Gear is var gear && gear[_FIN_ITEM_CUR_ENCHANT] == 0 && gear[_FIN_ITEM_TRANSCEND_LEVEL] == 0
            || !piece.Lord.Pay(Goods.Gold(ItemRules.GoldForReset)))
            return;
        // Must be calculated before the next line clears the levels, because the gear itself is
        // all that the calculation gets.
        var silver = rules.GetSilverOfReset(gear);
        (gear[_FIN_ITEM_CUR_ENCHANT], gear[_FIN_ITEM_TRANSCEND_LEVEL]) = (0, 0);
        // Runs after the levels are 0, so that the bonuses are limited by what the gear is now.
        Extras.Lower(rules, gear);
        piece.Lord.Receive(Goods.Silver(silver));
        Tell(piece, PCCOMMAND_GC_RESULT_INIT_STRENGTH_PAR3, 1, piece.Item, silver);
    }

    /// <summary>Raises the limit for strengthening. Some gear can then be renewed, which raises it again. The gear's values don't change by that.</summary>
    void Temper(Player lord, Piece? given, bool isAgain)
    {
        var answer = isAgain ? PCCOMMAND_GC_ACK_REVIVE_ITEM_PAR2 : PCCOMMAND_GC_ACK_TRANSCEND_ITEM_PAR2;
        // Unlike the other changes, a refusal is answered too, with zeros. That is why the player
        // is passed separately: given may be null.
        if (given is not { } piece || !(isAgain ? rules.CanRevive(piece.Gear) : rules.CanTranscend(piece.Gear))
            || !lord.Pay(isAgain ? rules.GetRevivePrice(piece.Item) : rules.GetTranscendPrice(piece.Item)))
        {
            lord.Serialized(answer, 0, 0);
            return;
        }
        // Tempering and renewing raise the same level. The wearer isn't recalculated, as only the
        // limit for strengthening moves.
        piece.Gear[_FIN_ITEM_TRANSCEND_LEVEL]++;
        lord.Serialized(answer, 1, piece.Item);
    }

    void Tell(Piece piece, int answer, params ReadOnlySpan<long> numbers)
    {
        // The wearer's values are counted anew before the answer goes out.
        if (piece.Wearer is { } wearer)
            world.Supply.Count(piece.Lord, wearer);
        piece.Lord.Command(answer, numbers);
    }
}
