using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The file of the accounts that can be entered from other machines, one in a line: a name and a password. The realm writes a hash in place of each
/// password. Its owner may change the file at any time, also with an editor that still shows the passwords.
/// </summary>
/// <param name="rounds">How slow the hashes are.</param>
sealed class FriendsFile(string path, int rounds)
{
    /// <summary>The longest name and password that fit into the fields of the login.</summary>
    const int Longest = 40;

    /// <summary>The text at the last look that has found a change.</summary>
    string? seen;

    /// <summary>The text that was read last, and the same text with hashes only.</summary>
    string read = "", hashed = "";

    /// <summary>How the file is written.</summary>
    Encoding encoding = Encoding.Latin1;

    Dictionary<string, string> hashes = [];

    /// <summary>Reads the file for the first time.</summary>
    /// <returns>The hash for each name. Names can be written in capitals or not.</returns>
    /// <exception cref="InvalidDataException">A line has no name or no password.</exception>
    public IReadOnlyDictionary<string, string> Read() => Read(Text());

    /// <summary>Reads the file if it has changed. Call it again and again: each call does one step.</summary>
    /// <returns>The same as <see cref="Read()"/>; null when there is nothing new.</returns>
    /// <inheritdoc cref="Read()"/>
    public IReadOnlyDictionary<string, string>? Look()
    {
        var text = Text();
        if (text == read)
        {
            WriteHashes();
            return null;
        }
        // An editor may not have written all of it yet, so it counts when the next look finds the same.
        var isWhole = text == seen;
        seen = text;
        return isWhole ? Read(text) : null;
    }

    Dictionary<string, string> Read(string text)
    {
        read = hashed = text;
        if (text.Length == 0 && hashes.Count > 1)
            throw new InvalidDataException($"{path} is empty, as an editor leaves it on a full disk. Write # there to close all accounts.");
        var lines = text.Split('\n');
        var given = new Dictionary<string, (string Password, int Line)>(StringComparer.OrdinalIgnoreCase);
        foreach (var (index, line) in lines.Index())
        {
            if (line.AsSpan().Trim() is [] or ['#', ..])
                continue;
            var (name, password) = Split(line) ?? throw Wrong("a name and a password belong there, with a blank between them and in plain letters, figures and signs");
            if (password == FirstDay.Password)
                throw Wrong("everybody knows this password");
            if (!given.TryAdd(name, (password, index)))
                throw Wrong($"{name} is there twice");

            InvalidDataException Wrong(string why) => new($"{path}, line {index + 1}: {why}.");
        }
        // Hashing is slow, so it begins when all lines are right.
        hashes = given.ToDictionary(one => one.Key, one => HashOf(one.Key, one.Value.Password), given.Comparer);
        foreach (var (name, (password, index)) in given)
        {
            var at = lines[index].LastIndexOf(password, StringComparison.Ordinal);
            lines[index] = lines[index][..at] + hashes[name] + lines[index][(at + password.Length)..];
        }
        hashed = string.Join('\n', lines);
        return hashes;
    }

    /// <summary>A password that was there before keeps its hash, so that nothing changes for its owner.</summary>
    string HashOf(string name, string password) =>
        PasswordHash.IsOne(password) ? password
        : hashes.TryGetValue(name, out var known) && PasswordHash.Matches(known, password) ? known
        : PasswordHash.Create(password, rounds);

    static (string Name, string Password)? Split(string line) =>
        line.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is [var name, var password]
        && name.Length <= Longest && (password.Length <= Longest || PasswordHash.IsOne(password)) && (name + password).All(sign => sign is >= ' ' and <= '~')
            ? (name, password) : null;

    void WriteHashes()
    {
        if (hashed == read)
            return;
        try
        {
            if (WholeFile.Write(path, [.. encoding.Preamble, .. encoding.GetBytes(hashed)], isWanted: () => Text() == read))
                read = hashed;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"The passwords in {path} can still be read there, for it can't be written: {failure.Message}", failure);
        }
    }

    string Text()
    {
        // An editor may write the file at the same time.
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        // Latin 1 keeps each byte of a comment as it is, whatever its encoding.
        using var reader = new StreamReader(file, Encoding.Latin1, detectEncodingFromByteOrderMarks: true);
        var text = reader.ReadToEnd();
        encoding = reader.CurrentEncoding;
        return text;
    }
}
