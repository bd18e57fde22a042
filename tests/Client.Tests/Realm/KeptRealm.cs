using Larkon.Realm;

namespace Larkon.Client.Tests;

/// <summary>A realm that keeps its state in a file of its own, which tests can look into.</summary>
public abstract class KeptRealm : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("larkon-").FullName;

    protected string StateFile => Path.Combine(folder, "realm.db");

    /// <summary>All rows that are in the file, also while a realm has it.</summary>
    private protected IEnumerable<Written> Rows => RowFile.Read(StateFile).Rows;

    protected string Kept => string.Join('\n', Rows);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
