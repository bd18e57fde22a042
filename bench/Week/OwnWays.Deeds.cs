/*
 * Lets a simulated player stray from the guidance. Lose calls GoOwnWay in some of its turns; it
 * draws one deed from a table, notes its name in ways, runs it and lets the game go on for a
 * moment. Most deeds send requests straight through the client's connector, while ClickAbout uses
 * the pointer and Spend changes the server's state. Random choices come from chance, which is
 * seeded with luck, and the waits between requests give the game time to handle each one before
 * the next.
 */
using Larkon.Client;
using Larkon.Client.Tests;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

// The things that the player does without being asked.
sealed partial class OwnWays
{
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
            ("He changes the formation.", ChangeFormation),
            ("He empties all formations.", () => ForEachOf(People, one => Disposition.LeaveFormations(one.CMDID))),
            ("He dismisses the best.", Dismiss),
            ("He merges whom he can.", Merge),
            ("He sells everything.", () => ForEachOf(Player.MyNation!.Items, item => CSGameConnector.Instance.Request(PCCOMMAND_CG_REQUEST_SELL_ITEM_PAR2, item.ID, item.Index))),
            ("He trades his fame.", TradeFame),
            ("He looks at his commanders.", LookAtCommanders),
            ("He gives up his missions.", () => MissionTexts.ShownMissions().ForEach(CSGameConnector.Instance.ReqDeleteQuestIng)),
            ("He gives up the battle.", () => CSGameConnector.Instance.SendSerialPacket(PCCOMMAND_CG_GIVEUP_BATTLE_PAR0, [])),
        ];
        // The table holds only delegates, so nothing has run yet. Each of the 16 entries is
        // equally likely.
        var way = all[chance.Next(all.Length)];
        // Noted before the deed runs, so that the story Lose returns also names a deed that threw.
        ways.Add(way.Name);
        way.Take();
        game.Wait(1);
    }

    void ClickAbout()
    {
        // The upper bound is exclusive, so there are 3 to 14 clicks.
        for (var clicks = chance.Next(3, 15); clicks > 0; clicks--)
        {
            // Gathered anew for each click, since the last one may have changed the screen. The
            // logout button is left out; leaving and returning is the work of ComeBack.
            var controls = TestGame.Seen
                .Where(one => one is { Enabled: true } and (PnxButton or PnxToggle or PnxSlot) and not { Name: "5148_BTN_LogOut" }).ToList();
            if (controls.Count == 0)
                return;
            game.MoveTo(TestGame.Middle(controls[chance.Next(controls.Count)]));
            game.Press();
            game.Release();
            game.Wait(0.5);
        }
        // Four tries at most, so a framed window that Escape doesn't close can't hold the loop
        // forever.
        for (var windows = 0; windows < 4 && TestGame.Seen.Any(one => one.ParentWindow?.Frame == WindowFrame.Framed); windows++)
        {
            game.Press(Key.Escape);
            game.Wait(0.5);
        }
    }

    /// <summary>Takes nearly all silver away, except before castle level 5, where the market opens, and after taxes were collected for gold.</summary>
    void Spend() => game.Realm.Realm.Do(world =>
    {
        const long market = 5, rest = 50;
        // This is the server's record of the player, so no request is sent.
        var arden = world.FindPlayer("Arden")!;
        if (arden.BuildingLevel(GameConstants.MainBuildingID) >= market && arden[_FIN_PC_FORCE_COLLECT_TAX] == 0)
            arden[_FIN_PC_SILVER] = rest;
    });

    void Dress()
    {
        // False sorts before true, so commanders for whom IsCMDInAllPos is false get their things
        // first.
        foreach (var one in People.OrderBy(one => Player.IsCMDInAllPos(one.CMDID)))
        {
            foreach (var thing in Dressing.ThingsFor(one.CMDID).ToList())
            {
                // Looked up just before the request, because earlier requests may have changed the
                // items. A thing without a matching item is skipped.
                if (Player.MyNation!.Items.FirstOrDefault(item => item.ID == thing) is { } item)
                    CSGameConnector.Instance.RequestEquipItem(thing, one.CMDID, item.Index);
                game.Wait(0.1);
            }
        }
    }

    void Undress()
    {
        // The pairs are copied first, since each request changes the equipment they are read from.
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
            // Ends when no points are left or the list of possible steps is empty; the pattern
            // takes the first step. Ask waits, so the next check can see the result.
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
        // The condition is checked before each request, so a castle that may rise only twice gets
        // two requests, not five.
        for (; times > 0 && isPossible(); times--)
            Ask(request, numbers);
    }

    void ChangeFormation()
    {
        var formation = AnyOf(Player.MyNation!.GetDisposIDList(1));
        CSGameConnector.Instance.RequestConfirmCMDPOS(chance.Next(FormationPos.Main), AnyOf(People.ToList()).CMDID, Player.ConvertFormIDToPosUniqID(formation));
        game.Wait(0.2);
        Disposition.LetFight(formation, isAttack: true);
    }

    void Dismiss()
    {
        Undress();
        // Chosen after Undress, so the requests to take off gear have already been sent. Needs at
        // least one commander.
        var best = People.MaxBy(ArmyPointers.Worth)!.CMDID;
        Disposition.LeaveFormations(best);
        game.Wait(0.2);
        DismissWindow.RequestFireCommander(best);
    }

    void Merge()
    {
        // Takes one pair per grade: of three commanders with equal grade the first two, of a
        // single one none. The pairs are fixed before the first merge, so its result isn't merged
        // again in the same call.
        foreach (var pair in People.Where(one => !one.IsEquipedItem).GroupBy(one => one.Grade).Select(group => group.Take(2).ToList()).Where(pair => pair.Count == 2).ToList())
        {
            ForEachOf(pair, one => Disposition.LeaveFormations(one.CMDID));
            Ask(PCCOMMAND_CG_REQ_MIX_CMD_PAR4, pair[0].CMDID, pair[1].CMDID, 0, 0);
        }
    }

    /// <summary>Trades all fame for trophies. This is rare, because the player would make no progress otherwise.</summary>
    void TradeFame()
    {
        // The division drops the remainder, so fame that doesn't pay for a whole trophy isn't
        // traded.
        if (chance.Next(5) == 0 && HudLevels.IsUnlocked("5137_WIN_Store"))
            Ask(PCCOMMAND_CG_CHANGE_FAMETOKEEPSAKE_PAR1, Player.GetPlayerData(0, _FIN_PC_FAME) / Shop.FameForTrophy);
    }

    /// <summary>Opens the window of commanders on any of its tabs, and leaves it open.</summary>
    void LookAtCommanders()
    {
        if (HudMenu.Instance.HUDUIList.Contains(TopBar.Path))
            TroopsWindow.Add_5554_WIN_Troops(AnyOf([TroopsWindow.GeneralTab, TroopsWindow.DispositionTab, TroopsWindow.MergeTab, TroopsWindow.TrainingTab]));
    }

    /// <summary>
    /// The list must not be empty: Next(0) gives 0, and reading element 0 then throws.
    /// </summary>
    T AnyOf<T>(List<T> all) => all[chance.Next(all.Count)];

    void ForEachOf<T>(IEnumerable<T> all, Action<T> deed)
    {
        // Iterates over a copy, because a deed such as selling can change the collection.
        foreach (var one in all.ToList())
        {
            deed(one);
            game.Wait(0.2);
        }
    }
}
