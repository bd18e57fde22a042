/*
 * Tests what the realm does with requests for work in a guild house: starting, hurrying, taking
 * back and paying for jobs, and also how buildings grow and who may enter. The constructor makes
 * Corunne fit for the work and leads the player into the yard; a refusal case then spoils one
 * condition. Expected prices, times and gains come from HouseJobRules over the realm's own tables.
 * Prepare supplies material and gear, while Held and Amounts put stock and price into dictionaries
 * with the same keys.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.JOB_TYPE;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>The house of Corunne's guild: who can enter, and what work there costs and brings.</summary>
public sealed class HouseTests : IDisposable
{
    /// <summary>
    /// The three kinds of work start with this much. Gained experience is added on top of it, and
    /// the case of too little knowledge lowers it to 600.
    /// </summary>
    const long Experience = 10_000;
    const long Top = 20;

    readonly TestRealm realm = new(hasNeighbours: true);
    readonly HouseJobRules rules;
    readonly Guest corunne;

    public HouseTests()
    {
        corunne = realm.Enter("corunne");
        rules = Look(lord => new HouseJobRules(lord.World.Tables));
        Change(lord =>
        {
            (lord[_FIN_PC_FOOD], lord[_FIN_PC_IRON], lord[_FIN_PC_MAX_ITEMSLOT]) = (50_000, 50_000, 200);
            foreach (var building in lord.Guild!.House.Values)
                building[_FIN_GCBLD_LV] = Top;
            foreach (var building in (GUILD_AGITBLDG[])[GUILDAGIT_MAIN_BLDG, GUILDAGIT_MINE_BLDG, GUILDAGIT_CRAFT_BLDG])
                lord.Guild.Members[lord.Id][HouseJobRules.ExperienceIn(building)] = Experience;
        });
        corunne.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, Look(lord => lord.Guild!.Id), 0);
    }

    public void Dispose() => realm.Dispose();

    void Change(Action<Player> change) => realm.Realm.Do(world => change(world.FindPlayer("Corunne")!));

    T Look<T>(Func<Player, T> look) => Look(realm, look);

    static T Look<T>(TestRealm realm, Func<Player, T> look) => realm.Look(world => look(world.FindPlayer("Corunne")!));

    static Dictionary<long, long> Amounts(Goods goods) => goods.All.ToDictionary(good => good.Id, good => good.Amount);

    /// <summary>
    /// Things are counted in the bag, while other goods are read from the player's field whose
    /// number is the good's id. The keys equal those of Amounts, so a price can be subtracted key
    /// by key.
    /// </summary>
    static Dictionary<long, long> Held(Player lord, Goods goods) =>
        goods.All.ToDictionary(good => good.Id, good => good.Kind == GoodKind.Thing ? ((ILord)lord).CountOf(good.Id) : lord[good.Id]);

    /// <summary>Puts a new piece of gear into the bag. Returns its id.</summary>
    long Give(long item) => Look(lord =>
    {
        // The new piece is the key that wasn't there before. An item that merely joined an
        // existing heap would leave no new key, and First would throw.
        var before = lord.Bag.Keys.ToHashSet();
        lord.World.Supply.Items(lord, item, 1);
        return lord.Bag.Keys.First(thing => !before.Contains(thing));
    });

    /// <summary>Puts everything into the bag that a job needs.</summary>
    /// <param name="withGear">Whether making the item also needs a piece of gear.</param>
    (long Piece, long Item) Prepare(JOB_TYPE job, bool withGear = false)
    {
        // A making job takes the first item that can be made at level Top and whose need for gear
        // agrees with withGear; taking apart takes the first item that permits it; other jobs have
        // item 0.
        var item = Look(lord => HouseJobRules.IsMaking(job) ? lord.World.Rows("Item").First(one => rules.CanMake(one, Top) && rules.GearFor(job, one) > 0 == withGear)
            : HouseJobRules.IsTakingApart(job) ? lord.World.Rows("Item").First(rules.CanTakeApart) : 0);
        // Only things are supplied here. Food and iron come from the constructor.
        foreach (var good in rules.PriceOf(job, Top, item).All.Where(good => good.Kind == GoodKind.Thing))
            Change(lord => lord.World.Supply.Items(lord, good.Id, good.Amount));
        return (rules.GearFor(job, item) is > 0 and var gear ? Give(gear) : 0, item);
    }

    [Theory]
    [InlineData(JOBTYPE_GUILDBLDG_BUILD)]
    [InlineData(JOBTYPE_GUILDBLDG_MINE1)]
    [InlineData(JOBTYPE_GUILDBLDG_MINE4)]
    [InlineData(JOBTYPE_GUILDBLDG_DECOMPOSE1)]
    [InlineData(JOBTYPE_GUILDBLDG_MAKING1)]
    [InlineData(JOBTYPE_GUILDBLDG_MAKING2, true)]
    public void Work_goes_on_while_nobody_is_there_and_pays_once_whoever_comes_back(JOB_TYPE job, bool withGear = false)
    {
        var building = HouseJobRules.BuildingOf(job)!.Value;
        var (piece, item) = Prepare(job, withGear);
        var (price, gains) = (rules.PriceOf(job, Top, item), rules.GainsOf(job, Top, item, isBlessed: false));
        var (held, grown) = (Look(lord => Held(lord, price)), Look(lord => lord.Guild!.House[(long)building][_FIN_GCBLD_EXP]));

        corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)job, piece, item);
        corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)job, piece, item); // refused, because the place is taken
        // Two requests, one payment: what is left is the stock minus the price, taken once.
        Assert.Equal(held.ToDictionary(one => one.Key, one => one.Value - Amounts(price)[one.Key]), Look(lord => Held(lord, price)));
        Assert.False(Look(lord => lord.Bag.ContainsKey(piece)));

        // The kill happens while the job runs, and the next realm has to finish it from what was
        // kept.
        using var next = realm.AfterKill();
        next.Clock.Now = realm.Clock.Now + rules.TimeFor(job, item);
        next.Settle();
        // Things with the same item id are summed into one heap. A thing whose _FIN_ITEM_VAL is 0
        // still counts as one, hence Math.Max. With the money added, the wages must match the
        // member's own gains exactly.
        Assert.Equal(Amounts(gains.Own), Look(next, lord => lord.Wages.Things.Values.GroupBy(thing => thing[_FIN_ITEM_ID])
            .ToDictionary(heap => heap.Key, heap => heap.Sum(thing => Math.Max(1, thing[_FIN_ITEM_VAL]))).Concat(lord.Wages.Money).ToDictionary()));
        // The gains are split: Kept goes to the building's experience, OwnExperience to the
        // member's.
        Assert.Equal(
            (grown + gains.Kept, Experience + gains.OwnExperience),
            Look(next, lord => (lord.Guild!.House[(long)building][_FIN_GCBLD_EXP], lord.Guild.Members[lord.Id][HouseJobRules.ExperienceIn(building)])));
        var things = Look(next, lord => lord.Bag.Values.Sum(thing => Math.Max(1, thing[_FIN_ITEM_VAL])));
        // Wages wait outside the bag until the player enters. Entering moves them over, and the
        // number of things grows by the amount earned.
        next.Enter("corunne");
        Assert.True(Look(next, lord => lord.Wages.IsEmpty && lord.Workbench.IsEmpty && lord.HouseJobs.Count == 0));
        Assert.Equal(things + gains.Own.All.Where(good => good.Kind == GoodKind.Thing).Sum(good => good.Amount),
            Look(next, lord => lord.Bag.Values.Sum(thing => Math.Max(1, thing[_FIN_ITEM_VAL]))));
    }

    [Fact]
    public void The_cleverest_thumbs_save_time()
    {
        Change(lord => (lord.Retinue.First()[_FIN_CMD_SP2], lord.Retinue.Last()[_FIN_CMD_SP2]) = (2535, 2531));
        corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)JOBTYPE_GUILDBLDG_MINE1, 0, 0);
        // Three quarters of the time that the rules give, counted from the moment of the request.
        Assert.Equal(realm.Clock.Now + 0.75 * rules.TimeFor(JOBTYPE_GUILDBLDG_MINE1, 0), Look(lord => lord.HouseJobs[JOBTYPE_GUILDBLDG_MINE1].End));
    }

    [Fact]
    public void Work_can_be_hurried_with_gold_and_in_the_workshop_taken_back()
    {
        Change(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (15, 0));
        corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)JOBTYPE_GUILDBLDG_MINE1, 0, 0);
        // Digging can't be taken back, so this request must leave the job in place for the haste
        // below.
        corunne.Ask(PCCOMMAND_CG_CANCEL_GUILD_JOB_PAR1, (long)JOBTYPE_GUILDBLDG_MINE1);
        long Merit() => Look(lord => lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI]);
        var (silver, merit) = (Look(lord => lord[_FIN_PC_SILVER]), Merit());
        corunne.Ask(PCCOMMAND_CG_COMPLETE_GUILD_JOB_PAR1, (long)JOBTYPE_GUILDBLDG_MINE1);
        // The job is already done, so the second request must cost no gold and bring no more
        // silver or merit.
        corunne.Ask(PCCOMMAND_CG_COMPLETE_GUILD_JOB_PAR1, (long)JOBTYPE_GUILDBLDG_MINE1);
        var dug = rules.GainsOf(JOBTYPE_GUILDBLDG_MINE1, Top, 0, isBlessed: false).Own.All[0].Amount;
        Assert.Equal((15 - HouseJobRules.GoldForHaste, silver + dug, 4L), Look(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVER], lord[_FIN_PC_MINE1_LEFTCOUNT])));
        Assert.Equal(merit + 5, Merit());

        var (piece, item) = Prepare(JOBTYPE_GUILDBLDG_MAKING1, withGear: true);
        var price = rules.PriceOf(JOBTYPE_GUILDBLDG_MAKING1, Top, item);
        var held = Look(lord => Held(lord, price));
        corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)JOBTYPE_GUILDBLDG_MAKING1, piece, item);
        // Shows that the start has taken something, or the comparison after taking the work back
        // would prove nothing.
        Assert.NotEqual(held, Look(lord => Held(lord, price)));
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 0);
        corunne.Ask(PCCOMMAND_CG_CANCEL_GUILD_JOB_PAR1, (long)JOBTYPE_GUILDBLDG_MAKING1); // refused, because there is no room for the gear
        Change(lord => lord[_FIN_PC_MAX_ITEMSLOT] = 200);
        corunne.Ask(PCCOMMAND_CG_CANCEL_GUILD_JOB_PAR1, (long)JOBTYPE_GUILDBLDG_MAKING1);
        Assert.Equal(held, Look(lord => Held(lord, price)));
        // The gear returns under its old key, and the use of the day is given back too.
        Assert.True(Look(lord => lord.Bag.ContainsKey(piece) && lord[_FIN_PC_MAKING1_LEFTCOUNT] == HouseJobRules.UsesPerDay));
    }

    /// <summary>The reason why a job is refused, and the job.</summary>
    [Theory]
    [InlineData("nobody is in the yard", JOBTYPE_GUILDBLDG_MINE1)]
    [InlineData("the house is another guild's", JOBTYPE_GUILDBLDG_MINE1)]
    [InlineData("the keep is too low", JOBTYPE_GUILDBLDG_DECOMPOSE1)]
    [InlineData("the building is too low", JOBTYPE_GUILDBLDG_MINE2)]
    [InlineData("he knows too little", JOBTYPE_GUILDBLDG_MINE3)]
    [InlineData("the day is used up", JOBTYPE_GUILDBLDG_MINE1)]
    [InlineData("there is no food", JOBTYPE_GUILDBLDG_BUILD)]
    [InlineData("the gear is not his", JOBTYPE_GUILDBLDG_DECOMPOSE1)]
    [InlineData("other gear is asked for", JOBTYPE_GUILDBLDG_MAKING1)]
    [InlineData("nobody can make it", JOBTYPE_GUILDBLDG_MAKING2)]
    [InlineData("it is no work for lords", JOBTYPE_GUILD_CALLMOB)]
    public void Nobody_works_where(string isInTheWay, JOB_TYPE job)
    {
        // Only this case needs a making job that asks for gear, because it then offers none.
        var (piece, item) = Prepare(job, withGear: isInTheWay == "other gear is asked for");
        switch (isInTheWay)
        {
            case "nobody is in the yard":
                corunne.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
                break;
            case "the house is another guild's":
                corunne.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
                // Standing in a yard isn't enough: this one belongs to another guild.
                corunne.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, Look(lord => lord.World.State.Guilds.Values.First(one => one != lord.Guild).Id), 0);
                break;
            case "the keep is too low":
                Change(lord => lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV] = 1);
                break;
            case "the building is too low":
                Change(lord => lord.Guild!.House[(long)GUILDAGIT_MINE_BLDG][_FIN_GCBLD_LV] = 1);
                break;
            case "he knows too little":
                Change(lord => lord.Guild!.Members[lord.Id][_FIN_GMEM_MINE_ACCEXP] = 600);
                break;
            case "the day is used up":
                Change(lord => lord[_FIN_PC_MINE1_LEFTCOUNT] = 0);
                break;
            case "there is no food":
                Change(lord => lord[_FIN_PC_FOOD] = 10);
                break;
            case "the gear is not his" or "other gear is asked for":
                piece = 0;
                break;
            case "nobody can make it":
                item = Look(lord => lord.World.Rows("Item").First(one => !rules.CanMake(one, Top)));
                break;
        }
        // The case of work that isn't for lords has no branch above, since the kind of job is
        // itself the obstacle. The state is written down after the obstacle is in place, so that
        // only the request is judged.
        var before = Look(lord => TestRealm.Text(lord.World.State));
        corunne.Ask(PCCOMMAND_CG_START_GUILD_JOB_PAR3, (long)job, piece, item);
        Assert.Equal(before, Look(lord => TestRealm.Text(lord.World.State)));
    }

    [Fact]
    public void Buildings_grow_up_to_the_keep_and_no_farther()
    {
        Change(lord =>
        {
            var guild = lord.Guild!;
            (guild.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_LV], guild.House[(long)GUILDAGIT_MINE_BLDG][_FIN_GCBLD_LV]) = (3, 1);
            // The mine stops at level 3, the level of the keep, however many points are left over.
            guild.Grow(GUILDAGIT_MINE_BLDG, 1_000_000);
        });
        Assert.Equal((3L, 3L), Look(lord => (lord.Guild!.LevelOf(GUILDAGIT_MAIN_BLDG), lord.Guild.LevelOf(GUILDAGIT_MINE_BLDG))));
        // Exactly the price of one level lifts the keep from 3 to 4. The mine follows without new
        // points of its own, so the surplus of the million must have been kept.
        Change(lord => lord.Guild!.Grow(GUILDAGIT_MAIN_BLDG, rules.PriceOfLevel(GUILDAGIT_MAIN_BLDG, 3)));
        Assert.Equal((4L, 4L), Look(lord => (lord.Guild!.LevelOf(GUILDAGIT_MAIN_BLDG), lord.Guild.LevelOf(GUILDAGIT_MINE_BLDG))));
    }

    [Fact]
    public void A_new_guild_founds_its_house_and_others_come_to_see_it()
    {
        var oruna = realm.Enter("oruna");
        realm.Realm.Do(world => Realm.Guild.Found(world, world.FindPlayer("Oruna")!, "Wetfeet", "W"));
        var guild = Look(lord => lord.World.FindPlayer("Oruna")!.Guild!.Id);
        corunne.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
        // The guild has no house yet, so the player stays outside and Field is null.
        corunne.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, guild, 0);
        Assert.Null(Look(lord => lord.Field));
        oruna.Ask(PCCOMMAND_CG_CREATE_GUILDAGIT_PAR0);
        oruna.Ask(PCCOMMAND_CG_CREATE_GUILDAGIT_PAR0);
        // A house can be founded once; the second request gets no such answer.
        Assert.Single(oruna.Heard, one => one.Command == PCCOMMAND_GC_CREATE_GUILDAGIT_PAR0);

        // Five visits a day are free. The others cost more and more, and the player has to agree to the price.
        Change(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_SILVERCHECK]) = (100, 0));
        for (var visit = 0; visit < 7; visit++)
        {
            corunne.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, guild, 0);
            // The first five visits need no agreement. From the sixth on, a request with 0 is
            // refused and one with 1 goes through. In a free visit the second request finds the
            // player already inside and doesn't count as another visit.
            Assert.Equal(visit < 5, Look(lord => lord.Field is not null));
            corunne.Ask(PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, guild, 1);
            Assert.Equal(guild, Look(lord => (lord.Field!.Aim as GuildYard)!.Guild.Id));
            corunne.Ask(PCCOMMAND_CG_REQ_LEAVE_GUILDAGIT_PAR0);
        }
        // The sixth visit costs 5 gold and the seventh 10, which leaves 85. Despite its name the
        // field counts the visits made, here 7.
        Assert.Equal((100 - 5 - 10, 7L), Look(lord => (lord[_FIN_PC_GOLD], lord[_FIN_PC_LEFTCOUNT_OTHERGAGIT_ENTER])));
    }

    [Fact]
    public void The_guild_with_most_flag_points_wins_the_week()
    {
        Change(lord =>
        {
            lord.Guild!.House[(long)GUILDAGIT_MAIN_BLDG][_FIN_GCBLD_FLAGWAR_POINT] = 100_000;
            lord.Guild[_FIN_GLD_POPULAR_POINT] = 0; // feuds are paid at the same time
        });
        var merit = Look(lord => lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI]);
        realm.Clock.Now += TimeSpan.FromHours(3); // Sunday evening
        realm.Settle();
        Assert.Equal(merit + 1_000, Look(lord => lord.Guild!.Members[lord.Id][_FIN_GMEM_CONTRI]));
        // The 100,000 points of the week are cleared with the reckoning.
        Assert.InRange(Look(lord => lord.Guild!.FlagPoints), 0, 100); // others may have worked since
        Assert.Contains(corunne.Heard, one => one.Ascii == "TEXTBOX_FlagWar_Settled" && one.Numbers[..2] is [1, 1_000]);
    }
}
