/*
 * Plays a field of two teams inside a test realm, from the meeting of the troops to the way home.
 * The constructor enters two lords, opens a field with a small aim of its own, and lets corunne
 * join the left team and arden the right one. The tests then act as guests through requests, or
 * change the field directly through Do, and let time go by with Pass. The aim writes fights, flags
 * and the end into properties, which the tests compare with the realm's lords and with what the
 * guests know.
 */
using System.Numerics;
using Larkon.Realm;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Players against players on a field: two teams, a flag on the ground, and an end at a fixed time.</summary>
public sealed class FieldTests : IDisposable
{
    const long AtHome = 0, InDungeon = 3;

    readonly TestRealm realm = new(hasNeighbours: true);
    readonly Guest host;
    readonly Skirmish skirmish;
    Guest guest;

    public FieldTests()
    {
        (host, guest) = (realm.Enter("corunne"), realm.Enter("arden"));
        // The aim needs the world, which the callback hands over, so a local carries it out. This
        // relies on Do having run the callback before it returns.
        Skirmish? begun = null;
        realm.Realm.Do(world => Field.Open(begun = new Skirmish(world)));
        skirmish = begun!;
        Do(() => skirmish.Field.Join(Lord("corunne"), Field.Left));
        Do(() => skirmish.Field.Join(Lord("arden"), Field.Right));
    }

    public void Dispose() => realm.Dispose();

    /// <summary>A minimal aim that records what happens.</summary>
    sealed class Skirmish(World world) : Aim(world, row: 201)
    {
        public static readonly Vector2 Flag = new(576, 450);

        public List<(Player? Winner, Player? Loser)> Fights { get; } = [];

        public List<Player?> Flags { get; } = [];

        public long? Ended { get; private set; }

        public override Absence WhenCutOff => Absence.Rests;

        public override void Build()
        {
            // The flag is a troop without a lord, and its sight of 20 decides how near a walker
            // must come before Notice is called.
            Field.Add(new Realm.Record(), Field.Left, Flag).Sight = 20;
            Field.After(TimeSpan.FromMinutes(8), () => Field.End(() => Field.Right));
        }

        /// <summary>
        /// The first number gives y = 450 and the next one 490, so members of a team don't start on
        /// the same spot.
        /// </summary>
        public override Vector2 Start(long team, int number) => new(team == Field.Left ? 200 : 900, 450 + 40 * number);

        public override void EndFight(FieldTroop winner, FieldTroop loser) => Fights.Add((winner.Lord, loser.Lord));

        /// <summary>
        /// Removing the flag at once keeps a later walker from being noted as well.
        /// </summary>
        public override void Notice(FieldTroop troop, FieldTroop walker)
        {
            Flags.Add(walker.Lord);
            Field.Remove(troop);
        }

        public override void End(long winner) => Ended = winner;
    }

    /// <summary>
    /// Settles the realm after the change, so that a test can check its effects right away.
    /// </summary>
    void Do(Action action)
    {
        realm.Realm.Do(_ => action());
        realm.Settle();
    }

    Player Lord(string name) => realm.Lord(name);

    FieldTroop TroopOf(string name) => skirmish.Field.TroopOf(Lord(name))!;

    void Pass(double seconds) => realm.Pass(seconds);

    /// <summary>
    /// Begins a fight between the two lords. The first request comes from 700 units away (200 to
    /// 900) and must be refused; the same request succeeds once the left troop has been put where
    /// the other one stands.
    /// </summary>
    void Meet()
    {
        host.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, TroopOf("arden").Id, 0, 0, 0, 0, 0);
        Assert.Null(Lord("corunne").Battle); // too far away
        Do(() => TroopOf("corunne").Put(TroopOf("arden").Goal));
        host.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, TroopOf("arden").Id, 0, 0, 0, 0, 0);
    }

    [Fact]
    public void A_lord_attacks_another_one_and_both_play()
    {
        var men = Men("corunne");
        Meet();
        Assert.NotNull(Lord("arden").Battle);
        Assert.Same(Lord("arden").Battle, Lord("corunne").Battle);
        var (left, right) = (new Captain(realm, host), new Captain(realm, guest));
        // Both sides have to be played, or the battle would wait for one of them. The limit of
        // 1000 keeps a battle that never ends from hanging the test.
        for (var second = 0; second < 1000 && !left.IsOver; second++)
        {
            left.Watch();
            right.Watch();
            Pass(1);
        }
        Pass(6);

        Assert.Equal((Lord("corunne"), Lord("arden")), Assert.Single(skirmish.Fights));
        // The same result number tells both outcomes: 3 to 5 for the winner, 0 to 2 for the loser.
        Assert.InRange(host.Last(PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6).Numbers[0], 3, 5);
        Assert.InRange(guest.Last(PCCOMMAND_GC_PVP_BATTLE_RESULT_PAR6).Numbers[0], 0, 2);
        Assert.True(Men("corunne") < men, "it has cost soldiers");
        Assert.Equal((TroopState.Ready, TroopState.Down), (TroopOf("corunne").State, TroopOf("arden").State));
        Assert.Equal((InDungeon, InDungeon), (PlaceOf(host, "corunne"), PlaceOf(guest, "arden")));
        // The beaten troop gets up by itself within these 20 seconds, back at the start of its
        // team.
        Pass(20);
        Assert.Equal((TroopState.Ready, new Vector2(900, 450)), (TroopOf("arden").State, TroopOf("arden").Goal));
        Assert.Empty(realm.Reports);

        // Adds the soldiers of the commanders to the lord's own, so that moving men between the
        // two doesn't look like a loss.
        long Men(string name) => Lord(name)[_FIN_PC_TROOPS] + Lord(name).Commanders.Values.Sum(one => one[_FIN_CUR_FORCE]);
    }

    [Fact]
    public void The_end_decides_what_is_still_fought_and_leads_everybody_home()
    {
        // The fight begins about 30 seconds before the end at 480 seconds, and the next 31 seconds
        // lead just past it.
        Pass(8 * 60 - 30);
        Meet();
        Pass(31);
        Assert.Equal(Field.Right, skirmish.Ended);
        Assert.Single(skirmish.Fights);
        Pass(3);
        Assert.Equal((null, InDungeon), (Lord("corunne").Battle, PlaceOf(host, "corunne")));
        Pass(100);
        Assert.Equal((AtHome, AtHome), (PlaceOf(host, "corunne"), PlaceOf(guest, "arden")));
        Assert.Null(Lord("arden").Field);
        Assert.Empty(realm.Reports);
    }

    [Fact]
    public void Whoever_is_cut_off_waits_where_he_stood_and_nobody_attacks_him()
    {
        host.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, 700, 450);
        Pass(3);
        host.Socket.Close();
        realm.Settle();
        // The goal was x = 700 when he set out. Now it is the place he had reached after 3
        // seconds, so the troop has stopped.
        var place = TroopOf("corunne").Goal;
        Assert.InRange(place.X, 400, 480);
        // Arden stands on the very same spot, so distance can't be the reason why the attack is
        // refused.
        Do(() => TroopOf("arden").Put(place));
        guest.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, TroopOf("corunne").Id, 0, 0, 0, 0, 0);
        Assert.Null(Lord("arden").Battle);

        var back = realm.Enter("corunne");
        back.Ask(PCCOMMAND_CG_REQ_REJOIN_DUN_PAR0);
        Assert.Equal((InDungeon, TroopState.Ready, place), (PlaceOf(back, "corunne"), TroopOf("corunne").State, TroopOf("corunne").Goal));
    }

    [Fact]
    public void A_flag_is_taken_by_whoever_walks_over_it_first()
    {
        // Arden has 324 units to the flag and sets out 3 seconds before corunne, who has 376. Both
        // ways lead across it, but a single entry is expected.
        guest.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, 300, 450);
        Pass(3);
        Assert.Empty(skirmish.Flags);
        host.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, 800, 450);
        Pass(6);
        Assert.Equal([Lord("arden")], skirmish.Flags);
    }

    [Fact]
    public void Neighbours_of_two_teams_fight_it_out_among_themselves()
    {
        Do(() =>
        {
            // Even numbers go to team 1 and odd ones to team 2, so eight lords make four on each
            // side.
            foreach (var (number, lord) in OtherLords.LikeHim(skirmish.World, Lord("corunne")).Where(one => one.Client is null).Take(8).Index())
                skirmish.Field.Add(lord, number % 2 + 1);
        });
        for (var second = 0; second < 60 && Fighting is null; second++)
            Pass(1);
        // The range begins 150 units in front of either start, at 200 and 900.
        Assert.InRange(Fighting!.PlaceAt(skirmish.World.Now).X, 350, 750); // they meet on the way, not in a camp
        Pass(180);
        Assert.InRange(skirmish.Fights.Count, 4, 20);
        Assert.Empty(realm.Reports);
    }

    FieldTroop? Fighting => skirmish.Field.Troops.FirstOrDefault(one => one.State == TroopState.InBattle);

    /// <summary>
    /// Asks for the state that the guest's side knows, not for the one in the realm.
    /// </summary>
    long PlaceOf(Guest who, string name) => who.Know(_FIN_PC_ID, Lord(name).Id, _FIN_SYSTEM_STATE);
}
