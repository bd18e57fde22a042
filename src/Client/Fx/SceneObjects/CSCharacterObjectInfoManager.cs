using System.Numerics;

namespace Larkon.Client;

/// <summary>Knows everything that stands on a map by the key that its maker chose.</summary>
public sealed class CSCharacterObjectInfoManager : IAccountState
{
    readonly Dictionary<string, CSObjectSprite> things = [];

    public static CSCharacterObjectInfoManager Instance => Singleton<CSCharacterObjectInfoManager>.Instance;

    /// <summary>Whether the things on the map hear the pointer.</summary>
    public bool IsEventHandlerEnable { get; set; } = true;

    public CSObjectSprite? FindObjectInfo(string keyName) => things.GetValueOrDefault(keyName) is { IsAlive: true } thing ? thing : null;

    /// <summary>Puts a sprite on the map, its feet at a point of the design.</summary>
    /// <param name="y">Counts down from the upper edge.</param>
    /// <param name="depth">Smaller ones stand in front.</param>
    /// <param name="country">Whose cloth it wears, if not the player's.</param>
    /// <returns>The thing; none if there is no such sprite, or if the key is taken.</returns>
    public CSObjectSprite? AddSpriteObject(string spritePath, string keyName, float x, float y, float depth, long? country = null)
    {
        if (FindObjectInfo(keyName) != null || SpriteFactory.Instance.AllocSprite(spritePath, country) is not { } made)
            return null;
        made.Name = keyName;
        CSCameraManager.Instance.SetGOPixelToWorldPos(made, x, MainScreenController.DefaultYResolution - y, depth);
        return things[keyName] = made.Add<CSObjectSprite>();
    }

    /// <summary>Hangs a sprite on a thing of the map, which takes it along wherever it goes. Its path is its key, so that there is one of each.</summary>
    /// <returns>The sprite; none if there is no such sprite, or if another thing has it.</returns>
    public CSObjectSprite? AttatchSprite(CSObjectSprite thing, string spritePath, Vector3 place)
    {
        if (FindObjectInfo(spritePath) != null || SpriteFactory.Instance.AllocSprite(spritePath) is not { } made)
            return null;
        made.SetParent(thing.Owner, keepPlace: false);
        made.LocalPosition = place;
        return things[spritePath] = made.Add<CSObjectSprite>();
    }

    /// <summary>Takes a thing off the map, with everything that hangs on it, and the tag over it.</summary>
    /// <returns>Whether it was there.</returns>
    public bool DeleteSpriteObject(string keyName)
    {
        CS2DAssetManager.Instance.DestroyClone("s6_1", keyName);
        if (!things.Remove(keyName, out var thing) || !thing.Exists())
            return false;
        thing.Owner.Destroy();
        return true;
    }
}
