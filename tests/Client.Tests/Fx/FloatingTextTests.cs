/*
 * Checks the texts that float over the game: single notices, queued notices of a game master, chat
 * messages and the countdown, and also which names are accepted. They all go through
 * CSTextBoardManager in the end, and the label Kelvo_LBL_Text shows the current text. Times are
 * game time, moved on by Wait.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class FloatingTextTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    static CSTextBoardManager Boards => CSTextBoardManager.Instance;

    /// <summary>
    /// An empty text stands for a label that is not visible.
    /// </summary>
    string Floating => game.Sees("Kelvo_LBL_Text") ? game.Text("Kelvo_LBL_Text") : "";

    [Fact]
    public void A_new_text_takes_the_place_of_the_old_one_for_its_own_time()
    {
        Boards.OnTextBoard("first");
        game.Wait(1);
        Boards.OnTextBoard("second");
        // The first text would have ended about 2 seconds into this wait. That the second is still
        // there shows that it got a full time of its own, about 3 seconds.
        game.Wait(2.9);
        Assert.Equal("second", Floating);
        game.Wait(0.2);
        Assert.Equal("", Floating);
    }

    [Fact]
    public void Notices_of_a_game_master_are_yellow_and_wait_for_each_other()
    {
        // All three arrive at once, but each is shown for about 4 seconds before the next. The
        // colour mark is cut from the text and does not override the yellow.
        foreach (var text in new[] { "{C ffffffff}One", "Two", "Three" })
            CSChatManager.Instance.Update_Chat(ChatType.NORMAL, ChatChannel.GM, text, AccountUserGrade.UserGrade_Special);
        Assert.Equal(CSColors.TextBoarNoticeColor, game.Get<PnxLabel>("Kelvo_LBL_Text").Style.Normal.TextColor);
        var seen = new List<string>();
        // The wait runs after each look, so the first look is at the start and the fourth finds
        // the queue empty.
        for (var i = 0; i < 4; i++, game.Wait(4.05))
            seen.Add(Floating);
        Assert.Equal(["One", "Two", "Three", ""], seen);
    }

    /// <summary>
    /// Marks in braces are cut in any state. In a battle the longer message is broken after "has",
    /// while the shorter one stays on one line.
    /// </summary>
    [Theory]
    [InlineData(SPECIALSTATE.None, "{CMD 4 7}[Hadru]{C ffffffff} has joined you", "[Hadru] has joined you")]
    [InlineData(SPECIALSTATE.TBattle, "[Hadru] has joined you", "[Hadru] has\njoined you")]
    [InlineData(SPECIALSTATE.TBattle, "Hadru has joined", "Hadru has joined")]
    public void A_message_floats_without_its_links_and_short_in_battles(SPECIALSTATE state, string message, string shown)
    {
        CSPlayer.Instance.PlayerSpecialState = state;
        CSBattleObjectMgr.Instance.IsBattleStarted = state == SPECIALSTATE.TBattle;
        MessageLines.Instance.Add(new MessageLine("", message, ToGuild: false, Floats: true));
        Assert.Equal(shown, Floating);
    }

    [Fact]
    public void The_seconds_are_counted_until_the_end_and_one_more()
    {
        var end = game.Host.Clock.Now.AddSeconds(3.5);
        Boards.MakeTextBoardCount(Vector3.Zero, end);
        game.Wait(0.5);
        // A second call with the same end must carry on the count. Exactly 3 seconds are left
        // here.
        Boards.MakeTextBoardCount(new Vector3(0, -54, -10), end);
        var text = game.Game.Scene.First<Caption>()!;
        var seen = new List<string>();
        for (var i = 0; i < 6; i++, game.Wait(1))
            seen.Add(text.Owner.IsActive ? text.Text : "gone");
        // The looks are a second apart: a dash with 3 seconds left, then 2, 1 and 0, one more
        // second of 0, and then the caption is switched off.
        Assert.Equal(["-", "2", "1", "0", "0", "gone"], seen);

        // The end is a minute away, so only the deletion can explain that the caption is gone.
        Boards.MakeTextBoardCount(Vector3.Zero, end.AddSeconds(60));
        Boards.DeleteTextBoardCountObj();
        game.Wait(2);
        Assert.False(text.Owner.IsActive);
    }

    /// <summary>
    /// Spaces are refused, and so are single Korean letters that form no syllable, and a decorative
    /// letter that takes two chars in UTF-16.
    /// </summary>
    [Theory]
    [InlineData("Hadru", true)]
    [InlineData("한글이름", true)]
    [InlineData("Ünal", true)]
    [InlineData("", false)]
    [InlineData("Hadru the Lame", false)]
    [InlineData("Hadru Omuk", false)]
    [InlineData("ㅋㅋㅋ", false)]
    [InlineData("𝕳adru", false)]
    public void Names_are_one_word_that_everybody_can_read(string name, bool isGood) =>
        Assert.Equal(isGood, Boards.IsCheckUseingkOfString(name));
}
