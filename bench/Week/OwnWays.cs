using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

/// <summary>
/// New lords who follow the arrows, and now and then do something that nobody has asked them for: they leave the game, click about, spend, dress,
/// hire or give up. It tells who doesn't find his way again, and what he had done.
/// </summary>
sealed class OwnWays(int luck)
{
    /// <summary>So many deeds bring an obedient lord there by far.</summary>
    const int Patience = 2000;

    const int DeedsBetween = 9;
    const long Goal = 12;

    static readonly TimeSpan[] Pauses = [TimeSpan.FromSeconds(20), TimeSpan.FromMinutes(5), TimeSpan.FromHours(9)];

    readonly Random chance = new(luck);
    readonly List<string> ways = [];

    TestGame game = TestGame.Started(new TestRealm(hasNeighbours: true, hasOpening: true, luck: luck));

    static CSPlayer Player => CSPlayer.Instance;

    static IEnumerable<Commander> People => Player.MyNation?.UsableCommanders.ToList() ?? [];

    public static void Play(int lords)
    {
        var lost = 0;
        Parallel.For(1, lords + 1, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 }, luck =>
        {
            if (new OwnWays(luck).Lose() is not { } story)
                return;
            Interlocked.Increment(ref lost);
            Console.WriteLine($"With luck {luck}:\n{story}\n");
        });
        Console.WriteLine($"{lords - lost} of {lords} new lords have come to castle {Goal}.");
    }

    /// <returns>What he did before nothing led him on any more; null when he has come through.</returns>
    string? Lose()
    {
        try
        {
            var lord = new ObedientLord(game);
            lord.Begin();
            for (var deeds = 0; ObedientLord.Castle < Goal; deeds++)
            {
                if (SpentOrders.AreSpent || Defeats.IsDone)
                    lord = ComeBack(TimeSpan.FromDays(1));
                else if (chance.Next(3 * DeedsBetween) == 0)
                    lord = ComeBack(Pauses[chance.Next(Pauses.Length)]);
                else if (chance.Next(DeedsBetween) == 0)
                    GoOwnWay();
                if (deeds > Patience || !GoOn(lord))
                    return $"{string.Join('\n', ways.TakeLast(10))}\n{lord.Road}";
            }
            return null;
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            return $"{string.Join('\n', ways.TakeLast(10))}\n{failure}";
        }
        finally
        {
            game.Dispose();
        }
    }

    /// <summary>Whoever finds a window in his way that he has opened himself closes it.</summary>
    bool GoOn(ObedientLord lord)
    {
        try
        {
            return lord.GoOn();
        }
        catch (InvalidOperationException covered) when (covered.Message.Contains("is covered by"))
        {
            game.Press(Key.Escape);
            return true;
        }
    }

    ObedientLord ComeBack(TimeSpan pause)
    {
        ways.Add($"He leaves for {pause}.");
        var (realm, memory) = (game.Realm.AfterKill(), Preferences.Instance);
        game.Dispose();
        realm.Clock.Now += pause;
        game = TestGame.Started(realm);
        game.Host.Clock.Now = realm.Clock.Now.UtcDateTime;
        game.Game.Singletons.Set(memory);
        game.EnterRealm();
        return new ObedientLord(game);
    }

    void GoOwnWay()
    {
        (string Name, Action Take)[] all =
        [
            ("He clicks about.", ClickAbout),
            ("He raises the castle as high as he can.", () => Ask(5, () => BuildingUpgrades.MayRise(1), PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2, 1, 1)),
            ("He spends his silver.", Spend),
            ("He hires everybody.", () => PubWindow.Guests.ForEach(guest => Ask(PCCOMMAND_CG_REQ_ELEVATE_ONTAVERN_PAR1, guest))),
            ("He dresses everybody.", Dress),
            ("He undresses everybody.", Undress),
            ("He spends all points.", Grow),
            ("He gives up his missions.", () => MissionTexts.ShownMissions().ForEach(CSGameConnector.Instance.ReqDeleteQuestIng)),
            ("He gives up the battle.", () => CSGameConnector.Instance.SendSerialPacket(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0, [])),
        ];
        var way = all[chance.Next(all.Length)];
        ways.Add(way.Name);
        way.Take();
        game.Wait(1);
    }

    void ClickAbout()
    {
        for (var clicks = chance.Next(3, 15); clicks > 0; clicks--)
        {
            var controls = TestGame.Seen
                .Where(one => one is { Enabled: true } and (PnxButton or PnxToggle or PnxSlot) and not { Name: "5148_BTN_LogOut" }).ToList();
            if (controls.Count == 0)
                return;
            game.MoveTo(TestGame.Middle(controls[chance.Next(controls.Count)]));
            game.Press();
            game.Release();
            game.Wait(0.5);
        }
        for (var windows = 0; windows < 4 && TestGame.Seen.Any(one => one.ParentWindow?.Frame == WindowFrame.Framed); windows++)
        {
            game.Press(Key.Escape);
            game.Wait(0.5);
        }
    }

    /// <summary>There is a market from castle 5 on. Whoever spends everything twice a day has to wait for his taxes.</summary>
    void Spend() => game.Realm.Realm.Do(world =>
    {
        const long market = 5, rest = 50;
        var arden = world.FindPlayer("Arden")!;
        if (arden.BuildingLevel(GameConstants.MainBuildingID) >= market && arden[_FIN_PC_FORCE_COLLECT_TAX] == 0)
            arden[_FIN_PC_SILVER] = rest;
    });

    void Dress()
    {
        foreach (var one in People.OrderBy(one => Player.IsCMDInAllPos(one.CMDID)))
        {
            foreach (var thing in Dressing.ThingsFor(one.CMDID).ToList())
            {
                if (Player.MyNation!.Items.FirstOrDefault(item => item.ID == thing) is { } item)
                    CSGameConnector.Instance.RequestEquipItem(thing, one.CMDID, item.Index);
                game.Wait(0.1);
            }
        }
    }

    void Undress()
    {
        foreach (var (wearer, gear) in People.SelectMany(one => one.EquipedItems.Select(item => (one.CMDID, item.ID))).ToList())
        {
            CSGameConnector.Instance.RequestUnEquipItem(gear, wearer, 0);
            game.Wait(0.1);
        }
    }

    void Grow()
    {
        foreach (var one in People)
        {
            while (one.GetCount(_FIN_GROW_POINT) > 0 && Player.GetPlayerInfo(0).GetGrowthSatisfiedList(one.CMDID) is [var step, ..])
                Ask(PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3, one.CMDID, step, 1);
        }
    }

    void Ask(int request, params long[] numbers)
    {
        CSGameConnector.Instance.Request(request, numbers);
        game.Wait(0.2);
    }

    void Ask(int times, Func<bool> isPossible, int request, params long[] numbers)
    {
        for (; times > 0 && isPossible(); times--)
            Ask(request, numbers);
    }
}
