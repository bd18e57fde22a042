namespace Larkon.Client;

/// <summary>Cuts texts at a mark that stands in them. A text without it stays whole.</summary>
public static partial class CSUtilManager
{
    /// <summary>What stands behind the last mark.</summary>
    public static string LastNextSTR(string text, string mark) =>
        text.LastIndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[(at + mark.Length)..] : text;

    /// <summary>What stands before the last mark.</summary>
    public static string LastPrevSTR(string text, string mark) => text.LastIndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[..at] : text;

    /// <summary>What stands behind the first mark.</summary>
    public static string FirstNextSTR(string text, string mark) =>
        text.IndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[(at + mark.Length)..] : text;

    /// <summary>What stands before the first mark.</summary>
    public static string FirstPrevSTR(string text, string mark) => text.IndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[..at] : text;

    /// <summary>The text without what stands between two marks, and without them. One that is never closed stays.</summary>
    public static string RemoveInternalSTR(string text, string open, string close)
    {
        for (var end = text.Length; end > 0 && text.LastIndexOf(open, end - 1, StringComparison.Ordinal) is >= 0 and var start; end = start)
        {
            if (text.IndexOf(close, start + open.Length, StringComparison.Ordinal) is >= 0 and var last)
                text = text.Remove(start, last + close.Length - start);
        }
        return text;
    }
}
