using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Shows tooltips for the control below the pointer: opened by its Over method, named in the table "ToolTipUI", or a short text from its Tip method
/// or the table "Description".
/// </summary>
public sealed partial class GUIManager
{
    const float LongestLine = 252;

    /// <summary>The distance of short texts from the pointer. They are nearer than other tooltips.</summary>
    static readonly Vector2 BesideSentence = new(12, 8);

    readonly Dictionary<string, bool> controlsWithTooltip = [];
    PnxControl? describedPart;

    static string DescriptionPath => GUIPath("GUI/CompulsoryGUI/TooltipUI/5131_TLT_DescriptionTip");

    void ControlMouseOver(PnxControl source)
    {
        if (!Serve(Service.Over, source))
            AddTooltip(source, source.VarKeyName, source.VarKeyValue);
        Describe(source);
    }

    void ControlMouseOut(PnxControl source)
    {
        DeleteTooltipGUI(source);
        Serve(Service.Out, source);
    }

    /// <summary>Opens a control's tooltip again after its content has changed.</summary>
    internal void TellAnew(PnxControl source)
    {
        ControlMouseOut(source);
        // In a list, the tooltip describes the row below the pointer.
        if (source is not PnxSlotList list)
            ControlMouseOver(source);
        else if (Game.Current.Router.Over is PnxSlot slot && slot.Parent == list)
            SlotMouseOver(list, slot.Index, slot.Data);
    }

    void SlotMouseOver(PnxSlotList list, int index, SortingData data)
    {
        describedPart = PartUnderPointer();
        if (describedPart != null)
            ControlMouseOver(describedPart);
        else
            DescribeSlot(list, index, data);
    }

    void SlotMouseOut(PnxSlotList list, int index, SortingData data)
    {
        LeavePart();
        DeleteTooltipGUI(list);
        Serve(Service.Out, list, data, index);
    }

    /// <summary>Updates the tooltip when the pointer moves to another part of the same row. Some pictures and texts in a row have their own.</summary>
    public void CheckRowParts()
    {
        if (Game.Current.Router.Over is not PnxSlot { Parent: PnxSlotList list } slot || list.IsImpossible(slot.Index))
            return;
        var part = PartUnderPointer();
        if (part == describedPart)
            return;
        LeavePart();
        describedPart = part;
        DeleteTooltipGUI(list);
        if (part != null)
            ControlMouseOver(part);
        else
            DescribeSlot(list, slot.Index, slot.Data);
    }

    void LeavePart()
    {
        if (describedPart is { IsAlive: true } left)
            ControlMouseOut(left);
        describedPart = null;
    }

    /// <summary>The picture, text or gauge below the pointer that has its own tooltip; null if none has.</summary>
    PnxControl? PartUnderPointer() =>
        Game.Current.Router.Over is PnxSlot { Data.IsHavingData: true } slot ? FindPartWithTooltip(slot, Game.Current.Input.Pointer) : null;

    PnxControl? FindPartWithTooltip(PnxContainerControl container, Vector2 pointer)
    {
        for (var i = container.Owner.Children.Count - 1; i >= 0; i--)
        {
            if (container.Owner.Children[i] is not { IsActive: true } at
                || at.Get<PnxControl>() is not { Visible: true } part || !part.CurViewPosition.Contains(pointer))
                continue;
            if (part is PnxContainerControl inner && FindPartWithTooltip(inner, pointer) is { } deeper)
                return deeper;
            if ((part.Text.Length > 0 || part is PnxGauge || part.Image is { } picture && !picture.Name.EndsWith(ControlContent.NoPicture, StringComparison.Ordinal)) && HasSomethingToTell(part.Name))
                return part;
        }
        return null;
    }

    internal bool HasSomethingToTell(string control)
    {
        if (!controlsWithTooltip.TryGetValue(control, out var has))
        {
            has = ControlMethods.Find(Service.Over, control) != null || ControlMethods.Find(Service.Tip, control) != null
                || Data.GetTooltipPrefabName(control) != null || Data.GetKoreanName("Description", "DESC_DETAIL", control) != null;
            controlsWithTooltip[control] = has;
        }
        return has;
    }

    void DescribeSlot(PnxSlotList list, int index, SortingData data)
    {
        var isServed = Serve(Service.Over, list, data, index);
        if (!data.IsHavingData)
            return;
        if (!isServed)
            AddTooltip(list, data.VarName, data.KeyValue);
        Describe(list);
    }

    /// <summary>Shows a short text if the control has no other tooltip.</summary>
    void Describe(PnxControl source)
    {
        if (!HasTooltip(source) && DescriptionOf(source) is { Length: > 0 } description)
            Open_5131_TLT_DescriptionTip(source, description);
    }

    /// <summary>Shows a text beside the pointer, in a window of the same size.</summary>
    public void Open_5131_TLT_DescriptionTip(PnxControl source, string description)
    {
        if (AddTooltip(source, DescriptionPath, source.VarKeyName, source.VarKeyValue, BesideSentence) is not { } window
            || window.GetControlByType<PnxLabel>("5131_LBL_Tip") is not { } label)
            return;
        var around = window.InitRect.Size - label.InitRect.Size;
        var size = label.Measure(description, LongestLine);
        label.Text = description;
        label.ForceSetSize(MathF.Ceiling(size.X) + 1, MathF.Ceiling(size.Y));
        window.ForceSetSize(label.Size.X + around.X, label.Size.Y + around.Y);
        window.Owner.Parent?.Get<CSToolTipController>()?.InitByMousePosition();
    }

    string DescriptionOf(PnxControl control)
    {
        var description = ControlMethods.Find(Service.Tip, control.Name) is { } method
            ? (method.Call(control, control.VarKeyName, control.VarKeyValue) as ControlContent?)?.Value
            : DescriptionFromTable(control);
        return string.Join("{N}", new[] { HudTips.TitleOf(control), description }.Where(text => !string.IsNullOrEmpty(text)));
    }

    /// <summary>
    /// The description of a control from the tables, followed by its current prices, one line for each way to pay. Coins and close buttons share a
    /// description, which is found by their picture or style.
    /// </summary>
    internal static string? DescriptionFromTable(PnxControl control, params IEnumerable<Goods> prices) =>
        StringManager.Instance.MakeString(TemplateFor(control), [], control.VarKeyName, control.VarKeyValue)
        + string.Concat(prices.Where(price => !price.All.IsEmpty).Select(price => $"{{N}}{{C FFC85A}}{price.InWords()}{{C ?}}"));

    static string? TemplateFor(PnxControl control) =>
        DescriptionOfName(control.Name) ?? (control is PnxButtonBase ? null : DescriptionOfName(control.Image?.Name)) ?? DescriptionOfName(control.Style.Name);

    internal static string? DescriptionOfName(string? name) => string.IsNullOrEmpty(name) ? null : Data.GetKoreanName("Description", "DESC_DETAIL", name);
}
