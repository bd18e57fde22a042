/*
 * Checks the client's battle board on the prepared screen 9010_WIN_Battle: tests move the pointer
 * or hand records to fighters, then read cards, marks and rules. At turns a side and a place into
 * a fighter, PointAt puts the pointer on his card, and Aimed lists those who then wear a visible
 * target mark. They share the one CSBattleObjectMgr, and tests that depend on choosing first wait
 * for PlayerAttackTurn.
 */
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>What a player sees in a battle before he clicks: the possible targets of a skill, whom it would hit, and its cost.</summary>
public sealed class BoardTests : IDisposable
{
    // Each side has five fighters: the own ones on the places 1, 3, 4, 6 and 9, the enemies on 1, 3, 4, 6 and 7.
    readonly TestGame game = TestGame.Showing("9010_WIN_Battle");

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The place is looked up at every call, so after a move the same place can give another
    /// fighter. Keep the object or its id to follow one person.
    /// </summary>
    static CSBattleObject At(KXDirection side, long place) => Battle.GetBattleObject(Battle.GetCmdIDByIndex(side, place))!;

    /// <summary>
    /// Gives texts such as "RIGHT 4", in the order of BattleObjects, and the tests compare that
    /// order too. Fighters without a card are skipped, because the null from ?. is not equal to
    /// true.
    /// </summary>
    static string[] Aimed() => [.. Battle.Battledata.BattleObjects
        .Where(one => one.Value.BattleWindow?.GetControlByTypes<PnxLabel>().Exists(label => label.Name.EndsWith("_LBL_BattleTarget") && label.Visible) == true)
        .Select(one => $"{Battle.Battledata.GetDirection_Commander(one.Key)} {one.Value.Position}")];

    void PointAt(CSBattleObject fighter) => game.MoveTo(fighter.BattleWindow!.Rect.Position + new System.Numerics.Vector2(10, 85));

    /// <summary>
    /// The column "to" is a switch and no place: 0 means the fighter himself, and any other number
    /// means his comrade on place 4. So (8, 3, 3) asks about 3 and 4, and (8, 3, 0) about 3 and
    /// himself.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 3, false)]    // only for the fighter himself
    [InlineData(2, 3, 3, false)]    // only for enemies
    [InlineData(6, 3, 3, true)]     // for everybody on the own side
    [InlineData(8, 3, 3, true)]
    [InlineData(8, 3, 0, false)]    // for others on the own side
    [InlineData(1, 3, 0, true)]
    public void Comrades_and_enemies_get_other_skills(long target, long from, long to, bool isRight) =>
        Assert.Equal(isRight, Battle.IsRightTarget(At(KXDirection.LEFT, from), At(KXDirection.LEFT, to == 0 ? from : 4), target));

    /// <summary>
    /// Places 1 to 3 run from the last line to the first on both sides. First line to first line
    /// counts 1, so from 1 to 3 it is 1 + 2 = 3, and from 1 to 1 it is 1 + 2 + 2 = 5, too far for a
    /// reach of three.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 101, true)]      // first line to first line
    [InlineData(1, 3, 101, true)]      // three lines away, which is the range of a spear
    [InlineData(1, 1, 101, false)]
    [InlineData(1, 1, 221, true)]      // arrows reach all lines
    public void Distance_counts_the_lines_between(long from, long to, long skill, bool isInReach) =>
        Assert.Equal(isInReach, Battle.IsInSkillRange(At(KXDirection.LEFT, from), At(KXDirection.RIGHT, to), skill, 2));

    /// <summary>The attack on a guild's raid boss can be refused, and the player's next battle can be another one.</summary>
    [Fact]
    public void The_level_of_a_raids_boss_is_nobody_elses()
    {
        // What is written is not simply read back: outside a raid the answer has to be 0.
        Battle.RaidBoossLevel = 98;
        Assert.Equal(0, Battle.RaidBoossLevel);
    }

    [Fact]
    public void Whoever_was_pointed_at_during_a_scene_can_be_chosen_after_it()
    {
        game.Until(() => Battle.PlayerAttackTurn);
        // Stands for a running scene, in which pointing at an enemy must mark nobody.
        Battle.PlayerAttackTurn = false;
        PointAt(At(KXDirection.RIGHT, 4));
        Assert.Empty(Aimed());
        // The pointer leaves the card first, so that the second PointAt enters it anew. The call
        // after this gives the turn back to the same commander.
        game.MoveTo(new(-10, -10));
        Battle.OnSelectTargetAndSkillPar2(Battle.CurAttackerID, 0);
        PointAt(At(KXDirection.RIGHT, 4));
        Assert.Equal(["RIGHT 4"], Aimed());
    }

    [Fact]
    public void A_skill_under_the_pointer_marks_everybody_whom_it_reaches()
    {
        game.Until(() => Battle.PlayerAttackTurn);
        PointAt(At(KXDirection.RIGHT, 6));
        Assert.Equal(["RIGHT 6"], Aimed());

        var row = game.Get("693_BTN_Skill_2");
        Assert.Equal("Volley Fire", row.Text);
        // The marks now follow the skill and no longer the enemy's card: both enemies in the row
        // of places 4 to 6 are hit.
        game.PointAt(row);
        Assert.Equal(["RIGHT 4", "RIGHT 6"], Aimed());
        Assert.Contains("3", game.Text("3010_LBL_Head"));

        // One of four action points is left.
        var card = At(KXDirection.LEFT, 1).BattleWindow!;
        // The skill costs 3 of 4 points, so the bar for the rest is a quarter as wide as the full
        // one. Comparing widths keeps the test independent of the card's size, and 1 / 4f is exact
        // as a float.
        Assert.Equal(1 / 4f, card.GetControl("InBattle_BOX_CurBact")!.Size.X / card.GetControl("InBattle_BOX_ActBact")!.Size.X);

        PointAt(At(KXDirection.RIGHT, 3));
        Assert.Equal(["RIGHT 3"], Aimed());
        Assert.False(game.Sees("3010_LBL_Head"));
    }

    [Fact]
    public void On_his_own_place_a_commander_can_wait_withdraw_and_move()
    {
        game.Until(() => Battle.PlayerAttackTurn);
        PointAt(At(KXDirection.LEFT, 1));
        Assert.True(game.Sees("692_BTN_Act_1") && game.Sees("692_BTN_Act_4"));
        PointAt(At(KXDirection.LEFT, 3));
        Assert.False(game.Sees("692_BTN_Act_1"));
    }

    [Fact]
    public void The_board_appears_even_if_the_commanders_are_sent_after_the_beginning()
    {
        // Copied before Reset, because the same ids and places are sent again afterwards.
        var places = Battle.Battledata.BattleObjects.Select(one => (one.Key, one.Value.Position)).ToArray();
        Battle.Reset();
        PacketRouter.Instance.OnCommand(Larkon.Shared.PacketCommandID.PCCOMMAND_GC_MAKE_START_BATTLE_UI, Larkon.Shared.VarOwnerType.CommandOwnerType);
        // This step lets the client handle the beginning while it knows no commander yet. The
        // cards have to come from the later records alone.
        game.Step();
        foreach (var (id, place) in places)
            PacketRouter.Instance.OnRecord(new(new(_FIN_BTL_CMD_ID, id), new(_FIN_BTL_CMD_ID, id), [new(_FIN_BTL_POSITION, place)], 0));
        game.Step();
        Assert.NotNull(At(KXDirection.LEFT, 1).BattleWindow);
    }

    [Fact]
    public void The_fallen_leave_the_board_and_those_who_move_change_places()
    {
        var (moving, side) = (At(KXDirection.LEFT, 4), KXDirection.LEFT);
        var start = moving.BattleWindow!.Location;
        moving.UpdateDataPair(moving.GetID_Cmd(), [new(_FIN_BTL_POSITION, 5)]);
        game.Wait(1);
        // From place 4 to 5 is one column, 169 wide. In the map, place 5 is [1, 1], since both 4 /
        // 3 and 4 % 3 are 1.
        Assert.Equal(169, moving.BattleWindow!.Location.X - start.X);
        Assert.Equal(moving.GetID_Cmd(), Battle.Battledata.Get_BattleMap(side)[1, 1]);

        Battle.OnDeleteBattleObject(moving.GetID_Cmd());
        Assert.Equal(0, Battle.Battledata.Get_BattleMap(side)[1, 1]);
        Assert.Null(moving.BattleWindow);
    }

    [Fact]
    public void Whoever_is_revived_after_a_scene_stays_on_the_board()
    {
        var fallen = At(KXDirection.LEFT, 4);
        var id = fallen.GetID_Cmd();
        // The order matters: he falls, a delay is announced, and he gets place 5 before CheckDead
        // looks at him. Waiting 4 seconds outlasts the reserve time of 2, so the check has run
        // when the card is looked for.
        fallen.UpdateDataPair(id, [new(_FIN_BTL_POSITION, GlobalVar.CONST_DEAD_COMANDER_POSITION), new(_FIN_BTL_CMD_STAT, 2)]);
        fallen.UpdateDataPair(id, [new(Larkon.Shared.SystemVarInProgram.UPDATEPOSITION_DELAY, 1)]);
        fallen.UpdateDataPair(id, [new(_FIN_BTL_POSITION, 5)]);
        Battle.CheckDead(id, id, skillID: 0, reserveTime: 2);
        game.Wait(4);
        Assert.NotNull(At(KXDirection.LEFT, 5).BattleWindow);
    }
}
