using Larkon.Client;
using static Larkon.Shared.BattleWinType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>What both result windows have in common: the outcome, the losses and some texts.</summary>
static class BattleResults
{
    /// <summary>The caption of the player's losses. The wounded are not counted, because they recover.</summary>
    const long LostForGood = 3942018;

    const long PointsOfGuild = 5580940;

    public const long NothingWon = 3942023;

    /// <summary>Whether an ordinary battle was won. Raids, the ladder and feuds have outcomes of their own.</summary>
    public static bool IsVictory(BattleWinType win) => win is WinType_WIN_1 or WinType_WIN_2 or WinType_WIN_3;

    public static bool GetWinResultBool(BattleWinType win) => IsVictory(win) || win is WinType_RAID_WIN or WinType_COMPETE_WIN or WinType_Conquer_WIN;

    /// <summary>The id of the leader among the other player's commanders; 0 if there is none.</summary>
    public static long OpponentsLeader()
    {
        var battle = CSBattleObjectMgr.Instance;
        var left = battle.VarValue(_FIN_BTL_LEFT_AID);
        return Math.Max(0, LeaderOf(Player.IsMe(left) ? battle.VarValue(_FIN_BTL_RIGHT_AID) : left));
    }

    /// <summary>Shows the outcome, the enemy's words and the losses. They are copied, because the window outlasts the battle's data.</summary>
    /// <param name="speaker">The id of the commander who speaks for the enemy.</param>
    public static void ShowOutcome(
        PnxWindow window, string id, BattleWinType win, long myLost, long otherLost, long speaker, string? speech, BattleDetailType kind)
    {
        var isWon = GetWinResultBool(win);
        window.GetControl($"{id}_PIC_Banner")?.Image = ImgFactory.LoadImage(isWon ? "Img/battle/won" : "Img/battle/lost");
        window.GetControl($"{id}_PIC_Glow")?.Visible = isWon;
        window.GetControl($"{id}_LBL_ResultData")?.Text = GetWinResultTitleStr(win) ?? "";
        if (window.GetControl($"{id}_PIC_CorpsEnemyGeneral") is { } portrait)
            Show(portrait, CommanderPictures.Portrait("CMD_PORTRAIT_FR", speaker));
        window.GetControl($"{id}_LBL_CorpsEnemySpeech")?.Text = speech ?? "";
        window.GetControl($"{id}_LBL_AllyName")?.Text = Caption(CSBattleObjectMgr.IsContest(kind) ? 3942005 : LostForGood);
        window.GetControl($"{id}_LBL_LoosAllyMilitary")?.Text = CSUtils.GetString_Currency(myLost);
        window.GetControl($"{id}_LBL_EnemyName")?.Text = Caption(3900130);
        window.GetControl($"{id}_LBL_LoosEnemyMilitary")?.Text = CSUtils.GetString_Currency(otherLost);
        BattleViewForDesign.Instance.TakeDownVictory();
        NoticeWindows.Close_164_WIN_EndApp();
        // Without this, a message that is already open would cover the result.
        if (MsgSystem.Instance.IsMSGDialogOpend)
            window.Owner.GetAbove<PnxForm>()?.FormDepth = GUIDepth.Top;
        CheckResultAdviceUI(win);
    }

    /// <summary>The text for a battle without rewards: what the player's guild has gained, or that there is nothing.</summary>
    public static string? WordsWithoutSpoils(BattleWinType win) => WordsOfGuild(win) ?? Text(NothingWon);

    public static string? WordsOfGuild(BattleWinType win) => Plunder.WordsOfFight(IsVictory(win))
        ?? (IsVictory(win) && DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GWAR ? Text(PointsOfGuild) : null);

    public static string WonAndLost(long won, long lost) => $"{Text(3900126)?.Trim()} {won} · {Text(3900127)?.Trim()} {lost}";

    static string? GetWinResultTitleStr(BattleWinType win) => Text(win switch
    {
        WinType_LOST_3 => 3900425,
        WinType_LOST_2 => 3900424,
        WinType_LOST_1 => 3900423,
        WinType_WIN_1 => 3900422,
        WinType_WIN_2 => 3900421,
        WinType_WIN_3 => 3900420,
        WinType_RAID_LOST => 4646005,
        _ => GetWinResultBool(win) ? 3900126 : 3900127,
    })?.Trim();

    /// <summary>The enemy's words about the outcome. If the player has lost because the rounds are over, they say so.</summary>
    public static string? SpeechAfter(BattleWinType win) => Text(win switch
    {
        WinType_RAID_LOST => 4646006,
        _ when !GetWinResultBool(win) && IsTimeUp => 5322952,
        WinType_LOST_3 => 3900431,
        WinType_LOST_1 => 3900429,
        WinType_WIN_1 => 3900428,
        WinType_WIN_3 => 3900426,
        _ => GetWinResultBool(win) ? 3900427 : 3900430,
    });

    /// <summary>Whether no round is left and both sides still stand. Some servers may send 0 rounds although they don't count them.</summary>
    static bool IsTimeUp => CSBattleObjectMgr.Instance is { IsDecided: false } battle && battle.VarValue(_FIN_BTL_CUR_LEN) == 0;

    /// <summary>Shows advice some seconds after a defeat, except to beginners and experienced players.</summary>
    static void CheckResultAdviceUI(BattleWinType win)
    {
        if (win is WinType_LOST_3 or WinType_LOST_2 or WinType_LOST_1 or WinType_COMPETE_LOST
            && Player.Level is >= 6 and <= 59)
            KXTimer.ReserveFunctions(6, "AddAdviceUI");
    }

    /// <summary>Removes the colon from a text that is written to stand before a number.</summary>
    public static string Caption(long id) => Text(id)?.TrimEnd(' ', ':') ?? "";
}
