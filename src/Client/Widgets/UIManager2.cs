namespace Larkon.Client;

/// <summary>What a part of a window shows for a key; nothing, when it has been shown already.</summary>
/// <param name="part">The object with the widget.</param>
/// <param name="keyValue">The key of the window, or of the cell around the part.</param>
/// <param name="parameters">Up to three more numbers, in cells.</param>
public delegate ControlContent WidgetValue(SceneObject part, long keyValue, IReadOnlyList<long> parameters);

/// <summary>
/// The controller of a window made of widgets; it stands on the window's outermost object. Every part that has a value of its own,
/// or a text in the table of texts, is filled by its name.
/// </summary>
public abstract class UIManager2 : Behaviour
{
    const double TimeOfBars = 0.3;

    readonly Dictionary<string, WidgetValue> values = [];

    /// <summary>Names the values of the window's parts and what its buttons do. Runs once, when the window has been made.</summary>
    protected abstract void InitUIManager();

    /// <summary>Fills the window for a key.</summary>
    public virtual void Refresh(long keyName, long keyValue) => UpdateContents(Owner, keyName, keyValue);

    /// <summary>Fills everything in a tree, hidden parts too.</summary>
    public void UpdateContents(SceneObject tree, long keyName, long keyValue, params IReadOnlyList<long> parameters)
    {
        UpdateControl(tree, keyName, keyValue, parameters);
        foreach (var child in tree.Children.ToArray())
            UpdateContents(child, keyName, keyValue, parameters);
    }

    /// <summary>Fills one part, which remembers its key for those who are asked about it later.</summary>
    /// <param name="known">What it showed for this key before, if nothing has changed since.</param>
    /// <returns>What it shows now; nothing, when its value has shown itself.</returns>
    public ControlContent UpdateControl(
        SceneObject part, long keyName, long keyValue, IReadOnlyList<long> parameters, ControlContent? known = null)
    {
        var contents = part.GetOrAdd<UIContents>();
        (contents.KeyName, contents.KeyValue, contents.Params) = (keyName, keyValue, parameters);
        var content = known is { IsNothing: false } shown ? shown
            : values.GetValueOrDefault(part.Name) is { } value ? value(part, keyValue, parameters)
            : StringManager.Instance.GetStringFromUITable2(part.Name, keyName, keyValue) is { Value: { Length: > 0 } } text ? text
            : ControlContent.Nothing;
        Show(part, content);
        return content;
    }

    /// <summary>The first part with this name; one that is missing is reported.</summary>
    public SceneObject? GetGameObject(string name)
    {
        if (Owner.FindBelow(name) is { } found)
            return found;
        Log.Error($"The window '{Owner.Name}' has no '{name}'.");
        return null;
    }

    /// <summary>Moves a bar to a new value.</summary>
    protected void UpdateProgressBar(string name, float value)
    {
        if (GetGameObject(name)?.Get<ProgressBar>() is not { } bar || bar.Value == value)
            return;
        bar.Owner.CancelTweens();
        bar.Owner.Tween(bar.Value, value, TimeOfBars, now => bar.Value = now, "linear");
    }

    protected void AddValue(string part, WidgetValue value) => values[part] = value;

    protected void EventButtonAdder(string name, Action clicked) => GetGameObject(name)?.Get<Button>()?.Clicked.Add(clicked);

    protected void EventToggleAdder(string name, Action<bool> changed)
    {
        if (GetGameObject(name)?.Get<Toggle>() is { } toggle)
            toggle.Changed.Add(() => changed(toggle.Value));
    }

    protected void EventPopupListAdder(string name, Action<int> changed)
    {
        if (GetGameObject(name)?.Get<PopupList>() is { } list)
            list.Changed.Add(() => changed(list.Index));
    }

    protected override void OnCreated() => InitUIManager();

    protected override void OnDestroyed() => UIPrefabManager.Instance.Forget(this);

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

/// <summary>What a part of a window was last filled for.</summary>
public sealed class UIContents : Behaviour
{
    public long KeyName { get; set; }

    public long KeyValue { get; set; }

    public IReadOnlyList<long> Params { get; set; } = [];

    /// <summary>The key of the cell or window to which a part belongs.</summary>
    public static long KeyOf(SceneObject part) => part.Get<UIContents>()?.KeyValue ?? 0;
}
