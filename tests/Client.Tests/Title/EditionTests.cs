/*
 * Plays the login and the chat under different server types, with the platform flag, in a small
 * window and against a realm in combat mode. Start sets the edition, LogIn goes from the choice of
 * login to the click on the server, and Say waits for the castle before it types. The tests build
 * on this order, as LogIn itself returns before the castle is open.
 */
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Login with a typed name and password, and a line in the chat, in each edition.</summary>
public sealed class EditionTests
{
    const string Log = "5101_LBL_ChatOut";

    /// <summary>
    /// The mode is given to the realm alone, while type and flag are set in the client, before the
    /// login begins.
    /// </summary>
    static TestGame Start(ServerType type, bool isTessel = false, ServerMode mode = ServerMode.NORMAL)
    {
        var game = TestGame.Started(new TestRealm(mode: mode));
        GlobalConfig.Instance.ServerType = type;
        GlobalConfig.Instance.IsTessel = isTessel;
        return game;
    }

    static void LogIn(TestGame game, string account)
    {
        game.Until(() => game.Sees("5157_BTN_SelectFerra"));
        game.Click("5157_BTN_SelectFerra");
        game.LogIn(account);
        game.Until(() => game.Sees("5150_BTN_Confirm"));
        game.Click("5150_BTN_Confirm");
    }

    static void Say(TestGame game, string text)
    {
        game.Until(() => game.Sees("5134_BTN_Chat") && !CSUtils.Instance.IsHUDMainBtnState);
        game.Click("5134_BTN_Chat");
        game.Type(text);
        game.Press(Engine.Key.Enter);
        // Only the first word is waited for, because the filter may change the words after it.
        game.Until(() => game.Text(Log).Contains(text.Split(' ')[0]));
    }

    [Theory]
    [InlineData(ServerType.CHINA)]
    [InlineData(ServerType.JAPAN)]
    [InlineData(ServerType.FERRA_MOBILE)]
    [InlineData(ServerType.DEFAULT)]
    public void The_right_name_and_password_open_every_edition(ServerType type)
    {
        using var game = Start(type);
        LogIn(game, "arden");
        Say(game, "Hello.");
    }

    [Fact]
    public void Without_its_page_the_platforms_edition_reads_names_and_words_by_itself()
    {
        using var game = Start(ServerType.JAPAN, isTessel: true);
        LogIn(game, "newcomer");
        game.Click("5181_BTN_Agree");
        game.Until(() => game.Sees("5151_TXF_NameInput"));
        Assert.Equal("Name, up to 6 letters", game.Text("5151_LBL_NameInput"));
        // The first name is within six letters and is refused for its spaces, the second for its
        // word. "Al Tom" has six characters with one space and passes.
        foreach (var name in (string[])["a b c", "Shit"])
        {
            game.Get<PnxTextField>("5151_TXF_NameInput").Text = name;
            game.Click("5151_BTN_Confirm");
            // There is no wait before this check, so the refusal has to be there as soon as the
            // click is done.
            Assert.NotEmpty(game.Text("5151_LBL_NotName"));
        }
        game.Get<PnxTextField>("5151_TXF_NameInput").Text = "Al Tom";
        game.Click("5151_BTN_Confirm");
        game.Answer("160_BTN_Select");

        Say(game, "Where is this shit boat?");
        Assert.Contains("Where is this ??? boat?", game.Text(Log));
        game.Press(Engine.Key.Enter);
        Assert.Equal((true, false), (game.Sees("5134_BTN_Chat"), game.Sees("5134_BTN_BanUser")));
    }

    [Fact]
    public void The_small_layout_can_be_clicked_as_the_large_one()
    {
        using var game = Start(ServerType.FERRA);
        // The size is changed before the login, so the clicks that follow have to hit the small
        // layout.
        MainScreenController.Instance.SetResolution(1000, 625);
        LogIn(game, "corunne");
        Say(game, "How small everything is!");
        game.Click("5113_BTN_HUDBOTTOM_PVP");
        game.Until(() => game.Sees("5325_TXT_SeriesOfVictories"));
        Assert.False(game.Get<PnxTextureTable>("5325_TXT_SeriesOfVictories").HasBar);
    }

    [Fact]
    public void The_realm_says_by_which_rules_it_is_played()
    {
        using var game = Start(ServerType.FERRA, mode: ServerMode.COMBAT);
        LogIn(game, "arden");
        game.Until(() => game.Sees("5133_LBL_Silver"));
        // The test sets nothing of the kind in the client, so this must have come from the realm.
        Assert.True(GlobalConfig.Instance.IsPKServer);
    }
}
