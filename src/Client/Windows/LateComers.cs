using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Fills controls that were hidden when their container was filled, as soon as they are shown. If something is being filled at that moment, they
/// wait until it ends, since it may fill them too.
/// </summary>
sealed class LateComers
{
    readonly Queue<PnxControl> shown = [];
    int fillings;

    public static LateComers Instance => Singleton<LateComers>.Instance;

    /// <summary>Marks the beginning of filling; disposing of the result marks its end.</summary>
    public Scope Filling()
    {
        fillings++;
        return new Scope(this);
    }

    /// <summary>Fills a control that has just been shown, for the key of its container.</summary>
    public static void Fill(PnxControl control)
    {
        if (Instance.fillings > 0)
        {
            Instance.shown.Enqueue(control);
        }
        else if (control.Parent is { } container && !IsLate(container))
        {
            var keyVar = container.VarKeyName;
            GUIManager.Instance.TryFill(control, ref keyVar, container.VarKeyValue);
        }
    }

    /// <summary>Whether the control or a container around it still has to be filled.</summary>
    static bool IsLate(PnxControl control) => control.FillWhenShown != null || control.Parent is { } outer && IsLate(outer);

    void End()
    {
        fillings--;
        while (fillings == 0 && shown.TryDequeue(out var control))
        {
            if (control.Exists() && control is { Visible: true, FillWhenShown: not null })
                Fill(control);
        }
    }

    public readonly struct Scope(LateComers owner) : IDisposable
    {
        public void Dispose() => owner.End();
    }
}
