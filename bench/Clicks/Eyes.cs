using System.Numerics;
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;

/// <summary>Something that can be clicked, and where.</summary>
readonly record struct Spot(string Name, Vector2 At);

/// <summary>What somebody in front of the screen could click: the buttons and tabs that can be used and that nothing covers.</summary>
sealed class Eyes(TestGame game)
{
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
