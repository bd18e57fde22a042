using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Moves gear from one commander to another: a piece that is dragged to his row, or all of it when he replaces the other one.</summary>
sealed class GearHandover : WindowCode<GearHandover>
{
    static bool Takes_5554_TXT_General(PnxTextureTable people, int place) =>
        CommanderGear.IsCarryingWorn && Player.GetCommander(HeirAt(people, place)) is { } heir
            && heir.CMDID != Cargo.Current!.Data.Wearer && Dressing.CanWear(Cargo.Current.Data.KeyValue, heir);

    static void Dropped_5554_TXT_General(PnxTextureTable people, int place)
    {
        if (Takes_5554_TXT_General(people, place)
            && Player.GetCommander(Cargo.Current!.Data.Wearer)?.GetItem(Cargo.Current.Data.KeyValue) is { } piece)
            HandOver([piece], Cargo.Current.Data.Wearer, HeirAt(people, place));
    }

    /// <summary>Asks whether a commander should get the gear of the one whom he replaces, if any of it would be better for him.</summary>
    public static void OfferGear(long former, long heir)
    {
        if (UsefulPieces(former, heir).Count > 0)
            MsgSystem.Ask("NSYS_HAND_OVER_GEAR", [former, heir], NameOf(heir), NameOf(former));
    }

    [DialogAnswer("NSYS_HAND_OVER_GEAR")]
    static void HandOverAll(long former, long heir) => HandOver(UsefulPieces(former, heir), former, heir);

    static string NameOf(long commander) =>
        Data.GetKoreanName("Commander2", "CMD_STRING", Player.GetOriginCMDID(commander)) ?? "";

    static long HeirAt(PnxTextureTable people, int place) => people.GetSortData(place)?.KeyValue ?? 0;

    static List<ItemComponent> UsefulPieces(long former, long heir) => Player.GetCommander(heir) is { } bare
        ? [.. (Player.GetCommander(former)?.EquipedItems ?? []).Where(piece => Dressing.Improves(piece.ID, bare))]
        : [];

    /// <summary>The power that a commander would have in another one's place, with the other's gear and his own unspent growth.</summary>
    public static long PowerOfHeir(Commander former, Commander heir)
    {
        var rules = CSItemBasicInfo.Instance;
        var gains = new Dictionary<ItemPlusProperty, long>();
        foreach (var piece in UsefulPieces(former.CMDID, heir.CMDID))
        {
            Add(piece, 1);
            if (heir.GetItemByType(rules.GetItemType(piece.ID)) is { } replaced)
                Add(replaced, -1);
        }
        // The points are divided between attack and the two defences.
        var points = Player.HasLearned(LessonOf.Growth) ? Math.Max(0, heir.GetCount(_FIN_GROW_POINT) - former.GetCount(_FIN_GROW_POINT)) / 3 : 0;
        var learnt = points * (CommanderGrowth.ValueOf(Data.Tables, 1)?.PerLevel ?? 0);
        return CommanderRules.Power(
            With(_FIN_MAX_FORCE, ItemPlusProperty.ITEM_EQP_MAX_FORCE),
            Math.Max(With(_FIN_MOS_PATK, ItemPlusProperty.ITEM_EQP_PATK), With(_FIN_MOS_TATK, ItemPlusProperty.ITEM_EQP_TATK)) + learnt,
            With(_FIN_MOS_PDEF, ItemPlusProperty.ITEM_EQP_PDEF) + learnt, With(_FIN_MOS_SPD, ItemPlusProperty.ITEM_EQP_SPD));

        long With(long value, ItemPlusProperty property) => heir.GetCount(value) + gains.GetValueOrDefault(property);

        void Add(ItemComponent piece, int sign)
        {
            foreach (var (property, value, _) in GearValues.Of(Data.Tables, piece))
                gains[property] = gains.GetValueOrDefault(property) + sign * value;
        }
    }

    /// <summary>Moves the pieces through the bag. What the other commander wore before stays there.</summary>
    static void HandOver(IReadOnlyCollection<ItemComponent> pieces, long former, long heir)
    {
        if (Player.ItemCount + pieces.Count > Player.Amount(_FIN_PC_MAX_ITEMSLOT))
            MsgSystem.OnMsg("MSYS_ITEM_FULL");
        else if (Player.MyNation is { } nation)
            Player.Run(MoveThroughBag(nation, [.. pieces.Select(piece => piece.ID)], former, heir));
    }

    static IEnumerable<Wait> MoveThroughBag(Nation nation, long[] pieces, long former, long heir)
    {
        var others = nation.Items.ToHashSet();
        foreach (var piece in pieces)
            CSGameConnector.Instance.RequestUnEquipItem(piece, former, 0);
        yield return UnderWay.Instance.UntilDone();
        // Only the server knows the index that a piece gets in the bag.
        foreach (var item in nation.Items.Where(item => pieces.Contains(item.ID) && !others.Contains(item)))
            CSGameConnector.Instance.RequestEquipItem(item.ID, heir, item.Index);
    }
}
