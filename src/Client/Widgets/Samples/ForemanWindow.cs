/*
 * Drives the window by the names of its parts: InitUIManager registers how each part gets its
 * content and what each control does, then OnStarted supplies the list and the grid with data. The
 * methods for content read the fields when a part is filled, and nothing watches those fields. So
 * whoever changes one must refill the parts that depend on it, as Try does for the patience and
 * the row handler for the chosen shift.
 */
using System.Numerics;

namespace Larkon.Client;

/// <summary>A sample window of widgets: a list of 20,000 rows, a grid with tooltips, and a bar that buttons change.</summary>
public sealed class ForemanWindow : UIManager2
{
    const int Shifts = 20_000;

    static readonly (string Picture, string Name, string Text)[] Finds =
    [
        ("icons/jewel", "A stone", "Blue in the daylight, green by the lamp."), ("icons/ring", "A ring", "Somebody has looked for it since spring."),
        ("icons/iron", "Iron", "Two bars, stamped in Kiln."), ("icons/key", "A key", "It fits nothing down here."),
        ("icons/pot", "A pot", "Still warm. Nobody says why."), ("icons/lantern", "A lantern", "Full of oil, and lost for a year."),
        ("icons/boot", "A boot", "The left one."), ("icons/bell", "A bell", "It rings a little flat."),
    ];

    long chosen = 1;
    float patience = 0.62f;
    float costOfTalk = 0.1f;
    bool isQuiet;
    SceneObject? glow;

    protected override void InitUIManager()
    {
        AddValue("Crew", (_, shift, _) => $"Shift {shift:N0}");
        // From 40 to 199: shift 5 gives 185 % 160 = 25, so 65 baskets.
        AddValue("Baskets", (_, shift, _) => $"[ffc85a]{40 + shift * 37 % 160}[-] baskets");
        AddValue("Dug", (bar, shift, _) =>
        {
            bar.Get<ProgressBar>()!.Value = shift * 13 % 100 / 100f;
            return ControlContent.Nothing;
        });
        AddValue("Shift", (row, shift, _) =>
        {
            // Set for both outcomes, because a reused row may still show the state of another
            // shift.
            row.Get<Toggle>()!.Value = shift == chosen;
            return ControlContent.Nothing;
        });
        AddValue("FindPicture", (_, find, _) => ControlContent.Picture(Finds[find].Picture));
        AddValue("Left", (_, _, _) => $"Patience: {patience * 100:0} of 100");
        EventButtonAdder("Close", OnBackButton);
        // Being quiet halves the change, also when the cost is negative: -0.1 then adds 0.05.
        EventButtonAdder("Talk", () => Try(patience - (isQuiet ? costOfTalk / 2 : costOfTalk)));
        EventButtonAdder("Wait", () => Try(patience + 0.1f));
        // "Wait" keeps the pump turning for ten seconds, "Talk" ends that after one more turn.
        EventButtonAdder("Wait", () => GetGameObject("Pump")?.Get<KXObjectAction>()?.Setp_01());
        EventButtonAdder("Talk", () => GetGameObject("Pump")?.Get<KXObjectAction>()?.Setp_02());
        EventToggleAdder("Quiet", isOn => isQuiet = isOn);
        // The last order lowers the cost below zero, so that talking raises the patience.
        EventPopupListAdder("Order", order => costOfTalk = order switch { 0 => 0.05f, 1 => 0.1f, _ => -0.1f });
    }

    protected override void OnStarted()
    {
        var list = Owner.FirstBelow<UIReuseGrid>()!;
        list.CellMade += row => row.Get<Toggle>()!.Clicked.Add(() =>
        {
            var before = chosen;
            // Read at the click and not when the row is made, since the row may have been refilled
            // for another shift.
            chosen = UIContents.KeyOf(row);
            // Keys begin with 1 and indexes with 0. Both rows are refilled, so that the old toggle
            // goes off and the new one on.
            list.UpdateCellData((int)before - 1);
            list.UpdateCellData((int)chosen - 1);
        });
        list.ChangeItem([.. Enumerable.Range(1, Shifts).Select(shift => new UIReuseContentsData(shift))]);
        GetGameObject("Cells")!.Get<WdgGridBuilder>()!.CellMade += static cell =>
            CSTooltipManager.OnAddEvent(cell, static shown => (Finds[UIContents.KeyOf(shown)].Name, Finds[UIContents.KeyOf(shown)].Text));
        UpdateGridByKeyValue("Cells", 0);
    }

    protected override void UpdateGridControls(WdgGridBuilder grid, long keyValue)
    {
        // Without this, filling the grid again would add the finds a second time.
        grid.ClearData();
        for (var find = 0; find < Finds.Length; find++)
            grid.AddData(new SortingData2 { KeyValue = find });
        grid.ReMakeTable();
    }

    void Try(float value)
    {
        var before = patience;
        // The limits make the exact comparisons with 0 and 1 below reliable. At 0.02 a talk for
        // 0.1 ends at 0, and the label shows a loss of 2, not 10.
        patience = Math.Clamp(value, 0, 1);
        UpdateProgressBar("Patience", patience);
        UpdateSkillValueLabel("Change", Percent(before), Percent(patience));
        UpdateControl(GetGameObject("Left")!, 0, 0, []);
        // Only on reaching zero, not on further talks there.
        if (patience == 0 && before > 0)
            CSEffectManager.OnPlayOneShot("SkillMagic/Effects/manaRitual", Vector3.Zero, GetGameObject("Portrait")!)?.Destroy(3);
        ShowGlow(patience == 1);
    }

    /// <summary>Shows an effect on the bar while it is full.</summary>
    void ShowGlow(bool isFull)
    {
        // Waiting at full patience comes here again; the check prevents a second glow.
        if (isFull && !glow.Exists())
            glow = CSEffectManager.OnPlay("Effect/Environment/IconHighlight/eff_timepvp_icon", Vector3.Zero, GetGameObject("Patience")!);
        else if (!isFull)
            glow?.Destroy();
    }

    static int Percent(float part) => (int)MathF.Round(part * 100);
}
