using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The castle in small needs no more than to know where it stands.</summary>
sealed class SampleCastle : WindowCode<SampleCastle>
{
    static IReadOnlyList<long> Rows_9013_TXT_Province() => [Player.GetPlayerData(0, _FIN_PC_PROVINCEID)];
}
