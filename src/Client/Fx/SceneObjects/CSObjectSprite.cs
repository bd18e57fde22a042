using System.Numerics;

namespace Larkon.Client;

/// <summary>An object on the map with a sprite. It reacts to the pointer and can move.</summary>
public sealed class CSObjectSprite : Behaviour
{
    /// <summary>The part of the picture that reacts to the pointer. Its edges are only shadow and air.</summary>
    static readonly Vector2 Solid = new(0.76f, 0.84f);

    Tween? movement;

    public SpriteObjectType SPType { get; set; }

    /// <summary>The id of what the object stands for, such as a building or an account.</summary>
    public long Par1 { get; set; }

    public long Par2 { get; set; }

    /// <summary>The animation while nothing happens.</summary>
    public string Rest
    {
        get;
        set
        {
            field = value;
            ComeToRest();
        }
    } = "Stand";

    /// <summary>The animation while the pointer is on the object. Not every sprite has one.</summary>
    public string Hover { get; set; } = "Hover";

    /// <summary>Raised with true when the pointer enters the object, and with false when it leaves.</summary>
    public event Action<bool>? Lit;

    public Sprite? Sprite => Owner.Get<Sprite>();

    public bool IsOnItsWay => movement is { IsRunning: true };

    /// <returns>Whether the sprite has this animation.</returns>
    public bool PlayAnim(string name) => Sprite?.Play(name) == true;

    /// <summary>Plays an animation once, even an endless one, and then continues the default one. Does nothing if it is playing already.</summary>
    public void PlayAnimOnce(string name)
    {
        if (Sprite is not { } sprite || sprite.Current?.Name == name || sprite.Find(name) is not { } animation)
            return;
        (animation.Loops, animation.End) = (1, AnimationEnd.Default);
        sprite.Play(name);
    }

    /// <summary>Plays an animation again and again, until another one is played.</summary>
    public void PlayAnimOnAndOn(string name)
    {
        if (Sprite is not { } sprite || sprite.Find(name) is not { } animation || (sprite.Current == animation && animation.Loops == 0))
            return;
        animation.Loops = 0;
        sprite.Play(name);
    }

    /// <summary>Plays an animation after some seconds, unless the object is moving then.</summary>
    public void PlayAnimDelay(string name, double delay)
    {
        StopRoutines(nameof(PlayAnimDelay));
        Run(Later(), nameof(PlayAnimDelay));

        IEnumerable<Wait> Later()
        {
            yield return Wait.Seconds(delay);
            if (!IsOnItsWay)
                PlayAnim(name);
        }
    }

    /// <summary>Highlights the object under the pointer, or ends that. Troops have no animation for this, and keep theirs.</summary>
    public void Light(bool isOn)
    {
        if (Sprite?.Find(Hover) != null)
            PlayAnim(isOn ? Hover : Rest);
        Lit?.Invoke(isOn);
    }

    /// <summary>Moves the object straight to a place and turns it that way. Other animations during the movement don't stop it.</summary>
    public void MoveToTagert(string startAnim, Vector3 target, double seconds)
    {
        movement?.Cancel();
        if (Sprite is not { } sprite)
            return;
        sprite.IsMirrored = target.X > Owner.WorldPosition.X;
        sprite.DefaultAnimation = startAnim;
        if (sprite.Current?.Name != startAnim)
            PlayAnim(startAnim);
        movement = Owner.MoveTo(target, seconds, "linear", ended: ComeToRest);
    }

    void ComeToRest()
    {
        Sprite?.DefaultAnimation = Rest;
        PlayAnim(Rest);
    }

    /// <summary>Ends a movement. The object stays where it is.</summary>
    public void StopMove()
    {
        if (!IsOnItsWay)
            return;
        movement!.Cancel();
        ComeToRest();
    }

    /// <summary>Makes the object react to the pointer.</summary>
    /// <param name="meant">The object that gets the events, if this one is only its mark; otherwise null.</param>
    public void Set_CharacterObjectEventHandler(CSObjectSprite? meant = null)
    {
        if (Sprite is not { } sprite)
            return;
        var collider = Owner.Add(new BoxCollider { Centre = sprite.Centre, Size = sprite.Size * Solid });
        collider.Pointer += (_, e) => CSCharacterEventResponse.Hear(meant ?? this, e);
    }
}
