/*
 * Checks how text with markup is laid out into runs, lines, links and caret places, and which
 * fonts supply its letters. Nearly all tests call TextLayout.Of with a TextFormat and look at the
 * result; no game is needed. Expected widths have some slack where they depend on the fonts of the
 * machine.
 */
using System.Numerics;

namespace Larkon.Engine.Tests;

public class TextTests
{
    /// <summary>
    /// Joins the runs with "|" and adds the colour to those that have one of their own, so a single
    /// string shows both where the text was split and how it is coloured.
    /// </summary>
    static string Shown(string text, Markup markup) => string.Join("|", TextLayout.Of(text, new TextFormat(12) { Markup = markup }).Runs
        .Select(run => run.Color is { } color ? $"{run.Text}:{color}" : run.Text));

    /// <summary>
    /// Broken markup is treated in two ways: {C F} has the form of a tag and vanishes without
    /// effect, while &lt;color=what&gt; and [World] stay visible as text. A doubled brace stands
    /// for one, and an inner size tag keeps the colour around it.
    /// </summary>
    [Theory]
    [InlineData("{C FF0000}red{C ?}plain", "red:ff0000ff|plain")]
    [InlineData("{C F}x", "x")]
    [InlineData("a{{b", "a{b")]
    [InlineData("a{b", "a{b")]
    [InlineData("one{N}two", "one|two")]
    [InlineData("<color=#00ff0080>a<size=20>b</size></color>c", "a:00ff0080|b:00ff0080|c")]
    [InlineData("1 < 2 <color=what>x", "1 < 2 <color=what>x")]
    [InlineData("[A0A0A0FF]grey[-] [World] hi", "grey:a0a0a0ff| [World] hi")]
    public void Markup_changes_the_look_and_broken_markup_is_shown(string text, string shown) => Assert.Equal(shown, Shown(text, Markup.All));

    [Fact]
    public void Players_texts_have_no_markup() => Assert.Equal("{C FF0000}<b>[-]", Shown("{C FF0000}<b>[-]", Markup.None));

    [Fact]
    public void A_sign_has_large_heavy_letters_and_small_ones_at_its_foot()
    {
        var runs = TextLayout.Of("{FB Sign 20}Lamps{F Sign 12} by {VA B}night{VA ?}, {FBI Sign}oil", new TextFormat(12) { Markup = Markup.Braces }).Runs;
        Assert.Equal(["Lamps", " by ", "night", ", ", "oil"], runs.Select(run => run.Text));
        // The last tag names no size, and "oil" comes out at 12, which is both the size in force
        // and that of the format.
        Assert.Equal([20, 12, 12, 12, 12], runs.Select(run => run.Size));
        Assert.Equal([true, false, false, false, true], runs.Select(run => run.Face == Fonts.System.Main(bold: true)));
        // Baselines grow downwards, so "night" stands lower than the large letters until {VA ?}
        // ends it.
        Assert.Equal([false, false, true, false, false], runs.Select(run => run.Baseline > runs[0].Baseline));
    }

    [Fact]
    public void Lines_break_at_blanks_and_long_words_break_inside()
    {
        var text = "Heavy foot hold a gate against twice their number";
        var layout = TextLayout.Of(text, new TextFormat(12) { Wrap = 120 });
        Assert.True(layout.Lines.Count is >= 3 and <= 4);
        // A line may pass the wrap width of 120 by a little, since the blank at which it breaks
        // still belongs to it. That is also why each next line starts right after a blank and the
        // lengths add up to the whole text.
        Assert.All(layout.Lines, line => Assert.True(line.Width <= 124));
        Assert.All(layout.Lines.Skip(1), line => Assert.Equal(' ', text[line.Start - 1]));
        Assert.Equal(text.Length, layout.Lines.Sum(line => line.Length));
        // Fifty letters without a blank have no place to break, so they must be split within the
        // word.
        Assert.True(TextLayout.Of(new string('m', 50), new TextFormat(12) { Wrap = 120 }).Lines.Count >= 5);
    }

    [Fact]
    public void The_caret_finds_back_to_its_character()
    {
        var layout = TextLayout.Of("first line\nsecond \U0001F600 line", new TextFormat(14) { Align = 0, Width = 300 });
        // 10 is the end of the first line and 11 the start of the second. The emoji covers 18 and
        // 19, so 19 would lie inside a character and is not asked for; 25 is the end of the text.
        // The small offset moves the point from the caret's edge into its line.
        foreach (var index in new[] { 0, 5, 10, 11, 17, 18, 20, 25 })
            Assert.Equal(index, layout.IndexAt(layout.CaretAt(index) + new Vector2(0.1f, 3)));
    }

    [Fact]
    public void Links_can_be_found_under_the_pointer()
    {
        var layout = TextLayout.Of("{AID 7}Arden: who wants {ITM 12 34}[Reed spear]{C ?}?", new TextFormat(12) { Markup = Markup.Braces });
        // The 7 of the AID tag is carried on to the item link after it, and a number that a tag
        // does not give is 0. The square brackets are plain text here because Braces is the only
        // markup switched on.
        Assert.Equal([new TextLink("AID", 7, 7, 0), new TextLink("ITM", 7, 12, 34)], layout.Links.Select(link => link.Link));
        Assert.Equal(34, layout.LinkAt(layout.Links[1].Rect.Centre)!.Origin);
    }

    [Fact]
    public void The_game_writes_on_a_machine_without_fonts_and_its_figures_have_one_width()
    {
        // An empty list stands for a machine without fonts, so the letters must come from what the
        // engine has itself. Equal widths keep a changing number from shifting.
        var fonts = new Fonts([]);
        Assert.All([false, true], bold =>
        {
            var face = fonts.For('a', bold);
            Assert.True(face.Has('a') && face.Has('ß'));
            Assert.All("0123456789", figure => Assert.Equal(face.Advance('0'), face.Advance(figure), 0.002));
        });
        Assert.True(fonts.Main(true).Advance('m') > fonts.Main(false).Advance('m'));
    }

    [Fact]
    public void Hangul_comes_from_another_font_and_has_its_own_width()
    {
        // Depends on the fonts installed, so the test is skipped, not failed, where none has the
        // letter.
        Assert.SkipUnless(Fonts.System.Has('등'), "no font of this machine has Hangul");
        var layout = TextLayout.Of("lamp 등불", new TextFormat(12));
        Assert.Equal(2, layout.Runs.Count);
        // Two Hangul letters at size 12 must add more than 15, so they cannot have the width of
        // narrow Latin letters.
        Assert.True(layout.Size.X > TextLayout.WidthOf("lamp ", 12) + 15);
    }
}
