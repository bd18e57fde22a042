using Larkon.Realm;
using ZPGUIManager;

namespace Larkon.Client.Tests;

public sealed class TroopsLessonTests : CommanderStory
{
    string? PointedAt => game.Get<PnxWindow>("5554_WIN_Troops").GetControlByType<HighlightFrame>()?.Target?.Name;

    void Learn(long lesson) => Change(lord =>
    {
        lord.FinishedQuests.Remove(lesson);
        Missions.Begin(lord.World, lord, lesson);
    });

    [Fact]
    public void A_lesson_points_at_the_tab_and_then_at_what_is_used_there()
    {
        Learn(41);
        Open("5554_TAB_General");
        Assert.Equal("5554_TAB_Training", PointedAt);
        game.Click("5554_TAB_Training");
        Assert.Equal("5554_BTN_Training", PointedAt);
        game.Click("5554_BTN_Training");
        game.Until(() => IsFilled("5554_TXT_Traning", 0));
        game.Wait(1);
        Assert.NotEqual("5554_BTN_Training", PointedAt);
    }

    [Fact]
    public void A_spear_in_the_bag_is_shown_and_then_the_button_that_puts_it_on()
    {
        Learn(9);
        Open("5554_TAB_General");
        Assert.Equal("5554_PIC_Item", PointedAt);
        game.Click("5554_TXT_Gear", 0);
        Assert.Equal("5554_BTN_Equip", PointedAt);
    }
}
