using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Lets framed windows come and go in a moment. Only their pictures do: a window can be used from its first frame on, and a closed one is
/// gone. Windows with a way of their own are left to that.
/// </summary>
sealed class WindowMotion(PnxFormsManager all)
{
    const double Coming = 0.14, Asking = 0.1, Going = 0.08;
    const float SmallAtFirst = 0.97f;

    static readonly Func<float, float> Slowing = Ease.Named("easeOutQuad");

    readonly List<Farewell> going = [];

    /// <summary>The number of the last picture of the whole screen.</summary>
    long pictures;

    /// <summary>A window as a part of a picture of the whole screen. The next picture has other commands there.</summary>
    public readonly record struct Part(long Picture, Canvas Canvas, int First, int Count, bool IsDark)
    {
        public ReadOnlySpan<DrawCommand> Commands => Canvas.Commands.Slice(First, Count);
    }

    static long Now => Game.Current.Time.Steps;

    /// <summary>What a closed window looked like, and which one lay right behind it.</summary>
    sealed class Farewell(PnxForm form)
    {
        public string Name { get; } = form.Owner.Name;

        public DrawCommand[] Commands { get; } = form.Drawn.Commands.ToArray();

        /// <summary>Whether the window had darkened what was behind it.</summary>
        public bool IsDark { get; } = form.Drawn.IsDark;

        public bool IsQuestion { get; } = WindowMotion.IsQuestion(form);

        public PnxForm? Behind { get; set; }

        public long Since { get; } = Now;

        public float Rest => 1 - PartOf(Since, Going);
    }

    /// <summary>A window has opened. One that is there again in the same moment has only been filled anew.</summary>
    public void Come(PnxForm form)
    {
        // Another question is new, even where the last one stood.
        form.IsNew = IsQuestion(form) && Moves(form);
        if (!Moves(form) || going.RemoveAll(one => one.Name == form.Owner.Name && one.Since == Now) > 0)
            return;
        form.IsNew = true;
        form.IsComing = true;
        form.CameInTheDark = going.Exists(one => one.IsDark && one.IsQuestion == IsQuestion(form));
    }

    /// <summary>A window closes.</summary>
    public void Go(PnxForm form)
    {
        if (Moves(form) && form.Drawn.Picture == pictures && pictures > 0)
            going.Add(new(form) { Behind = Before(form) });
    }

    /// <summary>A form is no longer among the others.</summary>
    public void Forget(PnxForm form)
    {
        foreach (var one in going)
        {
            if (one.Behind == form)
                one.Behind = Before(form);
        }
    }

    /// <summary>How dark it is around a window, from 0 to 1.</summary>
    public static float DarknessOf(PnxForm form) => form.CameInTheDark ? 1 : ProgressOf(form);

    /// <summary>Draws a window as far as it has come.</summary>
    /// <param name="isDark">Whether the window has darkened what is behind it.</param>
    public void Draw(Canvas canvas, PnxForm form, PnxWindow window, bool isDark)
    {
        var (progress, first) = (ProgressOf(form), canvas.Commands.Length);
        if (progress < 1)
        {
            canvas.Save();
            canvas.Tint(Color.White with { A = (byte)(255 * progress) });
            if (!IsQuestion(form)) // a question fades where it stands
                canvas.Zoom(Vector2.Transform(window.PointAt(window.OnCreateAlignment), form.Transform), float.Lerp(SmallAtFirst, 1, progress));
        }
        canvas.Draw(window, form.Transform, static (window, on) => window.Draw(on));
        if (progress < 1)
            canvas.Restore();
        form.Drawn = new(pictures, canvas, first, canvas.Commands.Length - first, isDark);
    }

    /// <summary>Draws what is left of the windows that have just closed in front of a form, or behind all.</summary>
    public void DrawFarewells(Canvas canvas, PnxForm? behind)
    {
        if (behind is null)
            pictures++;
        for (var i = 0; i < going.Count; i++)
        {
            if (going[i].Behind != behind)
                continue;
            if (going[i].Rest <= 0)
            {
                going.RemoveAt(i--);
                continue;
            }
            // The dark goes with the window that has brought it, unless there is another one.
            if (going[i].IsDark && !(going[i].IsQuestion ? all.IsModalWindowOpened : all.HasLargeWindow()))
                PnxFormsManager.Darken(canvas, going[i].Rest);
            canvas.Save();
            canvas.Tint(Color.White with { A = (byte)(255 * going[i].Rest) });
            canvas.Repeat(going[i].Commands);
            canvas.Restore();
        }
    }

    static bool Moves(PnxForm form) => form.SingleWindow is { Frame: WindowFrame.Framed } window && window.Owner.Get<IWindowFarewell>() is null;

    static bool IsQuestion(PnxForm form) => form.SingleWindow is { FormMode: FormModes.Modal };

    PnxForm? Before(PnxForm form)
    {
        for (var i = all.Forms.Count - 1; i > 0; i--)
        {
            if (all.Forms[i] == form)
                return all.Forms[i - 1];
        }
        return null;
    }

    /// <summary>The first picture shows something already. Until then the time stands still, for many a window has pictures to load.</summary>
    static float ProgressOf(PnxForm form)
    {
        if (!form.IsComing)
            return 1;
        form.Came ??= Now - 1;
        var progress = PartOf(form.Came.Value, IsQuestion(form) ? Asking : Coming);
        form.IsComing = progress < 1;
        return progress;
    }

    static float PartOf(long since, double seconds)
    {
        var part = (float)((Now - since) * Clock.Step / seconds);
        return part >= 1 ? 1 : Slowing(part);
    }
}
