using System.Numerics;

namespace Larkon.Client;

/// <summary>The base of all text fields: caret, selection, focus and events.</summary>
public abstract class PnxTextInput : PnxControl, ITypingTarget
{
    static readonly Color Marked = new(0xc8, 0x98, 0x4e, 110);

    readonly TextEditor editor = new();
    float scrolled;
    string lastText = "";
    double doubleClickedAt = double.NegativeInfinity;

    protected PnxTextInput()
    {
        editor.Changed += () =>
        {
            editor.Text = Allowed(editor.Text);
            if (editor.Text == lastText)
                return;
            lastText = editor.Text;
            TextChanged?.Invoke(this, lastText);
        };
        editor.Submitted += () =>
        {
            editor.Text = Finished(editor.Text);
            EnterPressed?.Invoke(this, editor.Text);
        };
    }

    /// <summary>Raised for each change of the text, typed or assigned.</summary>
    public event ValueChangedEventHandler? TextChanged;

    /// <summary>Raised when the player presses Enter in a field of one line.</summary>
    public event ValueChangedEventHandler? EnterPressed;

    public override string Text
    {
        get => editor.Text;
        set
        {
            editor.Text = HasFocus ? Allowed(value ?? "") : Finished(Allowed(value ?? ""));
            editor.ClearUndo();
            if (HasFocus && !IsWrapped)
                editor.SelectAll();
            else
                editor.MoveTo(editor.Text.Length);
        }
    }

    public int MaxLenght
    {
        get => editor.MaxLength;
        set => editor.MaxLength = value < 0 ? 80 : value;
    }

    /// <summary>The text that is shown while the field is empty.</summary>
    public string Hint { get; set; } = "";

    protected internal override bool TakesPress => true;

    protected TextEditor Editor => editor;

    bool HasFocus => Enabled && Game.Current.Router.Typing == this;

    /// <summary>Whether a long text is wrapped. Otherwise it is scrolled sideways.</summary>
    protected virtual bool IsWrapped => false;

    /// <summary>What the field displays: the text, or dots in its place.</summary>
    protected virtual string Shown => editor.Text;

    public void SetFocus() => Game.Current.Router.KeyTarget = this;

    /// <summary>Gives the field the focus. Typing replaces the text of a single line, and continues one of several lines.</summary>
    public void BeginTyping()
    {
        SetFocus();
        if (IsWrapped)
            MoveCursorEndLine();
        else
            editor.SelectAll();
    }

    public void MoveCursorEndLine() => editor.MoveTo(editor.Text.Length);

    void IKeyTarget.OnFocus(bool has)
    {
        if (has)
            editor.MoveTo(editor.Caret);
        else
            editor.Text = Finished(editor.Text);
        Game.Current.Host.TypeAt(has ? CurViewPosition : null);
    }

    void IKeyTarget.OnKey(in InputEvent e)
    {
        if (!HearsKeys)
            return;
        if (e is { Kind: InputKind.KeyDown, Key: Key.Tab })
            FocusNextField(e.WithShift ? -1 : 1);
        else
            editor.OnInput(e, IsWrapped ? NextLine : null, IsWrapped ? EndsOfLine : null);
    }

    /// <summary>Gives the focus to the next or previous field of the window, and selects its text so that typing replaces it.</summary>
    void FocusNextField(int direction)
    {
        var fields = ParentWindow?.GetControlByTypes<PnxTextInput>().FindAll(static field => field is { Enabled: true, IsShown: true });
        if (fields is not { Count: > 1 })
            return;
        var next = fields[(fields.IndexOf(this) + direction + fields.Count) % fields.Count];
        next.SetFocus();
        next.editor.SelectAll();
    }

    /// <summary>Returns as much of a typed or assigned text as the field accepts.</summary>
    protected virtual string Allowed(string typed) => typed;

    /// <summary>Returns the final text when the player has finished typing.</summary>
    protected virtual string Finished(string typed) => typed;

    protected override bool IsClick(bool afterDrag) => !afterDrag;

    protected override bool OnInput(in PointerEvent e)
    {
        switch (e.Act)
        {
            case PointerAct.Press when e.Button == PointerButton.Left:
                editor.MoveTo(IndexAt(e.Position), Game.Current.Input.IsHeld(Key.Shift));
                break;
            case PointerAct.Drag:
                editor.MoveTo(IndexAt(e.Position), select: true);
                break;
            case PointerAct.Click when Game.Current.Time.Real - doubleClickedAt <= Router.DoubleClickSeconds: // a triple click
                editor.SelectAll();
                break;
            case PointerAct.DoubleClick:
                editor.SelectWord(editor.Caret);
                doubleClickedAt = Game.Current.Time.Real;
                break;
        }
        return base.OnInput(e);
    }

    protected override void DoDraw(Canvas canvas)
    {
        DrawBackground(canvas, !Enabled ? Style.Disabled : HasFocus ? Style.Focused : press.IsOver ? Style.Hover : Style.Normal);
        var room = Room;
        canvas.Save();
        canvas.ClipTo(room with { X = room.X - 1, Width = room.Width + 2 });
        var lines = Lines();
        var origin = Origin(lines);
        if (HasFocus && editor.Caret != editor.Anchor)
            DrawSelection(canvas, lines, origin);
        canvas.Text(lines, origin, IsEmpty ? Style.Disabled.TextColor : Style.Normal.TextColor);
        if (HasFocus && (Game.Current.Time.Now - editor.MovedAt) % 1 < 0.5)
            DrawCaret(canvas);
        canvas.Restore();
    }

    Rect Room => Rect.Shrunk(Style.Padding.Left, Style.Padding.Top, Style.Padding.Right, Style.Padding.Bottom);

    bool IsEmpty => Shown.Length == 0 && editor.Composing.Length == 0;

    /// <summary>The laid-out text with the part that is being composed, or the hint.</summary>
    TextLayout Lines() =>
        Layout(IsEmpty ? Hint : editor.Composing.Length == 0 ? Shown : Shown.Insert(editor.Caret, editor.Composing), Room.Width);

    /// <summary>Where the text begins. It is scrolled so that the caret is visible.</summary>
    Vector2 Origin(TextLayout lines)
    {
        var room = Room;
        var caret = lines.CaretAt(editor.Caret + editor.Composing.Length);
        if (IsWrapped)
        {
            var height = lines.LineOf(editor.Caret).Height;
            scrolled = Math.Clamp(scrolled, Math.Max(0, caret.Y + height - room.Height), Math.Max(0, caret.Y));
            return new Vector2(room.X, room.Y - scrolled);
        }
        scrolled = Math.Clamp(scrolled, Math.Max(0, caret.X - room.Width), Math.Max(0, caret.X));
        return new Vector2(room.X - scrolled, MathF.Round(room.Y + (room.Height - lines.Size.Y) / 2));
    }

    void DrawCaret(Canvas canvas)
    {
        var lines = Lines();
        var at = Origin(lines) + lines.CaretAt(editor.Caret + editor.Composing.Length);
        canvas.Fill(new Rect(MathF.Round(at.X), at.Y, 1.5f, lines.LineOf(editor.Caret).Height), Style.Focused.TextColor);
    }

    void DrawSelection(Canvas canvas, TextLayout lines, Vector2 origin)
    {
        foreach (var line in lines.Lines)
        {
            var from = Math.Clamp(editor.SelectionStart - line.Start, 0, line.Length);
            var to = Math.Clamp(editor.SelectionEnd - line.Start, 0, line.Length);
            if (from < to)
                canvas.Fill(new Rect(origin + new Vector2(line.Carets[from], line.Top), new Vector2(line.Carets[to] - line.Carets[from], line.Height)), Marked);
        }
    }

    int IndexAt(Vector2 point)
    {
        var lines = Lines();
        return lines.IndexAt(point - (AbsoluteLocation - Rect.Position) - Origin(lines));
    }

    /// <summary>The first and last caret position of a line. In wrapped text, the position after the last space belongs to the next line.</summary>
    (int First, int Last) EndsOfLine(int caret)
    {
        var line = Lines().LineOf(caret);
        var end = line.Start + line.Length;
        return (line.Start, end > line.Start && end < Text.Length && Text[end] != '\n' ? end - 1 : end);
    }

    int NextLine(int caret, int direction)
    {
        var lines = Lines();
        var line = lines.LineOf(caret);
        return lines.IndexAt(lines.CaretAt(caret) + new Vector2(0, line.Height * (direction + 0.5f)));
    }
}
