/*
 * Writes both texts first, then sizes the background from the labels' heights and stacks the
 * labels down from its top edge.
 */
namespace Larkon.Client;

/// <summary>A tooltip with a heading and a text. Its background is as high as they need.</summary>
public sealed class WidgetTip : Behaviour
{
    const float Gap = 4;

    public Widget? Ground { get; set; }

    public Label? Heading { get; set; }

    public Label? Text { get; set; }

    public void Write((string Heading, string Text) told)
    {
        if (Ground is null || Heading is null || Text is null)
            return;
        (Heading.Text, Text.Text) = told;
        var padding = Ground.Style.Padding;
        var height = padding.Top + Heading.Height + Gap + Text.Height + padding.Bottom;
        Ground.Size = Ground.Size with { Y = height };
        // Y runs upwards from the middle: with paddings of 6 and labels 20 and 40 high, the height
        // is 76 and the labels' tops are at 32 and 8.
        PutUnder(height / 2 - padding.Top, Heading);
        PutUnder(height / 2 - padding.Top - Heading.Height - Gap, Text);
    }

    /// <summary>
    /// Half the label's height leads from its top edge to its centre.
    /// </summary>
    static void PutUnder(float top, Label label) => label.Owner.LocalPosition = label.Owner.LocalPosition with { Y = top - label.Height / 2 };
}
