using Larkon.Client;

namespace ZPGUIManager;

/// <summary>
/// Controls that were hidden when their container was filled. Each is filled as soon as it is shown; while something is being filled it waits for the
/// end of that, which may still reach it.
/// </summary>
sealed class LateComers
{
    readonly Queue<PnxControl> shown = [];
    int fillings;

    public static LateComers Instance => Singleton<LateComers>.Instance;

    /// <summary>Something is being filled until the answer is disposed of.</summary>
    public Scope Filling()
    {
        fillings++;
        return new Scope(this);
    }

    /// <summary>Fills a control that has just been shown for the key of its container.</summary>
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

    /// <summary>Whatever is around the control is still to be filled, and the control with it.</summary>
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
