/*
 * Checks KXButtonAction on a button from a window written inline: hovering enlarges it, and a
 * click brings it back to its first rectangle.
 */
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class ButtonActionTests
{
    [Fact]
    public void A_button_grows_round_its_centre_and_goes_back_when_it_is_clicked()
    {
        const string path = "GUI/Answering";
        using var game = new WrittenWindows((path, "",
            "<PnxButton name='BTN_Grow' rect='50 60 100 40'><KXButtonAction scale='1.25 1.25' offset='0 -2' duration='0.5' moveType='linear' /></PnxButton>"));
        ZPGUIManager.GUIManager.Instance.AddGUIObject(path);
        game.Wait(0);
        var button = game.Get<PnxButton>("BTN_Grow");
        button.Owner.Get<KXButtonAction>()!.MoveHover();
        game.Wait(0.6);
        // 100 by 40 times 1.25 is 125 by 50. Half the growth goes to each side, so x is 50 - 12.5
        // and y is 60 - 5, less 2 for the offset.
        Assert.Equal(new Rect(37.5f, 53, 125, 50), button.Rect);

        game.Click("BTN_Grow");
        game.Wait(0.6);
        Assert.Equal(new Rect(50, 60, 100, 40), button.Rect);
    }
}
