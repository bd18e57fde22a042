using System.Numerics;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

// Where he fights when there is no war.
sealed partial class Evening
{
    const long FirstFloorOfMine = 20101;

    static readonly TimeSpan LongestWalk = TimeSpan.FromMinutes(12);

    /// <summary>Where he has lost today. He comes back when he has grown.</summary>
    readonly HashSet<long> lost = [];

    bool TakePastime()
    {
        for (var tried = 0; tried < pastimes.Length; tried++)
        {
            if (pastimes[next++ % pastimes.Length]())
                return true;
        }
        return false;
    }

    /// <summary>The next position that is no stronger than he is, or once more the one that brings most fame.</summary>
    bool Campaign()
    {
        var able = (from front in Lord.TroopPositions
                    where World.Cell("Nation", "NAT_TYPE", front.Key) == 1
                    from position in front.Value.Keys
                    let row = (Func<string, long>)(column => World.Cell("TroopsPosition", column, position))
                    where row("TPOS_LV") <= Lord[_FIN_PC_LEVEL] && row("TPOS_NEED_ORDER") <= Lord[_FIN_PC_ORDER] && !lost.Contains(position)
                        && Larkon.Realm.Campaign.Position(World, Lord, front.Key, position)?[_FIN_TROOPS_POS_TODAY_LEFT] > 0
                        && ((long[])[row("TPOS_REQ_ATK"), row("TPOS_REQ_SPAWN")]).All(before => before == 0 || Lord.HasWon(World.Cell("TroopsPosition", "TPOS_NAT", before), before))
                    orderby Lord.HasWon(front.Key, position), row("TPOS_DROP_FAME") descending
                    select (Front: front.Key, Position: position)).ToList();
        if (able.Count == 0)
            return false;
        var (where, enemy) = able[0];
        var victories = Lord.Done.GetValueOrDefault((long)Deed.WinBattle);
        resident.Source = Sources.Campaign;
        resident.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, where, enemy);
        if (!FightOut())
            return false;
        if (Lord.Done.GetValueOrDefault((long)Deed.WinBattle) == victories)
            lost.Add(enemy);
        return true;
    }

    /// <summary>His people fight by themselves, and he looks on.</summary>
    /// <returns>Whether there was a battle.</returns>
    bool FightOut()
    {
        if (Lord.Battle is null)
            return false;
        while (Lord.Battle is not null)
            resident.Pass(1);
        return true;
    }

    /// <summary>The nearest lord of the ladder whom he hasn't fought yet. After five of them he takes his silver.</summary>
    bool Climb()
    {
        if (Lord[_FIN_PC_COMPE_PRESENT] < 1)
            return false;
        resident.Ask(PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0);
        var slot = Enumerable.Range(0, (int)GameConstants.CONST_MAX_COMPETE_USERCOUNT).FirstOrDefault(one => Lord[_FIN_COMPE_TAID1 + one] > 0 && Lord[_FIN_COMPE_ST_TAID1 + one] == 0, -1);
        if (slot < 0)
        {
            if (Lord[_FIN_COMPE_CONWIN] > 0)
                Earn(Sources.Ladder, PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0);
            if (ServerTime.ToDate(Lord[_FIN_COMPE_RE_TIME]) > World.Now)
                return false;
            resident.Ask(PCCOMMAND_CG_COMPETE_LIST_PAR0);
            slot = 0;
        }
        resident.Source = Sources.Ladder;
        resident.Ask(PCCOMMAND_CG_ATTACK_COMPETE_PAR2, Lord[_FIN_COMPE_TAID1 + slot], slot + 1);
        return FightOut();
    }

    /// <summary>A trial of his level, once an evening.</summary>
    bool Try()
    {
        var trial = World.Rows("Dungeon").Where(row => World.Cell("Dungeon", "DG_MODE", row) == 1 && World.Cell("Dungeon", "DG_CMD_REQLV", row) <= Lord[_FIN_PC_LEVEL])
            .DefaultIfEmpty().MaxBy(row => World.Cell("Dungeon", "DG_CMD_REQLV", row));
        if (trial == 0 || hasTried)
            return false;
        hasTried = true;
        resident.Source = Sources.Trials;
        resident.Ask(PCCOMMAND_CG_START_PDUNGEON_PAR1, trial);
        if (Lord.Field is not { } field)
            return false;
        Hunt(field, World.Now + LongestWalk);
        resident.Pass(3);
        Earn(Sources.Trials, PCCOMMAND_CG_SELECT_RETURN_DUN_PAR1, 0);
        resident.Ask(PCCOMMAND_CG_EXITDUNGEON);
        return true;
    }

    bool hasTried;

    /// <summary>Down into the mine, once an evening, for as long as the lamp oil lasts.</summary>
    bool Mine()
    {
        if (hasMined)
            return false;
        hasMined = true;
        resident.Source = Sources.Mine;
        resident.Do(client => client.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, FirstFloorOfMine, 0));
        if (Lord.Field is not { } field)
            return false;
        Hunt(field, World.Now + LongestWalk);
        resident.Do(client => client.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1));
        return true;
    }

    bool hasMined;

    /// <summary>Goes from one enemy to the next, until nobody is left, or it is time to go.</summary>
    void Hunt(Field field, DateTime until)
    {
        while (Lord.Field == field && !field.IsOver && World.Now < until || Lord.Battle is not null)
        {
            if (FightOut())
                continue;
            var own = field.TroopOf(Lord);
            var here = own?.PlaceAt(World.Now) ?? Vector2.Zero;
            var foe = own is not { State: TroopState.Ready } ? null : field.Troops
                .Where(one => one is { State: TroopState.Ready, IsBeaten: false } && one != own && one.Army is not null | one.Lord is not null && field.Aim.AreFoes(own, one) && CanBeat(one))
                .MinBy(one => Vector2.Distance(here, one.PlaceAt(World.Now)));
            if (foe is null)
                resident.Pass(1);
            else if (Vector2.Distance(here, foe.PlaceAt(World.Now)) <= field.Aim.Reach(foe))
            {
                resident.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, foe.Id, 0, 0, 0, 0, 0);
                if (Lord.Battle is null)
                    return;
            }
            else
            {
                var goal = field.Aim.Ground.ForClients(foe.PlaceAt(World.Now));
                resident.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, (long)goal.X, (long)goal.Y);
            }
        }
    }

    bool CanBeat(FieldTroop enemy) => enemy.Lord is null
        ? World.Cell("TroopsPosition", "TPOS_LV", enemy.Record[_FIN_TROOPOBJ_TPOSID]) <= Lord[_FIN_PC_LEVEL]
        : Lord.Field?.Aim is GuildMatch;
}
