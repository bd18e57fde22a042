namespace Larkon.Client;

/// <summary>
/// The controller of a window made of widgets, on the window's outermost object. Each part
/// with a method of its own, or with an entry in the table of texts, is filled by its name.
/// </summary>
public abstract partial class UIManager2 : Behaviour
{
    /// <summary>Sets the methods for the content of parts and for the buttons. Called once, when the window has been created.</summary>
    protected abstract void InitUIManager();

    /// <summary>Shows, hides or fills the window or a part of it.</summary>
    /// <param name="part">The name of the part. If it doesn't exist, nothing happens.</param>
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

    /// <summary>Fills the window again for the same key.</summary>
    public void Refresh()
    {
        var shown = Owner.Get<UIContents>();
        OnMsg2(UIMessage.UI_UPDATE, shown?.KeyName ?? 0, shown?.KeyValue ?? 0);
    }

    public void UpdateGridByKeyValue(string grid, long keyValue)
    {
        if (GetGameObject(grid) is not { } found)
            return;
        found.ActiveSelf = true;
        if (found.Get<WdgGridBuilder>() is { } builder)
            UpdateGridControls(builder, keyValue);
    }

    /// <summary>Fills a grid for the key of one of its cells, such as to show the content of a chest.</summary>
    public void UpdateGridByIndex(string grid, int index)
    {
        if (GetGameObject(grid)?.Get<WdgGridBuilder>()?.GetSortData(index) is { } cell)
            UpdateGridByKeyValue(grid, cell.KeyValue);
    }

    /// <summary>Sets the cells of a grid for a key.</summary>
    protected virtual void UpdateGridControls(WdgGridBuilder grid, long keyValue) { }

    /// <summary>Called when a toggle in a cell of a grid has changed.</summary>
    protected internal virtual void ToggleEventHandlerOnlyGrid(Toggle toggle) { }

    /// <summary>Called when the player goes back, such as with Escape. Closes the window.</summary>
    protected internal virtual void OnBackButton() => UIPrefabManager.Instance.UIDelete(Owner.Name);

    /// <summary>The first part with this name. A missing part is logged as an error.</summary>
    protected SceneObject? GetGameObject(string name)
    {
        if (Owner.FindBelow(name) is { } found)
            return found;
        Log.Error($"The window '{Owner.Name}' has no '{name}'.");
        return null;
    }

    protected void EventButtonAdder(string name, Action clicked) => GetGameObject(name)?.Get<Button>()?.Clicked.Add(clicked);

    /// <summary>Sets an action for several buttons. It gets the clicked button.</summary>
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
