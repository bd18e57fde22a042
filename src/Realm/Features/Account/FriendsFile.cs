using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>
/// The file with the accounts that can log in from other machines. Each line has a name and a password, which the realm replaces with a hash. The file can be
/// changed at any time, even with an editor that still shows the passwords.
/// </summary>
/// <param name="rounds">The number of rounds for each hash. More rounds make it slower to calculate.</param>
sealed class FriendsFile(string path, int rounds)
{
    /// <summary>The longest name and password that fit into the fields of the login.</summary>
    const int MaxChars = 40;

    /// <summary>The text that the last check has found, if it was a new one.</summary>
    string? seen;

    /// <summary>The text that was read last, and the same text with hashes in place of the passwords.</summary>
    string read = "", hashed = "";

    /// <summary>The encoding of the file, which is kept when the hashes are written.</summary>
    Encoding encoding = Encoding.Latin1;

    Dictionary<string, string> hashes = [];

    /// <summary>Reads the file for the first time.</summary>
    /// <returns>The hash for each name. Upper and lower case don't matter in names.</returns>
    /// <exception cref="InvalidDataException">A line has no name or no password.</exception>
    public IReadOnlyDictionary<string, string> Read() => Read(Text());

    /// <summary>Reads the file if it has changed. It has to be called again and again, as each call does one step.</summary>
    /// <returns>The same as <see cref="Read()"/>; null if there is nothing new.</returns>
    /// <inheritdoc cref="Read()"/>
    public IReadOnlyDictionary<string, string>? Look()
    {
        var text = Text();
        if (text == read)
        {
            WriteHashes();
            return null;
        }
        // An editor may still be writing, so the text is used only when the next call finds the same.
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
            var (name, password) = Split(line) ?? throw Wrong($"a name and a password belong there, with a blank between them, and each in up to {MaxChars} plain letters, figures and signs");
            if (password == FirstDay.Password)
                throw Wrong("everybody knows this password");
            if (PasswordHash.IsCutOff(password, rounds))
                throw Wrong("the end of the hash is missing, so write a password there");
            if (!given.TryAdd(name, (password, index)))
                throw Wrong($"{name} is there twice");

            InvalidDataException Wrong(string why) => new($"{path}, line {index + 1}: {why}.");
        }
        // Hashing is slow, so it begins only after all lines were checked.
        hashes = given.ToDictionary(one => one.Key, one => HashOf(one.Key, one.Value.Password), given.Comparer);
        foreach (var (name, (password, index)) in given)
        {
            var at = lines[index].LastIndexOf(password, StringComparison.Ordinal);
            lines[index] = lines[index][..at] + hashes[name] + lines[index][(at + password.Length)..];
        }
        hashed = string.Join('\n', lines);
        return hashes;
    }

    /// <summary>A password that hasn't changed keeps its hash, because a new hash would count as a new password.</summary>
    string HashOf(string name, string password) =>
        PasswordHash.IsOne(password) ? password
        : hashes.TryGetValue(name, out var known) && PasswordHash.Matches(known, password) ? known
        : PasswordHash.Create(password, rounds);

    /// <summary>A colon or a comma after the name is no part of it.</summary>
    static (string Name, string Password)? Split(string line) =>
        line.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is [var first, var password]
        && first.TrimEnd(':', ',') is { Length: > 0 and <= MaxChars } name
        && (password.Length <= MaxChars || PasswordHash.IsOne(password)) && (name + password).All(sign => sign is >= ' ' and <= '~')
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
        // An editor may be writing the file.
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        // Latin 1 keeps each byte of a comment as it is, whatever the encoding is.
        using var reader = new StreamReader(file, Encoding.Latin1, detectEncodingFromByteOrderMarks: true);
        var text = reader.ReadToEnd();
        encoding = reader.CurrentEncoding;
        return text;
    }
}
