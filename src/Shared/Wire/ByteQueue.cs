/*
 * Keeps the held bytes between two indexes of one array, so that removing them at the front copies
 * nothing.
 */
namespace Larkon.Shared;

/// <summary>A growing buffer: bytes are added at the end and removed at the front.</summary>
sealed class ByteQueue
{
    byte[] bytes = new byte[4096];
    int start;
    int end;

    public int Count => end - start;

    /// <summary>
    /// A view of the array itself: a later Add may move or overwrite these bytes.
    /// </summary>
    public ReadOnlySpan<byte> Span => bytes.AsSpan(start, Count);

    public ReadOnlyMemory<byte> Memory => bytes.AsMemory(start, Count);

    public void Add(ReadOnlySpan<byte> added)
    {
        if (bytes.Length - end < added.Length)
            MakeRoom(added.Length);
        added.CopyTo(bytes.AsSpan(end));
        end += added.Length;
    }

    public void Skip(int count)
    {
        start += count;
        if (start == end)
            Clear();
    }

    public void Clear() => start = end = 0;

    void MakeRoom(int length)
    {
        var held = Count;
        // With 4096 bytes, 1000 held and 3000 added, moving to the front is enough; with 2000
        // held, the array doubles.
        var target = bytes.Length - held >= length ? bytes : new byte[Math.Max(bytes.Length * 2, held + length)];
        // CopyTo handles overlapping ranges, so the target may be the same array.
        Span.CopyTo(target);
        (bytes, start, end) = (target, 0, held);
    }
}
