using System.Numerics;

namespace Larkon.Client;

/// <summary>Makes the main camera follow its object. While the object stands still, the player can move the view.</summary>
public sealed class TakesView : Behaviour
{
    Vector3 last = new(float.NaN);

    protected override void OnFrame()
    {
        if (Owner.WorldPosition == last)
            return;
        last = Owner.WorldPosition;
        CSCameraManager.Instance.MCam?.UpdateMainCamearaPosition(last);
    }
}
