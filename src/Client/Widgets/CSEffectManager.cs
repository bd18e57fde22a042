using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Effects among the widgets of a window. The panel around one draws it before its widgets, and takes it along wherever windows
/// are moved. An effect goes with what it hangs on, or when its owner destroys it.
/// </summary>
public static class CSEffectManager
{
    /// <summary>Before all windows, behind lists that have dropped down.</summary>
    const int MaxSortOrder = 50;

    const string OwnEffects = "External/Effect/UIEffect/";

    /// <param name="effect">The path of an effect, or the mere name of one that was made for widgets.</param>
    /// <param name="position">Counts from the object that the effect hangs on.</param>
    /// <returns>Null when nobody has made that effect.</returns>
    public static SceneObject? OnPlay(string effect, Vector3 position, SceneObject root)
    {
        var made = EffectFactory.Instance.Make(effect.Contains('/') ? effect : OwnEffects + effect, root);
        made?.LocalPosition = position;
        return made;
    }

    /// <summary>Plays one of the short effects for icons, which have the numbers 201 to 208.</summary>
    public static SceneObject? OnPlay(int icon, Vector3 position, SceneObject root) =>
        icon is >= 201 and <= 208 ? OnPlay($"battle_icon_effect_{icon - 200:000}", position, root) : null;

    /// <summary>Plays an effect over everything, whatever lies over its window.</summary>
    public static SceneObject? OnPlayOneShot(string effect, Vector3 position, SceneObject root)
    {
        var sheet = new SceneObject(effect, root) { LocalPosition = position };
        sheet.Add(new Panel { SortingOrder = MaxSortOrder });
        if (OnPlay(effect, Vector3.Zero, sheet) != null)
            return sheet;
        sheet.Destroy();
        return null;
    }
}
