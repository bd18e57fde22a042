using Larkon.Realm;

namespace Larkon.Client.Tests;

/// <summary>Lessons that lead out of the castle end only after the player was there.</summary>
public sealed class FirstDescentTests
{
    [Theory]
    [InlineData(LessonOf.Mine, "g46_5_2_4_LeaveBtn")]
    [InlineData(LessonOf.Expeditions, "5531_BTN_Out")]
    public void Whoever_is_led_there_has_been_there_when_he_goes_home(long lesson, string wayHome)
    {
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true));
        game.Realm.Realm.Do(world =>
        {
            var corunne = world.FindPlayer("Corunne")!;
            corunne.FinishedQuests.Remove(lesson);
            Missions.Begin(world, corunne, lesson);
        });
        game.EnterAs("corunne");
        var lord = new ObedientLord(game);
        while (!lord.Deed.StartsWith(wayHome, StringComparison.Ordinal))
            Assert.True(lord.GoOn(), lord.Road);
        Assert.True(game.Realm.Look(world => world.FindPlayer("Corunne")!.HasFinished(lesson)), lord.Road);
    }
}
