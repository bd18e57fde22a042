/*
 * Shows the week's raids of the player's guild and hosts the ranking tabs. Choosing the raid
 * building sends a request, and Open_5518_WIN_RaidRank opens or refreshes the window once the
 * answer is complete. Changed_5518_GRP_TAB then fills the chosen tab: the list of bosses is
 * handled here, the other tabs by RaidRanking. A chosen raid becomes the key of 5518_GRP_Chosen,
 * and the handlers look it up again through Find on each call, so they must cope with null.
 */
using Larkon.Client;
using static Larkon.Client.SortingDataType;
using static Larkon.Shared.GUILD_AGITBLDG;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>The raids of the player's guild in this week (5518): each boss, who has called him, and the damage of each member.</summary>
sealed class RaidWindow : WindowCode<RaidWindow>
{
    public const long NoAttack = 5518901;
    const long NoRaid = 5518902;

    /// <summary>
    /// The finishingType of a raid that is still going on; 1 and 2 are the two endings shown by the
    /// result box. Only such a raid is searched for in the yard.
    /// </summary>
    const int StillStands = 0;

    /// <summary>Whether the player has requested the window. The next answer opens it.</summary>
    bool isWanted;

    public static string Path => GUIPath("GUI/UIGuildAgit/5518_WIN_RaidRank");

    [OpensHouseBuilding(GUILDAGIT_RAID_BLDG)]
    public void Request_5518_WIN_RaidRank()
    {
        // Set before the request, because the answer opens a closed window only if it finds this
        // flag.
        isWanted = true;
        CSRaidInfo.Instance.RequestRaidInfo(RaidRules.CalledByBell);
    }

    /// <summary>Called when the server's answer is complete.</summary>
    public void Open_5518_WIN_RaidRank()
    {
        CSRaidInfo.Instance.InitMyGuildRaidUserList();
        var open = FindOpen(Path);
        // An open window is reused, so an answer that the player didn't ask for refreshes it but
        // never opens a closed one.
        var shown = open ?? (isWanted ? ShowAnswer(Path) : null);
        // Cleared even if the window was already open; otherwise a later answer could open it
        // again after the player has closed it.
        isWanted = false;
        if (shown is not { } window)
            return;
        // The result window gives way only when this one has just been opened, not on a refresh.
        if (open is null)
            DeleteGUIObject(ResultWindow.Path);
        Gui.UpdateContentsControl(window.GetControl("5518_LBL_ResetTime")!, 0, 0);
        UpdateContentsGroup(window, "5518_GRP_TAB");
        UpdateContentsGroup(window, "5518_GRP_BossRankHead");
        // Fills the tab that is current, so a refresh doesn't throw the player back to the first
        // one.
        Changed_5518_GRP_TAB(CurrentTab(window, "5518_GRP_TAB")!);
    }

    static void Changed_5518_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        // The tab's name ends in a digit that counts from 1: '3' - '1' is 2, which is
        // RaidRanking.OfMembers. This works for a single digit only.
        var list = tab.Name[^1] - '1';
        ShowPage(window, tab);
        // The line with the player's own figure exists for tabs 2 to 4, the ones for which
        // RaidRanking has words and a value.
        window.SetHidableControl<PnxGroup>("5518_GRP_MyRaidRankConts", list > RaidRanking.OfGuilds);
        window.SetHidableControl<PnxBox>("5518_BOX_RankQuestion", list == RaidRanking.OfFirstBlows);
        // The tab's number is passed as the group's var, and RaidRanking's handlers receive it as
        // list.
        UpdateContentsGroup(window, list == RaidRanking.OfBosses ? "5518_GRP_RaidBossList" : "5518_GRP_RaidRank", list);
        Gui.UpdateContentsControl(window.GetControl("5518_LBL_Title")!, list, 0);
    }

    /// <summary>
    /// The next settlement is preferred; the global end time is used only if there is none.
    /// </summary>
    static string Onxxx_5518_LBL_ResetTime() =>
        Text(3900898) + (CSRankManager.Instance.NextSettlement(SettleContentType.GUILDRAID) ?? GlobalInfo.Instance.FIN_GLOVAR_GUILDRAID_ENDTIME);

    /// <summary>Selects the latest raid, unless the player has selected another one.</summary>
    static void Rows_5518_TXT_RaidBossList(PnxTextureTable table)
    {
        var raids = CSRaidInfo.Instance.GetMyGuildRaidInfoList();
        // The selection is read before the table is emptied below. A raid that is no longer in the
        // list gives way to the first one, or to 0 if there are no raids.
        var chosen = raids.Contains(table.SelectedKey) ? table.SelectedKey : raids.FirstOrDefault();
        table.InitDataWithoutDelete();
        foreach (var (row, raid) in raids.Index())
            table.AddData(row, null, raid, raid == chosen ? SDT_Selected : SDT_Normal);
        table.ReMakeTable();
        // Marking a row doesn't fill the details, so the click is repeated by hand. This also
        // clears them when chosen is 0.
        Clicked_5518_TXT_RaidBossList(table, chosen);
    }

    static void Clicked_5518_TXT_RaidBossList(PnxTextureTable table, long raid) =>
        UpdateContentsGroup(table.ParentWindow, "5518_GRP_Chosen", 0, raid);

    static ControlContent Onxxx_5518_BOX_InRaidBoss(long raid) => PortraitOf(raid, "CMD_PORTRAIT_MR");

    static ControlContent Onxxx_5518_BOX_RaidBossInfo(long raid) => PortraitOf(raid, "CMD_PORTRAIT_FR");

    /// <summary>The background that the table names for the boss's nation. Without one, the template's empty road is shown.</summary>
    static void Onxxx_5518_PIC_Road(PnxControl road, long raid) => road.Image =
        Game.Current.Assets.Texture(Data.GetCSVData("Nation", "NAT_BG", Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", Find(raid)?.TroopPosID ?? 0)) ?? "")
        ?? road.InitialImage;

    /// <summary>
    /// The frame disappears together with the raid, so no empty frame is left when none is chosen.
    /// </summary>
    static ControlContent Onxxx_5518_BOX_BossFrame(long raid) => ControlContent.ShownIf(Find(raid) is not null);

    [Serves("5518_LBL_RaidBossInfoLv")]
    static string Onxxx_5518_LBL_InRaidBossLv(long raid) => Find(raid) is { } one ? $"Lv {one.curStep}" : "";

    [Serves("5518_LBL_RaidBossInfoName")]
    static string? Onxxx_5518_LBL_InRaidBossName(long raid) => Find(raid) is { TroopPosID: > 0 and var boss } ? NameOfBoss(boss) : "";

    /// <summary>Laurels if the boss was beaten, an hourglass if his time has run out.</summary>
    [Serves("5518_BOX_RaidBossInfoResult")]
    static void Onxxx_5518_BOX_InRaidBossResult(PnxBox box, long raid) => box.Style.Normal.Background = Find(raid)?.finishingType switch
    {
        1 => box.Style.Active.Background,
        2 => box.Style.Focused.Background,
        _ => null,
    };

    /// <summary>
    /// The gauge needs the troop in the yard, so it is filled only while TroopOf finds one.
    /// </summary>
    static void Onxxx_5518_GAU_Left(PnxGauge gauge, long raid) => ShowLeft(gauge, TroopOf(raid));

    static ControlContent Onxxx_5518_LBL_BossInfoDesc_01(long raid) => Find(raid) is { } one ? Somebody(3900895, one.CallerAID) : "";

    static string Onxxx_5518_LBL_BossInfoDesc_02(long raid) => Find(raid) is { } one
        ? Text(3900896) + CSUtils.GetConvertedStrDateTimeFromLong(one.spawnTime)
        : "";

    static ControlContent Onxxx_5518_LBL_BossInfoDesc_03(long raid) => Find(raid) is { } one ? Somebody(3900897, one.LastAID) : "";

    /// <summary>The players who have attacked a boss. The var of the rows is the id of the raid.</summary>
    static RowKeys Rows_5518_TXT_BossRankList(long raid) => new(Find(raid)?.GetMyGuildraidInfoUserDealPoint() ?? [], raid);

    /// <summary>
    /// Tells two empty cases apart: NoRaid if the raid isn't found, NoAttack if it exists but
    /// nobody has attacked yet.
    /// </summary>
    static ControlContent Onxxx_5518_LBL_NobodyStruck(long raid) =>
        Find(raid) is { m_myGuildraidInfoUserDealPoint.Count: > 0 } ? ControlContent.Nothing : Text(Find(raid) is null ? NoRaid : NoAttack);

    static void Over_5518_BOX_BossInfoQ(PnxBox chest) => Gui.AddTooltip(chest, GUIPath("GUI/ToolTips/5388_TLT_RaidReward"), 0, 0);

    static ControlContent Onxxx_5518_BOX_InBossOwn(long player) => ControlContent.ShownIf(player == Player.AID);

    /// <summary>
    /// The raid comes from the row's var and the player from its key; together they find the entry.
    /// Without an entry the damage is 0.
    /// </summary>
    static string Onxxx_5518_LBL_InBossNum_01(PnxLabel label, long raid, long player)
    {
        RankRows.MarkOwn(label, player);
        return CSUtils.GetString_Currency(CSRaidInfo.Instance.GetMyGuildRaidUserDealPoint(raid, player)?.dealPoint ?? 0);
    }

    static string Onxxx_5518_LBL_InBossNum_02(PnxLabel label, long raid, long player)
    {
        RankRows.MarkOwn(label, player);
        return $"{CSRaidInfo.Instance.GetMyGuildRaidUserDealPoint(raid, player)?.attackCount ?? 0}";
    }

    static MyGuildRaidInfo? Find(long raid) => CSRaidInfo.Instance.GetGuildRaidInfo(raid);

    /// <summary>The boss's troop in the yard; null if he isn't there any more, or the player is elsewhere.</summary>
    static DunTroopsObject? TroopOf(long raid) => Find(raid) is { finishingType: StillStands, TroopPosID: var boss }
        ? DungeonManager.Instance.GetDefaultDungeon()?.GetListDunTroopsObject()
            .Find(troop => !troop.IsClear && troop.GetVarValue(ENUMLIST._FIN_TROOPOBJ_TPOSID) == boss)
        : null;

    /// <summary>Shows the boss's remaining soldiers in percent; hidden for null.</summary>
    public static void ShowLeft(PnxGauge gauge, DunTroopsObject? boss)
    {
        // The troop's HP is used directly as a percentage of 100, with negative values raised to
        // 0: 37 shows "37%". For null both the maximum and the value are 0.
        var left = Math.Max(0, boss?.GetVarValue(ENUMLIST._FIN_TROOPOBJ_HP) ?? 0);
        (gauge.Max_Value, gauge.CurrentValue) = (boss is null ? 0 : 100, left);
        gauge.ForceSetText($"{left}%");
    }

    public static string? NameOfBoss(long position) => Data.GetKoreanName("TroopsPosition", "TPOS_STRING", position);

    /// <summary>
    /// Goes from the raid to the boss's position, and from there to his commander, whose picture is
    /// taken from the given column. The list and the details differ only in that column.
    /// </summary>
    static ControlContent PortraitOf(long raid, string column) => Find(raid) is { TroopPosID: > 0 and var boss }
        ? Portrait(column, Data.GetCSVIntData("TroopsPosition", "TPOS_GENERAL_CMD", boss))
        : ControlContent.Nothing;

    /// <summary>
    /// An account below 1 means that there is nobody to name yet, and a dash is shown after the
    /// words.
    /// </summary>
    static ControlContent Somebody(long words, long player) =>
        ControlContent.Typed(Text(words) + (player < 1 ? "-" : CSUsersInfo.Instance.GetPlayerName(player)));
}
