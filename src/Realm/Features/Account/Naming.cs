using System.Text.RegularExpressions;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A new lord gets his name, and his first castle with it.</summary>
sealed class Naming(World world)
{
    const int LongestName = 12;
    const int AllowedSigns = 3900307;

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_MAKE_NEWCHARACTER)]
    void Make(Connection client, long choosesRealm, string name)
    {
        if (client is not { Account: { } account, Player: null } || world.CharacterOf(account, client.Home) is not null)
            return;
        if (choosesRealm == 1)
            name = Invent();

        if (!IsAllowed(world, name))
        {
            client.Message("GDSYS_INPUT_WARNING");
            client.Command(PacketCommandID.PCCOMMAND_GC_INSERT_NEWCHARRACTER_NAME);
        }
        else if (world.FindPlayer(name) is not null)
            client.Command(PacketCommandID.PCCOMMAND_GC_INSERT_ANOTHERCHARACTER_NAME);
        else
        {
            var lord = new Founding(world).NewLord(account, client.Home, name);
            world.Settle(lord, Land.Castle, lord[ENUMLIST._FIN_PC_PROVINCEID]);
            Founding.Welcome(lord);
            world.Enter(client, lord);
        }
    }

    /// <summary>Whether a lord may be called so.</summary>
    public static bool IsAllowed(World world, string name)
    {
        if (name.Length is 0 or > LongestName || name.Any(sign => char.IsWhiteSpace(sign) || char.IsControl(sign))
            || name.Equals(NewLetter.ToWholeGuild, StringComparison.OrdinalIgnoreCase))
            return false;
        var lower = name.ToLowerInvariant();
        var pattern = world.Tables["String"]?.GetStringData(AllowedSigns, "STR_STRING_KR");
        if (!(pattern is null ? name.All(char.IsLetterOrDigit) : Regex.IsMatch(lower, pattern, RegexOptions.None, TimeSpan.FromSeconds(1))))
            return false;
        return !Column(world, "BanID", "BANID_NAME").Any(lower.Contains);
    }

    /// <summary>A name of the table that nobody has. When all are taken, one of them gets a number.</summary>
    string Invent()
    {
        var beginnings = Column(world, "RandomNamePrefix", "PREFIX_NAME").DefaultIfEmpty("Lord").ToArray();
        world.Random.Shuffle(beginnings);
        return beginnings.Concat(Enumerable.Range(2, 10_000).Select(number => $"{beginnings[0]}{number}"))
            .FirstOrDefault(name => IsAllowed(world, name) && world.FindPlayer(name) is null, "");
    }

    static IEnumerable<string> Column(World world, string table, string column) =>
        (world.Tables[table]?.tablekeyList ?? [])
            .Select(key => world.Tables[table]!.GetStringData(key, column))
            .OfType<string>()
            .Where(text => text.Trim() is not ("" or "-"));
}
