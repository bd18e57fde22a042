/*
 * Sends requests straight to the server that the windows would not send, and checks that the
 * player's data stay the same to the last field. The long setup brings the player to limits or
 * into states in which each request has to be turned down, and later steps change him again for
 * the requests that follow them. Refused compares the serialized player before and after a
 * request. Changes for the setup must therefore be made between two calls of Refused, never during
 * one.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Requests that no window offers, but that a forged client can send.</summary>
public sealed class ForgedRequestTests : CommanderStory
{
    const long Wadrin = 17;     // a commander with four stars and two skills of his own

    [Fact]
    public void Requests_that_no_window_offers_change_nothing()
    {
        var grown = Join(Wadrin, 20);
        var young = Join(Wadrin, 9);
        var (reserved, worn) = Ask(lord =>
        {
            var world = lord.World;
            lord.Build(GameConstants.TavernBuildingID, 21);
            lord.Commanders[young][_FIN_GROW_POINT] = 0;
            (lord[_FIN_PC_CHEER_COUNT], lord[_FIN_PC_MAX_CMDSLOT], lord[_FIN_PC_GOLD], lord[_FIN_PC_TROOPS]) = (3, CommanderBeds.Most, 50_000, 500);
            // The tavern rests for another hour, so the visit requested below comes too early.
            lord.Rest(GameConstants.COMMAND_ID_TAVERN, world.Now.AddHours(1));
            // Looks for a thing that is reserved for one commander, but not for Wadrin. Level 200
            // below makes sure that the refusal isn't due to his level.
            var item = world.Rows("Item").First(item => world.Cell("Item", "ITEM_UNIQUE_USER", item) > 0 && world.Cell("Item", "ITEM_UNIQUE_USER", item) != Wadrin);
            lord.Commanders[grown][_FIN_LV] = 200;
            world.Supply.Item(lord, item);
            var spear = lord.Bag.First().Value[_FIN_ITEM_ID];
            lord.Gear[grown][900_001] = new() { [_FIN_ITEM_ID] = spear };
            // Must come after the item has been supplied. The bag is now exactly full, so the worn
            // spear can't be taken off into it.
            lord[_FIN_PC_MAX_ITEMSLOT] = lord.Bag.Count;
            return ((Kind: item, Place: lord.Bag.Values.First(one => one[_FIN_ITEM_ID] == item)[_FIN_ITEM_INDEX]), spear);
        });
        var (skill, other) = Ask(lord => (lord.Commanders[grown][_FIN_TASK_CMD1], lord.Commanders[grown][_FIN_TASK_CMD2]));
        // Lets the effects of the setup pass, so that they don't show up as a difference in the
        // first comparison.
        game.Wait(0.3);

        // A negative number must not turn spending into a gain, and the same goes for the -300
        // troops below.
        Refused(PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, grown, 1, -5);
        Refused(PCCOMMAND_CG_REQ_INIT_CMDSKILL_PAR1, young);
        Refused(PCCOMMAND_CG_REQUEST_CALLUP_PAR1, -300);
        Refused(PCCOMMAND_CG_REQ_VISITTAVERN);
        Refused(PCCOMMAND_CG_REQ_TRAINING_PAR1, grown);
        Refused(PCCOMMAND_CG_REQ_ADD_CMDSLOT);
        Refused(PCCOMMAND_CG_REQ_CHANGE_CHEEREUP_SLOT_PAR1, (long)SupporterPayment.Gold);
        Refused(PCCOMMAND_CG_EQUIPITEM_PAR3, grown, reserved.Kind, reserved.Place);
        Refused(PCCOMMAND_CG_UNEQUIPTEM_PAR3, grown, worn, 0);
        const long lesson = GameConstants.Training_TimeLine_UNIQUEID + 1;
        // The young commander takes the lesson, but the two requests below name the grown one for
        // it.
        Change(lord => DrillYard.Teach(lord.World, lord, young, lesson, lord.World.Now.AddHours(1)));
        Refused(PCCOMMAND_CG_CANCEL_TRAINING_PAR2, lesson, grown);
        Refused(PCCOMMAND_CG_FINISH_TRAINING_PAR2, lesson, grown);
        // With both numbers at their highest, neither another bag place nor another tavern seat
        // may be sold, whatever the player could pay.
        Change(lord => (lord[_FIN_PC_MAX_ITEMSLOT], lord[_FIN_PC_MAX_TAVERN_CMDCOUNT]) = (BagRules.MostPlaces, TavernRules.MostSeats));
        Refused(PCCOMMAND_CG_REQ_EXPENDITEMSLOT);
        Refused(PCCOMMAND_CG_REQ_ADD_TARVERNSLOT);
        // The stores are filled to the brim, so that even a single soldier is too many.
        Change(lord => lord[_FIN_PC_TROOPS] = Stores.Troops(lord.World.Tables, lord));
        Refused(PCCOMMAND_CG_REQUEST_CALLUP_PAR1, 1);
        // Fills the first formation up to the number of commanders that the training building
        // allows and empties the other places. It doesn't matter here that the same commander
        // stands in all of them, because only the number counts.
        var full = Ask(lord =>
        {
            var (family, record) = lord.Formations.First();
            for (var place = 1; place <= 9; place++)
                record[_FIN_POS_CMD_ID1 + place - 1] = place <= FormationRules.MostCommanders(lord.BuildingLevel(GameConstants.TrainingBuildingID)) ? young : 0;
            return family;
        });
        Refused(PCCOMMAND_CG_REQ_CONFIRM_CMDPOS_PAR3, 9, grown, full);

        // One skill that the commander already has, one for other troops, and one with a level that he can't have yet.
        var (own, foreign) = Ask(lord =>
        {
            var kind = lord.World.Cell("Mos", "MOS_ASK_TYPE", lord.Commanders[grown][_FIN_CUR_TMOS]);
            var skills = lord.World.Tables.Rows("Skill_GetActive").ToLookup(row => row.Number("GASK_TYPE") == kind, row => row.Number("GASK_ASK"));
            // A skill can be in the table for several kinds of troops, so the foreign one must not
            // be among his own as well.
            return (skills[true].ToList(), skills[false].First(one => !skills[true].Contains(one)));
        });
        // The last skill suits his troops and belongs to neither of the two he has, so that only
        // its level can be the reason for the refusal.
        foreach (var next in (long[])[other, foreign,
            own.First(one => SkillLevels.First(one) != SkillLevels.First(skill) && SkillLevels.First(one) != SkillLevels.First(other)) + 1])
        {
            var before = Everything();
            CSGameConnector.Instance.SendSerialized(PCCOMMAND_CG_REQ_CHANGE_CMDSKILL_PAR3, grown, skill, next);
            game.Wait(0.2);
            Assert.Equal(before, Everything());
        }
    }

    void Refused(int command, params long[] numbers)
    {
        var before = Everything();
        CSGameConnector.Instance.Request(command, numbers);
        game.Wait(0.2);
        // The command is part of both texts, so a failure shows which request changed something.
        Assert.Equal($"{command}: {before}", $"{command}: {Everything()}");
    }

    /// <summary>All data of the player, except for the time when he was last online.</summary>
    string Everything() => Regex.Replace(Ask(lord => JsonSerializer.Serialize(lord)), "\"_FIN_PC_LAST_PLAYTIME\":\\d+,?", "");
}
