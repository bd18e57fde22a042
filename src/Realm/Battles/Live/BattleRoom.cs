using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// A battle that lords watch and play. It asks whose turn it is, waits for his choice and for the end of each scene, but never for
/// ever: then the computer chooses, and the next scene begins. Its lords are in it until it is settled, also while their clients are gone.
/// </summary>
sealed partial class BattleRoom
{
    static readonly TimeSpan Opening = TimeSpan.FromSeconds(1);
    static readonly TimeSpan Thought = TimeSpan.FromSeconds(0.5);
    static readonly TimeSpan LongestScene = TimeSpan.FromSeconds(10);

    /// <summary>As long as clients show one that play fast.</summary>
    static readonly TimeSpan UsualScene = TimeSpan.FromSeconds(4);

    static readonly TimeSpan Delay = TimeSpan.FromSeconds(2);
    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(3);

    /// <summary>A lord for whom others wait has so much for a whole battle, besides the moment that everybody needs for each choice.</summary>
    static readonly TimeSpan MostDelay = TimeSpan.FromSeconds(90);

    static readonly TimeSpan ShortThought = TimeSpan.FromSeconds(3);

    readonly World world;
    readonly Occasion occasion;
    readonly Battle battle;
    readonly Queue<News> untold = [];
    readonly List<BattleScreen> screens;
    readonly Dictionary<BattleSide, Player?> lords;
    readonly Dictionary<Player, TimeSpan> delays = [];

    /// <summary>Lords whose clients have not told the end of a scene in time. Until they answer again, nobody else has to wait for them.</summary>
    readonly HashSet<Player> silent = [];

    /// <summary>Lords whose clients are there again, but don't show the battle yet.</summary>
    readonly HashSet<Player> returning = [];

    Appointment? next;
    Scene? playing;
    DateTime asked;
    bool isChoosing;
    bool isSettled;

    BattleRoom(World world, Occasion occasion, Battle battle)
    {
        (this.world, this.occasion, this.battle) = (world, occasion, battle);
        lords = new() { [BattleSide.Left] = occasion.Left.Player, [BattleSide.Right] = occasion.Right.Player };
        screens = [.. lords.Values.OfType<Player>().Where(occasion.IsSeenBy).Select(ScreenFor)];
        battle.Watcher = untold.Enqueue;
    }

    public bool IsWatchedBy(Player? lord) => screens.Exists(screen => screen.Lord == lord);

    bool IsWaitedFor(Player lord) => IsWatchedBy(lord) && !(occasion.HoldsOthersUp && silent.Contains(lord));

    /// <summary>Begins a battle if the attacker can pay for it, somebody stands on both sides, and nobody fights elsewhere.</summary>
    public static bool Open(Occasion occasion)
    {
        var players = new[] { occasion.Left.Player, occasion.Right.Player }.OfType<Player>().ToList();
        if (occasion.Left.Player is { } attacker && IsBusy(attacker) && occasion.IsSeenBy(attacker) && attacker.Battle?.IsWatchedBy(attacker) != true)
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
        var room = occasion.Room = new BattleRoom(world, occasion, occasion.Prepare(world.Book, world.Random));
        Attempt.IfItFails(room.Close);
        players.ForEach(player => player.Battle = room);
        foreach (var screen in room.screens)
        {
            screen.Lord.Field?.StepOut(screen.Lord);
            screen.Open();
        }
        room.Wait(Opening, room.Continue);
        return true;
    }

    /// <summary>The realm ends, and with it everything that is fought.</summary>
    public static void EndAll(World world)
    {
        foreach (var room in world.State.Players.Values.Select(lord => lord.Battle).OfType<BattleRoom>().Distinct().ToList())
            world.Try(room.EndNow, "The end of the last battles");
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
                if (TellerOf(scene) is { } teller && IsWaitedFor(teller))
                    Wait(LongestScene, () => BreakOffScene(teller));
                else
                    Wait(UsualScene, EndScene);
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
        LetIn();
        (isChoosing, asked) = (true, world.Now);
        screens.ForEach(ShowTurn);
        var time = TimeLeft();
        Wait(time > TimeSpan.Zero ? time + Delay : Thought, PlayByComputer);
    }

    void ShowTurn(BattleScreen screen) => screen.Turn(battle.Current!, TimeLeft());

    /// <summary>How long whoever has his turn may still think. There is no time when the computer chooses.</summary>
    TimeSpan TimeLeft()
    {
        if (LordOf(battle.Current!) is not { } lord || !IsWaitedFor(lord) || occasion.PlaysItself || IsAutomatic(lord))
            return TimeSpan.Zero;
        var time = TimeToChoose;
        if (occasion.HoldsOthersUp)
        {
            var store = MostDelay - delays.GetValueOrDefault(lord);
            if (store <= TimeSpan.Zero)
                return TimeSpan.Zero;
            time = TimeSpan.FromTicks(Math.Min(time.Ticks, (store + ShortThought).Ticks));
        }
        return time - (world.Now - asked);
    }

    /// <summary>Clients don't count while they explain something.</summary>
    TimeSpan TimeToChoose => TimeSpan.FromSeconds(occasion.IsBetweenPlayers ? 8 : occasion.Kind switch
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

    void BreakOffScene(Player teller)
    {
        silent.Add(teller);
        EndScene();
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
        // Nobody waits while the realm sleeps.
        if (isChoosing && LordOf(battle.Current!) is { } lord
            && TimeSpan.FromTicks(Math.Min((world.Now - asked).Ticks, (TimeToChoose + Delay).Ticks)) - ShortThought is var delay && delay > TimeSpan.Zero)
            delays[lord] = delays.GetValueOrDefault(lord) + delay;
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
        foreach (var (side, lord) in lords)
        {
            if (lord is null || IsWatchedBy(lord))
                continue;
            // Whoever may go back to a field hears of everything there.
            if (lord.Field?.SendsHome(lord) != false)
                lord.Write(battle.Winner == side ? "NSYS_BATTLE_WON_WITHOUT" : "NSYS_BATTLE_LOST_WITHOUT");
            Release(lord);
        }
    }

    /// <summary>Lets a lord go who does not see the way back.</summary>
    static void Release(Player lord)
    {
        lord.Battle = null;
        lord.Field?.Return(lord);
    }

    void Close()
    {
        foreach (var lord in lords.Values.OfType<Player>().Where(lord => lord.Battle == this && !IsWatchedBy(lord)))
            Release(lord);
        screens.ForEach(LeadBack);
    }

    void LeadBack(BattleScreen screen)
    {
        screen.Lord.Battle = null;
        screen.Close();
        occasion.AfterTheWayHome(screen.Lord);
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

    /// <summary>Whose client says when a scene is over. Between two lords that is the striker's.</summary>
    Player? TellerOf(Scene scene) => occasion.IsBetweenPlayers ? LordOf(scene.User) : lords.Values.First(lord => lord is not null);

    BattleScreen ScreenFor(Player lord) => new(lord, lords.First(one => one.Value == lord).Key, occasion, battle);

    static bool IsAutomatic(Player lord) => lord[_FIN_PC_OPTION_ENTRUST] > 0 && MayPlayByItself(lord);

    static bool MayPlayByItself(Player lord) => lord.HasWon(FrontRules.PetrelStack, FrontRules.Larder);
}

sealed partial class Player
{
    /// <summary>The battle in which he is, also while his client is gone or on its way back.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public BattleRoom? Battle { get; set; }
}
