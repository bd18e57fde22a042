/*
 * Follows a boss's TPOS_BATTLE_BANSKILL to a row of the BanSkill table and lists the names of the
 * skills in it.
 */
namespace Larkon.Client;

/// <summary>Skills that have no effect on a foreman.</summary>
public sealed class CSG46_12 : MineWindow
{
    const int Skills = 15;

    public void InitUI(long bossTposID)
    {
        var barred = Cell("TroopsPosition", "TPOS_BATTLE_BANSKILL", bossTposID);
        // Without such a row the range is empty and so is the list. Columns that hold 0 are
        // skipped.
        FillList("g46_12_0_2_0_0_0_Grid", Enumerable.Range(1, barred > 0 ? Skills : 0).Select(number => Cell("BanSkill", $"BS_{number}", barred))
            .Where(skill => skill > 0).Select(skill => new UIReuseContentsData(skill)));
    }

    protected override void InitUIManager()
    {
        AddText("g46_12_0_1_0_Label", "CSG46_12__1");
        AddValue("g46_12_0_2_0_0_0_0_1_Name", (_, skill, _) => CSUtilManager.FirstPrevSTR(NameIn("Skill_Active", "ASK_NAME", skill), " "));
    }
}
