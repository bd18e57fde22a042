/*
 * Asks about a commander and then about a piece of gear of another lord, as links in the chat do,
 * and checks the cards that open. The ids are first read from the realm's world, because a
 * TextLink needs the owner's id along with that of the commander or thing.
 */
using Larkon.Engine;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

public sealed class TextLinkTests : CommanderStory
{
    [Fact]
    public void A_name_in_the_chat_opens_a_card_of_another_lord_s_commander_or_gear()
    {
        (long Lord, long Commander, long Thing) shown = default;
        game.Realm.Realm.Do(world =>
        {
            var other = world.FindPlayer("Corunne")!;
            var leader = other[_FIN_PC_LEADER_CMDID];
            // Leaves the realm through a captured variable, since the links are built outside this
            // callback.
            shown = (other.Id, leader, other.Gear[leader].Keys.First());
        });
        var line = game.Get<PnxLabel>("5133_LBL_Silver");
        game.PointAt(line);
        TextLinks.Instance.AskAbout(line, new TextLink("CMD", shown.Lord, shown.Commander, 0));
        game.Until(() => game.Sees("5374_LBL_DetailCmdName"));
        Assert.Equal("Pallisane", game.Text("5374_LBL_DetailCmdName"));

        game.PointAt(game.Get("5374_LBL_TroopsSkillName_1"));
        Assert.Equal(game.Text("5374_LBL_TroopsSkillName_1"), game.Text("5501_LBL_Name"));
        game.Click("5374_BTN_End");
        Assert.False(game.Sees("5374_LBL_DetailCmdName"));

        TextLinks.Instance.AskAbout(line, new TextLink("ITM", shown.Lord, shown.Thing, 0));
        // Waits for the name as well as the label, so a card that has opened but isn't filled yet
        // does not count.
        game.Until(() => game.Sees("5371_LBL_ItemName") && game.Text("5371_LBL_ItemName") == "Highmoor spear", 2);
    }
}
