using System.Globalization;

namespace Larkon.Client;

/// <summary>What the information window of a package tells: how likely each grade is, and who can come.</summary>
public sealed class CSVDataItemPackage
{
    public static CSVDataItemPackage Instance => Singleton<CSVDataItemPackage>.Instance;

    static CSVDataParser Parser => CSVDataParser.Instance;

    public bool Is_ListItemID(long itemID) => Find(itemID) != null;

    /// <summary>Whether an item is a package of all grades, and no card.</summary>
    public bool IsPackage(long itemID) => Find(itemID)?.IsPackage == true;

    /// <summary>The commanders of a grade that can come, or none below the lowest grade.</summary>
    public string? GetString_Cmd(long itemID, long grade)
    {
        if (Find(itemID) is not { } package || grade < package.MinGrade || grade > ItemPackag.HighestGrade)
            return null;
        var named = NamedOf(package, grade).Select(commander =>
            Parser.GetCSVIntData("Commander2", "CMD_TPSK_SP", commander) is > 0 and var skill
                ? $"{NameOf(commander)}<size=11>[{Parser.GetKoreanName("Skill_Passive", "PSK_NAME", skill)}]</size>"
                : NameOf(commander));
        return string.Join('\n', named.Append(string.Join(", ", OthersOf(package, grade).Select(NameOf))).Where(line => line.Length > 0).Distinct());
    }

    /// <summary>How likely a grade is, or none without the package.</summary>
    public string? GetString_arrProbability(long itemID, long grade)
    {
        if (Find(itemID) is not { } package)
            return null;
        var (main, bonus) = package.ChanceOf(grade);
        if (package.IsPackage)
            return $"{Text(3901033)} {Percent(main)}\n{Text(3901059)} {Percent(bonus)}";
        var count = NamedOf(package, grade).Concat(OthersOf(package, grade)).Count();
        var each = main > 0 ? Percent(count > 0 ? main / count : 0) : "";
        return $"{Text(3901067)} {Percent(main)}\n{Text(3901068)} {each}";
    }

    static ItemPackag? Find(long itemID) => ItemPackag.All.FirstOrDefault(package => package.Items.Contains(itemID));

    /// <summary>The commanders that the package itself names for the player's country.</summary>
    static IEnumerable<long> NamedOf(ItemPackag package, long grade) =>
        package.Named.Where(list => list.Grade == grade && Parser.IsOfMyCountry(list.Country)).SelectMany(list => list.Commanders);

    /// <summary>All other commanders of the grade that the tavern knows.</summary>
    static IEnumerable<long> OthersOf(ItemPackag package, long grade) => grade > package.MaxGrade
        ? []
        : Parser.Tables.Rows("Commander")
            .Where(row => row.Number("CMD_GRADE") == grade && row.Number("CMD_TYPE") == 1 && row.Number("CMD_REQ_TAVE") == 1
                && Parser.IsOfMyCountry(row.Number("CMD_NATION")))
            .Select(row => row.ID)
            .Except(NamedOf(package, grade));

    static string NameOf(long commander) => Parser.GetKoreanName("Commander2", "CMD_STRING", commander) ?? "";

    static string? Text(long id) => StringManager.Instance.GetString_KR(id);

    static string Percent(long hundredths) => (hundredths / 100m).ToString("#,0.##", CultureInfo.InvariantCulture) + "%";
}
