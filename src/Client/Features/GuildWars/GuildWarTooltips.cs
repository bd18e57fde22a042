using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The tooltips about the course of the guild war (5585) and its rewards (5586).</summary>
sealed class GuildWarTooltips : WindowCode<GuildWarTooltips>
{
    [Serves("5580_BOX_RewardHelpQ")]
    static void Over_5161_BOX_GWarHelpQ(PnxBox box) => Gui.AddTooltip(box, GUIPath("GUI/GUI_Kor/ToolTips/5585_TLT_GWarManual"), 0, 0);

    static string? Onxxx_5585_LBL_End() =>
        StringManager.Instance.MakeStringWithStrParam(Text(5585905), [CSUtils.GetString_Currency(GuildWarRules.PointsToWin)]);

    static void Over_5580_BOX_RewardGuildQ(PnxBox box) =>
        HouseTooltips.ShowOneChart(
            Gui.AddTooltip(box, GUIPath("GUI/GUI_Kor/ToolTips/5586_TLT_GWarReward"), 0, 0), "5586_BOX_GWarReward_01", "5586_BOX_GWarReward_02");

    /// <summary>The reward for a rank, which is the last digit of the label's name.</summary>
    [Serves("5586_LBL_Taxes2..4")]
    static string Onxxx_5586_LBL_Taxes1(PnxLabel label) => $"{GuildWarRules.RoundsOfTaxes(league: 2, label.Name[^1] - '0')}";
}
