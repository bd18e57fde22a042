/*
 * Advances the running tweens by game time, drops the finished ones and cancels those of an owner.
 */
namespace Larkon.Engine;

sealed class TweenList
{
    readonly List<Tween> tweens = [];

    public void Add(Tween tween) => tweens.Add(tween);

    public void Advance(double now)
    {
        // Tweens added while these advance wait for the next call.
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
            tweens[i].Advance(now);
        if (count > 0)
            tweens.RemoveAll(static t => !t.IsRunning);
    }

    public void CancelAll(SceneObject owner)
    {
        foreach (var tween in tweens)
        {
            if (tween.Belongs(owner))
                tween.Cancel();
        }
    }
}
