/*
 * Fights one campaign battle against a realm without a drawn client and checks what the lord has
 * afterwards. GoToWar enters, asks for the battle and wraps the guest in a Captain, who fights it
 * out. Lord reads the player's record from inside the realm.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Battles of the campaign from the request to the way home, as a client sees them.</summary>
public sealed class CampaignTests : IDisposable
{
    const long Front = 120;
    const long LandingSteps = 21;

    readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    [Fact]
    public void A_victory_costs_orders_and_brings_fame_experience_and_the_next_position()
    {
        var captain = GoToWar("corunne");
        var before = Lord("corunne");
        // Read once the battle has begun, so equal orders at the end mean that fighting and
        // winning take no more of them.
        var (orders, fame) = (before[_FIN_PC_ORDER], before[_FIN_PC_FAME]);

        var result = captain.FightToTheEnd();

        Assert.InRange(result[0], 3, 5);
        Assert.Equal(orders, Lord("corunne")[_FIN_PC_ORDER]);
        Assert.Equal(fame + result[3], Lord("corunne")[_FIN_PC_FAME]);
        Assert.Equal(0, captain.Guest.Know(_FIN_PC_ID, Lord("corunne").Id, _FIN_SYSTEM_STATE));
        Assert.Empty(realm.Reports);
    }

    Captain GoToWar(string name, long position = LandingSteps)
    {
        var guest = realm.Enter(name);
        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, position);
        // A refused request fails here, before a captain waits for a battle that isn't there.
        Assert.Equal(PCCOMMAND_GC_MAKE_START_BATTLE_UI, guest.Heard[^1].Command);
        return new Captain(realm, guest);
    }

    Player Lord(string name)
    {
        // The player is carried out of the callback in a local, so Do must have run it before it
        // returns.
        Player? found = null;
        realm.Realm.Do(world => found = world.FindPlayer(name));
        return found!;
    }
}
