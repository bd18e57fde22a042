using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>Names, flags and portraits of both players: beside the bar that shows who is winning, and in the announcement at the beginning.</summary>
sealed class BattleLords : WindowCode<BattleLords>
{
    /// <summary>The icon that shows that the computer plays for the player on the right.</summary>
    const string Computer = "5171_WIN_RightBattleAI";

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    static long Left => Battle.VarValue(_FIN_BTL_LEFT_AID);

    /// <summary>The account id of the player on the right; not positive in the campaign.</summary>
    static long Right => Battle.VarValue(_FIN_BTL_RIGHT_AID);

    /// <summary>The id of the position that is attacked in the campaign.</summary>
    static long Position => Battle.VarValue(_FIN_BTL_ID);

    static string? NameOfEnemies => Data.GetKoreanName("TroopsPosition", "TPOS_STRING", Position);

    static IEnumerable<long> Enemies => Battle.Battledata.GetList_BattleObect_Origin(KXTarget.ANOTHER_01);

    static string? Front => Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", Position) is > 0 and var nation
        ? Data.GetKoreanName("Nation", "NAT_NAME", nation) : null;

    static void Onxxx_780_GAU_Aspect(PnxGauge gauge) => CSBattleObjectMgr.Instance.SetASPEGauge(gauge);

    static string Onxxx_780_LBL_Arrow() => $"{CSBattleObjectMgr.MaxASPE}";

    [Serves("5566_LBL_Name")]
    static ControlContent Onxxx_780_LBL_Cmd() => ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(Left));

    static string Onxxx_780_LBL_CmdLv() =>
        LevelText(CSBattleObjectMgr.Instance.IsPVP() ? CSUsersInfo.Instance.GetPlayerLevel(Left) : Player.Level);

    [Serves("5566_PIC_CountryFlag")]
    static ControlContent Onxxx_780_PIC_CmdFlag() => CountryFlag(CountryOf(Left));

    [Serves("5566_LBL_CountryFlag")]
    static string Onxxx_780_LBL_CmdFlag() => Upright(CountryName(CountryOf(Left)));

    [Serves("5567_LBL_Name")]
    static ControlContent Onxxx_780_LBL_Enemy() => Right > 0
        ? ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(Right))
        : NameOfEnemies;

    /// <summary>The level of the other player. In the campaign, the level of the enemies and the name of their front.</summary>
    static string Onxxx_780_LBL_EnemyLv()
    {
        if (Right > 0)
            return LevelText(CSUsersInfo.Instance.GetPlayerLevel(Right));
        string?[] parts = [LevelText(LevelOfEnemies), Front];
        return string.Join(", ", parts.Where(static one => !string.IsNullOrEmpty(one) && one != NameOfEnemies));
    }

    [Serves("5567_PIC_CountryFlag")]
    static ControlContent Onxxx_780_PIC_EnemyFlag() => CountryFlag(RightCountry);

    [Serves("5567_LBL_CountryFlag")]
    static ControlContent Onxxx_780_LBL_EnemyFlag() =>
        Right > 0 ? Upright(CountryName(RightCountry)) : ControlContent.Nothing;

    static ControlContent Onxxx_5566_PIC_Cmd() => Portrait("CMD_PORTRAIT_FR", LeaderOf(Left));

    static ControlContent Onxxx_5567_PIC_Cmd() => Portrait("CMD_PORTRAIT_FR",
        Right > 0 ? LeaderOf(Right) : GoToWarWindow.GeneralAt(Position));

    /// <summary>Shows that the computer plays for the other player, which can happen in a country war.</summary>
    [OnRaised("CHATLOG_CWar_AIMatching")]
    static void Add_5171_WIN_RightBattleAI()
    {
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            AddGUIObject(BattleScreen.PathOf(Computer));
    }

    public static void Delete_5171_BOX_RightBattleAI() => DeleteGUIObject(BattleScreen.PathOf(Computer));

    static ControlContent Onxxx_5171_BOX_RightBattleAI() => ControlContent.Picture("CompulsoryImg/AE/AI_ICON");

    /// <summary>The level of enemies that belong to no player. For raid bosses and troops of the guild war it isn't in the table.</summary>
    static long LevelOfEnemies => Battle.RaidBoossLevel is > 0 and var boss ? boss
        : GuildWarTroops.IsOfField(Position) ? Enemies.Select(static one => Player.GetCommander(one)?.Level ?? 0).DefaultIfEmpty().Max()
        : Data.GetCSVIntData("TroopsPosition", "TPOS_LV", Position);

    static long RightCountry => Right > 0
        ? Player.GetPlayerInfo(Right).NormalData.GetVarValue(_FIN_PC_COUNTRY)
        : GlobalVar.CONST_COUNTRY_Share;

    static string LevelText(long level) => level > 0 ? $"Lv {level}" : "";

    /// <summary>Writes the letters of a name one below the other, to fit on the flag.</summary>
    static string Upright(string? name) => string.Join('\n', (name ?? "").Where(letter => letter != ' '));
}
