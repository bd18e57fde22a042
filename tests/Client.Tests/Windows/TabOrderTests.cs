/*
 * Looks for tabs whose page depends on which tab was open before. Each door is an action that
 * opens a window. The theory goes through the doors of one player, reads each tab once on a
 * freshly opened window, then turns a single window through all ordered pairs of tabs and
 * compares. The local functions share the running game: Open clears the screen before it uses the
 * current door, and Turn makes a comparable set out of what a tab shows.
 */
using System.Text.RegularExpressions;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>A window shows the same, no matter what was open before.</summary>
public sealed partial class TabOrderTests
{
    /// <summary>
    /// Turn leaves this control out, so a different text in it is no fault.
    /// </summary>
    const string TipByChance = "5554_LBL_OptionDesc";

    [Theory]
    [InlineData("oruna", false, false)]
    [InlineData("corunne", true, false)]
    [InlineData("corunne", false, true)]
    public void A_tab_shows_the_same_whichever_was_open_before(string lord, bool isPhone, bool isInHouse)
    {
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true));
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = isPhone;
        game.EnterAs(lord);
        if (isInHouse)
        {
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_ENTER_GUILDAGIT_PAR2, GuildManager.Instance.GetMyGuildID(), 0);
            game.Pass(6);
        }
        var (faults, known) = (new List<string>(), new HashSet<string>());
        foreach (var door in isInHouse ? HouseDoors(game) : [.. ScreenDoors(), .. BuildingDoors()])
        {
            // A door may open no toggled window, and several doors may lead to the same one. Both
            // are skipped, so each window name is examined once.
            if (Open() is not { } first || !known.Add(first.Name))
                continue;
            // Names are kept instead of controls, because Open closes the window and finds another
            // one for each first reading.
            List<string> tabs = [.. from tab in TestGame.Seen.OfType<PnxToggle>()
                                    where tab.ParentWindow == first && tab is { Enabled: true, Parent.Name: var row } && row.EndsWith("_GRP_TAB")
                                    select tab.Name];
            // Each tab is read on its own new opening, so no other tab that this test turned to
            // can colour the expected set.
            var reopened = tabs.ToDictionary(tab => tab, tab => Turn(Open(), tab));
            var used = Open();
            // Order matters here: three tabs give six pairs, all on the same window.
            foreach (var (before, tab) in tabs.SelectMany(before => tabs.Where(tab => tab != before).Select(tab => (before, tab))))
            {
                Turn(used, before);
                var now = Turn(used, tab);
                // What is left stands in just one of the two sets, so one changed text counts
                // twice, as it was and as it is.
                now.SymmetricExceptWith(reopened[tab]);
                if (now.Count > 0)
                    faults.Add($"{tab} after {before}: {string.Join("; ", now.Take(4))}");
            }

            PnxWindow? Open()
            {
                GUIManager.Instance.DeleteToggledUI();
                game.Wait(0.5);
                door();
                game.Wait(1);
                return TestGame.Seen.OfType<PnxWindow>().FirstOrDefault(window => window is { IsToggled: true, IsClosing: false });
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // Running times are left out, and change each second. So this waits until all of them were updated.
        HashSet<string> Turn(PnxWindow? window, string tab)
        {
            GUIManager.Instance.OpenTab(window, tab);
            game.Wait(1.1);
            // A control outside any slot has no PnxSlot above it and stays in; one in an empty
            // slot drops out. With the time cut, "Ends 01:02:03" becomes "Ends ".
            return [.. from control in TestGame.Seen
                       where control.ParentWindow == window && control.Text is { Length: > 0 } && control.Name != TipByChance
                       where control.Owner.GetAbove<PnxSlot>() is not { Data.IsHavingData: false }
                       select $"{control.Name} '{Time().Replace(control.Text, "")}'{(control.Enabled ? "" : " grey")} at {control.Rect.Position}"];
        }
    }

    static IEnumerable<Action> ScreenDoors() =>
        from one in ControlMethods.Served
        where one.Service == Service.ButtonClicked && ScreenDoor().IsMatch(one.Control)
        select (Action)(() => one.Method.Call(null!, 0, 0));

    /// <summary>
    /// The key is looked up once to skip entries without an opener and again when the door is used.
    /// </summary>
    static IEnumerable<Action> BuildingDoors() =>
        from building in Enumerable.Range(1, 8)
        from entry in Enumerable.Range(1, BuildingMenu.Entries)
        where BuildingMenu.Openers.Value.Find(BuildingMenu.KeyOf(building, entry)) is not null
        select (Action)(() => BuildingMenu.Openers.Value.Find(BuildingMenu.KeyOf(building, entry))!([]));

    /// <summary>Opens the buildings of the guild house, except for the gate, the way out and the wheels.</summary>
    static IEnumerable<Action> HouseDoors(TestGame game) =>
        from building in (long[])[0, 1, 2, 3, 4, 5, 6, (long)GUILD_AGITBLDG.GUILDAGIT_BOARD_BLDG, (long)GUILD_AGITBLDG.GUILDAGIT_RAID_BLDG]
        select (Action)(() => game.ClickThing(SpriteObjectType.SPOT_GuildAgitBld, building));

    [GeneratedRegex("_HUDBOTTOM_|^(5107|5117|5142|5143|5146|5156|6004)_BTN_")]
    private static partial Regex ScreenDoor();

    /// <summary>
    /// Matches "1:05" and "12:34:56", but not a plain "12".
    /// </summary>
    [GeneratedRegex(@"\d+(:\d\d)+")]
    private static partial Regex Time();
}
