using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>The conditions of a search at the trading post, and their format in the request. 0 means any.</summary>
public abstract record TradeSearch
{
    /// <summary>The row ids whose names match the typed text; null if nothing was typed.</summary>
    public ImmutableArray<long>? Named { get; init; }

    public long MinLevel { get; init; }

    public long MaxLevel { get; init; }

    public long Grade { get; init; }

    public long Page { get; init; }

    public long Order { get; init; }

    /// <summary>The numbers of the request, in their order.</summary>
    public abstract byte[] ToBytes();

    protected static byte[] Bytes(params ReadOnlySpan<long> numbers)
    {
        var body = new byte[numbers.Length * sizeof(long)];
        var writer = new COutputBuffer(body);
        foreach (var number in numbers)
            writer.WriteInt64(number);
        return body;
    }

    /// <summary>The number of matching names, followed by their row ids. -1 means that the text matches nothing.</summary>
    protected long[] NamesInBody => Named switch { null => [0], { IsEmpty: true } => [-1], { } rows => [rows.Length, .. rows] };

    protected static ImmutableArray<long>? ReadNames(ref CInputBuffer body)
    {
        var count = body.ReadInt64();
        if (count == 0)
            return null;
        var rows = new long[body.Count(Math.Max(0, count), sizeof(long))];
        foreach (ref var row in rows.AsSpan())
            row = body.ReadInt64();
        return [.. rows];
    }
}

public sealed record ItemSearch : TradeSearch
{
    public long MinEnchant { get; init; }

    public long MaxEnchant { get; init; }

    public ItemType Type { get; init; } = ItemType.ITEMTYPE_All;

    public static ItemSearch Read(ReadOnlySpan<byte> body)
    {
        var reader = new CInputBuffer(body);
        return new ItemSearch
        {
            MinLevel = reader.ReadInt64(), MaxLevel = reader.ReadInt64(), MinEnchant = reader.ReadInt64(), MaxEnchant = reader.ReadInt64(),
            Named = ReadNames(ref reader), Grade = reader.ReadInt64(), Type = (ItemType)reader.ReadInt64(), Page = reader.ReadInt64(), Order = reader.ReadInt64(),
        };
    }

    public override byte[] ToBytes() => Bytes([MinLevel, MaxLevel, MinEnchant, MaxEnchant, .. NamesInBody, Grade, (long)Type, Page, Order]);
}

public sealed record CommanderSearch : TradeSearch
{
    public long Country { get; init; }

    /// <summary>The type of troops, from 1 to 3.</summary>
    public long Type { get; init; }

    /// <summary>The row id of the troops.</summary>
    public long MosType { get; init; }

    public static CommanderSearch Read(ReadOnlySpan<byte> body)
    {
        var reader = new CInputBuffer(body);
        return new CommanderSearch
        {
            Country = reader.ReadInt64(), MinLevel = reader.ReadInt64(), MaxLevel = reader.ReadInt64(), Named = ReadNames(ref reader),
            Grade = reader.ReadInt64(), Type = reader.ReadInt64(), MosType = reader.ReadInt64(), Page = reader.ReadInt64(), Order = reader.ReadInt64(),
        };
    }

    public override byte[] ToBytes() => Bytes([Country, MinLevel, MaxLevel, .. NamesInBody, Grade, Type, MosType, Page, Order]);
}
