using System.Numerics;

namespace Larkon.Client;

/// <summary>The names below the objects on a map.</summary>
public sealed partial class CWorldMapViewController
{
    const float LetterSize = 12 * CSCameraManager.WorldUnit;
    const float LineHeight = 20 * CSCameraManager.WorldUnit;
    const float BelowPicture = 3 * CSCameraManager.WorldUnit;

    /// <summary>In front of all other objects.</summary>
    const float InFront = -5;

    static readonly Vector2 Margin = new(30, 3);

    /// <summary>Shows a name below an object, with its level in gold if it has one.</summary>
    /// <param name="colour">Null for the usual colour.</param>
    /// <param name="isOnHover">Whether it is only visible while the pointer is on the object.</param>
    /// <param name="line">The number of lines above it.</param>
    public static void MakeObjectName(CSObjectSprite thing, string name, long level = 0, bool isOnHover = false, Color? colour = null, int line = 0)
    {
        if (thing.Sprite is not { } sprite)
            return;
        var ground = Game.Current.Templates.Skin.Find("Caption")!;
        var height = sprite.Centre.Y - sprite.Size.Y / 2 - BelowPicture - line * LineHeight;
        var label = new SceneObject("Name", thing.Owner) { LocalPosition = new Vector3(0, height, InFront) };
        var caption = label.Add(new Caption
        {
            // Without "<" a name that a player has typed can't contain colours.
            Text = name.Replace('<', ' ') + (level > 0 ? $"  <color=#ffc85aff>{level}</color>" : ""),
            Size = LetterSize,
            Bold = colour != null,
            Markup = Markup.Tags,
            Color = colour ?? ground.Normal.TextColor,
            Ground = ground.Normal.Background,
            GroundBorder = ground.Border,
            GroundMargin = Margin,
        });
        label.LocalScale = Vector3.One / thing.Owner.WorldScale;
        label.ActiveSelf = !isOnHover;
        if (isOnHover)
            thing.Lit += isOn => label.ActiveSelf = isOn;
        else if (thing.Owner.Get<BoxCollider>() is IPointerTarget picture)
            label.Add(new BoxCollider { Size = caption.Extent }).Pointer += (_, e) => picture.OnPointer(e); // a click on the name works like one on the picture
    }

    /// <summary>Shows a name below an object with a widget, in front of everything on the map. Each name has one widget.</summary>
    public static void MakeObjectName_Wdg(CSObjectSprite thing, string name, Color colour)
    {
        const string tag = "s7_1";
        var made = CS2DAssetManager.Instance.GetClone(tag, name) ?? CS2DAssetManager.Instance.OpenClone(tag, name);
        made?.Get<CSS7_1>()?.Set_Name(name, colour, thing.Owner);
    }
}
