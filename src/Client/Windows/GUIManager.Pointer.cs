using System.Numerics;
using Larkon.Client;
using static Larkon.Client.ArrowBtnPos;
using static Larkon.Shared.GameConstants;

namespace ZPGUIManager;

/// <summary>The pointer: a small window with a picture of a mouse beside the control to click next. There is only one.</summary>
public sealed partial class GUIManager
{
    /// <summary>The direction in which the pointer points, by mission. The first two ids of each row are for pointers without a mission.</summary>
    internal static readonly Dictionary<long, ArrowBtnPos> PointerSides = new (ArrowBtnPos Side, long[] Quests)[]
    {
        (ABP_East, [CONST_TUTORIAL_TEMPQUESTID_LE, CONST_TUTORIAL_TEMPQUESTID_RE, 163, 164]),
        (ABP_West, [CONST_TUTORIAL_TEMPQUESTID_LW, CONST_TUTORIAL_TEMPQUESTID_RW, 1, 4, 6, 7, 11, 12, 23, 28, 31, 32, 170, 191, 193, 198, 199]),
        (ABP_South,
        [
            CONST_TUTORIAL_TEMPQUESTID_LS, CONST_TUTORIAL_TEMPQUESTID_RS,
            3, 8, 9, 22, 29, 41, 42, 43, 145, 147, 149, 161, 165, 166, 167, 168, 169, 183, 196, 197,
        ]),
        (ABP_North,
        [
            CONST_TUTORIAL_TEMPQUESTID_LN, CONST_TUTORIAL_TEMPQUESTID_RN, 2, 14, 17, 44, 47, 148, 162, 194, 195,
            10101, 10102, 10103, 10104, 10105, 10106, 10107, 10108, 10301, 11060,
        ]),
    }.SelectMany(row => row.Quests.Select(quest => (quest, row.Side))).ToDictionary();

    HighlightFrame? pointed;
    ArrowBtnPos pointedSide;

    public bool IsHavingMouseLeftUI => pointed != null;

    internal PnxControl? PointedControl => pointed?.Target;

    /// <summary>
    /// Whether the control with the pointer is hidden or disabled, but its frame still exists. A frame in a hidden group is not updated and can't
    /// remove itself.
    /// </summary>
    internal bool IsPointedHidden => pointed is { IsWanted: false };

    static string PointerPath => GUIPath("GUI/CompulsoryGUI/TutorialUI/5468_WIN_MousClick");

    /// <summary>Removes a mission's pointer together with the frame.</summary>
    public void DeleteMouseLeftClickUI(long quest)
    {
        if (pointed?.Quest != quest)
            return;
        pointed.Owner.Destroy();
        DeletePointer();
    }

    /// <summary>Removes a mission's pointer, but not the frame.</summary>
    /// <returns>Whether the mission had the pointer.</returns>
    public bool DeleteMouseLeftUIOnInventory(long quest)
    {
        if (pointed?.Quest != quest)
            return false;
        DeletePointer();
        return true;
    }

    /// <summary>Removes the pointer if its frame was destroyed.</summary>
    internal void Forget(HighlightFrame frame)
    {
        if (pointed == frame)
            DeletePointer();
    }

    void DeletePointer()
    {
        pointed = null;
        DeleteGUIObject(PointerPath);
    }

    void PointAt(HighlightFrame frame)
    {
        if (SideFor(frame) is not { } wanted || AddGUIObject(PointerPath) is not { } window)
            return;
        var side = ChooseSide(wanted, frame.Target, window.Size);
        (pointed, pointedSide) = (frame, side);
        MapArrows.ClearArrowBtns();
        var picture = side switch { ABP_East => "Right", ABP_West => "Left", ABP_South => "Down", _ => "Top" };
        var button = frame.Quest is >= CONST_TUTORIAL_TEMPQUESTID_RE and <= CONST_TUTORIAL_TEMPQUESTID_RN && !GlobalConfig.Instance.IsMobile ? 'R' : 'L';
        foreach (var group in window.ChildControls)
            group.Visible = group.Name == $"5468_GRP_{button}Mouse{picture}";
        FollowPointed(frame);
    }

    /// <summary>
    /// Keeps the pointer beside its control when that moves. The pointer of a button around the map is hidden while a window is there; the frame
    /// stays.
    /// </summary>
    internal void FollowPointed(HighlightFrame frame)
    {
        if (pointed != frame || FindGUIWindow(PointerPath) is not { } window)
            return;
        var place = PlaceBeside(frame.Target, pointedSide, window.Size);
        window.ForceSetPosition(place.X, place.Y);
        window.Visible = frame.Target.ParentWindow is { Frame: WindowFrame.Framed } || !Overlays.HidesFramed(place);
    }

    static Rect PlaceBeside(PnxControl target, ArrowBtnPos side, Vector2 size)
    {
        var control = target.CurViewPosition;
        var middle = new Rect(control.Centre - size / 2, size);
        return side switch
        {
            ABP_East => middle with { X = control.X - size.X },
            ABP_West => middle with { X = control.Right },
            ABP_South => middle with { Y = control.Y - size.Y },
            _ => middle with { Y = control.Bottom + target.Style.Offset.Y }, // The name of a round button is below it.
        };
    }

    /// <summary>
    /// Chooses the side of the control for the pointer: the wanted one, unless the pointer would leave the screen or cover other usable controls or
    /// the title. Around the map on phones, boxes with a tooltip must stay visible too.
    /// </summary>
    ArrowBtnPos ChooseSide(ArrowBtnPos wanted, PnxControl target, Vector2 size)
    {
        var hasSigns = GlobalConfig.Instance.IsMobile && IsAroundMap(target);
        var others = WindowsBeside(target).SelectMany(window => window.GetControlByTypes<PnxControl>().Where(IsInTheWay)
            .Select(static other => other.CurViewPosition).Append(window.Title)).ToList();
        var screen = Game.Current.Screen;
        return new[] { wanted, ABP_West, ABP_East, ABP_North, ABP_South }.MinBy(side =>
        {
            var place = PlaceBeside(target, side, size);
            return (place.X < 0 || place.Y < 0 || place.Right > screen.X || place.Bottom > screen.Y, others.Count(other => !other.Intersect(place).IsEmpty));
        });

        bool IsInTheWay(PnxControl other) => other != target && other is { IsShown: true, Enabled: true }
            && (other is PnxButtonBase or PnxToggle or PnxTextInput || (hasSigns && other is PnxBox && HasSomethingToTell(other.Name)));
    }

    static bool IsAroundMap(PnxControl control) => control.Owner.GetAbove<PnxForm>() is { FormDepth: GUIDepth.Bottom };

    /// <summary>The window of a control. The bars around the map consist of several windows, so all of them are returned.</summary>
    static IEnumerable<PnxWindow> WindowsBeside(PnxControl control)
    {
        if (control.ParentWindow is not { } own)
            return [];
        return IsAroundMap(control)
            ? PnxFormsManager.Instance.Forms.Where(static form => form is { FormDepth: GUIDepth.Bottom, Visible: true, Owner.IsActive: true })
                .Select(static form => form.SingleWindow).OfType<PnxWindow>()
            : [own];
    }

    /// <summary>The direction of the pointer for a frame; null if it has none. On phones it avoids the right half of the screen.</summary>
    static ArrowBtnPos? SideFor(HighlightFrame frame)
    {
        if (frame.Quest <= CONST_TUTORIAL_TEMPQUESTID_NON)
            return null;
        if (GlobalConfig.Instance.IsMobile)
        {
            if (frame.Quest == 4 || frame.Target.Name == PhoneGuidance.PhoneMenuButton)
                return ABP_East;
            if (PointerSides.GetValueOrDefault(frame.Quest, ABP_Non) == ABP_West && frame.Target.AbsoluteLocation.X > Game.Current.Screen.X / 2)
                return ABP_East;
        }
        return PointerSides.TryGetValue(frame.Quest, out var side) ? side : null;
    }
}
