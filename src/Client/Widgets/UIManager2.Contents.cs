namespace Larkon.Client;

/// <summary>Returns the content of a part for a key, or <see cref="ControlContent.Nothing"/> if the method has already shown it.</summary>
/// <param name="part">The object with the widget.</param>
/// <param name="keyValue">The key of the window, or of the cell around the part.</param>
/// <param name="parameters">In cells up to three more numbers.</param>
public delegate ControlContent WidgetValue(SceneObject part, long keyValue, long[] parameters);

/// <summary>Fills the parts of a window.</summary>
public abstract partial class UIManager2
{
    readonly Dictionary<string, WidgetValue> values = [];

    protected void AddValue(string part, WidgetValue value) => values[part] = value;

    /// <summary>Fills an object and everything below it.</summary>
    public void UpdateContents(SceneObject tree, long keyName, long keyValue, long[] parameters, bool hiddenToo = true)
    {
        if (!hiddenToo && !tree.IsActive)
            return;
        UpdateControl(tree, keyName, keyValue, parameters);
        foreach (var child in tree.Children.ToArray())
            UpdateContents(child, keyName, keyValue, parameters, hiddenToo);
    }

    /// <summary>Fills one part. The part remembers its key in <see cref="UIContents"/>.</summary>
    /// <param name="known">The content that was returned for this key before, if nothing has changed since.</param>
    /// <returns>The content now; <see cref="ControlContent.Nothing"/> if the part's method has shown it.</returns>
    public ControlContent UpdateControl(
        SceneObject part, long keyName, long keyValue, long[] parameters, ControlContent? known = null)
    {
        var contents = part.GetOrAdd<UIContents>();
        (contents.KeyName, contents.KeyValue, contents.Params) = (keyName, keyValue, parameters);
        var content = known is { IsNothing: false } shown ? shown
            : values.GetValueOrDefault(part.Name) is { } value ? value(part, keyValue, parameters)
            : StringManager.Instance.GetStringFromUITable2(part.Name, keyName, keyValue, parameters) is { Value: { Length: > 0 } } text ? text
            : ControlContent.Nothing;
        Show(part, content);
        return content;
    }

    static void Show(SceneObject part, ControlContent content)
    {
        if (content.IsNothing)
            return;
        if (part.Get<Label>() is { } label && !content.IsPicture)
            (label.Text, label.Markup) = (content.Value ?? "", content.IsTyped ? Markup.None : Markup.All);
        else if (content is { IsPicture: true, Value: { Length: > 0 } path } && path != ControlContent.Unchanged)
            ShowPicture(part, ImgFactory.LoadImage("Img/" + path));
    }

    static void ShowPicture(SceneObject part, Texture? picture)
    {
        if (part.Get<TextureWidget>() is { } large)
            large.Texture = picture;
        else if (part.Get<Picture>() is { } small)
            small.Texture = picture;
    }
}
