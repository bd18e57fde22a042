/*
 * Checks the CSUtilManager helpers that cut a text at a mark or take out what stands in brackets.
 */
namespace Larkon.Client.Tests;

public class TextCuttingTests
{
    /// <summary>
    /// Without the mark, all four methods return the whole text. A mark at the very end leaves an
    /// empty text behind it.
    /// </summary>
    [Theory]
    [InlineData("a/b/c", "/", "a", "b/c", "a/b", "c")]
    [InlineData("key_ixxxi_3", "_ixxxi_", "key", "3", "key", "3")]
    [InlineData("abc/", "/", "abc", "", "abc", "")]
    [InlineData("abc", "xy", "abc", "abc", "abc", "abc")]
    public void A_text_is_cut_at_its_first_or_last_mark(string text, string mark, string beforeFirst,
        string behindFirst, string beforeLast, string behindLast) => Assert.Equal(
        (beforeFirst, behindFirst, beforeLast, behindLast),
        (CSUtilManager.FirstPrevSTR(text, mark), CSUtilManager.FirstNextSTR(text, mark), CSUtilManager.LastPrevSTR(text, mark), CSUtilManager.LastNextSTR(text, mark)));

    /// <summary>
    /// Brackets are matched by depth. Stopping at the first closing one would leave ad]e instead of
    /// ae.
    /// </summary>
    [Theory]
    [InlineData("ab[cd]ef[g]h", "abefh")]
    [InlineData("a[b[c]d]e", "ae")]
    [InlineData("a]b[c", "a]b[c")] // never closed
    public void What_stands_in_brackets_is_taken_out(string text, string left) => Assert.Equal(left, CSUtilManager.RemoveInternalSTR(text, "[", "]"));
}
