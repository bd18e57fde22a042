namespace Larkon.Client;

/// <summary>The name of a thing on a map, as a widget. It keeps below the thing, and goes with it.</summary>
public sealed class CSS7_1 : Behaviour
{
    /// <summary>In units of the world, for things that the pointer doesn't feel.</summary>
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

    /// <summary>Thing and view have moved by now.</summary>
    protected override void OnLateFrame()
    {
        if (bearer.Exists())
            Update_Position(bearer);
        else
            Owner.Destroy();
    }
}
