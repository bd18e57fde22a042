using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

// What players do in their battle.
sealed partial class BattleRoom
{
    /// <summary>Uses the action that a player has chosen for the commander whose turn it is. If it isn't allowed, the computer chooses.</summary>
    public void Choose(Player lord, long skill, long target)
    {
        silent.Remove(lord);
        if (!isChoosing || occasion.PlaysItself || LordOf(battle.Current!) != lord)
            return;
        if (skill == BattleSkill.Automatic)
        {
            if (IsAutomatic(lord))
                PlayByComputer();
            return;
        }
        EndChoice();
        var fighter = battle.Current!;
        switch (skill)
        {
            case BattleSkill.Wait:
                battle.Take(null);
                break;
            case BattleSkill.StepUp:
                battle.Step(1);
                break;
            case BattleSkill.FallBack:
                battle.Step(-1);
                break;
            case BattleSkill.Withdraw:
                battle.Withdraw();
                break;
            default:
                if (fighter.Skills.FirstOrDefault(known => known.Id == skill) is { } known
                    && battle.Fighters.Find(other => other.Id == target) is { } aim && battle.Allows(new Choice(known, aim)))
                    battle.Take(new Choice(known, aim));
                else
                {
                    lord.Command(PacketCommandID.PCCOMMAND_GC_BLOCK_RANGESKILL_PAR2, 0, skill);
                    Thinking.Play(battle, fighter.Skills);
                }
                break;
        }
        Continue();
    }

    /// <summary>Called when a client has shown a scene to its end.</summary>
    public void EndScene(Player lord, long skill, long isSecond)
    {
        silent.Remove(lord);
        if (playing is { } scene && scene.Skill == skill && scene.IsSecond == (isSecond != 0) && TellerOf(scene) == lord)
            EndScene();
    }

    /// <summary>Turns the computer's play for a player on or off.</summary>
    public void PlayByItself(Player lord, bool isOn)
    {
        if (isOn && !MayPlayByItself(lord))
        {
            lord.Lord.Say(_FIN_PC_OPTION_ENTRUST, 0);
            if (isChoosing && LordOf(battle.Current!) == lord)
                screens.ForEach(screen => screen.Ask(battle.Current!));
            return;
        }
        lord[_FIN_PC_OPTION_ENTRUST] = isOn ? 1 : 0;
    }

    public void GiveUp(Player lord)
    {
        if (battle.Winner is not null || occasion.IsBetweenPlayers)
            return;
        EndChoice();
        playing = null;
        untold.Clear();
        battle.GiveUp(lords[BattleSide.Left] == lord ? BattleSide.Left : BattleSide.Right);
        Continue();
    }

    /// <summary>Leads a player back who has closed the result of the battle. The others stay until the battle closes by itself.</summary>
    public void GoBack(Player lord)
    {
        if (!isSettled || screens.Find(screen => screen.Lord == lord) is not { } screen)
            return;
        screens.Remove(screen);
        LeadBack(screen);
    }

    public void ChooseSupporter(Player lord, long place)
    {
        battle.NextSupporter[lords[BattleSide.Left] == lord ? BattleSide.Left : BattleSide.Right] = place;
    }

    /// <summary>
    /// Called when a player's client has disconnected. The computer plays for him, and at once to the end if nobody else depends on the battle.
    /// </summary>
    public void Leave(Player lord)
    {
        returning.Remove(lord);
        if (screens.RemoveAll(screen => screen.Lord == lord) == 0)
            return;
        if (isSettled)
            Release(lord);
        else if (screens.Count == 0 && !occasion.TakesItsTime)
        {
            EndChoice();
            battle.Watcher = null;
            battle.PlayToTheEnd();
            Settle();
        }
        else if (isChoosing && LordOf(battle.Current!) == lord)
            PlayByComputer();
        else if (playing is not null && TellerOf(playing) == lord)
            Wait(UsualScene, EndScene);
    }

    /// <summary>
    /// Called when a player's client is back. It shows the battle again at the next turn, because it has missed the beginning of the current scene.
    /// </summary>
    public void Return(Player lord)
    {
        if (isSettled || IsWatchedBy(lord))
            return;
        if (!occasion.IsSeenBy(lord))
            lord.Field!.Enter(lord);
        returning.Add(lord);
        if (!isChoosing)
            lord.Message("TEXTBOX_Battle_GoesOn");
        else if (LordOf(battle.Current!) == lord)
            Ask();
        else
            LetIn().ForEach(ShowTurn);
    }

    /// <returns>The screens of the players who see the battle again.</returns>
    List<BattleScreen> LetIn()
    {
        var back = returning.Select(ScreenFor).ToList();
        returning.Clear();
        screens.AddRange(back);
        foreach (var screen in back)
        {
            screen.Lord.Field?.StepOut(screen.Lord);
            screen.Open();
        }
        return back;
    }
}
