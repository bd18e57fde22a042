/*
 * Takes a started game through login and down into the gem mine. The constructor enters the realm
 * and waits for the bottom bar, which GoDown needs as its starting point, while Lord changes the
 * same player on the realm's side.
 */
using System.Numerics;
using Larkon.Engine;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using Clock = Larkon.Engine.Clock;

namespace Larkon.Client.Tests;

/// <summary>The gem mine as a player goes through it: down the shafts, against its people, and up again.</summary>
public sealed class MineTests : IDisposable
{
    const long Guild = 77, WetGallery = 10001, FirstFloor = 20101;

    readonly TestGame game = TestGame.Started();

    public MineTests()
    {
        // The account has to be in place before the realm is entered.
        game.Game.Singletons.Set(new ReadyAccount { Id = "corunne", Password = "lamplight" });
        game.EnterRealm();
        game.Until(() => game.Sees("5135_BTN_HUDBOTTOM_Combination"));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Runs the change within the realm's own Do. The player must have entered already, or the
    /// lookup yields null.
    /// </summary>
    void Lord(Action<Realm.Player> change) => game.Realm.Realm.Do(world => change(world.FindPlayer("Corunne")!));

    /// <summary>
    /// Switches to the map of the mine and clicks through to its entrance. The waits matter,
    /// because a widget can be clicked only once it is there; the last one makes sure that the
    /// inside is shown before the caller goes on.
    /// </summary>
    void GoDown()
    {
        CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Jewel_Nation);
        game.Until(() => game.SeesWidget("g46_2_0_Icon"));
        game.ClickWidget("g46_2_0_Icon");
        game.ClickWidget("g46_3_1_3_1_EnterBtn");
        game.Until(() => game.SeesWidget("g46_5_2_8_Label"));
    }

    [Fact]
    public void Foreman()
    {
        Lord(lord => { lord[_FIN_PC_GUILD_ID] = Guild; lord.Reputations[WetGallery] = new Realm.Record { [_FIN_REPUTE_VALUE] = 10000 }; });
        GoDown();
        DungeonManager.RequestSummonRaid(WetGallery);
        game.Wait(2);
        var all = DungeonManager.Instance.GetDefaultDungeon()!.GetListDunTroopsObject();
        string heard = "";
        Lord(lord => heard = string.Join(" ", new[] { _FIN_TROOPOBJ_TPOSID, _FIN_TROOPOBJ_TYPE, _FIN_TROOPOBJ_NID, _FIN_TROOPOBJ_HP }.Select(v => $"{v}={lord.Field!.Troops[^1].Record[v]}")));
        Assert.Fail(heard + string.Join("\n", all.Select(t => $"{t.GetID()} {t.GetVarValue(_FIN_TROOPOBJ_TYPE)} {t.GetVarValue(_FIN_TROOPOBJ_TPOSID)} {t.GetVarValue(_FIN_TROOPOBJ_CLEAR)} {t.SpriteKeyName} {CSLocalMapViewController.GetInDunObject(t)?.Owner.WorldPosition}")));
    }
}
