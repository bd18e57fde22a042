/*
 * Fills the two windows that describe a selected troop in a dungeon. The enemy window is keyed by
 * the troop alone, the friend window by the account and the troop. Their content methods look the
 * troop up in DungeonManager each time, and the enemy's details come from the table row that
 * PositionOf finds. Events refresh the enemy window, which also renews its attack button. Other
 * windows share PositionOf and FillCommanders.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;

namespace ZPGUIManager;

/// <summary>The windows about the selected troop: an enemy, with the button for attacking him, or a player on the same side.</summary>
sealed class TroopWindows : WindowCode<TroopWindows>
{
    public const string Positions = "TroopsPosition";

    const long Attack = 5538001;

    public static string EnemyPath => HudPath("5538_WIN_DunEnemyInfo");

    static string FriendPath => HudPath("5537_WIN_DunCmdInfo");

    public static void Open5538_WIN_DunEnemyInfo(long to_id) => AddGUIObject(EnemyPath, _FIN_TROOPOBJ_ID, to_id);

    /// <summary>
    /// The account comes from the troop, so nothing opens if the troop isn't found. The account is
    /// the first key of this window, which is why its content methods take both numbers even where
    /// they use only the account.
    /// </summary>
    public static void Open_5537_WIN_DunCmdInfo(long to_id)
    {
        if (DungeonManager.Instance.GetDunTroopsObject(to_id) is { } troop)
            AddGUIObject(FriendPath, troop.GetAID(), to_id);
    }

    public static void DeleteNormalDunInfoUI()
    {
        DeleteGUIObject(FriendPath);
        DeleteGUIObject(EnemyPath);
    }

    [On<TroopChanged>]
    static void ShowEnemy() => Refresh(EnemyPath);

    /// <summary>Updates the window about a troop that has begun or ended a fight.</summary>
    [On<TroopTurned>]
    public static void ChosenTroopChanged()
    {
        // A fight changes whether a troop can be attacked. The attack button is set only when
        // contents are filled, so each window that may show the troop is refreshed.
        foreach (var path in (string[])[EnemyPath, GuildWarTroops.TroopPath, YardTroops.SomebodyPath])
            Refresh(path);
    }

    [Serves("5162_BTN_Attack", "5905_BTN_Attack")]
    static string? Onxxx_5538_BTN_Attack(PnxButton button, long troop)
    {
        // Filling the caption also decides whether the button can be clicked, so the two are
        // always renewed together.
        button.Enabled = DungeonManager.Instance.CanBeAttacked(troop);
        return Text(Attack);
    }

    /// <summary>Closes the window by deselecting the troop.</summary>
    [Serves("5538_BTN_End")]
    static void ButtonClicked_5537_BTN_End() => CSLocalMapViewController.Instance.FreeSelectObject();

    static ControlContent Onxxx_5538_PIC_Enemy(long troop) =>
        CommanderPictures.Portrait("CMD_PORTRAIT_FR", Data.GetCSVIntData(Positions, "TPOS_GENERAL_CMD", PositionOf(troop)));

    static string? Onxxx_5538_LBL_Name(long troop) => Data.GetKoreanName(Positions, "TPOS_STRING", PositionOf(troop));

    static string Onxxx_5538_LBL_LevelConts(long troop) => $"Lv {Data.GetCSVIntData(Positions, "TPOS_LV", PositionOf(troop))}";

    static void Onxxx_5538_GAU_Force(PnxGauge gauge, long troop)
    {
        // A troop that is gone, or whose value is below 0, is shown with 0.
        var left = Math.Max(0, DungeonManager.Instance.GetDunTroopsObject(troop)?.GetVarValue(_FIN_TROOPOBJ_HP) ?? 0);
        ShowLeft(gauge, left, 100);
        // The label gets its number here, from the same value as the gauge, so that the two can't
        // differ.
        gauge.ParentWindow?.GetControl("5538_LBL_ForceConts")?.Text = $"{left}";
    }

    static ControlContent Onxxx_5538_PIC_CityFlag(PnxControl picture) => PlayerValues.CountryFlag(GlobalVar.CONST_COUNTRY_Share, picture);

    /// <summary>
    /// NAT_STRING decides whether there is a text at all: without it the result is null, even if
    /// NAT_NAME is filled. If both exist, NAT_NAME is shown.
    /// </summary>
    static string? Onxxx_5538_LBL_CityFlag() =>
        Data.GetKoreanName("Nation", "NAT_STRING", NationOf(DungeonManager.Instance.GetDefaultDungeonOID())) is { } text
            ? Data.GetKoreanName("Nation", "NAT_NAME", NationOf(DungeonManager.Instance.GetDefaultDungeonOID())) ?? text : null;

    static void Rows_5538_TST_MOS(PnxTextureTable table, long troop) => SoldierGrid.Fill(table, PositionOf(troop));

    /// <summary>
    /// The second table takes the six places from 10 to 15 of the same position.
    /// </summary>
    static void Rows_5538_TST_SubMos(PnxTextureTable table, long troop) => SoldierGrid.Fill(table, PositionOf(troop), first: 10, count: 6);

    static void ButtonClicked_5538_BTN_Attack(long troop) => CSLocalMapViewController.Instance.RequestAttackInDungeon(troop);

    static ControlContent Onxxx_5537_PIC_Cmd(long account, long troop) => PlayerValues.Onxxx_PlayerAID_PIC_LeaderCmdImgFR(account);

    static ControlContent Onxxx_5537_LBL_Name(long account, long troop) => PlayerValues.Onxxx_PlayerAID_LBL_Name(account);

    static string Onxxx_5537_LBL_LevelConts(long account, long troop) => PlayerValues.Onxxx_PlayerAID_LBL_Level(account);

    static ControlContent Onxxx_5537_PIC_CityFlag(PnxControl picture, long account, long troop) =>
        PlayerValues.Onxxx_PlayerAID_PIC_CountryFlagImg(picture, account);

    static string? Onxxx_5537_LBL_CityFlag(long account, long troop) => PlayerValues.Onxxx_PlayerAID_LBL_CountryName(account);

    static string Onxxx_5537_LBL_AttackPower(long account, long troop) => PlayerValues.Onxxx_PlayerAID_LBL_AttackPower_Str(account);

    static void Rows_5537_TXT_CMD(PnxTextureTable table, long account, long troop) =>
        FillCommanders(table, Player.GetPlayerInfo(account).GetFormationCMDs(FormationType.OFFENSE));

    static void Rows_5537_TXT_CMD_Support(PnxTextureTable table, long account, long troop) =>
        FillCommanders(table, Player.GetPlayerInfo(account).GetFormationCMD_Support(FormationType.OFFENSE));

    /// <summary>
    /// Gives 0 for a troop that no longer exists. Callers pass this on to their table lookups
    /// without a check of their own.
    /// </summary>
    public static long PositionOf(long troop) => DungeonManager.Instance.GetDunTroopsObject(troop)?.GetVarValue(_FIN_TROOPOBJ_TPOSID) ?? 0;

    static long NationOf(long dungeon) => Cell("DG_NAT_ID", dungeon);

    /// <summary>
    /// Keeps each commander at his place in the formation, because the places are numbered before
    /// the empty ones are dropped: 7, 0, 9 puts 7 at place 0 and 9 at place 2.
    /// </summary>
    public static void FillCommanders(PnxTextureTable table, List<long> commanders)
    {
        table.InitDataWithoutDelete();
        foreach (var (place, commander) in commanders.Index().Where(one => one.Item > 0))
            table.AddData(place, null, commander);
        // The table is rebuilt once, after all entries have been added.
        table.ReMakeTable();
    }
}
