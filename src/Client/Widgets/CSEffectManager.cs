using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Plays effects in windows made of widgets. An effect is drawn behind the widgets
/// of its panel, moves with the window, and is destroyed together with its parent.
/// </summary>
public static class CSEffectManager
{
    /// <summary>In front of all windows, but behind open drop-down lists.</summary>
    const int MaxSortOrder = 50;

    const string OwnEffects = "External/Effect/UIEffect/";

    /// <param name="effect">The path of an effect, or only the name of one that was made for widgets.</param>
    /// <param name="position">Relative to the parent.</param>
    /// <returns>Null if there is no such effect.</returns>
    public static SceneObject? OnPlay(string effect, Vector3 position, SceneObject root)
    {
        var made = EffectFactory.Instance.Make(effect.Contains('/') ? effect : OwnEffects + effect, root);
        made?.LocalPosition = position;
        return made;
    }

    /// <summary>Plays one of the short effects for icons. Other numbers than 201 to 208 do nothing.</summary>
    public static SceneObject? OnPlay(int icon, Vector3 position, SceneObject root) =>
        icon is >= 201 and <= 208 ? OnPlay($"battle_icon_effect_{icon - 200:000}", position, root) : null;

    /// <summary>Plays an effect in front of all windows.</summary>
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
