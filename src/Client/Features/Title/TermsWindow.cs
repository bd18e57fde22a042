using Larkon.Client;
using static ZPGUIManager.WindowPaths;

namespace ZPGUIManager;

/// <summary>The terms that players of the Tessel edition accept before they enter a server: a short version and two documents.</summary>
sealed class TermsWindow : WindowCode<TermsWindow>
{
    static string Path => StartPath("5181_WIN_TermsOfUse");

    /// <summary>Opens the short version, or closes the window.</summary>
    public static void Open_5181_WIN_TermsOfUse()
    {
        if (ToggleGUIObject(Path) is not { } window)
            return;
        foreach (var text in window.GetControlByTypes<PnxLabel>().Where(label => label.IsUsingFancy))
        {
            WindowLook.SetPage(text, text.Text);
            text.TextLinkClicked += (_, link) => UpdateView_5181_GRP_Desc(link.Id);
        }
        UpdateView_5181_GRP_Desc(1);
    }

    /// <summary>Shows a page: 1 for the short version, 2 for the terms, 3 for the rules about what players write.</summary>
    static void UpdateView_5181_GRP_Desc(long groupNum)
    {
        if (groupNum is < 1 or > 3 || FindGUIWindow(Path) is not { } window || window.GetControl("5181_LBL_Title") is not { } title)
            return;
        window.SetHidableControl<PnxGroup>("5181_GRP_Desc_01", groupNum == 1);
        window.SetHidableControl<PnxGroup>("5181_GRP_Desc_02", groupNum != 1);
        window.SetHidableControl<PnxLabel>("5181_TXO_Desc_02", groupNum == 2);
        window.SetHidableControl<PnxLabel>("5181_TXO_Desc_03", groupNum == 3);
        if (window.GetControlByType<PnxGroup>("5181_GRP_Page_02") is { } page)
        {
            page.ContentHeight = page.GetControl($"5181_TXO_Desc_0{groupNum}")?.Rect.Bottom ?? 0;
            page.ScrollPosition = default;
        }
        Gui.UpdateContentsControl(title, 0, groupNum == 1 ? 1 : 2);
    }

    /// <summary>Opens the terms. The list of servers is disabled until they are closed.</summary>
    static void SpecialButtonClicked_5150_BTN_Confirm(PnxControl source)
    {
        source.ParentWindow?.IsResting = true;
        Open_5181_WIN_TermsOfUse();
    }

    static void ButtonClicked_5181_BTN_Agree()
    {
        CloseTerms();
        ServerListWindow.RequestSelectServer();
    }

    static void ButtonClicked_5181_BTN_Disagree() => CloseTerms();

    static void ButtonClicked_5181_BTN_Back() => UpdateView_5181_GRP_Desc(1);

    static string? Onxxx_5181_LBL_Title(long page) => Text(page == 1 ? 3900886 : 3900887);

    static string Onxxx_5181_TXO_Desc_01() => CSTessel.GetMainString();

    static string Onxxx_5181_TXO_Desc_02() => CSTessel.Get1stString();

    static string Onxxx_5181_TXO_Desc_03() => CSTessel.Get2andString();

    static void CloseTerms()
    {
        DeleteGUIObject(Path);
        Gui.SetWindowEnable(ServerListWindow.Path, true);
    }
}
