using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>A run through a dungeon for several players. They also have a stronghold: some enemies attack it, and the run is lost when it falls.</summary>
/// <param name="channel">The chat channel of the room in which the players have met.</param>
sealed class Expedition(World world, long row, long channel) : DungeonAim(world, row)
{
    /// <summary>The upper end of the area in which troops can walk. Above it are the sky, the sea and the far walls of cellars.</summary>
    public const float Horizon = 290;

    /// <summary>The lower end. Below it the pictures show crates, ropes, chests or the sea.</summary>
    public const float Foreground = 525;

    /// <summary>The number of attacks that destroy the stronghold.</summary>
    const long Blows = 60;

    /// <summary>Where enemies attack the stronghold: beside its towers, which would hide anybody nearer.</summary>
    static readonly Vector2 BeforeGate = new(130, 40);

    /// <summary>The offsets of the players at the start. They are small, because on some maps the path is narrow.</summary>
    static readonly Vector2[] Camp = [new(0, 0), new(88, 22), new(-84, 18), new(46, 60)];

    static readonly TimeSpan FirstMarch = TimeSpan.FromSeconds(45);
    static readonly TimeSpan NextMarch = TimeSpan.FromSeconds(75);
    static readonly TimeSpan BlowInterval = TimeSpan.FromSeconds(8);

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
        // The enemies attack the stronghold one after the other. Only their boss stays.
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

    /// <summary>Tells the other players that he has left.</summary>
    public override void Leave(Player lord)
    {
        base.Leave(lord);
        if (Field.IsOver)
            return;
        foreach (var other in Field.Lords.Where(one => one != lord))
            other.Message("CHATLOG_Expedition_Left", lord.Id);
    }

    /// <summary>Sends the chat channel, which a client that was disconnected doesn't know any more.</summary>
    public override void Announce(Player lord) => lord.Command(PacketCommandID.PCOMMANDID_GC_ENTERED_DUN_PAR1, channel);

    public override void GoOn(FieldTroop troop)
    {
        if (marching.Contains(troop))
            Field.Send(troop, stronghold!.Home + BeforeGate, () => Strike(troop));
    }

    /// <summary>
    /// In the first half of the time, neighbours leave some enemies to the players: the boss, and those nearest to where players go. Enemies on their way to
    /// the stronghold are always attacked.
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
        enemy.Record[_FIN_TROOPOBJ_KILLTROOPS]++; // with this, clients show the attack
        enemy.Later(World, BlowInterval, () => Strike(enemy));
        Field.Check();
    }
}
