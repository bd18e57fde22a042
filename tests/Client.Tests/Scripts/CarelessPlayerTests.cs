/*
 * Plays a whole game with random input, once for each seed, with and without finger control and
 * the opening. Each round lists the controls that can be used at that moment, moves to one,
 * sometimes does something else in between, and then presses and releases. A report from the realm
 * ends the game, because the test realm is not told to expect any; the count of windows at the end
 * shows that the clicks led somewhere.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

/// <summary>Random clicks, drags and keys. They may cause no error in the game or its realm.</summary>
public sealed class CarelessPlayerTests
{
    [Theory]
    [InlineData(1, false, false)]
    [InlineData(2, true, false)]
    [InlineData(3, false, true)]
    public void Nothing_that_can_be_clicked_is_too_much(int luck, bool isPhone, bool hasOpening)
    {
        const int deeds = 300;
        // The same number seeds the realm and the player, so a failing case can be repeated with
        // its own row.
        var chance = new Random(luck);
        using var game = TestGame.Started(new TestRealm(hasNeighbours: true, hasOpening: hasOpening, luck: luck));
        GlobalConfig.Instance.IsTestTolmiUI = game.Game.Router.IsFinger = isPhone;
        if (hasOpening)
            game.EnterRealm();
        else
            game.EnterAs("corunne");
        var seen = new HashSet<string?>();
        for (var deed = 0; deed < deeds; deed++)
        {
            var controls = TestGame.Seen.Where(control =>
                control is { Enabled: true } and (PnxButton or PnxToggle or PnxSlot or PnxTextField or PnxDropDownList)).ToList();
            seen.UnionWith(controls.Select(control => control.ParentWindow?.Name));
            // Half of the clicks go to the frontmost controls, such as those of a window that has just opened.
            PnxControl? Any() => controls.Count > 0 ? controls[chance.Next(chance.Next(2) == 0 ? controls.Count : Math.Min(controls.Count, 12))] : null;
            var button = chance.Next(8) == 0 ? PointerButton.Right : PointerButton.Left;
            // Without any usable control the pointer stays where it is, and the press below still
            // happens.
            if (Any() is { } control)
                game.MoveTo(TestGame.Middle(control));
            // Only 0 to 3 do something, so 21 of 25 rounds go straight on to the press.
            switch (chance.Next(25))
            {
                case 0:
                    game.Press(Key.Escape);
                    break;
                case 1:
                    game.Type("12");
                    break;
                case 2:
                    game.MoveTo(new Vector2(chance.Next(1280), chance.Next(720)));
                    break;
                case 3:
                    game.Pass(5);
                    break;
            }
            game.Press(button);
            // Moving between press and release turns about one click in twelve into a drag.
            if (chance.Next(12) == 0 && Any() is { } other)
                game.MoveTo(TestGame.Middle(other));
            game.Release(button);
            game.Wait(chance.NextDouble());
        }
        // Enough different windows were reached.
        Assert.InRange(seen.Count, 12, int.MaxValue);
    }
}
