using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Larkon.Client;

/// <summary>
/// Reads what another client has sent. It begins with who says it, and may have links to commanders and items; nothing else in it
/// is obeyed, whatever it looks like.
/// </summary>
static partial class ChatMarkup
{
    /// <summary>How a line begins: with the account that a click on the name leads to.</summary>
    public static string Sign(long account, string? name) => $"{{AID {account}}}[{name}]";

    /// <summary>The name with which a line begins.</summary>
    public static string SignerOf(string sent) => Signature().Match(sent).Groups[2].Value;

    /// <param name="colour">The markup that leads back to the colour of the words, behind names and links.</param>
    /// <param name="behindName">What parts the name from the words.</param>
    public static string Read(string sent, string colour, string behindName = "")
    {
        sent = string.Concat(sent.Select(letter => char.IsControl(letter) ? ' ' : letter));
        var shown = new StringBuilder(sent.Length + 32);
        var at = 0;
        if (Signature().Match(sent) is { Success: true } signature)
        {
            shown.Append(CultureInfo.InvariantCulture, $"{signature.Groups[1]}{TypedText.Quote(signature.Groups[2].Value)}{colour}{behindName}");
            at = signature.Length;
        }
        for (var link = Link().Match(sent, at); link.Success; link = link.NextMatch())
        {
            shown.Append(TypedText.Quote(sent[at..link.Index]));
            shown.Append(CultureInfo.InvariantCulture, $"{link.Groups[1]}{TypedText.Quote(link.Groups[2].Value)}{colour}{link.Groups[3]}");
            at = link.Index + link.Length;
        }
        return shown.Append(TypedText.Quote(sent[at..])).ToString();
    }

    [GeneratedRegex(@"^(\{AID \d+\})\[([^\]]*)\]")]
    private static partial Regex Signature();

    /// <summary>A link, its name, and the colour that the sender's channel had behind it.</summary>
    [GeneratedRegex(@"(\{(?:ITM|CMD) \d+ \d+\}) ?(\[[^\]{}]*\])( *)(?:\{C [0-9A-Fa-f]{8}\})?")]
    private static partial Regex Link();
}
