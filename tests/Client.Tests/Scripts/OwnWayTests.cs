/*
 * Plays a new lord through his first lessons and disturbs him on the way, to see that the guidance
 * goes on. FollowUntil lets the obedient lord do what the game asks until a condition holds, and
 * fails once GoOn finds nothing more to do. Change alters the player inside the realm without any
 * request from the client, and ComeBack restarts both. The fields game and lord belong together: a
 * new game needs a new lord, or GoOn would act on the disposed one.
 */
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>A new player who sometimes does something that the game hasn't asked for. It still has to guide him.</summary>
public sealed class OwnWayTests : IDisposable
{
    const long Spear = 10101, SeeTheGear = 147;

    TestGame game = TestGame.Started(new TestRealm(hasOpening: true));
    ObedientLord lord;

    public OwnWayTests() => lord = new ObedientLord(game);

    static CSPlayer Player => CSPlayer.Instance;

    static IEnumerable<Commander> People => Player.MyNation!.UsableCommanders;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Neither_a_pause_nor_spending_all_he_has_leaves_a_new_lord_without_a_way()
    {
        lord.Begin();
        FollowUntil(() => Player.GetPlayerInfo(0).IsHavingQuestIng(LessonOf.Missions));
        ComeBack();

        // The player has spent all his silver in the market.
        FollowUntil(() => HasLearned(SeeTheGear));
        Change(arden => arden[_FIN_PC_SILVER] = 0);
        FollowUntil(() => ObedientLord.Castle == 6);

        // All growth points are used before the lesson about them.
        foreach (var one in People.Where(one => one.GetCount(_FIN_GROW_POINT) > 0).ToList())
        {
            TroopsWindow.Add_5554_WIN_Troops(TroopsWindow.GeneralTab);
            BuildUpWindow.Instance.Open_5201_WIN_BildUp(one.CMDID);
            while (one.GetCount(_FIN_GROW_POINT) > 0)
            {
                // Spends one point on the first growth that is open to this commander. The loop
                // ends when the lower count has reached the client.
                CSGameConnector.Instance.Request(
                    PacketCommandID.PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, one.CMDID, Player.GetPlayerInfo(0).GetGrowthSatisfiedList(one.CMDID)[0], 1);
                game.Step();
            }
            FollowUntil(() => !BuildUpWindow.IsGrowing);
        }

        // Commanders with gear can't be merged, so none is left for the lesson about that.
        FollowUntil(() => HasLearned(LessonOf.Tavern));
        var idle = People.Where(one => !one.IsEquipedItem).ToList();
        Change(arden => arden.Receive(Goods.Thing(Spear, idle.Count)));
        foreach (var one in idle)
        {
            // An equipped spear leaves Items, so after the short wait First finds the next free
            // one. Without the wait it could pick the same spear twice.
            CSGameConnector.Instance.RequestEquipItem(Spear, one.CMDID, Player.MyNation!.Items.First(item => item.ID == Spear).GetCount(_FIN_ITEM_INDEX));
            game.Wait(0.1);
        }
        Assert.DoesNotContain(People, Player.MyNation!.IsMixable);
        FollowUntil(() => HasLearned(LessonOf.Merging));
    }

    [Fact]
    public void Whoever_has_nobody_left_to_put_in_place_is_led_elsewhere()
    {
        lord.Begin();
        FollowUntil(() => Player.IsBusyWith(LessonOf.Places));
        Change(arden =>
        {
            // ToList fixes the choice before LetGo shrinks the retinue. A null from WhyNotLeave
            // means that nothing keeps the commander.
            foreach (var one in arden.Retinue.Select(one => one[_FIN_CMD_ID]).Where(one => arden.WhyNotLeave(one) is null).ToList())
                arden.LetGo(one);
        });
        FollowUntil(() => ObedientLord.Castle == 6);
    }

    static bool HasLearned(long lesson) => Player.GetPlayerInfo(0).IsHavingQuestCom(lesson);

    void FollowUntil(Func<bool> reached)
    {
        while (!reached())
            Assert.True(lord.GoOn(), $"There is nothing to do.\n{lord.Road}");
    }

    void Change(Action<Realm.Player> change)
    {
        game.Realm.Realm.Do(world => change(world.FindPlayer("Arden")!));
        game.Wait(0.1);
    }

    /// <summary>Ends the game and the realm, and starts both again.</summary>
    void ComeBack()
    {
        // The realm to go on with is taken from the old game before that is disposed.
        var realm = game.Realm.AfterKill();
        game.Dispose();
        game = TestGame.Started(realm);
        game.EnterRealm();
        lord = new ObedientLord(game);
    }
}
