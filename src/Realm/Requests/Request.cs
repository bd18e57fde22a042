using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A request as it arrived. Its numbers come from wherever its kind of packet carries them.</summary>
readonly ref struct Request(int command, ReadOnlySpan<long> numbers, ReadOnlySpan<byte> body)
{
    readonly ReadOnlySpan<long> numbers = numbers;
    readonly bool isSerialized;

    /// <summary>A serialized request, whose numbers are written one after another in its body.</summary>
    public Request(int command, ReadOnlySpan<byte> body) : this(command, [], body) => isSerialized = true;

    public int Command { get; } = command;

    public ReadOnlySpan<byte> Body { get; } = body;

    public string Text => Encoding.Unicode.GetString(Body);

    /// <summary>The first numbers, or none when fewer came.</summary>
    public long[]? Numbers(int count)
    {
        if (!isSerialized)
            return count <= numbers.Length ? numbers[..count].ToArray() : null;
        var reader = new CInputBuffer(Body);
        var read = new long[count];
        foreach (ref var number in read.AsSpan())
            number = reader.ReadVarint64();
        return read;
    }
}
