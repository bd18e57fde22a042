namespace Larkon.Client;

/// <summary>A widget with the name of an object on the map. It stays below the object, and disappears with it.</summary>
public sealed class CSS7_1 : Behaviour
{
    /// <summary>The distance from the object's middle if it has no collider, in world units.</summary>
    const float BelowMiddle = 10;

    SceneObject? bearer;

    public void Set_Name(string text, Color colour, SceneObject worldObject)
    {
        bearer = worldObject;
        if (Owner.Get<Label>() is { } label)
            (label.Text, label.Color, label.Markup) = (text, colour, Markup.None);
        Update_Position(worldObject);
    }

    public void Update_Position(SceneObject worldObject)
    {
        var (place, below) = (worldObject.WorldPosition, worldObject.Get<BoxCollider>()?.Size.Y / 2 ?? BelowMiddle);
        Owner.LocalPosition = CSCameraManager.Instance.GetWorldToScreenPosition(place with { Y = place.Y - below });
    }

    /// <summary>Called after the object and the camera have moved.</summary>
    protected override void OnLateFrame()
    {
        if (bearer.Exists())
            Update_Position(bearer);
        else
            Owner.Destroy();
    }
}
