namespace Larkon.Client;

/// <summary>Moves the text of its label to the left, again and again. After each pass it pauses, and shows another hint about feuds.</summary>
public sealed class KXPnxLabelscrolling : Behaviour
{
    const double PauseSeconds = 10;

    Routine? running;

    /// <summary>The pass ends when the end of the text has reached this x position.</summary>
    public float MinX { get; set; }

    protected override void OnEnabled() => running = Run(Scroll(Owner.Get<PnxLabel>()!));

    protected override void OnDisabled() => running?.Stop();

    IEnumerable<Wait> Scroll(PnxLabel label)
    {
        while (true)
        {
            for (var x = label.Size.X; x > MinX - label.Size.X;)
            {
                yield return Wait.Frame;
                label.ForceSetXPosition(--x);
            }
            label.Text = CSNoticeManager.Instance.GetString_ChaosNotice() ?? "";
            yield return Wait.Seconds(PauseSeconds);
        }
    }
}
