using System.Numerics;

namespace Larkon.Client;

/// <summary>The controls right below this one.</summary>
public abstract partial class PnxControl
{
    /// <summary>Walks the controls on the child objects, in their order, also while the whole window is hidden. What has no control, or is switched off by itself, is passed over.</summary>
    public ChildEnumerator ChildControls => new(Owner);

    /// <summary>Whether the control lies at a point of its parent's frame.</summary>
    protected internal virtual bool Covers(Vector2 point) => Rect.Contains(point);

    /// <summary>Children may come and go during the walk: what is gone is skipped.</summary>
    public struct ChildEnumerator(SceneObject parent)
    {
        int next;

        public PnxControl Current { get; private set; } = null!;

        public readonly ChildEnumerator GetEnumerator() => this;

        public bool MoveNext()
        {
            while (next < parent.Children.Count)
            {
                var child = parent.Children[next++];
                if (child.ActiveSelf && child.Get<PnxControl>() is { } control)
                {
                    Current = control;
                    return true;
                }
            }
            return false;
        }
    }
}
