using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Who keeps order in the realm: whoever runs it says so.</summary>
static class GameMasters
{
    /// <summary>Makes the lords of one account game masters, and nobody else.</summary>
    public static void Appoint(World world, string name)
    {
        if (world.State.Accounts.Values.All(account => account.Name != name))
            world.Options.Report($"There is no account '{name}' that could keep order.");
        foreach (var account in world.State.Accounts.Values)
        {
            account.IsGameMaster = account.Name == name;
            foreach (var lord in account.Players)
                world.State.Players[lord][ENUMLIST._FIN_PC_USERID_TYPE] = account.IsGameMaster ? 1 : 0;
        }
    }
}
