/*
 * Drives the battle manager directly, without a realm deciding anything, and reads the outcome
 * from the scene. The constructor lets the sample battle set up its fighters and then removes it,
 * so later blows come from the tests alone. A test sets a force, strikes, lets time pass and
 * counts standing soldiers, number signs or effects. Own and Enemy are the commanders at index 3
 * on the left and right, and the helpers read the battle through its static instance.
 */
using Larkon.Engine;
using Larkon.Shared;
using static Larkon.Client.CSBattleObjectMgr;

namespace Larkon.Client.Tests;

/// <summary>How an attack is shown: who falls, and where the numbers appear. Nothing of it may remain after the battle.</summary>
public sealed class StageTests : IDisposable
{
    readonly TestGame game = TestGame.Showing("9010_WIN_Battle");

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    static long Own => Battle.GetCmdIDByIndex(KXDirection.LEFT, 3);

    static long Enemy => Battle.GetCmdIDByIndex(KXDirection.RIGHT, 3);

    /// <summary>Shows all fighters of the sample battle, but stops its automatic actions.</summary>
    public StageTests()
    {
        // The sample has to run briefly first, because it brings the fighters on stage. Removed
        // earlier, it would leave nobody to strike.
        game.Wait(0.1);
        var sample = Game.Current.Scene.First<SampleBattle>()!;
        sample.Owner.Remove(sample);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Inactive troops are found too, so a test can ask whether a troop is hidden instead of
    /// failing on null.
    /// </summary>
    static BattleTroop Troop(long commander) =>
        Game.Current.Scene.Find(SpritePositionInfoMgr.GetKeyName(0, commander), inactiveToo: true)!.Get<BattleTroop>()!;

    /// <summary>The number of soldiers who are shown standing.</summary>
    static int Standing(long commander) =>
        Troop(commander).Owner.Children.Count(one => one.IsActive && one.Get<Sprite>() is { IsShown: true, Current.Name: not "Dead_01" });

    /// <summary>
    /// Sets the numbers of men only. Soldiers fall when a strike is shown, so tests set the force
    /// first and strike afterwards.
    /// </summary>
    static void SetForce(long commander, long men, long most = 1000) => CSPlayer.Instance.GetCommander(commander)!
        .UpdateDataPair([new(ENUMLIST._FIN_MAX_FORCE, most), new(ENUMLIST._FIN_CUR_FORCE, men)]);

    /// <summary>
    /// Damage is a negative amount: -500 is a loss of 500 men. Both flags are 0, so this is a first
    /// blow that asks for no next skill.
    /// </summary>
    static void Strike(long amount, USESKILL_RESULT_TYPE result = USESKILL_RESULT_TYPE.SUCCEED) =>
        Battle.OnResultAttack(Own, Enemy, 101, (long)result, isRequestNextSkill: 0, isSecondSkill: 0, amount);

    /// <summary>
    /// Looks among the direct children of "Effects", by the full effect name including its slashes.
    /// </summary>
    static bool Shows(string effect) => Game.Current.Scene.Find(nameof(BattleViewForDesign))!.Child("Effects")!.Child(effect) != null;

    /// <summary>
    /// Reads the digits as a viewer would, from left to right, by the last character of each sign's
    /// name. Signs ending in 5, 0 and 0 give "500", and no signs give an empty string.
    /// </summary>
    static string Numbers() => string.Concat(Game.Current.Scene.Find(nameof(BattleViewForDesign))!.Children
        .Where(sign => sign.Name.Contains("Number_")).OrderBy(sign => sign.WorldPosition.X).Select(sign => sign.Name[^1]));

    [Fact]
    public void As_many_soldiers_fall_as_men_and_nobody_before_the_blow()
    {
        // 1000 of 1000 men are shown as ten soldiers, so 500 men leave five standing.
        SetForce(Enemy, 1000);
        game.Wait(0.1);
        BattleViewForDesign.Instance.ProcessBattleCameraOnNewTurn(isLeft: true, Own);
        SetForce(Enemy, 500);
        Strike(-500);
        // Waits are scaled by the battle's speed. At 1.8 nothing may have changed although the
        // force is already 500, at 2.2 the number is there, and at 3.4 the soldiers are down.
        game.Wait(1.8 * Battle.BattleAccParameter);
        Assert.Equal((10, ""), (Standing(Enemy), Numbers()));
        game.Wait(0.4 * Battle.BattleAccParameter);
        Assert.Equal("500", Numbers());
        game.Wait(1.2 * Battle.BattleAccParameter);
        Assert.Equal(5, Standing(Enemy));

        game.Wait(2);
        // Building the sprites anew must start from the current force and not raise the fallen.
        Battle.MakeOtherSprites(Enemy, EnterBattleObjectType.Side);
        Assert.Equal(5, Standing(Enemy));
    }

    [Fact]
    public void A_beaten_troop_falls_with_its_general_before_anything_else_happens()
    {
        SetForce(Enemy, 0);
        Strike(-1000);
        // Waits for the planned steps themselves rather than a fixed time, so the checks see the
        // state right after the last one.
        game.Until(() => Game.Current.Calls.Count("skill step") == 0);
        Assert.False(Troop(Enemy).Owner.Get<Sprite>()!.IsShown);
        Assert.Equal((0, ""), (Standing(Enemy), Numbers()));
    }

    [Fact]
    public void Whoever_answers_a_blow_with_a_shot_is_there_to_be_seen()
    {
        const long aimedShot = 221;
        Strike(-1);
        game.Until(() => Game.Current.Calls.Count("skill step") == 0);
        // The last flag but one before the amount marks the answer as a second skill. It comes
        // after the first blow has run out, when the shooter could have been left hidden.
        Battle.OnResultAttack(Enemy, Own, aimedShot, (long)USESKILL_RESULT_TYPE.SUCCEED, isRequestNextSkill: 1, isSecondSkill: 1, -1);
        game.Wait(1);
        Assert.True(Troop(Enemy).Owner.IsActive);
    }

    [Fact]
    public void A_step_of_a_battle_that_has_ended_touches_nothing()
    {
        Strike(-1);
        game.Wait(0.2);
        // The reset comes 0.2 seconds into the strike. The long wait afterwards gives leftover
        // steps time to show a number or bring back a troop.
        Battle.Reset();
        game.Wait(4);
        Assert.Equal("", Numbers());
        Assert.DoesNotContain(Game.Current.Scene.Find(nameof(BattleViewForDesign))!.Children, child => child.Get<BattleTroop>() != null);
    }

    [Fact]
    public void An_effect_that_is_shown_again_takes_the_place_of_the_one_before()
    {
        const string sign = "CompulsoryEffect/BattleWin/BattleWin";
        var first = BattleViewForDesign.Instance.ShowEffect(sign, 200, 300);
        BattleViewForDesign.Instance.ShowEffect(sign, 900, 300);
        // The first object must be gone, not just covered. Otherwise one delete by name would
        // leave a copy on screen.
        Assert.False(first.Exists());
        BattleViewForDesign.Instance.DeleteEffect(sign, 0);
        Assert.False(Shows(sign));
    }

    [Fact]
    public void An_author_can_stage_a_scene_by_the_names_of_its_steps()
    {
        const long spearThrust = 101;
        const string sign = "CompulsoryEffect/BattleStart/BattleStart", hit = "Hit/Hit_01";
        Assert.True(Shows(sign));
        // Three steps start at 0.1, and the move lasts until 0.1 + 0.2 = 0.3. The hit starts at
        // 0.3 and lasts 0.3, so it is over at 0.6. The checks at 0.2, 0.4 and 0.7 fall between
        // these moments.
        KXTimer.ReserveFunctions(0.1, "DeleteEffectInBattle", ("EffectName", sign));
        KXTimer.ReserveFunctions(0.1, "PlayAnimation", ("ID", Own), ("Ani", "MeleeAtkAct_01"));
        KXTimer.ReserveFunctions(0.1, "CommanderMoveToRsv", ("TargetID", Own), ("x", 300f), ("time", 0.2f), ("easetype", "linear"));
        KXTimer.ReserveFunctions(0.3, "BSEffectRsv", ("SkillID", spearThrust), ("AttackerID", Own),
            ("TargetID", Enemy), ("time", 0.3f), ("type", "damage"), ("position", 4L));
        game.Wait(0.2);
        Assert.False(Shows(sign));
        Assert.Contains(Troop(Own).Owner.Children, one => one.Get<Sprite>()?.Current?.Name.EndsWith("MeleeAtkAct_01") == true);
        game.Wait(0.2);
        Assert.Equal((300, true), (Troop(Own).Owner.LocalPosition.X, Shows(hit)));
        game.Wait(0.3);
        Assert.False(Shows(hit));
    }

    /// <summary>
    /// 999,999 is the last amount that is shown. One more gives no sign at all, rather than a
    /// number with digits cut off.
    /// </summary>
    [Theory]
    [InlineData(7, "7")]
    [InlineData(999_999, "999999")]
    [InlineData(1_000_000, "")]
    public void A_number_has_six_digits_at_most(long amount, string seen)
    {
        Battle.ShowArithmeticEffect(Enemy, amount, isDamage: true);
        Assert.Equal(seen, Numbers());
    }
}
