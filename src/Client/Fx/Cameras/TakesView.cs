using System.Numerics;

namespace Larkon.Client;

/// <summary>Takes the main camera along wherever its owner walks, as far as the map reaches. While he stands the player may look elsewhere.</summary>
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
