using System.Numerics;

namespace Larkon.Client;

/// <summary>
/// Animates framed windows while they open and close. Only their pictures are animated: a window can be used from
/// its first frame on, and a closed one no longer exists. Windows with an animation of their own are left alone.
/// </summary>
public sealed class WindowMotion(PnxFormsManager all)
{
    const double OpenSeconds = 0.14, QuestionSeconds = 0.1, CloseSeconds = 0.08;
    const float InitialScale = 0.97f;

    static readonly Func<float, float> SlowDown = Ease.Named("easeOutQuad");

    readonly List<ClosingWindow> closing = [];

    /// <summary>The number of pictures of the whole screen that were drawn.</summary>
    long pictures;

    /// <summary>The commands of one window in a picture of the whole screen. They are valid until the next picture is drawn.</summary>
    internal readonly record struct Part(long Picture, Canvas Canvas, int First, int Count, bool IsDark)
    {
        public ReadOnlySpan<DrawCommand> Commands => Canvas.Commands.Slice(First, Count);
    }

    static long Now => Game.Current.Time.Steps;

    /// <summary>The last picture of a closed window, and the form directly behind it.</summary>
    sealed class ClosingWindow(PnxForm form)
    {
        public string Name { get; } = form.Owner.Name;

        public DrawCommand[] Commands { get; } = form.Drawn.Commands.ToArray();

        /// <summary>Whether the background was darkened for the window.</summary>
        public bool IsDark { get; } = form.Drawn.IsDark;

        public bool IsQuestion { get; } = WindowMotion.IsQuestion(form);

        public PnxForm? Behind { get; set; }

        public long Since { get; } = Now;

        public float Opacity => 1 - PartOf(Since, CloseSeconds);
    }

    /// <summary>Begins the animation of a window that has opened. If it was closed in the same step, it was only refilled, and isn't animated.</summary>
    public void Come(PnxForm form)
    {
        // A question is new even if it replaces another one in the same window.
        form.IsNew = IsQuestion(form) && IsAnimated(form);
        if (!IsAnimated(form) || closing.RemoveAll(one => one.Name == form.Owner.Name && one.Since == Now) > 0)
            return;
        form.IsNew = true;
        form.IsComing = true;
        form.CameInTheDark = closing.Exists(one => one.IsDark && one.IsQuestion == IsQuestion(form));
    }

    /// <summary>Begins the animation of a window that closes.</summary>
    public void Go(PnxForm form)
    {
        if (IsAnimated(form) && form.Drawn.Picture == pictures && pictures > 0)
            closing.Add(new(form) { Behind = FormBehind(form) });
    }

    /// <summary>Called when a form is removed. Closing windows that were in front of it are now in front of the form behind it.</summary>
    internal void Forget(PnxForm form)
    {
        foreach (var one in closing)
        {
            if (one.Behind == form)
                one.Behind = FormBehind(form);
        }
    }

    /// <summary>How dark the background of a window is, from 0 to 1.</summary>
    internal static float DarknessOf(PnxForm form) => form.CameInTheDark ? 1 : ProgressOf(form);

    /// <summary>Draws a window at the present stage of its animation.</summary>
    /// <param name="isDark">Whether the background was darkened for the window.</param>
    internal void Draw(Canvas canvas, PnxForm form, PnxWindow window, bool isDark)
    {
        var (progress, first) = (ProgressOf(form), canvas.Commands.Length);
        if (progress < 1)
        {
            canvas.Save();
            canvas.Tint(Color.White with { A = (byte)(255 * progress) });
            if (!IsQuestion(form)) // a question only fades in
                canvas.Zoom(Vector2.Transform(window.PointAt(window.OnCreateAlignment), form.Transform), float.Lerp(InitialScale, 1, progress));
        }
        canvas.Draw(window, form.Transform, static (window, on) => window.Draw(on));
        if (progress < 1)
            canvas.Restore();
        form.Drawn = new(pictures, canvas, first, canvas.Commands.Length - first, isDark);
    }

    /// <summary>Draws the closing windows that were directly in front of a form; null for those behind all forms.</summary>
    internal void DrawFarewells(Canvas canvas, PnxForm? behind)
    {
        if (behind is null)
            pictures++;
        for (var i = 0; i < closing.Count; i++)
        {
            if (closing[i].Behind != behind)
                continue;
            if (closing[i].Opacity <= 0)
            {
                closing.RemoveAt(i--);
                continue;
            }
            // The background becomes light again together with the closing window, unless another one keeps it dark.
            if (closing[i].IsDark && !(closing[i].IsQuestion ? all.IsModalWindowOpened : all.HasLargeWindow()))
                PnxFormsManager.Darken(canvas, closing[i].Opacity);
            canvas.Save();
            canvas.Tint(Color.White with { A = (byte)(255 * closing[i].Opacity) });
            canvas.Repeat(closing[i].Commands);
            canvas.Restore();
        }
    }

    static bool IsAnimated(PnxForm form) => form.SingleWindow is { Frame: WindowFrame.Framed } window && window.Owner.Get<IWindowFarewell>() is null;

    static bool IsQuestion(PnxForm form) => form.SingleWindow is { FormMode: FormModes.Modal };

    PnxForm? FormBehind(PnxForm form)
    {
        for (var i = all.Forms.Count - 1; i > 0; i--)
        {
            if (all.Forms[i] == form)
                return all.Forms[i - 1];
        }
        return null;
    }

    /// <summary>The progress of the opening animation, from 0 to 1. It begins with the first picture, after images have been loaded.</summary>
    static float ProgressOf(PnxForm form)
    {
        if (!form.IsComing)
            return 1;
        form.Came ??= Now - 1;
        var progress = PartOf(form.Came.Value, IsQuestion(form) ? QuestionSeconds : OpenSeconds);
        form.IsComing = progress < 1;
        return progress;
    }

    static float PartOf(long since, double seconds)
    {
        var part = (float)((Now - since) * Clock.Step / seconds);
        return part >= 1 ? 1 : SlowDown(part);
    }
}
