using System.Numerics;

namespace Larkon.Client;

/// <summary>The controls directly below this one.</summary>
public abstract partial class PnxControl
{
    /// <summary>
    /// Enumerates the controls on the child objects in order, also while the whole window is
    /// hidden. Objects without a control, and those switched off themselves, are skipped.
    /// </summary>
    public ChildEnumerator ChildControls => new(Owner);

    /// <summary>Whether the control covers a point in its parent's coordinates.</summary>
    protected internal virtual bool Covers(Vector2 point) => Rect.Contains(point);

    /// <summary>Children may be added or removed during the loop. The one after a removed child may be skipped.</summary>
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
