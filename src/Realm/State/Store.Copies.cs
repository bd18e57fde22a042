namespace Larkon.Realm;

// Finds the state with which the realm begins: its file or, if that is damaged, the copy or what is left of the file.
sealed partial class Store
{
    /// <summary>The message for players who log in if the state was damaged; null if it was sound.</summary>
    public string? Setback { get; set; }

    /// <summary>
    /// Opens the files with which the realm can go on, the best first. If the caller can't use one, it sets <see cref="RowFile.Flaw"/> and takes the next.
    /// A damaged file and its copy stay where they are until a sound file replaces them.
    /// </summary>
    /// <exception cref="IOException">There is a file, but it can't be read.</exception>
    public IEnumerable<RowFile> Open()
    {
        var copyPath = CopyOf(home);
        file = Read(path);
        if (file is null || file.Length == 0 && !File.Exists(copyPath))
        {
            if (File.Exists(copyPath))
                report($"There is no {path}. The realm begins anew. The last copy of the old one is kept as {MoveAside(copyPath, "old")}.");
            yield break;
        }
        var copy = file.Flaw is not null || file.IsCutOff ? Read(copyPath) : null;
        // If the file is cut off, it may be an older copy that was made during a write and put back. It counts, but a newer copy is kept, too.
        if (file.Flaw is null && copy?.Saved > file.Saved)
        {
            copy.MoveTo(copyPath = NameAside(copyPath, "old"));
            report($"{path} ends on {file.Saved:u}, and the realm goes on from there. The last copy is of {copy.Saved:u}, and kept as {copyPath}.");
        }
        saved = new[] { file.Saved, copy?.Saved }.Max() ?? default;
        var isWhole = file.Flaw is null;
        if (isWhole)
            yield return file;
        report($"{path} is damaged. {file.Flaw}");
        copy ??= Read(copyPath);
        // The part of the file before the damage may be newer than the copy.
        foreach (var one in new[] { isWhole ? null : file, copy }.Where(one => one?.Saved is not null).OrderByDescending(one => one!.Saved))
        {
            Setback = one == copy ? "SYS_Realm_CopyTaken" : "SYS_Realm_PartMissing";
            report($"The realm goes on {(one == copy ? "from its copy of" : "as it was on")} {one!.Saved:u}. If you have a newer copy, end the realm and put it in the place of {path}.");
            yield return one;
            report($"That is damaged, too. {one.Flaw}");
        }
        Setback = "SYS_Realm_BegunAnew";
        report($"{(copy is null ? "There is no copy" : $"The copy is damaged, too, and kept as {MoveAside(copyPath, "damaged")}")}. The realm begins anew. "
            + $"To go on with what can be read of a damaged file, add a last line \"=\" to it, and put it in the place of {path}.");
    }

    /// <summary>The path of the copy that is made once a day, and used if the file is damaged.</summary>
    public static string CopyOf(string path) => path + ".copy";

    static RowFile? Read(string path)
    {
        try
        {
            File.Delete(path + Unfinished);
            return File.Exists(path) ? RowFile.Read(path) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"{path} may not be read: {failure.Message}", failure);
        }
    }

    public static string MoveAside(string place, string why)
    {
        var aside = NameAside(place, why);
        File.Move(place, aside);
        return aside;
    }

    public static string NameAside(string file, string why) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.{why}-{number}").First(name => !File.Exists(name));
}
