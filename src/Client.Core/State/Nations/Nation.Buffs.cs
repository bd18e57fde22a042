namespace Larkon.Client;

/// <summary>The kinds of buffs. All below BuffType_Default are values of PBUFF_TYPE in the table "PBuff".</summary>
public enum BuffType { BuffType_Country = 1, BuffType_Guild, BuffType_Item, BuffType_Offece, BuffType_GWar, BuffType_Default }

/// <summary>The player's active buffs. The lists also contain the silver bonus of the player's country, as its percentage in place of an id.</summary>
public sealed partial class Nation
{
    /// <summary>All buff ids, ascending, without the country's bonus.</summary>
    public List<long> GetPlayerBufList() => [.. PlayerBufs.Keys.Order()];

    /// <summary>The buffs of a kind, ascending. BuffType_Default returns all, with the country's bonus.</summary>
    public List<long> GetPlayerBufList(BuffType type) => type switch
    {
        BuffType.BuffType_Country => [CountryBuff],
        BuffType.BuffType_Default => [.. PlayerBufs.Keys.Append(CountryBuff).Order()],
        _ => [.. PlayerBufs.Keys.Where(buff => TypeOf(buff) == type).Order()],
    };

    public bool IsPlayerBuff(BuffType type) =>
        type is BuffType.BuffType_Country or BuffType.BuffType_Default || PlayerBufs.Keys.Any(buff => TypeOf(buff) == type);

    /// <summary>The active buff of a guild skill at its lowest level, searched from nine levels below the given one; null for none.</summary>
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

    /// <summary>Removes all buffs of the guild war.</summary>
    public void InitGWarBufList()
    {
        foreach (var buff in GetPlayerBufList(BuffType.BuffType_GWar))
            PlayerBufs.Remove(buff);
    }

    public static BuffType TypeOf(long buff) => (BuffType)CSVDataParser.Instance.GetCSVIntData("PBuff", "PBUFF_TYPE", buff);

    static long CountryBuff => CSPlayer.Instance.CountrySilverBuff;
}
