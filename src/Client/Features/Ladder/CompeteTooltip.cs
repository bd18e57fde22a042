using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The player's rank and points on the ladder (5336).</summary>
sealed class CompeteTooltip : WindowCode<CompeteTooltip>
{
    static void Over_5325_BOX_Question(PnxBox question) => Gui.AddFixedTooltip(question, GUIPath("GUI/ToolTips/5336_TLT_CompeteInfo"), 0, 0);

    static string Onxxx_5336_LBL_RankConts() => Player.Amount(_FIN_COMPE_MYORDER) is > 0 and var rank ? $"{rank}" : "-";

    static string Onxxx_5336_LBL_ScoreConts() => CSUtils.GetString_Currency(Player.Amount(_FIN_COMPE_RP));

    static string Onxxx_5336_LBL_AccCompeteConts() => CSUtils.GetString_Currency(Player.Amount(_FIN_COMPE_ACCJOIN_COUNT));

    /// <summary>When the rewards of the ladder are paid next. A server that doesn't send this with its rankings may have sent the end of the ladder.</summary>
    static string Onxxx_5336_LBL_CompeteDateConts() => CSRankManager.Instance.GetSettleTime(SettleContentType.COMPETE) is > 0 and var day
        ? CSUtils.Write(day, "M/d HH:mm")
        : GlobalInfo.Instance.GetVarValue(_FIN_GLOVAR_COMPE_ENDTIME) > 0 ? GlobalInfo.Instance.FIN_GLOVAR_COMPE_ENDTIME : "-";
}
