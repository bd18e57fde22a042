/*
 * Start places the board and sets its end time, and a single endless routine then rewrites the
 * caption about once a second.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>A countdown in large numbers in front of the main camera, in seconds.</summary>
public sealed class CSTextBoardCount : Behaviour
{
    DateTime end;
    Routine? counting;

    Caption? Text => Owner.FirstBelow<Caption>();

    public void Start(Vector3 position, DateTime until)
    {
        end = until;
        Owner.ActiveSelf = true;
        Owner.WorldPosition = position;
        Text!.Text = "-";
        // A running routine reads the new end on its next pass, so it needs no restart.
        if (counting is not { IsRunning: true })
            counting = Run(Count());
    }

    protected override void OnCreated() => CSCameraManager.Instance.Attached_MainCamera(Owner);

    IEnumerable<Wait> Count()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            // The cast cuts toward zero: -0.4 gives 0 and still shows, -1.2 gives -1 and hides the
            // board.
            var left = (long)(end - CSPlayer.Instance.CurSyncTime).TotalSeconds;
            if (left < 0)
                Owner.ActiveSelf = false;
            Text!.Text = $"{left}";
        }
    }
}
