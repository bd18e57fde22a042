namespace Larkon.Client;

/// <summary>Pictures by their paths. A missing one is reported once and shows nothing.</summary>
public static class ImgFactory
{
    static readonly Texture Nothing = Texture.OfColor("missing", Color.Clear);

    public static Texture LoadImage(string path)
    {
        if (Game.Current.Assets.Texture(path) is { } found)
            return found;
        Unhandled.Report("picture", path);
        return Nothing;
    }
}
