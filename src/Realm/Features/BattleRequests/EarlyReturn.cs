using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Leads a lord out of a decided battle as soon as he has read the result. Without this request the way back comes by itself, a little later.</summary>
sealed class EarlyReturn
{
    [Request(PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY)]
    static void GoBack(Player lord)
    {
        if (lord.Battle is { } battle)
            battle.Try(() => battle.GoBack(lord));
    }
}
