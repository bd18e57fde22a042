/*
 * Checks what a lord receives for his castle, office, contest score and missions, and that asking
 * again doesn't pay again. The tests prepare a lord directly in the world, let a guest send the
 * requests, and compare what the client was told or what the world holds. Slot 8 holds the id of
 * the guest's own lord, which Know needs as the key of his record.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using Record = Larkon.Realm.Record;

namespace Larkon.Client.Tests;

/// <summary>Rewards for a player's castle, office, place in the contest, and achievements.</summary>
public sealed class LivelihoodTests : RealmStory
{
    [Fact]
    public void A_growing_castle_brings_its_lord_and_his_sponsor_one_gift_each()
    {
        const long forNewLord = 53065, forSponsor = 53059;
        Do(world =>
        {
            var arden = world.FindPlayer("Arden")!;
            // This makes Corunne the sponsor whose gift is counted below.
            arden[_FIN_PC_RECOMMAND_AID] = world.FindPlayer("Corunne")!.Id;
            arden.Build(GameConstants.MainBuildingID, 15);
        });
        // Arden comes in, leaves and comes in again, because the second arrival must not bring the
        // gifts once more.
        realm.Enter("arden").Socket.Close();
        realm.Settle();
        realm.Enter("arden");
        Assert.Equal((1, 1), (Count("Arden", forNewLord), Count("Corunne", forSponsor)));
        Assert.Contains(realm.Enter("corunne").Heard, one => one.Ascii == "USERLOG_SPONSOR_THANKED");

        int Count(string lord, long item)
        {
            var count = 0;
            realm.Realm.Do(world => count = world.FindPlayer(lord)!.Bag.Values.Count(thing => thing[_FIN_ITEM_ID] == item));
            return count;
        }
    }

    [Fact]
    public void An_office_pays_its_salary_once_a_day()
    {
        var corunne = realm.Enter("corunne");
        var before = Silver();
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND);
        var after = Silver();
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND);

        var salary = after - before;
        Assert.True(salary > 0);
        // The second request came on the same day, so the silver must not have changed.
        Assert.Equal(after, Silver());

        realm.Lord("Corunne")[_FIN_PC_STIPEND_PRO] = 50;
        realm.Clock.Now += TimeSpan.FromDays(1);
        realm.Settle();
        // The day that passed can change the silver too, so it is read again right before the
        // request. The 50 set above adds half of the salary: 101 would become 151.
        after = Silver();
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_STIPEND);
        Assert.Equal(salary * 3 / 2, Silver() - after);

        long Silver() => corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_SILVER);
    }

    [Fact]
    public void The_contest_of_the_week_pays_each_place_its_own_reward()
    {
        // The scores are set one second before the week ends. Two seconds later it is Monday, and
        // Settle pays the contest.
        realm.Clock.Now = new(2031, 5, 25, 23, 59, 59, TimeSpan.Zero); // a Sunday at the end of a week with duels
        realm.Lord("Arden").Build(GameConstants.MainBuildingID, 20); // the level from which players get letters
        Do(world => (world.FindPlayer("Corunne")![_FIN_COMPE_RP], world.FindPlayer("Arden")![_FIN_COMPE_RP]) = (2_000, 1_000));
        realm.Clock.Now += TimeSpan.FromSeconds(2);
        realm.Settle();
        Assert.Equal((465_000, 210_000), (Paid("Corunne"), Paid("Arden"))); // larger castles get more

        // The silver is summed from the contest's letters, and a letter without silver counts as
        // 0. The var pattern just gives the lord a name inside the expression.
        long Paid(string name) => realm.Lord(name) is var lord
            ? lord.World.State.LettersTo(lord.Id).Where(letter => letter.Title == "MSYSM_LadderTitle")
                .Sum(letter => letter.Parcel.Money.GetValueOrDefault(_FIN_PC_SILVER))
            : 0;
    }

    [Fact]
    public void Orders_are_sold_so_many_times_a_day()
    {
        var arden = realm.Enter("arden");
        // This leaves one purchase for today.
        Do(world => (world.FindPlayer("Arden")![_FIN_PC_GOLD], world.FindPlayer("Arden")![_FIN_PC_BUYORD_COUNT]) = (1_000, MoreOrders.MostPurchases - 1));

        var before = arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_ORDER);
        // Whatever amounts are asked for, including a negative one, a single purchase may come
        // through. Gold and orders are both compared, so a request that took the price without
        // giving orders would be noticed as well.
        foreach (var count in (long[])[1_000, -MoreOrders.Count, MoreOrders.Count, MoreOrders.Count, MoreOrders.Count])
            arden.Ask(PacketCommandID.PCCOMMAND_CG_BUY_BATTLE_CMD_PAR1, count);

        Assert.Equal(1_000 - MoreOrders.Price, arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_GOLD));
        Assert.Equal(before + MoreOrders.Count, arden.Know(_FIN_PC_ID, arden.Slots[8], _FIN_PC_ORDER));
    }

    /// <summary>
    /// Each of the first three rows misses one limit by 1: fame 1,500, justice 50 or castle level
    /// 20. The office then stays 2. The last row meets all three exactly and leads to office 3.
    /// </summary>
    [Theory]
    [InlineData(1_499, 50, 20, 2)]
    [InlineData(1_500, 49, 20, 2)]
    [InlineData(1_500, 50, 19, 2)]
    [InlineData(1_500, 50, 20, 3)]
    public void A_higher_office_needs_a_good_name_and_a_castle(long fame, long justice, long castle, long office)
    {
        var corunne = realm.Enter("corunne");
        Do(world =>
        {
            var lord = world.FindPlayer("Corunne")!;
            (lord[_FIN_PC_PUBLIC_OFFICE], lord[_FIN_PC_FAME], lord[_FIN_PC_JUSTICE]) = (2, fame, justice);
            lord.Build(GameConstants.MainBuildingID, castle);
        });
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_PROMOTION);
        Assert.Equal(office, corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_PUBLIC_OFFICE));
    }

    [Fact]
    public void Missions_count_what_was_done_before_too_and_are_done_once()
    {
        var arden = realm.Enter("arden");
        Do(world =>
        {
            var lord = world.FindPlayer("Arden")!;
            lord.FinishedQuests[2] = new Record();
            Missions.Begin(world, lord, 402);
        });
        // This first request is refused, so it must not count for the missions. The one after the
        // castle has grown does.
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_GAINTAX);
        Assert.Equal("NSYS_NO_REQLV_USEITEM", arden.Last(404).Ascii);
        Do(world => world.FindPlayer("Arden")!.Build(GameConstants.MainBuildingID, 2));
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_GAINTAX);

        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1, 4);

        // Flag 2 means that the goal is reached, here by the tax that was collected before the
        // mission was accepted.
        Assert.Equal(2, arden.Know(_FIN_QUESTING_ID, 4, _FIN_QUESTING_FLAG));
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_UPDATE_QUESTCOMPLETE_PAR1, 402); // a client can send this at any time
        // The client's claim changes nothing: the one tax gives a count of 1, and the flag stays
        // at 1.
        Assert.Equal((1, 1), (arden.Know(_FIN_QUESTING_ID, 402, _FIN_QUESTING_COUNT), arden.Know(_FIN_QUESTING_ID, 402, _FIN_QUESTING_FLAG))); // the goal needs four of these

        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_FINISH_QUEST_PAR1, 4);
        // Accepting a finished mission again must not put it back among the running ones.
        arden.Ask(PacketCommandID.PCCOMMAND_CG_REQ_ACCEPT_QUEST_PAR1, 4);
        Do(world => Assert.True(world.FindPlayer("Arden")!.HasFinished(4) && !world.FindPlayer("Arden")!.Quests.ContainsKey(4)));
    }

    [Fact]
    public void The_locked_pages_of_the_book_of_deeds_can_be_bought()
    {
        var corunne = realm.Enter("corunne");
        corunne.Ask(PacketCommandID.PCCOMMAND_CG_REQ_ACHIEVE_PAGE_UNLOCK_PAR0);
        Assert.Equal(1, corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_ACHIEVE_PAGE_UNLOCK));
        Assert.Equal(500, corunne.Know(_FIN_PC_ID, corunne.Slots[8], _FIN_PC_GOLD)); // the vouchers were used first
    }
}
