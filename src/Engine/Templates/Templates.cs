namespace Larkon.Engine;

/// <summary>
/// Builds objects from the XML files of the content. An element creates an object with the component of that name, or an empty one
/// if it is an <c>Object</c>; attributes set fields. The element of a <see cref="Behaviour"/> adds it to the object around it.
/// </summary>
public sealed class Templates
{
    readonly Dictionary<string, Template?> loaded = new(StringComparer.OrdinalIgnoreCase);
    readonly TemplateValues values;

    public Templates() => values = new TemplateValues(
        path => Game.Current.Assets.Texture(path), path => Game.Current.Assets.Sound(path), name => Skin.Find(name),
        picture => SpriteSheets.Instance.Find(picture));

    public Skin Skin { get; } = new();

    public bool Has(string path) => Load(path) != null;

    /// <summary>Builds a template; null if there is no such file.</summary>
    /// <param name="name">The name of the built root; null for the one in the file.</param>
    public SceneObject? TryBuild(string path, SceneObject? parent = null, string? name = null) => Load(path)?.Build(parent, name);

    internal void ReadStyle(System.Xml.Linq.XElement element, Style style)
    {
        foreach (var attribute in element.Attributes())
        {
            if (FieldPath.Of(typeof(Style), attribute.Name.LocalName) is not { } path)
            {
                if (attribute.Name != "based")
                    Log.Error($"{TemplateSource.LineOf(element)}: a style has no '{attribute.Name}'.");
                continue;
            }
            try
            {
                path.Set(style, values.Read(path.Type, attribute.Value)());
            }
            catch (FormatException failure)
            {
                Log.Error($"{TemplateSource.LineOf(element)}: {failure.Message}");
            }
        }
    }

    Template? Load(string path)
    {
        if (loaded.TryGetValue(path, out var known))
            return known;
        Template? template = null;
        try
        {
            if (new TemplateSource(Game.Current.Assets).Read(path) is { } source)
                template = new Template(source, values);
        }
        catch (Exception failure) when (failure is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Error(failure.Message);
        }
        return loaded[path] = template;
    }
}
