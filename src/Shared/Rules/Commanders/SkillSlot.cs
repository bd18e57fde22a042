using static Larkon.Shared.ENUMLIST;

namespace Larkon.Shared;

/// <summary>Where a commander has a skill for his battles.</summary>
/// <param name="Opens">The row of "Growth_Commander" that says from which level on he can use it.</param>
/// <param name="Ticked">The var that lets him use it without an order.</param>
public readonly record struct SkillSlot(long Skill, long Opens, long Ticked)
{
    /// <summary>Those of his troops, and then his own.</summary>
    public static readonly SkillSlot[] All =
    [
        new(_FIN_TASK_BS, 103, _FIN_TASK_ENT_BS), new(_FIN_TASK_MOS1, 104, _FIN_TASK_ENT_MOS1), new(_FIN_TASK_MOS2, 105, _FIN_TASK_ENT_MOS2),
        new(_FIN_TASK_CMD1, 101, _FIN_TASK_ENT_CMD1), new(_FIN_TASK_CMD2, 102, _FIN_TASK_ENT_CMD2),
    ];

    public bool IsOpenAt(GameTables tables, long level) => level >= tables.GetCSVIntData("Growth_Commander", "GROW_CMD_REQ_LV", Opens);
}
