/*
 * Brings a player into a campaign battle for the tests that derive from it. GoToWar enters the
 * realm, asks for an attack and hands back a Captain to fight it, while Lord and Pass reach the
 * same realm from its own side.
 */
using Larkon.Realm;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>For tests of battles on the first front.</summary>
public abstract class CampaignStory : RealmStory
{
    protected const long Front = 120;
    protected const long LandingSteps = 21;

    private protected void Pass(double seconds) => realm.Pass(seconds);

    private protected static int Scenes(Captain captain) => captain.Guest.Heard.Count(one => one.Command == PCCOMMAND_GC_RESULT_ATTACK_BIN);

    private protected Captain GoToWar(string name, long position = LandingSteps)
    {
        var guest = realm.Enter(name);
        guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, position);
        // The battle window must be the last thing heard, so a refused attack stops the test here.
        Assert.Equal(PCCOMMAND_GC_MAKE_START_BATTLE_UI, guest.Heard[^1].Command);
        return new Captain(realm, guest);
    }

    private protected Player Lord(string name) => realm.Lord(name);
}
