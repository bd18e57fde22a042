using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The pictures below the top bar: one for each thing that the player has used and that still helps him.</summary>
public sealed partial class GUIManager
{
    const string BuffTooltip = "CompulsoryGUI/TooltipUI/5104_TLT_PBuff";
    const int BuffsInRow = 8;
    const float BuffGap = 2;

    readonly List<long> playerBuffGUIList = [];

    /// <summary>Not before the map has settled.</summary>
    bool showsBuffs;

    static string BuffPath => Convert(HudFolder + "5104_WIN_PBuff");


    [ServesPlayer(PlayerCall.UpdatePlayerBuffUI)]
    public void UpdatePlayerBuffUI()
    {
        showsBuffs = true;
        AddPlayerBuffUI();
    }

    /// <summary>Puts the pictures up anew, in a second row when there are many.</summary>
    [ServesPlayer(PlayerCall.AddPlayerBuffUI)]
    [OnRecordChanged(_FIN_PBUF_ID)]
    public void AddPlayerBuffUI()
    {
        if (!showsBuffs)
            return;
        DeleteAllPlayerBuffBuffUI();
        if (Player.PlayerSpecialState != SPECIALSTATE.None)
            return;
        foreach (var buff in Player.MyNation?.GetPlayerBufList(BuffType.BuffType_Item) ?? [])
        {
            if (BuffTimeLeft(buff) > TimeSpan.Zero)
                AddBuffIcon(buff, playerBuffGUIList.Count);
        }
    }

    public void DeleteAllPlayerBuffBuffUI()
    {
        foreach (var buff in playerBuffGUIList)
            DeleteGUIObject(BuffPath + buff);
        playerBuffGUIList.Clear();
    }

    void AddBuffIcon(long buff, int place)
    {
        if (BuildGUI(BuffPath) is not { } built || AddGUIObject(BuffPath + buff, built, _FIN_PBUF_ID, buff) is not { } window)
            return;
        playerBuffGUIList.Add(buff);
        var (column, row) = place < BuffsInRow ? (place, 0) : (place - BuffsInRow, GlobalConfig.Instance.IsMobile ? -1 : 1);
        var (corner, size) = (window.Location, window.Size);
        window.ForceSetPosition(corner.X + column * (size.X + BuffGap), corner.Y + row * size.Y);
    }

    void Over_5104_PIC_Buff(PnxControl icon, long var, long buff) => AddFixedTooltip(icon, BuffTooltip, var, buff);

    /// <summary>Runs every second: a buff whose time is over loses its picture.</summary>
    void UpdateBuffTimes()
    {
        if (playerBuffGUIList.Exists(buff => BuffTimeLeft(buff) <= TimeSpan.Zero))
            AddPlayerBuffUI();
        if (FindGUIWindow(Convert("GUI/" + BuffTooltip)) is { } tooltip)
            UpdateContents(tooltip, tooltip.VarKeyName, tooltip.VarKeyValue);
    }
}
