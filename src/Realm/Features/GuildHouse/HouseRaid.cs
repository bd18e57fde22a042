using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A player's raid on the house of another guild, from the gate to the postern at the back: the search of its buildings, and the loot.</summary>
/// <param name="neighbour">The raider's troop if he is a neighbour; null if he has a client.</param>
sealed class HouseRaid(GuildYard yard, Player raider, FieldTroop? neighbour = null)
{
    /// <summary>The message for raiders when there is nothing left to take.</summary>
    public const string LockedUp = "TEXTBOX_Plunder_Locked";

    /// <summary>The distance from which a door can be reached. Positions on clients may be a little ahead of those here.</summary>
    const float AtDoor = 230;

    static readonly TimeSpan Tolerance = TimeSpan.FromSeconds(1);
    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(5);

    /// <summary>The time in which neighbours search a building.</summary>
    static readonly TimeSpan SearchOfNeighbour = TimeSpan.FromSeconds(20);

    readonly HashSet<GUILD_AGITBLDG> searched = [];
    readonly HashSet<Player> beaten = [];
    DateTime? searches;
    bool isOver;

    World World => yard.World;

    Guild Owner => yard.Guild;

    /// <summary>Whether the raider is a neighbour, so that the raid needs no players on the field.</summary>
    public bool IsNeighbours => neighbour is not null;

    /// <summary>How much the raider finds, in percent of the normal amount. Neighbours find half as much.</summary>
    long Percent => World.State.GlobalValues[_FIN_GLOVAR_FLAGWAR_STEALPERCENT] / (neighbour is null ? 1 : 2);

    FieldTroop? Troop => neighbour ?? yard.Field.TroopOf(raider);

    /// <summary>Counts a victory. False if the raider has beaten this defender before: a friend could let himself be beaten again and again.</summary>
    public bool Beats(Player defender) => beaten.Add(defender);

    /// <summary>Begins to search a building. The raider must not move meanwhile.</summary>
    public void Search()
    {
        if (isOver || Troop is not { State: TroopState.Ready } troop)
            return;
        yard.Field.Halt(troop);
        (troop.State, searches) = (TroopState.Plunders, World.Now);
        yard.Field.Audience.Command(PCCOMMAND_GC_START_STEALANI_GUILDAGIT_PAR1, troop.Id);
    }

    public void StopSearch()
    {
        searches = null;
        if (Troop is not { State: TroopState.Plunders } troop)
            return;
        troop.State = TroopState.Ready;
        yard.Field.Audience.Command(PCCOMMAND_GC_CANCEL_STEALANI_GUILDAGIT_PAR1, troop.Id);
    }

    /// <summary>Takes the loot of a building after the search.</summary>
    public void Take(GUILD_AGITBLDG building)
    {
        if (Troop is { State: TroopState.Plunders } && searches + FlagWarRules.Search - Tolerance <= World.Now
            && IsAt(building) && Guild.Searchable.Contains(building) && searched.Add(building))
        {
            var spoil = Owner.SpoilIn(building, Percent);
            if (spoil.IsNothing)
                raider.Message(LockedUp);
            else
            {
                raider.Take((long)building, spoil);
                Owner.RaidedAt = World.Now;
                Owner.Note(new(FlagDeedKind.Taken, raider.Id, 0, raider.Guild?.Id ?? 0, (long)building, spoil.Points, World.Now));
            }
            yard.Field.Audience.Command(PCCOMMAND_GC_UPDATE_UI_GUILDAGIT_PAR1, 0);
        }
        StopSearch();
    }

    /// <summary>Leaves by the postern. Silver and iron then belong to the raider, flag points and morale to his guild.</summary>
    public void Escape()
    {
        if (isOver || raider.Loot.Count == 0 || Troop is { State: TroopState.InBattle } || !IsAt(GUILDAGIT_PORTAL_BLDG))
            return;
        // The raider may have lost his guild meanwhile, if he is a neighbour.
        if (raider.Guild is not { } guild)
        {
            Fail();
            return;
        }
        var points = raider.Loot.Values.Sum(spoil => spoil.Points);
        var gained = Goods.Silver(raider.Loot.Values.Sum(spoil => spoil.Silver)) + Goods.Iron(raider.Loot.Values.Sum(spoil => spoil.Iron));
        foreach (var (building, spoil) in raider.Loot)
        {
            if (guild.House.TryGetValue(building, out var own))
                own[_FIN_GCBLD_FLAGWAR_POINT] += spoil.Points;
            guild[_FIN_GLD_SPIRIT] += spoil.Morale;
        }
        raider.Receive(gained);
        raider.TellGain(gained);
        if (raider.Loot.Values.Sum(spoil => spoil.Morale) is > 0 and var morale)
            raider.Message("TEXTBOX_Plunder_Morale", points, morale);
        else
            raider.Message("TEXTBOX_Plunder_Home", points);
        yard.TellEnd("TEXTBOX_Plunder_Lost", raider, points);
        foreach (var member in Owner.Lords().Where(one => one is { Client: null, Habits: null }))
            TellLater(member);
        guild.Members[raider.Id][_FIN_GMEM_ACC_FLAGWAR_POINT] += points;
        guild.Note(new(FlagDeedKind.BroughtHome, raider.Id, 0, Owner.Id, 0, points, World.Now));
        raider.Loot.Clear();
        raider.TellLoot();
        End(PCCOMMAND_GC_SUCCESS_GFW_PAR0);
    }

    /// <summary>Tells a member who is offline what was taken. All raids until he reads it are summed up in one letter.</summary>
    void TellLater(Player member)
    {
        const string robbed = "TEXTBOX_Plunder_News";
        var loot = raider.Loot.Values;
        long[] lost = [loot.Sum(one => one.Silver), loot.Sum(one => one.Iron), loot.Sum(one => one.Morale)];
        if (lost.Sum() == 0)
            return;
        if (World.State.LettersTo(member.Id).FirstOrDefault(letter => letter is { IsRead: false, Text: robbed }) is { } earlier)
        {
            lost = [.. lost.Zip(earlier.Numbers, (now, before) => now + before)];
            World.State.Letters.Remove(earlier);
        }
        member.Write(robbed, lost[0], lost[1], lost[2]);
    }

    /// <summary>Ends the raid without success.</summary>
    public void Fail(Player? by = null)
    {
        if (isOver)
            return;
        Drop(by);
        End(PCCOMMAND_GC_FAIL_GFW_PAR0);
    }

    /// <summary>Ends the raid because the raider's time is over. If he is in a battle, it is finished first.</summary>
    public void Expire()
    {
        if (isOver)
            return;
        if (Troop is { State: TroopState.InBattle })
        {
            yard.Field.After(LastLook, Expire);
            return;
        }
        raider.Message("TEXTBOX_Plunder_TimeOver");
        Fail();
    }

    /// <summary>Ends the raid, and returns the loot to the buildings.</summary>
    public void Drop(Player? by = null)
    {
        if (isOver)
            return;
        isOver = true;
        if (raider.Loot.Count > 0)
        {
            var points = raider.Loot.Values.Sum(spoil => spoil.Points);
            Owner.Note(new(FlagDeedKind.Saved, by?.Id ?? 0, raider.Id, raider.Guild?.Id ?? 0, 0, points, World.Now));
            raider.Write("TEXTBOX_Plunder_Dropped");
            yard.TellEnd("TEXTBOX_Plunder_Saved", raider, points);
        }
        else
            yard.TellEnd("TEXTBOX_Plunder_Empty", raider);
        raider.GiveBackLoot();
        yard.Field.Audience.Command(PCCOMMAND_GC_UPDATE_UI_GUILDAGIT_PAR1, 0);
    }

    /// <summary>Lets the computer lead a neighbour from building to building, and then to the postern.</summary>
    public void GoOn()
    {
        if (isOver || neighbour is not { State: TroopState.Ready })
            return;
        var doors = Owner.OpenDoors(Percent).Except(searched).ToList();
        if (doors.Count == 0)
            yard.Field.Send(neighbour, yard.DoorOf(GUILDAGIT_PORTAL_BLDG), raider.Loot.Count > 0 ? Escape : () => Fail());
        else
            yard.Field.Send(neighbour, yard.DoorOf(doors[0]), () =>
            {
                Search();
                neighbour.Later(World, SearchOfNeighbour, () =>
                {
                    Take(doors[0]);
                    GoOn();
                });
            });
    }

    void End(int effect)
    {
        isOver = true;
        raider.Command(effect);
        if (neighbour is null)
        {
            // The raider can't be attacked any more, and can't take more.
            if (Troop is { IsBeaten: false } troop)
                troop.State = TroopState.Rests;
            Troop!.Later(World, LastLook, () => yard.Field.Leave(raider));
            return;
        }
        yard.EndRaid(raider);
        yard.Field.Remove(neighbour);
        if (!yard.Field.Lords.Any())
            yard.Field.Close();
    }

    bool IsAt(GUILD_AGITBLDG building) => Vector2.Distance(Troop!.PlaceAt(World.Now), yard.DoorOf(building)) <= AtDoor;
}
