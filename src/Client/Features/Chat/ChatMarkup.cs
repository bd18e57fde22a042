using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Larkon.Client;

/// <summary>
/// Converts texts of other clients to markup for labels. They begin with the speaker, and can contain links to commanders and items. All other markup in them
/// is shown as plain text.
/// </summary>
static partial class ChatMarkup
{
    /// <summary>The beginning of a line: the speaker's account, which a click on the name uses, and his name.</summary>
    public static string Sign(long account, string? name) => $"{{AID {account}}}[{name}]";

    /// <summary>The name of the speaker; empty if the line doesn't begin with one.</summary>
    public static string SignerOf(string sent) => Signature().Match(sent).Groups[2].Value;

    /// <param name="colour">The markup that sets the colour of the text again after a name or a link.</param>
    /// <param name="behindName">The text between the speaker's name and his words.</param>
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

    /// <summary>A link, its name, and the colour that the sender's client has added after it.</summary>
    [GeneratedRegex(@"(\{(?:ITM|CMD) \d+ \d+\}) ?(\[[^\]{}]*\])( *)(?:\{C [0-9A-Fa-f]{8}\})?")]
    private static partial Regex Link();
}
