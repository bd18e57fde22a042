namespace Larkon.Realm;

// What lies beside the realm's file: its last copy, and what was put aside because it was damaged, replaced or old.
sealed partial class Store
{
    /// <summary>A whole copy of the file, in case that one is damaged one day.</summary>
    string Copy => home + ".copy";

    public bool HasCopy => File.Exists(Copy);

    /// <summary>What an older program has kept, until it has been taken over.</summary>
    public string OldPath => System.IO.Path.ChangeExtension(path, OldStates.Extension);

    /// <summary>Keeps a damaged file under another name.</summary>
    public void PutAside(string place, string damage)
    {
        var aside = MoveAside(place, "damaged");
        WasDamaged = true;
        report($"{place} is damaged ({damage}). It is kept as {aside}.");
    }

    /// <summary>Puts the last copy in the place of a file that was put aside. False when there is none.</summary>
    public bool TakeCopy()
    {
        if (!File.Exists(Copy))
        {
            report("There is no copy of it. The realm starts again.");
            return false;
        }
        report($"The realm goes on from its copy of {File.GetLastWriteTimeUtc(Copy):u}.");
        File.Move(Copy, path);
        return true;
    }

    /// <summary>Takes out damaged rows. The file as it was is kept under another name.</summary>
    public void LeaveOut(List<Written> rows)
    {
        var aside = NameAside(path, "damaged");
        File.Copy(path, aside);
        LacksRows = true;
        report($"The file with everything in it is kept as {aside}.");
        Save(rows);
    }

    /// <summary>The copy of a realm that is gone stays, though a new one begins.</summary>
    public void PutCopyAside() => report($"There is no {path}. The realm begins anew. The last copy of the old one is kept as {MoveAside(Copy, "old")}.");

    /// <summary>The state of an older program is here now. Its file is kept under another name.</summary>
    public void PutOldAside()
    {
        if (File.Exists(OldPath))
            report($"{OldPath} has been taken over into {path}. It is kept as {MoveAside(OldPath, "old")}.");
    }

    /// <summary>Brings the rows of an old database into a file of today.</summary>
    void TakeOver()
    {
        var rows = OldDatabase.Read(path);
        var aside = NameAside(path, "old");
        File.Copy(path, aside);
        RowFile.Write(path + Unfinished, rows).MoveTo(path);
        report($"{path} is written in a new way from now on. As it was, it is kept as {aside}.");
    }

    string MoveAside(string place, string why)
    {
        if (place == path)
            file = null;
        var aside = NameAside(place, why);
        foreach (var ending in (string[])["", .. OldDatabase.Companions])
        {
            if (File.Exists(place + ending))
                File.Move(place + ending, aside + ending);
        }
        return aside;
    }

    static string NameAside(string file, string why) =>
        Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.{why}-{number}").First(name => !File.Exists(name));
}
