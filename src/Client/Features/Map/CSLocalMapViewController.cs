using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Shows a single place: its picture, and everything that stands there.</summary>
public sealed partial class CSLocalMapViewController : IAccountState
{
    const float BackgroundDepth = 10;

    /// <summary>What stands on a map lies between these depths, the lower on the screen the nearer.</summary>
    const float Farthest = -1;
    const float DepthOfScreen = 0.9f;

    /// <summary>The keys of all that stands on the map.</summary>
    readonly HashSet<string> objects = [];

    CS3DImage? background;

    public static CSLocalMapViewController Instance => Singleton<CSLocalMapViewController>.Instance;

    /// <summary>Hides the picture while the windows around the map are hidden, or shows it again.</summary>
    public void ActiveBackGround(bool flag)
    {
        if (background.Exists())
            background.Owner.ActiveSelf = flag;
    }

    void DeleteAllLocalMapViewObject()
    {
        foreach (var key in objects)
            CSCharacterObjectInfoManager.Instance.DeleteSpriteObject(key);
        objects.Clear();
        GUIManager.Instance.CloseMyBuildingTooltip();
    }

    /// <summary>Puts something on the map that a table names, at a point of the design.</summary>
    CSObjectSprite? MakeSpriteObject(string spritePath, long id, long x, long y)
    {
        var key = spritePath + id;
        var made = CSCharacterObjectInfoManager.Instance.AddSpriteObject(
            spritePath, key, x, y, Farthest - y * DepthOfScreen / MainScreenController.DefaultYResolution);
        if (made != null)
            objects.Add(key);
        return made;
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
