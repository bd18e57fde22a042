using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Circles: commanders who belong together. A formation with all of them gets a bonus.</summary>
sealed class SetBuffs : WindowCode<SetBuffs>
{
    public static string Path => GUIPath("GUI/CompulsoryGUI/CommanderUI/5559_WIN_DispositionBuff");

    public static void Update_5559_WIN_DispositionBuff() => UpdateContents(Path);

    /// <summary>Whether a circle is complete in a formation and includes the selected commander, not another one with the same name.</summary>
    public static bool IsAtWork(long circle, long formation) =>
        formation > 0 && CSCMDSetBufInfo.Instance.GetCMDSetBufListOnFormation(formation).Contains(circle)
        && Player.IsCMDInPos(TroopsWindow.GetSelectedCommanderInCommanderListT(), formation);

    /// <summary>The circles of the selected commander. There are at least three rows.</summary>
    static void Rows_5554_TXT_CmdBufList(PnxTextureTable table)
    {
        var commander = Player.GetOriginCMDID(TroopsWindow.GetSelectedCommanderInCommanderListT());
        var circles = CSCMDSetBufInfo.Instance.GetCMDSetBufList(commander) ?? [];
        table.IntKeyVarName = Player.CurSelectedFormationID;
        table.InitDataWithoutDelete();
        for (var row = 0; row < Math.Max(3, circles.Count); row++)
            table.AddData(row, null, row < circles.Count ? circles[row] : 0, SortingDataType.SDT_Normal, isHavingData: row < circles.Count);
        table.ReMakeTable();
    }

    static string Onxxx_5554_LBL_CmdBuf() => CommanderNames.Onxxx_CmdID_LBL_CmdName(TroopsWindow.GetSelectedCommanderInCommanderListT());

    /// <summary>The name of a circle; green if it is complete in this formation and includes the selected commander.</summary>
    static string? Onxxx_5554_LBL_BufName(PnxLabel label, long circle)
    {
        label.Style.Normal.TextColor = (IsAtWork(circle, Player.CurSelectedFormationID) ? label.Style.Active : label.Style.Hover).TextColor;
        return Data.GetKoreanName("CommanderSetInfo", "CSI_NAME", circle);
    }

    static void ButtonClicked_5554_BTN_ViewBuff()
    {
        if (ToggleGUIObject(Path) != null)
            TroopsWindow.BeAloneBesideCommanders(Path);
    }

    static void ButtonClicked_5559_BTN_End() => DeleteGUIObject(Path);

    static string Onxxx_5559_LBL_DispositionBuff() =>
        $"{FormationWindow.ShortNameOf(Player.CurSelectedFormationID)} {Text(3900369)}";

    /// <summary>The bonuses of the formation, two in each row. The window is only as high as they need.</summary>
    static IReadOnlyList<long> Rows_5559_TXT_BufProperty(PnxTextureTable table)
    {
        const int most = 3;
        var circles = CSCMDSetBufInfo.Instance.GetCMDSetBufListOnFormation(Player.CurSelectedFormationID);
        var lines = Math.Clamp((circles.Count + 1) / 2, 1, most);
        if (table.ParentWindow is { } window)
            window.ForceSetSize(window.Rect.Width, window.InitRect.Height - table.InitRect.Height / most * (most - lines));
        return circles;
    }

    static string? Onxxx_5559_LBL_NoBuff() =>
        CSCMDSetBufInfo.Instance.GetCMDSetBufListOnFormation(Player.CurSelectedFormationID).Count == 0 ? Text(5559902) : "";

    static string? Onxxx_5559_LBL_BufName(long circle) => Data.GetKoreanName("CommanderSetInfo", "CSI_NAME", circle);

    [Serves("5559_LBL_Property_2..7")]
    static string? Onxxx_5559_LBL_Property_1(PnxLabel label, long circle) =>
        CommanderSetTooltip.GetString_CommanderSetInfo(label, circle, label.Name[^1] - '0');
}
