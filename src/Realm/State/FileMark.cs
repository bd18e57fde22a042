using System.Buffers.Binary;
using Microsoft.Win32.SafeHandles;

namespace Larkon.Realm;

/// <summary>
/// Tells whether the file at a path is still the one that the realm writes. Whoever moves it away or puts an old copy there asks nobody, and the
/// database would write on into what it had opened. So the file bears a mark, which changes whenever something has gone into it: no copy has the same
/// mark and another content.
/// </summary>
/// <param name="isNew">Whether the realm has yet to write it, so that any that comes before is somebody else's.</param>
sealed class FileMark(string path, bool isNew = false)
{
    /// <summary>Where the database keeps what it calls the user's version.</summary>
    const int Place = 60;

    // One handle for as long as the database is open: closing another one would take its locks away.
    SafeFileHandle? file;
    int last, next;

    public bool IsInPlace =>
        last == 0 ? !isNew || !File.Exists(path)
        : file is null ? File.Exists(path) && IsMarkedAtPath()
        : IsAtPath(file) && IsMarked(file);

    public void Open() => file = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);

    public void Close()
    {
        file?.Dispose();
        file = null;
    }

    /// <summary>The mark that the file is about to get. Until then it has the one from before.</summary>
    public int Renew()
    {
        last = Read(file!);
        return next = Random.Shared.Next(1, int.MaxValue);
    }

    /// <summary>It has it now, unless somebody was reading meanwhile.</summary>
    public void Settle()
    {
        if (Read(file!) == next)
            last = next;
    }

    bool IsMarked(SafeFileHandle file) => Read(file) is var mark && (mark == last || mark == next);

    bool IsMarkedAtPath()
    {
        using var now = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        return IsMarked(now);
    }

    /// <summary>Windows lets nobody move an open file. Elsewhere another one tells other things of itself.</summary>
    bool IsAtPath(SafeFileHandle file) =>
        OperatingSystem.IsWindows()
        || new FileInfo(path) is { Exists: true } there && there.Length == RandomAccess.GetLength(file) && there.LastWriteTimeUtc == File.GetLastWriteTimeUtc(file);

    static int Read(SafeFileHandle file)
    {
        Span<byte> mark = stackalloc byte[sizeof(int)];
        return RandomAccess.Read(file, mark, Place) == mark.Length ? BinaryPrimitives.ReadInt32BigEndian(mark) : 0;
    }
}
