using System.Numerics;

namespace Larkon.Client;

/// <summary>Effects outside of battles: on buildings and troops, and for a new best time in a dungeon.</summary>
public sealed class CSParticleEffectMgr : Behaviour
{
    const double EffectSeconds = 3;

    /// <summary>The position of the fire in the hall of fame, in front of the camera for effects.</summary>
    static readonly Vector3 HallOfFame = new(-988.6f, 3.7f, 16);

    readonly List<SceneObject> celebration = [];
    SceneObject? fire;

    public static CSParticleEffectMgr Instance => SceneService.Of<CSParticleEffectMgr>();

    /// <summary>Whether the player wants to see effects in battles.</summary>
    public bool IsViewBattleEffect
    {
        get => PlayerPrefsInfo.Instance.IsShown("BattleEffects");
        set => PlayerPrefsInfo.Instance.Show("BattleEffects", value);
    }

    /// <summary>The time in which the last dungeon was completed, in milliseconds.</summary>
    public long PDungeonClearTime { get; set; }

    /// <summary>Adds an effect that celebrates a new best time in a dungeon. It stays until <see cref="DeleteAllEffect"/>.</summary>
    public void AddEffect(string effectName)
    {
        if (EffectFactory.Instance.Make(effectName, Owner) is not { } effect)
            return;
        effect.WorldPosition = new Vector3(14, -28, 0);
        celebration.Add(effect);
    }

    /// <summary>Writes the best time on all effects that celebrate it.</summary>
    [DelayedCall("UpdateResultPDunEffect")]
    public static void UpdatePDunResultEffect()
    {
        var time = TimeSpan.FromMilliseconds(Instance.PDungeonClearTime);
        foreach (var effect in Instance.celebration.Where(effect => effect.Exists()))
        {
            var label = new SceneObject("Record", effect) { LocalPosition = new Vector3(0, 20, -10) };
            label.Add(new Caption { Text = $"{StringManager.Instance.GetString_KR(3900578)}\n{time:mm\\:ss\\.ff}", Size = 5.2f, Bold = true });
        }
        KXTimer.ReserveFunctions(6, "DeleteResultPDunEffect");
    }

    [DelayedCall("DeleteResultPDunEffect")]
    public static void DeleteAllEffect()
    {
        Instance.celebration.ForEach(effect => effect.Destroy());
        Instance.celebration.Clear();
    }

    /// <summary>Shows an effect at a world position for three seconds.</summary>
    public void CreateEffect(string path, Vector3 position)
    {
        if (EffectFactory.Instance.Make(path) is not { } effect)
            return;
        effect.WorldPosition = position;
        effect.Destroy(EffectSeconds);
    }

    /// <summary>Adds an effect to an object on a map.</summary>
    /// <param name="scale">Below 1 for small troops.</param>
    public SceneObject? AttatchEffectToTObject(SceneObject parentSprite, string path, string name, Vector3 offsetPosition, float scale = 1)
    {
        if (EffectFactory.Instance.Make(path, parentSprite) is not { } effect)
            return null;
        (effect.Name, effect.LocalPosition, effect.LocalScale) = (name, offsetPosition, new Vector3(scale));
        return effect;
    }

    /// <summary>Lights the fire in the hall of fame, unless it is burning.</summary>
    /// <param name="isBreath">Whether the fire turns to the gate first.</param>
    public void AddEffectfireBreathBase(bool isBreath)
    {
        if (fire.Exists() || EffectFactory.Instance.Make("SkillMagic/Effects/fireBreathBase") is not { } made)
            return;
        made.WorldPosition = HallOfFame;
        made.Get<CSParticleRotate>()?.SetDelay(6, 8, isRotate: true, isBreath);
        fire = made;
        ShowFire(!CSUtils.Instance.IsDisalbeDisPlay);
    }

    /// <summary>Shows or hides the fire, which burns on.</summary>
    public void ShowFire(bool flag)
    {
        if (fire.Exists())
            fire.AllBelow<Drawable>().ForEach(part => part.IsShown = flag);
    }

    /// <summary>Removes the fire in the hall of fame.</summary>
    public void RemoveAllParticle()
    {
        if (fire.Exists())
            fire.Destroy();
    }
}
