using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Creates new players.</summary>
sealed class Founding(World world)
{
    // The first commanders: row ids in the table "Commander".
    static readonly long[] Volunteers = [24, 4, 29];

    /// <summary>The lesson that leads from the first front to the castle.</summary>
    const long WayHome = 148;

    static readonly (long Var, long Value)[] Purse =
    [
        (ENUMLIST._FIN_PC_GOLD, 100), (ENUMLIST._FIN_PC_SILVER, 5_000), (ENUMLIST._FIN_PC_FAME, 12), (ENUMLIST._FIN_PC_FOOD, 1_000),
        (ENUMLIST._FIN_PC_TROOPS, 500), (ENUMLIST._FIN_PC_PROVINCEID, 1), (ENUMLIST._FIN_PC_COUNTRY, GameConstants.CONST_COUNTRY_Share),
        (ENUMLIST._FIN_PC_PUBLIC_OFFICE, 1),

        // Numbers of places.
        (ENUMLIST._FIN_PC_MAX_ITEMSLOT, 40), (ENUMLIST._FIN_PC_MAX_CMDSLOT, 20), (ENUMLIST._FIN_PC_MAX_TAVERN_CMDCOUNT, 3),
        (ENUMLIST._FIN_PC_TRAING_SLOT_COUNT, 1), (ENUMLIST._FIN_PC_CHEER_COUNT, 1),

        // Daily limits.
        (ENUMLIST._FIN_PC_ORDER, 60), (ENUMLIST._FIN_PC_MAXORDER, 60), (ENUMLIST._FIN_PC_COLLECT_TAX, 15),
        (ENUMLIST._FIN_PC_TAX_DAYCOUNT, 15), (ENUMLIST._FIN_PC_SELF_CALL_UP_LEFT, 10), (ENUMLIST._FIN_PC_COMPE_PRESENT, GameConstants.CONST_MAX_COMPETE_RETURNCOUNT),
        (ENUMLIST._FIN_PC_DUN_PLAYLEFTCOUNT, 10), (ENUMLIST._FIN_PC_PDUN_PLAYLEFTCOUNT, 10),

        (ENUMLIST._FIN_PC_OPTION_SOUND, 60), (ENUMLIST._FIN_PC_OPTION_SOUND_EF, 80),
    ];

    /// <summary>Creates the account's player on a server. He begins with the first front.</summary>
    public Player NewLord(Account account, int home, string name)
    {
        var lord = Settler(home, name);
        lord[ENUMLIST._FIN_PC_USERID_TYPE] = account.IsGameMaster ? 1 : 0;
        lord.Build(GameConstants.MainBuildingID, 1);
        Openings.Update(world, lord);
        OpenFront(lord, FrontRules.Ternholm);
        foreach (var volunteer in Volunteers)
            world.Supply.Commander(lord, volunteer, level: 1);
        Line(lord);
        foreach (var kind in (ItemType[])[ItemType.ITEMTYPE_Weapon, ItemType.ITEMTYPE_Armor])
        {
            if (world.Rows("Item").FirstOrDefault(item => world.Supply.TypeOf(item) == kind) is not 0 and var simplest)
                world.Supply.Item(lord, simplest);
        }

        if (!world.Options.HasOpening)
        {
            Settle(lord);
            lord.FinishedQuests[WayHome] = new Record();
        }
        world.Admit(lord);
        account.Players.Add(lord.Id);
        return lord;
    }

    /// <summary>Sends the letter that each new player gets.</summary>
    public static void Welcome(Player lord) =>
        lord.World.Post(new Letter(lord) { Type = MailType.MailTYPE_System, Title = "MSYSM_WelcomeTitle", Text = "MSYSM_WelcomeCon" });

    /// <summary>Creates a player who has only the initial amounts.</summary>
    public Player Settler(int home, string name)
    {
        var lord = new Player { Id = world.State.NextId(), Home = home, Name = name };
        lord[ENUMLIST._FIN_PC_ID] = lord.Id;
        foreach (var (var, value) in Purse)
            lord[var] = value;
        lord.Nations[GameConstants.CONST_PLAYERNATIONID] = new Record();
        return lord;
    }

    /// <summary>Skips the first front, as if the player had won it.</summary>
    public void Settle(Player lord)
    {
        lord[ENUMLIST._FIN_PC_TPHASE] = 1;
        WinFront(lord, FrontRules.Ternholm);
    }

    /// <summary>Wins a front, and opens the next one in the table.</summary>
    public void WinFront(Player lord, long front)
    {
        lord.Nations[front][ENUMLIST._FIN_NAT_CLEAR] = 1;
        foreach (var position in lord.TroopPositions[front].Values)
            position[ENUMLIST._FIN_TROOPS_POS_WIN] = 1;
        if (world.Rows("Nation").SkipWhile(row => row != front).ElementAtOrDefault(1) is not 0 and var next)
            OpenFront(lord, next);
    }

    void OpenFront(Player lord, long front)
    {
        Fronts.Open(world, lord, front);
        lord[ENUMLIST._FIN_LAST_PLAYSCENARO_NATID] = front;
    }

    /// <summary>Puts the highest commanders into the first formation, which then attacks and defends. Returns them.</summary>
    /// <param name="archersInFront">Whether all stand in the first line, also those whose troops shoot. That makes the army weaker.</param>
    public IReadOnlyList<Record> Line(Player lord, bool archersInFront = false)
    {
        var commanders = lord.Commanders.Values.OrderByDescending(commander => commander[ENUMLIST._FIN_LV]).ToList();
        lord.Lead(commanders[0]);
        if (lord.Formations.Count == 0)
            return [];

        var (family, formation) = lord.Formations.First();
        lord[ENUMLIST._FIN_PC_POS_UNIQID] = lord[ENUMLIST._FIN_PC_DEFPOS_UNIQID] = family;
        var training = lord.BuildingLevel(GameConstants.TrainingBuildingID);
        var inLine = commanders.Take(FormationRules.MostCommanders(training)).ToList();
        foreach (var place in BattlePlaces.All)
            formation[ENUMLIST._FIN_POS_CMD_ID1 + place - 1] = 0;
        var taken = new List<long>();
        foreach (var commander in inLine)
        {
            taken.Add(BattlePlaces.BestFree(!archersInFront && CommanderRules.Shoots(world.Tables, commander[ENUMLIST._FIN_CUR_TMOS]), taken));
            formation[ENUMLIST._FIN_POS_CMD_ID1 + taken[^1] - 1] = commander[ENUMLIST._FIN_CMD_ID];
        }
        lord.CountPower();
        return inLine;
    }
}
