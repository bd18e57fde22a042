namespace Larkon.Client;

/// <summary>Pictures in the scene that are placed like controls: by their upper left corner, in design units.</summary>
public sealed partial class ResourceMgr
{
    /// <summary>Adds a picture to the scene. Pictures with a smaller z are in front.</summary>
    /// <param name="width">If width or height is 0, the picture has its own size.</param>
    public static CS3DImage AllocImage(SceneObject? caller, string imagepath, int x, int y, float z, int width = 0, int height = 0)
    {
        var image = new SceneObject(imagepath, caller).Add<CS3DImage>();
        image.Init(imagepath, default, width, height);
        var half = image.Size / CSCameraManager.WorldUnit / 2;
        image.Owner.WorldPosition =
            CSCameraManager.Instance.GetWorldPosFromPixelPos(x + half.X, MainScreenController.DefaultYResolution - y - half.Y, z);
        return image;
    }

    /// <summary>Adds a picture to the scene and fades it in.</summary>
    public static CS3DImage Load_3DImange_FadeIn(string path, int x, int y, float z, int width, int height, double delay) =>
        Fade(AllocImage(null, path, x, y, z, width, height), CSColors.FadeInColorblack, Color.White, 1, delay);

    /// <summary>Adds a picture to the scene and fades it out after some seconds.</summary>
    public static CS3DImage Load_3DImange_FadeOut(string path, int x, int y, float z, int width, int height, double delay) =>
        Fade(AllocImage(null, path, x, y, z, width, height), Color.White, CSColors.FadeInColorblack, 2, delay);

    static CS3DImage Fade(CS3DImage image, Color from, Color to, double seconds, double delay)
    {
        image.SetColor(from);
        image.Owner.Tween(from, to, seconds, image.SetColor, delay: delay);
        return image;
    }
}
