namespace Larkon.Engine;

/// <summary>
/// The named styles of the game, read from the template "Skin": one element a style, which may be based on an earlier one. A layout
/// may have a template of its own for what looks different there.
/// </summary>
public sealed class Skin
{
    const string Common = "Skin";

    readonly Dictionary<string, Dictionary<string, Style>> read = [];

    /// <summary>Names the folder of the running layout, with its stroke. There need not be a skin in it.</summary>
    public Func<string>? Folder { get; set; }

    /// <summary>The style of this name, whatever the case. Copy it before changing anything.</summary>
    public Style? Find(string name) => StylesOf(Folder?.Invoke() + Common).GetValueOrDefault(name);

    Dictionary<string, Style> StylesOf(string template) => read.TryGetValue(template, out var styles) ? styles : read[template] = Read(template);

    Dictionary<string, Style> Read(string template)
    {
        var styles = new Dictionary<string, Style>(template == Common ? [] : StylesOf(Common), StringComparer.OrdinalIgnoreCase);
        if (new TemplateSource(Game.Current.Assets).Read(template) is not { } root)
            return styles;
        foreach (var element in root.Elements())
        {
            var based = element.Attribute("based")?.Value;
            var style = based is null ? new Style() : styles.GetValueOrDefault(based)?.Copy();
            if (style is null)
            {
                Log.Error($"{TemplateSource.LineOf(element)}: there is no earlier style '{based}'.");
                style = new Style();
            }
            Game.Current.Templates.ReadStyle(element, style);
            styles[style.Name] = style;
        }
        return styles;
    }
}
