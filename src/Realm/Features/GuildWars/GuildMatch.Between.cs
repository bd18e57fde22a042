using System.Numerics;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GuildWarRules;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

// What is between the camps: flags and supply wagons, which give buffs to a side, and neutral troops.
sealed partial class GuildMatch
{
    /// <summary>The PBUFF_TYPE of buffs that count only in this war.</summary>
    const long HelpOfWar = 5;

    /// <summary>The distance at which a player takes a flag.</summary>
    const float Reached = 30;

    static readonly TimeSpan NextFlag = TimeSpan.FromMinutes(2);
    static readonly TimeSpan NextRiders = TimeSpan.FromMinutes(2);

    /// <summary>A wagon gives its buff again before it has ended.</summary>
    static readonly TimeSpan NextLoad = TimeSpan.FromSeconds(55);

    static readonly Vector2 BesideCaller = new(0, 40);

    static readonly Vector2[] FlagPlaces = [new(580, 392), new(340, 566), new(812, 566)];

    static readonly (long Position, Vector2 Place)[] Strangers =
        [(Riders, new(460, 306)), (Riders, new(716, 590)), (BreadCart, new(700, 306)), (Captain, new(440, 596))];

    void LayOut()
    {
        var weaker = Sides.Select(side => side.Guild).MinBy(guild => guild[_FIN_GLD_GWAR_ATTACKPOWER_SUM] / guild.Fighters().Count())!;
        foreach (var (position, place) in Strangers)
            Field.Add(position, Field.Nobody, place, army: ArmyFor(weaker, position));
        foreach (var (number, place) in FlagPlaces.Index())
            Lay(number, place);
    }

    /// <summary>The army of neutral troops and wagons: as many commanders as the guild's players have on average, at a lower level.</summary>
    Party ArmyFor(Guild guild, long position)
    {
        var armies = guild.Fighters().Select(lord => lord.Best.ToList()).Where(people => people.Count > 0).ToList();
        var (count, level) = armies.Count == 0 ? (1, 1) : (armies.Average(people => people.Count), armies.Average(people => people.Average(one => one[_FIN_LV])));
        var people = new Muster(World.Book).Enemies(position, World.State.NextId, (long)Math.Max(1, level * (position == Captain ? 0.9 : 0.75)));
        return new Party(null, new(people.Take((int)Math.Round(count)).ToDictionary()));
    }

    void Lay(int number, Vector2 place)
    {
        var flag = new Record { [_FIN_TROOPOBJ_TPOSID] = Flags[number % Flags.Length], [_FIN_TROOPOBJ_TYPE] = (long)TroopKind.Thing };
        Field.Add(flag, Field.Nobody, place).Sight = Reached;
    }

    /// <summary>Gives the buff of a flag to the whole side of a player who walks over it. After a while, another flag appears there.</summary>
    public override void Notice(FieldTroop flag, FieldTroop walker)
    {
        if (walker.Lord is null)
            return;
        var kind = flag.Record[_FIN_TROOPOBJ_TPOSID];
        Field.Remove(flag);
        Help(walker.Team, kind);
        Field.After(NextFlag, () => Lay(Array.IndexOf(Flags, kind) + 1, flag.Home));
    }

    /// <summary>Calls a supply wagon for the player's side. It gives a buff until it is beaten, for which the other side gets points.</summary>
    public void CallWagon(Player lord)
    {
        var wagon = Field.Add(SupplyWagon, TeamOf(lord)!.Value, Field.TroopOf(lord)!.PlaceAt(World.Now) + BesideCaller, army: ArmyFor(lord.Guild!, SupplyWagon));
        wagon.Record[_FIN_TROOPOBJ_CALLER_AID] = lord.Id;
        Unload();

        void Unload()
        {
            if (wagon.IsBeaten)
                return;
            Help(wagon.Team, SupplyWagon);
            Field.After(NextLoad, Unload);
        }
    }

    static TimeSpan? RecoveryOf(FieldTroop stranger) => stranger.Team == Field.Nobody ? NextRiders : null;

    void Help(long team, long thing)
    {
        var help = World.Cell("GWar", "GWAR_OBJ_USEBUF", thing);
        foreach (var lord in Field.Troops.Where(one => one.Team == team).Select(one => one.Lord).OfType<Player>())
        {
            Buffs.Begin(World, lord, help);
            ShowHelp(lord);
            // Clients don't count the time for buffs of other players. A second later, the buff has certainly ended.
            if (World.When(Buffs.Over, lord.Id, help) is { } end)
                Field.After(end - World.Now + TimeSpan.FromSeconds(1), () => ShowHelp(lord));
        }
    }

    IEnumerable<KeyValuePair<long, Record>> HelpOf(Player lord) => lord.Buffs.Where(one => World.Cell("PBuff", "PBUFF_TYPE", one.Key) == HelpOfWar);

    /// <summary>Sends the player's buffs to all others on the field.</summary>
    void ShowHelp(Player lord)
    {
        foreach (var other in Field.Audience.Members.Where(one => one != lord && one.Client is not null))
        {
            other.Command(PCCOMMAND_GC_INIT_GWARBUF_PAR1, lord.Id);
            foreach (var help in HelpOf(lord))
                other.Client!.Record(lord.Buffs.Whole(help.Value), lord.Id);
        }
    }

    void EndHelp(Player lord)
    {
        var ended = HelpOf(lord).Select(one => one.Key).ToList();
        if (ended.Count == 0)
            return;
        ended.ForEach(help => Buffs.End(World, lord, help));
        ShowHelp(lord);
    }
}
