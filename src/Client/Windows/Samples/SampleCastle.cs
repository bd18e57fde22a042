using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Sample: a small picture of the castle. The code only provides the province.</summary>
sealed class SampleCastle : WindowCode<SampleCastle>
{
    static IReadOnlyList<long> Rows_9013_TXT_Province() => [Player.Amount(_FIN_PC_PROVINCEID)];
}
