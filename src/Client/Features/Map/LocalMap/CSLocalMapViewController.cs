using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Shows a single place: its picture, and everything that stands there.</summary>
public sealed partial class CSLocalMapViewController : IAccountState
{
    const float BackgroundDepth = 10;

    /// <summary>What stands on a map lies between these depths, the lower on the screen the nearer.</summary>
    const float Farthest = -1;
    const float DepthOfScreen = 0.9f;

    CS3DImage? background;

    public static CSLocalMapViewController Instance => Singleton<CSLocalMapViewController>.Instance;

    /// <summary>
    /// Lays the ground of a map. What stands there is put up in the same call: whatever came with the map before has gone by then, so
    /// that the player never sees one map with the things of another.
    /// </summary>
    /// <param name="screens">How many screens it is wide, and high.</param>
    public void OpenMap(string? picture, float screens = 1)
    {
        CSCameraManager.Instance.MCam?.InitMainCameraSizeAndPosition();
        if (picture != null)
            ShowBackground(picture, screens);
    }

    /// <summary>Takes away the ground, everything that stands on it, and the windows that only this map has.</summary>
    public void CloseMap(BGMapState map, BGMapState next)
    {
        RemoveBackground();
        DeleteAllLocalMapViewObject();
        GUIManager.Instance.DeleteWindowsOfMap(map, next);
    }

    /// <summary>Hides the ground, or shows it again.</summary>
    public void ActiveBackGround(bool flag)
    {
        if (background.Exists())
            background.Owner.ActiveSelf = flag;
    }

    /// <summary>Clears the map. Its ground stays.</summary>
    public void DeleteAllLocalMapViewObject()
    {
        CSCharacterObjectInfoManager.Instance.DeleteAllSpriteObject();
        CSManagedSpriteMgr.Instance.ReleaseAllSpriteMG();
        CSParticleEffectMgr.Instance.RemoveAllParticle();
        BuildingSiteTooltip.CloseMyBuildingTooltip();
        SpeechBalloon.CloseNPCDialLog();
    }

    /// <summary>The key of something on the map: what it looks like, and the number that a table has for it.</summary>
    public static string GetSpriteKeyName(string? spritePath, long id) => spritePath + id;

    /// <summary>Something that stands on the map.</summary>
    static CSObjectSprite? Find(string? spritePath, long id) => CSCharacterObjectInfoManager.Instance.FindObjectInfo(GetSpriteKeyName(spritePath, id));

    /// <summary>Puts something on the map that a table names, at a point of the design.</summary>
    internal CSObjectSprite? MakeSpriteObject(string spritePath, long id, long x, long y) =>
        CSCharacterObjectInfoManager.Instance.AddSpriteObject(spritePath, GetSpriteKeyName(spritePath, id), x, y, DepthAt(y));

    /// <summary>Puts one of many troops on the map.</summary>
    /// <param name="country">Whose cloth it wears, if not the player's.</param>
    CSObjectSprite? MakeTroopObject(string spritePath, long id, long x, long y, long? country)
    {
        var key = GetSpriteKeyName(spritePath, id);
        if (CSCharacterObjectInfoManager.Instance.FindObjectInfo(key) != null
            || CSManagedSpriteMgr.Instance.MakeSpriteUsingMG(spritePath, country) is not { } made)
            return null;
        return CSCharacterObjectInfoManager.Instance.AddSpriteObject2(made, key, x, y, DepthAt(y));
    }

    /// <summary>How deep something lies that stands at this height of the design.</summary>
    public static float DepthAt(float y) => Farthest - y * DepthOfScreen / MainScreenController.DefaultYResolution;

    /// <summary>Lays a picture under the map. The one that lies there may stay.</summary>
    void ShowBackground(string path, float screens = 1)
    {
        if (background.Exists() && background.Owner.Name == path)
            return;
        RemoveBackground();
        background = ResourceMgr.AllocImage(
            null, path, 0, 0, BackgroundDepth,
            (int)(MainScreenController.DefaultXResolution * screens), (int)(MainScreenController.DefaultYResolution * screens));
        // Elsewhere the ground is there to be walked on.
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
