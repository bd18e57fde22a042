using System.Numerics;
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// What the pointer rests on tells about itself: in a tooltip, which a method of its name opens or the table "ToolTipUI" names, or
/// in a sentence from the table "Description".
/// </summary>
public sealed partial class GUIManager
{
    const float LongestLine = 252;

    /// <summary>A sentence stands nearer to the pointer than what is larger.</summary>
    static readonly Vector2 BesideSentence = new(12, 8);

    readonly Dictionary<string, bool> tellingParts = [];
    PnxControl? toldPart;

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

    /// <summary>Something else lies there now, or nothing: what was told is no longer true.</summary>
    internal void TellAnew(PnxControl source)
    {
        ControlMouseOut(source);
        // A list tells about the row below the pointer, not about itself.
        if (source is not PnxSlotList list)
            ControlMouseOver(source);
        else if (Game.Current.Router.Over is PnxSlot slot && slot.Parent == list)
            SlotMouseOver(list, slot.Index, slot.Data);
    }

    void SlotMouseOver(PnxSlotList list, int index, SortingData data)
    {
        toldPart = PartUnderPointer();
        if (toldPart != null)
            ControlMouseOver(toldPart);
        else
            TellAboutSlot(list, index, data);
    }

    void SlotMouseOut(PnxSlotList list, int index, SortingData data)
    {
        LeavePart();
        DeleteTooltipGUI(list);
        Serve(Service.Out, list, data, index);
    }

    /// <summary>In a row some pictures and texts tell something of their own. The pointer may come to them while it stays in the row.</summary>
    public void CheckRowParts()
    {
        if (Game.Current.Router.Over is not PnxSlot { Parent: PnxSlotList list } slot || list.IsImpossible(slot.Index))
            return;
        var part = PartUnderPointer();
        if (part == toldPart)
            return;
        LeavePart();
        toldPart = part;
        DeleteTooltipGUI(list);
        if (part != null)
            ControlMouseOver(part);
        else
            TellAboutSlot(list, slot.Index, slot.Data);
    }

    void LeavePart()
    {
        if (toldPart is { IsAlive: true } left)
            ControlMouseOut(left);
        toldPart = null;
    }

    /// <summary>The picture, text or bar in the row below the pointer that has something to tell.</summary>
    PnxControl? PartUnderPointer() =>
        Game.Current.Router.Over is PnxSlot { Data.IsHavingData: true } slot ? TellingPart(slot, Game.Current.Input.Pointer) : null;

    PnxControl? TellingPart(PnxContainerControl container, Vector2 pointer)
    {
        for (var i = container.Owner.Children.Count - 1; i >= 0; i--)
        {
            if (container.Owner.Children[i] is not { IsActive: true } at
                || at.Get<PnxControl>() is not { Visible: true } part || !part.CurViewPosition.Contains(pointer))
                continue;
            if (part is PnxContainerControl inner && TellingPart(inner, pointer) is { } deeper)
                return deeper;
            if ((part.Text.Length > 0 || part is PnxGauge || part.Image is { } picture && !picture.Name.EndsWith(ControlContent.NoPicture, StringComparison.Ordinal)) && HasSomethingToTell(part.Name))
                return part;
        }
        return null;
    }

    internal bool HasSomethingToTell(string control)
    {
        if (!tellingParts.TryGetValue(control, out var has))
        {
            has = ControlMethods.Find(Service.Over, control) != null || ControlMethods.Find(Service.Tip, control) != null
                || Data.GetTooltipPrefabName(control) != null || Data.GetKoreanName("Description", "DESC_DETAIL", control) != null;
            tellingParts[control] = has;
        }
        return has;
    }

    void TellAboutSlot(PnxSlotList list, int index, SortingData data)
    {
        var isServed = Serve(Service.Over, list, data, index);
        if (!data.IsHavingData)
            return;
        if (!isServed)
            AddTooltip(list, data.VarName, data.KeyValue);
        Describe(list);
    }

    /// <summary>What has no tooltip of its own is told about in a sentence.</summary>
    void Describe(PnxControl source)
    {
        if (!HasTooltip(source) && DescriptionOf(source) is { Length: > 0 } description)
            Open_5131_TLT_DescriptionTip(source, description);
    }

    /// <summary>Tells one text beside the pointer, in a window as large as that.</summary>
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
    /// What a control is there for, and below it what that costs now, one line for each way to pay. Coins and close buttons say the same everywhere:
    /// the table knows them by their picture or look.
    /// </summary>
    internal static string? DescriptionFromTable(PnxControl control, params IEnumerable<Goods> prices) =>
        StringManager.Instance.MakeString(TemplateFor(control), [], control.VarKeyName, control.VarKeyValue)
        + string.Concat(prices.Where(price => !price.All.IsEmpty).Select(price => $"{{N}}{{C FFC85A}}{price.InWords()}{{C ?}}"));

    static string? TemplateFor(PnxControl control) =>
        DescriptionOfName(control.Name) ?? (control is PnxButtonBase ? null : DescriptionOfName(control.Image?.Name)) ?? DescriptionOfName(control.Style.Name);

    internal static string? DescriptionOfName(string? name) => string.IsNullOrEmpty(name) ? null : Data.GetKoreanName("Description", "DESC_DETAIL", name);
}
