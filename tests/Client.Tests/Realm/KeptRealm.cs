using Larkon.Realm;

namespace Larkon.Client.Tests;

/// <summary>A realm that keeps its state in a file of its own, which tests can look into.</summary>
public abstract class KeptRealm : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("larkon-").FullName;

    protected string StateFile => Path.Combine(folder, "realm.db");

    /// <summary>All rows that are in the file.</summary>
    protected string Kept
    {
        get
        {
            using var store = new Store(StateFile, _ => { });
            return string.Join('\n', store.Load());
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Looks into the file while a realm has it.</summary>
    protected object? Read(string question)
    {
        using var copy = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={StateFile};Mode=ReadOnly;Pooling=False");
        copy.Open();
        using var command = copy.CreateCommand();
        command.CommandText = question;
        return command.ExecuteScalar();
    }
}
