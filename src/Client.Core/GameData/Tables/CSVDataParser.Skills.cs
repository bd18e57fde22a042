namespace Larkon.Client;

public enum MosType { PHYSICAL = 1, MAGICAL, HYBRID, DEFAULT }

/// <summary>The troops and skills by type.</summary>
public sealed partial class CSVDataParser
{
    readonly Dictionary<MosType, List<long>> dicMosTypeList = [];
    readonly Dictionary<long, List<long>> dicMosGetSkillList = [];

    /// <summary>The troops of a type in ascending order of their ids, or null.</summary>
    public IReadOnlyList<long>? GetDicMosTypeList(MosType type) => dicMosTypeList.GetValueOrDefault(type);

    /// <summary>The skills for troops of a skill type from 1 to 8, or null for other types.</summary>
    public IReadOnlyList<long>? GetDicMosGetSkillList(long type) => dicMosGetSkillList.GetValueOrDefault(type);

    void Init_Skills()
    {
        dicMosTypeList.Clear();
        for (var type = MosType.PHYSICAL; type <= MosType.HYBRID; type++)
            dicMosTypeList[type] = [.. Tables.Rows("Mos").Where(row => row.Number("MOS_TYPE") == (long)type).Select(row => row.ID).Order()];

        dicMosGetSkillList.Clear();
        for (var type = 1; type <= 8; type++)
        {
            dicMosGetSkillList[type] =
                [.. Tables.Rows("Skill_GetActive").Where(row => row.ID > 0 && row.Number("GASK_TYPE") == type).Select(row => row.ID)];
        }
    }
}
