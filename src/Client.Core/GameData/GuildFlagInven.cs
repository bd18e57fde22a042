namespace Larkon.Client;

/// <summary>The flags from which a guild can choose, eight on a page.</summary>
public sealed class GuildFlagInven
{
    const int OpenPageGuildFlagInven = 8;

    public static GuildFlagInven Instance => Singleton<GuildFlagInven>.Instance;

    public PageDataInven<long> Flags { get; } = new(OpenPageGuildFlagInven);

    /// <summary>Reads the flags again and opens the first page.</summary>
    public void InitGuildFlagInven()
    {
        Flags.SetData(GetFlagList());
        Flags.GetItemList(RequestPageType.RPType_First);
    }

    /// <summary>The flags in the table, from row 1 to the first missing row.</summary>
    static IEnumerable<long> GetFlagList()
    {
        for (var key = 1; CSVDataParser.Instance.GetCSVIntData("GuildFlag", "GFG_ID", key) is > 0 and var flag; key++)
            yield return flag;
    }
}
