using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>
/// The bar at the top (5133): the progress of the castle and the player's stores. The buttons are handled by the classes of what they open, such as
/// <see cref="MapButtons"/>, and enabled by <see cref="HudLevels"/>.
/// </summary>
sealed class TopBar : WindowCode<TopBar>
{
    const long LastLevelOfBeginners = 10;

    public static string Path => GUIPath(WindowPaths.HudFolder + "5133_WIN_MainDeco_Top");

    /// <summary>Shortens large amounts to thousands and millions.</summary>
    public static string GetCommaNumberK(long number) => number switch
    {
        < 1_000 => $"{number}",
        < 100_000_000 => $"{number:#,##0,K}",
        _ => $"{number:#,##0,,M}",
    };

    static string Onxxx_5133_LBL_CountryConts(PnxLabel label)
    {
        label.Style.Normal.TextColor = CSColors.OfCountry(PlayerValues.CountryRow(Player.MyCountryID));
        return PlayerValues.CountryName(Player.MyCountryID) ?? "";
    }

    /// <summary>The player's fame, and how much the next castle level requires. Red if the castle has no room for more.</summary>
    static string Onxxx_5133_LBL_Fame()
    {
        var fame = Player.Amount(_FIN_PC_FAME);
        var limit = Data.GetCSVIntData("BldCastle", "BLD_CAST_LIMIT_FAME", Player.Level);
        var next = NextFame(Player.Level);
        return fame < limit ? $"{GetCommaNumberK(fame)}/{GetCommaNumberK(next)}" : $"<color=#e0303dff>{fame}</color>/{next}";
    }

    static void Onxxx_5133_GAU_MainExp(PnxGauge gauge)
    {
        var next = NextFame(Player.Level);
        WindowLook.UpdateGaugeBar(gauge, Math.Min(Player.Amount(_FIN_PC_FAME), next), next);
    }

    static string Onxxx_5133_LBL_Silver() => CSUtils.GetString_Currency(Math.Max(0, Player.Silver));

    static string Onxxx_5133_LBL_Gold() => CSUtils.GetString_Currency(Math.Max(0, Player.Gold));

    static string Onxxx_5133_LBL_Check() => CSUtils.GetString_Currency(Player.Amount(_FIN_PC_SILVERCHECK));

    static string Onxxx_5133_LBL_Iron() => Stock(_FIN_PC_IRON, Player.MaxIron);

    static string Onxxx_5133_LBL_Grain() => Stock(_FIN_PC_FOOD, Player.MaxFood);

    static string Onxxx_5133_LBL_History() => Stock(_FIN_PC_TROOPS, Player.MaxCallUpCount);

    static void Onxxx_5133_GAU_Iron(PnxGauge gauge) => ShowStore(gauge, _FIN_PC_IRON, Player.MaxIron);

    static void Onxxx_5133_GAU_Grain(PnxGauge gauge) => ShowStore(gauge, _FIN_PC_FOOD, Player.MaxFood);

    static void Onxxx_5133_GAU_History(PnxGauge gauge) => ShowStore(gauge, _FIN_PC_TROOPS, Player.MaxCallUpCount);

    static string Stock(long var, long room) =>
        Player.GetPlayerData(0, var) is var amount && amount == Sentinel.ErrorValue ? "0/1" : $"{GetCommaNumberK(amount)}/{GetCommaNumberK(room)}";

    /// <summary>Shows how full a store is. For beginners the bar is always nearly empty.</summary>
    static void ShowStore(PnxGauge gauge, long var, long room)
    {
        var (now, most) = Player.GetPlayerData(0, var) switch
        {
            Sentinel.ErrorValue => (0, 1),
            _ when Player.Level <= LastLevelOfBeginners => (1, 100),
            var amount => (amount, room),
        };
        WindowLook.UpdateGaugeBar(gauge, now, most);
    }

    /// <summary>The fame that the next castle level requires.</summary>
    static long NextFame(long level) => Data.GetCSVIntData("BldCastle", "BLD_CAST_REQ_FAME", level + 1);
}
