using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>One part of a reward: its picture, and the amount or name.</summary>
public readonly record struct RewardPart(Texture? Picture, string Text);

/// <summary>
/// Shows for some seconds what the player has received. Slips don't cover open windows or each other, and move when a window opens in their place.
/// </summary>
static class RewardSlip
{
    /// <summary>The upper edges of the possible places. Negative ones are measured from the bottom of the screen: above the lower bar and over it.</summary>
    static readonly float[] Places = [79, 149, 219, 289, -140, -70];

    const int MostParts = 5;
    const float UsualWidth = 400;
    const float Height = 70;
    const float Seconds = 4;
    const float ClosingSeconds = 0.1f;
    const float Edge = 22;
    const float Gap = 20;
    const float AfterPicture = 7;

    static string Path => GUIPath("GUI/CompulsoryGUI/QuestUI/RewardSlip");

    /// <summary>Shows a reward, and adds it to the chat if it is also given in words.</summary>
    public static void Show(string title, IReadOnlyList<RewardPart> parts, string? inWords = null)
    {
        if (inWords != null)
            MessageLines.Instance.Add(new MessageLine("", inWords));
        // Tries again later during a battle, while its result is shown, or if all places are taken.
        if (FreePlace() is not { } edge || ResultWindow.IsBattleResultOpen || Player.PlayerSpecialState == SPECIALSTATE.TBattle)
        {
            Game.Current.Calls.Book(1, nameof(RewardSlip), () => Show(title, parts));
            return;
        }
        var path = Enumerable.Range(0, int.MaxValue).Select(static number => $"{Path}{number}").First(static path => !Gui.IsOpened(path));
        if (parts.Count == 0 || BuildGUI(Path) is not { } built || Gui.AddGUIObject(path, built, 0, 0) is not { } slip)
            return;
        var heading = slip.GetControlByType<PnxLabel>("RewardSlip_LBL_Title")!;
        heading.Text = title;
        var width = Math.Max(Fill(slip, parts), heading.Measure(title, slip.Size.X * 2).X + 2 * Edge);
        foreach (var across in new PnxControl[] { slip, slip.GetControl("RewardSlip_BOX_Ground")!, heading })
            across.ForceSetSize(width, across.Rect.Height);
        slip.ForceSetXPosition(MathF.Round((Game.Current.Screen.X - width) / 2));
        slip.ForceSetYPosition(edge);
        UIController.ScaleOriginalFromZero(slip, 0.25, 0, "easeOutBack");
        UIController.ScaleZero(slip, ClosingSeconds, Seconds - ClosingSeconds, "easeInQuad");
        Gui.DeleteGUIObjectWithDelay(path, Seconds);
        slip.Owner.Add<SlipPlace>();
    }

    /// <summary>
    /// The upper edge of the first free place where a slip covers no window, or null. If windows cover all places, the last one (over the lower bar) is used,
    /// or the first one while a dialog is shown at the bottom.
    /// </summary>
    static float? FreePlace(PnxWindow? moving = null)
    {
        var taken = Gui.OpenWindows.Where(static path => path.StartsWith(Path, StringComparison.OrdinalIgnoreCase)).Select(Gui.FindGUIWindow)
            .Where(slip => slip != moving).Select(static slip => slip!.Rect.Y).ToList();
        var edges = Places.Select(static place => place < 0 ? Game.Current.Screen.Y + place : place).ToList();
        var last = Overlays.HidesTalk(SlipAt(edges[^1])) ? edges[0] : edges[^1];
        return edges.Where(static edge => !Overlays.HidesWindow(SlipAt(edge))).Append(last).Cast<float?>()
            .FirstOrDefault(edge => !taken.Contains(edge!.Value));

        static Rect SlipAt(float edge) => new((Game.Current.Screen.X - UsualWidth) / 2, edge, UsualWidth, Height);
    }

    sealed class SlipPlace : Behaviour
    {
        protected override void OnFrame()
        {
            if (Owner.Get<PnxWindow>() is { } slip && Overlays.HidesWindow(slip.Rect) && FreePlace(slip) is { } edge && edge != slip.Rect.Y)
                slip.ForceSetYPosition(edge);
        }
    }

    /// <summary>Puts the parts side by side.</summary>
    /// <returns>The width that they need.</returns>
    static float Fill(PnxWindow slip, IReadOnlyList<RewardPart> parts)
    {
        var x = Edge;
        for (var i = 0; i < Math.Min(parts.Count, MostParts); i++)
        {
            var picture = slip.GetControl($"RewardSlip_PIC_{i + 1}")!;
            var text = slip.GetControlByType<PnxLabel>($"RewardSlip_LBL_{i + 1}")!;
            (picture.Visible, text.Visible, picture.Image, text.Text) = (true, true, parts[i].Picture, parts[i].Text);
            picture.ForceSetXPosition(x);
            text.ForceSetXPosition(x + picture.Size.X + AfterPicture);
            text.ForceSetSize(MathF.Ceiling(text.Measure(parts[i].Text, Game.Current.Screen.X).X) + 2, text.Size.Y);
            x = text.Rect.Right + Gap;
        }
        return x - Gap + Edge;
    }
}
