namespace Larkon.Client;

/// <summary>
/// The controller of a window made of widgets; it stands on the window's outermost object. Every part that has a value of its own,
/// or a text in the table of texts, is filled by its name.
/// </summary>
public abstract partial class UIManager2 : Behaviour
{
    /// <summary>Names the values of the window's parts and what its buttons do. Runs once, when the window has been made.</summary>
    protected abstract void InitUIManager();

    /// <summary>Shows, hides or fills the window or a part of it.</summary>
    /// <param name="part">The name of the part; a part that is missing is left alone.</param>
    public virtual void OnMsg2(UIMessage message, long keyName, long keyValue, string part = "")
    {
        if ((message == UIMessage.UI_UPDATE ? Owner : Owner.FindBelow(part)) is not { } target)
            return;
        if (message == UIMessage.UI_DISABLEACTIVE_GAMEOBJECT)
        {
            target.ActiveSelf = false;
            return;
        }
        if (message == UIMessage.UI_UPDATE_PAR_GAMEOBJECT)
            ShowAll(target);
        UpdateContents(target, keyName, keyValue, [], hiddenToo: message != UIMessage.UI_UPDATE_IN_CHILDRENS);
    }

    /// <summary>Fills the window once more for what it shows.</summary>
    public void Refresh()
    {
        var shown = Owner.Get<UIContents>();
        OnMsg2(UIMessage.UI_UPDATE, shown?.KeyName ?? 0, shown?.KeyValue ?? 0);
    }

    /// <summary>Fills a grid for a key, and shows it.</summary>
    public void UpdateGridByKeyValue(string grid, long keyValue)
    {
        if (GetGameObject(grid) is not { } found)
            return;
        found.ActiveSelf = true;
        if (found.Get<WdgGridBuilder>() is { } builder)
            UpdateGridControls(builder, keyValue);
    }

    /// <summary>The same for what one of its cells is about: somebody looks into a chest.</summary>
    public void UpdateGridByIndex(string grid, int index)
    {
        if (GetGameObject(grid)?.Get<WdgGridBuilder>()?.GetSortData(index) is { } cell)
            UpdateGridByKeyValue(grid, cell.KeyValue);
    }

    /// <summary>Gives a grid its cells.</summary>
    protected virtual void UpdateGridControls(WdgGridBuilder grid, long keyValue) { }

    /// <summary>A toggle in a cell of a grid was turned over.</summary>
    protected internal virtual void ToggleEventHandlerOnlyGrid(Toggle toggle) { }

    /// <summary>What the button does that closes the window.</summary>
    protected internal virtual void OnBackButton() => UIPrefabManager.Instance.UIDelete(Owner.Name);

    /// <summary>The first part with this name; one that is missing is reported.</summary>
    protected SceneObject? GetGameObject(string name)
    {
        if (Owner.FindBelow(name) is { } found)
            return found;
        Log.Error($"The window '{Owner.Name}' has no '{name}'.");
        return null;
    }

    protected void EventButtonAdder(string name, Action clicked) => GetGameObject(name)?.Get<Button>()?.Clicked.Add(clicked);

    /// <summary>The same for several buttons that do alike: which one it was is told.</summary>
    protected void EventButtonAdder_ParamGameObject(string name, Action<SceneObject> clicked)
    {
        if (GetGameObject(name) is { } button)
            button.Get<Button>()?.Clicked.Add(() => clicked(button));
    }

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

    static void ShowAll(SceneObject tree)
    {
        tree.ActiveSelf = true;
        foreach (var child in tree.Children.ToArray())
            ShowAll(child);
    }
}
