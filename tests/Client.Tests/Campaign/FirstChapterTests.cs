/*
 * Plays three fronts through the client's own windows, from a lord whose later fronts were reset
 * in the realm. The test clicks each position that shows an attack sign until none is left, then
 * turns to the next front. Win takes one position from the map to the result window. On the first
 * front it calls Strike for each turn of the player, and from the second on it switches the
 * automatic fight on and waits. A lost position stays open and is fought again, while the defeats
 * add up over the whole chapter.
 */
using System.Numerics;
using Larkon.Engine;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>The whole first chapter of the campaign. The player lets his commanders fight automatically as soon as he can.</summary>
public sealed class FirstChapterTests : IDisposable
{
    /// <summary>
    /// In playing order; the first is the one where the player has to strike by himself.
    /// </summary>
    static readonly long[] Fronts = [120, 130, 131];

    /// <summary>Some battles are lost by bad luck, and fought again.</summary>
    const int MostDefeats = 4;

    readonly TestGame game = TestGame.Started();

    int defeats;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Commanders_win_the_isles_by_themselves()
    {
        // The lord is reset before he enters, so the client starts with the fronts as they are
        // now.
        game.Realm.Realm.Do(world => StartAnew(world, world.FindPlayer("Corunne")!));
        game.EnterAs("corunne");
        game.Wait(1);
        game.Click("5133_BTN_GoToWar");
        foreach (var front in Fronts)
        {
            game.BothUntil(() => CSLocalMapViewController.PlayedFront == front && !CSUtils.Instance.IsHUDMainBtnState);
            while (Next() is { } troop)
                Win(troop);
            game.Click("5293_BTN_Right");
        }
        game.BothUntil(() => game.Text("5293_LBL_Main") == "Tollmouth");
    }

    /// <summary>Resets all fronts, except for the player's own gate.</summary>
    static void StartAnew(Realm.World world, Realm.Player lord)
    {
        // The keys are copied to a list first, because the loop removes entries from the same
        // collection.
        foreach (var front in lord.Nations.Keys.Where(front => front > Fronts[0]).ToList())
        {
            lord.Nations.Remove(front);
            lord.TroopPositions.Remove(front);
        }
        Realm.Fronts.Open(world, lord, Fronts[0]);
        lord[_FIN_LAST_PLAYSCENARO_NATID] = Fronts[0];
    }

    /// <summary>The position that can be attacked next; null if there is none.</summary>
    static CSObjectSprite? Next() =>
        CSCharacterObjectInfoManager.Instance.FindObjectInfo("CompulsorySprite/Etc/World_MAttackable_Sign")?.Owner.Parent!.Get<CSObjectSprite>();

    void Win(CSObjectSprite troop)
    {
        var position = troop.Par2;
        // Aims at the middle of the sprite, whose place in the world has to be turned into a place
        // on the screen.
        game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(troop.Owner.WorldPosition + new Vector3(troop.Sprite!.Centre, 0)));
        game.Press();
        game.Release();
        game.Until(() => game.Sees("5292_BTN_Corps"));
        game.Click("5292_BTN_Corps");
        if (game.Sees("160_BTN_Select"))
            game.Click("160_BTN_Select");
        game.BothUntil(() => Battle.PlayerAttackTurn || CSPlayer.Instance.GetPlayerData(0, _FIN_PC_OPTION_ENTRUST) == 1);
        // Needed only once: when the option is on, later battles begin with it and show no lesson.
        if (troop.Par1 > Fronts[0] && CSPlayer.Instance.GetPlayerData(0, _FIN_PC_OPTION_ENTRUST) != 1)
        {
            Assert.Equal("Here your commanders choose for themselves.", game.Text("5466_LBL_TutorialLable"));
            game.Click("WIN_TGL_Entrust");
        }
        while (!IsHome)
        {
            if (troop.Par1 == Fronts[0] && Battle.PlayerAttackTurn)
                Strike();
            // Lets the strike take effect first. Otherwise the wait below could end at once on the
            // same turn, and the player would strike twice.
            game.Pass(Clock.Step);
            game.BothUntil(() => IsHome || troop.Par1 == Fronts[0] && Battle.PlayerAttackTurn, minutes: 10);
        }
        var isWon = CSPlayer.Instance.GetPlayerInfo(0).IsClearTroopsPos(troop.Par1, position);
        // A defeat is counted only when the position isn't won, so the fourth still passes and the
        // fifth ends the test.
        Assert.True(isWon || ++defeats <= MostDefeats, $"Position {position}:\n{game.Screen}");
        game.Click(isWon ? "5322_BTN_ResultOccupation" : "5322_BTN_ResultCancel");
    }

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    /// <summary>
    /// The result window shows this button after a defeat too, so it tells that the battle is over,
    /// not who won.
    /// </summary>
    bool IsHome => CSPlayer.Instance.PlayerSpecialState == SPECIALSTATE.None && game.Sees("5322_BTN_ResultOccupation");

    /// <summary>Attacks the nearest enemy. On the first front, commanders can't fight automatically yet.</summary>
    void Strike()
    {
        // Nearest means furthest to the left on the screen. At least one living enemy must have a
        // window.
        var enemy = Battle.Battledata.BattleObjects.Select(one => one.Value)
            .Where(one => one is { BOType: KXTarget.ANOTHER_01, IsDead: false, BattleWindow: not null }).MinBy(one => one.BattleWindow!.Rect.X)!;
        game.MoveTo(enemy.BattleWindow!.Rect.Position + new Vector2(20, 80));
        game.Click("693_BTN_Skill_1");
    }
}
