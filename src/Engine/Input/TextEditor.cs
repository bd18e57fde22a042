using System.Text;

namespace Larkon.Engine;

/// <summary>The text of a field that is being edited: caret, selection, clipboard, undo and composed characters. It draws nothing.</summary>
public sealed class TextEditor
{
    /// <summary>How many changes can be undone.</summary>
    const int Remembered = 100;

    readonly List<(string Text, int Caret)> undo = [];
    string text = "";

    /// <summary>Raised once for every change of the text, typed or assigned.</summary>
    public event Action? Changed;

    /// <summary>Raised by Enter in a field of one line.</summary>
    public event Action? Submitted;

    public string Text
    {
        get => text;
        set
        {
            value = Fit(value ?? "", MaxLength == 0 ? int.MaxValue : MaxLength);
            if (value == text)
                return;
            text = value;
            Caret = Math.Min(Caret, text.Length);
            Anchor = Math.Min(Anchor, text.Length);
            Changed?.Invoke();
        }
    }

    /// <summary>The index of the character before which the caret stands.</summary>
    public int Caret { get; private set; }

    /// <summary>Where the selection began; equal to the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>Characters that an input method is still composing. They are not part of the text yet.</summary>
    public string Composing { get; private set; } = "";

    /// <summary>0 for no limit.</summary>
    public int MaxLength { get; set; }

    public bool IsMultiLine { get; set; }

    /// <summary>Whether the text must not be copied, like a password.</summary>
    public bool IsSecret { get; set; }

    public bool IsReadOnly { get; set; }

    /// <summary>Tells which typed or pasted characters are accepted; null accepts all.</summary>
    public Func<char, bool>? Takes { get; set; }

    /// <summary>The game time at which the caret last moved. It is always visible right after that.</summary>
    public double MovedAt { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public string Selected => text[SelectionStart..SelectionEnd];

    /// <summary>Earlier texts can't be brought back any more.</summary>
    public void ClearUndo() => undo.Clear();

    public void SelectAll() => (Anchor, Caret) = (0, text.Length);

    public void MoveTo(int index, bool select = false)
    {
        Caret = Math.Clamp(index, 0, text.Length);
        if (Caret > 0 && Caret < text.Length && char.IsLowSurrogate(text[Caret]))
            Caret--;
        if (!select)
            Anchor = Caret;
        MovedAt = Game.Current.Time.Now;
    }

    /// <summary>Selects the word at this index.</summary>
    public void SelectWord(int index)
    {
        var start = Math.Clamp(index, 0, text.Length);
        while (start > 0 && !char.IsWhiteSpace(text[start - 1]))
            start--;
        MoveTo(start);
        MoveTo(WordEnd(index), select: true);
    }

    /// <summary>Replaces the selection by as much of a text as fits.</summary>
    public void Insert(string typed)
    {
        if (IsReadOnly)
            return;
        typed = Fit(Clean(typed), MaxLength == 0 ? int.MaxValue : MaxLength - text.Length + Selected.Length);
        Replace(SelectionStart, SelectionEnd, typed);
    }

    /// <summary>Handles a key or typed characters.</summary>
    /// <param name="line">Finds the caret index one line above (-1) or below (1) another; null for fields of one line.</param>
    /// <param name="row">Finds the first and the last caret index of the displayed line that contains an index.</param>
    public void OnInput(in InputEvent e, Func<int, int, int>? line = null, Func<int, (int First, int Last)>? row = null)
    {
        switch (e.Kind)
        {
            case InputKind.Text:
                Composing = "";
                Insert(e.Text);
                break;
            case InputKind.Composing:
                Composing = e.Text;
                break;
            case InputKind.KeyDown when Composing.Length == 0:
                Press(e, line, row);
                break;
        }
    }

    static string Fit(string value, int limit)
    {
        if (value.Length <= limit)
            return value;
        if (limit <= 0)
            return "";
        return value[..(char.IsHighSurrogate(value[limit - 1]) ? limit - 1 : limit)];
    }

    void Press(in InputEvent e, Func<int, int, int>? line, Func<int, (int First, int Last)>? row)
    {
        var (key, select, command) = (e.Key, e.WithShift, e.WithCommand);
        var host = Game.Current.Host;
        switch (key)
        {
            case Key.Left:
                MoveTo(command ? WordStart(Caret - 1) : select || Caret == Anchor ? Before(Caret) : SelectionStart, select);
                break;
            case Key.Right:
                MoveTo(command ? WordEnd(Caret + 1) : select || Caret == Anchor ? After(Caret) : SelectionEnd, select);
                break;
            case Key.Up or Key.Down when line != null:
                MoveTo(line(Caret, key == Key.Up ? -1 : 1), select);
                break;
            case Key.Home:
                MoveTo(command || row is null ? 0 : row(Caret).First, select);
                break;
            case Key.End:
                MoveTo(command || row is null ? text.Length : row(Caret).Last, select);
                break;
            case Key.Backspace when !IsReadOnly:
                Replace(Caret == Anchor ? command ? WordStart(Caret - 1) : Before(Caret) : SelectionStart, SelectionEnd, "");
                break;
            case Key.Delete when !IsReadOnly:
                Replace(SelectionStart, Caret == Anchor ? command ? WordEnd(Caret + 1) : After(Caret) : SelectionEnd, "");
                break;
            case Key.Enter or Key.KeypadEnter when IsMultiLine:
                Insert("\n");
                break;
            case Key.Enter or Key.KeypadEnter when !e.IsRepeat:
                Submitted?.Invoke();
                break;
            case Key.A when command:
                SelectAll();
                break;
            case Key.Z when command && !IsReadOnly && undo.Count > 0:
                Undo();
                break;
            case Key.C or Key.X when command && !IsSecret && Caret != Anchor:
                host.Clipboard = Selected;
                if (key == Key.X)
                    Insert("");
                break;
            case Key.V when command:
                Insert(host.Clipboard);
                break;
        }
    }

    void Replace(int start, int end, string by)
    {
        if (start == end && by.Length == 0)
            return;
        undo.Add((text, Caret));
        if (undo.Count > Remembered)
            undo.RemoveAt(0);
        text = string.Concat(text.AsSpan(0, start), by, text.AsSpan(end));
        MoveTo(start + by.Length);
        Changed?.Invoke();
    }

    void Undo()
    {
        (text, var caret) = undo[^1];
        undo.RemoveAt(undo.Count - 1);
        MoveTo(caret);
        Changed?.Invoke();
    }

    string Clean(string typed)
    {
        var clean = new StringBuilder(typed.Length);
        foreach (var character in typed)
        {
            if (Takes?.Invoke(character) == false)
                continue;
            if (!char.IsControl(character))
                clean.Append(character);
            else if (character == '\n')
                clean.Append(IsMultiLine ? '\n' : ' ');
        }
        return clean.ToString();
    }

    int Before(int index) => index <= 1 ? 0 : char.IsLowSurrogate(text[index - 1]) ? index - 2 : index - 1;

    int After(int index) => index >= text.Length ? text.Length : char.IsHighSurrogate(text[index]) ? Math.Min(text.Length, index + 2) : index + 1;

    int WordStart(int index)
    {
        index = Math.Clamp(index, 0, text.Length);
        while (index > 0 && char.IsWhiteSpace(text[index - 1]))
            index--;
        while (index > 0 && !char.IsWhiteSpace(text[index - 1]))
            index--;
        return index;
    }

    int WordEnd(int index)
    {
        index = Math.Clamp(index, 0, text.Length);
        while (index < text.Length && !char.IsWhiteSpace(text[index]))
            index++;
        return index;
    }
}
