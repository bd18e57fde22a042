using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// A battle that lords watch and play. It asks whose turn it is, waits for his choice and for the end of each scene, but never for
/// ever: then the computer chooses, and the next scene begins.
/// </summary>
sealed partial class BattleRoom
{
    static readonly TimeSpan Opening = TimeSpan.FromSeconds(1);
    static readonly TimeSpan Thought = TimeSpan.FromSeconds(0.5);
    static readonly TimeSpan LongestScene = TimeSpan.FromSeconds(10);
    static readonly TimeSpan UsualScene = TimeSpan.FromSeconds(5);
    static readonly TimeSpan Delay = TimeSpan.FromSeconds(2);
    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(3);

    readonly World world;
    readonly Occasion occasion;
    readonly Battle battle;
    readonly Queue<News> untold = [];
    readonly List<BattleScreen> screens;
    readonly Dictionary<BattleSide, Player?> lords;
    Appointment? next;
    Scene? playing;
    bool isChoosing;
    bool isSettled;

    BattleRoom(World world, Occasion occasion, Battle battle)
    {
        (this.world, this.occasion, this.battle) = (world, occasion, battle);
        lords = new() { [BattleSide.Left] = occasion.Left.Player, [BattleSide.Right] = occasion.Right.Player };
        screens = [.. lords.Where(one => one.Value?.Client is not null).Select(one => new BattleScreen(one.Value!, one.Key, occasion, battle))];
        battle.Watcher = untold.Enqueue;
    }

    public bool IsFor(Occasion one) => one == occasion;

    bool IsBetweenLords => lords.Values.All(lord => lord is not null);

    /// <summary>Begins a battle if the attacker can pay for it, somebody stands on both sides, and nobody fights elsewhere.</summary>
    public static bool Open(Occasion occasion)
    {
        var players = new[] { occasion.Left.Player, occasion.Right.Player }.OfType<Player>().ToList();
        if (occasion.Left.Player is { Battle: null } attacker && IsBusy(attacker))
            attacker.Message("NSYS_COMMANDERS_AWAY");
        if (players.Exists(player => IsBusy(player) || player.Field is { } field && field.IsHere(player) && !field.Aim.Allows(occasion)))
            return false;
        if (!occasion.Left.HasSomebody)
            occasion.Left.Player!.Message("NSYS_NOBODY_FIGHTS");
        if (!occasion.HasSomebody || !occasion.MayBegin || !occasion.Left.Player!.Stake(occasion.Price))
            return false;
        var world = players[0].World;
        players.ForEach(player => Orders.Rest(world, player));
        occasion.Begin();
        var room = new BattleRoom(world, occasion, occasion.Prepare(world.Book, world.Random));
        Attempt.IfItFails(room.Close);
        foreach (var screen in room.screens)
        {
            screen.Lord.Battle = room;
            screen.Lord.Field?.StepOut(screen.Lord);
            screen.Open();
        }
        room.Wait(Opening, room.Continue);
        return true;
    }

    /// <summary>Whether a lord or his commanders are in a battle.</summary>
    public static bool IsBusy(Player lord) => lord.Battle is not null || lord[_FIN_AUTO_BAT_LEFTTURN] > 0;

    /// <summary>The same for a lord who has something else in mind. He hears why it has to wait.</summary>
    public static bool KeepsHimWaiting(Player lord)
    {
        if (!IsBusy(lord))
            return false;
        lord.Message("NSYS_COMMANDERS_AWAY");
        return true;
    }

    /// <summary>Tells what has happened up to the next scene, then whose turn it is.</summary>
    void Continue()
    {
        while (true)
        {
            while (untold.TryDequeue(out var news))
            {
                screens.ForEach(screen => screen.Tell(news));
                if (news is not Scene scene)
                    continue;
                playing = scene;
                Wait(IsBetweenLords && LordOf(scene.User)!.Client is null ? UsualScene : LongestScene, EndScene);
                return;
            }
            if (battle.Winner is not null)
            {
                screens.ForEach(screen => screen.TellEnd(battle.Winner.Value));
                Wait(Delay, () =>
                {
                    Settle();
                    Wait(LastLook, Close);
                });
                return;
            }
            battle.Next();
            if (untold.Count == 0 && battle.Current is { } one)
            {
                Ask(one);
                return;
            }
        }
    }

    void Ask(Fighter one)
    {
        screens.ForEach(screen => screen.Turn(one));
        isChoosing = true;
        if (LordOf(one) is { Client: not null } lord && !occasion.PlaysItself && !IsAutomatic(lord))
            Wait(TimeToChoose + Delay, PlayByComputer);
        else
            Wait(Thought, PlayByComputer);
    }

    /// <summary>As long as clients count. They don't count while they explain something.</summary>
    TimeSpan TimeToChoose => TimeSpan.FromSeconds(IsBetweenLords ? 8 : occasion.Kind switch
    {
        _ when occasion.IsLesson => 300,
        BattleDetailType.BattleDetailType_Conquer or BattleDetailType.BattleDetailType_CWar or BattleDetailType.BattleDetailType_FreeWar
            or BattleDetailType.BattleDetailType_GWar_SummonAI => 15,
        _ => 30,
    });

    void PlayByComputer()
    {
        EndChoice();
        var one = battle.Current!;
        Thinking.Play(battle, LordOf(one) is { } lord && IsAutomatic(lord) ? one.Favourites : one.Skills);
        Continue();
    }

    void EndScene()
    {
        var scene = playing!;
        playing = null;
        world.Cancel(next);
        screens.ForEach(screen => screen.TakeAwayTheFallen(scene));
        Continue();
    }

    void EndChoice()
    {
        isChoosing = false;
        world.Cancel(next);
    }

    void Settle()
    {
        if (isSettled)
            return;
        isSettled = true;
        occasion.End(battle);
        occasion.Left.Player!.LoseStakes();
        // Whoever may go back to a field hears of everything there.
        foreach (var (side, lord) in lords)
        {
            if (lord is { Field: null or { Aim.WhenCutOff: Absence.Leaves } } && !lord.Watches(occasion))
                lord.Write(battle.Winner == side ? "NSYS_BATTLE_WON_WITHOUT" : "NSYS_BATTLE_LOST_WITHOUT");
        }
    }

    void Close()
    {
        foreach (var screen in screens)
        {
            screen.Lord.Battle = null;
            screen.Close();
            occasion.AfterTheWayHome(screen.Lord);
        }
    }

    /// <summary>Decides the battle now, because what it was fought for is over. Its lords see the result.</summary>
    public void EndNow() => Try(() =>
    {
        if (isSettled)
            return;
        EndChoice();
        playing = null;
        battle.Watcher = null;
        untold.Clear();
        battle.PlayToTheEnd();
        screens.ForEach(screen => screen.TellEnd(battle.Winner!.Value));
        Settle();
        Wait(LastLook, Close);
    });

    void Wait(TimeSpan time, Action action)
    {
        world.Cancel(next);
        next = world.At(world.Now + time, () => Try(action));
    }

    /// <summary>Whatever goes wrong ends the battle rather than holding its lords in it for ever.</summary>
    public void Try(Action action)
    {
        // The first step is the last one on the way back: by then the next turn is planned again.
        var planned = next;
        Attempt.IfItFails(() =>
        {
            world.Cancel(planned);
            occasion.BreakOff();
            Close();
        });
        action();
    }

    Player? LordOf(Fighter one) => lords[one.Side];

    static bool IsAutomatic(Player lord) => lord[_FIN_PC_OPTION_ENTRUST] > 0 && MayPlayByItself(lord);

    static bool MayPlayByItself(Player lord) => lord.HasWon(FrontRules.PetrelStack, FrontRules.Larder);
}

sealed partial class Player
{
    /// <summary>The battle that he watches at the moment.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public BattleRoom? Battle { get; set; }

    /// <summary>Whoever has left a battle has no window for its result, even if he is back at home or in another one.</summary>
    public bool Watches(Occasion battle) => Battle?.IsFor(battle) == true;
}
