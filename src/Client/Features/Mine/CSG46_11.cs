using System.Numerics;

namespace Larkon.Client;

/// <summary>Where a shaft of the mine leads, or what else stands there.</summary>
public sealed class CSG46_11 : Behaviour
{
    const float Below = 12;

    Vector3 _position;

    public void Set_Name(string text) => Owner.Get<Label>()?.Text = text;

    public void SetPosition(float x, float y, float z) => _position = new(x, y, z);

    /// <summary>The view has moved by now.</summary>
    protected override void OnLateFrame() => Owner.LocalPosition = CSCameraManager.Instance.GetWorldToScreenPosition(_position with { Y = _position.Y - Below });
}
