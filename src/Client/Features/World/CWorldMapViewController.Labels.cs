using System.Numerics;

namespace Larkon.Client;

/// <summary>The names that stand below the things on a map.</summary>
public sealed partial class CWorldMapViewController
{
    const float LetterSize = 12 * CSCameraManager.WorldUnit;
    const float LineHeight = 20 * CSCameraManager.WorldUnit;
    const float BelowPicture = 3 * CSCameraManager.WorldUnit;

    /// <summary>In front of everything that stands around.</summary>
    const float InFront = -5;

    static readonly Vector2 Margin = new(30, 3);

    /// <summary>Writes a name below a thing, and its level, if it has one, in gold.</summary>
    /// <param name="colour">The colour of the name, if it is to tell something.</param>
    /// <param name="isOnHover">Whether it is seen only while the pointer rests on the thing.</param>
    /// <param name="line">How many lines stand above it.</param>
    /// <param name="isAmongTroops">Whether troops walk in front of the thing, who must be found before it.</param>
    public static void MakeObjectName(
        CSObjectSprite thing, string name, long level = 0, bool isOnHover = false, Color? colour = null, int line = 0, bool isAmongTroops = false)
    {
        if (thing.Sprite is not { } sprite)
            return;
        var ground = Game.Current.Templates.Skin.Find("Caption")!;
        var height = sprite.Centre.Y - sprite.Size.Y / 2 - BelowPicture - line * LineHeight;
        var label = new SceneObject("Name", thing.Owner) { LocalPosition = new Vector3(0, height, InFront) };
        var caption = label.Add(new Caption
        {
            // A name that a player has typed does not colour itself.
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
            // A name answers like its picture, and reaches up into it: the empty edge of another picture may lie over both.
            var (bottom, top) = (-caption.Extent.Y / 2, isAmongTroops ? caption.Extent.Y / 2 : (picture.Centre.Y - height) * thing.Owner.WorldScale.Y);
            label.Add(new BoxCollider { Centre = new(0, (bottom + top) / 2), Size = caption.Extent with { Y = top - bottom } }).Pointer +=
                (_, e) => ((IPointerTarget)picture).OnPointer(e);
        }
    }

    /// <summary>Writes a name below a thing by a widget, in front of whatever the map shows. There is one for each name.</summary>
    public static void MakeObjectName_Wdg(CSObjectSprite thing, string name, Color colour)
    {
        const string tag = "s7_1";
        var made = CS2DAssetManager.Instance.GetClone(tag, name) ?? CS2DAssetManager.Instance.OpenClone(tag, name);
        made?.Get<CSS7_1>()?.Set_Name(name, colour, thing.Owner);
    }
}
