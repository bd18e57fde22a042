using Larkon.Client;
using static Larkon.Client.BattleWinType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;
using static ZPGUIManager.PlayerValues;

namespace ZPGUIManager;

/// <summary>How the two windows with an outcome tell it.</summary>
static class BattleResults
{
    /// <summary>The next fight begins at the earliest after so many seconds.</summary>
    public const double BeforeNext = 6;

    /// <summary>More fall in a battle, but the wounded get up again.</summary>
    const long LostForGood = 3942018;

    const long LaurelsWait = 3942021, SilverWaits = 3942022, PointsOfGuild = 5580940;

    public const long NothingWon = 3942023;

    /// <summary>What can be won, by its caption.</summary>
    static readonly Dictionary<long, string> Pictures = new()
    {
        [3900131] = "fame", [3900132] = "laurels", [3900054] = "silver", [811] = "ladder", [3901011] = "banner", [3900894] = "battle", [3900899] = "burst",
    };

    public static string PVEResultPath => Convert("GUI/CompulsoryGUI/PVPUI/5322_WIN_PVE_Result");

    public static string PVPResultPath => Convert("GUI/PVPUI/5321_WIN_PVP_Result");

    /// <summary>Whether a win of the campaign, which counts against the fights of a day.</summary>
    public static bool IsVictory(BattleWinType win) => win is WinType_WIN_1 or WinType_WIN_2 or WinType_WIN_3;

    public static bool GetWinResultBool(BattleWinType win) => IsVictory(win) || win is WinType_RAID_WIN or WinType_COMPETE_WIN or WinType_Conquer_WIN;

    public static long FightsLeft(long position) => Math.Max(0, Player.GetPlayerData(position, _FIN_TROOPS_POS_TODAY_LEFT));

    public static bool IsRaid(long position) =>
        Data.GetCSVIntData("TroopsPosition", "TPOS_NAT", position) is GlobalVar.CONST_RAID_NATIONID or GlobalVar.CONST_RAID_NATIONID_2;

    /// <summary>The commander who speaks for the other lord.</summary>
    public static long OpponentsLeader()
    {
        var battle = CSBattleObjectMgr.Instance;
        var left = battle.VarValue(_FIN_BTL_LEFT_AID);
        return Math.Max(0, LeaderOf(Player.IsMe(left) ? battle.VarValue(_FIN_BTL_RIGHT_AID) : left));
    }

    /// <summary>The banner, what there is to say, and what it cost.</summary>
    public static void ShowOutcome(PnxWindow window, string id, BattleWinType win, long myLost, long otherLost)
    {
        var isWon = GetWinResultBool(win);
        var (own, enemy) = CSBattleObjectMgr.Instance.IsContest ? (3942005, 3942006) : (LostForGood, 3900130);
        window.GetControl($"{id}_PIC_Banner")?.Image = ImgFactory.LoadImage(isWon ? "Img/battle/won" : "Img/battle/lost");
        window.GetControl($"{id}_PIC_Glow")?.Visible = isWon;
        window.GetControl($"{id}_LBL_ResultData")?.Text = GetWinResultTitleStr(win) ?? "";
        window.GetControl($"{id}_LBL_CorpsEnemySpeech")?.Text = GetWinResultContents(win) ?? "";
        window.GetControl($"{id}_LBL_AllyName")?.Text = Caption(own);
        window.GetControl($"{id}_LBL_LoosAllyMilitary")?.Text = CSUtils.GetString_Currency(myLost);
        window.GetControl($"{id}_LBL_EnemyName")?.Text = Caption(enemy);
        window.GetControl($"{id}_LBL_LoosEnemyMilitary")?.Text = CSUtils.GetString_Currency(otherLost);
        NoticeWindows.Close_164_WIN_EndApp();
        // The next message waits until the player has read this.
        if (MsgSystem.Instance.IsMSGDialogOpend)
            window.Owner.GetAbove<PnxForm>()?.FormDepth = GUIDepth.Top;
        CheckResultAdviceUI(win);
    }

    /// <summary>What a battle of this kind brings. The two first numbers mean something else in each.</summary>
    public static void ShowSpoils(PnxWindow window, BattleWinType win, long fame, long silver, long keepsake, bool isScenario)
    {
        var (first, second) = win switch
        {
            _ when !isScenario => (3900132, 3900054),
            WinType_RAID_LOST or WinType_RAID_WIN => (3900894, 3900899),
            WinType_COMPETE_LOST or WinType_COMPETE_WIN => (811, 0),
            WinType_Conquer_WIN or WinType_Conquer_LOST => (3900132, 3901011),
            _ => (3900131, 3900054),
        };
        ShowSpoil(window, "Fame", first, fame);
        if (win == WinType_COMPETE_WIN && silver > 0)
            window.GetControl("5322_LBL_WinFameNumber")?.Text += $" (+{CSUtils.GetString_Currency(silver)})";
        ShowSpoil(window, "Silver", second, silver);
        if (win is WinType_Conquer_WIN or WinType_Conquer_LOST)
            ShowSpoil(window, "Keepsake", 0, 0);
        else
            ShowSpoil(window, "Keepsake", 3900437, keepsake);
    }

    /// <summary>A number above what it counts. Nothing is no spoil.</summary>
    public static void ShowSpoil(PnxWindow window, string name, long caption, long value)
    {
        window.GetControl($"5322_GRP_{name}")?.Visible = caption > 0 && value > 0;
        if (Pictures.TryGetValue(caption, out var picture))
            window.GetControl($"5322_PIC_{name}")?.Image = ImgFactory.LoadImage("Img/icons/" + picture);
        window.GetControl($"5322_LBL_Win{name}Number")?.Text = CSUtils.GetString_Currency(value);
        window.GetControl($"5322_LBL_Win{name}Name")?.Text = Caption(caption);
    }

    /// <summary>What there is stands side by side, and behind it where the rest waits.</summary>
    /// <param name="words">What there is to say there, if not the usual.</param>
    public static void LineUpSpoils(PnxWindow window, BattleWinType win, bool hasTrophy, string? words = null)
    {
        const float first = 8, step = 116;
        var x = first;
        foreach (var name in new[] { "Fame", "Silver", "Keepsake", "Experience" })
        {
            if (window.GetControl($"5322_GRP_{name}") is not { Visible: true } spoil)
                continue;
            spoil.ForceSetXPosition(MainScreenController.Instance.GetXLength(x));
            x += step;
        }
        if (window.GetControl("5322_LBL_Rest") is not { } rest)
            return;
        rest.Text = words ?? win switch
        {
            WinType_COMPETE_WIN => Text(SilverWaits),
            _ when IsVictory(win) && CSBattleObjectMgr.Instance.GetBattleDetailType() == BattleDetailType.BattleDetailType_ManToMan =>
                StringManager.Instance.MakeString(Text(LaurelsWait), [Limits.LaurelsForDuel]),
            _ => WordsOfGuild(win) ?? (x == first && !hasTrophy ? Text(NothingWon) : ""),
        } ?? "";
        rest.ForceSetXPosition(MainScreenController.Instance.GetXLength(x));
        rest.ForceSetSize(rest.InitRect.Width - MainScreenController.Instance.GetXLength(x - first), rest.Rect.Height);
    }

    /// <summary>What a battle brings that has no picture: it may still matter to a guild.</summary>
    public static string? WordsWithoutSpoils(BattleWinType win) => WordsOfGuild(win) ?? Text(NothingWon);

    static string? WordsOfGuild(BattleWinType win) => Plunder.WordsOfFight(IsVictory(win))
        ?? (IsVictory(win) && DungeonManager.Instance.GetDefaultDungeonType() == DUNGEON_TYPE.DUNGEON_TYPE_GWAR ? Text(PointsOfGuild) : null);

    /// <summary>Whom a lord has attacked, and how much of his points was taken from him.</summary>
    public static string WordsOfFeud(long points, long plunder, long opponent)
    {
        var sum = points > 0 ? $"{Text(3901033)}: {points - plunder}   {Text(3900865)}: {plunder}" : Text(NothingWon);
        return $"{Text(3941053)}: {CSUsersInfo.Instance.GetPlayerName(opponent)}\n{sum}";
    }

    public static void ShowTrophy(PnxWindow window, long item)
    {
        foreach (var name in new[] { "5322_PIC_WinItem", "5322_BOX_WinItemGrade", "5322_PIC_ItemGlow" })
            window.GetControl(name)?.Visible = item > 0;
        if (item <= 0 || window.GetControl("5322_PIC_WinItem") is not { } picture)
            return;
        (picture.VarKeyName, picture.VarKeyValue) = (_FIN_ITEM_ID, item);
        picture.Image = ImgFactory.GetImageFromCSV("Item", "ITEM_ICON", item);
        window.GetControl("5322_BOX_WinItemGrade")?.Image = ImgFactory.LoadImage("Img/" + ItemSymbolicManager.Instance.CellOf(item));
        GainedItems.Instance.OpenGainItem(item, 0, window.GetControl("5322_BOX_WinItemGrade"));
    }

    /// <summary>A raid that repeats itself can be stopped; after any other one may look at it.</summary>
    public static void ShowRaidButtons(PnxWindow window, BattleWinType win, long position)
    {
        if (win == WinType_RAID_WIN)
            Player.IsRepeatRaid = false;
        // A foreman of the mine is left for now, and attacked again where he stands.
        var isRaid = win is WinType_RAID_LOST or WinType_RAID_WIN && IsRaid(position);
        var isSeries = isRaid && Player.IsRepeatRaid;
        if (isSeries)
            window.GetControl("5322_BTN_BattleAgain")?.SetHidableControl(false);
        window.GetControl("5322_BTN_ViewRaidInfo")?.SetHidableControl(isRaid && !isSeries);
        window.GetControl("5322_BTN_ViewRaidInfo")?.Enabled = false;
        window.GetControl("5322_BTN_ViewRaidInfo2")?.SetHidableControl(isSeries);
        window.GetControl("5322_BTN_ViewRaidInfo2")?.Enabled = false;
        window.GetControl("5322_BTN_BattleAgain2")?.SetHidableControl(isSeries);
    }

    public static string? GetWinResultTitleStr(BattleWinType win) => Text(win switch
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

    public static string? GetWinResultContents(BattleWinType win) => Text(win switch
    {
        WinType_LOST_3 => 3900431,
        WinType_LOST_1 => 3900429,
        WinType_WIN_1 => 3900428,
        WinType_WIN_3 => 3900426,
        WinType_RAID_LOST => 4646006,
        _ => GetWinResultBool(win) ? 3900427 : 3900430,
    });

    /// <summary>Whoever has lost gets advice a little later, once he is no beginner any more.</summary>
    static void CheckResultAdviceUI(BattleWinType win)
    {
        if (win is WinType_LOST_3 or WinType_LOST_2 or WinType_LOST_1 or WinType_COMPETE_LOST
            && Player.GetBuildingLV(GlobalVar.MainBuildingID) is >= 6 and <= 59)
            KXTimer.ReserveFunctions(6, "AddAdviceUI");
    }

    /// <summary>The texts are written to stand before a number.</summary>
    static string Caption(long id) => Text(id)?.TrimEnd(' ', ':') ?? "";
}
