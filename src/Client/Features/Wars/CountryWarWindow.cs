/*
 * Runs the country war window: it switches the tabs, shows the groups that fit the state of the
 * war, and sends the player's requests to join, match, pause or leave. ReceiveUpdateCwarUI opens
 * the window, and UpdateCWarUI redraws it by running Changed_5564_GRP_TAB again for the current
 * tab. That method takes the texts and the player's own rank from Pages, while CountryWarTables
 * and CountryWarGuilds fill the lists. The buttons check Player.CWaringState before they send a
 * request, either here or in CountryWar.
 */
using Larkon.Client;
using static Larkon.Client.CWaringState;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The country war: the state of the countries, what the player has done and can do, and the rankings on the other tabs.</summary>
sealed class CountryWarWindow : WindowCode<CountryWarWindow>
{
    /// <summary>
    /// Default text ids for Pages: Place names the kind of rank on the tabs except the one of the
    /// guilds, and Help is the help text of the first four.
    /// </summary>
    const long Place = 3900557;
    const long Help = 3901174;

    /// <summary>
    /// Keyed by the name of the tab. Own is a function and not a value, so the rank is read anew
    /// whenever a tab is drawn; a value would stay as it was when this table was built.
    /// </summary>
    static readonly Dictionary<string, WarPage> Pages = new()
    {
        ["5564_TAB_CwarState"] = new(3900554, Help, Place, () => default),
        ["5564_TAB_HeroRank"] = new(3900555, Help, Place, () => Own(CWarUserInfoType.One)),
        ["5564_TAB_GuildRank"] = new(3900558, Help, 3900417, () => CountryWarGuilds.Own),
        ["5564_TAB_MyGuildRank"] = new(3900556, Help, Place, () => CountryWarGuilds.OwnInGuild),
        ["5564_TAB_WeekRank"] = new(3901172, 3901175, Place, () => Own(CWarUserInfoType.Week)),
        ["5564_TAB_MonthRank"] = new(3941074, 3941075, Place, () => Own(CWarUserInfoType.Month)),
        ["5564_TAB_MonthWinRank"] = new(3941078, 3941079, Place, () => OwnIn(CountryWarTables.ByWins)),
        ["5564_TAB_MonthRateRank"] = new(3941080, 3941081, Place, () => OwnIn(CountryWarTables.ByShare)),
    };

    /// <summary>
    /// The countries compared by GetCWarRank. The points of a country that is not listed here do
    /// not push another one down.
    /// </summary>
    static readonly long[] Countries = [GlobalVar.CONST_COUNTRY_YUI, GlobalVar.CONST_COUNTRY_CHOC, GlobalVar.CONST_COUNTRY_O];

    public static string Path => GUIPath("GUI/CWarUI/5564_WIN_CWar");

    /// <summary>Opens the window when the rankings have arrived.</summary>
    [OnCommand(PCCOMMAND_GC_CWAR_UPDATED_CON_PAR0)]
    static void ReceiveUpdateCwarUI()
    {
        // The tab of the player's guild is of use only to members, so it is shown or hidden before
        // the current tab is drawn.
        if (ShowAnswer(Path) is { } window)
            ShowTab(window, "5564_TAB_MyGuildRank", Guilds.GetMyGuild() is not null);
        UpdateCWarUI();
    }

    /// <summary>
    /// Leaves the redraw to the end of the step instead of doing it inside the handler of the
    /// record.
    /// </summary>
    [OnRecord(_FIN_COUNTRY_ID, Order = 1)]
    static void CountryArrived() => Game.Current.AtEndOfStep(UpdateCWarUI);

    /// <summary>
    /// Does nothing while the window is closed, so CountryWar can call it at each change of the war
    /// without a check.
    /// </summary>
    public static void UpdateCWarUI()
    {
        if (FindOpen(Path) is { } window && CurrentTab(window, "5564_GRP_TAB") is { } tab)
            Changed_5564_GRP_TAB(tab);
    }

    static void Changed_5564_GRP_TAB(PnxToggle tab)
    {
        Gui.SelectTab(tab);
        if (tab.ParentWindow is not { } window)
            return;
        // Only this tab has groups that depend on the state of the war; the texts below are
        // written for all tabs.
        if (tab.Name == "5564_TAB_CwarState")
            UpdateCwarState(window);
        // Each tab of the group needs an entry in Pages, since a missing name throws here.
        var page = Pages[tab.Name];
        var (place, points) = page.Own();
        Write("5564_LBL_Title", Text(page.Title));
        Write("5564_LBL_HelpDesc", Text(page.Help));
        // The two texts are joined without a space, and the kind of rank is in lower case because
        // it stands inside the phrase.
        Write("5564_LBL_MyRank", $"{Text(3900418)}{Text(page.Place)?.ToLowerInvariant()}:");
        // Place 0 means that the player is not ranked.
        Write("5564_LBL_MyRankConts", place > 0 ? $"{place}" : "-");
        Write("5564_LBL_MySocreConts", $"{points:#,0}");

        // A missing label is skipped, and a missing text empties the label rather than leaving the
        // one of the previous tab.
        void Write(string label, string? text) => window.GetControl(label)?.Text = text ?? "";
    }

    static void UpdateCwarState(PnxWindow window)
    {
        // The state is read once, so the groups agree with each other. Idle shows StateStart,
        // Troops and Clock; Matching shows StateProgress, Troops, Pause and Clock; Readying shows
        // the same with Matching in place of Pause; Default shows StateResult and ResultClock.
        var state = Player.CWaringState;
        foreach (var (group, isShown) in new (string, bool)[]
        {
            ("StateStart", state == CWaringState_Idle), ("StateProgress", state is CWaringState_Matching or CWaringState_Readying),
            ("StateResult", state == CWaringState_Default), ("Troops", state != CWaringState_Default),
            ("Matching", state == CWaringState_Readying), ("Pause", state == CWaringState_Matching),
            ("Clock", state != CWaringState_Default), ("ResultClock", state == CWaringState_Default),
        })
            window.SetHidableControl<PnxGroup>("5564_GRP_" + group, isShown);
    }

    /// <summary>
    /// Public because CountryWar shows the same time in the tip of its button.
    /// </summary>
    [Serves("5564_LBL_ResultClock")]
    public static string Onxxx_5564_LBL_Clock() => WarSigns.TimeOf(_FIN_GLOVAR_CWAR_NEXTTIME, Player.CWaringState != CWaringState_Default);

    [On<DayBegun>]
    static void AskAgain()
    {
        // Asks for new data only if the window is open to show it.
        if (FindOpen(Path) != null)
            ButtonClicked_5564_BTN_Refresh();
    }

    static void ButtonClicked_5564_BTN_Refresh() => CSCWarManager.Instance.ReqeustCwarUerinfo();

    static void ButtonClicked_5564_BTN_Draft() => BarracksWindow.Open_5390_WIN_Barracks();

    /// <summary>
    /// The check that the player is idle is made in Request_Join_Cwar.
    /// </summary>
    static void ButtonClicked_5564_BTN_CWarStart() => CountryWar.Request_Join_Cwar();

    /// <summary>Leaves the war. Also turns off joining automatically, or the player would be back a second later.</summary>
    static void ButtonClicked_5564_BTN_CWarOut()
    {
        if (Player.CWaringState == CWaringState_Default)
            return;
        // Sets Value, not SetValueWithoutEvent, so that the handler of the toggle runs and sends
        // the choice as well.
        FindControl<PnxToggle>(Path, "5564_TGL_AutoCWarFreeWarOption")?.Value = false;
        CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_JOIN_CWAR_PAR1, 0);
    }

    /// <summary>
    /// Starts matching with 1, only from Readying; ButtonClicked_5564_BTN_CWarPause stops it with
    /// 0, only from Matching.
    /// </summary>
    static void ButtonClicked_5564_BTN_CWarMatching()
    {
        if (Player.CWaringState == CWaringState_Readying)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_CWAR_REQ_MATCH_PAR1, 1);
    }

    static void ButtonClicked_5564_BTN_CWarPause()
    {
        if (Player.CWaringState == CWaringState_Matching)
            CSGameConnector.Instance.Request(PCCOMMAND_CG_CWAR_REQ_MATCH_PAR1, 0);
    }

    static void Changed_5564_TGL_AutoCWarFreeWarOption(PnxToggle toggle) => CSGameConnector.Instance.SendAutoCWarFreewarJoin(toggle.Value);

    static string Onxxx_5564_TGL_AutoCWarFreeWarOption(PnxToggle toggle)
    {
        // Drawing the toggle must not raise its event, or each refresh would send the option back
        // as if the player had changed it.
        toggle.SetValueWithoutEvent(Player.IsCWarFreewarAutoOption);
        return "";
    }

    static string Onxxx_5564_LBL_YuiScore() => $"{GetCWarPoint(GlobalVar.CONST_COUNTRY_YUI)}";

    static string Onxxx_5564_LBL_ChocScore() => $"{GetCWarPoint(GlobalVar.CONST_COUNTRY_CHOC)}";

    static string Onxxx_5564_LBL_OScore() => $"{GetCWarPoint(GlobalVar.CONST_COUNTRY_O)}";

    static string Onxxx_5564_LBL_YuiRankConts() => $"{GetCWarRank(GlobalVar.CONST_COUNTRY_YUI)}";

    static string Onxxx_5564_LBL_ChocRankConts() => $"{GetCWarRank(GlobalVar.CONST_COUNTRY_CHOC)}";

    static string Onxxx_5564_LBL_ORankConts() => $"{GetCWarRank(GlobalVar.CONST_COUNTRY_O)}";

    [Serves("5564_LBL_GuildYuiCountryRank")]
    static string Onxxx_5564_LBL_HeroYuiCountryRank() => PlaceOf(GlobalVar.CONST_COUNTRY_YUI);

    [Serves("5564_LBL_GuildChocCountryRank")]
    static string Onxxx_5564_LBL_HeroChocCountryRank() => PlaceOf(GlobalVar.CONST_COUNTRY_CHOC);

    [Serves("5564_LBL_GuildOCountryRank")]
    static string Onxxx_5564_LBL_HeroOCountryRank() => PlaceOf(GlobalVar.CONST_COUNTRY_O);

    [Serves("5564_LBL_ResultScoreConts")]
    static string Onxxx_5564_LBL_ProgressScoreConts() => $"{CSCWarManager.Instance.FindCWarUserInfo(Player.AID)?.Points ?? 0}{Text(3900399)}";

    [Serves("5564_LBL_ResultOverallConts")]
    static string? Onxxx_5564_LBL_ProgressOverallConts() => CSCWarManager.Instance.FindCWarUserInfo(Player.AID) is { } own
        ? BattleResults.WonAndLost(own.Wins, own.Losses) : Text(3900419);

    /// <summary>
    /// Shows "0/1" when the number of troops cannot be read, so the error value never reaches the
    /// label.
    /// </summary>
    static string Onxxx_5564_LBL_TroopsConts() => Player.GetPlayerData(0, _FIN_PC_TROOPS) is not Sentinel.ErrorValue and var troops
        ? $"{CSUtils.GetString_Currency(troops)}/{CSUtils.GetString_Currency(Player.MaxCallUpCount)}" : "0/1";

    /// <summary>
    /// A country that is not found counts as 0 points, so ranks can be worked out before its record
    /// is there.
    /// </summary>
    public static long GetCWarPoint(long country) => CSCountryManager.Instance.FindCountry(country)?.GetCount(_FIN_COUNTRY_WARPOINT) ?? 0;

    /// <summary>Countries with the same points share the better rank.</summary>
    static long GetCWarRank(long country) => 1 + Countries.Count(other => GetCWarPoint(other) > GetCWarPoint(country));

    /// <summary>
    /// With 500, 300 and 300 points the places are 1, 2 and 2. Trim removes the space if the text
    /// is missing.
    /// </summary>
    static string PlaceOf(long country) => $"{GetCWarRank(country)} {Text(3900670)}".Trim();

    /// <summary>
    /// A record without a place counts as unranked: its points are dropped too, and the tab shows
    /// "-" and 0.
    /// </summary>
    static (long, long) Own(CWarUserInfoType ranking) =>
        CSCWarManager.Instance.FindCWarUserInfo(Player.AID, ranking) is { Order: > 0 } own ? (own.Order, own.Points) : default;

    /// <summary>The player's own place and points; both 0 if he is not in the list.</summary>
    static (long, long) OwnIn(List<CSCWarUserInfo> listed) =>
        listed.FindIndex(one => one.AID == Player.AID) is >= 0 and var index ? (index + 1, listed[index].Points) : default;
}

/// <summary>What a tab shows beside its list: the title, a help text, and the player's own rank and points.</summary>
/// <param name="Place">The text id of the kind of rank.</param>
sealed record WarPage(long Title, long Help, long Place, Func<(long Place, long Points)> Own);
