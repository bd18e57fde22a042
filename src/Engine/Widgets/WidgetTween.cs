namespace Larkon.Engine;

public enum TweenEnd { Stop, StartOver, TurnBack }

/// <summary>An animation of a widget that its template describes. It can be played forwards and backwards, any number of times.</summary>
public abstract class WidgetTween : Behaviour
{
    bool isOn;
    bool isForward = true;
    float part;
    double waited;

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; set; }

    public float Duration { get; set; } = 1;

    public string Ease { get; set; } = "linear";

    public TweenEnd End { get; set; }

    /// <summary>Whether it runs. Switching it on starts it from the beginning; at its end it switches itself off.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (value && !isOn)
                (part, isForward, waited) = (0, true, 0);
            isOn = value;
        }
    }

    /// <summary>Plays to the end, or back to the start, from where it is now.</summary>
    public void Play(bool forwards = true)
    {
        (isOn, isForward, waited) = (true, forwards, 0);
        if (Delay <= 0 && Duration <= 0)
            Advance(0);
    }

    protected internal override void OnFrame()
    {
        if (isOn)
            Advance(Game.Current.Time.Delta);
    }

    /// <summary>Sets the widget to a point of the animation: 0 is the start, 1 the end.</summary>
    protected abstract void Apply(float part);

    void Advance(float seconds)
    {
        waited += seconds;
        if (waited < Delay)
            return;
        var step = Duration <= 0 ? 1 : seconds / Duration;
        part = Math.Clamp(isForward ? part + step : part - step, 0, 1);
        Apply(part is 0 or 1 ? part : Engine.Ease.Named(Ease)(part));
        if (part != (isForward ? 1 : 0))
            return;
        if (End == TweenEnd.TurnBack)
            isForward = !isForward;
        else if (End == TweenEnd.StartOver)
            part = 1 - part;
        else
            isOn = false;
    }
}

/// <summary>Fades a widget with everything below it.</summary>
public sealed class AlphaTween : WidgetTween
{
    public float From { get; set; }

    public float To { get; set; } = 1;

    protected override void Apply(float part)
    {
        if (Owner.Get<Widget>() is { } widget)
            widget.Alpha = From + (To - From) * part;
    }
}
