using System.Globalization;

namespace Larkon.Client;

/// <summary>A text field of one line, also for numbers within limits.</summary>
public class PnxTextField : PnxTextInput
{
    public PnxTextField() => MaxLenght = 25;

    protected override string TypeName => "TextField";

    /// <summary>Whether the field only takes whole numbers from 0 to <see cref="MaxValue"/>.</summary>
    public bool IsIntField
    {
        get => Editor.Takes != null;
        set => Editor.Takes = value ? char.IsAsciiDigit : null;
    }

    public int MaxValue { get; set; } = 1_000_000;

    /// <summary>The smallest number. It is only applied when the player has finished typing, as the first digits may be a smaller one.</summary>
    public int MinValue { get; set; }

    /// <summary>Whether the field only takes letters, as defined in the tables.</summary>
    public bool IsOnlyAlpabet { get; set; }

    protected override string Allowed(string typed)
    {
        if (IsOnlyAlpabet)
            return string.Concat(typed.EnumerateRunes().Where(letter => CSBanString.Instance.IsVaildCharNameStrAlphabet(letter.ToString())));
        if (!IsIntField || typed.Length == 0)
            return typed;
        if (!long.TryParse(typed, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            && !long.TryParse(string.Concat(typed.Where(char.IsAsciiDigit)), out number))
            return Text == typed ? "" : Text;
        // Leading zeros stay until the player has finished: he may be about to change the first digit.
        return number <= MaxValue && typed.All(char.IsAsciiDigit) ? typed : Math.Max(0, Math.Min(number, MaxValue)).ToString(CultureInfo.InvariantCulture);
    }

    protected override string Finished(string typed) => !IsIntField || (typed.Length == 0 && MinValue <= 0)
        ? typed
        : Math.Max(MinValue, long.TryParse(typed, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0)
            .ToString(CultureInfo.InvariantCulture);
}

/// <summary>A text field that shows dots in place of its text, which can't be copied.</summary>
public class PnxPasswordField : PnxTextInput
{
    string dots = "";

    public PnxPasswordField()
    {
        MaxLenght = 25;
        Editor.IsSecret = true;
    }

    protected override string TypeName => "PasswordField";

    protected override string Shown => dots.Length == Text.Length ? dots : dots = new string('\u2022', Text.Length);
}

/// <summary>A text field of several lines.</summary>
public class PnxTextArea : PnxTextInput
{
    public PnxTextArea()
    {
        MaxLenght = 80;
        Editor.IsMultiLine = true;
    }

    protected override string TypeName => "TextArea";

    protected override bool IsWrapped => true;

    /// <summary>Whether Enter begins a new line. Otherwise it submits the text, as in other fields.</summary>
    public bool IsNextLine { get => Editor.IsMultiLine; set => Editor.IsMultiLine = value; }

    protected override TextFormat FormatFor(float width, Markup markup) => base.FormatFor(width, markup) with { Wrap = width };
}
