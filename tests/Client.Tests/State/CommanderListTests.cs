/*
 * Checks the lists that a nation makes of its commanders, against a small table of four origins
 * and six commanders. The constructor gives the lord his leader, his two formations and the
 * commanders, and single tests add more with Commander or Owns. No client runs here: the records
 * go straight into the lord's data, and the answers are read from Nation and Player. The numbers
 * in the expected lists are IDs of commanders unless a test asks for formations.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The lists of commanders in windows, and what can be done with each commander.</summary>
public sealed class CommanderListTests : IDisposable
{
    const string Commanders = """
        Commander
        ID CMD_REQ_PLV CMD_REQ_MIX_1 CMD_REQ_TRADE CMD_SKILLBOOK CMD_FORM_ID
        100 0 0 0 1 10
        101 0 0 0 0 10
        102 5 0 0 0 11
        103 0 0 1 0 12
        """;

    readonly Lord lord = new(Commanders);

    public CommanderListTests()
    {
        // Commander 1 leads, formation 10 is the one for attack, and 20 is the one for defence.
        // The tests below rely on these numbers.
        lord.Has((_FIN_PC_LEADER_CMDID, 1), (_FIN_PC_POS_UNIQID, 10), (_FIN_PC_DEFPOS_UNIQID, 20));
        Commander(1, origin: 100, level: 5, grade: 1);
        Commander(2, origin: 101, level: 30, grade: 3);
        Commander(3, origin: 102, level: 40, grade: 2);
        Commander(4, origin: 103, level: 20, grade: 3, (_FIN_CMD_ENCHANT_LV, 2), (_FIN_CMD_INTPAR3, 1));
        Commander(5, origin: 100, level: 50, grade: 9, (_FIN_CMD_USESTATE, 1));
        Commander(6, origin: 101, level: 10, grade: 3, (_FIN_CMD_ENCHANT_LV, 12));
    }

    Nation Nation => lord.Nation;

    public void Dispose() => lord.Dispose();

    [Fact]
    public void The_leader_stands_first_and_the_highest_follow()
    {
        // Grade 3 comes before grade 2, but level alone doesn't order equal grades: 4 with level
        // 20 stands before 2 with level 30. Commander 5 is missing because his use state is 1.
        Assert.Equal([1, 4, 2, 6, 3], Nation.GetCommanderIDList(CommanderSortingType.CST_GradeLevel, CommanderFilterType.CST_All));
        // After the leader come the levels 40, 30 and 20. The range leaves the rest of the list
        // unchecked.
        Assert.Equal([1, 3, 2, 4], Nation.GetCommanderIDList(CommanderSortingType.CST_LevelGrade, CommanderFilterType.CST_All, limitLevel: 5)[..4]);
        // Origin 100 alone has a value in this column. Commanders 1 and 5 come from it, and 5 is
        // in the store.
        Assert.Equal([1], Nation.GetCommanderIDList(CommanderSortingType.CST_LevelGrade, CommanderFilterType.CST_All, "CMD_SKILLBOOK"));
        Assert.Empty(Nation.GetCommanderIDList(CommanderSortingType.CST_Grade, CommanderFilterType.CST_All));
        Assert.Equal([4, 6, 2, 3, 1], Nation.GetMasteryCommanderIDList());
        Assert.Equal([2, 6, 1], Nation.GetNoShadowCommanderIDList());
        Assert.Equal([5], Nation.GetStoreCommanderIDList(1));
    }

    [Fact]
    public void Materials_are_the_named_ones_and_then_those_of_the_grade()
    {
        Commander(7, origin: 102, level: 1, grade: 3); // only players of a certain level can use him, so he can't be a material
        var recipe = new CSGaResolution(900, 101, 0, 0, MetID_04: 3, 0, 0, 0);
        // Commanders 2 and 6 come from origin 101, which the recipe names, and 4 is added for
        // grade 3. The first two have that grade as well but are listed once.
        Assert.Equal([2, 6, 4], Nation.GetGAResolutionMaterialList(recipe));
        Assert.Equal([6], Nation.GetMosSpecialMaterialList(recipe, enchantLevel: 1));
    }

    [Fact]
    public void Only_ordinary_commanders_without_a_task_go_into_a_mix()
    {
        Commander(7, origin: 101, level: 1, grade: 3);
        Commander(8, origin: 101, level: 1, grade: 3);
        Commander(9, origin: 101, level: 1, grade: 10);
        // The item is received under commander 7, so he wears it. Commander 8 stands in slot 15 of
        // a formation, and both are therefore kept out of the mix.
        lord.Receive((_FIN_CMD_ID, 7), (_FIN_ITEM_ID, 900), Lord.AID, (_FIN_ITEM_EID, 1));
        lord.Owns(_FIN_POS_UNIQID, 30, (_FIN_POS_ID, 31), (_FIN_POS_CMD_ID15, 8));
        Assert.Equal([2], Nation.GetMixableCommanderIDList(CommanderFilterType.CST_All, 3));
        Assert.False(Nation.IsMixable(Nation.GetCommander(9)!));

        var end = ServerTime.FromDate(lord.Player.CurSyncTime.AddHours(1));
        // For these commands the count holds the ID of the commander in training. So 2 is no
        // longer free, and the list becomes empty.
        lord.Owns(_FIN_COMMAND_ID, 21, (_FIN_COMMAND_COUNT, 2), (_FIN_COMMAND_LEFT_TIME, end));
        lord.Owns(_FIN_COMMAND_ID, 23, (_FIN_COMMAND_COUNT, 3), (_FIN_COMMAND_LEFT_TIME, end));
        Assert.Empty(Nation.GetMixableCommanderIDList(CommanderFilterType.CST_All, 3));
        Assert.Equal((true, true), (Nation.IsTraingingCMD(2), Nation.IsTraingingCMD(3)));
    }

    [Fact]
    public void A_formation_for_attack_keeps_its_last_commander()
    {
        lord.Owns(_FIN_POS_UNIQID, 10, (_FIN_POS_ID, 11), (_FIN_POS_CMD_ID5, 2));
        lord.Owns(_FIN_POS_UNIQID, 20, (_FIN_POS_ID, 22), (_FIN_POS_CMD_ID1, 3), (_FIN_POS_CMD_ID10, 2));
        lord.Owns(_FIN_POS_UNIQID, 1230, (_FIN_POS_ID, 1231), (_FIN_POS_CMD_ID1, 2));
        lord.Owns(_FIN_POS_UNIQID, 40, (_FIN_POS_ID, 40), (_FIN_POS_CMD_ID1, 0));

        // Commander 2 is also in formation 10, but he is the last one there and it is the one for
        // attack. So it is missing from the list and isKept is true, while 1230 may lose its only
        // commander.
        Assert.Equal([20, 1230], lord.Player.RequestAllSubCmdPos(2, out var isKept));
        Assert.True(isKept);
        // Asked by formation, the answer is _FIN_POS_ID and not the unique ID. Formation 40 has
        // just a zero in its slot and isn't listed.
        Assert.Equal([11, 22, 1231], [.. Nation.GetDisposIDList(1), .. Nation.GetDisposIDList(2)]);
        lord.Player.GetDisposInCMD(2, out var first, out var total);
        Assert.Equal((11, 3), (first, total));
        Assert.Equal((1, 2, 10), (Nation.GetCountCMDOnFormation(27), Nation.GetTotalCountCMDOnFormation(27), Nation.GetPosIndexOfCommander(20, 2)));
        // Slots count from 1 and the list from 0, so _FIN_POS_CMD_ID5 is found at index 4.
        Assert.Equal([0, 0, 0, 0, 2, 0, 0, 0, 0], lord.Player.GetPlayerInfo(0).GetFormationCMDs(FormationType.OFFENSE));
        // Commander 3 in slot 1 has form 11, so the 10 for the support of formation 20 comes from
        // commander 2 in slot 10.
        Assert.Equal([10, 10], [.. lord.Player.GetCmdFormIDListOnFormation(10), .. lord.Player.GetCmdFormIDListOnSupport(20)]);
        Assert.Empty(lord.Player.GetPlayerInfo(0).GetFormationCMDs(FormationType.DEFAULT));
    }

    [Fact]
    public void Somebody_else_leads_when_the_leader_has_gone()
    {
        Nation.Commanders.Remove(1);
        // The stored leader is still 1 when this is read. Reading has to choose a commander who is
        // there and to store him, so that later reads agree.
        var next = lord.Player.LeaderCommander;
        Assert.Contains(next, Nation.Commanders.Keys);
        Assert.Equal((next, next), (lord.Player.LeaderCommander, lord.Player.GetPlayerData(0, _FIN_PC_LEADER_CMDID)));
    }

    void Commander(long id, long origin, long level, long grade, params ReadOnlySpan<(long, long)> more) => lord.Owns(_FIN_CMD_ID, id,
        [(_FIN_ORIGIN_ID, origin), (_FIN_LV, level), (_FIN_CMD_GRADE, grade), (_FIN_CMD_USESTATE, 0), (_FIN_CMD_ENCHANT_LV, 0), .. more]);
}
