/*
 * Keeps a choice as an index into Items and shows its text on a label below the button. Click
 * opens or closes a list built under the root widget's object, with a row for each item. A row's
 * click sets Index, which updates the label and runs Changed, and then closes the list. While the
 * list is open, OnFrame watches for presses outside it.
 */
using System.Numerics;

namespace Larkon.Engine;

/// <summary>A button that shows one of several texts. A click opens a list to choose from; a press elsewhere closes it.</summary>
public class PopupList : Button
{
    const float RowHeight = 26;
    const float Inset = 6;

    Label? caption;
    SceneObject? list;

    public string[] Items { get; set { field = value; ShowChoice(); } } = [];

    /// <summary>The index of the chosen item, or -1.</summary>
    public int Index
    {
        get;
        set
        {
            if (field == value)
                return;
            // Stored before Changed runs, so that its callbacks already read the new Value.
            field = value;
            ShowChoice();
            Changed.Run(this);
        }
    } = -1;

    public string Value => Index >= 0 && Index < Items.Length ? Items[Index] : "";

    /// <summary>Called once for every change of the choice.</summary>
    public Callbacks Changed { get; } = new();

    public override void Click()
    {
        if (list.Exists())
            Close();
        else if (Items.Length > 0)
            Open();
        base.Click();
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        caption = Owner.FirstBelow<Label>() ?? new SceneObject("Choice", Owner).Add<Label>();
        ShowChoice();
    }

    protected internal override void OnFrame()
    {
        var input = Game.Current.Input;
        // A press on the button itself is left to Click: if it closed the list here, the click
        // that follows would open it again.
        if (list.Exists() && input.WasPressed(PointerButton.Left) && !IsOwn(Game.Current.Router.Hit(input.Pointer)))
            Close();
    }

    /// <summary>
    /// The list is not below the button in the tree, so it has to be removed explicitly.
    /// </summary>
    protected internal override void OnDisabled() => Close();

    void ShowChoice()
    {
        // Items and Index can be set before OnCreated has found the label; OnCreated then shows
        // the choice.
        if (caption.Exists())
            caption.Text = Value;
    }

    bool IsOwn(IPointerTarget? hit)
    {
        if (hit == this)
            return true;
        for (var at = (hit as Widget)?.Owner; at != null; at = at.Parent)
        {
            if (at == list)
                return true;
        }
        return false;
    }

    void Close()
    {
        list?.Destroy();
        list = null;
    }

    /// <summary>Opens the list in front of everything: below the button, or above it if there is more room.</summary>
    void Open()
    {
        if (Game.Current.Widgets.Root is not { } root)
            return;
        var height = Items.Length * RowHeight + 2 * Inset;
        var own = Box.Transformed(Owner.Flat);
        var middle = own.Centre;
        // Here y grows upwards, so own.Y is the button's lower edge. With a root height of 720, an
        // own.Y of -300 and three items (height 90), the list would reach -390, below the edge at
        // -360, and opens above.
        var isAbove = middle.Y < 0 && own.Y - height < -root.ActiveHeight / 2;
        list = SceneObject.Build("List", root.Owner, built =>
        {
            built.LocalPosition = new Vector3(middle.X, isAbove ? own.Bottom + height / 2 : own.Y - height / 2, 0);
            var panel = built.Add(new Panel { SortingOrder = int.MaxValue, Size = new Vector2(own.Width, height), IsTouchable = true });
            panel.Style = Look("Tooltip");
            for (var i = 0; i < Items.Length; i++)
                AddRow(built.AddChild(Items[i]), i, own.Width - 2 * Inset);
        });
    }

    void AddRow(SceneObject at, int index, float width)
    {
        var row = at.Add(new Toggle { Value = index == Index, Style = Look("Row"), Rect = new Rect(Inset, Inset + index * RowHeight, width, RowHeight) });
        row.Clicked.Add(() =>
        {
            // Choosing the present item again changes nothing and runs no Changed, but still
            // closes the list.
            Index = index;
            Close();
        });
        at.AddChild("Text").Add(new Label { Text = Items[index], Size = new Vector2(width, RowHeight) });
    }

    static Style Look(string name) => Game.Current.Templates.Skin.Find(name)?.Copy() ?? new Style();
}
