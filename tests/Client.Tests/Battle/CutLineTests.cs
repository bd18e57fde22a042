/*
 * Lets two players act at random for 1,200 seconds of the realm's time and checks after each
 * second that neither is stuck or shown in the wrong place. In every second a player who is cut
 * off may come back, and one who is connected either does something in Act or lets his Captain
 * watch. Then the realm moves on by a second, the beginning of new battles is noted, and Check
 * compares the client's place with the realm's.
 */
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Two players whose connections break again and again, at home, on fields and in battles.</summary>
public sealed class CutLineTests
{
    const long Front = 120, LandingSteps = 21, DripStairs = 20101;

    readonly TestRealm realm = new();
    /// <summary>
    /// The fixed seed gives the same sequence of numbers in each run. One more or one less call of
    /// Next changes everything that comes after it.
    /// </summary>
    readonly Random random = new(1);

    /// <param name="Battle">The player's current battle, and the second in which it began.</param>
    sealed record Side(Player Lord, Guest Guest, Captain Captain, (BattleRoom? Room, int Since) Battle);

    /// <summary>
    /// Each login needs a new Captain, because he counts from what his guest has heard so far. The
    /// second 0 is only right at the start of the test; later callers must put in the true one.
    /// </summary>
    Side Enter(string account)
    {
        var guest = realm.Enter(account);
        var lord = realm.Look(world => world.State.Accounts.Values.First(one => one.Name == account).Client!.Player!);
        return new(lord, guest, new(realm, guest), (lord.Battle, 0));
    }

    [Fact]
    public void Battles_end_and_whoever_comes_back_is_where_his_people_are_or_is_asked()
    {
        Side[] sides = [Enter("corunne"), Enter("arden")];
        realm.Realm.Do(_ =>
        {
            foreach (var (lord, _, _, _) in sides)
            {
                (lord[_FIN_PC_OPTION_ENTRUST], lord[_FIN_PC_LEVEL], lord[_FIN_PC_TROOPS]) = (1, Limits.LevelForDuels, 100_000);
                TestExpedition.OpenWay(lord);
            }
        });
        for (var second = 0; second < 1_200; second++)
        {
            for (var number = 0; number < 2; number++)
            {
                var (side, other) = (sides[number], sides[1 - number]);
                if (!side.Guest.Socket.IsOpen)
                {
                    // One chance in eight per second. The old Battle is kept, as Enter would set
                    // its beginning to 0, and at second 600 a battle that had just begun would
                    // seem to stand still.
                    if (random.Next(8) == 0)
                        sides[number] = Enter(number == 0 ? "corunne" : "arden") with { Battle = side.Battle };
                }
                else if (random.Next(12) == 0)
                    Act(side, other);
                else
                    side.Captain.Watch();
            }
            realm.Pass(1);
            for (var number = 0; number < 2; number++)
            {
                var side = sides[number];
                // Any change of battle, also to none, starts the count anew. A battle that began
                // in second 100 may therefore last until 599.
                if (side.Lord.Battle != side.Battle.Room)
                    sides[number] = side with { Battle = (side.Lord.Battle, second) };
                Assert.True(side.Lord.Battle is null || second - sides[number].Battle.Since < 500, "A battle stands still.");
                if (side.Guest.Socket.IsOpen)
                    Check(side);
            }
        }
        Assert.Empty(realm.Reports);
        realm.Dispose();
    }

    void Act(Side side, Side other)
    {
        var (lord, guest) = (side.Lord, side.Guest);
        var isFree = lord is { Battle: null, Field: null };
        // The numbers are 0 to 11: a third of them cut the line. When a guard fails, 8 and 9 join
        // 10 and 11 in the default case, so a player who isn't free attacks in 4 of 12 cases
        // instead of 2.
        switch (random.Next(12))
        {
            case < 4:
                guest.Socket.Close();
                realm.Settle();
                break;
            case 4:
                guest.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, Front, LandingSteps);
                break;
            case 5:
                guest.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, other.Lord.Id);
                if (other.Guest.Socket.IsOpen)
                    other.Guest.Ask(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, lord.Id);
                break;
            case 6:
                guest.Ask(random.Next(3) == 0 ? PCCOMMAND_CG_EXITDUNGEON : PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0);
                break;
            case 7:
                guest.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, DripStairs);
                break;
            case 8 when isFree:
                realm.Realm.Do(world => Field.Open(new Trial(world, 101)).Join(lord, Field.Left));
                break;
            case 9 when isFree && other is { Lord: { Battle: null, Field: null }, Guest.Socket.IsOpen: true }:
                realm.Realm.Do(world =>
                {
                    var field = Field.Open(new Expedition(world, 1, 10_001));
                    field.Join(lord, Field.Left);
                    field.Join(other.Lord, Field.Left);
                });
                break;
            default:
                realm.Realm.Do(world =>
                {
                    if (lord is not { Battle: null, Field: { } field } || !field.IsHere(lord)
                        || field.Troops.FirstOrDefault(troop => troop is { Army: not null, State: TroopState.Ready }) is not { } enemy)
                        return;
                    // Puts the player's troop where the enemy is at this moment, so that distance
                    // doesn't stand in the way of the attack.
                    field.TroopOf(lord)!.Put(enemy.PlaceAt(world.Now));
                    field.Attack(lord, enemy.Id);
                });
                break;
        }
    }

    /// <summary>Checks that the client shows the place where the player is, and has asked him since then if his troop is elsewhere.</summary>
    static void Check(Side side)
    {
        var (lord, heard) = (side.Lord, side.Guest.Heard);
        if (lord.Battle is { } battle && !battle.IsWatchedBy(lord))
            return; // the client shows the battle from the next turn on
        // Finds the last record that told this player his state. With -1 none has come since the
        // login, and the client is then expected to show his home.
        var told = heard.FindLastIndex(one => one.Record.Length > 2 && one.Record[1] == new VarDataPair(_FIN_PC_ID, lord.Id)
            && one.Record.Any(pair => pair.Var == _FIN_SYSTEM_STATE));
        // A battle goes before a field, and a field counts only while the player is there. Someone
        // whose troop is on a field without him is at home, and must have been asked after that
        // news: with told = 40, a question at 38 is too old.
        var place = lord.Battle is not null ? Place.Battle : lord.Field?.IsHere(lord) == true ? lord.Field.Aim.Place : Place.Home;
        Assert.Equal(place, told < 0 ? Place.Home : (Place)heard[told].Record.Last(pair => pair.Var == _FIN_SYSTEM_STATE).Value);
        if (place == Place.Home && lord.Field is not null)
            Assert.True(heard.FindLastIndex(one => one.Ascii == "DSYS_DUNGEON_REENTRY") > told);
    }
}
