/*
 * Keeps a row of effect icons and a formation label for each side of the battle. ShowBuffInfoUI
 * hides the side's icons, then UpdateBuffImg walks the commander's effects and has ShowBuff reuse
 * or build one window per place. The windows are named by template and place, and buffWindows
 * remembers those names so that they can be hidden or deleted later. The guild war effect ids are
 * a separate list per side that the icons don't read.
 */
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The effect icons below the two portraits: what makes a commander stronger or weaker.</summary>
public sealed partial class CSBattleObjectMgr
{
    const float BuffGap = 2;

    readonly Dictionary<KXDirection, List<string>> buffWindows = new() { [KXDirection.LEFT] = [], [KXDirection.RIGHT] = [] };
    readonly Dictionary<KXDirection, List<long>> guildWarBuffs = new() { [KXDirection.LEFT] = [], [KXDirection.RIGHT] = [] };

    /// <summary>
    /// Returns the list itself, so a caller that keeps it sees later additions and clearing.
    /// </summary>
    public IReadOnlyList<long> GetList_GWarBuffID(KXDirection direction) => guildWarBuffs[direction];

    public void Clear_GWarBuffID(KXDirection direction) => guildWarBuffs[direction].Clear();

    public void Add_GWarBuffID(KXDirection direction, long buffID) => guildWarBuffs[direction].Add(buffID);

    /// <summary>Replaces the effect icons on a side by those of this commander.</summary>
    public void ShowBuffInfoUI(KXDirection direction, long cmd_id)
    {
        // Hiding comes first because ShowBuff only reactivates the places it fills; icons left
        // over from a commander with more effects would otherwise stay visible.
        SetActiveAllBuffInfoUI(direction, false);
        if (CSBuffBasicManager.Instance.IsBattleBuffView)
            UpdateBuffImg(direction, cmd_id);
        ShowBufDisposition(direction, cmd_id);
    }

    /// <summary>Shows the name of a commander's formation.</summary>
    public void ShowBufDisposition(KXDirection direction, long cmd_id)
    {
        // For an unknown commander the label keeps its previous formation.
        if (GetBattleObject(cmd_id) is { } fighter)
            ShowDisposition(direction, fighter.BattleBuff.GetID_Buff_DisPosition());
    }

    public void ClearDisposition(KXDirection direction) => ShowDisposition(direction, 0);

    static void ShowDisposition(KXDirection direction, long effect)
    {
        var (window, label) = direction == KXDirection.LEFT
            ? ("5488_WIN_Left_Disposition", "5488_LBL_Disposition")
            : ("5489_WIN_Right_Disposition", "5489_LBL_Disposition");
        GUI.UpdateControlSpecial(BattleUI(window), label, 0, effect);
    }

    public void SetActiveAllBuffInfoUI(KXDirection direction, bool flag)
    {
        foreach (var name in buffWindows[direction])
        {
            // Hidden windows stay in buffWindows, ready for reuse.
            if (!flag && GUI.FindGUIWindow(name) is { } window)
                GUI.DeleteTooltipGUI(window);
            GUI.FindGUIObject(name)?.ActiveSelf = flag;
        }
    }

    public void DeleteBuffUI(KXDirection direction)
    {
        buffWindows[direction].ForEach(name => GUI.DeleteGUIObject(name));
        buffWindows[direction].Clear();
    }

    /// <summary>Shows an icon for each ordinary kind of effect, and then one for each special effect.</summary>
    void UpdateBuffImg(KXDirection direction, long btl_cmd_id)
    {
        if (GetBattleObject(btl_cmd_id)?.BattleBuff is not { } buffs)
            return;
        // Counts only icons that were shown, so a failed one leaves no gap, and special effects
        // continue after the ordinary ones.
        var index = 0;
        foreach (var sign in buffs.GetList_BattleBuffInfoType(btl_cmd_id).Where(sign => sign != BBuffinfoType._SPECIAL))
            index += ShowBuff(direction, (long)sign, btl_cmd_id, index) ? 1 : 0;
        foreach (var effect in buffs.GetList_BuffInfo(BBuffinfoType._SPECIAL))
            index += ShowBuff(direction, (long)BBuffinfoType._SPECIAL, effect, index) ? 1 : 0;
    }

    bool ShowBuff(KXDirection direction, long sign, long key, int index)
    {
        var template = BattleUI(direction == KXDirection.LEFT ? "5480_WIN_Left_Buff" : "5482_WIN_Right_Buff");
        var name = template + index;
        if (GUI.FindGUIObject(name) is { } known)
        {
            known.ActiveSelf = true;
            GUI.UpdateContents(name, sign, key);
            return true;
        }
        // The window may have been deleted elsewhere while its name stayed listed; removing it
        // prevents a duplicate when it is added again.
        buffWindows[direction].Remove(name);
        if (GUIManager.BuildGUI(template) is not { } built || GUI.AddGUIObject(name, built, sign, key) is not { } window)
            return false;
        buffWindows[direction].Add(name);
        var inRow = GlobalConfig.Instance.IsMobile ? 8 : 10;
        // With 10 in a row, index 11 gives 11 % 10 = 1, one step from the edge in the second row.
        // The left side grows rightwards, the right side leftwards.
        var step = (window.Size.X + MainScreenController.Instance.GetXLength(BuffGap)) * (index % inRow);
        window.ForceSetXPosition(window.Location.X + (direction == KXDirection.LEFT ? step : -step));
        if (index >= inRow)
            window.ForceSetYPosition(MainScreenController.Instance.GetYLength(window.Style.Margin.Bottom));
        return true;
    }
}
