using System.Globalization;

namespace Larkon.Client;

/// <summary>Animates changes of values.</summary>
public abstract partial class UIManager2
{
    const double TimeOfBars = 0.3;
    const double TimeOfNumbers = 0.9;
    const float ClimbHeight = 30;

    /// <summary>Moves a progress bar to a new value.</summary>
    protected void UpdateProgressBar(string name, float value)
    {
        if (GetGameObject(name)?.Get<ProgressBar>() is not { } bar || bar.Value == value)
            return;
        bar.Owner.CancelTweens();
        bar.Owner.Tween(bar.Value, value, TimeOfBars, now => bar.Value = now, "linear");
    }

    /// <summary>Shows the difference between two values. It rises and disappears.</summary>
    /// <param name="name">A part with two labels, the first for a loss and the second for a gain.</param>
    protected void UpdateSkillValueLabel(string name, int before, int now)
    {
        if (GetGameObject(name) is not { } number || number.AllBelow<Label>() is not [var lost, var gained])
            return;
        var difference = Math.Abs(now - before).ToString(CultureInfo.InvariantCulture);
        (lost.Text, gained.Text) = now < before ? (difference, "") : ("", difference);
        number.CancelTweens();
        number.ActiveSelf = true;
        number.Tween(0, ClimbHeight, TimeOfNumbers, y => number.LocalPosition = number.LocalPosition with { Y = y }, ended: () => number.ActiveSelf = false);
    }
}
