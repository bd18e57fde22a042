/*
 * Translates a running battle into packets for the client of one player. BattleRoom makes one
 * screen for each watching player, calls Open first, then Tell for each piece of news and Turn or
 * Ask at each choice; TakeAwayTheFallen follows a scene, TellEnd the decision, and Close comes
 * last. Nearly all values pass through Record, where TellBattle, TellFighter and TellCommander put
 * the keys in front. The screen keeps no note of what it has sent, so Open builds everything from
 * the present state of the battle, which also serves players who come back in the middle.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Sends a battle to one player's client. It sends all values itself, because clients need some of them twice and in a certain order.</summary>
sealed class BattleScreen(Player lord, BattleSide side, Occasion occasion, Battle battle)
{
    const long Won = 1, Lost = 2;
    /// <summary>
    /// Values of _FIN_BTL_CMD_STAT. Introduce resets that variable to 0, and TellGuard writes the
    /// guard state into it, so a later message of either kind replaces these.
    /// </summary>
    const long Withdrawn = 1, Dead = 2;
    const int MostIcons = 6;
    const long MillisecondsToTheBlow = 2000;

    public Player Lord => lord;

    /// <summary>Shows the battle. It may have been going on for a while.</summary>
    public void Open()
    {
        // The opponent may have been introduced before this client connected.
        if (Of(Battle.Against(side)).Lord is { } other)
            OtherLords.Introduce(lord, other);
        lord.TellPlace(Place.Battle);
        lord.Command(PCCOMMAND_GC_BATTLE_POSITION_PAR1, side == BattleSide.Left ? 1 : 2);
        TellBattle(
            (_FIN_BTL_TYPE, occasion.IsBetweenPlayers ? 1 : 0), (_FIN_BTL_ID, occasion.Position), (_FIN_BTL_LEFT_AID, occasion.Left.Lord?.Id ?? 0),
            (_FIN_BTL_RIGHT_AID, occasion.Right.Lord?.Id ?? 0), (_FIN_BTL_NID, NationOf(Battle.Against(side))),
            (_FIN_BTL_BASE_ID, occasion.Setting.Base), (_FIN_BTL_ASPE, (long)battle.UpperHand),
            (_FIN_BTL_CUR_LEN, battle.RoundsLeft), (_FIN_BTL_RAIN_STAT, battle.IsRaining ? 1 : 0),
            (_FIN_BTL_DETAIL_TYPE, (long)occasion.Kind));
        // The commanders' records go out for both sides before the second loop puts anybody on a
        // place.
        foreach (var fighter in battle.Fighters)
        {
            (long Var, long Value)[] now = [(_FIN_CMD_NAT, NationOf(fighter.Side)), (_FIN_CUR_FORCE, fighter.Men), (_FIN_MAX_FORCE, fighter.Most)];
            // A visitor gets his whole record, but without the three variables in "now", which
            // follow with their values from the battle. So each is sent once, and the number of
            // men isn't the one from before the battle. The player's own commanders get only these
            // three.
            TellCommander(fighter, IsVisitor(fighter)
                ? [.. RecordKind.Commander.Vars.Except(now.Select(one => one.Var)).Select(var => (var, RecordOf(fighter)[var])), .. now] : now);
        }
        foreach (var fighter in battle.Fighters)
            Introduce(fighter, fighter.Place);
        lord.Command(PCCOMMAND_GC_MAKE_START_BATTLE_UI);
        // The fallen are created and then removed, because clients can only revive commanders that they know.
        foreach (var fighter in battle.Fighters.Where(fighter => fighter.Place == GameConstants.CONST_DEAD_COMANDER_POSITION))
            TakeAway(fighter);
    }

    /// <summary>Begins a fighter's turn.</summary>
    /// <param name="time">The time for the player's choice.</param>
    public void Turn(Fighter current, TimeSpan time)
    {
        foreach (var fighter in battle.Fighters.Where(fighter => fighter.IsOnField))
            TellFighter(fighter, (_FIN_BTL_AP, Math.Min(fighter.Gauge, Battle.FullGauge)));
        // The cast drops fractions: 7.9 seconds are sent as 7. If the computer chooses, the time
        // is zero or less.
        TellBattle((_FIN_BTL_ASPE, (long)battle.UpperHand), (_FIN_BTL_CUR_LEN, battle.RoundsLeft), (_FIN_BTL_TIME_TO_CHOOSE, (long)time.TotalSeconds));
        // No more icons than there are rounds left or points among the fighters on the field: with
        // 4 rounds and 9 points there are 4, with 12 rounds and 5 points 5, with 12 and 9 the
        // limit of 6.
        var icons = (int)Math.Min(Math.Min(MostIcons, battle.RoundsLeft), battle.Fighters.Where(fighter => fighter.IsOnField).Sum(fighter => fighter.Points));
        // Each icon takes two numbers, the variable and the fighter's id, so 4 icons make a list
        // of 8.
        var order = battle.Order().Take(icons).SelectMany(fighter => (long[])[_FIN_BTL_CMD_ID, fighter.Id]);
        lord.Serialized(PCCOMMAND_GC_ACTIONLIST_ONBATTLE_BIN_VAR0, [.. order]);
        lord.Command(PCCOMMAND_GC_DRAWTOPOBJECT_PAR3, 0, 0, 0);
        Ask(current);
    }

    /// <summary>Lets the player choose if it is his commander's turn.</summary>
    public void Ask(Fighter current) => lord.Command(PCCOMMAND_GC_SELECT_TARGET_AND_SKILL_PAR2, current.Id, AccountOf(current));

    /// <summary>
    /// BattleRoom queues news while the battle runs ahead, and stops telling it at each scene. So
    /// values such as men and places are taken from the news where it carries them, because the
    /// fighter himself may already have later ones.
    /// </summary>
    public void Tell(News news)
    {
        switch (news)
        {
            case Scene scene:
                Play(scene);
                break;
            case Weather weather:
                TellBattle((_FIN_BTL_RAIN_STAT, weather.IsRaining ? 1 : 0));
                break;
            case Moved moved:
                // With this value the icon moves only after the commander has taken the step.
                if (moved.IsStep)
                    TellFighter(moved.Who, (SystemVarInProgram.UPDATEPOSITION_DELAY, 1));
                TellFighter(moved.Who, (_FIN_BTL_POSITION, moved.Place));
                break;
            case Joined joined:
                TellFighter(
                    joined.Who, (_FIN_BTL_AP, Math.Min(joined.Who.Gauge, Battle.FullGauge)), (_FIN_BTL_CUR_BACT, joined.Who.Points),
                    (_FIN_BTL_RES_CUR_BACT, joined.Who.Points));
                TellFighter(joined.Who, (_FIN_BTL_POSITION, joined.Place));
                break;
            // The order matters: Introduce creates the commander among the dead and resets his
            // status from Dead to 0, then he gets his new place, and only then comes the command
            // to revive him.
            case Rose rose:
                TellCommander(rose.Who, (_FIN_CUR_FORCE, rose.Men));
                Introduce(rose.Who, GameConstants.CONST_DEAD_COMANDER_POSITION);
                TellFighter(rose.Who, (_FIN_BTL_POSITION, rose.Place));
                lord.Command(PCOMMANDID_GC_REVIVAL_PAR1, rose.Who.Id);
                break;
            case Burned burned:
                TellBattle((_FIN_BTL_ASPE, burned.UpperHand));
                TellCommander(burned.Who, (_FIN_CUR_FORCE, burned.Men));
                lord.Command(PCOMMANDID_GC_UPDATEHP_ALLCMD_PAR2, 0, 0);
                break;
            // Both variables get the same amount. The command to update the display is left out
            // when the points were spent as a cost.
            case Points points:
                TellFighter(points.Who, (_FIN_BTL_CUR_BACT, points.Amount), (_FIN_BTL_RES_CUR_BACT, points.Amount));
                if (!points.IsCost)
                    lord.Command(PCOMMANDID_GC_UPDATEAP_CMD_PAR2, 0, points.Who.Id);
                break;
            case EffectBegan began:
                TellEffect(began.Who, began.Effect);
                TellGuard(began.Who, began.Effect);
                break;
            case EffectLasts lasts:
                TellEffect(lasts.Who, lasts.Effect);
                break;
            // The effect is removed by its index, the same one that TellEffect uses as its key.
            // TellGuard then shows the guard that the fighter still has, or none.
            case EffectEnded ended:
                lord.Command(PCCOMMAND_GC_DELETE_BUFF_PAR3, ended.Who.Id, ended.Effect.Index, 0);
                TellGuard(ended.Who, ended.Effect);
                break;
        }
    }

    /// <summary>Removes the commanders who have fallen in a scene. Clients remove the target and the user by themselves.</summary>
    public void TakeAwayTheFallen(Scene scene)
    {
        // A guard takes the target's place here. If C covers B against A, then A and C are
        // skipped, but B and others are removed if they have no men left.
        foreach (var (fighter, men) in scene.Men)
        {
            if (men == 0 && fighter != scene.User && fighter != (scene.Guard ?? scene.Target))
                TakeAway(fighter);
        }
    }

    void TakeAway(Fighter fighter) => lord.Command(PCCOMMAND_GC_DELETE_BATTLEOBJECT_PAR3, fighter.Id, AccountOf(fighter), 0);

    public void TellEnd(BattleSide winner)
    {
        TellBattle((_FIN_BTL_CUR_LEN, battle.RoundsLeft));
        lord.Command(PCCOMMAND_GC_BATTLE_END_PAR1, winner == side ? Won : Lost);
    }

    /// <summary>Leaves the battle, and sends the saved values of the player's commanders, which the battle has changed on the client.</summary>
    public void Close()
    {
        foreach (var fighter in battle.Fighters)
        {
            // Only the player's own commanders are found here. Their men and guard value were
            // overwritten on the client by TellCommander, so the saved ones are sent again.
            if (lord.Commanders.TryGetValue(fighter.Id, out var own))
            {
                foreach (var var in (long[])[_FIN_CUR_FORCE, _FIN_MAX_FORCE, _FIN_MOS_GRD])
                    own.Say(var, own[var]);
            }
        }
        // The player returns to his field first, because the next check asks whether he is there.
        // Without a field, or if he isn't on it, he is sent home.
        lord.Field?.Return(lord);
        if (lord.Field?.IsHere(lord) != true)
            lord.TellPlace(Place.Home);
        // Visitors are deleted under the same nation that TellCommander used to store them; with
        // another one the client would look for them in the wrong place.
        foreach (var fighter in battle.Fighters.Where(IsVisitor))
            lord.Command(PCCOMMAND_GC_DELETE_COMMANDER_PAR2, NationOf(fighter.Side), fighter.Id);
    }

    /// <summary>
    /// Sends the new values first and the result of the attack after them. The men come from the
    /// scene, not from the fighters.
    /// </summary>
    void Play(Scene scene)
    {
        if (scene.Skill == BattleSkill.Withdraw)
            TellFighter(scene.User, (_FIN_BTL_CMD_STAT, Withdrawn));
        if (scene.Guard is { } guard)
            TellBattle((_FIN_BTL_ASPE, scene.UpperHand), (SystemVarInProgram.USED_GUARDSKILL, guard.Id));
        else
            TellBattle((_FIN_BTL_ASPE, scene.UpperHand));
        foreach (var (one, men) in scene.Men)
        {
            TellCommander(one, (_FIN_CUR_FORCE, men));
            if (men == 0)
                TellFighter(one, (_FIN_BTL_POSITION, GameConstants.CONST_DEAD_COMANDER_POSITION), (_FIN_BTL_CMD_STAT, Dead));
        }

        // Room for nine numbers of up to ten bytes, the most that 64 bits need at seven bits a
        // byte. Another number in the list needs a larger buffer.
        var body = new COutputBuffer(stackalloc byte[9 * 10]);
        foreach (var number in (long[])
                 [
                     AccountOf(scene.User), scene.User.Id, AccountOf(scene.Target), scene.Target.Id, scene.Skill, (long)scene.Success,
                     scene.IsLast ? 1 : 0, scene.IsSecond ? 1 : 0, scene.Success == Success.Covered ? 1 : scene.Amount,
                 ])
            body.WriteVariant64(number);
        lord.Client?.Words(new(PCCOMMAND_GC_RESULT_ATTACK_BIN), body.Written);
        // The one who takes the blow: the guard if there is one, otherwise the target.
        var struck = scene.Guard ?? scene.Target;
        // Only needed if the scene changed somebody besides the user, the target and the guard,
        // for example when a skill hits several commanders. The update for all is then given the
        // delay until the blow; fire, which has no scene, sends 0 instead.
        if (Array.Exists(scene.Men, one => one.Who != scene.User && one.Who != scene.Target && one.Who != struck))
            lord.Command(PCOMMANDID_GC_UPDATEHP_ALLCMD_PAR2, MillisecondsToTheBlow, struck.Id);
    }

    /// <summary>
    /// The place is a parameter because a revived commander has to appear among the dead first.
    /// Effects come last, since TellGuard must overwrite the status 0 that is set here.
    /// </summary>
    void Introduce(Fighter one, long place)
    {
        TellFighter(
            one, (_FIN_BTL_POSITION, place), (_FIN_BTL_CMD_ID, one.Id), (_FIN_BTL_CMD_STAT, 0), (_FIN_BTL_AP, Math.Min(one.Gauge, Battle.FullGauge)),
            (_FIN_BTL_CUR_BACT, one.Points), (_FIN_BTL_SKILL, 0), (_FIN_BTL_RES_CUR_BACT, one.Points));
        foreach (var effect in one.Effects)
        {
            TellEffect(one, effect);
            TellGuard(one, effect);
        }
    }

    /// <summary>
    /// An effect needs two different keys, the fighter and the index of the effect, so it calls
    /// Record directly.
    /// </summary>
    void TellEffect(Fighter fighter, Effect effect) => Record(
        new(_FIN_BTL_CMD_ID, fighter.Id), new(_FIN_BTL_BO_AE_INDEX, effect.Index),
        (_FIN_BTL_BO_AE_ID, effect.Kind.Id), (_FIN_BTL_BO_AE_LEFT_TURN, effect.Left));

    /// <summary>If an effect protects neighbours, updates the icon for that and the guard value.</summary>
    void TellGuard(Fighter fighter, Effect effect)
    {
        // State 0 means that the effect protects nobody, so neither icon nor guard value changes.
        if (Guards.StateOf(effect.Cause) == 0)
            return;
        TellCommander(fighter, (_FIN_MOS_GRD, fighter[AE_Field.CAE_GRD]));
        // Reads the fighter's present guard rather than the effect, which may just have ended;
        // without a guard, cause 0 is looked up.
        TellFighter(fighter, (_FIN_BTL_CMD_STAT, Guards.StateOf(fighter.Guard?.Cause ?? 0)));
    }

    void TellBattle(params ReadOnlySpan<(long Var, long Value)> values)
    {
        // A battle has no parent record, so the same pair serves as place and as key. TellFighter
        // does likewise.
        var battle = new VarDataPair(_FIN_BTL_ID, occasion.Position);
        Record(battle, battle, values);
    }

    void TellFighter(Fighter fighter, params ReadOnlySpan<(long Var, long Value)> values)
    {
        var key = new VarDataPair(_FIN_BTL_CMD_ID, fighter.Id);
        Record(key, key, values);
    }

    void TellCommander(Fighter fighter, params ReadOnlySpan<(long Var, long Value)> values) =>
        Record(new(_FIN_NAT_ID, NationOf(fighter.Side)), new(_FIN_CMD_ID, fighter.Id), values);

    /// <summary>
    /// The first two pairs say which record is meant, and the values follow in the order given. If
    /// the player has no client, nothing is sent.
    /// </summary>
    void Record(VarDataPair at, VarDataPair key, params ReadOnlySpan<(long Var, long Value)> values)
    {
        var pairs = new List<VarDataPair>(values.Length + 2) { at, key };
        foreach (var (var, value) in values)
            pairs.Add(new(var, value));
        lord.Client?.Record([.. pairs]);
    }

    /// <summary>Whether the client knows the commander only during this battle.</summary>
    bool IsVisitor(Fighter fighter) => !lord.Commanders.ContainsKey(fighter.Id);

    /// <summary>
    /// Expects each fighter's id among the people of his side; First throws if it is missing.
    /// </summary>
    Record RecordOf(Fighter fighter) => Of(fighter.Side).People.Values.First(record => record[_FIN_CMD_ID] == fighter.Id);

    Party Of(BattleSide whose) => whose == BattleSide.Left ? occasion.Left : occasion.Right;

    /// <summary>
    /// A side without a lord has account 0, as in the battle values that Open sends.
    /// </summary>
    long AccountOf(Fighter fighter) => Of(fighter.Side).Lord?.Id ?? 0;

    /// <summary>The id of the nation under which the client stores a side: its own, that of a front, or the one for other players.</summary>
    long NationOf(BattleSide whose) => whose == side
        ? GameConstants.CONST_PLAYERNATIONID
        : Of(whose).Lord is null ? Of(whose).People.Values.First()[_FIN_CMD_NAT] : GameConstants.CONST_OTHERNATIONID;
}
