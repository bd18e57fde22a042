using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What some lessons cost. Nobody is led to something that he can't pay.</summary>
static class LessonPrices
{
    public const long RoughRuby = 65001;

    static readonly Dictionary<long, Func<Goods>> Prices = new()
    {
        [LessonOf.Smithy] = () => Goods.Silver(CheapestStep),
        [LessonOf.Tavern] = () => Goods.Silver(CheapestGuest),
        [LessonOf.Barracks] = () => Goods.Of(_FIN_PC_FOOD, 1),
        [LessonOf.Teaching] = () => Goods.Fame(TrainingRules.Fame(Player.GetBuildingLV(GlobalVar.TrainingBuildingID))),
        [LessonOf.GemCutting] = () => CSItemBasicInfo.Instance.GetCarvePrice(RoughRuby) + Goods.Thing(RoughRuby),
    };

    /// <summary>The lessons that bring something new into the bag before they end.</summary>
    static readonly long[] ForRoom = [LessonOf.Shards, LessonOf.Pouches];

    public static bool CanBePaid(long lesson) => (!ForRoom.Contains(lesson) || BagPointers.CanHaveRoom)
        && (!Prices.TryGetValue(lesson, out var price) || price().Lacking(Player) is null);

    /// <summary>Whoever sits in the tavern, or the simplest of those who may come.</summary>
    static long CheapestGuest =>
        (Player.MyNation?.GetStoreCommanderIDList(1) ?? []).Select(Player.GetReqSilverOnTavern)
            .DefaultIfEmpty(TavernRules.Silver(1, discount: 0)).Min();

    /// <summary>The smith takes least for plain gear that she has never seen.</summary>
    static long CheapestStep =>
        ArmyPointers.WhoFights().SelectMany(one => Player.GetCommander(one)?.EquipedItems ?? [])
            .Select(Smithy.PriceOfStep).DefaultIfEmpty().Min();
}
