using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>The guilds: all of them on the first tab, the player's own on the others. Which of them he sees depends on his duty.</summary>
sealed class GuildWindow : WindowCode<GuildWindow>
{
    const string ListTab = "5540_TAB_Publicize";
    const string HomeTab = "5540_TAB_Infomation";
    const string ApplicantTab = "5540_TAB_Applicant";
    const string StoreTab = "5540_TAB_Store";

    /// <summary>Shown for values that the server has not sent yet.</summary>
    public const string Missing = "missing";

    static readonly OrderedDictionary<string, GuildTab> Tabs = new()
    {
        [ListTab] = new("5540_GRP_Publicize", 3900443, GuildList.Update_5540_GRP_Publicize, GuildList.WordsOnApplication),
        [HomeTab] = new("5540_GRP_Infomation", 3900444, GuildHome.UpdateCorpsInfo, GuildHome.WordsOnNextLevel, GuildHome.WordsOnGuildPoints),
        ["5540_TAB_Establishment"] = new("5540_GRP_Establishment", 3900445, GuildSkills.UpdateEstablishment, () => Text(3900451)),
        ["5540_TAB_Member"] = new("5540_GRP_MemberList", 3900446),
        [ApplicantTab] = new("5540_GRP_ApplicantList", 3900447),
        [StoreTab] = new("5540_GRP_Store", 3901082),
    };

    /// <summary>Smaller windows that are opened from this one and close with it.</summary>
    static readonly string[] Smaller =
    [
        "5542_WIN_GuildPassword", "5543_WIN_GuildCommission", "5544_WIN_GuildBanner", "5545_WIN_Invitation", "5546_WIN_GuildJoin",
        "5547_WIN_GuildIntroduction", "5548_WIN_GuildAnnounce", "5549_WIN_UserIntrodcution", "5551_WIN_GuildBanishment", "5553_WIN_SilverContribute",
    ];

    /// <summary>The player's duty in his guild, -1 without one.</summary>
    public static long OwnDuty => Guilds.GetDutyID(Player.AID);

    public static string Path => GUIPath("GUI/UIGuild/5540_WIN_Guild");

    static void ButtonClicked_5116_BTN_HUDBOTTOM_Guild()
    {
        Request_5540_WIN_Guild();
        Player.CheckSpecialQuestComplete(Deed.SeeGuilds);
        HudMenu.CloseSubMenus();
    }

    /// <summary>Closes the window, or requests everything that it shows. It opens when the list of guilds has arrived.</summary>
    static void Request_5540_WIN_Guild()
    {
        if (FindOpen(Path) is { } open)
        {
            DeleteGUIObject(open);
            return;
        }
        if (Guilds.IsGuildJoin())
            Guilds.RequestGuildMyGuildInfo();
        RequestFirstPage();
    }

    /// <summary>Opens the window, or another tab if it is open. If the player can't see the tab, the list is shown.</summary>
    public static void Open_5540_WIN_Guild(string tabName)
    {
        if ((FindOpen(Path) ?? Gui.AddGUIObjectWithoutUpdate(Path)) is not { } window)
            return;
        SelectGuildViewTAB(window, OwnDuty);
        var wanted = window.GetControlByType<PnxToggle>(tabName);
        if ((wanted is { Visible: true } ? wanted : window.GetControlByType<PnxToggle>(ListTab)) is not { } tab)
            return;
        // The window had the guild's id as its key. Its pages use the key for members, and none is selected yet.
        window.VarKeyValue = 0;
        ShowPage(window, tab);
        Update_5540_WIN_Guild(tab);
    }

    /// <summary>Opens the window when the list has arrived. If the player has a guild, its tab is selected.</summary>
    [On<GuildListArrived>]
    static void ShowGuildList()
    {
        if (FindOpen(Path) is not null)
            UpdateOnReceiveGuild();
        else if (ShowAnswer(Path) is not null)
            Open_5540_WIN_Guild(HomeTab);
    }

    static void RequestFirstPage()
    {
        Guilds.SetGuidPage(1, Guilds.ToTalGuildPage);
        Guilds.RequestGuildInfoList();
    }

    public static void Close_5540_WIN_Guild() => DeleteGUIObject(Path);

    static void Closed_5540_WIN_Guild() => Array.ForEach(Smaller, static window => DeleteGUIObject(GUIPath("GUI/UIGuild/" + window)));

    /// <summary>Opens a tab. The list of guilds changes often, so it is requested whenever the player selects it.</summary>
    static void Changed_5540_GRP_TAB(PnxToggle tab)
    {
        if (tab.Value)
            return;
        if (tab.Name == ListTab)
            RequestFirstPage();
        Open_5540_WIN_Guild(tab.Name);
    }

    /// <summary>Fills the page of a tab for the player's guild.</summary>
    static void Update_5540_WIN_Guild(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window || !Tabs.TryGetValue(tab.Name, out var look))
            return;
        var guild = Math.Max(0, Guilds.GetMyGuildID());
        (window.VarKeyName, window.VarKeyValue) = (_FIN_PC_GUILD_ID, guild);
        UpdateContentsGroup(window, look.Group, _FIN_PC_GUILD_ID, guild);
        look.Fill?.Invoke(window);
        window.GetControl("5540_LBL_Tilte")?.Text = Text(look.Title) ?? "";
        var page = window.GetControlByType<PnxGroup>(look.Group);
        page?.GetControl("5540_LBL_StateDesc_01")?.Text = look.Words?.Invoke() ?? "";
        page?.GetControl("5540_LBL_StateDesc_02")?.Text = look.MoreWords?.Invoke() ?? "";
        UpdateContentsGroup(window, "5540_GRP_ExpGauge");
        UpdateContentsGroup(window, "5540_GRP_TAB");
        UpdateControlSpecial(Path, "5540_LBL_ApplicantCount");
    }

    /// <summary>Updates the open window, and which tabs the player can see, when the guild or its members have changed.</summary>
    [OnVarChanged(_FIN_GLD_MASTERAID), OnVarChanged(_FIN_GLD_CURSCORE), OnVarChanged(_FIN_GLD_JOINTYPE), OnVarChanged(_FIN_GLD_LEVEL)]
    [OnVarChanged(_FIN_GMEM_DUTY), OnVarChanged(_FIN_GMEM_CONTRI), OnVarChanged(_FIN_GMEM_PRESENT), OnVarChanged(_FIN_PC_BLD_LV)]
    [OnRecordChanged(_FIN_GMEM_AID), OnRecordChanged(_FIN_GBLD_ID)]
    static void UpdateOnReceiveGuild()
    {
        if (FindOpen(Path) is { } window && CurrentTab(window, "5540_GRP_TAB") is { } tab)
            Open_5540_WIN_Guild(tab.Name);
    }

    [OnBinary(PCCOMMAND_GC_GLDNOTICE_BIN, Order = 1), OnBinary(PCCOMMAND_GC_GLDINTRO_BIN, Order = 1)]
    [OnBinary(PCCOMMAND_GC_FLAGNAME_BIN, Order = 1), OnBinary(PCCOMMAND_GC_GLDMEMBER_INTRO_BIN, Order = 1)]
    [OnBinary(PCCOMMAND_GC_REQ_GUILDLIST_BIN, Order = 1)]
    static void GuildTextArrived() => Game.Current.AtEndOfStep(UpdateOnReceiveGuild);

    /// <summary>Shows the list if the player has joined a guild or was only an applicant. Closes the window if he was a member and has left.</summary>
    [OnVarChanged(_FIN_PC_GUILD_ID)]
    static void OwnGuildChanged(long guild, long before)
    {
        if (guild == before || FindOpen(Path) is not { } window)
            return;
        if (guild > 0 || window.GetControl(HomeTab) is not { Visible: true })
            Open_5540_WIN_Guild(ListTab);
        else
            Close_5540_WIN_Guild();
    }

    /// <summary>Updates the window. When it was enabled again, this has enabled all its controls, even those that the player can't use now.</summary>
    static void Enabled_5540_WIN_Guild() => UpdateOnReceiveGuild();

    /// <summary>The number of applicants, for players who can accept them.</summary>
    static ControlContent Onxxx_5540_LBL_ApplicantCount() =>
        Guilds.GetMyGuild()?.GetApplicantCount(Player.AID, out var count) == true && count > 0 ? $"{count}" : ControlContent.Nothing;

    /// <summary>The guild's points, as progress towards its next level.</summary>
    static void Onxxx_5540_GAU_ExpGauge(PnxGauge gauge)
    {
        var (score, most) = Guilds.GetMyGuild() is { } guild
            ? (guild.GetVarValue(_FIN_GLD_CURSCORE), GuildRules.PriceOfLevel(Data.Tables, guild.Level))
            : (0, 1);
        WindowLook.UpdateGaugeBar(gauge, Math.Clamp(score, 0, Math.Max(1, most)), score < 0 ? 1 : most);
    }

    /// <summary>
    /// Shows the tabs that the player can use: only the list for players who are not full members, and the applicants only for master and deputy.
    /// </summary>
    static void SelectGuildViewTAB(PnxWindow window, long dutyID)
    {
        foreach (var tab in Tabs.Keys.Where(tab => tab != ListTab))
            ShowTab(window, tab, tab == ApplicantTab ? GuildManager.IsGuildVisMaster(dutyID) : GuildRules.IsMember(dutyID));
        window.SetHidableControl<PnxGroup>("5540_GRP_ExpGauge", GuildRules.IsMember(dutyID));
    }

    /// <summary>Fills a list of players. The selected one stays selected if he is still there, otherwise the first one is.</summary>
    public static void FillPeople(PnxTextureTable table, IReadOnlyList<long> people)
    {
        var chosen = table.SelectedKey;
        FillInPlace(table, people, _FIN_GMEM_AID);
        if (people.Count > 0)
            table.ChooseOnly(Math.Max(0, table.GetIndexByKeyValue(chosen)));
    }

    /// <summary>Fills a list and keeps its scroll position.</summary>
    public static void FillInPlace(PnxTextureTable table, IReadOnlyList<long> keys, long keyVar)
    {
        var view = table.ScrollPosition;
        table.Fill(keys, keyVar);
        table.ScrollPosition = view;
    }
}

/// <summary>A tab of the guilds' window.</summary>
/// <param name="Group">The part that is filled for the guild. The rest of the page is about what is selected there.</param>
/// <param name="Title">The window's title, as a text id.</param>
/// <param name="Fill">Updates the rest of the page.</param>
/// <param name="Words">Returns an additional sentence on the page, <paramref name="MoreWords"/> another one.</param>
sealed record GuildTab(string Group, long Title, Action<PnxWindow>? Fill = null, Func<string?>? Words = null, Func<string?>? MoreWords = null);
