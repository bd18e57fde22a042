using System.Text.RegularExpressions;

namespace Larkon.Client;

/// <summary>Texts of the tables that write their line breaks as "\n".</summary>
public static class EscapedText
{
    /// <summary>The text with its real line breaks; one with a backslash too many stays as it is.</summary>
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
