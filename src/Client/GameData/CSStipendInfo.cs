namespace Larkon.Client;

/// <summary>The two boards of the public office: for the affairs of the realm and for battle.</summary>
public enum StipendType { AFFAIR, BATTLE, DEFAULT }

/// <summary>
/// Which level each tech of the public office has. The last digit of a tech's id is its level; the player holds a buff for it, and
/// the boards follow the buffs.
/// </summary>
public sealed class CSStipendInfo : IAccountState
{
    public const int MaxStipendCount = 30;

    readonly Dictionary<long, long> stipendOfBuff = [];
    readonly long[][] techs = [new long[MaxStipendCount], new long[MaxStipendCount]];
    readonly long[][] held = [new long[MaxStipendCount], new long[MaxStipendCount]];

    public CSStipendInfo()
    {
        Init_LoadData();
        Init_StipendDic();
    }

    public static CSStipendInfo Instance => Singleton<CSStipendInfo>.Instance;

    /// <summary>The levels that the player has on a board, all together.</summary>
    public long AccUsingAffairCount => held[(int)StipendType.AFFAIR].Sum(stipend => stipend % 10);

    /// <inheritdoc cref="AccUsingAffairCount"/>
    public long AccUsingBattleCount => held[(int)StipendType.BATTLE].Sum(stipend => stipend % 10);

    /// <summary>Learns from the tables where each tech stands.</summary>
    public void Init_LoadData()
    {
        stipendOfBuff.Clear();
        foreach (var board in techs)
            Array.Clear(board);
        foreach (var row in CSVDataParser.Instance.Tables.Rows("StipendTech"))
        {
            stipendOfBuff.TryAdd(row.Number("STPDT_PBUF"), row.ID);
            if (row.ID % 10 == 1 && Place(techs, row.ID) is { IsEmpty: false } place)
                place[0] = row.ID - 1;
        }
    }

    /// <summary>Puts every tech back to level 0.</summary>
    public void Init_StipendDic()
    {
        for (var board = 0; board < held.Length; board++)
            techs[board].CopyTo(held[board], 0);
    }

    /// <summary>The player has won the buff of a tech, or lost it.</summary>
    public void UpdateStipendByBuffID(long buff, bool isReset)
    {
        if (stipendOfBuff.TryGetValue(buff, out var stipend) && Place(held, stipend) is { IsEmpty: false } place)
            place[0] = isReset ? stipend / 10 * 10 : stipend;
    }

    /// <summary>The level that the player has of each tech on a board, by its place; 0 where there is no tech.</summary>
    public IReadOnlyList<long> GetStipendTechDic(StipendType type) => held[(int)type];

    /// <summary>Where a tech stands on its board; empty when it has no place.</summary>
    static Span<long> Place(long[][] boards, long stipend)
    {
        var tables = CSVDataParser.Instance.Tables;
        var board = tables.GetCSVIntData("StipendTech", "STPDT_TYPE", stipend) - 1;
        var position = tables.GetCSVIntData("StipendTech", "STPDT_IMAGE_POS", stipend) - 1;
        return board is 0 or 1 && position is >= 0 and < MaxStipendCount ? boards[board].AsSpan((int)position, 1) : [];
    }
}
