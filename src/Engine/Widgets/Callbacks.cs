namespace Larkon.Engine;

/// <summary>The actions to call when something happens to a widget, each once, in the order in which they were added.</summary>
public sealed class Callbacks
{
    Action[] actions = [];

    public void Add(Action action)
    {
        if (!actions.Contains(action))
            actions = [.. actions, action];
    }

    public void Remove(Action action) => actions = [.. actions.Where(one => one != action)];

    public void Clear() => actions = [];

    /// <summary>Calls all actions, as long as the component that they are about exists.</summary>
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
