using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Creates an account's player on a server, with his name and his first castle.</summary>
sealed class Naming(World world)
{
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_MAKE_NEWCHARACTER)]
    void Make(Connection client, long wantsRandomName, string name)
    {
        if (client is not { Account: { } account, Player: null } || world.CharacterOf(account, client.Home) is not null)
            return;
        if (wantsRandomName == 1)
            name = Invent();

        if (!IsAllowed(world, name))
        {
            client.Message("GDSYS_INPUT_WARNING");
            client.Command(PacketCommandID.PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME);
        }
        else if (!IsFree(world, name))
            client.Command(PacketCommandID.PCCOMMAND_GC_INSERT_ANOTHERCHARACTER_NAME);
        else
        {
            var lord = new Founding(world).NewLord(account, client.Home, name);
            world.Settle(lord, Land.Castle, lord[ENUMLIST._FIN_PC_PROVINCEID]);
            Founding.Welcome(lord);
            world.Enter(client, lord);
        }
    }

    /// <summary>Whether a player can have this name.</summary>
    public static bool IsAllowed(World world, string name) =>
        name.Length is > 0 and <= NameRules.LongestName && !name.Any(sign => sign != ' ' && char.IsWhiteSpace(sign) || char.IsControl(sign))
        && !name.Equals(NewLetter.ToWholeGuild, StringComparison.OrdinalIgnoreCase) && NameRules.IsAllowed(world.Tables, name);

    /// <summary>Whether no player has this name or one that looks almost the same.</summary>
    public static bool IsFree(World world, string name) => !world.State.Players.Values.Any(lord => NameLook.AreAlike(lord.Name, name));

    /// <summary>A random name of the table that is free. If all are taken, one of them gets a number; empty if that isn't possible either.</summary>
    string Invent()
    {
        var beginnings = NameRules.Words(world.Tables, "RandomNamePrefix", "PREFIX_NAME").DefaultIfEmpty("Lord").ToArray();
        world.Random.Shuffle(beginnings);
        return beginnings.Concat(Enumerable.Range(2, 10_000).Select(number => $"{beginnings[0]}{number}"))
            .FirstOrDefault(name => IsAllowed(world, name) && IsFree(world, name), "");
    }
}
