/*
 * Opens the same window twice, once with one click and once with two, and compares the texts it
 * shows. The delay of 0.6 seconds is set only after the player has entered, and it keeps the first
 * answer away until the second click is done.
 */
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>A second click on a button, before its window has opened, causes a second answer from the realm.</summary>
public sealed class SecondAnswerTests : IDisposable
{
    readonly TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true));

    public SecondAnswerTests()
    {
        game.EnterAs("corunne");
        game.Wait(1);
        game.Delay = 0.6;
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("5325_WIN_Compete", "5113_BTN_HUDBOTTOM_PVP")]
    [InlineData("5500_WIN_MyRanking", "5298_BTN_HUDBOTTOM_Rank")]
    [InlineData("5557_WIN_MailBox", "5133_BTN_Letter")]
    [InlineData("5576_WIN_Trade", "5114_BTN_HUDBOTTOM_Trade")]
    [InlineData("5540_WIN_Guild", "5116_BTN_HUDBOTTOM_Guild")]
    [InlineData("5564_WIN_CWar", "5142_BTN_CWar")]
    [InlineData("5580_WIN_GuildWar", "5117_BTN_GWar")]
    [InlineData("5523_WIN_PrivateDungeon", "5135_BTN_HUDBOTTOM_Combination", "5522_BTN_PrivateDun")]
    [InlineData("5524_WIN_CombiWaitingRoom", "5135_BTN_HUDBOTTOM_Combination", "5522_BTN_NormalDun")]
    [InlineData("5405_WIN_ManToMan", nameof(SpriteObjectType.SPOT_ManToMan))]
    [InlineData("5800_WIN_HallofFame", nameof(SpriteObjectType.SPOT_HallofFame))]
    public void A_second_answer_shows_what_the_first_one_has_shown(string window, params string[] way)
    {
        // Follows the way, repeats only its last click, reads the window and closes it again, so
        // that both runs start alike. A step that is a SpriteObjectType is a thing on the map, any
        // other is a button.
        string[] Open(int clicks)
        {
            foreach (var step in way)
            {
                if (Enum.TryParse<SpriteObjectType>(step, out var thing))
                    game.ClickThing(thing);
                else
                    game.Click(step);
                game.Wait(0.1);
            }
            for (var click = 1; click < clicks; click++)
            {
                game.Press();
                game.Release();
                game.Wait(0.1);
            }
            game.Wait(3);
            // Texts with a colon are left out, since a running time would differ between the two
            // runs.
            var texts = TestGame.Seen.Where(control => control.ParentWindow?.Name == window && !control.Text.Contains(':', StringComparison.Ordinal))
                .Select(control => $"{control.Name}: {control.Text}").ToArray();
            GUIManager.Instance.DeleteGUIObject(GUIManager.Instance.OpenWindows.First(path => path.EndsWith(window, StringComparison.Ordinal)));
            game.Wait(1);
            return texts;
        }
        var first = Open(clicks: 1);
        // Without this, two empty results would count as equal.
        Assert.NotEmpty(first);
        Assert.Equal(first, Open(clicks: 2));
    }
}
