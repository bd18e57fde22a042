/*
 * Supplies the texts and gauges of the castle's stores and of the calendar in the profile window.
 * The three gauge handlers each pass a variable and its maximum to ShowStore, which chooses the
 * numbers that TopBar draws.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>How full the castle's stores are, and which time of which year it is.</summary>
sealed class CastleStores : WindowCode<CastleStores>
{
    const long LastLevelOfBeginners = 10;

    /// <summary>
    /// A negative amount is shown as 0.
    /// </summary>
    static string Onxxx_5133_LBL_Check() => CSUtils.GetString_Currency(Math.Max(0, Player.GetPlayerData(0, _FIN_PC_SILVERCHECK)));

    static void Onxxx_5133_GAU_Iron(PnxGauge gauge) => ShowStore(gauge, _FIN_PC_IRON, Player.MaxIron);

    static void Onxxx_5133_GAU_Grain(PnxGauge gauge) => ShowStore(gauge, _FIN_PC_FOOD, Player.MaxFood);

    static void Onxxx_5133_GAU_History(PnxGauge gauge) => ShowStore(gauge, _FIN_PC_TROOPS, Player.MaxCallUpCount);

    static string Onxxx_5107_LBL_Year() => GlobalInfo.Instance.GetCount(_FIN_YEAR) + Text(3900059);

    /// <summary>
    /// A change of this global record refreshes the whole profile window, not a single label.
    /// </summary>
    [OnRecordChanged(_FIN_GLOBAL_START)]
    static void Update_5107_WIN_Profile() => UpdateContents(Convert(WindowPaths.HudFolder + "5107_WIN_Profile"));

    static string? Onxxx_5107_LBL_Season() => Data.GetKoreanName("Sun", "SUN_NAME", GlobalInfo.Instance.GetCount(_FIN_SUN));

    /// <summary>For beginners the bar is nearly empty, whatever they have.</summary>
    static void ShowStore(PnxGauge gauge, long var, long room)
    {
        // The order matters: a missing value gives 0 of 1 even for beginners. Up to and including
        // level 10 the bar shows 1 of 100, from level 11 the real amount against its room.
        var (now, most) = Player.GetPlayerData(0, var) switch
        {
            Sentinel.ErrorValue => (0, 1),
            _ when Player.Level <= LastLevelOfBeginners => (1, 100),
            var amount => (amount, room),
        };
        TopBar.UpdateGaugeBar(gauge, now, most);
    }
}
