using System.Numerics;

namespace Larkon.Client;

/// <summary>Knows everything that stands on a map, and the marks that hang there, by the key that its maker chose.</summary>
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
    /// <returns>The thing; none if there is no such sprite, or if the key is taken.</returns>
    public CSObjectSprite? AddSpriteObject(string spritePath, string keyName, float x, float y, float depth) =>
        FindObjectInfo(keyName) is null && SpriteFactory.Instance.AllocSprite(spritePath) is { } made ? AddSpriteObject2(made, keyName, x, y, depth) : null;

    /// <summary>Puts a figure on the map that somebody else has made.</summary>
    /// <inheritdoc cref="AddSpriteObject"/>
    public CSObjectSprite AddSpriteObject2(SceneObject made, string keyName, float x, float y, float depth)
    {
        CSCameraManager.Instance.SetGOPixelToWorldPos(made, x, MainScreenController.DefaultYResolution - y, depth);
        var thing = AddSpriteHashTable(keyName, made);
        thing.Set_CharacterObjectEventHandler();
        return thing;
    }

    /// <summary>Hangs a mark on a thing of the map, which takes it along wherever it goes.</summary>
    /// <param name="place">Seen from the thing.</param>
    /// <param name="keyName">The mark is found and taken off by it; its path, if there is only one on the map.</param>
    /// <param name="isSign">Whether a touch of the mark means the thing. Otherwise the pointer does not feel it.</param>
    /// <returns>The mark, also one that hung there before; none if there is no such sprite.</returns>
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

    /// <summary>Takes a thing off the map, with everything that hangs on it.</summary>
    /// <returns>Whether it was there.</returns>
    public bool DeleteSpriteObject(string keyName)
    {
        if (FindObjectInfo(keyName) is not { } thing)
            return false;
        foreach (var gone in thing.Owner.AllBelow<CSObjectSprite>())
            things.Remove(gone.Owner.Name);
        thing.Owner.Destroy();
        return true;
    }

    /// <summary>Takes everything off the map.</summary>
    public void DeleteAllSpriteObject()
    {
        foreach (var key in things.Keys.ToList())
            DeleteSpriteObject(key);
        things.Clear();
    }

    /// <summary>Hides everything that stands on the map, or shows it again.</summary>
    public void ActiveAllSpriteObject(bool isActive)
    {
        foreach (var thing in things.Values.Where(thing => thing.IsAlive))
            thing.Owner.ActiveSelf = isActive;
    }

    /// <summary>Takes all marks off a thing.</summary>
    public void DetatchAllChildSprite(CSObjectSprite thing)
    {
        foreach (var mark in thing.Owner.Children.Where(child => child.Get<CSObjectSprite>() != null).ToList())
            DeleteSpriteObject(mark.Name);
    }

    /// <summary>Takes all marks with this in their names off what they hang on.</summary>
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
