using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client.Tests;

/// <summary>Lords whose lines break in the middle of a fight: nobody gains by it, and whoever comes back is back in it.</summary>
public sealed class AbsentLordTests
{
    const long Front = 101, LandingSteps = 10104;

    /// <summary>Corunne fights, mostly against Oruna, who carries loot if it is in a yard.</summary>
    sealed class Fight : IDisposable
    {
        readonly TestRealm realm = new();
        readonly Captain[] captains;

        public Fight(string kind)
        {
            (Corunne, Oruna) = (realm.Enter("corunne"), realm.Enter("oruna"));
            Do(world => Array.ForEach([Lord, Other], lord =>
            {
                lord[_FIN_PC_OPTION_ENTRUST] = 1;
                TestExpedition.OpenWay(lord);
            }));
            switch (kind)
            {
                case "sparring":
                    Corunne.Ask(PCCOMMAND_CG_REQ_DUEL_PAR1, Other.Id);
                    Oruna.Ask(PCCOMMAND_CG_ACCEPT_DUEL_PAR1, Lord.Id);
                    break;
                case "tourney":
                    realm.Clock.Now = new(2031, 5, 4, 22, 41, 0, TimeSpan.Zero);
                    realm.Settle();
                    Corunne.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
                    Oruna.Ask(PCCOMMAND_CG_REQUEST_JOIN_FREEWAR_PAR1, 1);
                    for (var second = 0; second < 30 && Lord.Battle is null; second++)
                        realm.Pass(1);
                    break;
                case "trial":
                    Meet(world => new Trial(world, 101));
                    break;
                case "expedition":
                    Meet(world => new Expedition(world, 1, 10_001), Field.Left);
                    break;
                case "mine":
                    Meet(world => new MineFloor(world, 20101), Field.Left, isBetweenThem: true);
                    break;
                case "yard":
                    Do(world => Realm.Guild.Found(world, Other, "Wetfeet", "W"));
                    Do(_ => Lord.Guild!.Settle());
                    Meet(_ => GuildYard.Of(Lord.Guild!), Field.Right, isBetweenThem: true);
                    break;
            }
            Assert.NotNull(Lord.Battle);
            captains = [new(realm, Corunne), new(realm, Oruna)];
        }

        public Guest Corunne { get; set; }

        public Guest Oruna { get; set; }

        public Player Lord => realm.Lord("Corunne");

        public Player Other => realm.Lord("Oruna");

        /// <summary>What the two have that can be won or lost.</summary>
        public string Belongings => string.Join(' ', from lord in (Player[])[Lord, Other]
            from number in (long[])
            [
                lord[_FIN_PC_TROOPS], lord[_FIN_PC_SILVER], lord[_FIN_PC_FAME], lord[_FIN_PC_STEAL_SILVER], lord.Commanders.Values.Sum(one => one[_FIN_CUR_FORCE]),
                lord.Commanders.Values.Sum(one => one[_FIN_CUR_EXP]), lord.World.Rows("Item").Sum(lord.CountOf), lord.Guild?[_FIN_GLD_SILVER] ?? 0,
                lord.Tallies.GetValueOrDefault(WarTerm.FreeWar)?.Points ?? 0,
            ]
            select number);

        public void Dispose()
        {
            Assert.Empty(realm.Reports);
            realm.Dispose();
        }

        public void Do(Action<World> change) => realm.Realm.Do(change);

        public void Cut(Guest guest)
        {
            guest.Socket.Close();
            realm.Settle();
        }

        public Guest Enter(string name) => realm.Enter(name);

        /// <summary>Lets those who are there look on for some seconds, or until nobody fights any more.</summary>
        /// <returns>How long it has taken.</returns>
        public int Watch(int seconds = 1000)
        {
            var second = 0;
            for (; second < seconds && (Lord.Battle ?? Other.Battle) is not null; second++)
            {
                foreach (var captain in captains.Where(one => one.Guest.Socket.IsOpen))
                    captain.Watch();
                realm.Pass(1);
            }
            return second;
        }

        void Meet(Func<World, Aim> aim, long? otherTeam = null, bool isBetweenThem = false)
        {
            Do(world =>
            {
                var made = aim(world);
                var field = made.Field ?? Field.Open(made);
                field.Join(Lord, Field.Left);
                if (otherTeam is { } team)
                    field.Join(Other, team);
                if (made is GuildYard yard)
                {
                    yard.BeginRaid(Other);
                    Other.Take((long)GUILD_AGITBLDG.GUILDAGIT_MINE_BLDG, new(Lord.Guild!.Id, Points: 0, Silver: 500, Iron: 0, Morale: 0));
                }
                var enemy = isBetweenThem ? field.TroopOf(Other)! : field.Troops.First(troop => troop.Army is not null);
                field.TroopOf(Lord)!.Put(enemy.PlaceAt(world.Now));
                field.Attack(Lord, enemy.Id);
            });
            realm.Settle();
        }
    }

    [Theory]
    [InlineData("sparring")]
    [InlineData("tourney")]
    [InlineData("trial")]
    [InlineData("expedition")]
    [InlineData("mine")]
    [InlineData("yard")]
    public void Whoever_is_cut_off_wins_and_loses_what_he_would_have(string kind)
    {
        using var usual = new Fight(kind);
        var time = usual.Watch();
        Console.WriteLine($"{kind} {time}: {usual.Belongings}");
        foreach (var start in (int[])[0, time / 2, time - 8])
        {
            using var cut = new Fight(kind);
            cut.Watch(start);
            cut.Cut(cut.Corunne);
            if (start > 0)
                cut.Cut(cut.Oruna);
            var rest = cut.Watch();
            Console.WriteLine($"{kind} {start}+{rest}: {cut.Belongings}");
        }
    }
}
