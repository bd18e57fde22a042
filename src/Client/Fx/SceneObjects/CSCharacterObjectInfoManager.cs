using System.Numerics;

namespace Larkon.Client;

/// <summary>All objects and marks on a map, by the keys under which they were added.</summary>
public sealed class CSCharacterObjectInfoManager : IAccountState
{
    readonly Dictionary<string, CSObjectSprite> things = [];

    public static CSCharacterObjectInfoManager Instance => Singleton<CSCharacterObjectInfoManager>.Instance;

    /// <summary>Whether the objects on the map react to the pointer.</summary>
    public bool IsEventHandlerEnable { get; set; } = true;

    public CSObjectSprite? FindObjectInfo(string keyName) => things.GetValueOrDefault(keyName) is { IsAlive: true } thing ? thing : null;

    /// <summary>Puts a sprite on the map, with its feet at a design position.</summary>
    /// <param name="y">Counted down from the upper edge.</param>
    /// <param name="depth">Objects with a smaller value are in front.</param>
    /// <returns>Null if there is no such sprite, or if the key is already used.</returns>
    public CSObjectSprite? AddSpriteObject(string spritePath, string keyName, float x, float y, float depth) =>
        FindObjectInfo(keyName) is null && SpriteFactory.Instance.AllocSprite(spritePath) is { } made ? AddSpriteObject2(made, keyName, x, y, depth) : null;

    /// <summary>Puts an existing object on the map.</summary>
    /// <inheritdoc cref="AddSpriteObject"/>
    public CSObjectSprite AddSpriteObject2(SceneObject made, string keyName, float x, float y, float depth)
    {
        CSCameraManager.Instance.SetGOPixelToWorldPos(made, x, MainScreenController.DefaultYResolution - y, depth);
        var thing = AddSpriteHashTable(keyName, made);
        thing.Set_CharacterObjectEventHandler();
        return thing;
    }

    /// <summary>Adds a mark to an object on the map. It moves with the object.</summary>
    /// <param name="place">Relative to the object.</param>
    /// <param name="keyName">The key of the mark; null for its path, if there is only one on the map.</param>
    /// <param name="isSign">Whether a click on the mark counts for the object. Otherwise the pointer ignores the mark.</param>
    /// <returns>The new or existing mark; null if there is no such sprite.</returns>
    public CSObjectSprite? AttatchSprite(CSObjectSprite thing, string spritePath, Vector3 place, string? keyName = null, bool isSign = false)
    {
        keyName ??= spritePath;
        if (FindObjectInfo(keyName) is { } there)
            return there;
        if (SpriteFactory.Instance.AllocSprite(spritePath) is not { } made)
            return null;
        made.SetParent(thing.Owner, keepPlace: false);
        made.LocalPosition = place;
        var mark = AddSpriteHashTable(keyName, made);
        if (isSign)
            mark.Set_CharacterObjectEventHandler(thing);
        return mark;
    }

    /// <summary>Removes an object from the map, with everything on it.</summary>
    /// <returns>Whether the object existed.</returns>
    public bool DeleteSpriteObject(string keyName)
    {
        if (FindObjectInfo(keyName) is not { } thing)
            return false;
        foreach (var gone in thing.Owner.AllBelow<CSObjectSprite>())
            things.Remove(gone.Owner.Name);
        thing.Owner.Destroy();
        return true;
    }

    public void DeleteAllSpriteObject()
    {
        foreach (var key in things.Keys.ToList())
            DeleteSpriteObject(key);
        things.Clear();
    }

    /// <summary>Shows or hides all objects on the map.</summary>
    public void ActiveAllSpriteObject(bool isActive)
    {
        foreach (var thing in things.Values.Where(thing => thing.IsAlive))
            thing.Owner.ActiveSelf = isActive;
    }

    /// <summary>Removes all marks from an object.</summary>
    public void DetatchAllChildSprite(CSObjectSprite thing)
    {
        foreach (var mark in thing.Owner.Children.Where(child => child.Get<CSObjectSprite>() != null).ToList())
            DeleteSpriteObject(mark.Name);
    }

    /// <summary>Removes all marks whose names contain this text.</summary>
    public void DetachedAllSprite(string spriteName)
    {
        foreach (var mark in things.Keys.Where(name => name.Contains(spriteName, StringComparison.Ordinal)).ToList())
        {
            if (FindObjectInfo(mark)?.Owner.Parent?.Get<CSObjectSprite>() != null)
                DeleteSpriteObject(mark);
        }
    }

    CSObjectSprite AddSpriteHashTable(string keyName, SceneObject made)
    {
        made.Name = keyName;
        return things[keyName] = made.Add<CSObjectSprite>();
    }
}
