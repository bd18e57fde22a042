using System.Text.RegularExpressions;

namespace Larkon.Client;

/// <summary>Reads texts in which line breaks are written as "\n".</summary>
public static class EscapedText
{
    /// <summary>Replaces the escape codes. A text with a wrong code stays as it is.</summary>
    public static string Read(string text)
    {
        try
        {
            return Regex.Unescape(text);
        }
        catch (RegexParseException)
        {
            return text;
        }
    }
}
