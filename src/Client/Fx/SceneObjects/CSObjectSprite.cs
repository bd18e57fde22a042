using System.Numerics;

namespace Larkon.Client;

/// <summary>Makes a sprite a thing of the map: it knows what it stands for, and the pointer finds it.</summary>
public sealed class CSObjectSprite : Behaviour
{
    /// <summary>How much of the picture can be touched: its edges are shadows and air.</summary>
    static readonly Vector2 Solid = new(0.76f, 0.84f);

    public SpriteObjectType SPType { get; set; }

    /// <summary>What the thing stands for: a building, an account.</summary>
    public long Par1 { get; set; }

    public long Par2 { get; set; }

    /// <summary>The animation that the thing plays while nothing happens.</summary>
    public string Rest
    {
        get;
        set
        {
            field = value;
            PlayAnim(value);
        }
    } = "Stand";

    /// <summary>The pointer has come to the thing, or left it.</summary>
    public event Action<bool>? Lit;

    public Sprite? Sprite => Owner.Get<Sprite>();

    /// <returns>Whether the sprite has this animation.</returns>
    public bool PlayAnim(string name) => Sprite?.Play(name) == true;

    /// <summary>Lights the thing up under the pointer, or lets it go dark again. Troops have no such picture, and go on with what they do.</summary>
    public void Light(bool isOn)
    {
        if (Sprite?.Find("Hover") != null)
            PlayAnim(isOn ? "Hover" : Rest);
        Lit?.Invoke(isOn);
    }

    protected override void OnCreated()
    {
        if (Sprite is not { } sprite)
            return;
        var collider = Owner.Add(new BoxCollider { Centre = sprite.Centre, Size = sprite.Size * Solid });
        collider.Pointer += (_, e) => CSCharacterEventResponse.Hear(this, e);
    }
}
