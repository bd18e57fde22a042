using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Larkon.Realm;

/// <summary>Passwords are saved as slow, salted hashes in the form "rounds.salt.hash".</summary>
static partial class PasswordHash
{
    const int SaltSize = 16;
    const int HashSize = 32;

    static readonly byte[] TraceKey = RandomNumberGenerator.GetBytes(HashSize);

    public static string Create(string password, int rounds)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        return string.Create(
            CultureInfo.InvariantCulture, $"{rounds}.{Convert.ToHexString(salt)}.{Convert.ToHexString(Hash(password, salt, rounds))}");
    }

    /// <summary>A hash that no password matches. Checking it takes as long as any other, so that the time doesn't tell which accounts exist.</summary>
    public static string OfNobody(int rounds) =>
        string.Create(CultureInfo.InvariantCulture, $"{rounds}.{new string('0', SaltSize * 2)}.{new string('0', HashSize * 2)}");

    public static bool Matches(string hash, string password)
    {
        var parts = hash.Split('.');
        var rounds = int.Parse(parts[0], CultureInfo.InvariantCulture);
        return CryptographicOperations.FixedTimeEquals(
            Hash(password, Convert.FromHexString(parts[1]), rounds), Convert.FromHexString(parts[2]));
    }

    /// <summary>Whether a text is a hash in the form "rounds.salt.hash", and no plain password.</summary>
    public static bool IsOne(string text) => Written().IsMatch(text);

    /// <summary>Whether a text is only the beginning of a hash, as an editor leaves it on a full disk.</summary>
    public static bool IsCutOff(string text, int rounds)
    {
        var beginning = string.Create(CultureInfo.InvariantCulture, $"{rounds}.");
        return !IsOne(text) && (text.StartsWith(beginning, StringComparison.Ordinal) || beginning.StartsWith(text, StringComparison.Ordinal));
    }

    /// <summary>
    /// One byte of a fast hash, to recognise quickly that a password is probably the same as last time. It doesn't reveal the password, because one in
    /// 256 others has the same byte, and the key changes when the realm starts.
    /// </summary>
    public static byte TraceOf(string password) => HMACSHA256.HashData(TraceKey, Encoding.UTF8.GetBytes(password))[0];

    static byte[] Hash(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA512, HashSize);

    [GeneratedRegex(@"^[1-9][0-9]{0,7}\.[0-9A-F]{32}\.[0-9A-F]{64}\z")]
    private static partial Regex Written();
}
