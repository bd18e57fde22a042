namespace Larkon.Client;

/// <summary>Creates effects by the paths used in tables and code: from the table "Effect/score", or from a template.</summary>
public sealed class EffectFactory
{
    public static EffectFactory Instance => Singleton<EffectFactory>.Instance;

    /// <summary>The parts of each effect in the table, by path.</summary>
    public IReadOnlyDictionary<string, EffectPart[]> Score { get; } = EffectPart.Read(Game.Current.Assets.Text("Effect/score") ?? "");

    /// <summary>Creates an effect at the origin, named after its path; null if there is none.</summary>
    /// <param name="path">The path, with or without "Effect/" in front, or that of an effect of the title.</param>
    public SceneObject? Make(string path, SceneObject? parent = null)
    {
        if (path.StartsWith("Effect/", StringComparison.Ordinal))
            path = path["Effect/".Length..];
        if (Score.TryGetValue(path, out var parts))
            return new SceneObject(path, parent).Add(new ScoredEffect { Parts = parts }).Owner;
        if (Game.Current.Templates.TryBuild(path.StartsWith("StartView/") ? path : "Effect/" + path, parent, path) is { } built)
        {
            CSSoundController.Instance.UpdateSoundVolume(built, isEffect: true);
            return built;
        }
        Unhandled.Report("effect", path);
        return null;
    }
}
