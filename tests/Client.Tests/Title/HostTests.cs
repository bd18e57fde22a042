using Larkon.Realm;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>The game with a portal's login page over it, or inside a platform's page.</summary>
public sealed class HostTests
{
    sealed class View : IWebView
    {
        public event Action<string, IReadOnlyDictionary<string, string>>? MessageReceived;

        public event Action? ShouldClose;

        /// <summary>
        /// Holds the address while the page is open and null after Close, so a test can tell
        /// whether the client has closed it.
        /// </summary>
        public Uri? Shown { get; private set; }

        public List<string> Scripts { get; } = [];

        public void Show(Uri address) => Shown = address;

        public void Close() => Shown = null;

        public void Run(string script) => Scripts.Add(script);

        public void ClearCache() { }

        /// <summary>
        /// This goes into the same list as the scripts, so that a test can check the order of both.
        /// </summary>
        public void ClearCookies() => Scripts.Add("forget");

        public void Tell(string path, string name, string value) =>
            MessageReceived?.Invoke(path, new Dictionary<string, string> { [name] = value });

        public void GoBack() => ShouldClose?.Invoke();
    }

    sealed class Phone : IHostActivity
    {
        /// <summary>
        /// It can be set, so that a test can put null here and make Post throw.
        /// </summary>
        public List<string> Calls { get; set; } = [];

        public void Post(string method, params string[] arguments) => Calls.Add($"{method} {string.Join(' ', arguments)}");
    }

    sealed class Page : IHostPage
    {
        public List<string> Calls { get; } = [];

        public Action<string> Answer { get; set; } = _ => { };

        public void Call(string function, params object[] arguments)
        {
            Calls.Add($"{function} {string.Join(' ', arguments)}");
            // The answer runs inside the call, so a page can reply before the client's call has
            // returned.
            Answer(function);
        }
    }

    View? view;

    void ComeToPortal(Settings? settings = null)
    {
        // The view is made when the client asks for it, so the field stays null until then and the
        // tests use it only after a click.
        HostBridges.Instance.MakeWebView = () => view = new View();
        GlobalConfig.Instance.Settings = (settings ?? GlobalConfig.Instance.Settings) with
        {
            Pages = new() { ["MemberTest"] = "https://members.example/" },
        };
        LoginSelectWindow.Open_5157_WIN_LoginSelect();
    }

    [Fact]
    public void Who_logs_in_on_the_portals_page_goes_on_to_the_servers()
    {
        using var game = TestGame.Started();
        game.Until(() => game.Sees("5152_BTN_Select"));
        // The window for typed accounts is already open. Without it, the account can come only
        // from the portal.
        GUIManager.Instance.DeleteGUIObject("StartView/Prefabs/5152_WIN_Login");
        ComeToPortal(GlobalConfig.Instance.Settings with { LoginPlaceholder = "lamplight" });

        game.Click("5157_TGL_AutoLogin");
        game.Click("5157_BTN_SelectFerra");
        // AUTO in the address comes from the toggle that was clicked before.
        Assert.Equal("https://members.example/apiweb/velarkon_mobile_login.asp?LoginMode=AUTO", view!.Shown?.ToString());

        // The realm does not know this account, so the player gets a message and is back at the
        // choice of login.
        view!.Tell("login", "loginString", "nobody");
        game.Until(() => game.Sees("140_BTN_Confirm") && game.Sees("5157_BTN_SelectFerra"));
        game.Wait(1);
        game.Click("140_BTN_Confirm");
        game.Until(() => !game.Sees("140_BTN_Confirm"));
        game.Click("5157_BTN_SelectFerra");
        view!.Tell("login", "loginString", "arden");
        game.Until(() => game.Sees("5150_TXT_ServerList"));
        Assert.False(game.Sees("5157_BTN_SelectFerra"));
        // The client closes the page by itself once the login has worked.
        Assert.Null(view!.Shown);
    }

    [Fact]
    public void A_portals_page_opens_web_addresses_and_nothing_else()
    {
        using var game = new TestGame();
        ComeToPortal();
        // Of the four only the last is a web address; a file, a program and an empty text must not
        // reach the host.
        foreach (var address in new[] { "file:///etc/passwd", "calc.exe", "", "https://members.example/news" })
        {
            game.Click("5157_BTN_SelectFerra");
            view!.Tell("open_url_new", "url", address);
        }
        Assert.Equal("https://members.example/news", Assert.Single(game.Host.Opened).ToString());
        Assert.False(game.Host.HasQuit);

        game.Click("5157_BTN_SelectFerra");
        // The window is deleted while the page is open, so going back has to open it anew.
        LoginSelectWindow.Delete_5157_WIN_LoginSelect();
        view!.GoBack();
        game.Step();
        Assert.True(game.Sees("5157_BTN_SelectFerra"));
    }

    [Fact]
    public void The_game_talks_to_an_open_page_and_to_the_phones_app()
    {
        using var game = new TestGame();
        WvwDemo2.Instance.CleanData(); // there is no page yet
        ComeToPortal();
        game.Click("5157_BTN_SelectFerra");
        WvwDemo2.Instance.CallJavaScript("GiveMeCode", "\"Hello\", says the game");
        WvwDemo2.Instance.CleanData();
        Assert.Equal(["GiveMeCode(\"\\u0022Hello\\u0022, says the game\")", "forget"], view!.Scripts);

        var phone = new Phone();
        HostBridges.Instance.Activity = phone;
        // The platform is not Android yet, so this call must not reach the phone; the list below
        // begins with "Soup".
        CSAndroidManager.Instance.KXToast("on a desktop");
        GlobalConfig.Instance.Platform = HostPlatform.AndroidPlayer;
        CSAndroidManager.Instance.KXToast("Soup");
        CSAndroidManager.Instance.OnKXVantorLog("is ready");
        Assert.Equal(["KXToast Soup", "KXToastLog is ready"], phone.Calls);
        // Post now throws a NullReferenceException. The test passes only if KXToast does not let
        // it through.
        phone.Calls = null!;
        CSAndroidManager.Instance.KXToast("The app is gone, and the game goes on.");
    }

    [Fact]
    public void Without_web_pages_the_account_is_typed_in()
    {
        using var game = new TestGame();
        // No web view and no page have been set up here, so the button has to lead to the window
        // for typing.
        LoginSelectWindow.Open_5157_WIN_LoginSelect();
        game.Click("5157_BTN_SelectFerra");
        Assert.True(game.Sees("5152_TXF_IDIn"));
    }

    [Fact]
    public void The_page_around_the_game_logs_its_player_in()
    {
        using var game = TestGame.Started();
        // The account has no lord yet, so its login ends at the window for a name. One round keeps
        // the hashing short.
        game.Realm.Realm.Do(world => world.State.Accounts.Add(new Account
        {
            Id = world.State.NextId(), Name = "guest", Password = PasswordHash.Create("1", rounds: 1),
        }));
        var page = new Page();
        HostBridges.Instance.Page = page;
        GlobalConfig.Instance.ServerType = ServerType.JAPAN;

        // The client waits only some seconds for a page that is silent, and refuses an unknown account.
        game.Until(() => game.Sees("5157_BTN_SelectFerra"), seconds: 20);
        HostPage.OnRequestLogin("nobody");
        game.Until(() => game.Sees("140_BTN_Confirm") && game.Sees("5157_BTN_SelectFerra"));
        game.Answer("140_BTN_Confirm");

        // With a server chosen beforehand the list is skipped, and the name is asked for right
        // after the login.
        HostPage.SetQuickLogin("1");
        HostPage.OnRequestLogin("guest");
        game.Until(() => game.Sees("5151_TXF_NameInput"));
        // The page was silent at the first request; from now on it answers at once, so the return
        // to the title logs the guest in again.
        page.Answer = function =>
        {
            if (function == "GiveMeCode")
                HostPage.OnRequestLogin("guest");
        };
        SceneRoads.ReturnToTitle();
        // The old window has to be gone first, or the next wait would be content with it.
        game.Until(() => !game.Sees("5151_TXF_NameInput"));
        game.Until(() => game.Sees("5151_TXF_NameInput"), seconds: 20);
        Assert.Equal(["GiveMeCode", "vantorClose", "GiveMeCode"], page.Calls.Select(call => call.Split(' ')[0]));
    }

    [Fact]
    public void On_the_platform_the_terms_stand_before_the_servers()
    {
        using var game = TestGame.Started();
        GlobalConfig.Instance.IsTessel = true;
        game.Until(() => game.Sees("5152_BTN_Select"));
        game.Click("5152_BTN_Select");
        game.Until(() => game.Sees("5150_BTN_Confirm"));

        game.Click("5150_BTN_Confirm");
        game.Click("5181_BTN_Disagree");
        // Whoever refuses the terms must not have started a connection.
        Assert.False(CSGameConnector.Instance.IsConnecting);
        game.Click("5150_BTN_Confirm");
        game.Click("5181_BTN_Agree");
        game.Until(() => game.Sees("5133_LBL_Silver"));
    }

    [Fact]
    public void The_platforms_verdict_goes_to_the_text_that_was_asked_about()
    {
        using var game = new TestGame();
        var page = new Page();
        HostBridges.Instance.Page = page;
        RecommendNameWindow.Open_5594_WIN_RecommendName();
        game.Step();

        // Both questions have the same key, so the key alone cannot tell them apart. The first
        // verdict belongs to the first question, "Zerun".
        Tessel.Instance.getNGWord("5594_BTN_Confirm", "Zerun");
        Tessel.Instance.getNGWord("5594_BTN_Confirm", "Maroha");
        HostPage.OnNGWord("""{"valid":true,"keyValue":"5594_BTN_Confirm"}""");
        game.Step();
        Assert.Contains("Zerun", game.Text("160_LBL_Message"));
        game.Click("160_BTN_Cancel");

        // Broken JSON, wrong shapes and an unknown key must be passed over without an exception.
        foreach (var nonsense in new[] { "", "[]", "{\"valid\":", "{}", """{"valid":false,"keyValue":"nobody"}""" })
            HostPage.OnNGWord(nonsense);
        // These are the two questions from above: the nonsense has caused no further call.
        Assert.Equal(2, page.Calls.Count);
    }

    [Fact]
    public void Whom_the_platform_has_blocked_is_asked_for_page_by_page()
    {
        using var game = new TestGame();
        var page = new Page();
        HostBridges.Instance.Page = page;
        // There are 120 entries at 50 a page. After 1 to 50 the client asks from 51, after 51 to
        // 100 from 101, and after the last 20 it asks no more.
        foreach (var (first, people) in new[] { (1, 50), (51, 50), (101, 20) })
        {
            // Half of the entries have no id, and this must not stop the paging. For 50 people the
            // pair is repeated 25 times.
            var entries = string.Join(',', Enumerable.Repeat("""{"targetId":"tessel:17"},{"targetId":null}""", people / 2));
            HostPage.OnBlackList($$"""{"startIndex":{{first}},"itemsPerPage":50,"totalResults":120,"entry":[{{entries}}]}""");
        }
        HostPage.OnBlackList("""{"startIndex":1}""");
        Assert.Equal(["getBlackList 50 51", "getBlackList 50 101"], page.Calls);
    }
}
