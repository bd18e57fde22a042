using Larkon.Client;
using static Larkon.Shared.BattleWinType;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.BattleResults;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Shows the rewards of a battle in the result window (5322): numbers side by side, an item, and a text.</summary>
static class Spoils
{
    const long LaurelsWait = 3942021, SilverWaits = 3942022;

    /// <summary>The pictures of the rewards, by the text ids of their captions.</summary>
    static readonly Dictionary<long, string> Pictures = new()
    {
        [3900131] = "fame", [3900132] = "laurels", [3900054] = "silver", [811] = "ladder",
        [3901011] = "banner", [3900894] = "battle", [3900899] = "burst",
    };

    /// <summary>Shows the rewards. The first two numbers have a different meaning in each kind of battle.</summary>
    public static void ShowAll(PnxWindow window, BattleWinType win, long fame, long silver, long keepsake, bool isScenario)
    {
        var (first, second) = win switch
        {
            _ when !isScenario => (3900132, 3900054),
            WinType_RAID_LOST or WinType_RAID_WIN => (3900894, 3900899),
            WinType_COMPETE_LOST or WinType_COMPETE_WIN => (811, 0),
            WinType_Conquer_WIN or WinType_Conquer_LOST => (3900132, 3901011),
            _ => (3900131, 3900054),
        };
        Show(window, "Fame", first, fame);
        if (win == WinType_COMPETE_WIN && silver > 0)
            window.GetControl("5322_LBL_WinFameNumber")?.Text += $" (+{CSUtils.GetString_Currency(silver)})";
        Show(window, "Silver", second, silver);
        if (win is WinType_Conquer_WIN or WinType_Conquer_LOST)
            Show(window, "Keepsake", 0, 0);
        else
            Show(window, "Keepsake", 3900437, keepsake);
    }

    /// <summary>Shows a reward and its caption; hidden if the value is 0.</summary>
    public static void Show(PnxWindow window, string name, long caption, long value)
    {
        window.GetControl($"5322_GRP_{name}")?.Visible = caption > 0 && value > 0;
        if (Pictures.TryGetValue(caption, out var picture))
            window.GetControl($"5322_PIC_{name}")?.Image = ImgFactory.LoadImage("Img/icons/" + picture);
        window.GetControl($"5322_LBL_Win{name}Number")?.Text = CSUtils.GetString_Currency(value);
        window.GetControl($"5322_LBL_Win{name}Name")?.Text = Caption(caption);
    }

    /// <summary>Places the visible rewards side by side, and a text after them.</summary>
    /// <param name="words">The text; null for the usual one.</param>
    public static void LineUp(PnxWindow window, BattleWinType win, bool hasTrophy, string? words = null)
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

    /// <summary>The text after an attack in a feud: the other player's name, and the player's points, divided into basic and plundered ones.</summary>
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
}
