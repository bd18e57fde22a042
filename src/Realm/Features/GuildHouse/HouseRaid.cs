using System.Numerics;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>A lord in the house of another guild, from the gate to the postern: what he searches, and what becomes of the loot.</summary>
/// <param name="neighbour">The troop of somebody whom nobody plays.</param>
sealed class HouseRaid(GuildYard yard, Player raider, FieldTroop? neighbour = null)
{
    /// <summary>From so far a door can be reached. The troops of clients may be a little ahead of ours.</summary>
    const float AtDoor = 230;

    static readonly TimeSpan Haste = TimeSpan.FromSeconds(1);
    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(5);

    /// <summary>Neighbours look into every corner.</summary>
    static readonly TimeSpan Leisure = TimeSpan.FromSeconds(20);

    static readonly GUILD_AGITBLDG[] Searchable = [GUILDAGIT_MAIN_BLDG, GUILDAGIT_MINE_BLDG, GUILDAGIT_CRAFT_BLDG, GUILDAGIT_DUNGEON_BLDG];

    readonly HashSet<GUILD_AGITBLDG> searched = [];
    DateTime? searches;
    bool isOver;

    World World => yard.World;

    Guild Owner => yard.Guild;

    /// <summary>Whether it goes on without anybody who looks on.</summary>
    public bool IsNeighbours => neighbour is not null;

    FieldTroop? Troop => neighbour ?? yard.Field.TroopOf(raider);

    /// <summary>Begins to search. He must not move meanwhile.</summary>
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

    /// <summary>Takes what he has found.</summary>
    public void Take(GUILD_AGITBLDG building)
    {
        if (Troop is { State: TroopState.Plunders } && searches + FlagWarRules.Search - Haste <= World.Now
            && IsAt(building) && Searchable.Contains(building) && searched.Add(building))
        {
            var spoil = SpoilIn(building);
            raider.Take((long)building, spoil);
            Owner.RaidedAt = World.Now;
            Owner.Note(new(FlagDeedKind.Taken, raider.Id, 0, raider.Guild?.Id ?? 0, (long)building, spoil.Points, World.Now));
            yard.Field.Audience.Command(PCCOMMAND_GC_UPDATE_UI_GUILDAGIT_PAR1, 0);
        }
        StopSearch();
    }

    /// <summary>Goes out by the postern. What he carries is his, and the flag points his guild's.</summary>
    public void Escape()
    {
        if (isOver || raider.Loot.Count == 0 || Troop is { State: TroopState.InBattle } || !IsAt(GUILDAGIT_PORTAL_BLDG))
            return;
        // A neighbour's guild may have let him go meanwhile.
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
        guild.Members[raider.Id][_FIN_GMEM_ACC_FLAGWAR_POINT] += points;
        guild.Note(new(FlagDeedKind.BroughtHome, raider.Id, 0, Owner.Id, 0, points, World.Now));
        raider.Loot.Clear();
        raider.TellLoot();
        End(PCCOMMAND_GC_SUCCESS_GFW_PAR0);
    }

    /// <summary>He is beaten, or the time is over.</summary>
    public void Fail(Player? by = null)
    {
        if (isOver)
            return;
        Drop(by);
        End(PCCOMMAND_GC_FAIL_GFW_PAR0);
    }

    /// <summary>His time is over. A fight that is still on is fought out first.</summary>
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

    /// <summary>Everything goes back to where he has found it.</summary>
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

    /// <summary>The computer leads a neighbour from door to door, and then to the postern.</summary>
    public void GoOn()
    {
        if (isOver || neighbour is not { State: TroopState.Ready })
            return;
        var doors = Searchable.Where(one => !searched.Contains(one) && SpoilIn(one).Points > 0).ToList();
        if (doors.Count == 0)
            yard.Field.Send(neighbour, yard.DoorOf(GUILDAGIT_PORTAL_BLDG), raider.Loot.Count > 0 ? Escape : () => Fail());
        else
            yard.Field.Send(neighbour, yard.DoorOf(doors[0]), () =>
            {
                Search();
                neighbour.Later(World, Leisure, () =>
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
            yard.Field.After(LastLook, () => yard.Field.Leave(raider));
            return;
        }
        yard.EndRaid(raider);
        yard.Field.Remove(neighbour);
        if (!yard.Field.Lords.Any())
            yard.Field.Close();
    }

    bool IsAt(GUILD_AGITBLDG building) => Vector2.Distance(Troop!.PlaceAt(World.Now), yard.DoorOf(building)) <= AtDoor;

    /// <summary>What there is to take in a building. Neighbours take half as much.</summary>
    Spoil SpoilIn(GUILD_AGITBLDG building)
    {
        return new(Owner.Id, Share(Owner.House[(long)building][_FIN_GCBLD_FLAGWAR_POINT]),
            Of(GUILDAGIT_MINE_BLDG, _FIN_GLD_SILVER), Of(GUILDAGIT_MINE_BLDG, _FIN_GLD_IRON),
            Of(GUILDAGIT_CRAFT_BLDG, _FIN_GLD_SPIRIT));

        long Of(GUILD_AGITBLDG store, long var) => building == store ? Share(Owner[var]) : 0;

        long Share(long amount) => FlagWarRules.TakenOf(amount, World.State.GlobalValues[_FIN_GLOVAR_FLAGWAR_STEALPERCENT] / (neighbour is null ? 1 : 2));
    }
}
