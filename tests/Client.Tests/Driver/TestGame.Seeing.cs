using System.Text;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>The controls, texts and pictures that the player sees.</summary>
public sealed partial class TestGame
{
    /// <summary>The texts on the screen by windows, from front to back.</summary>
    public string Screen
    {
        get
        {
            var texts = new StringBuilder();
            foreach (var form in PnxFormsManager.Instance.Forms.Reverse())
            {
                texts.AppendLine($"--- {form.SingleWindow?.Name}");
                foreach (var control in VisibleIn(form.SingleWindow).Where(control => control.Text.Length > 0))
                    texts.AppendLine($"{control.Name}: {control.Text}");
            }
            return texts.ToString();
        }
    }

    /// <summary>All visible controls, those of the front window first.</summary>
    public static IEnumerable<PnxControl> Seen =>
        PnxFormsManager.Instance.Forms.Reverse().Where(form => form.Visible).SelectMany(form => VisibleIn(form.SingleWindow));

    /// <summary>The visible control with this name. If several windows have one, the front one counts.</summary>
    public T Get<T>(string name) where T : PnxControl =>
        Find<T>(name) ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} '{name}' to be seen. The screen shows:\n{Screen}");

    public PnxControl Get(string name) => Get<PnxControl>(name);

    /// <summary>The control of a slot in a list or icon table.</summary>
    public PnxSlot Get(string list, int index) => Get<PnxSlotList>(list).GetSlot(index)
        ?? throw new KeyNotFoundException($"Place {index} of '{list}' is not in view.");

    public bool Sees(string name) => Find<PnxControl>(name) != null;

    public string Text(string name) => Get(name).Text;

    public bool SeesWidget(string name) => FindWidget(name) != null;

    /// <summary>All texts in a slot of a list, in the order of its controls.</summary>
    public string[] Texts(string list, int index) => [.. VisibleIn(Get(list, index)).Select(control => control.Text).Where(text => text.Length > 0)];

    /// <summary>The drawing commands of the current frame.</summary>
    public DrawCommand[] Picture()
    {
        var canvas = new Canvas();
        Game.Draw(canvas);
        return canvas.Commands.ToArray();
    }

    static Widget? FindWidget(string name) =>
        CS2DAssetManager.UIMainRoot.AllBelow<Widget>().FirstOrDefault(widget => widget.Owner.Name == name && widget.Owner.IsActive && widget.IsShown);

    static T? Find<T>(string name) where T : PnxControl => Seen.OfType<T>().FirstOrDefault(control => control.Name == name);

    static IEnumerable<PnxControl> VisibleIn(PnxControl? control)
    {
        if (control is not { Visible: true, Owner.IsActive: true })
            yield break;
        yield return control;
        foreach (var child in control.Owner.Children)
        {
            foreach (var inner in VisibleIn(child.Get<PnxControl>()))
                yield return inner;
        }
    }
}
