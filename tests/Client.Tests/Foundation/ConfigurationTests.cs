/*
 * Checks what the client derives from its configuration: screen layout, server addresses, the
 * login window and the paths of windows. Start writes the configuration and the settings into a
 * temporary folder, starts a game on it and returns the GlobalConfig that was read. A test names
 * only the values that differ from the usual ones, and afterwards asks the config or the classes
 * that depend on it. Log entries are collected in told, so that complaints about broken values can
 * be checked.
 */
using System.Numerics;
using Larkon.Engine;

namespace Larkon.Client.Tests;

public sealed class ConfigurationTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("larkon-").FullName;
    readonly List<string> told = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The configuration of a new game, with some values changed.</summary>
    GlobalConfig Start(string values = "", HostPlatform platform = HostPlatform.WindowsPlayer)
    {
        Directory.CreateDirectory(Path.Combine(folder, "Configuration"));
        var usual = """
            "EXEVER": 1, "SERVERTYPE": 3, "TESTTOLMIUI": false, "QUORIN": false, "RESOLUTION": false,
            "STORETYPE": 3, "TESSEL": false, "EXTERNAL": false, "STAGE": false
            """;
        // Each value replaces the one with the same key: "SERVERTYPE": 5 takes the place of
        // "SERVERTYPE": 3. A key that isn't in the usual text changes nothing, and a value can't
        // contain a comma, because the text is split there.
        foreach (var value in values.Split(',', StringSplitOptions.RemoveEmptyEntries))
            usual = System.Text.RegularExpressions.Regex.Replace(usual, $"{value.Split(':')[0]}: \\w+", value);
        // The file begins with a byte order mark, so reading must cope with one.
        File.WriteAllText(Path.Combine(folder, "Configuration/KXConfiguration.json"), $"\uFEFF{{ {usual} }}");
        File.WriteAllText(Path.Combine(folder, "Configuration/Settings.json"), """
            {
              "Login": { "Local": "here", "Test": "test", "Stage": "stage", "Live": "live", "MobileLive": "phone", "Japan": "japan", "ChinaQuorin": "quorin", "China": null },
              "Patch": { "Main": "m/", "Japan": "j/", "China": "c/", "Fallback": "f/" },
              "Pages": { "Event": "https://localhost/event", "Notice": "" }, "Passport": null
            }
            """);
        // The game needs both files in place when it reads them. The log is joined before
        // GlobalConfig.Instance is first used here, so told receives what reading the values
        // reports.
        _ = new Game(assets: new Assets(folder));
        Log.Written += entry => told.Add(entry.Text);
        var config = GlobalConfig.Instance;
        config.Platform = platform;
        return config;
    }

    [Fact]
    public void The_small_screen_is_laid_out_as_the_large_one()
    {
        Start("\"RESOLUTION\": true");
        var screen = MainScreenController.Instance;

        Assert.Equal(new Vector2(1000, 625), Game.Current.Screen);
        // The layout is 1152 by 720 and the screen 1000 by 625, so lengths grow by 1.152: 500
        // becomes 576, and 312.5 becomes 360.
        Assert.Equal(new Vector2(576, 360), screen.GetDefaultResolutionPoint(new Vector2(500, 312.5f)));
        Assert.Equal(new Rect(576, 360, 1152, 720), screen.GetDefaultResolutionPosition(new Rect(500, 312.5f, 1000, 625)));
        // A line may end exactly at the edge: 900 + 100 = 1000 still fits, and 1001 doesn't.
        Assert.Equal((true, false, false), (screen.IsWidthLineInRightScreen(900, 100), screen.IsWidthLineInRightScreen(900, 101), screen.IsHeightLineInTopScreen(-1)));
        Assert.Equal(11.76f, screen.GetMinLengthBetweenXAndY(12), 0.001f);
        // Twice the size of the layout, so a length of 320 becomes 640.
        screen.SetResolution(2304, 1440);
        Assert.Equal((640, 16), (screen.GetXLength(320), screen.GetMinLengthBetweenXAndY(10)));
    }

    [Theory]
    [InlineData("\"SERVERTYPE\": 3", HostPlatform.WindowsPlayer, "test:20002",
        "m/larkon/test/patch/AppVersion.txt", "m/larkon/test/patch/TextDataBundle_Kor_Mobile/")]
    [InlineData("\"SERVERTYPE\": 0", HostPlatform.IPhonePlayer, "test:20002",
        "m/larkon/debug/patch/AppVersion.txt", "m/larkon/debug/patch/TextDataBundle_Kor_Mobile/")]
    [InlineData("\"SERVERTYPE\": 2,\"STAGE\": true", HostPlatform.WindowsPlayer, "stage:20002",
        "m/larkon/stage/patch/AppVersion.txt", "m/larkon/patch/TextDataBundle_Kor_Mobile/")]
    [InlineData("\"SERVERTYPE\": 7,\"STORETYPE\": 1", HostPlatform.AndroidPlayer, "phone:20002",
        "m/larmobile/patch/TStoreAppVersion.txt", "m/larmobile/patch/TextDataBundle_Kor_S/")]
    [InlineData("\"SERVERTYPE\": 5", HostPlatform.WindowsPlayer, "japan:23002",
        "j/patch/vem_brevikpatch/Live/AppVersion.txt", "j/patch/vem_brevikpatch/Live/TextDataBundle_Jap_Web/")]
    [InlineData("\"SERVERTYPE\": 4,\"QUORIN\": true", HostPlatform.AndroidPlayer, "quorin:20002",
        "f/AppVersion.txt", "f/TextDataBundle_Kor_Web/")]
    [InlineData("\"SERVERTYPE\": 10", HostPlatform.WindowsPlayer, "here:20002", "f/AppVersion.txt", "f/TextDataBundle_Kor_Web/")]
    public void An_edition_knows_its_servers(string values, HostPlatform platform, string login, string version, string tables)
    {
        // Host names and patch roots come from the settings that Start writes, so a result shows
        // which entry was chosen: "f/", for example, is the fallback root.
        var config = Start(values, platform);

        Assert.Equal(login, $"{config.LoginServerInfo.Host}:{config.LoginServerInfo.Port}");
        Assert.Equal((version, tables), (config.AppVersionUrl, config.TextDataUrl));
    }

    /// <summary>
    /// The help lies under vem_patch, while the version file of the same edition lies under
    /// vem_brevikpatch.
    /// </summary>
    [Fact]
    public void The_live_Japanese_editions_share_their_help() =>
        Assert.Equal("j/patch/vem_patch/Live/KXNotices/KXHelp.txt", Start("\"SERVERTYPE\": 5").KXHelpUrl);

    [Fact]
    public void One_server_can_stand_for_all()
    {
        var config = Start("\"SERVERTYPE\": 5");
        // The Japanese edition would have its own host and patch root, but both overrides win.
        // Pages aren't touched by them, and an empty address counts as no page.
        config.Settings = config.Settings.WithServer("127.0.0.1", 4000).WithPatchRoot("http://127.0.0.1:4001/");

        Assert.Equal(new LoginServerInfo("127.0.0.1", 4000), config.LoginServerInfo);
        Assert.StartsWith("http://127.0.0.1:4001/patch/", config.AppVersionUrl);
        Assert.Equal("https://localhost/event", config.Settings.Page("Event")?.ToString());
        Assert.Null(config.Settings.Page("Notice"));
    }

    [Fact]
    public void A_broken_value_costs_itself_and_what_follows()
    {
        // TESSEL gets a number where a truth value belongs. SERVERTYPE stands before it in the
        // file and is kept, while STAGE comes after it and stays false although the file says
        // true.
        var config = Start("\"SERVERTYPE\": 4,\"TESSEL\": 1,\"STAGE\": true");

        Assert.Equal((ServerType.CHINA, false, false), (config.ServerType, config.IsTessel, config.IsFerraStageServer));
        Assert.Same(config, GlobalConfig.Instance);
        Assert.Single(told);
    }

    [Fact]
    public void An_edition_that_there_is_not_leaves_the_usual_one()
    {
        // No edition has the number 44, so FERRA_TEST remains, and the one log entry names the bad
        // number.
        Assert.Equal(ServerType.FERRA_TEST, Start("\"SERVERTYPE\": 44").ServerType);
        Assert.Contains("44", Assert.Single(told), StringComparison.Ordinal);
    }

    /// <summary>
    /// The platform matters as well as the edition: number 5 skips the window on Windows but not on
    /// an iPhone, and number 4 skips it in the editor but not in the player.
    /// </summary>
    [Theory]
    [InlineData("\"SERVERTYPE\": 5", HostPlatform.WindowsPlayer, true)]
    [InlineData("\"SERVERTYPE\": 5", HostPlatform.IPhonePlayer, false)]
    [InlineData("\"SERVERTYPE\": 8", HostPlatform.AndroidPlayer, true)]
    [InlineData("\"SERVERTYPE\": 4", HostPlatform.WindowsPlayer, false)]
    [InlineData("\"SERVERTYPE\": 4", HostPlatform.WindowsEditor, true)]
    public void Some_players_log_in_elsewhere(string values, HostPlatform platform, bool isSkipped) =>
        Assert.Equal(isSkipped, Start(values, platform).IsSkipLoginWindow);

    [Theory]
    [InlineData("\"SERVERTYPE\": 3", "GUI/GUI_Kor/A/1_WIN_A", "GUI/GUI_Kor/A/1_WIN_A")]
    [InlineData("\"SERVERTYPE\": 10", "GUI/GUI_Kor/A/1_WIN_A", "GUI/GUI_Kor/A/1_WIN_A")]
    [InlineData("\"SERVERTYPE\": 5,\"TESTTOLMIUI\": true", "GUI/GUI_Kor/A/1_WIN_A", "GUIMobile/GUI_Jpn/A/1_WIN_A")]
    [InlineData("\"SERVERTYPE\": 4,\"TESTTOLMIUI\": true", "Effect/CompulsoryEffect_Kor/A", "Effect/CompulsoryEffect_Cha/A")]
    [InlineData("\"SERVERTYPE\": 4,\"TESTTOLMIUI\": true", "Img/GUI/GUI_Kor/A", "Img/GUI/GUI_Kor/A")]
    [InlineData("\"TESTTOLMIUI\": true", "StartView/Prefabs/5609_WIN_Coupon", "TolmiStartView/Prefabs/5609_WIN_Coupon")]
    public void A_window_has_a_path_for_edition_and_layout(string values, string path, string turned)
    {
        Start(values);

        // Both directions are checked, so a turned path must lead back to the one it came from. A
        // path such as Img/GUI/GUI_Kor/A stays as it is, although it contains the name of a folder
        // that is turned elsewhere.
        Assert.Equal(turned, UIPathInfo.GetGUIPath(path));
        Assert.Equal(path, UIPathInfo.GetOriginPath(turned));
    }
}
