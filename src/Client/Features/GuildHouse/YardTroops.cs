/*
 * Shows the selected troop in one of two windows: 5905 for a player or ordinary enemy, 5912 for a
 * raid boss. Each Open method deletes the other window, and both go through Show, which reuses a
 * window that is already open. The numbers given to Show come back as the arguments of the control
 * handlers: the troop's ID for 5905, the position and the troop's ID for 5912. Handlers that need
 * the troop itself look it up again by its ID, so they must cope with one that has gone.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>The windows about the selected troop in the yard of a guild house: a player or enemy, or a raid boss.</summary>
sealed class YardTroops : WindowCode<YardTroops>
{
    public static string SomebodyPath => GUIPath("GUI/UIGuildAgitWar/5905_WIN_AWarSelectInfo");

    public static string BossPath => GUIPath("GUI/UIGuildAgitWar/5912_WIN_RaidBossInfo");

    public static void Open_5905_WIN_AWarSelectInfo(long to_id)
    {
        Delete_5912_WIN_RaidBossInfo();
        // Show runs before the lookup, so an unknown troop still gets a window, with "-" as its
        // name and the side picture left as it was.
        if (Show(SomebodyPath, _FIN_TROOPOBJ_ID, to_id) is not { } window || DungeonManager.Instance.GetDunTroopsObject(to_id) is not { } troop)
            return;
        var side = window.GetControl("5905_GRP_Side")!.Style;
        // The pictures for friend and foe are kept in the control's Active and Focused styles. One
        // is set in both cases, because a reused window may still show the side of the troop
        // before.
        side.Normal.Background = (IsFriend(troop) ? side.Active : side.Focused).Background;
    }

    /// <summary>
    /// The boss is looked up first, since his position is needed as a key. If he is unknown, the
    /// open windows stay as they are, but IsRepeatRaid has already been reset.
    /// </summary>
    public static void Open_5912_WIN_RaidBossInfo(long to_ID)
    {
        Player.IsRepeatRaid = false;
        if (DungeonManager.Instance.GetDunTroopsObject(to_ID) is not { } boss)
            return;
        Delete_5905_WIN_AWarSelectInfo();
        // The boss's position takes the place where 5905 passes a field ID, which is why the 5912
        // handlers receive position and troop.
        Show(BossPath, boss.GetVarValue(_FIN_TROOPOBJ_TPOSID), to_ID);
    }

    /// <summary>Updates the window about the boss, who may have lost soldiers.</summary>
    [On<TroopChanged>]
    static void Update_5912_WIN_RaidBossInfo() => Refresh(BossPath);

    public static void Delete_5905_WIN_AWarSelectInfo() => DeleteGUIObject(SomebodyPath);

    public static void Delete_5912_WIN_RaidBossInfo() => DeleteGUIObject(BossPath);

    /// <summary>
    /// Opens the window, or gives an open one the new keys and refills it. The result is null only
    /// if a new window couldn't be added.
    /// </summary>
    static PnxWindow? Show(string path, long keyName, long key)
    {
        if (FindOpen(path) is not { } open)
            return AddGUIObject(path, keyName, key);
        UpdateContents(open, keyName, key);
        return open;
    }

    /// <summary>
    /// A player's picture comes from his account, any other troop's from the commander in the table
    /// of positions. A troop that has gone takes the second way too.
    /// </summary>
    static ControlContent Onxxx_5905_PIC_SelectImg(long troop) => DungeonManager.Instance.GetDunTroopsObject(troop) is { } lord && lord.IsPlayer()
        ? PlayerValues.Onxxx_PlayerAID_PIC_LeaderCmdImgFR(lord.GetAID())
        : Portrait("CMD_PORTRAIT_FR", Data.GetCSVIntData(TroopWindows.Positions, "TPOS_GENERAL_CMD", TroopWindows.PositionOf(troop)));

    static ControlContent Onxxx_5905_LBL_LevelAndName(long troop) => DungeonManager.Instance.GetDunTroopsObject(troop) switch
    {
        null => "-",
        var lord when lord.IsPlayer() => PlayerValues.Onxxx_PlayerAID_LBL_Name(lord.GetAID()),
        _ => Data.GetKoreanName(TroopWindows.Positions, "TPOS_STRING", TroopWindows.PositionOf(troop)),
    };

    static void ButtonClicked_5905_BTN_Attack(long troop) => CSLocalMapViewController.Instance.RequestAttackInDungeon(troop);

    /// <summary>
    /// Empty once the boss has gone; a level of 0 is still written.
    /// </summary>
    static string Onxxx_5912_LBL_Boss(long position, long troop) =>
        LevelOf(troop) is { } level ? $"{Data.GetKoreanName(TroopWindows.Positions, "TPOS_STRING", position)}  Lv {level}" : "";

    static ControlContent Onxxx_5912_BOX_Boss(long position, long troop) =>
        Data.GetCSVIntData(TroopWindows.Positions, "TPOS_GENERAL_CMD", position) is > 0 and var commander
            ? Portrait("CMD_PORTRAIT_FR", commander) : ControlContent.Nothing;

    static string Onxxx_5912_BTN_Attack(PnxButton button, long position, long troop) =>
        GoToWarWindow.DeedForOrders(button, Text(3900855), LevelOf(troop) is { } level ? RaidRules.OrdersAgainst(level) : 0);

    static void Onxxx_5912_GAU_Left(PnxGauge gauge, long position, long troop) =>
        RaidWindow.ShowLeft(gauge, DungeonManager.Instance.GetDunTroopsObject(troop));

    static void Rows_5912_TST_MOS(PnxTextureTable table, long position, long troop) => SoldierGrid.Fill(table, position);

    /// <summary>Shows two rows of skills, or eight with a scroll bar if there are more.</summary>
    static void Rows_5912_TXT_BanSkillList(PnxTextureTable table, long position, long troop)
    {
        const int seen = 2, all = 8;
        // All eight rows must exist before the table is filled, or there would be no cell beyond
        // the second row to test. With 5 columns, the test asks for cell 10, the first of the
        // third row when counting from zero.
        table.RowCount = all;
        BattleHintWindow.Rows_5323_TXT_BanSkillList(table, position);
        table.RowCount = table.GetSortData(seen * table.ColumnCount)?.IsHavingData == true ? all : seen;
        table.ReMakeTable();
    }

    static void ButtonClicked_5912_BTN_Attack(long position, long troop) => CSLocalMapViewController.Instance.RequestAttackInDungeon(troop);

    static void ButtonClicked_5912_BTN_RepeatAttack(long position, long troop)
    {
        // Without the VIP buff the player only gets a message, and no request is sent.
        if (!Player.IsHavingVIPbuf)
            MsgSystem.OnMsg("NSYS_RAID_CON_BATTLE_ERROR");
        else
            CSLocalMapViewController.Instance.RequestAttackInDungeon(troop, isSeries: true);
    }

    /// <summary>Whether a troop belongs to a member of the player's guild, or fights on the player's side.</summary>
    static bool IsFriend(DunTroopsObject troop) =>
        troop.IsPlayer() ? Guilds.CheckIsMyGuidMember(troop.GetAID()) : DungeonManager.Instance.IsSameTeamObject(troop.GetID());

    /// <summary>The level of a raid boss. It is stored in the var that counts victories for other troops.</summary>
    static long? LevelOf(long troop) => DungeonManager.Instance.GetDunTroopsObject(troop)?.GetVarValue(_FIN_TROOPOBJ_KILLTROOPS);
}
