namespace Larkon.Client;

/// <summary>Makes effects by the paths that tables and code have for them: from the score, or from a template of their own.</summary>
public sealed class EffectFactory
{
    public static EffectFactory Instance => Singleton<EffectFactory>.Instance;

    /// <summary>The effects that the score describes, each with its parts.</summary>
    public IReadOnlyDictionary<string, EffectPart[]> Score { get; } = EffectPart.Read(Game.Current.Assets.Text("Effect/score") ?? "");

    /// <summary>An effect at the origin, named with its path; none if nobody has made it.</summary>
    /// <param name="path">Its path, with or without "Effect/" before it, or that of one of the title.</param>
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
