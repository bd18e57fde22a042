using Larkon.Client;
using Larkon.Desktop;

namespace Larkon.Stage;

/// <summary>Takes pictures of a whole battle on a local server.</summary>
static class Fight
{
    const int Pictures = 160;
    const double Apart = 0.25;

    /// <summary>Seconds to wait for the battle. If it hasn't begun by then, the position can't be attacked.</summary>
    const double Patience = 30;

    /// <param name="position">The position of the campaign to attack.</param>
    public static void Film(DesktopHost host, string to, long position)
    {
        var realm = Maps.Enter(host, position);
        var isFilming = false;
        host.Painted += _ =>
        {
            var battle = CSBattleObjectMgr.Instance;
            if (isFilming || (!battle.IsBattleStarted && host.Game!.Time.Now < Patience))
                return;
            isFilming = true;
            if (!battle.IsBattleStarted)
            {
                Console.Error.WriteLine($"No battle has begun against {position}.");
                host.Quit();
                realm.Dispose();
                return;
            }
            battle.RequestChangeEntrust(true);
            new Film(host, to) { Ended = realm.Dispose }.Play(Enumerable.Range(1, Pictures).Select(picture => (host.Game!.Time.Now + picture * Apart, (Action?)null)));
        };
    }
}
