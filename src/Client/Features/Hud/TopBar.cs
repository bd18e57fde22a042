using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>The bar along the upper edge: who the player is, how far the castle has come, and what there is in the stores.</summary>
sealed class TopBar : WindowCode<TopBar>
{
    /// <summary>Shortens large amounts to thousands and millions.</summary>
    public static string GetCommaNumberK(long number) => number switch
    {
        < 1_000 => $"{number}",
        < 100_000_000 => $"{number:#,##0,K}",
        _ => $"{number:#,##0,,M}",
    };

    static string Onxxx_5133_LBL_Silver() => CSUtils.GetString_Currency(Math.Max(0, Player.Silver));

    static string Onxxx_5133_LBL_Gold() => CSUtils.GetString_Currency(Math.Max(0, Player.Gold));

    static string Onxxx_5133_LBL_Iron() => Stock(Player.GetPlayerData(0, _FIN_PC_IRON), Player.MaxIron);

    static string Onxxx_5133_LBL_Grain() => Stock(Player.GetPlayerData(0, _FIN_PC_FOOD), Player.MaxFood);

    static string Onxxx_5133_LBL_History() => Stock(Player.GetPlayerData(0, _FIN_PC_TROOPS), Player.MaxCallUpCount);

    static string? Onxxx_5133_LBL_FameName() => Text(3900056);

    /// <summary>The fame on the way to the castle's next level; red when the castle can take no more.</summary>
    static string Onxxx_5133_LBL_Fame()
    {
        var fame = Math.Max(0, Player.GetPlayerData(0, _FIN_PC_FAME));
        var limit = CSVDataParser.Instance.Tables.GetCSVIntData("BldCastle", "BLD_CAST_LIMIT_FAME", Player.Level);
        var next = NextFame(Player.Level);
        return fame < limit ? $"{GetCommaNumberK(fame)}/{GetCommaNumberK(next)}" : $"<color=#e0303dff>{fame}</color>/{next}";
    }

    static void Onxxx_5133_GAU_MainExp(PnxGauge gauge)
    {
        var fame = Player.GetPlayerData(0, _FIN_PC_FAME);
        var next = NextFame(Player.GetBuildingLV(GlobalVar.MainBuildingID));
        UpdateGaugeBar(gauge, Math.Clamp(fame, 0, next), fame == Sentinel.ErrorValue ? 1 : next);
    }

    static string Onxxx_5133_LBL_CountryConts(PnxLabel label)
    {
        var country = Player.MyCountryID is >= GlobalVar.CONST_COUNTRY_YUI and <= GlobalVar.CONST_COUNTRY_O and var own ? own : GlobalVar.CONST_COUNTRY_Share;
        label.Style.Normal.TextColor = CSColors.OfCountry(country);
        return CSVDataParser.Instance.GetKoreanName("Country", "COUNTRY_NAME", country) ?? "";
    }

    static ControlContent Onxxx_5107_PIC_Profile() =>
        ControlContent.Picture(CSVDataParser.Instance.Tables.GetCSVData("Commander",
            GlobalConfig.Instance.IsMobile ? "CMD_PORTRAIT_FR" : "CMD_PORTRAIT_MR", Player.LeaderOriginID));

    /// <summary>Moves a gauge to a value.</summary>
    public static void UpdateGaugeBar(PnxGauge gauge, long now, long most)
    {
        gauge.Min_Value = 0;
        gauge.Max_Value = most;
        gauge.UpdateCurValueWithAni(0, 0.3f, now);
    }

    /// <summary>The player's own name may arrive after the castle has opened.</summary>
    [OnText(PacketCommandID.PCCOMMAND_GC_PLAYERNAME_PAR4, Order = 1)]
    static void NameArrived(Packet packet)
    {
        if (Player.IsMe(packet.Param.par1))
            HudMenu.Instance.UpdateHUD();
    }

    static string Stock(long amount, long room) =>
        amount == Sentinel.ErrorValue ? "0/1" : $"{GetCommaNumberK(amount)}/{GetCommaNumberK(room)}";

    /// <summary>What the castle's next level asks for.</summary>
    static long NextFame(long level) => CSVDataParser.Instance.Tables.GetCSVIntData("BldCastle", "BLD_CAST_REQ_FAME", level + 1);
}
