using System.Globalization;
using System.Text;

namespace Larkon.Client;

/// <summary>Checks whether a name typed by the player can be used, before it is sent.</summary>
public sealed partial class CSTextBoardManager
{
    (Rune First, Rune Last)[]? letters;

    /// <summary>Whether the font has all characters of a text. Only the Korean editions check this.</summary>
    public bool IsCharNonCompelete(string text) =>
        !GlobalConfig.Instance.IsKoreaServer
        || (text.Length > 0 && text.EnumerateRunes().All(rune => Letters.Any(range => range.First <= rune && rune <= range.Last)));

    /// <summary>Whether a text isn't empty and has at most one space.</summary>
    public static bool CheckSpaceString(string? text) => !string.IsNullOrEmpty(text) && text.Count(letter => letter == ' ') <= 1;

    /// <summary>Whether a name can be used: it has no banned words, and the font has all characters.</summary>
    /// <param name="maxBlanks">The number of spaces that the name may have.</param>
    public bool IsCheckUseingkOfString(string name, int maxBlanks = 0) =>
        name.Split(' ') is var words && words.Length <= maxBlanks + 1 && words.All(IsCharNonCompelete) && !CSBanString.Instance.IsContainingBanName(name);

    /// <summary>The characters allowed in names. Each line of the file has a range of codes, such as "AC00-D7A3", and a note.</summary>
    (Rune First, Rune Last)[] Letters => letters ??= [.. ReadLetters()];

    static IEnumerable<(Rune, Rune)> ReadLetters()
    {
        var path = UIPathInfo.GetGUIPath("CompulsoryTextBoard/TextBoard_Kor/CheckFont");
        foreach (var line in (Game.Current.Assets.Text(path) ?? "").Split('\n'))
        {
            if (line.Split(['-', ' ', '\r'], 3) is [var first, var last, ..]
                && int.TryParse(first, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var from)
                && int.TryParse(last, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var to))
                yield return (new Rune(from), new Rune(to));
        }
    }
}
