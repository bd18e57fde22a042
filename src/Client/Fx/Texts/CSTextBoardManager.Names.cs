using System.Globalization;
using System.Text;

namespace Larkon.Client;

/// <summary>Whether a name that a player typed can be used, before it is sent anywhere.</summary>
public sealed partial class CSTextBoardManager
{
    (Rune First, Rune Last)[]? letters;

    /// <summary>Whether the game can write every character. Only the Korean editions ask.</summary>
    public bool IsCharNonCompelete(string text) =>
        !GlobalConfig.Instance.IsKoreaServer
        || (text.Length > 0 && text.EnumerateRunes().All(rune => Letters.Any(range => range.First <= rune && rune <= range.Last)));

    /// <summary>Whether a text is there and has one blank at most.</summary>
    public static bool CheckSpaceString(string? text) => !string.IsNullOrEmpty(text) && text.Count(letter => letter == ' ') <= 1;

    /// <summary>Whether a name can be used: one word without anything banned, in characters that the game can write.</summary>
    /// <param name="maxBlanks">How many blanks it may have between its words.</param>
    public bool IsCheckUseingkOfString(string name, int maxBlanks = 0) =>
        name.Split(' ') is var words && words.Length <= maxBlanks + 1 && words.All(IsCharNonCompelete) && !CSBanString.Instance.IsContainingBanName(name);

    /// <summary>The characters of names, as ranges of their numbers: "AC00-D7A3", one a line, with a word on what they are.</summary>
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
