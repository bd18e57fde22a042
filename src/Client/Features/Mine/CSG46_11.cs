using System.Numerics;

namespace Larkon.Client;

/// <summary>The name beside a shaft (where it leads) or the horn stone.</summary>
public sealed class CSG46_11 : Behaviour
{
    const float Below = 12;

    Vector3 _position;

    public void Set_Name(string text) => Owner.Get<Label>()?.Text = text;

    public void SetPosition(float x, float y, float z) => _position = new(x, y, z);

    /// <summary>Follows the camera, which has already moved in this frame.</summary>
    protected override void OnLateFrame() => Owner.LocalPosition = CSCameraManager.Instance.GetWorldToScreenPosition(_position with { Y = _position.Y - Below });
}
