namespace Larkon.Client;

/// <summary>Finds objects in windows made of widgets.</summary>
public static class UtilHelper
{
    /// <summary>The component on the child with this path, such as "a/b". A missing child is logged as an error.</summary>
    public static T? Find<T>(SceneObject parent, string path) where T : class
    {
        if (parent.Child(path) is { } child)
            return child.Get<T>();
        Log.Error("Can Not Found Component : " + path);
        return null;
    }

    /// <summary>Adds all active objects of the scene with this tag, and sorts the list by name.</summary>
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

    /// <summary>Compares two components by the names of their objects.</summary>
    public static int SortByName(Component a, Component b) => TextOrder.Instance.Compare(a.Owner.Name, b.Owner.Name);
}
