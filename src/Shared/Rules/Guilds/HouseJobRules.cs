using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.JOB_TYPE;

namespace Larkon.Shared;

/// <summary>What a job in a guild house brings to whoever does it, and what stays there on top.</summary>
/// <param name="Store">The value of the guild that grows by <paramref name="Stored"/>, for example <see cref="_FIN_GLD_SILVER"/>; 0 for none.</param>
/// <param name="FlagPoints">What raiders could carry away.</param>
/// <param name="Kept">The building's own experience.</param>
public sealed record JobGains(Goods Own, long OwnExperience, long Store, long Stored, long FlagPoints, long Kept);

/// <summary>The jobs of a guild house: what they ask for, what they cost, how long they take and what they bring.</summary>
public sealed class HouseJobRules(GameTables tables)
{
    /// <summary>Pits in the quarry, benches for taking apart, and benches for making.</summary>
    public const int Places = 4;

    /// <summary>How often a lord may use each place on one day.</summary>
    public const long UsesPerDay = 5;

    /// <summary>Gold for what the keep eats or a pit brings at once.</summary>
    public const long GoldForHaste = 10;

    /// <summary>What raiders can carry away of each piece of work.</summary>
    public const long FlagPoints = 4;

    const long FlagPointsOfKeep = 8;
    const int FirstPitOfIron = 2;

    static readonly TimeSpan MealOfKeep = TimeSpan.FromHours(2);

    readonly ItemRules items = new(tables);

    /// <summary>Where a job is done; nowhere if it is none of those that lords begin in the house.</summary>
    public static GUILD_AGITBLDG? BuildingOf(JOB_TYPE job) => job switch
    {
        JOBTYPE_GUILDBLDG_BUILD => GUILDAGIT_MAIN_BLDG,
        >= JOBTYPE_GUILDBLDG_MINE1 and <= JOBTYPE_GUILDBLDG_MINE4 => GUILDAGIT_MINE_BLDG,
        _ when IsTakingApart(job) || IsMaking(job) => GUILDAGIT_CRAFT_BLDG,
        _ => null,
    };

    public static bool IsTakingApart(JOB_TYPE job) => job is >= JOBTYPE_GUILDBLDG_DECOMPOSE1 and <= JOBTYPE_GUILDBLDG_DECOMPOSE4;

    public static bool IsMaking(JOB_TYPE job) => job is >= JOBTYPE_GUILDBLDG_MAKING1 and <= JOBTYPE_GUILDBLDG_MAKING4;

    /// <summary>The first, second, third or fourth place of its kind, from 0 on.</summary>
    public static int PlaceOf(JOB_TYPE job) => job == JOBTYPE_GUILDBLDG_BUILD ? 0 : (int)job % 100;

    /// <summary>The lord's value that tells how often he may still use the place today; 0 where nobody counts.</summary>
    public static long UsesLeft(JOB_TYPE job) => BuildingOf(job) switch
    {
        GUILDAGIT_MINE_BLDG => _FIN_PC_MINE1_LEFTCOUNT + PlaceOf(job),
        GUILDAGIT_CRAFT_BLDG => (IsMaking(job) ? _FIN_PC_MAKING1_LEFTCOUNT : _FIN_PC_DECOMPOSE1_LEFTCOUNT) + PlaceOf(job),
        _ => 0,
    };

    /// <summary>The member's value that grows with what he does in a building; <see cref="Sentinel.ErrorValue"/> for those without one.</summary>
    public static long ExperienceIn(GUILD_AGITBLDG building) => building switch
    {
        GUILDAGIT_MAIN_BLDG => _FIN_GMEM_CASTLE_ACCEXP,
        GUILDAGIT_MINE_BLDG => _FIN_GMEM_MINE_ACCEXP,
        GUILDAGIT_CRAFT_BLDG => _FIN_GMEM_DECOMPOSE_ACCEXP,
        GUILDAGIT_DUNGEON_BLDG => _FIN_GMEM_AGITDUN_ACCEXP,
        _ => Sentinel.ErrorValue,
    };

    /// <summary>What a building has to gain for its next level; 0 when it does not grow by itself.</summary>
    public long PriceOfLevel(GUILD_AGITBLDG building, long level) => building switch
    {
        GUILDAGIT_MAIN_BLDG => Cell("GaCastle", "GA_CASTLE_REQEXP", level),
        GUILDAGIT_MINE_BLDG => Cell("GaMine", "GA_MINE_REQEXP", level),
        GUILDAGIT_CRAFT_BLDG => Cell("GaCraft", "GA_CRAFT_REQEXP", level),
        GUILDAGIT_DUNGEON_BLDG => Cell("GaLegacy", "GA_LEGACY_REQEXP", level),
        _ => 0,
    };

    /// <summary>The level of the building, and the lord's own experience there, from which on a place is open to him.</summary>
    public (long Level, long Experience) Needs(JOB_TYPE job)
    {
        var place = PlaceOf(job) + 1;
        if (place == 1)
            return (0, 0);
        var (table, columns) = BuildingOf(job) == GUILDAGIT_MINE_BLDG ? ("GaMine", "GA_MINE") : ("GaCraft", IsMaking(job) ? "GA_MNF" : "GA_DCP");
        return (Cell(table, $"{columns}_REQ_LV{place}", 1), Cell(table, $"{columns}_REQ_EXP{place}", 1));
    }

    /// <param name="item">The row of what is taken apart or made.</param>
    public TimeSpan TimeFor(JOB_TYPE job, long item) => BuildingOf(job) switch
    {
        GUILDAGIT_MAIN_BLDG => MealOfKeep,
        GUILDAGIT_MINE_BLDG => TimeSpan.FromHours(PlaceOf(job) + 1),
        _ => TimeSpan.FromSeconds(Cell("Item", IsMaking(job) ? "ITEM_MNF_REQ_TIME" : "ITEM_DCP_REQ_TIME", item)),
    };

    /// <summary>How many percent of a job's time a commander saves his lord by one of his talents, a row of "Skill_Passive".</summary>
    public static long PercentSavedBy(long talent)
    {
        const long cleverThumbs = 2530, levels = 5, percentOfLevel = 5;
        return talent - cleverThumbs is > 0 and <= levels and var level ? level * percentOfLevel : 0;
    }

    /// <summary>What a job takes besides a piece of gear.</summary>
    public Goods PriceOf(JOB_TYPE job, long level, long item) => BuildingOf(job) switch
    {
        GUILDAGIT_MAIN_BLDG => Goods.Food(Cell("GaCastle", "GA_CASTLE_REQFOOD", level)),
        GUILDAGIT_MINE_BLDG => Goods.Food(Cell("GaMine", $"GA_MINE_REQFOOD{PlaceOf(job) + 1}", level)),
        _ when IsMaking(job) => Goods.Iron(Cell("Item", "ITEM_MNF_REQ_IRON", item)) + Needed(item, "ITEM_MNF_REQ_ITEM_01", "ITEM_MNF_REQ_COUNT_01")
            + Needed(item, "ITEM_MNF_REQ_STONE", "ITEM_MNF_REQ_COUNT") + Needed(item, "ITEM_MNF_REQ_ADD", "ITEM_MNF_REQ_ADDCOUNT"),
        _ => Goods.None,
    };

    /// <summary>Gold for having a job done at once.</summary>
    public long HasteFor(JOB_TYPE job, long item) => IsMaking(job) ? items.GetReqGoldByGAgitMakingSkip(item)
        : IsTakingApart(job) ? items.GetReqGoldByGAgitDecomposeSkip(item)
        : GoldForHaste;

    /// <param name="level">That of the building.</param>
    /// <param name="isBlessed">Whether the lord learns faster, see <see cref="GameConstants.CONST_GABLD_NEW_BUFFID"/>.</param>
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

    /// <summary>The two shorter pits of the quarry bring silver, the two longer ones iron.</summary>
    public static bool BringsIron(JOB_TYPE job) => PlaceOf(job) >= FirstPitOfIron;

    /// <summary>Only the best gear teaches those who make it.</summary>
    public long LearntByMaking(long item) => 2 * (Cell("Item", "ITEM_GRADE", item) switch
    {
        ItemGradeGlobalInfo.ItemGradeGI_Legend => Setting("AGit_MakingExp_Legend"),
        ItemGradeGlobalInfo.ItemGradeGI_Mix => Setting("AGit_MakingExp_Myth"),
        _ => 0,
    });

    /// <summary>The level of the keep from which on a building is open.</summary>
    public static long OpensAt(GameTables tables, GUILD_AGITBLDG building) => tables.GetCSVIntData("GaBldgList", "GA_BLD_REQ_CASTLE_LV", (long)building + 1);

    /// <summary>Whether something can be taken apart, or made in a workshop of this level. Other work needs nothing of the kind.</summary>
    public bool CanDo(JOB_TYPE job, long item, long level) => IsTakingApart(job) ? item > 0 && CanTakeApart(item) : !IsMaking(job) || CanMake(item, level);

    /// <summary>The gear that has to lie on the bench, by its row, or 0.</summary>
    public long GearFor(JOB_TYPE job, long item) => IsTakingApart(job) ? item : IsMaking(job) ? Cell("Item", "ITEM_MNF_REQ_MATRL", item) : 0;

    /// <summary>Whether a workshop of this level can make something at all.</summary>
    public bool CanMake(long item, long level) =>
        Cell("Item", "ITEM_MNF_REQ_MINELV", item) is > 0 and var needed && Cell("Item", "ITEM_MNF_VIEW", item) == 1 && Cell("Item", "ITEM_MNF_OPTION", item) == 1
        && items.GetItemType(item) is not (ItemType.ITEMTYPE_Vehicle or ItemType.ITEMTYPE_Cape) && GradeOfWorkshop(level) >= needed;

    /// <summary>The level from which on a workshop can make something.</summary>
    public long LevelToMake(long item) =>
        tables.Rows("GaCraft").FirstOrDefault(row => row.Number("GA_MNF_ITEM_GRADE") >= Cell("Item", "ITEM_MNF_REQ_MINELV", item)).ID;

    public long GradeOfWorkshop(long level) => Cell("GaCraft", "GA_MNF_ITEM_GRADE", level);

    /// <summary>Gear that can be taken apart. Mounts go to pasture instead.</summary>
    public bool CanTakeApart(long item) => items.GetItemType(item) is var type && type != ItemType.ITEMTYPE_Vehicle && items.IsStrengthenable(type);

    Goods Needed(long item, string what, string count) =>
        Cell("Item", what, item) is > 0 and var needed ? Goods.Thing(needed, Cell("Item", count, item)) : Goods.None;

    long Setting(string name) => Math.Max(0, tables.GetCSVIntData("ConfigVar", "CF_PAR1", name));

    long Cell(string table, string column, long key) => Math.Max(0, tables.GetCSVIntData(table, column, key));
}
