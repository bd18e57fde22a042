using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The prices and conditions of lessons. The player isn't led to something that he can't do now.</summary>
static class LessonNeeds
{
    public const long RoughRuby = 65001;

    static readonly Dictionary<long, Func<Goods>> Prices = new()
    {
        [LessonOf.Tavern] = () => Goods.Silver(CheapestGuest),
        [LessonOf.Teaching] = () => Goods.Fame(TrainingRules.Fame(Player.GetBuildingLV(GlobalVar.TrainingBuildingID))),
        [LessonOf.GemCutting] = () => CSItemBasicInfo.Instance.GetCarvePrice(RoughRuby) + Goods.Thing(RoughRuby),
    };

    /// <summary>Whether the player can do a deed. He may have used up what it needs before the lesson began. The parameter is its target; 0 for any.</summary>
    static readonly Dictionary<Deed, Func<long, bool>> Chances = new()
    {
        [Deed.WearGear] = thing => Player.MyNation?.Items.Any(item => thing == 0 ? CanBeWorn(item.ID) : item.ID == thing) == true,
        [Deed.UseThing] = thing => Player.MyNation?.Items.Any(item => item.ID == thing) == true,
        [Deed.StrengthenGear] = _ => StrengthenGearWindow.Gear.Any(gear => GearStrengthening.Refusal(gear) is null),
        [Deed.HireCommander] = _ => ReservePointers.HasBed,
        [Deed.PlaceCommander] = _ => CursorHints.WhoIsAskedFor != null || ReservePointers.IsAnybodyIdle,
        [Deed.MergeCommanders] = _ => ReservePointers.CanMerge,
        [Deed.TrainCommander] = _ => ReservePointers.CanTrain,
        [Deed.ShowStrength] = _ => !ArmyPointers.WaitForCastle,
        [Deed.Grow] = _ => ArmyPointers.WhoHasPoints.Any(),
        [Deed.CallUpSoldiers] = _ => Player.PossibleCallUpCount > 0,
        [Deed.SeeGuildHouse] = _ => GuildManager.Instance.GetMyGuild() != null,
    };

    /// <summary>Lessons that put something new into the bag, which needs room for it.</summary>
    static readonly long[] ForRoom = [LessonOf.Shards, LessonOf.Pouches];

    public static bool AreMet(long lesson) => (!ForRoom.Contains(lesson) || BagPointers.CanHaveRoom)
        && (!Prices.TryGetValue(lesson, out var price) || price().Lacking(Player) is null)
        && (lesson is not (LessonOf.Formation or LessonOf.ThirdCommander) || LessonTargets.IsYardAskedFor)
        && (MissionRules.Goal(Data.Tables, lesson) is not var (deed, target, _) || !Chances.TryGetValue(deed, out var hasChance) || hasChance(target));

    static bool CanBeWorn(long item) => CSItemBasicInfo.Instance is var rules && rules.IsEquipable(rules.GetItemType(item))
        && !rules.IsGem(rules.GetItemType(item)) && Player.MyNation?.UsableCommanders.Any(one => Dressing.CanWear(item, one)) == true;

    /// <summary>The price of the cheapest guest in the tavern; without guests, the lowest possible one.</summary>
    static long CheapestGuest =>
        (Player.MyNation?.GetStoreCommanderIDList(1) ?? []).Select(Player.GetReqSilverOnTavern)
            .DefaultIfEmpty(TavernRules.Silver(1, discount: 0)).Min();
}
