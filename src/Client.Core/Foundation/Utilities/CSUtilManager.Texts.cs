namespace Larkon.Client;

/// <summary>Cuts texts at a separator. A text without the separator stays as it is.</summary>
public static partial class CSUtilManager
{
    /// <summary>The part after the last separator.</summary>
    public static string LastNextSTR(string text, string mark) =>
        text.LastIndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[(at + mark.Length)..] : text;

    /// <summary>The part before the last separator.</summary>
    public static string LastPrevSTR(string text, string mark) => text.LastIndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[..at] : text;

    /// <summary>The part after the first separator.</summary>
    public static string FirstNextSTR(string text, string mark) =>
        text.IndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[(at + mark.Length)..] : text;

    /// <summary>The part before the first separator.</summary>
    public static string FirstPrevSTR(string text, string mark) => text.IndexOf(mark, StringComparison.Ordinal) is >= 0 and var at ? text[..at] : text;

    /// <summary>Removes all parts between two marks, including the marks. A part without an end mark stays.</summary>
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
