using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The pictures below the top bar, one for each buff that the player has from an item.</summary>
sealed class BuffIcons : WindowCode<BuffIcons>
{
    const int BuffsInRow = 8;
    const float BuffGap = 2;

    readonly List<long> shown = [];

    /// <summary>False until the map scene has begun.</summary>
    bool showsBuffs;

    /// <summary>The paths of the windows with the pictures.</summary>
    public IEnumerable<string> Windows => shown.Select(buff => BuffPath + buff);

    /// <summary>Whether the player is on a map with room for the pictures.</summary>
    static bool IsAtHome =>
        Player.CurBGMapState != BGMapState.BGMapS_Guild_Chaos
        && (Player.PlayerSpecialState == SPECIALSTATE.None || GuildManager.Instance.IsInMyGuildAgit);

    static string BuffPath => GUIPath(HudFolder + "5104_WIN_PBuff");

    static string BuffTooltipPath => GUIPath("GUI/CompulsoryGUI/TooltipUI/5104_TLT_PBuff");

    [OnMapBegun(3)]
    void UpdatePlayerBuffUI()
    {
        showsBuffs = true;
        AddPlayerBuffUI();
    }

    /// <summary>Adds all pictures again, in a second row if there are many.</summary>
    [On<StateBegun>]
    [OnRecordChanged(_FIN_PBUF_ID)]
    public void AddPlayerBuffUI()
    {
        if (!showsBuffs)
            return;
        DeleteAllPlayerBuffBuffUI();
        if (!IsAtHome)
            return;
        foreach (var buff in Player.MyNation?.GetPlayerBufList(BuffType.BuffType_Item) ?? [])
        {
            if (!BuffWindow.HasEnded(buff))
                AddBuffIcon(buff, shown.Count);
        }
        HudMenu.Instance.ActiveHUDMenu();
    }

    /// <summary>The title of the day, and the percentage of each bonus that all players have now.</summary>
    public static string Tip_5299_BOX_Buff() => string.Join("{N}", GlobalInfo.Instance.GetGlobaGMBufConstStringList()
        .Select(static bonus => Text(bonus.constrID) + Percent(bonus.BufID)).Prepend(GlobalInfo.Instance.ConstWeekBufTitle));

    /// <summary>The percentage of a bonus, with its sign: a sale lowers prices, the other bonuses raise something.</summary>
    static string Percent(long bonus) =>
        GlobalInfo.Instance.GetVarValue(bonus) is >= 1 and var percent ? $" {(bonus == _FIN_GOLD_SHOP_SALE ? '−' : '+')}{percent}%" : "";

    void DeleteAllPlayerBuffBuffUI()
    {
        foreach (var window in Windows)
            DeleteGUIObject(window);
        shown.Clear();
    }

    static void Over_5104_PIC_Buff(PnxControl icon, long var, long buff) => Gui.AddFixedTooltip(icon, BuffTooltipPath, var, buff);

    void AddBuffIcon(long buff, int place)
    {
        if (BuildGUI(BuffPath) is not { } built || AddGUIObject(BuffPath + buff, built, _FIN_PBUF_ID, buff) is not { } window)
            return;
        shown.Add(buff);
        var (column, row) = place < BuffsInRow ? (place, 0) : (place - BuffsInRow, 1);
        var (corner, size) = (window.Location, window.Size);
        window.ForceSetPosition(corner.X + column * (size.X + BuffGap), corner.Y + row * size.Y);
    }

    /// <summary>Called every second. Removes the pictures of buffs that have ended.</summary>
    public void UpdateBuffTimes()
    {
        if (shown.Exists(BuffWindow.HasEnded))
            AddPlayerBuffUI();
        if (FindGUIWindow(BuffTooltipPath) is { } tooltip)
            UpdateContents(tooltip, tooltip.VarKeyName, tooltip.VarKeyValue);
    }
}
