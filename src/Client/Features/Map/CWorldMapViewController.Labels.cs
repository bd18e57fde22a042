using System.Numerics;

namespace Larkon.Client;

/// <summary>The names that stand below the things on a map.</summary>
public sealed partial class CWorldMapViewController
{
    const float LetterSize = 12 * CSCameraManager.WorldUnit;
    const float BelowPicture = 3 * CSCameraManager.WorldUnit;

    /// <summary>In front of everything that stands around.</summary>
    const float InFront = -5;

    static readonly Vector2 Margin = new(30, 3);

    /// <summary>Writes a name below a thing, and its level in gold.</summary>
    /// <param name="isOnHover">Whether it is seen only while the pointer rests on the thing.</param>
    public static void MakeObjectName(CSObjectSprite thing, string name, long level, bool isOnHover = false)
    {
        // A name that a player has typed does not colour itself.
        if (MakeName(thing, $"{name.Replace('<', ' ')}  <color=#ffc85aff>{level}</color>") is not { } label)
            return;
        label.ActiveSelf = !isOnHover;
        if (isOnHover)
            thing.Lit += isOn => label.ActiveSelf = isOn;
    }

    /// <summary>Writes the name of a position below those who hold it.</summary>
    public static void MakeScenarioObjectName(CSObjectSprite thing, string name) => MakeName(thing, name);

    static SceneObject? MakeName(CSObjectSprite thing, string text)
    {
        if (thing.Sprite is not { } sprite)
            return null;
        var ground = Game.Current.Templates.Skin.Find("Caption")!;
        var label = new SceneObject("Name", thing.Owner) { LocalPosition = new Vector3(0, sprite.Centre.Y - sprite.Size.Y / 2 - BelowPicture, InFront) };
        label.Add(new Caption
        {
            Text = text,
            Size = LetterSize,
            Markup = Markup.Tags,
            Color = ground.Normal.TextColor,
            Ground = ground.Normal.Background,
            GroundBorder = ground.Border,
            GroundMargin = Margin,
        });
        return label;
    }
}
