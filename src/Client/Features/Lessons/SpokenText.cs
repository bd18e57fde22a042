namespace Larkon.Client;

/// <summary>Lets the text of a label appear letter by letter. The rest of the text is transparent, so that no letter moves.</summary>
public sealed class SpokenText : Behaviour
{
    string text = "";
    string shown = "";
    float letters;

    public float LettersPerSecond { get; set; } = 55;

    public bool IsSpeaking => letters < text.Length;

    /// <summary>Shows the whole text at once.</summary>
    public void Finish()
    {
        letters = text.Length;
        Show();
    }

    protected override void OnStarted() => Listen();

    protected override void OnFrame()
    {
        Listen();
        if (!IsSpeaking)
            return;
        letters += LettersPerSecond * (float)Clock.Step;
        Show();
    }

    void Listen()
    {
        if (Owner.Get<PnxLabel>()?.Text is not { } now || now == shown)
            return;
        text = shown = now;
        // Text with markup appears at once, because it can't be cut inside a tag.
        letters = now.AsSpan().ContainsAny('{', '<') ? now.Length : 0;
        Show();
    }

    void Show()
    {
        var heard = Math.Min((int)letters, text.Length);
        if (heard > 0 && heard < text.Length && char.IsLowSurrogate(text[heard]))
            heard++;
        shown = heard == text.Length ? text : $"{text[..heard]}<color=#00000000>{text[heard..]}</color>";
        Owner.Get<PnxLabel>()?.Text = shown;
    }
}
