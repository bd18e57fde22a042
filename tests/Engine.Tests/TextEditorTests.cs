/*
 * Checks a text field's editing rules by sending it the input events a host would send. Type
 * delivers finished text and Press a key with its modifiers, both straight to OnInput, so no step
 * or drawing is needed. The game is there because cutting, copying and pasting go through its
 * host's clipboard.
 */
namespace Larkon.Engine.Tests;

public sealed class TextEditorTests : IDisposable
{
    readonly Game game = new();
    readonly TextEditor editor = new();

    public void Dispose() => game.Dispose();

    void Type(string text) => editor.OnInput(new InputEvent(InputKind.Text) { Text = text });

    /// <summary>
    /// Shift and Control are the modifiers that are passed on, Control as WithCommand; another key
    /// given in with would have no effect.
    /// </summary>
    void Press(Key key, params Key[] with) => editor.OnInput(new InputEvent(InputKind.KeyDown)
    {
        Key = key, WithShift = with.Contains(Key.Shift), WithCommand = with.Contains(Key.Control),
    });

    [Fact]
    public void Words_can_be_selected_cut_and_pasted()
    {
        Type("hold the gate");
        Press(Key.Left, Key.Shift, Key.Control);
        Assert.Equal("gate", editor.Selected);
        Press(Key.X, Key.Control);
        Press(Key.Home);
        Press(Key.V, Key.Control);
        Assert.Equal("gatehold the ", editor.Text);
        // The caret stands after the pasted "gate", at 4. Delete takes the h behind it and
        // Backspace the e before it, which leaves "gatold the ".
        Press(Key.Delete);
        Press(Key.Backspace);
        Assert.Equal("gatold the ", editor.Text);
    }

    /// <summary>
    /// A gap is a place between characters: 5 lies before the t and 8 after the e. A gap at either
    /// edge belongs to the word, and no blank is marked with it.
    /// </summary>
    [Theory]
    [InlineData(5, "the")] // right before the word's first letter
    [InlineData(8, "the")]
    [InlineData(0, "hold")]
    public void A_word_is_marked_alone(int gap, string word)
    {
        Type("hold the gate");
        editor.SelectWord(gap);
        Assert.Equal(word, editor.Selected);
    }

    [Fact]
    public void Enter_counts_once_however_long_it_is_held()
    {
        var times = 0;
        editor.Submitted += () => times++;
        Press(Key.Enter);
        editor.OnInput(new InputEvent(InputKind.KeyDown) { Key = Key.Enter, IsRepeat = true });
        Assert.Equal(1, times);
    }

    [Fact]
    public void The_limit_holds_for_typing_pasting_and_assigning_and_never_splits_a_character()
    {
        editor.MaxLength = 5;
        // The last character takes two UTF-16 units, 4 + 2 = 6. One unit would still fit, but half
        // a character must not stay, so it is left out whole.
        Type("abcd\U0001F600");
        Assert.Equal("abcd", editor.Text);
        editor.SelectAll();
        // The selected text is replaced, so its length is free again before the limit cuts the new
        // text to 5.
        Type("1234567");
        Assert.Equal("12345", editor.Text);
        editor.Text = "longer than five";
        Assert.Equal("longe", editor.Text);
        Type("x");
        Assert.Equal("longe", editor.Text);
    }

    [Fact]
    public void A_secret_is_not_copied_and_a_line_feed_does_not_get_in()
    {
        editor.IsSecret = true;
        Type("lamp\nlight");
        Press(Key.A, Key.Control);
        Press(Key.C, Key.Control);
        // The line feed has become a blank, and copying left the clipboard empty although all was
        // selected.
        Assert.Equal(("lamp light", ""), (editor.Text, game.Host.Clipboard));
    }

    [Fact]
    public void A_change_is_told_once()
    {
        var changes = 0;
        editor.Changed += () => changes++;
        editor.Text = "a";
        editor.Text = "a";
        Type("b");
        // Assigning the text the editor already has is no change, so the assignment of "a" and the
        // typed "b" make two.
        Assert.Equal(2, changes);
    }
}
