using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>What some lessons cost, and whom or what else they need. Nobody is led to something that he can't do now.</summary>
static class LessonNeeds
{
    public const long RoughRuby = 65001;

    static readonly Dictionary<long, Func<Goods>> Prices = new()
    {
        [LessonOf.Smithy] = () => Goods.Silver(CheapestStep),
        [LessonOf.Tavern] = () => Goods.Silver(CheapestGuest),
        [LessonOf.Teaching] = () => Goods.Fame(TrainingRules.Fame(Player.GetBuildingLV(GlobalVar.TrainingBuildingID))),
        [LessonOf.GemCutting] = () => CSItemBasicInfo.Instance.GetCarvePrice(RoughRuby) + Goods.Thing(RoughRuby),
    };

    /// <summary>Whether a deed can be done at all: its lord may have done so before anybody asked him for it.</summary>
    static readonly Dictionary<Deed, Func<bool>> Chances = new()
    {
        [Deed.HireCommander] = () => ReservePointers.HasBed,
        [Deed.MergeCommanders] = () => ReservePointers.CanMerge,
        [Deed.TrainCommander] = () => ReservePointers.CanTrain,
        [Deed.ShowStrength] = () => Player.MyNation?.UsableCommanders.Any(one => Training.WhyNotTrain(one) is null) == true,
        [Deed.Grow] = () => ArmyPointers.WhoHasPoints.Any(),
        [Deed.CallUpSoldiers] = () => Player.PossibleCallUpCount > 0,
    };

    /// <summary>The lessons that bring something new into the bag before they end.</summary>
    static readonly long[] ForRoom = [LessonOf.Shards, LessonOf.Pouches];

    public static bool AreMet(long lesson) => (!ForRoom.Contains(lesson) || BagPointers.CanHaveRoom)
        && (!Prices.TryGetValue(lesson, out var price) || price().Lacking(Player) is null)
        && (MissionRules.Goal(Data.Tables, lesson) is not var (deed, _, _) || !Chances.TryGetValue(deed, out var hasChance) || hasChance());

    /// <summary>Whoever sits in the tavern, or the simplest of those who may come.</summary>
    static long CheapestGuest =>
        (Player.MyNation?.GetStoreCommanderIDList(1) ?? []).Select(Player.GetReqSilverOnTavern)
            .DefaultIfEmpty(TavernRules.Silver(1, discount: 0)).Min();

    /// <summary>The smith takes least for plain gear that she has never seen.</summary>
    static long CheapestStep =>
        ArmyPointers.WhoFights().SelectMany(one => Player.GetCommander(one)?.EquipedItems ?? [])
            .Select(Smithy.PriceOfStep).DefaultIfEmpty().Min();
}
