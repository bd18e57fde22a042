using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The accounts that whoever runs the realm gives to others. They stand in a file of his, one in a line: a name, and a password, in whose place the
/// realm writes its hash at once. The file alone decides: a new password there replaces the old one, and without its line an account is closed.
/// </summary>
sealed class Friends(World world)
{
    /// <summary>So much fits into the fields in which clients type it.</summary>
    const int Longest = 40;

    string known = "";

    /// <summary>Reads the file again if it has changed, so that nobody has to end the realm for a new friend.</summary>
    public void Renew()
    {
        try
        {
            Read();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            world.ReportOnce($"Everybody's password stays as it was: {failure.Message}");
        }
    }

    /// <exception cref="InvalidDataException">Somebody has no name or no password there.</exception>
    public void Read()
    {
        if (world.Options.Friends is not { } file || File.ReadAllText(file) is var text && text == known)
            return;
        var lines = text.Split('\n');
        var given = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (index, line) in lines.Index())
        {
            if (line.AsSpan().Trim() is [] or ['#', ..])
                continue;
            var (name, password) = Split(line) ?? throw Wrong("a name and a password belong there, with a blank between them and in plain letters, figures and signs");
            if (password == FirstDay.Password)
                throw Wrong("everybody knows this password");
            var hash = PasswordHash.IsOne(password) ? password : PasswordHash.Create(password, world.Options.PasswordRounds);
            if (!given.TryAdd(name, hash))
                throw Wrong($"{name} is there twice");
            var at = line.LastIndexOf(password, StringComparison.Ordinal);
            lines[index] = line[..at] + hash + line[(at + password.Length)..];

            InvalidDataException Wrong(string why) => new($"{file}, line {index + 1}: {why}.");
        }
        Give(given);
        known = Write(file, text, string.Join('\n', lines));
    }

    static (string Name, string Password)? Split(string line) =>
        line.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is [var name, var password]
        && name.Length <= Longest && (password.Length <= Longest || PasswordHash.IsOne(password)) && (name + password).All(sign => sign is >= ' ' and <= '~')
            ? (name, password) : null;

    void Give(Dictionary<string, string> given)
    {
        foreach (var name in given.Keys.Where(name => world.State.AccountsNamed(name.ToUpperInvariant()).Count == 0).ToList())
            world.State.Accounts.Add(new Account { Id = world.State.NextId(), Name = name });
        foreach (var account in world.State.Accounts.Values)
            account.Given = given.GetValueOrDefault(account.Name);
        world.Options.Follow($"From other machines can come: {string.Join(", ", given.Keys)}.");
    }

    /// <returns>What stands in the file now.</returns>
    string Write(string file, string before, string text)
    {
        if (text == before)
            return text;
        try
        {
            File.WriteAllText(file, text);
            return text;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            world.Report($"The passwords in {file} can still be read there, for it can't be written: {failure.Message}");
            return before;
        }
    }
}

sealed partial class Account
{
    /// <summary>The hash of the password that its owner has been given. Without one an account can only be entered from the realm's own machine.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public string? Given
    {
        get;
        set
        {
            if (field != value)
                (AuthCode, Trace) = (0, null);
            field = value;
        }
    }
}

sealed partial class World
{
    public Friends Friends => field ??= new(this);
}
