namespace Larkon.Engine;

/// <summary>The components that override one of the repeated hooks, in the order in which they were added.</summary>
sealed class HookList
{
    readonly List<Component> members = [];

    public void Add(Component component) => members.Add(component);

    /// <summary>Calls the hook of each active component. Those that are added meanwhile wait for the next run; destroyed ones are removed.</summary>
    public void Run(Action<Component> hook, string name)
    {
        var count = members.Count;
        var dead = 0;
        for (var i = 0; i < count; i++)
        {
            var component = members[i];
            if (!component.IsAlive)
                dead++;
            else if (component.Owner.IsActive)
                Scene.Call(component, hook, name);
        }
        if (dead > 0)
            members.RemoveAll(static c => !c.IsAlive);
    }
}
