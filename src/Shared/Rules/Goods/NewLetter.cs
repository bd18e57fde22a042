using System.Collections.Immutable;
using System.Text;

namespace Larkon.Shared;

/// <summary>The kinds of enclosures in a letter.</summary>
public enum Enclosure { Silver = 1, Vouchers, Person, Thing }

/// <summary>A new letter, as the client sends it to the server.</summary>
/// <param name="To">The receiver's name, or <see cref="ToWholeGuild"/>.</param>
public sealed record NewLetter(string To, string Title, string Text)
{
    /// <summary>The highest number of commanders in a letter, and also of items.</summary>
    public const int MostOfAKind = 3;

    /// <summary>Stands for all members of the sender's guild. No player can have this name.</summary>
    public const string ToWholeGuild = "qall";

    const int LongestName = 32;

    /// <summary>The format has unused numbers before and after the money.</summary>
    const int NumbersBefore = 1, NumbersBehind = 3;

    public long Silver { get; init; }

    public long Vouchers { get; init; }

    public ImmutableArray<long> People { get; init; } = [];

    public ImmutableArray<long> Things { get; init; } = [];

    public bool HasEnclosures => Silver != 0 || Vouchers != 0 || People.Length > 0 || Things.Length > 0;

    /// <summary>The postage in silver. It rises with each letter of the day.</summary>
    /// <param name="written">The number of letters that were sent today.</param>
    public static long Postage(long written) => 50 + 200 * Math.Max(written, 0);

    /// <summary>Converts the letter to bytes. Texts that are too long are cut, but not within a character.</summary>
    public byte[] Write()
    {
        byte[][] words =
        [
            Encoded(To, LongestName), Encoded(Title, GameConstants.MAX_Mail_Title_Char), Encoded(Text, GameConstants.MAX_Mail_Contents_Char),
        ];
        long[] numbers =
        [
            .. new long[NumbersBefore], Silver, Vouchers, .. new long[NumbersBehind], .. Places(People), .. Places(Things), .. words.Select(one => (long)one.Length),
        ];
        return [.. numbers.SelectMany(BitConverter.GetBytes), .. words.SelectMany(one => one)];
    }

    /// <exception cref="PacketException">The letter has an invalid format.</exception>
    public static NewLetter Read(ReadOnlySpan<byte> letter)
    {
        var reader = new CInputBuffer(letter);
        reader.Take(NumbersBefore * sizeof(long));
        var (silver, vouchers) = (reader.ReadInt64(), reader.ReadInt64());
        reader.Take(NumbersBehind * sizeof(long));
        var (people, things) = (ReadPlaces(ref reader), ReadPlaces(ref reader));
        var (name, title, text) = (reader.ReadInt64(), reader.ReadInt64(), reader.ReadInt64());
        return new NewLetter(
            Decoded(ref reader, name, LongestName), Decoded(ref reader, title, GameConstants.MAX_Mail_Title_Char),
            Decoded(ref reader, text, GameConstants.MAX_Mail_Contents_Char))
        {
            Silver = silver, Vouchers = vouchers, People = people, Things = things,
        };
    }

    static byte[] Encoded(string words, int most)
    {
        if (words.Length > most)
            words = words[..(char.IsHighSurrogate(words[most - 1]) ? most - 1 : most)];
        return Encoding.Unicode.GetBytes(words);
    }

    static string Decoded(ref CInputBuffer reader, long length, int most) => length >= 0 && length <= most * sizeof(char)
        ? reader.ReadFixedLenString((int)length)
        : throw new PacketException($"Words of {length} bytes do not fit into a letter.");

    static long[] Places(ImmutableArray<long> ids) => [.. ids.Take(MostOfAKind), .. new long[Math.Max(0, MostOfAKind - ids.Length)]];

    static ImmutableArray<long> ReadPlaces(ref CInputBuffer reader)
    {
        long[] places = [reader.ReadInt64(), reader.ReadInt64(), reader.ReadInt64()];
        return [.. places.Where(id => id > 0)];
    }
}
