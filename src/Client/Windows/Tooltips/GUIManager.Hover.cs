using System.Numerics;
using Larkon.Client;
using static ZPGUIManager.DescriptionTip;

namespace ZPGUIManager;

/// <summary>
/// What the pointer rests on tells about itself: in a tooltip, which a method of its name opens or the table "ToolTipUI" names, or
/// in a sentence from the table "Description".
/// </summary>
public sealed partial class GUIManager
{
    void ControlMouseOver(PnxControl source)
    {
        if (!Serve(Service.Over, source))
            AddTooltip(source, source.VarKeyName, source.VarKeyValue);
        if (!HasTooltip(source) && DescriptionOf(source) is { Length: > 0 } description)
            Open_5131_TLT_DescriptionTip(source, description);
    }

    void ControlMouseOut(PnxControl source)
    {
        DeleteTooltipGUI(source);
        Serve(Service.Out, source);
    }

    void SlotMouseOver(PnxSlotList list, int index, SortingData data)
    {
        if (!Serve(Service.Over, list, data, index) && data.IsHavingData)
            AddTooltip(list, data.VarName, data.KeyValue);
    }

    void SlotMouseOut(PnxSlotList list, int index, SortingData data)
    {
        DeleteTooltipGUI(list);
        Serve(Service.Out, list, data, index);
    }

    /// <summary>Tells one text beside the pointer, in a window as large as that.</summary>
    public void Open_5131_TLT_DescriptionTip(PnxControl source, string description)
    {
        if (AddTooltip(source, DescriptionPath, source.VarKeyName, source.VarKeyValue, Sentence) is not { } window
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
            ? (method.Call(this, control, control.VarKeyName, control.VarKeyValue) as ControlContent?)?.Value
            : DescriptionFromTable(control);
        return string.Join("{N}", new[] { HudTips.TitleOf(control), description }.Where(text => !string.IsNullOrEmpty(text)));
    }

    static string? DescriptionFromTable(PnxControl control) =>
        StringManager.Instance.MakeString(Data.GetKoreanName("Description", "DESC_DETAIL", control.Name), [], control.VarKeyName, control.VarKeyValue);
}

file static class DescriptionTip
{
    public const float LongestLine = 252;

    /// <summary>A sentence stands nearer to the pointer than what is larger.</summary>
    public static readonly Vector2 Sentence = new(12, 8);

    public static string DescriptionPath => GUIManager.Convert("GUI/CompulsoryGUI/TooltipUI/5131_TLT_DescriptionTip");
}
