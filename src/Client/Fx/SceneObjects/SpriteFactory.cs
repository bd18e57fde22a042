using System.Numerics;

namespace Larkon.Client;

/// <summary>Makes sprites by the names that tables and code have for them. The list "sprites" tells which picture is meant.</summary>
public sealed class SpriteFactory
{
    const string Nothing = "-";
    const string OwnCountry = "own";

    readonly CSVStream sprites = new("sprites", Game.Current.Assets.Text("Img/sprites") ?? "");

    public static SpriteFactory Instance => Singleton<SpriteFactory>.Instance;

    /// <summary>A sprite at the origin, in world units; none if nobody has drawn it.</summary>
    /// <param name="country">Whose cloth it wears, if that is not fixed; the player's own unless somebody says so.</param>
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

    /// <summary>What wears cloth is drawn once for each country.</summary>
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
        return SpriteSheets.Instance.Find(picture + cloth) ?? Still(picture + cloth);
    }

    /// <summary>A mark or an icon is a single picture, held in its middle.</summary>
    static SpriteSheet? Still(string picture)
    {
        if (Game.Current.Assets.Texture("Img/" + picture) is not { } texture)
            return null;
        var size = new Vector2(texture.Width, texture.Height);
        return new SpriteSheet(texture, size / 2, [new SpriteAnimation("Stand", [new Rect(Vector2.Zero, size)], 1)]);
    }
}
