/*
 * Fills the controls that present the two lords of a battle: names, levels, flags and portraits.
 * Nothing is stored here; each handler reads the battle manager anew and looks up the rest in
 * player data or the CSV tables. A right-hand id above 0 means a real lord, and his player data is
 * used. Otherwise name, level and portrait come from the campaign position, the level with
 * exceptions for raid bosses and guild wars.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>Both lords of a battle: at the ends of the bar that shows who is winning, and when they are announced.</summary>
sealed class BattleLords : WindowCode<BattleLords>
{
    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    static long Left => Battle.VarValue(_FIN_BTL_LEFT_AID);

    /// <summary>The lord on the right; nobody in the campaign.</summary>
    static long Right => Battle.VarValue(_FIN_BTL_RIGHT_AID);

    /// <summary>The position of the campaign that is fought for.</summary>
    static long Position => Battle.VarValue(_FIN_BTL_ID);

    static string? NameOfEnemies => CSVDataParser.Instance.GetKoreanName("TroopsPosition", "TPOS_STRING", Position);

    /// <summary>
    /// Read only for the level on a guild war field, which is the highest among these commanders.
    /// One who can't be found counts as 0, and an empty list gives 0 instead of making Max throw.
    /// </summary>
    static IEnumerable<long> Enemies => Battle.Battledata.GetList_BattleObect_Origin(KXTarget.ANOTHER_01);

    /// <summary>
    /// Null when the position has no nation above 0; the level line then leaves this part out.
    /// </summary>
    static string? Front => CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_NAT", Position) is > 0 and var nation
        ? CSVDataParser.Instance.GetKoreanName("Nation", "NAT_NAME", nation) : null;

    static void Onxxx_780_GAU_Aspect(PnxGauge gauge) => CSBattleObjectMgr.Instance.SetASPEGauge(gauge);

    static string Onxxx_780_LBL_Arrow() => $"{CSBattleObjectMgr.MaxASPE}";

    [Serves("5566_LBL_Name")]
    static ControlContent Onxxx_780_LBL_Cmd() => ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(BattleLords.Left));

    /// <summary>
    /// Only in PVP is the left lord's level looked up by his id; in other battles the player's own
    /// level is shown.
    /// </summary>
    static string Onxxx_780_LBL_CmdLv() =>
        BattleLords.LevelText(CSBattleObjectMgr.Instance.IsPVP() ? CSUsersInfo.Instance.GetPlayerLevel(BattleLords.Left) : Player.Level);

    [Serves("5566_PIC_CountryFlag")]
    static ControlContent Onxxx_780_PIC_CmdFlag() => CountryFlag(CountryOf(BattleLords.Left));

    [Serves("5566_LBL_CountryFlag")]
    static string Onxxx_780_LBL_CmdFlag() => BattleLords.Upright(CountryName(CountryOf(BattleLords.Left)));

    [Serves("5567_LBL_Name")]
    static ControlContent Onxxx_780_LBL_Enemy() => BattleLords.Right > 0
        ? ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(BattleLords.Right))
        : BattleLords.NameOfEnemies;

    /// <summary>Whoever is no lord comes from somewhere, too.</summary>
    static string Onxxx_780_LBL_EnemyLv()
    {
        if (BattleLords.Right > 0)
            return BattleLords.LevelText(CSUsersInfo.Instance.GetPlayerLevel(BattleLords.Right));
        string?[] told = [BattleLords.LevelText(BattleLords.LevelOfEnemies), BattleLords.Front];
        // Drops empty parts, and the front if it only repeats the name already shown for the
        // enemies. Level 12 with front "North" gives "Lv 12, North"; level 0 gives "North" alone.
        return string.Join(", ", told.Where(static one => !string.IsNullOrEmpty(one) && one != BattleLords.NameOfEnemies));
    }

    [Serves("5567_PIC_CountryFlag")]
    static ControlContent Onxxx_780_PIC_EnemyFlag() => CountryFlag(BattleLords.RightCountry);

    /// <summary>
    /// Without a lord the caption stays empty, though the flag picture is still filled, from the
    /// shared country.
    /// </summary>
    [Serves("5567_LBL_CountryFlag")]
    static ControlContent Onxxx_780_LBL_EnemyFlag() =>
        BattleLords.Right > 0 ? BattleLords.Upright(CountryName(BattleLords.RightCountry)) : ControlContent.Nothing;

    static ControlContent Onxxx_5566_PIC_Cmd() => Portrait("CMD_PORTRAIT_FR", LeaderOf(BattleLords.Left));

    static ControlContent Onxxx_5567_PIC_Cmd() => Portrait("CMD_PORTRAIT_FR",
        BattleLords.Right > 0 ? LeaderOf(BattleLords.Right) : GoToWarWindow.GeneralAt(BattleLords.Position));

    /// <summary>Some enemies are as strong as whoever meets them, whatever the table says.</summary>
    static long LevelOfEnemies => Battle.RaidBoossLevel is > 0 and var boss ? boss
        : GuildWarTroops.IsOfField(Position) ? Enemies.Select(static one => CSPlayer.Instance.GetCommander(one)?.Level ?? 0).DefaultIfEmpty().Max()
        : CSVDataParser.Instance.GetCSVIntData("TroopsPosition", "TPOS_LV", Position);

    /// <summary>
    /// The check comes first so that player data is asked only for a real lord's id.
    /// </summary>
    static long RightCountry => Right > 0
        ? CSPlayer.Instance.GetPlayerInfo(Right).NormalData.GetVarValue(_FIN_PC_COUNTRY)
        : GlobalVar.CONST_COUNTRY_Share;

    /// <summary>
    /// Empty for level 0 or below, which the enemy's level line relies on to skip it.
    /// </summary>
    static string LevelText(long level) => level > 0 ? $"Lv {level}" : "";

    /// <summary>One letter below the other, as on the flag beside it.</summary>
    static string Upright(string? name) => string.Join('\n', (name ?? "").Where(letter => letter != ' '));
}
