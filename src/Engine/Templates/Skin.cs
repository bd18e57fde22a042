namespace Larkon.Engine;

/// <summary>
/// The named styles of the game, read from the template "Skin": one element for each, which may be based on an
/// earlier one. A layout, such as that for phones, may have another skin with what looks different there.
/// </summary>
public sealed class Skin
{
    const string Common = "Skin";

    readonly Dictionary<string, Dictionary<string, Style>> read = [];

    /// <summary>Gives the folder of the present layout with a slash at its end, or an empty text. There need not be a skin in it.</summary>
    public Func<string>? Folder { get; set; }

    /// <summary>The style of this name, ignoring case, or null. Copy it before changing anything.</summary>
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
