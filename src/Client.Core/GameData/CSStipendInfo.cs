namespace Larkon.Client;

/// <summary>The two boards of privileges in the public office: for administration and for battle.</summary>
public enum StipendType { AFFAIR, BATTLE, DEFAULT }

/// <summary>
/// The privileges of the public office ("StipendTech") and their levels. The last digit of a
/// privilege's id is its level. The player has a buff for each, from which the boards are updated.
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

    /// <summary>The sum of all levels on the board.</summary>
    public long AccUsingAffairCount => held[(int)StipendType.AFFAIR].Sum(stipend => stipend % 10);

    /// <inheritdoc cref="AccUsingAffairCount"/>
    public long AccUsingBattleCount => held[(int)StipendType.BATTLE].Sum(stipend => stipend % 10);

    /// <summary>Reads the place of each privilege from the tables.</summary>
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

    /// <summary>Sets all privileges to level 0.</summary>
    public void Init_StipendDic()
    {
        for (var board = 0; board < held.Length; board++)
            techs[board].CopyTo(held[board], 0);
    }

    /// <summary>Called when the player gets or loses the buff of a privilege.</summary>
    public void UpdateStipendByBuffID(long buff, bool isReset)
    {
        if (stipendOfBuff.TryGetValue(buff, out var stipend) && Place(held, stipend) is { IsEmpty: false } place)
            place[0] = isReset ? stipend / 10 * 10 : stipend;
    }

    /// <summary>The privileges on a board by place. The last digit of each id is the present level. 0 means an empty place.</summary>
    public IReadOnlyList<long> GetStipendTechDic(StipendType type) => held[(int)type];

    /// <summary>The place of a privilege on its board; empty if it has none.</summary>
    static Span<long> Place(long[][] boards, long stipend)
    {
        var tables = CSVDataParser.Instance.Tables;
        var board = tables.GetCSVIntData("StipendTech", "STPDT_TYPE", stipend) - 1;
        var position = tables.GetCSVIntData("StipendTech", "STPDT_IMAGE_POS", stipend) - 1;
        return board is 0 or 1 && position is >= 0 and < MaxStipendCount ? boards[board].AsSpan((int)position, 1) : [];
    }
}
