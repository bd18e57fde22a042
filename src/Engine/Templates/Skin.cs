namespace Larkon.Engine;

/// <summary>The named styles of the game, read from the template "Skin": one element a style, which may be based on an earlier one.</summary>
public sealed class Skin
{
    Dictionary<string, Style>? styles;

    /// <summary>The style of this name, whatever the case. Copy it before changing anything.</summary>
    public Style? Find(string name) => (styles ??= Read()).GetValueOrDefault(name);

    static Dictionary<string, Style> Read()
    {
        var styles = new Dictionary<string, Style>(StringComparer.OrdinalIgnoreCase);
        if (new TemplateSource(Game.Current.Assets).Read("Skin") is not { } root)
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
