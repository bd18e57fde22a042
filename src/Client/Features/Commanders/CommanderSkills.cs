using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The skills of the chosen commander: which are open at this level, and which may be used without an order.</summary>
public sealed partial class GUIManager
{
    public void UpdateVisibleRetentionSkill(PnxWindow window, long commander)
    {
        var level = Player.GetPlayerData(commander, _FIN_LV);
        foreach (var skill in SkillRows.All)
        {
            var isOpen = level >= Data.GetCSVIntData("Growth_Commander", "GROW_CMD_REQ_LV", skill.Growth);
            window.GetControlByType<PnxLabel>("5554_LBL_" + skill.Name)?.Style.Normal.TextColor = isOpen ? CSColors.DarkBeigeColor : CSColors.SandyBrownColor;
            window.SetVisibleControl<PnxToggle>("5554_TGL_" + skill.Box, isOpen && Player.GetPlayerData(commander, skill.Own) > 0);
        }
    }

    public void UpdateSkillCheckBox(PnxWindow window, long commander)
    {
        foreach (var skill in SkillRows.All)
            window.GetControlByType<PnxToggle>("5554_TGL_" + skill.Box)?.SetValueWithoutEvent(Player.GetPlayerData(commander, skill.Option) > 0);
    }

    [Serves("5554_TGL_OwnSkillBox_2", "5554_TGL_TroopsSkillBox_1..3")]
    void Changed_5554_TGL_OwnSkillBox_1(PnxToggle box)
    {
        if (GetSelectedCommanderInCommanderListT() is > 0 and var commander)
            CSGameConnector.Instance.RequestEntChangeOption(commander, SkillRows.Of(box).Option, box.Value ? 1 : 0);
    }

    static string? Onxxx_5554_LBL_Duration() => Text(GlobalConfig.Instance.IsMobile ? 3900817 : 3900815);

    static string? Onxxx_5554_LBL_OwnSkill() => Text(GlobalConfig.Instance.IsMobile ? 3900818 : 3900190);

    static string? Onxxx_5554_LBL_TroopsSkill() => Text(GlobalConfig.Instance.IsMobile ? 3900819 : 3900816);
}

/// <param name="Growth">The row of "Growth_Commander" that tells from which level on the skill can be used.</param>
/// <param name="Own">Where the commander's own one stands.</param>
/// <param name="Option">The var that allows it without an order.</param>
file sealed record SkillRow(string Name, string Box, long Growth, long Own, long Option);

file static class SkillRows
{
    public static readonly SkillRow[] All =
    [
        new("OwnSkillName_1", "OwnSkillBox_1", 101, _FIN_TASK_CMD1, _FIN_TASK_ENT_CMD1),
        new("OwnSkillName_2", "OwnSkillBox_2", 102, _FIN_TASK_CMD2, _FIN_TASK_ENT_CMD2),
        new("TroopsSkillName_1", "TroopsSkillBox_1", 103, _FIN_TASK_BS, _FIN_TASK_ENT_BS),
        new("TroopsSkillName_2", "TroopsSkillBox_2", 104, _FIN_TASK_MOS1, _FIN_TASK_ENT_MOS1),
        new("TroopsSkillName_3", "TroopsSkillBox_3", 105, _FIN_TASK_MOS2, _FIN_TASK_ENT_MOS2),
    ];

    public static SkillRow Of(PnxToggle box) => Array.Find(All, skill => box.Name.EndsWith(skill.Box, StringComparison.Ordinal))!;
}
