using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// Some lords go through a dungeon together. They have a stronghold to hold: those who live there do not wait for ever, and the way is lost
/// when it falls.
/// </summary>
/// <param name="channel">On which the party talks: that of the room where it has met.</param>
sealed class Expedition(World world, long row, long channel) : DungeonAim(world, row)
{
    /// <summary>Above it lie the sky, the sea and the far walls of cellars.</summary>
    public const float Horizon = 290;

    /// <summary>Below it the pictures have crates, coils of rope, chests, or the sea.</summary>
    public const float Foreground = 525;

    /// <summary>How many blows the stronghold takes.</summary>
    const long Blows = 60;

    /// <summary>Where the stronghold is struck: beside its towers, which would hide whoever stands nearer.</summary>
    static readonly Vector2 BeforeGate = new(130, 40);

    /// <summary>The lords stand close together, for on some maps the path is narrow.</summary>
    static readonly Vector2[] Camp = [new(0, 0), new(88, 22), new(-84, 18), new(46, 60)];

    static readonly TimeSpan FirstMarch = TimeSpan.FromSeconds(45);
    static readonly TimeSpan NextMarch = TimeSpan.FromSeconds(75);
    static readonly TimeSpan Blow = TimeSpan.FromSeconds(8);

    readonly HashSet<FieldTroop> marching = [];
    FieldTroop? stronghold;

    public override long Channel => channel;

    public override Ground Ground { get; } =
        new(Ground.Walls(world.Options.Content, "Mesh/DunCollision/ShieldBrg_Col")) { Ends = Ground.Screens(1, Horizon, Foreground) };

    public override long? Winner => stronghold!.Record[_FIN_TROOPOBJ_HP] > 0 || Enemies.All(one => one.IsBeaten) ? base.Winner : Field.Right;

    protected override long CardsLeft => _FIN_PC_DUN_LEFTCOUNT;

    public override void Build()
    {
        stronghold = Field.Add(
            new Record { [_FIN_TROOPOBJ_NID] = -1, [_FIN_TROOPOBJ_HP] = Cell("DG_SHIELD_HP") }, Field.Left, new(Cell("DG_SHIELD_XPOS"), Cell("DG_SHIELD_YPOS")));
        base.Build();
        // One after the other they come for the stronghold. Their master stays.
        foreach (var (number, enemy) in Enemies.SkipLast(1).Index())
        {
            Field.After(FirstMarch + number * NextMarch, () =>
            {
                marching.Add(enemy);
                if (enemy.State == TroopState.Ready)
                    GoOn(enemy);
            });
        }
    }

    public override Vector2 Start(long team, int number) => base.Start(team, number) + Camp[number % Camp.Length];

    public override void Introduce(Player lord, Player other)
    {
        base.Introduce(lord, other);
        OtherLords.ShowArmy(lord, other);
    }

    /// <summary>Whoever counts on him hears that he has gone home.</summary>
    public override void Leave(Player lord)
    {
        base.Leave(lord);
        if (Field.IsOver)
            return;
        foreach (var other in Field.Lords.Where(one => one != lord))
            other.Message("CHATLOG_Expedition_Left", lord.Id);
    }

    /// <summary>Who comes back after he was cut off knows nothing of the channel any more.</summary>
    public override void Announce(Player lord) => lord.Command(PacketCommandID.PCOMMANDID_GC_ENTERED_DUN_PAR1, channel);

    public override void GoOn(FieldTroop troop)
    {
        if (marching.Contains(troop))
            Field.Send(troop, stronghold!.Home + BeforeGate, () => Strike(troop));
    }

    /// <summary>
    /// Those who play themselves have their choice first: for half of the time nobody takes from them whoever stands where they go, or the master of
    /// the place. Whoever comes for the stronghold is everybody's business.
    /// </summary>
    public override IEnumerable<FieldTroop> Choose(FieldTroop hunter, IReadOnlyList<FieldTroop> prey)
    {
        var now = World.Now;
        if (now - Field.Began >= TimeSpan.FromMinutes(Cell("DG_REQ_TIME")) / 2)
            return prey;
        var kept = Field.Troops.Where(one => one.Lord is not null && !Field.IsLed(one))
            .Select(one => prey.MinBy(enemy => Vector2.Distance(enemy.PlaceAt(now), one.Goal))).Append(Enemies.Last()).ToHashSet();
        return prey.Where(one => marching.Contains(one) || !kept.Contains(one));
    }

    void Strike(FieldTroop enemy)
    {
        stronghold!.Record[_FIN_TROOPOBJ_HP] = Math.Max(0, stronghold.Record[_FIN_TROOPOBJ_HP] - Cell("DG_SHIELD_HP") / Blows);
        enemy.Record[_FIN_TROOPOBJ_KILLTROOPS]++; // which lets clients show the blow
        enemy.Later(World, Blow, () => Strike(enemy));
        Field.Check();
    }
}
