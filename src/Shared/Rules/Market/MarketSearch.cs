using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>What a lord looks for on the market, and how it stands in his request. 0 leaves a condition out.</summary>
public abstract record MarketSearch
{
    /// <summary>The rows whose names fit what he has typed; none at all when he has typed nothing.</summary>
    public ImmutableArray<long>? Named { get; init; }

    public long MinLevel { get; init; }

    public long MaxLevel { get; init; }

    public long Grade { get; init; }

    public long Page { get; init; }

    public long Order { get; init; }

    /// <summary>The numbers of the request in their order.</summary>
    public abstract byte[] ToBytes();

    protected static byte[] Bytes(params ReadOnlySpan<long> numbers)
    {
        var body = new byte[numbers.Length * sizeof(long)];
        var writer = new COutputBuffer(body);
        foreach (var number in numbers)
            writer.WriteInt64(number);
        return body;
    }

    /// <summary>How many names fit, and which. A name that fits nothing counts as -1.</summary>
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

/// <summary>A search for things.</summary>
public sealed record ItemSearch : MarketSearch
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

/// <summary>A search for commanders.</summary>
public sealed record CommanderSearch : MarketSearch
{
    public long Country { get; init; }

    /// <summary>The kind of troops, 1 to 3.</summary>
    public long Type { get; init; }

    /// <summary>The troops themselves.</summary>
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
