namespace Larkon.Shared;

/// <summary>Writes small files. A full disk, a crash or a reader never finds half of one: the old file stays until the new one is whole.</summary>
public static class WholeFile
{
    /// <summary>Writes a new file beside the old one, which then takes its place and keeps its rights. A link stays a link.</summary>
    /// <param name="isWanted">Asked at the last moment whether the old file may go.</param>
    /// <returns>Whether the new file is there.</returns>
    /// <exception cref="IOException">The disk is full, or the folder can't be written.</exception>
    /// <exception cref="UnauthorizedAccessException">This program may not write there.</exception>
    public static bool Write(string path, ReadOnlySpan<byte> content, Func<bool>? isWanted = null)
    {
        var old = new FileInfo(path);
        if (old.LinkTarget is not null)
            old = (FileInfo)old.ResolveLinkTarget(returnFinalTarget: true)!;
        // Two programs may write the same file.
        var draft = $"{old.FullName}.{Environment.ProcessId}";
        try
        {
            // Until the new file has the old one's rights, only this user can read it.
            var access = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
                access.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var stream = new FileStream(draft, access))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            if (!OperatingSystem.IsWindows() && old.Exists)
                File.SetUnixFileMode(draft, old.UnixFileMode);
            if (isWanted?.Invoke() == false)
                return false;
            File.Move(draft, old.FullName, overwrite: true);
            return true;
        }
        finally
        {
            File.Delete(draft);
        }
    }
}
