using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The state of a new realm, with four accounts: arden with a new player, corunne and oruna with advanced ones, newcomer without one.</summary>
sealed class FirstDay(World world)
{
    /// <summary>The password of the four accounts. It is public, so it can't be used from other machines.</summary>
    public const string Password = "lamplight";

    const int FerraServer = 1;

    const long OlderLevel = 30;
    const long OldestLevel = 60;
    const long ReedCountry = 2;
    const long MostCommanders = 20;
    const long TarkhaiCommander = 167;
    const long PeerlessCommander = 21;
    const long CheldarCommander = 90;
    const long GiftItem = 52187;
    const long PouchItem = 52136;
    const string GuildOfCorunne = "Lampkeepers";

    // The leaders of the advanced players. Otherwise the highest commander would lead: Ferrane, whom players meet in the story.
    const long Pallisane = 15, Rosheven = 19;

    // The buffs of the advanced players.
    static readonly long[] UsedBuffs = [10001, 30021, 30041, 30051];

    // The items in their bags: the row id, the number, and the steps by which gear was strengthened.
    static readonly (long Item, long Count, long Steps)[] Collected =
    [
        (1501, 1, 9), (10501, 1, 7), (30401, 1, 6), (1301, 2, 0), (1401, 1, 3), (20301, 1, 2), (45201, 1, 0), (5201, 1, 4), (1701, 1, 12),
        (52115, 1, 0), (52116, 1, 0), (52136, 3, 0), (51006, 1, 0), (53108, 1, 0), (51019, 1, 0), (60019, 1_200, 0), (60200, 240, 0), (60030, 300, 0), (60031, 400, 0),
        (60034, 1_204, 0), (60036, 86, 0), (60037, 60, 0), (60038, 45, 0), (60039, 30, 0), (60040, 12, 0), (60123, 4, 0),
        (65004, 1, 0), (66005, 1, 0), (67008, 1, 0), (65011, 1, 0), (69003, 1, 0),
    ];

    // Items for the buildings of a guild's house.
    static readonly (long Item, long Count, long Steps)[] ForGuildHouse =
        [(30501, 2, 6), (30701, 1, 0), (45501, 2, 6), (45701, 1, 0), (60071, 152, 0), (60073, 152, 0), (60052, 12, 0), (60035, 340, 0)];

    readonly Founding founding = new(world);
    readonly Veterans veterans = new(world);

    public void Begin()
    {
        world.State.GlobalValues[ENUMLIST._FIN_GLOVAR_ORDER_COUNT] = 1;
        world.State.GlobalValues[ENUMLIST._FIN_GLOVAR_TRADE_CHARGE] = 5;
        world.State.GlobalValues[ENUMLIST._FIN_GLOVAR_TRADE_CHARGE_DC] = 1;
        world.State.GlobalValues[ENUMLIST._FIN_GLOVAR_ATTENDING] = 1;
        world.State.GlobalValues[ENUMLIST._FIN_GLOVAR_SHARE_SERVER_OPENSTATE] = 1;

        var arden = founding.NewLord(Add("arden"), FerraServer, "Arden");
        var corunne = OldLord("corunne", "Corunne", OlderLevel, Pallisane);
        // Corunne leads a guild, and needs the level for guild wars.
        corunne.Build(GameConstants.MainBuildingID, Limits.LevelForGuildWar);
        Openings.Update(world, corunne);
        Add("newcomer");
        if (!world.Options.HasNeighbours)
            return;
        var oruna = OldLord("oruna", "Oruna", OldestLevel, Rosheven);
        BeginCareers(oruna);
        Vassalage.Bind(oruna, corunne);
        LeadGuild(corunne);
        Collect(corunne, ForGuildHouse);
        Collect(oruna, ForGuildHouse);
        foreach (var lord in (Player[])[arden, corunne, oruna])
            Founding.Welcome(lord);
        Correspond(corunne, oruna);
        Correspond(oruna, corunne);
    }

    /// <summary>Writes a letter from another player, and one with gifts.</summary>
    void Correspond(Player from, Player to)
    {
        world.Post(new Letter(to)
        {
            From = from.Id, Type = MailType.MailTYPE_User, Title = "The river gate", Text = "The ford is ours until the harvest. After that we can talk.",
        });
        to.Write(Goods.Thing(GiftItem) + Goods.Thing(PouchItem, 2) + Goods.Person(CheldarCommander) + Goods.Silver(50_000)
            + Goods.Of(ENUMLIST._FIN_PC_SILVERCHECK, 20), "MSYSM_RewardCon");
    }

    /// <summary>Makes the player the master of a guild of neighbours.</summary>
    void LeadGuild(Player lord)
    {
        if (world.State.Guilds.Values.FirstOrDefault(guild => guild.Name == GuildOfCorunne) is not { } guild)
            return;
        guild.TakeIn(lord, GuildDuty.GuildDuty_ViceMaster);
        guild.ChangeMaster(lord);
        var member = guild.Members[lord.Id];
        (member[ENUMLIST._FIN_GMEM_CONTRI], member[ENUMLIST._FIN_GMEM_ACC_CONTRI], member[ENUMLIST._FIN_GMEM_PRESENT]) = (1_240, 4_820, 320);
        HouseNeighbours.Remember(member, days: 80);
    }

    Player OldLord(string account, string name, long level, long leader)
    {
        var lord = founding.NewLord(Add(account), FerraServer, name);
        if (world.Options.HasOpening)
            founding.Settle(lord);
        GrowOld(lord, level, leader);
        return lord;
    }

    Account Add(string name)
    {
        var account = new Account
        {
            Id = world.State.NextId(), Name = name, Password = PasswordHash.Create(Password, world.Options.PasswordRounds),
        };
        world.State.Accounts.Add(account);
        return account;
    }

    /// <summary>Makes a player an advanced one, so that all windows have something to show.</summary>
    void GrowOld(Player lord, long level, long leader)
    {
        lord[ENUMLIST._FIN_PC_TPHASE] = 10;
        (long Var, long Value)[] purse =
        [
            (ENUMLIST._FIN_PC_GOLD, 5_000), (ENUMLIST._FIN_PC_SILVERCHECK, 500), (ENUMLIST._FIN_PC_SILVER, 2_000_000),
            (ENUMLIST._FIN_PC_FAME, 3_900), (ENUMLIST._FIN_PC_ACC_FAME, 90_000), (ENUMLIST._FIN_PC_FOOD, 20_000),
            (ENUMLIST._FIN_PC_IRON, 5_000), (ENUMLIST._FIN_PC_TROOPS, 9_000), (ENUMLIST._FIN_PC_JUSTICE, 400),
            (ENUMLIST._FIN_PC_ACCUMULATE_JUSTICE, 1_800),
            (ENUMLIST._FIN_PC_KEEPSAKE, 1_240), (ENUMLIST._FIN_PC_COMPETE_MONEY, 900), (ENUMLIST._FIN_PC_GOLD_MILEAGE, 2_400), (ENUMLIST._FIN_PC_CASHPOINT, 120),
            (ENUMLIST._FIN_PC_COUNTRY, ReedCountry), (ENUMLIST._FIN_PC_PUBLIC_OFFICE, 3), (ENUMLIST._FIN_PC_PUBLIC_OFFICE_POINT, 2 * PublicOffice.PointsPerOffice),
            (ENUMLIST._FIN_PC_TRAING_SLOT_COUNT, 2), (ENUMLIST._FIN_PC_MAX_ITEMSLOT, 80), (ENUMLIST._FIN_PC_MAX_CMDSLOT, 40),
            (ENUMLIST._FIN_PC_PROVINCEID, Province(ReedCountry, level)),
        ];
        foreach (var (var, value) in purse)
            lord[var] = value;

        lord.Build(GameConstants.MainBuildingID, level);
        Openings.Update(world, lord);
        foreach (var building in lord.Buildings.Keys.Where(building => building != GameConstants.MainBuildingID && lord.BuildingLevel(building) > 0))
            lord.Build(building, level - building % 4);
        Openings.Update(world, lord);
        for (var front = 0; front < 3; front++)
            founding.WinFront(lord, lord[ENUMLIST._FIN_LAST_PLAYSCENARO_NATID]);

        var served = lord.Commanders.Values.Select(commander => commander[ENUMLIST._FIN_ORIGIN_ID]).ToHashSet();
        foreach (var origin in world.Rows("Commander").Where(row => world.Cell("Commander", "CMD_REQ_TAVE", row) > 0 && served.Add(row)))
        {
            if (lord.Commanders.Count < MostCommanders)
                world.Supply.Commander(lord, origin, level - origin % 7);
        }
        foreach (var commander in founding.Line(lord))
            veterans.Prepare(lord, commander);
        if (lord.Commanders.Values.FirstOrDefault(commander => commander[ENUMLIST._FIN_ORIGIN_ID] == leader) is { } face)
            lord.Lead(face);
        FillBag(lord);
        Remember(lord, level);
    }

    /// <summary>Adds a commander who can be tempered and one who can be renewed, with what that takes, and also handbooks and relics.</summary>
    void BeginCareers(Player lord)
    {
        foreach (var (origin, step, mastery) in new[]
                 { (TarkhaiCommander, CareerStep.Temper, MasteryRules.Limit), (PeerlessCommander, CareerStep.Renew, MasteryRules.LimitOfTempered) })
        {
            var commander = world.Supply.Commander(lord, origin, OldestLevel);
            commander[ENUMLIST._FIN_CMD_ENCHANT_LV] = mastery;
            if (step == CareerStep.Renew)
                (commander[ENUMLIST._FIN_CMD_TYPE], commander[ENUMLIST._FIN_CMD_INTPAR2]) = (CommanderType.Peerless, 1);
            world.Supply.Commander(lord, CareerRules.Colleague(world.Tables, step, commander), 1);
            lord.Receive(CareerRules.Material(world.Tables, step, commander));
            world.Supply.Count(lord, commander);
            commander[ENUMLIST._FIN_CUR_FORCE] = commander[ENUMLIST._FIN_MAX_FORCE];
        }
        // Both are among the strongest, by whom opponents are chosen, so they must have places in the formation.
        var leader = lord.Commanders[lord[ENUMLIST._FIN_PC_LEADER_CMDID]];
        founding.Line(lord);
        lord.Lead(leader);
        foreach (var book in world.Rows("Item").Where(item => world.Cell("Item", "ITEM_SKILLBOOK", item) > 0).Take(4))
            world.Supply.Item(lord, book);
        foreach (var relic in world.Rows("Halidom").Take(RelicRules.PiecesOfSet + 3))
            lord.Halidoms[relic] = new Record { [ENUMLIST._FIN_HALIDOM_COUNT] = 1 };
        lord[ENUMLIST._FIN_PC_HALIDOM_ISHAVING] = 1;
    }

    /// <summary>Adds an item of each type. The leader wears what can be worn, the others are in the bag.</summary>
    void FillBag(Player lord)
    {
        var gear = lord.Gear[lord[ENUMLIST._FIN_PC_LEADER_CMDID]];
        var worn = gear.Values.Select(piece => world.Supply.TypeOf(piece[ENUMLIST._FIN_ITEM_ID])).ToHashSet();
        foreach (var item in world.Rows("Item").DistinctBy(world.Supply.TypeOf))
        {
            var made = world.Supply.Item(lord, item);
            if (world.Supply.TypeOf(item) is < ItemType.ITEMTYPE_Weapon or > ItemType.ITEMTYPE_Cape || worn.Contains(world.Supply.TypeOf(item)))
                continue;
            lord.Bag.Remove(made[ENUMLIST._FIN_ITEM_EID]);
            gear[made[ENUMLIST._FIN_ITEM_EID]] = made;
        }
        Collect(lord, Collected);
        var leader = lord.Commanders[lord[ENUMLIST._FIN_PC_LEADER_CMDID]];
        world.Supply.Count(lord, leader);
        leader[ENUMLIST._FIN_CUR_FORCE] = leader[ENUMLIST._FIN_MAX_FORCE];
    }

    void Collect(Player lord, (long Item, long Count, long Steps)[] things)
    {
        foreach (var (item, count, steps) in things)
        {
            world.Supply.Items(lord, item, count);
            if (steps > 0)
                lord.Bag.Values.Last(one => one[ENUMLIST._FIN_ITEM_ID] == item)[ENUMLIST._FIN_ITEM_CUR_ENCHANT] = steps;
        }
    }

    /// <summary>Adds finished and current missions, and what takes time at the moment.</summary>
    void Remember(Player lord, long level)
    {
        // Missions of fronts that aren't won yet are still to come.
        var quests = world.Rows("Quest").Where(quest => world.Cell("Quest", "QUEST_REQ_LV", quest) <= level && !IsAhead(lord, quest)).ToList();
        var running = quests.Where(quest => world.Cell("Quest", "QUEST_TYPE", quest) == MissionRules.FromList).TakeLast(3).ToHashSet();
        foreach (var quest in running)
            lord.Quests[quest] = new Record { [ENUMLIST._FIN_QUESTING_ID] = quest, [ENUMLIST._FIN_QUESTING_FLAG] = MissionFlag.UnderWay };
        foreach (var quest in quests.Where(quest => !running.Contains(quest)))
            lord.FinishedQuests[quest] = new Record { [ENUMLIST._FIN_QUESTCOM_ID] = quest, [ENUMLIST._FIN_QUESTCOM_COUNT] = 1 };
        // The missions that stand for items bought only once: the player can still buy them.
        var rules = new ItemRules(world.Tables);
        foreach (var item in world.Rows("Item"))
            lord.FinishedQuests.Remove(rules.Get_QuestID_OnceItem(item));

        lord.Rest(GameConstants.COMMAND_ID_LEVY, world.Now.AddMinutes(10));
        DrillYard.Teach(world, lord, lord.Commanders.Keys.Last(), GameConstants.Training_TimeLine_UNIQUEID + 1, world.Now.AddHours(4));
        foreach (var buff in UsedBuffs)
            Buffs.Begin(world, lord, buff);
    }

    bool IsAhead(Player lord, long quest) => world.Cell("Quest", "QUEST_COM_SORT1", quest) == MissionRules.Position && !MissionRules.IsReached(world.Tables, lord, quest);

    long Province(long country, long level) => world.Rows("WorldProvince").FirstOrDefault(
        row => world.Cell("WorldProvince", "WP_GROUP", row) == country && world.Cell("WorldProvince", "WP_REQ_LV", row) > level, 1);
}
