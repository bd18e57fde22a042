namespace Larkon.Engine;

/// <summary>The living components that share a repeated hook, in the order in which they came.</summary>
sealed class HookList
{
    readonly List<Component> members = [];

    public void Add(Component component) => members.Add(component);

    /// <summary>Calls each one that is active. Those that join meanwhile wait for the next round; the dead leave.</summary>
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
