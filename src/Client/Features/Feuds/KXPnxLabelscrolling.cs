namespace Larkon.Client;

/// <summary>
/// Lets the text of its label run to the left again and again. After each pass it rests, and comes back with another piece of advice for the feud.
/// </summary>
public sealed class KXPnxLabelscrolling : Behaviour
{
    const double Rest = 10;

    Routine? running;

    /// <summary>How far to the left the end of the text goes.</summary>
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
            yield return Wait.Seconds(Rest);
        }
    }
}
