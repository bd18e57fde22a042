namespace Larkon.Client;

/// <summary>The lanterns around the cards. During a merge, a light runs from one to the next. After a success, all of them shine.</summary>
public sealed class MixShineEffect : Behaviour
{
    const double StepSeconds = 0.05;
    const double FlareSeconds = 0.6;

    List<PnxDrawTexture> lanterns = [];
    Routine? show;

    /// <summary>The picture of a dark lantern.</summary>
    public Texture? NormalBG { get; set; }

    /// <summary>The picture of a lit lantern.</summary>
    public Texture? ShineBG { get; set; }

    public void StartShineEffect() => Play(GoRound());

    public void StopShineEffect() => Play([]);

    public void StartSuccessEffect() => Play(Flare());

    protected override void OnStarted() => lanterns = Owner.AllBelow<PnxDrawTexture>().FindAll(picture => picture.Image == NormalBG);

    void Play(IEnumerable<Wait> next)
    {
        show?.Stop();
        lanterns.ForEach(lantern => lantern.Image = NormalBG);
        show = Run(next);
    }

    IEnumerable<Wait> GoRound()
    {
        while (true)
        {
            foreach (var lantern in lanterns)
            {
                lantern.Image = ShineBG;
                yield return Wait.Seconds(StepSeconds);
                lantern.Image = NormalBG;
            }
        }
    }

    IEnumerable<Wait> Flare()
    {
        lanterns.ForEach(lantern => lantern.Image = ShineBG);
        yield return Wait.Seconds(FlareSeconds);
        lanterns.ForEach(lantern => lantern.Image = NormalBG);
    }
}
