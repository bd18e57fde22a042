/*
 * Fills the world with lords whose names, levels and belongings follow from their number, so that
 * every run begins with the same town. Settle works directly on the world's state, and visitors
 * later log in with the shared password and the name from NameOf.
 */
using Larkon.Realm;
using Larkon.Shared;

/// <summary>Creates players with commanders and items on the server.</summary>
static class Town
{
    public const string Password = "lamplight";

    public static string NameOf(int number) => $"Lord{number}";

    public static void Settle(World world, int lords, int players)
    {
        var founding = new Founding(world);
        var guests = world.Rows("Commander").Where(row => world.Cell("Commander", "CMD_REQ_TAVE", row) == 1).ToList();
        // Hashed once with a single round and shared by all accounts, which keeps the settling
        // fast.
        var password = PasswordHash.Create(Password, 1);
        for (var number = 0; number < lords; number++)
        {
            var account = new Account { Id = world.State.NextId(), Name = NameOf(number), Password = password };
            // Only these accounts can be found for a login; the other lords just populate the
            // world.
            if (number < players)
                world.State.Accounts.Add(account);
            var lord = founding.NewLord(account, home: 1, NameOf(number));
            lord.Build(GameConstants.MainBuildingID, 5 + number % 40);
            lord[ENUMLIST._FIN_PC_ACC_FAME] = number;
            lord[ENUMLIST._FIN_PC_MAX_ITEMSLOT] = 60;
            Openings.Update(world, lord);
            for (var guest = 0; guest < 12; guest++)
                world.Supply.Commander(lord, guests[(number + guest) % guests.Count], 5);
            // Lord 35 gets the rows 35 to 39 and then 0 to 24, 30 different items.
            for (var thing = 0; thing < 30; thing++)
                world.Supply.Item(lord, world.Rows("Item").ElementAt((number + thing) % 40));
        }
    }
}
