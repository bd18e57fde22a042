using Larkon.Realm;

namespace Larkon.Client.Tests;

/// <summary>For tests of a realm that saves its state in a file.</summary>
public abstract class KeptRealm : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("larkon-").FullName;

    protected string StateFile => Path.Combine(folder, "realm.db");

    /// <summary>All rows of the file. They can also be read while a realm is using it.</summary>
    private protected IEnumerable<Written> Rows => RowFile.Read(StateFile).Rows;

    protected string Kept => string.Join('\n', Rows);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
