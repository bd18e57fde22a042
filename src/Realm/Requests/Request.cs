using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>A request from a client. Where its numbers are depends on the kind of packet.</summary>
readonly ref struct Request(int command, ReadOnlySpan<long> numbers, ReadOnlySpan<byte> body)
{
    readonly ReadOnlySpan<long> numbers = numbers;
    readonly bool isSerialized;

    /// <summary>A serialized request, which has its numbers in the body.</summary>
    public Request(int command, ReadOnlySpan<byte> body) : this(command, [], body) => isSerialized = true;

    public int Command { get; } = command;

    public ReadOnlySpan<byte> Body { get; } = body;

    public string Text => Encoding.Unicode.GetString(Body);

    /// <summary>The first numbers of the request; null if it has fewer.</summary>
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
