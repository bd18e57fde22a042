/*
 * Slides up to four groups to one shared x and later back to their own. OnStarted records each
 * group found with its x at that time, and both moves work from that list, so they do nothing
 * before it has run.
 */
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The four teachers at their table move together while they teach, and back to their places afterwards.</summary>
public sealed class ActionStrengthenCmdMove : Behaviour
{
    readonly List<(PnxGroup Group, float Home)> places = [];

    float end;

    public float DelayTime { get; set; } = 0.4f;

    public float PlayTime { get; set; } = 0.8f;

    protected override void OnStarted()
    {
        for (var place = 1; place <= 4; place++)
        {
            if (Owner.FindBelow($"5361_GRP_CmdSlot{place}")?.Get<PnxGroup>() is { } group)
                places.Add((group, group.Rect.X));
        }
        // The meeting point is the middle of the second group found: x 100 and width 60 give 130.
        end = places.Count > 1 ? places[1].Home + places[1].Group.Size.X / 2 : 0;
    }

    /// <param name="depthIndex">Who passes in front of the others, from 1 on.</param>
    public void StartGroupMove(long depthIndex)
    {
        foreach (var (index, (group, home)) in places.Index())
        {
            Move(group, home, end, "easeInSine", DelayTime);
            if (index + 1 == depthIndex)
                group.DrawOrderInWindow = GUIDepth.Top;
        }
    }

    public void EndGropuMove()
    {
        foreach (var (group, home) in places)
        {
            if (group.Rect.X != home)
                Move(group, group.Rect.X, home, "easeOutSine", 0);
            group.DrawOrderInWindow = GUIDepth.Middle;
        }
    }

    void Move(PnxGroup group, float from, float to, string ease, float delay)
    {
        // Drops the earlier tween, so that a return begun midway doesn't compete with it for the
        // group's x.
        group.Owner.CancelTweens();
        group.Owner.Tween(from, to, PlayTime, group.ForceSetXPosition, ease, delay);
    }
}
