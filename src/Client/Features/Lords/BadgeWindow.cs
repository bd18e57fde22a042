/*
 * Opens or closes the list of badges and fills its rows. The values from Data.GetBadgeList reach
 * the Onxxx methods as keys into the Badge table.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The badges of players, and the power that each requires.</summary>
sealed class BadgeWindow : WindowCode<BadgeWindow>
{
    /// <summary>The last badge has no upper limit.</summary>
    const long MostPower = 20_000_000;

    static string Path => GUIPath("GUI/RankUI/6015_WIN_Badge");

    static void ButtonClicked_6014_BTN_Badge()
    {
        if (!DeleteGUIObject(Path))
            AddGUIObject(Path);
    }

    static IReadOnlyList<long> Rows_6015_TXT_BadgeRanking_01() => Data.GetBadgeList();

    static ControlContent Onxxx_6015_PIC_BadgeImg(long badge) =>
        badge < 1 ? ControlContent.Nothing : ControlContent.Picture(Data.GetCSVData("Badge", "BG_RANK_ICON", badge));

    static string Onxxx_6015_LBL_MinAttPower(long badge) => $"{Data.GetCSVIntData("Badge", "BG_RANK_MIN", badge)}";

    /// <summary>
    /// A limit of 19,999,999 is shown as a number, but from 20,000,000 on a dash appears.
    /// </summary>
    static string Onxxx_6015_LBL_MaxAttPower(long badge) =>
        Data.GetCSVIntData("Badge", "BG_RANK_MAX", badge) is < MostPower and var most ? $"{most}" : "-";
}
