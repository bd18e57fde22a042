using System.Numerics;
using Larkon.Realm;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

// The player's battles while there is no war.
sealed partial class Evening
{
    const long FirstFloorOfMine = 20101;

    static readonly TimeSpan LongestWalk = TimeSpan.FromMinutes(10);

    /// <summary>The positions where the player was defeated today. He doesn't try them again until the next day.</summary>
    readonly HashSet<long> lost = [];

    bool hasTried;
    bool hasMined;

    bool TakePastime()
    {
        for (var tried = 0; tried < pastimes.Length; tried++)
        {
            if (pastimes[next++ % pastimes.Length]())
                return true;
        }
        return false;
    }

    /// <summary>Attacks the next position of the campaign that isn't too strong, or else the won one that gives the most fame.</summary>
    bool Campaign()
    {
        if (Enemies().FirstOrDefault() is not { Position: > 0 and var enemy, Front: var where })
            return false;
        var victories = Lord.Done.GetValueOrDefault((long)Deed.WinBattle);
        resident.Source = Sources.Campaign;
        resident.Ask(PCCOMMAND_CG_GOTOWARONSCENARIO_PAR2, where, enemy);
        if (!FightOut())
            return false;
        if (Lord.Done.GetValueOrDefault((long)Deed.WinBattle) == victories)
            lost.Add(enemy);
        return true;
    }

    /// <summary>Starts a series of automatic battles for the time when the player is away.</summary>
    void SendOut()
    {
        var known = Enemies().FirstOrDefault(one => Lord.HasWon(one.Front, one.Position) && World.Cell("TroopsPosition", "TPOS_IS_LAST_POS", one.Position) == 0);
        if (known.Position == 0)
            return;
        var left = Larkon.Realm.Campaign.Position(World, Lord, known.Front, known.Position)![_FIN_TROOPS_POS_TODAY_LEFT];
        resident.Ask(PCCOMMAND_CG_REQ_AUTOBATTLE_PAR3, (long)SeriesKind.Campaign,
            Math.Min(left, Lord[_FIN_PC_ORDER] / World.Cell("TroopsPosition", "TPOS_NEED_ORDER", known.Position)), known.Position);
    }

    List<(long Front, long Position)> Enemies() =>
        [.. from front in Lord.TroopPositions
            where World.Cell("Nation", "NAT_TYPE", front.Key) == 1
            from position in front.Value.Keys
            let row = (Func<string, long>)(column => World.Cell("TroopsPosition", column, position))
            where row("TPOS_LV") <= Lord[_FIN_PC_LEVEL] && row("TPOS_NEED_ORDER") <= Lord[_FIN_PC_ORDER] && !lost.Contains(position)
                && Larkon.Realm.Campaign.Position(World, Lord, front.Key, position)?[_FIN_TROOPS_POS_TODAY_LEFT] > 0
                && ((long[])[row("TPOS_REQ_ATK"), row("TPOS_REQ_SPAWN")])
                    .All(before => before == 0 || Lord.HasWon(World.Cell("TroopsPosition", "TPOS_NAT", before), before))
            orderby Lord.HasWon(front.Key, position), row("TPOS_DROP_FAME") descending
            select (Front: front.Key, Position: position)];

    /// <summary>Waits until the current battle has ended.</summary>
    /// <returns>Whether there was a battle.</returns>
    bool FightOut()
    {
        if (Lord.Battle is null)
            return false;
        while (Lord.Battle is not null)
            resident.Pass(1);
        return true;
    }

    /// <summary>Attacks all five opponents on the ladder. Before a stronger one he collects the reward, which a defeat would cost him.</summary>
    bool Climb()
    {
        if (Lord[_FIN_PC_COMPE_PRESENT] < GameConstants.CONST_MAX_COMPETE_USERCOUNT)
            return false;
        resident.Ask(PCCOMMAND_CG_REQ_REFRESH_COMPETE_PAR0);
        if (ServerTime.ToDate(Lord[_FIN_COMPE_RE_TIME]) <= World.Now)
            resident.Ask(PCCOMMAND_CG_COMPETE_LIST_PAR0);
        for (var slot = 0; slot < GameConstants.CONST_MAX_COMPETE_USERCOUNT; slot++)
        {
            var other = World.State.Players[Lord[_FIN_COMPE_TAID1 + slot]];
            if (Lord[_FIN_COMPE_CONWIN] > 0 && other[_FIN_PC_ATTACK_POWER] > Lord[_FIN_PC_CURRENT_POWER])
                Earn(Sources.Ladder, PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0);
            resident.Source = Sources.Ladder;
            resident.Ask(PCCOMMAND_CG_ATTACK_COMPETE_PAR2, other.Id, slot + 1);
            FightOut();
        }
        if (Lord[_FIN_COMPE_CONWIN] > 0)
            Earn(Sources.Ladder, PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0);
        return true;
    }

    /// <summary>Plays a trial for the player's level, once an evening.</summary>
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

    /// <summary>Plays in the gem mine, once an evening, as long as there is lamp oil.</summary>
    bool Mine()
    {
        if (hasMined)
            return false;
        hasMined = true;
        resident.Source = Sources.Mine;
        resident.Do(client => client.Serialized(PCCOMMAND_CG_REQ_ENTER_JEWELDUN_VAR2, FirstFloorOfMine, 0));
        if (Lord.Field is not { } field)
            return false;
        Hunt(field, new[] { World.Now + LongestWalk, NextWar }.Min());
        resident.Do(client => client.Serialized(PCCOMMAND_CG_REQ_LEAVE_JEWELDUN_VAR1, 1));
        return true;
    }

    /// <summary>Attacks one troop after the other, until there are none left or the time is over.</summary>
    void Hunt(Field field, DateTime until)
    {
        while (Lord.Field == field && !field.IsOver && World.Now < until || Lord.Battle is not null)
        {
            if (FightOut())
                continue;
            var own = field.TroopOf(Lord);
            var here = own?.PlaceAt(World.Now) ?? Vector2.Zero;
            var foe = own is not { State: TroopState.Ready } ? null : field.Troops
                .Where(one => one is { State: TroopState.Ready, IsBeaten: false } && one != own
                    && (one.Army is not null || one.Lord is not null) && field.Aim.AreFoes(own, one) && CanBeat(one))
                .MinBy(one => Vector2.Distance(here, one.PlaceAt(World.Now)));
            if (foe is null)
                resident.Pass(1);
            else if (Vector2.Distance(here, foe.PlaceAt(World.Now)) <= field.Aim.Reach(foe))
            {
                resident.Ask(PCCOMMAND_CG_REQ_ATTACK_PAR6, foe.Id, 0, 0, 0, 0, 0);
                if (Lord.Battle is null && field.Aim is MineFloor)
                    return; // There is no lamp oil left.
            }
            else
            {
                var goal = field.Aim.Ground.ForClients(foe.PlaceAt(World.Now));
                resident.Ask(PCCOMMAND_CG_REQ_MOVE_PAR2, (long)goal.X, (long)goal.Y);
            }
        }
    }

    /// <summary>Whether to attack a troop: it isn't clearly stronger. In the gem mine, other players are left alone.</summary>
    bool CanBeat(FieldTroop enemy) => Lord.Field?.Aim is GuildMatch
        ? enemy.Lord is null || enemy.Lord[_FIN_PC_CURRENT_POWER] <= Lord[_FIN_PC_CURRENT_POWER] * 11 / 10
        : enemy.Lord is null && World.Cell("TroopsPosition", "TPOS_LV", enemy.Record[_FIN_TROOPOBJ_TPOSID]) <= Lord[_FIN_PC_LEVEL];
}
