/*
 * Shows for an item how likely commanders of each star grade are and who they can be, and on a
 * second page a notice with a link. Opening the window hands the item and a grade to each of its
 * eight groups; the handlers of the labels receive both and look up the row in CSVDataItemPackage.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The commanders that a package can contain, by stars (5604), and the page with more information (5605).</summary>
sealed class PackageWindow : WindowCode<PackageWindow>
{
    /// <summary>The number of rows. The first one is for two stars.</summary>
    const int Grades = 8;

    public static string Path => GUIPath("GUI/CompulsoryGUI/UtilityUI/5604_WIN_ItemPacakage");

    static string HelpPath => GUIPath("GUI/CompulsoryGUI/UtilityUI/5605_WIN_ItemPacakageLink");

    public static void Open_5604_WIN_ItemPacakage(long item)
    {
        if (AddGUIObject(Path, item, item) is not { } window)
            return;
        // The group's number is one less than its stars: group 01 gets grade 2, group 08 gets
        // grade 9.
        for (var place = 1; place <= Grades; place++)
            UpdateContentsGroup(window, $"5604_GRP_Desc_{place:00}", item, place + 1);
    }

    /// <summary>
    /// The help page was opened from this window and closes with it.
    /// </summary>
    static void Closed_5604_WIN_ItemPacakage() => DeleteGUIObject(HelpPath);

    static string? Onxxx_5604_LBL_Title(long item) => Text(CSVDataItemPackage.Instance.IsPackage(item) ? 3901060 : 3901066);

    [Serves("5604_LBL_Desc_02_01", "5604_LBL_Desc_03_01", "5604_LBL_Desc_04_01",
        "5604_LBL_Desc_05_01", "5604_LBL_Desc_06_01", "5604_LBL_Desc_07_01", "5604_LBL_Desc_08_01")]
    static string Onxxx_5604_LBL_Desc_01_01(long item, long grade) => $"{grade}{Text(3900079)}";

    [Serves("5604_LBL_Desc_02_02", "5604_LBL_Desc_03_02", "5604_LBL_Desc_04_02",
        "5604_LBL_Desc_05_02", "5604_LBL_Desc_06_02", "5604_LBL_Desc_07_02", "5604_LBL_Desc_08_02")]
    static string? Onxxx_5604_LBL_Desc_01_02(long item, long grade) => CSVDataItemPackage.Instance.GetString_arrProbability(item, grade);

    [Serves("5604_LBL_Desc_02_03", "5604_LBL_Desc_03_03", "5604_LBL_Desc_04_03",
        "5604_LBL_Desc_05_03", "5604_LBL_Desc_06_03", "5604_LBL_Desc_07_03", "5604_LBL_Desc_08_03")]
    static string? Onxxx_5604_LBL_Desc_01_03(long item, long grade) => CSVDataItemPackage.Instance.GetString_Cmd(item, grade);

    static void ButtonClicked_5604_BTN_Help() => Open_5605_WIN_ItemPacakageLink();

    static void Open_5605_WIN_ItemPacakageLink()
    {
        // A second click while the page is open adds nothing.
        if (IsOpened(HelpPath) || AddGUIObject(HelpPath) is not { } window || window.GetControlByType<PnxLabel>("5605_LBL_Desc_01") is not { } text)
            return;
        var (notice, link) = CSNoticeManager.Instance.Help;
        window.GetControl("5605_LBL_Title_01")?.Text = Text(1330) ?? "";
        WindowLook.SetPage(text, notice);
        window.GetControl("5605_LBL_Link_01")?.Text = link;
        window.SetHidableControl<PnxGroup>("5605_GRP_Link", Web.IsWebAddress(link));
        // Has to follow SetPage: the link is placed directly below the notice, whose height
        // depends on its text.
        window.GetControl("5605_GRP_Link")?.ForceSetYPosition(text.Rect.Bottom);
    }

    static void Clicked_5605_LBL_Link_01()
    {
        // Repeats the check that decides whether the link is visible, because the constructor of
        // Uri throws on malformed text.
        if (CSNoticeManager.Instance.Help.Link is var link && Web.IsWebAddress(link))
            Game.Current.Host.Open(new Uri(link));
    }
}
