namespace Larkon.Engine;

/// <summary>Who wants to know when something happens to a widget: each once, in the order in which they asked.</summary>
public sealed class Callbacks
{
    Action[] actions = [];

    public void Add(Action action)
    {
        if (!actions.Contains(action))
            actions = [.. actions, action];
    }

    public void Remove(Action action) => actions = [.. actions.Where(one => one != action)];

    /// <summary>Forgets everybody, whoever has asked for them.</summary>
    public void Clear() => actions = [];

    /// <summary>Tells everybody, as long as the component that it is about still exists.</summary>
    internal void Run(Component about)
    {
        foreach (var action in actions)
        {
            if (!about.IsAlive)
                return;
            try
            {
                action();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"{about.GetType().Name} '{about.Owner.Name}'");
            }
        }
    }
}
