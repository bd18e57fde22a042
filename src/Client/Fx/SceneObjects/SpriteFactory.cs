using System.Numerics;

namespace Larkon.Client;

/// <summary>Creates sprites by the names used in tables and code. The table "sprites" has the picture for each name.</summary>
public sealed class SpriteFactory
{
    const string Nothing = "-";
    const string OwnCountry = "own";

    readonly CSVStream sprites = new("sprites", Game.Current.Assets.Text("Img/sprites") ?? "");

    public static SpriteFactory Instance => Singleton<SpriteFactory>.Instance;

    /// <summary>Creates a sprite at the origin, in world units; null if there is none.</summary>
    /// <param name="country">The country whose colours the sprite wears, unless the table names one; null for the player's.</param>
    public SceneObject? AllocSprite(string spritePath, long? country = null)
    {
        if (SheetOf(spritePath, country ?? CSPlayer.Instance.MyCountryID) is not { } sheet)
        {
            Unhandled.Report("sprite", spritePath);
            return null;
        }
        var scale = float.TryParse(sprites.GetStringData(spritePath, "scale"), out var own) ? own : 1;
        return SceneObject.Build(spritePath, null, built => built.Add(new Sprite { Unit = scale * CSCameraManager.WorldUnit, Sheet = sheet }));
    }

    /// <summary>The picture of a sprite. Sprites that wear a country's colours have one for each country.</summary>
    SpriteSheet? SheetOf(string spritePath, long own)
    {
        if (sprites.GetStringData(spritePath, "picture") is not { } picture)
            return null;
        var cloth = sprites.GetStringData(spritePath, "cloth") switch
        {
            null or Nothing => "",
            OwnCountry => $"-{own}",
            var one => $"-{one}",
        };
        return SpriteSheets.Instance.Find(picture + cloth) ?? SinglePicture(picture + cloth);
    }

    /// <summary>The sheet for a mark or icon: a single picture, placed by its middle.</summary>
    static SpriteSheet? SinglePicture(string picture)
    {
        if (Game.Current.Assets.Texture("Img/" + picture) is not { } texture)
            return null;
        var size = new Vector2(texture.Width, texture.Height);
        return new SpriteSheet(texture, size / 2, [new SpriteAnimation("Stand", [new Rect(Vector2.Zero, size)], 1)]);
    }
}
