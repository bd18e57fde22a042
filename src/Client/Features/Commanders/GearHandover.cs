using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// Gear goes from one commander to another in one step: a piece that is dragged to his line, or all of it to whoever takes somebody's place.
/// </summary>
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

    /// <summary>Asks whether somebody gets the gear of the one whose place he takes, if he could use any of it.</summary>
    public static void OfferGear(long former, long heir)
    {
        if (UsefulPieces(former, heir).Count > 0)
            MsgSystem.OnMsgWithString("NSYS_HAND_OVER_GEAR", [former, heir], NameOf(heir), NameOf(former));
    }

    [DialogAnswer("NSYS_HAND_OVER_GEAR")]
    static void HandOverAll(long former, long heir) => HandOver(UsefulPieces(former, heir), former, heir);

    static string NameOf(long commander) =>
        Data.GetKoreanName("Commander2", "CMD_STRING", Player.GetOriginCMDID(commander)) ?? "";

    static long HeirAt(PnxTextureTable people, int place) => people.GetSortData(place)?.KeyValue ?? 0;

    static List<ItemComponent> UsefulPieces(long former, long heir) => Player.GetCommander(heir) is { } bare
        ? [.. (Player.GetCommander(former)?.EquipedItems ?? []).Where(piece => Dressing.IsOfUse(piece.ID, bare))]
        : [];

    /// <summary>Each piece passes through a free place of the bag. What the heir wore stays there.</summary>
    static void HandOver(IReadOnlyCollection<ItemComponent> pieces, long former, long heir)
    {
        var taken = (Player.MyNation?.Items ?? []).Select(item => item.Index).ToHashSet();
        var free = Enumerable.Range(0, (int)Player.GetPlayerData(0, _FIN_PC_MAX_ITEMSLOT))
            .Where(place => !taken.Contains(place)).Take(pieces.Count).ToList();
        if (free.Count < pieces.Count)
        {
            MsgSystem.OnMsg("MSYS_ITEM_FULL");
            return;
        }
        foreach (var (piece, place) in pieces.Zip(free))
        {
            CSGameConnector.Instance.RequestUnEquipItem(piece.ID, former, place);
            CSGameConnector.Instance.RequestEquipItem(piece.ID, heir, place);
        }
    }
}
