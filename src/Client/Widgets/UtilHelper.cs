namespace Larkon.Client;

/// <summary>Short ways through the tree of a widget window.</summary>
public static class UtilHelper
{
    /// <summary>The component on the child at this path ("a/b"); a missing child is reported.</summary>
    public static T? Find<T>(SceneObject parent, string path) where T : class
    {
        if (parent.Child(path) is { } child)
            return child.Get<T>();
        Log.Error("Can Not Found Component : " + path);
        return null;
    }

    /// <summary>Adds all objects of the scene that have a tag and can be seen, and puts the list into the order of their names.</summary>
    public static void AddTagGroup(string tag, List<SceneObject> group)
    {
        foreach (var root in Game.Current.Scene.Roots)
            AddFrom(root);
        group.Sort(static (a, b) => TextOrder.Instance.Compare(a.Name, b.Name));

        void AddFrom(SceneObject tree)
        {
            if (!tree.IsActive)
                return;
            if (tree.Tag == tag)
                group.Add(tree);
            foreach (var child in tree.Children)
                AddFrom(child);
        }
    }

    /// <summary>The order of parts that are numbered or named for it.</summary>
    public static int SortByName(Component a, Component b) => TextOrder.Instance.Compare(a.Owner.Name, b.Owner.Name);
}
