using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Shows a map: its background and the objects on it.</summary>
public sealed partial class CSLocalMapViewController : IAccountState
{
    const float BackgroundDepth = 10;

    /// <summary>The depth of the farthest object. Objects that are lower on the screen are nearer.</summary>
    const float Farthest = -1;
    const float DepthOfScreen = 0.9f;

    CS3DImage? background;

    public static CSLocalMapViewController Instance => Singleton<CSLocalMapViewController>.Instance;

    /// <summary>Shows the background of a map. The objects have to be added in the same call, so that the player never sees those of another map.</summary>
    /// <param name="screens">The width and height of the map, in screens.</param>
    public void OpenMap(string? picture, float screens = 1)
    {
        CSCameraManager.Instance.MCam?.InitMainCameraSizeAndPosition();
        if (picture != null)
            ShowBackground(picture, screens);
    }

    /// <summary>Removes the background, the objects, and the windows that belong only to this map.</summary>
    public void CloseMap(BGMapState map, BGMapState next)
    {
        RemoveBackground();
        DeleteAllLocalMapViewObject();
        GUIManager.Instance.DeleteWindowsOfMap(map, next);
    }

    public void ActiveBackGround(bool flag)
    {
        if (background.Exists())
            background.Owner.ActiveSelf = flag;
    }

    /// <summary>Removes all objects. The background stays.</summary>
    public void DeleteAllLocalMapViewObject()
    {
        CSCharacterObjectInfoManager.Instance.DeleteAllSpriteObject();
        CSManagedSpriteMgr.Instance.ReleaseAllSpriteMG();
        CSParticleEffectMgr.Instance.RemoveAllParticle();
        BuildingSiteTooltip.CloseMyBuildingTooltip();
        SpeechBalloon.CloseNPCDialLog();
    }

    /// <summary>The key of an object on the map: its sprite's path, and its id in a table.</summary>
    public static string GetSpriteKeyName(string? spritePath, long id) => spritePath + id;

    static CSObjectSprite? Find(string? spritePath, long id) => CSCharacterObjectInfoManager.Instance.FindObjectInfo(GetSpriteKeyName(spritePath, id));

    /// <summary>Adds an object to the map, at a design position.</summary>
    internal CSObjectSprite? MakeSpriteObject(string spritePath, long id, long x, long y) =>
        CSCharacterObjectInfoManager.Instance.AddSpriteObject(spritePath, GetSpriteKeyName(spritePath, id), x, y, DepthAt(y));

    /// <summary>Adds a troop to the map, at a design position; null if it is already there.</summary>
    /// <param name="country">The country whose colours the troop wears; null for the player's.</param>
    CSObjectSprite? MakeTroopObject(string spritePath, long id, long x, long y, long? country)
    {
        var key = GetSpriteKeyName(spritePath, id);
        if (CSCharacterObjectInfoManager.Instance.FindObjectInfo(key) != null
            || CSManagedSpriteMgr.Instance.MakeSpriteUsingMG(spritePath, country) is not { } made)
            return null;
        return CSCharacterObjectInfoManager.Instance.AddSpriteObject2(made, key, x, y, DepthAt(y));
    }

    /// <summary>The depth of an object whose feet are at this y of the design.</summary>
    public static float DepthAt(float y) => Farthest - y * DepthOfScreen / MainScreenController.DefaultYResolution;

    /// <summary>Shows a background, unless it is already there.</summary>
    void ShowBackground(string path, float screens = 1)
    {
        if (background.Exists() && background.Owner.Name == path)
            return;
        RemoveBackground();
        background = ResourceMgr.AllocImage(
            null, path, 0, 0, BackgroundDepth,
            (int)(MainScreenController.DefaultXResolution * screens), (int)(MainScreenController.DefaultYResolution * screens));
        // On the other maps, the ground handles clicks itself, because troops walk on it.
        if (!CSBackGroundViewController.Instance.IsMovableMapState)
            background?.Owner.Add(new BoxCollider { Size = background.Size }).Pointer += (_, e) => CSCameraManager.Instance.MCam?.OnPointer(e);
    }

    void RemoveBackground()
    {
        if (background.Exists())
            background.Owner.Destroy();
        background = null;
    }
}
