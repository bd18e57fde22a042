namespace Larkon.Client;

/// <summary>What kind of help a buff is. Below "Default" they are the types of the table "PBuff".</summary>
public enum BuffType { BuffType_Country = 1, BuffType_Guild, BuffType_Item, BuffType_Offece, BuffType_GWar, BuffType_Default }

/// <summary>What helps the player for a while. The bonus of the own country stands in the lists as well, by its percentage.</summary>
public sealed partial class Nation
{
    /// <summary>All buffs by rising id.</summary>
    public List<long> GetPlayerBufList() => [.. PlayerBufs.Keys.Order()];

    /// <summary>The buffs of a kind by rising id; of the kind "Default" all, with the country's bonus.</summary>
    public List<long> GetPlayerBufList(BuffType type) => type switch
    {
        BuffType.BuffType_Country => [CountryBuff],
        BuffType.BuffType_Default => [.. PlayerBufs.Keys.Append(CountryBuff).Order()],
        _ => [.. PlayerBufs.Keys.Where(buff => TypeOf(buff) == type).Order()],
    };

    public bool IsPlayerBuff(BuffType type) =>
        type is BuffType.BuffType_Country or BuffType.BuffType_Default || PlayerBufs.Keys.Any(buff => TypeOf(buff) == type);

    /// <summary>The lowest level of a guild's skill that the player has, from nine below the given one on.</summary>
    public PlayerBuf? GetUseGuildPBuff(long buffID, long maxLevel)
    {
        var skill = buffID / 100 * 100;
        for (var level = Math.Max(skill + 1, buffID - 9); level <= skill + maxLevel + 1; level++)
        {
            if (PlayerBufs[level] is { } buff)
                return buff;
        }
        return null;
    }

    public bool IsPlayerBuff_GuildPBuff(long buffID, long maxLevel) => GetUseGuildPBuff(buffID, maxLevel) != null;

    /// <summary>Ends all buffs of the guilds' war.</summary>
    public void InitGWarBufList()
    {
        foreach (var buff in GetPlayerBufList(BuffType.BuffType_GWar))
            PlayerBufs.Remove(buff);
    }

    internal static BuffType TypeOf(long buff) => (BuffType)CSVDataParser.Instance.GetCSVIntData("PBuff", "PBUFF_TYPE", buff);

    static long CountryBuff => CSPlayer.Instance.CountrySilverBuff;
}
