using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>What a lord has on his first day.</summary>
sealed class Founding(World world)
{
    const long FirstFront = 100;
    const long NoCountry = 4;
    const long Weapon = 10;
    const long Armour = 20;

    // Turrok, Farrun and Venshi step forward when the boats come.
    static readonly long[] Volunteers = [24, 4, 29];

    static readonly (long Var, long Value)[] Purse =
    [
        (ENUMLIST._FIN_PC_GOLD, 100), (ENUMLIST._FIN_PC_SILVER, 5_000), (ENUMLIST._FIN_PC_FAME, 50), (ENUMLIST._FIN_PC_FOOD, 1_000),
        (ENUMLIST._FIN_PC_TROOPS, 500), (ENUMLIST._FIN_PC_PROVINCEID, 1), (ENUMLIST._FIN_PC_COUNTRY, NoCountry),
        (ENUMLIST._FIN_PC_PUBLIC_OFFICE, 1),

        // Places.
        (ENUMLIST._FIN_PC_MAX_ITEMSLOT, 40), (ENUMLIST._FIN_PC_MAX_CMDSLOT, 20), (ENUMLIST._FIN_PC_MAX_TAVERN_CMDCOUNT, 3),
        (ENUMLIST._FIN_PC_TRAING_SLOT_COUNT, 1), (ENUMLIST._FIN_PC_CHEER_COUNT, 1),

        // What can be done in a day.
        (ENUMLIST._FIN_PC_ORDER, 60), (ENUMLIST._FIN_PC_MAXORDER, 60), (ENUMLIST._FIN_PC_COLLECT_TAX, 15),
        (ENUMLIST._FIN_PC_TAX_DAYCOUNT, 15), (ENUMLIST._FIN_PC_SELF_CALL_UP_LEFT, 10), (ENUMLIST._FIN_PC_COMPE_PRESENT, 10),
        (ENUMLIST._FIN_PC_DUN_PLAYLEFTCOUNT, 10), (ENUMLIST._FIN_PC_PDUN_PLAYLEFTCOUNT, 10),
        (ENUMLIST._FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT, 10),

        (ENUMLIST._FIN_PC_OPTION_SOUND, 60), (ENUMLIST._FIN_PC_OPTION_SOUND_EF, 80),
    ];

    readonly Supply supply = new(world);

    /// <summary>Makes the account's character on a server. His first battle is still to come.</summary>
    public Player NewLord(Account account, int home, string name)
    {
        var lord = new Player { Id = world.State.NextId(), Home = home, Name = name };
        lord[ENUMLIST._FIN_PC_ID] = lord.Id;
        lord[ENUMLIST._FIN_PC_USERID_TYPE] = account.IsGameMaster ? 1 : 0;
        foreach (var (var, value) in Purse)
            lord[var] = value;
        lord.Nations[Player.OwnNation] = new Record { [ENUMLIST._FIN_NAT_ID] = Player.OwnNation };

        lord.Build(Player.Castle, 1);
        Openings.Update(world, lord);
        OpenFront(lord, FirstFront);
        foreach (var volunteer in Volunteers)
            supply.Commander(lord, volunteer, level: 1);
        Line(lord);
        foreach (var kind in (long[])[Weapon, Armour])
        {
            if (world.Rows("Item").FirstOrDefault(item => world.Cell("Item", "ITEM_TYPE", item) == kind) is not 0 and var simplest)
                supply.Item(lord, simplest);
        }

        world.State.Players.Add(lord.Id, lord);
        account.Players.Add(lord.Id);
        return lord;
    }

    /// <summary>The enemies of a front let themselves be fought.</summary>
    public void OpenFront(Player lord, long front)
    {
        lord.Nations[front] = new Record { [ENUMLIST._FIN_NAT_ID] = front };
        lord.TroopPositions[front] = [];
        foreach (var position in world.Rows("TroopsPosition").Where(row => world.Cell("TroopsPosition", "TPOS_NAT", row) == front))
        {
            lord.TroopPositions[front][position] = new Record
            {
                [ENUMLIST._FIN_TROOPS_POS_ID] = position,
                [ENUMLIST._FIN_TROOPS_POS_TODAY_LEFT] = world.Cell("TroopsPosition", "TPOS_MAX_BATTLE", position),
            };
        }
        lord[ENUMLIST._FIN_LAST_PLAYSCENARO_NATID] = front;
    }

    /// <summary>Puts the first commanders into the first formation, which both marches out and stays at home.</summary>
    public void Line(Player lord)
    {
        var commanders = lord.Commanders.Keys.ToList();
        lord[ENUMLIST._FIN_PC_LEADER_CMDID] = commanders[0];
        lord[ENUMLIST._FIN_PC_LEADER_ORI_CMDID] = lord.Commanders[commanders[0]][ENUMLIST._FIN_ORIGIN_ID];
        lord[ENUMLIST._FIN_PC_ATTACK_POWER] = lord[ENUMLIST._FIN_PC_CURRENT_POWER] =
            lord.Commanders.Values.Sum(commander => commander[ENUMLIST._FIN_ATTACK_POWER]);
        if (lord.Formations.Count == 0)
            return;

        var (family, formation) = lord.Formations.First();
        lord[ENUMLIST._FIN_PC_POS_UNIQID] = lord[ENUMLIST._FIN_PC_DEFPOS_UNIQID] = family;
        var places = Enumerable.Range(1, 9)
            .Where(place => world.Cell("Formation", $"FORM_ABLE_CORD_{place}", formation[ENUMLIST._FIN_POS_ID]) > 0);
        foreach (var (place, commander) in places.Zip(commanders))
            formation[ENUMLIST._FIN_POS_CMD_ID1 + place - 1] = commander;
    }
}
