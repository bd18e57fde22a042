using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Lets players leave a battle as soon as they have closed its result. Without this request the battle closes by itself a few seconds later.</summary>
sealed class EarlyReturn
{
    [Request(PCCOMMAND_CG_REQ_ENDBATTLE_FORCELY)]
    static void GoBack(Player lord)
    {
        if (lord.Battle is { } battle)
            battle.Try(() => battle.GoBack(lord));
    }
}
