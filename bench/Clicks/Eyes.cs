using System.Numerics;
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;

/// <summary>What somebody in front of the screen could click.</summary>
sealed class Eyes(TestGame game)
{
    /// <summary>The buttons and tabs that can be used and that nothing covers.</summary>
    public IEnumerable<PnxControl> Buttons =>
        from form in PnxFormsManager.Instance.Forms
        where form is { Visible: true, Owner.IsActive: true, SingleWindow: not null }
        from control in form.Owner.AllBelow<PnxControl>()
        where control is PnxButton or PnxToggle && IsInReach(control)
        select control;

    public PnxControl? Find(string name) => Buttons.FirstOrDefault(button => button.Name == name);

    public static Vector2 Middle(PnxControl control) => Vector2.Transform(control.CurViewPosition.Centre, control.Owner.GetAbove<PnxForm>()!.Transform);

    bool IsInReach(PnxControl control) => control is { Enabled: true, IsShown: true } && game.Game.Router.Hit(Middle(control)) == control;
}
