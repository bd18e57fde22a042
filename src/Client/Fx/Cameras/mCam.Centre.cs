using System.Numerics;

namespace Larkon.Client;

/// <summary>The main camera's own place, from which it shows the middle of a scene.</summary>
public sealed partial class mCam
{
    static readonly Vector3 Centre = new(0, 0, -10);

    public void SetMainCamPosCenter()
    {
        Owner.CancelTweens();
        Owner.WorldPosition = Centre;
    }
}
