namespace Larkon.Client;

/// <summary>Moves the four teachers together during a lesson, and back to their places afterwards.</summary>
public sealed class ActionStrengthenCmdMove : GatherMove
{
    protected override IEnumerable<string> Names => Enumerable.Range(1, 4).Select(place => $"5361_GRP_CmdSlot{place}");

    protected override float End => Places.Count > 1 ? Places[1].Home + Places[1].Group.Size.X / 2 : 0;

    /// <param name="depthIndex">The number of the teacher who passes in front of the others, from 1 on.</param>
    public void StartGroupMove(long depthIndex)
    {
        Gather();
        if (depthIndex >= 1 && depthIndex <= Places.Count)
            Places[(int)depthIndex - 1].Group.DrawOrderInWindow = GUIDepth.Top;
    }

    public void EndGropuMove()
    {
        Spread(0);
        foreach (var (group, _) in Places)
            group.DrawOrderInWindow = GUIDepth.Middle;
    }
}
