/*
 * Checks that a lord with a patron's buff is led from one expedition into the next until he
 * confirms that he wants to leave. The test plays through the windows of the game, ends the first
 * field on the realm's side, and uses a second guest to hear how the rooms are announced.
 */
using Larkon.Realm;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

public class RepeatedExpeditionTests
{
    [Fact]
    public void A_patrons_expeditions_follow_each_other_until_he_takes_the_door()
    {
        const long patron = 40141;
        using var game = TestGame.Started();
        game.EnterAs("corunne");
        void Lord(Action<Player> change) => game.Realm.Realm.Do(world => change(world.FindPlayer("Corunne")!));
        Lord(lord => Buffs.Begin(lord.World, lord, patron));
        var other = game.Realm.Enter("arden");
        // Arden asks for the list of rooms, and what he hears is checked further down.
        other.Ask(PCCOMMAND_CG_REQ_DUNINSLIST);

        game.Click("5135_BTN_HUDBOTTOM_Combination");
        game.Click("5522_BTN_NormalDun");
        game.Until(() => game.Sees("5524_BTN_Create"));
        game.Click("5524_BTN_Create");
        game.Get("5525_TXF_SubjectConts").Text = "Oh shit";
        game.Click("5525_BTN_Create");
        game.Until(() => game.Sees("5526_BTN_MultiStart"));
        game.Click("5526_BTN_MultiStart");
        game.Answer("160_BTN_Select");
        game.Until(() => game.Sees("5531_BTN_Out"));

        // He hesitates at the door until the first one is won.
        game.Click("5531_BTN_Out");
        Field? first = null;
        // Keeps the first field, so that the wait below can tell the next one from it.
        Lord(lord => (first = lord.Field!).End(() => Field.Right));
        Field? Now() => game.Realm.Lord("Corunne").Field;
        game.BothUntil(() => Now() is { } next && next != first);
        // The question from the first door must not stay open over the second expedition.
        Assert.False(game.Sees("160_BTN_Select"));
        // The title is heard twice, once for each room, with the rude word masked.
        Assert.Equal(["Oh ???", "Oh ???"], other.Heard.Where(one => one.Command == PCOMMANDID_GC_CHANNEL_ITEM_DUN).Select(one => one.Text).Take(2));

        game.Until(() => game.Sees("5531_BTN_Out"));
        game.Click("5531_BTN_Out");
        game.Answer("160_BTN_Select");
        game.Pass(10);
        Assert.Null(Now());
    }
}
