using Larkon.Realm;

namespace Larkon.Client.Tests;

/// <summary>Lessons that lead out of the castle end only after the player was there.</summary>
public sealed class FirstDescentTests
{
    /// <summary>The lesson about the house of the guild. It ends on arrival.</summary>
    const long GuildHouse = 201;

    [Theory]
    [InlineData(LessonOf.Mine, "g46_5_2_4_LeaveBtn")]
    [InlineData(LessonOf.Expeditions, "5531_BTN_Out")]
    [InlineData(GuildHouse, "5598_BTN_GuildAgit")]
    public void Whoever_is_led_there_has_been_there_when_he_goes_home(long lesson, string lastDeed)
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
        while (!lord.Deed.StartsWith(lastDeed, StringComparison.Ordinal))
            Assert.True(lord.GoOn(), lord.Road);
        if (lesson == GuildHouse)
            game.Wait(3);
        Assert.True(game.Realm.Look(world => world.FindPlayer("Corunne")!.HasFinished(lesson)), lord.Road);
    }
}
