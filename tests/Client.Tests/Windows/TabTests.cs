/*
 * Writes a small window with two tabs and checks which pages are visible at the start, after a
 * click on the second tab and after another click on it.
 */
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class TabTests
{
    [Fact]
    public void A_click_on_a_tab_shows_its_page_instead_of_the_others()
    {
        // The first tab names no pages, yet 9_GRP_Pub is expected to go with it. The second lists
        // two, so both must come and go together.
        using var game = new WrittenWindows(("GUI/9", "", """
            <PnxGroup name="9_GRP_TAB" rect="0 0 300 30">
              <PnxToggle name="9_TAB_Pub" rect="0 0 100 30" />
              <PnxToggle name="9_TAB_Office" rect="100 0 100 30" pages="9_GRP_Office; 9_BOX_Question" />
            </PnxGroup>
            <PnxGroup name="9_GRP_Pub" rect="0 40 300 200" />
            <PnxGroup name="9_GRP_Office" rect="0 40 300 200"><PnxLabel name="5593_LBL_IntrodLevel" /></PnxGroup>
            <PnxBox name="9_BOX_Question" rect="320 0 20 20" />
            """));
        var window = GUIManager.Instance.AddGUIObject("GUI/9");
        Assert.Equal("9_TAB_Pub", GUIManager.CurrentTab(window, "9_GRP_TAB")?.Name);
        Assert.Equal((true, false, false), Pages());

        game.Click("9_TAB_Office");
        Assert.Equal((false, true, true), Pages());
        // No player was given to the window, so the label on the newly shown page has "-" instead
        // of a level.
        Assert.Equal("-", game.Get<PnxLabel>("5593_LBL_IntrodLevel").Text);
        // A click on the open tab must not switch it off, or no page would be left.
        game.Click("9_TAB_Office");
        Assert.Equal("9_TAB_Office", GUIManager.CurrentTab(window, "9_GRP_TAB")?.Name);
        Assert.Equal((false, true, true), Pages());

        (bool, bool, bool) Pages() => (window!.GetControl("9_GRP_Pub")!.Visible,
            window.GetControl("9_GRP_Office")!.Visible, window.GetControl("9_BOX_Question")!.Visible);
    }
}
