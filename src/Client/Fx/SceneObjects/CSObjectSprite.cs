using System.Numerics;

namespace Larkon.Client;

/// <summary>Makes a sprite a thing of the map: it knows what it stands for, the pointer finds it, and it goes where it is sent.</summary>
public sealed class CSObjectSprite : Behaviour
{
    /// <summary>How much of the picture can be touched: its edges are shadows and air.</summary>
    static readonly Vector2 Solid = new(0.76f, 0.84f);

    Tween? way;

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
            ComeToRest();
        }
    } = "Stand";

    /// <summary>The animation that it plays under the pointer, if it has it.</summary>
    public string Hover { get; set; } = "Hover";

    /// <summary>The pointer has come to the thing, or left it.</summary>
    public event Action<bool>? Lit;

    public Sprite? Sprite => Owner.Get<Sprite>();

    public bool IsOnItsWay => way is { IsRunning: true };

    /// <returns>Whether the sprite has this animation.</returns>
    public bool PlayAnim(string name) => Sprite?.Play(name) == true;

    /// <summary>Plays an animation to its end, also one that would go on for ever, and then goes on with what it did. One that is being played is left alone.</summary>
    public void PlayAnimOnce(string name)
    {
        if (Sprite is not { } sprite || sprite.Current?.Name == name || sprite.Find(name) is not { } animation)
            return;
        (animation.Loops, animation.End) = (1, AnimationEnd.Default);
        sprite.Play(name);
    }

    /// <summary>Plays an animation again and again, until something else happens.</summary>
    public void PlayAnimOnAndOn(string name)
    {
        if (Sprite is not { } sprite || sprite.Find(name) is not { } animation || (sprite.Current == animation && animation.Loops == 0))
            return;
        animation.Loops = 0;
        sprite.Play(name);
    }

    /// <summary>A single time after a while, unless the thing is on its way then.</summary>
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

    /// <summary>Lights the thing up under the pointer, or lets it go dark again. Troops have no such picture, and go on with what they do.</summary>
    public void Light(bool isOn)
    {
        if (Sprite?.Find(Hover) != null)
            PlayAnim(isOn ? Hover : Rest);
        Lit?.Invoke(isOn);
    }

    /// <summary>Sends the thing straight to a place, where it rests. It faces the way it goes, and whatever happens to it on the way, it goes on.</summary>
    public void MoveToTagert(string startAnim, Vector3 target, double seconds)
    {
        way?.Cancel();
        if (Sprite is not { } sprite)
            return;
        sprite.IsMirrored = target.X > Owner.WorldPosition.X;
        sprite.DefaultAnimation = startAnim;
        if (sprite.Current?.Name != startAnim)
            PlayAnim(startAnim);
        way = Owner.MoveTo(target, seconds, "linear", ended: ComeToRest);
    }

    void ComeToRest()
    {
        Sprite?.DefaultAnimation = Rest;
        PlayAnim(Rest);
    }

    /// <summary>The thing goes no farther, and rests where it is.</summary>
    public void StopMove()
    {
        if (!IsOnItsWay)
            return;
        way!.Cancel();
        ComeToRest();
    }

    /// <summary>Lets the pointer find the picture.</summary>
    /// <param name="meant">What a touch means, when the picture is only the sign of another thing.</param>
    public void Set_CharacterObjectEventHandler(CSObjectSprite? meant = null)
    {
        if (Sprite is not { } sprite)
            return;
        var collider = Owner.Add(new BoxCollider { Centre = sprite.Centre, Size = sprite.Size * Solid });
        collider.Pointer += (_, e) => CSCharacterEventResponse.Hear(meant ?? this, e);
    }
}
