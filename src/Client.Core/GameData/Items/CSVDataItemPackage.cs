using System.Globalization;

namespace Larkon.Client;

/// <summary>The texts in the information window of a package: the probability of each grade, and the possible commanders.</summary>
public sealed class CSVDataItemPackage
{
    public static CSVDataItemPackage Instance => Singleton<CSVDataItemPackage>.Instance;

    static CSVDataParser Parser => CSVDataParser.Instance;

    public bool Is_ListItemID(long itemID) => ItemPackag.Of(itemID) != null;

    /// <summary>Whether an item is a package with commanders of all grades, and not a card.</summary>
    public bool IsPackage(long itemID) => ItemPackag.Of(itemID)?.IsPackage == true;

    /// <summary>The possible commanders of a grade. Those that the package names have their talents added. Null if the grade isn't in the package.</summary>
    public string? GetString_Cmd(long itemID, long grade)
    {
        if (ItemPackag.Of(itemID) is not { } package || grade < package.MinGrade || grade > ItemPackag.HighestGrade)
            return null;
        var (named, others) = PeopleOf(package, grade);
        var people = named.Select(one => (Name: NameOf(one), Talent: TalentOf(one))).Concat(others.Select(one => (Name: NameOf(one), Talent: default(string))));
        return string.Join(", ", people.DistinctBy(one => one.Name).Select(one => one.Talent == null ? one.Name : $"{one.Name} <size=11>[{one.Talent}]</size>"));
    }

    /// <summary>The probability of a grade; null if the item is no package.</summary>
    public string? GetString_arrProbability(long itemID, long grade)
    {
        if (ItemPackag.Of(itemID) is not { } package)
            return null;
        var (main, bonus) = (ChanceOf(isBonus: false), ChanceOf(isBonus: true));
        if (package.IsPackage)
            return $"{Text(3901033)} {Percent(main)}\n{Text(3901059)} {Percent(bonus)}";
        var (named, others) = PeopleOf(package, grade);
        var count = named.Count + others.Count;
        var each = main > 0 ? Percent(count > 0 ? main / count : 0) : "";
        return $"{Text(3901067)} {Percent(main)}\n{Text(3901068)} {each}";

        long ChanceOf(bool isBonus) => package.Grades(isBonus).FirstOrDefault(one => one.Grade == grade).Chance;
    }

    static (List<long> Named, List<long> Others) PeopleOf(ItemPackag package, long grade) =>
        package.PeopleOf(Parser.Tables, grade, Parser.Host.GetPlayerData(ENUMLIST._FIN_PC_COUNTRY));

    static string NameOf(long commander) => Parser.GetKoreanName("Commander2", "CMD_STRING", commander) ?? "";

    static string? TalentOf(long commander) =>
        Parser.GetCSVIntData("Commander2", "CMD_TPSK_SP", commander) is > 0 and var talent ? Parser.GetKoreanName("Skill_Passive", "PSK_NAME", talent) : null;

    static string? Text(long id) => StringManager.Instance.GetString_KR(id);

    static string Percent(long hundredths) => (hundredths / 100m).ToString("#,0.##", CultureInfo.InvariantCulture) + "%";
}
