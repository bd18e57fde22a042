/*
 * Lists the clickable controls of both kinds of user interface, the forms and the widgets below
 * the main root, with the screen position where each can be clicked. A control counts as uncovered
 * if the router, asked for the hit at that point, returns this very control.
 */
using System.Numerics;
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;

readonly record struct Spot(string Name, Vector2 At);

/// <summary>Finds everything that a player could click now: buttons and tabs that are enabled and not covered.</summary>
sealed class Eyes(TestGame game)
{
    /// <summary>
    /// Each read searches the screen anew, so a result kept across a click may be out of date.
    /// </summary>
    public IEnumerable<Spot> Buttons =>
    [
        .. from form in PnxFormsManager.Instance.Forms
           where form is { Visible: true, Owner.IsActive: true, SingleWindow: not null }
           from control in form.Owner.AllBelow<PnxControl>()
           where control is (PnxButton or PnxToggle) and { Enabled: true, IsShown: true }
           let at = Vector2.Transform(control.CurViewPosition.Centre, form.Transform)
           where game.Game.Router.Hit(at) == control
           select new Spot(control.Name, at),
        .. from button in CS2DAssetManager.UIMainRoot.AllBelow<Button>()
           where button.Owner.IsActive && button.IsShown
           let at = game.Game.Widgets.Root!.ToScreen(new Vector2(button.Owner.WorldPosition.X, button.Owner.WorldPosition.Y))
           where game.Game.Router.Hit(at) == button
           select new Spot(button.Owner.Name, at),
    ];
}
