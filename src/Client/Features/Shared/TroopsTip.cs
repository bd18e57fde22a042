
namespace ZPGUIManager;

/// <summary>The tooltip of a kind of troops.</summary>
sealed class TroopsTip : WindowCode<TroopsTip>
{
    static string? Onxxx_5353_LBL_MosName(long kind) => Data.GetKoreanName("Mos", "MOS_NAME", kind);

    static string? Onxxx_5353_LBL_MosExplain(long kind) => Data.GetKoreanName("Mos", "MOS_DESC", kind);
}
