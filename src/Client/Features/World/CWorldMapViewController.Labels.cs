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

    /// <summary>Shows a name below an object, with its level in gold if it has one. While the name is unknown, nothing is shown.</summary>
    /// <param name="colour">Null for the usual colour.</param>
    /// <param name="isOnHover">Whether it is only visible while the pointer is on the object.</param>
    /// <param name="line">The number of lines above it.</param>
    /// <param name="isAmongTroops">Whether troops walk in front of the object. They get the clicks on its picture.</param>
    public static void MakeObjectName(
        CSObjectSprite thing, string name, long level = 0, bool isOnHover = false, Color? colour = null, int line = 0, bool isAmongTroops = false)
    {
        if (thing.Sprite is not { } sprite || name.Length == 0)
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
        else if (thing.Owner.Get<BoxCollider>() is { } picture)
        {
            // A click on the name works like one on the picture. The area reaches up to the middle of the picture, because the transparent edge
            // of another picture may cover the lower half.
            var (bottom, top) = (-caption.Extent.Y / 2, isAmongTroops ? caption.Extent.Y / 2 : (picture.Centre.Y - height) * thing.Owner.WorldScale.Y);
            label.Add(new BoxCollider { Centre = new(0, (bottom + top) / 2), Size = caption.Extent with { Y = top - bottom } }).Pointer +=
                (_, e) => ((IPointerTarget)picture).OnPointer(e);
        }
    }

    /// <summary>Shows a name below an object with a widget, in front of everything on the map. Each name has one widget.</summary>
    public static void MakeObjectName_Wdg(CSObjectSprite thing, string name, Color colour)
    {
        const string tag = "s7_1";
        var made = CS2DAssetManager.Instance.GetClone(tag, name) ?? CS2DAssetManager.Instance.OpenClone(tag, name);
        made?.Get<CSS7_1>()?.Set_Name(name, colour, thing.Owner);
    }
}
