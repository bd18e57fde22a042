/*
 * Shows the five skills of a commander in the window of commanders and sends the player's ticks to
 * the server. The table Skills ties each label and box to its skill slot, and drawing, ticking and
 * the handler for changed boxes all go through it. The two Update methods only write to the window
 * that the caller passes in, while the handler takes the commander from the list's selection.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The skills of the selected commander: which are unlocked at his level, and which he may choose by himself in a battle.</summary>
sealed class CommanderSkills : WindowCode<CommanderSkills>
{
    /// <summary>
    /// Name and Box are endings of control names. No Box may be the ending of another, because the
    /// handler finds the skill by the ending alone.
    /// </summary>
    static readonly (string Name, string Box, SkillSlot Slot)[] Skills =
    [
        ("OwnSkillName_1", "OwnSkillBox_1", SlotOf(_FIN_TASK_CMD1)), ("OwnSkillName_2", "OwnSkillBox_2", SlotOf(_FIN_TASK_CMD2)),
        ("TroopsSkillName_1", "TroopsSkillBox_1", SlotOf(_FIN_TASK_BS)), ("TroopsSkillName_2", "TroopsSkillBox_2", SlotOf(_FIN_TASK_MOS1)),
        ("TroopsSkillName_3", "TroopsSkillBox_3", SlotOf(_FIN_TASK_MOS2)),
    ];

    public static void UpdateVisibleRetentionSkill(PnxWindow window, long commander)
    {
        var level = Player.GetPlayerData(commander, _FIN_LV);
        foreach (var skill in Skills)
        {
            var isOpen = skill.Slot.IsOpenAt(Data.Tables, level);
            if (window.GetControlByType<PnxLabel>("5554_LBL_" + skill.Name) is { } name)
                name.Style.Normal.TextColor = isOpen ? CSColors.DarkBeigeColor : CSColors.SandyBrownColor;
            // An open slot without a skill keeps the bright name but gets no box, because its
            // skill id is 0.
            window.SetVisibleControl<PnxToggle>("5554_TGL_" + skill.Box, isOpen && Player.GetPlayerData(commander, skill.Slot.Skill) > 0);
        }
    }

    public static void UpdateSkillCheckBox(PnxWindow window, long commander)
    {
        foreach (var skill in Skills)
            window.SetToggleValue("5554_TGL_" + skill.Box, Player.GetPlayerData(commander, skill.Slot.Ticked) > 0);
    }

    [Serves("5554_TGL_OwnSkillBox_2", "5554_TGL_TroopsSkillBox_1..3")]
    static void Changed_5554_TGL_OwnSkillBox_1(PnxToggle box)
    {
        // Without a selected commander there is nobody to change, so nothing is sent.
        if (TroopsWindow.GetSelectedCommanderInCommanderListT() is not (> 0 and var commander))
            return;
        var skill = Array.Find(Skills, skill => box.Name.EndsWith(skill.Box, StringComparison.Ordinal));
        CSGameConnector.Instance.RequestEntChangeOption(commander, skill.Slot.Ticked, box.Value ? 1 : 0);
    }

    static string? Onxxx_5554_LBL_Duration() => Text(GlobalConfig.Instance.IsMobile ? 3900817 : 3900815);

    static string? Onxxx_5554_LBL_OwnSkill() => Text(GlobalConfig.Instance.IsMobile ? 3900818 : 3900190);

    static string? Onxxx_5554_LBL_TroopsSkill() => Text(GlobalConfig.Instance.IsMobile ? 3900819 : 3900816);

    static SkillSlot SlotOf(long skill) => Array.Find(SkillSlot.All, slot => slot.Skill == skill);
}
