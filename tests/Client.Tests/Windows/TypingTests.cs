/*
 * Plays through typing in number and chat fields, and through questions and speeches that come in
 * between. The running game comes from the base class, and the tests drive it with keys, clicks
 * and waiting time. The waits are part of what is tested: they decide whether clicks belong
 * together, whether a key may answer a question and how long a speech is held back.
 */
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A player who uses the keyboard. What he types counts, and no key answers a question that he hasn't read.</summary>
public sealed class TypingTests : CommanderStory
{
    /// <summary>
    /// Brings up a question with the button 160_BTN_Select. The step lets it appear before the test
    /// goes on.
    /// </summary>
    void Ask()
    {
        MsgSystem.Ask("NSYS_ADDSLOT_COMMANDER", [], 1);
        game.Step();
    }

    [Fact]
    public void A_number_takes_the_place_of_the_one_that_the_game_has_proposed()
    {
        BarracksWindow.Open_5390_WIN_Barracks();
        game.Wait(0.5);
        const string soldiers = "5390_TXF_DraftPersonnelNumber";
        // Nothing was clicked, so the field must have the focus already, with the proposed number
        // replaced by the first digit.
        game.Type("5");
        Assert.Equal("5", game.Text(soldiers));
        game.Type("00");
        // From "500", Home and Delete leave "00", and a 1 typed in front makes "100".
        game.Press(Key.Home);
        game.Press(Key.Delete);
        game.Type("1");
        Assert.Equal("100", game.Text(soldiers));
        game.Host.Clipboard = "1,2 34";
        Press(Key.A);
        // Everything is selected, so the pasted text replaces "100", and only its digits are
        // taken.
        Press(Key.V);
        Assert.Equal("1234", game.Text(soldiers));
        // The paste is undone as one step.
        Press(Key.Z);
        Assert.Equal("100", game.Text(soldiers));

        void Press(Key key)
        {
            // Control goes down before the key and up after it, as raw input, so that the key in
            // between counts as a shortcut.
            game.Host.Put(new InputEvent(InputKind.KeyDown) { Key = Key.Control });
            game.Press(key);
            game.Host.Put(new InputEvent(InputKind.KeyUp) { Key = Key.Control });
            game.Step();
        }
    }

    [Fact]
    public void A_double_click_selects_a_word_and_a_third_click_everything()
    {
        game.Press(Key.Enter);
        game.Wait(0.5);
        game.Type("two words");
        game.PointAt(game.Get("5100_TXF_ChatIn"));
        Click(2);
        game.Type("boats");
        Assert.Equal("two boats", game.Text("5100_TXF_ChatIn"));
        Click(3);
        game.Type("three");
        Assert.Equal("three", game.Text("5100_TXF_ChatIn"));

        void Click(int times)
        {
            // The first wait runs once and parts these clicks from earlier ones; otherwise the
            // three would continue the double click. The clicks themselves are 0.1 seconds apart.
            for (game.Wait(1); times > 0; times--)
            {
                game.Press();
                game.Release();
                game.Wait(0.1);
            }
        }
    }

    [Fact]
    public void No_key_answers_a_question_that_comes_while_somebody_types()
    {
        game.Press(Key.Enter);
        game.Wait(0.5);
        game.Type("See you at the");
        Ask();
        game.Wait(0.4);
        // The question came while the player was typing, so these keys are meant for the text and
        // must not choose an answer.
        game.Press(Key.Space);
        game.Press(Key.Enter);
        Assert.True(game.Sees("160_BTN_Select"));
        // The player goes on typing. No field has the focus any more, so the keys bring no text.
        game.Wait(1);
        game.Press(Key.F);
        game.Press(Key.Space);
        Assert.True(game.Sees("160_BTN_Select"));
        game.Wait(1);
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("160_BTN_Select"));
        // The field has its focus and its text back once the question is gone. The F and the space
        // pressed meanwhile have left nothing in it.
        game.Type(" ford");
        Assert.Equal("See you at the ford", game.Text("5100_TXF_ChatIn"));

        // A character waits with his speech while the player writes, but not for ever if the field keeps the focus.
        KXTimer.ReserveFunctions(0, "CallESS", ("ESSName", "SampleSigns"));
        game.Press(Key.Enter);
        game.Wait(10);
        game.Type("At six");
        Assert.Equal("At six", game.Text("5100_TXF_ChatIn"));
        game.Wait(15);
        // 25 seconds after Enter the speech is still held back, with the last letters typed 15
        // seconds ago.
        Assert.False(game.Sees("5460_BTN_Skip"));
        game.Until(() => game.Sees("5460_BTN_Skip"));
        game.Click("5460_BTN_SkipAll");
        game.Until(() => !game.Sees("5460_BTN_SkipAll"));
        // The field is emptied first, so that Escape closes the chat and the next part starts
        // without it.
        game.Get<PnxTextField>("5100_TXF_ChatIn").Text = "";
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("5100_TXF_ChatIn"));

        // He also waits for the first letter.
        game.Wait(21);
        // After the long pause the typing above can't be the reason any more. What holds the
        // speech back now is a field that was just opened and is still empty.
        game.Press(Key.Enter);
        KXTimer.ReserveFunctions(0, "CallESS", ("ESSName", "SampleSigns"));
        game.Wait(2);
        Assert.False(game.Sees("5460_BTN_Skip"));
        game.Until(() => game.Sees("5460_BTN_Skip"));
    }
}
