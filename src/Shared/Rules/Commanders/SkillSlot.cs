using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>One of a commander's five active skills.</summary>
/// <param name="Skill">The var with the skill's id.</param>
/// <param name="Opens">The row id in the table "Growth_Commander" that contains the required level.</param>
/// <param name="Ticked">The var that tells whether the commander uses the skill in automatic play.</param>
public readonly record struct SkillSlot(long Skill, long Opens, long Ticked)
{
    /// <summary>First the three skills of the commander's troops, then the commander's own two.</summary>
    public static readonly SkillSlot[] All =
    [
        new(_FIN_TASK_BS, 103, _FIN_TASK_ENT_BS), new(_FIN_TASK_MOS1, 104, _FIN_TASK_ENT_MOS1), new(_FIN_TASK_MOS2, 105, _FIN_TASK_ENT_MOS2),
        new(_FIN_TASK_CMD1, 101, _FIN_TASK_ENT_CMD1), new(_FIN_TASK_CMD2, 102, _FIN_TASK_ENT_CMD2),
    ];

    public bool IsOpenAt(GameTables tables, long level) => level >= tables.GetCSVIntData("Growth_Commander", "GROW_CMD_REQ_LV", Opens);
}
