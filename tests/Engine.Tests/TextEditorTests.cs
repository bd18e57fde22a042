namespace Larkon.Engine.Tests;

public sealed class TextEditorTests : IDisposable
{
    readonly Game game = new();
    readonly TextEditor editor = new();

    public void Dispose() => game.Dispose();

    void Type(string text) => editor.OnInput(new InputEvent(InputKind.Text) { Text = text });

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
        Press(Key.Delete);
        Press(Key.Backspace);
        Assert.Equal("gatold the ", editor.Text);
    }

    [Fact]
    public void The_limit_holds_for_typing_pasting_and_assigning_and_never_splits_a_character()
    {
        editor.MaxLength = 5;
        Type("abcd\U0001F600");
        Assert.Equal("abcd", editor.Text);
        editor.SelectAll();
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
        Assert.Equal(2, changes);
    }
}
