namespace Larkon.Client;

/// <summary>Shows a single place: its picture, and everything that stands there.</summary>
public sealed partial class CSLocalMapViewController
{
    const float BackgroundDepth = 10;

    CS3DImage? background;

    public static CSLocalMapViewController Instance => Singleton<CSLocalMapViewController>.Instance;

    /// <summary>Hides the picture while the windows around the map are hidden, or shows it again.</summary>
    public void ActiveBackGround(bool flag)
    {
        if (background.Exists())
            background.Owner.ActiveSelf = flag;
    }

    /// <summary>Lays a picture under the map, as large as the screen. The one that lies there may stay.</summary>
    void ShowBackground(string path)
    {
        if (background.Exists() && background.Owner.Name == path)
            return;
        RemoveBackground();
        background = ResourceMgr.AllocImage(
            null, path, 0, 0, BackgroundDepth, MainScreenController.DefaultXResolution, MainScreenController.DefaultYResolution);
    }

    void RemoveBackground()
    {
        if (background.Exists())
            background.Owner.Destroy();
        background = null;
    }
}
