using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.JOB_TYPE;

namespace Larkon.Shared;

/// <summary>The rewards of a job in a guild house, for the player and for the guild.</summary>
/// <param name="Store">The guild's var that rises by <paramref name="Stored"/>, for example <see cref="_FIN_GLD_SILVER"/>; 0 for none.</param>
/// <param name="FlagPoints">The flag points for the building, which raiders can take.</param>
/// <param name="Kept">The experience for the building.</param>
public sealed record JobGains(Goods Own, long OwnExperience, long Store, long Stored, long FlagPoints, long Kept);

/// <summary>The jobs in a guild house: conditions, prices, durations and rewards.</summary>
public sealed class HouseJobRules(GameTables tables)
{
    /// <summary>The number of slots for each kind of job: digging, taking apart, making.</summary>
    public const int Places = 4;

    /// <summary>How often a player can use each slot in a day.</summary>
    public const long UsesPerDay = 5;

    /// <summary>The gold for finishing the keep's or the quarry's job at once.</summary>
    public const long GoldForHaste = 10;

    /// <summary>The flag points for each job, except that of the keep.</summary>
    public const long FlagPoints = 4;

    const long FlagPointsOfKeep = 8;
    const int FirstPitOfIron = 2;

    static readonly TimeSpan MealOfKeep = TimeSpan.FromHours(2);

    readonly ItemRules items = new(tables);

    /// <summary>The building of a job; null if it is not a job that players start there.</summary>
    public static GUILD_AGITBLDG? BuildingOf(JOB_TYPE job) => job switch
    {
        JOBTYPE_GUILDBLDG_BUILD => GUILDAGIT_MAIN_BLDG,
        >= JOBTYPE_GUILDBLDG_MINE1 and <= JOBTYPE_GUILDBLDG_MINE4 => GUILDAGIT_MINE_BLDG,
        _ when IsTakingApart(job) || IsMaking(job) => GUILDAGIT_CRAFT_BLDG,
        _ => null,
    };

    public static bool IsTakingApart(JOB_TYPE job) => job is >= JOBTYPE_GUILDBLDG_DECOMPOSE1 and <= JOBTYPE_GUILDBLDG_DECOMPOSE4;

    public static bool IsMaking(JOB_TYPE job) => job is >= JOBTYPE_GUILDBLDG_MAKING1 and <= JOBTYPE_GUILDBLDG_MAKING4;

    /// <summary>The slot of a job, from 0.</summary>
    public static int PlaceOf(JOB_TYPE job) => job == JOBTYPE_GUILDBLDG_BUILD ? 0 : (int)job % 100;

    /// <summary>The player's var with the remaining uses of the slot today; 0 if they aren't counted.</summary>
    public static long UsesLeft(JOB_TYPE job) => BuildingOf(job) switch
    {
        GUILDAGIT_MINE_BLDG => _FIN_PC_MINE1_LEFTCOUNT + PlaceOf(job),
        GUILDAGIT_CRAFT_BLDG => (IsMaking(job) ? _FIN_PC_MAKING1_LEFTCOUNT : _FIN_PC_DECOMPOSE1_LEFTCOUNT) + PlaceOf(job),
        _ => 0,
    };

    /// <summary>The member's var with his experience in a building; <see cref="Sentinel.ErrorValue"/> if there is none.</summary>
    public static long ExperienceIn(GUILD_AGITBLDG building) => building switch
    {
        GUILDAGIT_MAIN_BLDG => _FIN_GMEM_CASTLE_ACCEXP,
        GUILDAGIT_MINE_BLDG => _FIN_GMEM_MINE_ACCEXP,
        GUILDAGIT_CRAFT_BLDG => _FIN_GMEM_DECOMPOSE_ACCEXP,
        GUILDAGIT_DUNGEON_BLDG => _FIN_GMEM_AGITDUN_ACCEXP,
        _ => Sentinel.ErrorValue,
    };

    /// <summary>The experience that a building needs for its next level; 0 if it has no levels of its own.</summary>
    public long PriceOfLevel(GUILD_AGITBLDG building, long level) => building switch
    {
        GUILDAGIT_MAIN_BLDG => Cell("GaCastle", "GA_CASTLE_REQEXP", level),
        GUILDAGIT_MINE_BLDG => Cell("GaMine", "GA_MINE_REQEXP", level),
        GUILDAGIT_CRAFT_BLDG => Cell("GaCraft", "GA_CRAFT_REQEXP", level),
        GUILDAGIT_DUNGEON_BLDG => Cell("GaLegacy", "GA_LEGACY_REQEXP", level),
        _ => 0,
    };

    /// <summary>The building's level and the player's experience there that a slot requires.</summary>
    public (long Level, long Experience) Needs(JOB_TYPE job)
    {
        var place = PlaceOf(job) + 1;
        if (place == 1)
            return (0, 0);
        var (table, columns) = BuildingOf(job) == GUILDAGIT_MINE_BLDG ? ("GaMine", "GA_MINE") : ("GaCraft", IsMaking(job) ? "GA_MNF" : "GA_DCP");
        return (Cell(table, $"{columns}_REQ_LV{place}", 1), Cell(table, $"{columns}_REQ_EXP{place}", 1));
    }

    /// <param name="item">The row id of the item that is made or taken apart.</param>
    public TimeSpan TimeFor(JOB_TYPE job, long item) => BuildingOf(job) switch
    {
        GUILDAGIT_MAIN_BLDG => MealOfKeep,
        GUILDAGIT_MINE_BLDG => TimeSpan.FromHours(PlaceOf(job) + 1),
        _ => TimeSpan.FromSeconds(Cell("Item", IsMaking(job) ? "ITEM_MNF_REQ_TIME" : "ITEM_DCP_REQ_TIME", item)),
    };

    /// <summary>The percentage by which a commander's passive skill shortens jobs. The argument is the skill's row id in the table "Skill_Passive".</summary>
    public static long PercentSavedBy(long talent)
    {
        const long cleverThumbs = 2530, levels = 5, percentOfLevel = 5;
        return talent - cleverThumbs is > 0 and <= levels and var level ? level * percentOfLevel : 0;
    }

    /// <summary>The price of a job, without the gear that it uses up.</summary>
    public Goods PriceOf(JOB_TYPE job, long level, long item) => BuildingOf(job) switch
    {
        GUILDAGIT_MAIN_BLDG => Goods.Food(Cell("GaCastle", "GA_CASTLE_REQFOOD", level)),
        GUILDAGIT_MINE_BLDG => Goods.Food(Cell("GaMine", $"GA_MINE_REQFOOD{PlaceOf(job) + 1}", level)),
        _ when IsMaking(job) => Goods.Iron(Cell("Item", "ITEM_MNF_REQ_IRON", item)) + Needed(item, "ITEM_MNF_REQ_ITEM_01", "ITEM_MNF_REQ_COUNT_01")
            + Needed(item, "ITEM_MNF_REQ_STONE", "ITEM_MNF_REQ_COUNT") + Needed(item, "ITEM_MNF_REQ_ADD", "ITEM_MNF_REQ_ADDCOUNT"),
        _ => Goods.None,
    };

    /// <summary>The gold for finishing a job at once.</summary>
    public long HasteFor(JOB_TYPE job, long item) => IsMaking(job) ? items.GetReqGoldByGAgitMakingSkip(item)
        : IsTakingApart(job) ? items.GetReqGoldByGAgitDecomposeSkip(item)
        : GoldForHaste;

    /// <param name="level">The level of the building.</param>
    /// <param name="isBlessed">Whether the player has the buff <see cref="GameConstants.CONST_GABLD_NEW_BUFFID"/>, which multiplies experience.</param>
    public JobGains GainsOf(JOB_TYPE job, long level, long item, bool isBlessed)
    {
        var place = PlaceOf(job) + 1;
        if (BuildingOf(job) == GUILDAGIT_MAIN_BLDG)
        {
            var fed = Cell("GaCastle", "GA_CASTLE_GETEXP", level);
            var thanks = Goods.Thing(Cell("GaCastle", "GA_CASTLE_GETITEM", level), Cell("GaCastle", "GA_CASTLE_GETITEM_COUNT", level));
            return new(thanks + Goods.Thing(WheelRules.Token), fed, 0, 0, FlagPointsOfKeep, fed);
        }
        if (BuildingOf(job) == GUILDAGIT_MINE_BLDG)
        {
            var isIron = BringsIron(job);
            var dug = Cell("GaMine", isIron ? $"GA_MINE_ITEM{place}" : $"GA_MINE_SILVER{place}", level);
            return Learnt(
                (isIron ? Goods.Iron(dug) : Goods.Silver(dug)) + Goods.Thing(WheelRules.Token), Cell("GaMine", "GA_MINE_GETEXP", level),
                isIron ? _FIN_GLD_IRON : _FIN_GLD_SILVER, (long)(dug * GameConstants.CONST_GABGAIN_ACCRATE));
        }
        return IsMaking(job)
            ? Learnt(Goods.Thing(item), LearntByMaking(item), 0, 0)
            : Learnt(
                Goods.Thing(Cell("Item", "ITEM_DCP_GAINITEM", item), Cell("Item", "ITEM_DCP_GAINCOUNT", item)) + Goods.Thing(WheelRules.Token),
                2 * Cell("Item", "ITEM_DCP_GAINEXP", item), _FIN_GLD_SPIRIT, Cell("Item", "ITEM_DCP_GAINSPIRIT", item));

        JobGains Learnt(Goods own, long experience, long store, long stored) =>
            new(own, experience * (isBlessed ? GameConstants.CONST_GABLD_NEW_RATE : 1), store, stored, FlagPoints, experience);
    }

    /// <summary>Whether a slot of the quarry gives iron: the last two do, the first two give silver.</summary>
    public static bool BringsIron(JOB_TYPE job) => PlaceOf(job) >= FirstPitOfIron;

    /// <summary>The experience for making an item. Only legendary and peerless items give any.</summary>
    public long LearntByMaking(long item) => 2 * (Cell("Item", "ITEM_GRADE", item) switch
    {
        ItemGradeGlobalInfo.ItemGradeGI_Legend => Setting("AGit_MakingExp_Legend"),
        ItemGradeGlobalInfo.ItemGradeGI_Mix => Setting("AGit_MakingExp_Myth"),
        _ => 0,
    });

    /// <summary>The level of the keep that a building requires.</summary>
    public static long OpensAt(GameTables tables, GUILD_AGITBLDG building) => tables.GetCSVIntData("GaBldgList", "GA_BLD_REQ_CASTLE_LV", (long)building + 1);

    /// <summary>Whether an item can be taken apart, or made with this level of the workshop. Always true for other jobs.</summary>
    public bool CanDo(JOB_TYPE job, long item, long level) => IsTakingApart(job) ? item > 0 && CanTakeApart(item) : !IsMaking(job) || CanMake(item, level);

    /// <summary>The row id of the gear that a job uses up; 0 for none.</summary>
    public long GearFor(JOB_TYPE job, long item) => IsTakingApart(job) ? item : IsMaking(job) ? Cell("Item", "ITEM_MNF_REQ_MATRL", item) : 0;

    /// <summary>Whether a workshop of this level can make an item.</summary>
    public bool CanMake(long item, long level) =>
        Cell("Item", "ITEM_MNF_REQ_MINELV", item) is > 0 and var needed && Cell("Item", "ITEM_MNF_VIEW", item) == 1 && Cell("Item", "ITEM_MNF_OPTION", item) == 1
        && items.GetItemType(item) is not (ItemType.ITEMTYPE_Vehicle or ItemType.ITEMTYPE_Cape) && GradeOfWorkshop(level) >= needed;

    /// <summary>The level of the workshop that is required for making an item.</summary>
    public long LevelToMake(long item) =>
        tables.Rows("GaCraft").FirstOrDefault(row => row.Number("GA_MNF_ITEM_GRADE") >= Cell("Item", "ITEM_MNF_REQ_MINELV", item)).ID;

    public long GradeOfWorkshop(long level) => Cell("GaCraft", "GA_MNF_ITEM_GRADE", level);

    /// <summary>Whether an item is gear that can be taken apart. Mounts can't; the stables take them.</summary>
    public bool CanTakeApart(long item) => items.GetItemType(item) is var type && type != ItemType.ITEMTYPE_Vehicle && items.IsStrengthenable(type);

    Goods Needed(long item, string what, string count) =>
        Cell("Item", what, item) is > 0 and var needed ? Goods.Thing(needed, Cell("Item", count, item)) : Goods.None;

    long Setting(string name) => Math.Max(0, tables.GetCSVIntData("ConfigVar", "CF_PAR1", name));

    long Cell(string table, string column, long key) => Math.Max(0, tables.GetCSVIntData(table, column, key));
}
