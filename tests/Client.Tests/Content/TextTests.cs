/*
 * Checks the shipped texts in three ways: their words and markup, their words on phones, and their
 * size within the controls of the windows. Texts are filled through the shared StringManager, so
 * each test first sets its Source: LongestValues where the filled text matters, the real tables
 * for phones. Fit does the measuring for the texts of controls and of messages.
 */
using System.Text.RegularExpressions;
using Larkon.Engine;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Checks that every text can be shown, fits into its control, and uses the words of this game.</summary>
public partial class TextTests
{
    // Texts can be this much too wide or high, because nobody sees the difference.
    const float Slack = 2;

    // Least distance between the text and the edge of a button, on both sides.
    const float Frame = 8;

    [Fact]
    public void Every_text_speaks_the_language_of_the_templates_and_of_this_world()
    {
        using var shipped = new ShippedGame();
        StringManager.Instance.Source = new LongestValues(shipped.Parser);
        var never = ShippedGame.Lines("tools/texts/never.tsv").Select(cells => (Words: new Regex(cells[0]), Why: cells[1])).ToList();
        foreach (var (table, column, _) in ShippedGame.Columns.Where(column => column.Kind == "text"))
        {
            foreach (var row in shipped.Parser.Tables.Rows(table))
            {
                // Texts that begin with ^ are patterns for the letters that players can use.
                if (row.Text(column) is not { } text || text.StartsWith('^'))
                    continue;
                shipped.Place = $"{table} {row.Key}, '{text}'";
                foreach (Match value in Value().Matches(text))
                {
                    // Each placeholder is filled on its own, because an empty result would not be
                    // noticed within a whole sentence. Those with FUN[ are exempt.
                    if (!value.Value.Contains("FUN[") && LongestValues.Fill(value.Value).Length == 0)
                        shipped.Fault($"{value.Value} stands for nothing");
                }
                // The layout takes out the markup that it understands, so a bracket or @ that is
                // still in a run would be seen by the player. The font size doesn't matter here.
                var layout = TextLayout.Of(LongestValues.Fill(text), new TextFormat(12) { Markup = Markup.Braces | Markup.Tags });
                if (layout.Runs.Any(run => run.Text.AsSpan().ContainsAny("{}<>@")))
                    shipped.Fault("a sign of the markup is left over");
                foreach (var (words, why) in never)
                {
                    if (words.Match(Tag().Replace(Value().Replace(text, "x"), "")) is { Success: true } found)
                        shipped.Fault($"'{found.Value}': {why}");
                }
            }
        }
    }

    /// <summary>On phones, texts about actions with a mouse are replaced.</summary>
    [Fact]
    public void Nobody_tells_a_finger_to_click_right()
    {
        long[] neverOnPhones = [3900205, 4646007, 5202951, 5202952, 5202954];
        using var shipped = new ShippedGame();
        GlobalConfig.Instance.IsTestTolmiUI = true;
        StringManager.Instance.Source = shipped.Parser;
        foreach (var row in shipped.Parser.Tables.Rows("String"))
        {
            // The text comes from StringManager and not from the row, so that the switch to phones
            // above has its effect.
            if (StringManager.Instance.GetString_KR(row.ID) is { } text && MouseWork().IsMatch(text) && !neverOnPhones.Contains(row.ID))
                shipped.Fault($"{row.ID} '{text}' needs other words in StringPhone");
        }
    }

    [Fact]
    public void Every_text_fits_into_its_place()
    {
        using var shipped = new ShippedGame();
        StringManager.Instance.Source = new LongestValues(shipped.Parser);
        // The message label of each window by the window's path. The first loop fills this, and
        // the second one needs it to measure messages in the window that shows them.
        var messageLabels = new Dictionary<string, PnxLabel>();
        foreach (var path in shipped.Windows)
        {
            shipped.Place = path;
            foreach (var control in shipped.Game.Templates.TryBuild(path)?.AllBelow<PnxControl>() ?? [])
            {
                shipped.Place = $"{path}, {control.Name}";
                if (control is PnxLabel label && control.Name.EndsWith("_LBL_Message"))
                    messageLabels[path] = label;
                Fit(shipped, control, control.Text);
                // The table of control texts can hold another text for the same control, which has
                // to fit as well. It isn't measured if a method is found for the control's name.
                if (control is not PnxDrawTexture && ControlMethods.Find(Service.Onxxx, control.Name) is null)
                    Fit(shipped, control, StringManager.Instance.GetOriginStringFromUITable(control.Name));
            }
        }
        foreach (var row in shipped.Parser.Tables.Rows("MsgSystem").Where(row => row.Text("MSGS_PREFAB") != "-"))
        {
            shipped.Place = row.Key;
            // A window without a message label is fine as long as its template exists.
            if (messageLabels.GetValueOrDefault(row.Text("MSGS_PREFAB")!) is { } label)
                Fit(shipped, label, StringManager.Instance.GetString_KR(row.Text("MSGS_STRING")));
            else if (!shipped.Game.Assets.Has(AssetKind.Template, row.Text("MSGS_PREFAB")!))
                shipped.Fault($"{row.Text("MSGS_PREFAB")} is no window");
        }
    }

    static void Fit(ShippedGame shipped, PnxControl control, string? text)
    {
        // Invisible texts are only shown as tips, the text of a picture is its path, and scrolling labels have enough room.
        if (string.IsNullOrEmpty(text) || control is PnxDrawTexture or PnxLabel { IsRichTextScroll: true } || control.Style.Normal.TextColor.A == 0)
            return;
        var style = control.Style;
        var frame = control is PnxButtonBase && style.Normal.Background != null ? 2 * Frame : 0;
        // A button with a background, 100 wide and without padding, leaves 100 - 16 = 84 for its
        // text. The height gets a quarter of the font size on top: 24 with font size 20 allows 29.
        var (width, height) = (control.Rect.Width - style.Padding.Across - frame, control.Rect.Height + style.FontSize / 4f);
        var shown = LongestValues.Fill(text);
        var needed = TextLayout.Of(shown, new TextFormat(style.FontSize)
        {
            Bold = style.Bold, LineHeight = style.LineHeight, Wrap = style.Wrap ? width : 0, Markup = Markup.Braces | Markup.Tags,
        }).Size;
        // Too much height is a fault for every control that gets here. Too much width is none for
        // a label that shrinks its content; for others, a width of 84 allows 86.
        if (needed.Y > height || needed.X > width + Slack && control is not PnxLabel { ShrinkContent: true })
            shipped.Fault($"'{shown}' takes {needed.X:0} x {needed.Y:0}, there are {width:0} x {height:0}");
    }

    [GeneratedRegex(@"\bclick|\bmouse\b|\bCtrl\b", RegexOptions.IgnoreCase)]
    private static partial Regex MouseWork();

    [GeneratedRegex("@[^@]*@")]
    private static partial Regex Value();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
