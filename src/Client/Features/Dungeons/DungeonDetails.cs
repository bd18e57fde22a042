using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.DungeonWindows;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>Describes expeditions and trials: the enemy, the number of players, the time, and the rewards.</summary>
sealed class DungeonDetails : WindowCode<DungeonDetails>
{
    const long ListBeginsEachWeek = 5383903, ListBeginsAnew = 5383904;

    /// <summary>The text ids of what the enemies say, in the order of the dungeons.</summary>
    static readonly long[] Speeches = [3900522, 3900523, 3900524, 3900525, 3900526, 3900544, 3900621, 3900872, 3901001];

    /// <summary>The dungeons of a kind that are open to the player.</summary>
    public static List<long> GetDungeonList(DUNGEON_TYPE mode) =>
        [.. Data.Tables.Rows("Dungeon").Where(row => row.Number("DG_MODE") == (long)mode && CheckDunTroop(row.ID)).Select(row => row.ID).Order()];

    /// <summary>
    /// The id of the easiest open dungeon whose level the player hasn't passed, or else the hardest open one; 0 if none is open. Players in their first lessons
    /// get one that they can win: the hardest whose level is not above theirs.
    /// </summary>
    public static long FittingDungeon(DUNGEON_TYPE mode)
    {
        var open = GetDungeonList(mode);
        if ((TrialLesson.IsToTry || LessonPointers.IsLed)
            && open.FindLast(dungeon => Cell("DG_CMD_REQLV", dungeon) <= Player.Level) is > 0 and var winnable)
            return winnable;
        return open.Find(dungeon => Cell("DG_CMD_REQLV", dungeon) >= Player.Level) is > 0 and var fitting ? fitting : open.LastOrDefault();
    }

    /// <summary>Whether the player can enter any dungeon of this kind. Otherwise no cards are sold.</summary>
    public static bool IsAnyOpen(DUNGEON_TYPE mode) => GetDungeonList(mode).Count > 0;

    /// <summary>Whether the player has lost too often against an enemy in this dungeon.</summary>
    public static bool IsHopeless(long dungeon) => Data.Tables.Rows("TroopsPosition")
        .Any(position => position.Number("TPOS_NAT") == Cell("DG_NAT_ID", dungeon) && Defeats.IsHopeless(position.ID));

    /// <summary>Whether the player has won the position that opens the dungeon.</summary>
    public static bool CheckDunTroop(long dungeon)
    {
        var gate = Cell("DG_REQ_TPOS_ID", dungeon);
        return Player.GetPlayerInfo(0).GetTroopsPos(Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", gate), gate)?.GetVarValue(_FIN_TROOPS_POS_WIN) == 1;
    }

    [Serves("5523_PIC_Cmd")]
    static ControlContent Onxxx_5525_PIC_Cmd(long dungeon) => CommanderPictures.Portrait("CMD_PORTRAIT_FR", GeneralOf(dungeon));

    [Serves("5523_PIC_CountryFlag")]
    static ControlContent Onxxx_5525_PIC_CountryFlag(PnxControl picture, long dungeon) =>
        CountryFlag(Data.GetCSVIntData("Commander2", "CMD_NATION", GeneralOf(dungeon)), picture);

    [Serves("5523_LBL_CountryFlag")]
    static string? Onxxx_5525_LBL_CountryFlag(long dungeon) => CountryName(Data.GetCSVIntData("Commander2", "CMD_NATION", GeneralOf(dungeon)));

    [Serves("5523_LBL_CorpsSpeechConts")]
    static string? Onxxx_5525_LBL_CorpsSpeechConts(long dungeon) =>
        dungeon < 1 ? "" : Text(Speeches.ElementAtOrDefault((int)(dungeon % 100) - 1) is > 0 and var speech ? speech : 3900544);

    [Serves("5523_LBL_MaxPersonsConts")]
    static string Onxxx_5525_LBL_MaxPersonsConts(long dungeon) => dungeon < 1 ? "" : $"{Cell("DG_MAX_USER", dungeon)}";

    [Serves("5523_LBL_LimitTimeConts")]
    static string Onxxx_5525_LBL_LimitTimeConts(long dungeon) => dungeon < 1 ? "" : $"{Cell("DG_REQ_TIME", dungeon)}";

    [Serves("5523_LBL_ReturnItemValue")]
    static string Onxxx_5525_LBL_ReturnItemValue(long dungeon)
    {
        if (dungeon < 1)
            return "";
        var kind = ItemSymbolicManager.Instance.GetDungeonDropItemStr(dungeon, out var item);
        return $"{CSItemBasicInfo.Instance.GetStrItemColorToHex(item)}[{Data.GetKoreanName("Item", "ITEM_STRGRADE", item)}]{{C DAC2A4FF}} {kind}";
    }

    /// <summary>Lists which victory opens which expedition.</summary>
    [Serves("5524_BOX_DungeonOpenConTooltip")]
    static string Tip_5523_BOX_DungeonOpenConTooltip() => string.Join('\n', Data.Tables.Rows("Dungeon")
        .Where(row => row.Number("DG_MODE") == (long)DUNGEON_TYPE.DUNGEON_TYPE_NORMAL)
        .Select(row => $"{Data.GetKoreanName("Dungeon", "DG_NAME", row.ID)}: {Data.GetKoreanName("TroopsPosition", "TPOS_STRING", row.Number("DG_REQ_TPOS_ID"))}")
        .Prepend(Text(5523952)));

    /// <summary>Explains how the best times of the week are ranked.</summary>
    static void Over_5523_BOX_RankComQ(PnxBox question) => Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/5383_TLT_PrivateDunInfo"), 0, 0);

    static string? Onxxx_5383_LBL_Desc_02() =>
        CSRankManager.Instance.NextSettlement(SettleContentType.PDUN) is { } end
            ? StringManager.Instance.MakeStringWithStrParam(Text(ListBeginsAnew), [end]) : Text(ListBeginsEachWeek);

    [Serves("5525_BOX_CompensationQ")]
    static void Over_5523_BOX_CompensationQ(PnxControl sign, long dungeon) => RewardTooltip.Open_5341_TLT_DunCompensationInfo(sign, dungeon);

    static long GeneralOf(long dungeon) => Data.GetCSVIntData("TroopsPosition", "TPOS_GENERAL_CMD", Cell("DG_REQ_TPOS_ID", dungeon));
}
