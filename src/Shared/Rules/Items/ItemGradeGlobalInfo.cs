/*
 * Names item grades in steps of ten, which ItemRules.ByGrade turns into array places: 50 / 10 - 1
 * gives 4.
 */
namespace Larkon.Shared;

/// <summary>The grades of items: the column ITEM_GRADE.</summary>
public static class ItemGradeGlobalInfo
{
    public const long ItemGradeGI_General = 10;
    public const long ItemGradeGI_Quality = 20;
    public const long ItemGradeGI_Named = 30;
    public const long ItemGradeGI_Rare = 40;
    public const long ItemGradeGI_Legend = 50;
    public const long ItemGradeGI_Set = 60;
    /// <summary>
    /// Only a grade above 60 makes GetReqGoldByGAgitMakingSkip charge 200 instead of 100.
    /// </summary>
    public const long ItemGradeGI_Mix = 70;
}
