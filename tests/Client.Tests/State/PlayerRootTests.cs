/*
 * Checks what the client does by itself: telling methods about changed values, switching between
 * map states, running delayed commands, and following missions. Data comes in through lord, which
 * also keeps the log, and several results can be read only from that log. Many tests call EnterMap
 * first, because changes are not told and special states are not entered before the map is open.
 * Where something needs time, lord.Pass runs the game at 60 steps a second.
 */
using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>What happens by itself while the game runs, and which features are told.</summary>
public sealed class PlayerRootTests : IDisposable
{
    /// <summary>
    /// Quests 6 and 8 wait for the same deed, 13009, but only 6 names an event for it. Quests 4 and
    /// 5 differ in the value they need, 2 and 9.
    /// </summary>
    readonly Lord lord = new(
        """
        Quest
        ID QUEST_TYPE QUEST_COM_SORT1 QUEST_COM_TYPE1 QUEST_COM_VALUE1 QUEST_COMPLETE_TYPE QUEST_FINISH_EVENT QUEST_TU_START_CON QUEST_TU_EVENT_NAME
        4 2 1001 1 2 1 Late_End 0 -
        5 1 1001 1 9 0 At_Once 0 -
        6 3 0 0 0 -1 - 13009 What_Is_In_The_Bag
        8 9 0 0 0 0 - 13009 -
        184 3 0 0 0 0 - 0 -
        """);

    public void Dispose() => lord.Dispose();

    [Fact]
    public void Features_hear_of_changes_once_the_player_is_in_the_game()
    {
        // The methods join before the first change, so the empty list below shows that changes are
        // held back and not that nobody listens.
        var heard = Followed.Join();
        lord.Has((_FIN_PC_SILVER, 5));
        lord.Owns(_FIN_CMD_ID, 40, (_FIN_LV, 9));
        Assert.Empty(heard);

        lord.EnterMap();
        // The 5 from before was stored without being told, so it's the old value now. In the same
        // way commander 40 counts as changed and 41 as added.
        lord.Has((_FIN_PC_SILVER, 8), (_FIN_PC_GOLD, 1));
        lord.Owns(_FIN_CMD_ID, 40, (_FIN_LV, 10));
        lord.Owns(_FIN_CMD_ID, 41, (_FIN_LV, 1));
        lord.Owns(_FIN_PC_BLD_ID, 3, (_FIN_PC_BLD_LV, 4));
        // Silver of another player is not told, but his relic is, to a method that also takes the
        // account. His commander 50 is not told either.
        lord.Receive((_FIN_PC_ID, 9), (_FIN_PC_ID, 9), 9, (_FIN_PC_SILVER, 1), (_FIN_PC_HALIDOM_ISHAVING, 1));
        lord.Receive((_FIN_NAT_ID, 1), (_FIN_CMD_ID, 50), 9, (_FIN_LV, 1));
        Assert.Equal(["silver 5 > 8", "commander 1/40 CONTENTS", "commander 1/41 ADD", "building 3 4", "relic of 9: True"], heard);
        // Followed.Broken throws at 8 silver. That is only logged, and the other method for silver
        // still gets its call.
        Assert.Contains(lord.Logged, line => line.StartsWith("[STATE] A change of _FIN_PC_SILVER was not followed", StringComparison.Ordinal));
    }

    [Fact]
    public void A_special_state_leads_back_to_the_map_from_before()
    {
        // Before the map is open this has no effect.
        lord.Player.SetSpecialState(SPECIALSTATE.Dungeon);
        Assert.False(lord.Player.IsSpecialState);

        lord.EnterMap();
        lord.Player.CurBGMapState = BGMapState.BGMapS_World;
        // The server can start the state too. The World map set above is remembered and comes back
        // with None.
        lord.Has((_FIN_SYSTEM_STATE, (long)SPECIALSTATE.Dungeon));
        Assert.Equal((SPECIALSTATE.Dungeon, BGMapState.BGMapS_Dungeon), (lord.Player.PlayerSpecialState, lord.Player.CurBGMapState));
        lord.Player.SetSpecialState(SPECIALSTATE.None);
        Assert.Equal((SPECIALSTATE.None, BGMapState.BGMapS_World), (lord.Player.PlayerSpecialState, lord.Player.CurBGMapState));
    }

    /// <summary>The player was expelled from his guild, or the field was closed.</summary>
    [Theory]
    [InlineData(BGMapState.BGMapS_Dungeon)]
    [InlineData(BGMapState.BGMapS_Guild_House)]
    [InlineData(BGMapState.BGMapS_Jewel_Dungeon)]
    public void Whoever_may_not_go_back_to_where_he_was_called_to_battle_comes_home(BGMapState field)
    {
        // The state and the map before it are set directly below, so that the way into the battle
        // doesn't choose the map to return to.
        lord.EnterMap();
        (lord.Player.PlayerSpecialState, lord.Player.BeforeMapState) = (SPECIALSTATE.TBattle, field);
        lord.Player.SetSpecialState(SPECIALSTATE.None);
        Assert.Equal(BGMapState.BGMapS_MYCity, lord.Player.BeforeMapState);
    }

    [Fact]
    public void Commands_wait_for_their_time()
    {
        var ran = new List<long>();
        // The handler uses the queue that it's passed to, so the variable needs a value before the
        // lambda is written.
        CMDQUEUE queue = null!;
        queue = new CMDQUEUE(command =>
        {
            ran.Add(command.par1);
            // A command added while the queue is being worked off still runs in the same call,
            // after those that already waited: 1, 3, 2.
            if (command.par1 == 1)
                queue.AddCommand(0, Command(2));
            // The failure of one command doesn't leave CheckCommand, and the queue goes on working
            // afterwards.
            if (command.par1 == 2)
                throw new InvalidOperationException("broken");
        });
        // This one is added first but has to wait a second, so the first check doesn't run it.
        queue.AddCommand(1, Command(4));
        queue.AddCommand(0, Command(1));
        queue.AddCommand(0, Command(3));
        queue.CheckCommand();
        Assert.Equal([1, 3, 2], ran);

        queue.AddCommand(1, Command(4));
        queue.AddCommand(1, Command(5));
        // The 4 from the beginning still waits, which makes three commands of this kind with a 4
        // in front.
        Assert.Equal((4, 3), (queue.SearchCommand(CMDID_TYPE.CMDID_UPDATE_AE)!.par1, queue.SearchCommandS(CMDID_TYPE.CMDID_UPDATE_AE).Count));
        // All three move from 1 second to 2, so the check after 1.5 seconds runs none of them.
        queue.PostPoneCommand(CMDID_TYPE.CMDID_UPDATE_AE, 1);
        lord.Pass(1.5);
        queue.CheckCommand();
        // This removes only the first command, a 4. DeleteCommandS then removes the other 4 and
        // finds none the second time, so only 5 is left to run at 2.5 seconds.
        Assert.True(queue.DeleteCommand(CMDID_TYPE.CMDID_UPDATE_AE));
        Assert.Equal((true, false), (queue.DeleteCommandS(CMDID_TYPE.CMDID_UPDATE_AE, 4), queue.DeleteCommandS(CMDID_TYPE.CMDID_UPDATE_AE, 4)));
        lord.Pass(1);
        queue.CheckCommand();
        Assert.Equal([1, 3, 2, 5], ran);

        static CMDPARAM Command(long par1) => new(CMDID_TYPE.CMDID_UPDATE_AE) { par1 = par1 };
    }

    [Fact]
    public void Somebody_speaks_when_the_player_does_what_a_mission_waits_for()
    {
        lord.EnterMap();
        // The deed comes before the missions are there, and it isn't remembered for them.
        lord.Player.CheckSpecialQuestComplete(Deed.SeeGear);
        lord.Owns(_FIN_QUESTING_ID, 6, (_FIN_QUESTING_FLAG, 1));
        lord.Owns(_FIN_QUESTING_ID, 8, (_FIN_QUESTING_FLAG, 1));
        lord.Player.CheckSpecialQuestComplete(Deed.SeeMarket);
        lord.Pass(1);
        Assert.DoesNotContain(lord.Logged, line => line.Contains("[ESS]", StringComparison.Ordinal));
        lord.Player.CheckSpecialQuestComplete(Deed.SeeGear);
        lord.Pass(1);
        // Both missions wait for this deed, but only one line may appear, with the name from row 6
        // after its last equals sign.
        Assert.Equal("What_Is_In_The_Bag", Assert.Single(lord.Logged, line => line.Contains("[ESS]", StringComparison.Ordinal)).Split('=')[^1].Trim());
    }

    [Fact]
    public void A_mission_is_asked_for_once_and_spoken_of_when_the_server_agrees()
    {
        lord.Owns(_FIN_PC_BLD_ID, 1, (_FIN_PC_BLD_LV, 2));
        foreach (var quest in (long[])[4, 5, 6, 8, 184])
            lord.Owns(_FIN_QUESTING_ID, quest, (_FIN_QUESTING_FLAG, quest == 6 ? 2 : 1));
        // Quests 8 and 184 are under way too, but they are not listed.
        Assert.Equal([6, 5, 4], lord.Nation.GetQuestIngList());

        lord.Nation.CheckQuestCompleteCondi();
        // Building 1 has level 2, which is enough for quest 4 but not for the 9 of quest 5. Flag 3
        // marks 4 as asked for, and quest 6 keeps the 2 it came with.
        Assert.Equal((3, 1, 2), (Flag(4), Flag(5), Flag(6)));
        // The command takes its quest from this variable, so it must be set before OnCommand.
        GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_LOCALVAR_1, 4);
        PacketRouter.Instance.OnCommand(PacketCommandID.PCCOMMAND_GC_FINISHED_QUEST_PAR1, VarOwnerType.CommandOwnerType);
        lord.Pass(21);
        Assert.Equal(1, Flag(4));
        // Late_End is the finishing event of row 4. No messages are loaded for it, so the
        // complaint in the log is the sign that it was started.
        Assert.Contains(lord.Logged, line => line.Contains("empty msg list. msgsID=Late_End", StringComparison.Ordinal));
    }

    long Flag(long quest) => lord.Player.GetPlayerData(quest, _FIN_QUESTING_FLAG);
}
