using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>
/// A battle that players watch and play. It waits for their choices, and for their clients to show each scene, but only for a limited time. Players stay in it
/// until it is decided, even while they are offline.
/// </summary>
sealed partial class BattleRoom
{
    static readonly TimeSpan Opening = TimeSpan.FromSeconds(1);
    static readonly TimeSpan ComputerPause = TimeSpan.FromSeconds(0.5);
    static readonly TimeSpan LongestScene = TimeSpan.FromSeconds(10);

    /// <summary>The time that clients with fast play need for a scene.</summary>
    static readonly TimeSpan UsualScene = TimeSpan.FromSeconds(4);

    static readonly TimeSpan Delay = TimeSpan.FromSeconds(2);
    static readonly TimeSpan LastLook = TimeSpan.FromSeconds(3);

    /// <summary>The time by which a player can delay others in a whole battle. The first seconds of each choice don't count.</summary>
    static readonly TimeSpan MaxDelay = TimeSpan.FromSeconds(90);

    static readonly TimeSpan FreeTimePerChoice = TimeSpan.FromSeconds(3);

    readonly World world;
    readonly Occasion occasion;
    readonly Battle battle;
    readonly Queue<News> untold = [];
    readonly List<BattleScreen> screens;
    readonly Dictionary<BattleSide, Player?> lords;
    readonly Dictionary<Player, TimeSpan> delays = [];

    /// <summary>Players whose clients haven't reported the end of a scene in time. Others don't wait for them until they answer again.</summary>
    readonly HashSet<Player> silent = [];

    /// <summary>Players whose clients are back, but don't show the battle yet.</summary>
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

    /// <summary>Begins a battle if the attacker can pay, both sides have commanders on the field, and no player is in another battle.</summary>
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

    /// <summary>Ends all battles, because the realm is being closed.</summary>
    public static void EndAll(World world)
    {
        foreach (var room in world.State.Players.Values.Select(lord => lord.Battle).OfType<BattleRoom>().Distinct().ToList())
            world.Try(room.EndNow, "The end of the last battles");
    }

    /// <summary>Whether a player is in a battle, or his commanders repeat one automatically.</summary>
    public static bool IsBusy(Player lord) => lord.Battle is not null || lord[_FIN_AUTO_BAT_LEFTTURN] > 0;

    /// <summary>Whether a player has to wait for his commanders before he can do something else. If so, he gets a message.</summary>
    public static bool KeepsHimWaiting(Player lord)
    {
        if (!IsBusy(lord))
            return false;
        lord.Message("NSYS_COMMANDERS_AWAY");
        return true;
    }

    /// <summary>Tells clients what has happened up to the next scene, then whose turn it is.</summary>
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
            if (untold.Count == 0 && battle.Current is not null)
            {
                Ask();
                return;
            }
        }
    }

    void Ask()
    {
        LetIn();
        (isChoosing, asked) = (true, world.Now);
        screens.ForEach(ShowTurn);
        var time = TimeLeft();
        Wait(time > TimeSpan.Zero ? time + Delay : ComputerPause, PlayByComputer);
    }

    void ShowTurn(BattleScreen screen) => screen.Turn(battle.Current!, TimeLeft());

    /// <summary>The time that is left for the current choice; zero or less if the computer chooses.</summary>
    TimeSpan TimeLeft()
    {
        if (LordOf(battle.Current!) is not { } lord || !IsWaitedFor(lord) || occasion.PlaysItself || IsAutomatic(lord))
            return TimeSpan.Zero;
        var time = TimeToChoose;
        if (occasion.HoldsOthersUp)
        {
            var delayLeft = MaxDelay - delays.GetValueOrDefault(lord);
            if (delayLeft <= TimeSpan.Zero)
                return TimeSpan.Zero;
            time = TimeSpan.FromTicks(Math.Min(time.Ticks, (delayLeft + FreeTimePerChoice).Ticks));
        }
        return time - (world.Now - asked);
    }

    /// <summary>The time for a choice. It is long in lessons, because clients stop their countdown while they explain something.</summary>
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
        var fighter = battle.Current!;
        Thinking.Play(battle, LordOf(fighter) is { } lord && IsAutomatic(lord) ? fighter.Favourites : fighter.Skills);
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
        // If the realm was paused meanwhile, the player hasn't delayed anybody for so long.
        if (isChoosing && LordOf(battle.Current!) is { } lord
            && TimeSpan.FromTicks(Math.Min((world.Now - asked).Ticks, (TimeToChoose + Delay).Ticks)) - FreeTimePerChoice is var delay && delay > TimeSpan.Zero)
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
            if (lord is null)
                continue;
            lord.IsBattleUndecided = false;
            var isWatching = IsWatchedBy(lord);
            if (isWatching && !silent.Contains(lord))
                continue;
            // If the player can return to the field of the battle, he sees there how it has ended.
            if (occasion is not FieldBattle || lord.Field?.SendsHome(lord) != false)
            {
                var message = battle.Winner == side ? "NSYS_BATTLE_WON_WITHOUT" : "NSYS_BATTLE_LOST_WITHOUT";
                if (isWatching)
                    lord.UnseenResult = new(message, lord.Client!.Socket);
                else
                    lord.Write(message);
            }
            if (!isWatching)
                Release(lord);
        }
    }

    /// <summary>Ends the battle for a player whose client doesn't show it.</summary>
    void Release(Player lord)
    {
        lord.Battle = null;
        lord.Field?.Return(lord);
        if (returning.Remove(lord))
            world.LeadBack(lord);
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
        world.LeadBack(screen.Lord);
    }

    /// <summary>Decides the battle now, because its purpose is gone. The players see the result.</summary>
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

    /// <summary>Runs a step of the battle. If it fails, the battle is closed, so that players aren't stuck in it.</summary>
    public void Try(Action action)
    {
        // If the action fails, its own changes are undone first, which books the planned step again. So that step has to be cancelled here.
        var planned = next;
        Attempt.IfItFails(() =>
        {
            world.Cancel(planned);
            occasion.BreakOff();
            Close();
        });
        action();
    }

    Player? LordOf(Fighter fighter) => lords[fighter.Side];

    /// <summary>The player whose client reports the end of a scene. Between two players it is the one whose commander acts.</summary>
    Player? TellerOf(Scene scene) => occasion.IsBetweenPlayers ? LordOf(scene.User) : lords.Values.First(lord => lord is not null);

    BattleScreen ScreenFor(Player lord) => new(lord, lords.First(one => one.Value == lord).Key, occasion, battle);

    static bool IsAutomatic(Player lord) => lord[_FIN_PC_OPTION_ENTRUST] > 0 && MayPlayByItself(lord);

    static bool MayPlayByItself(Player lord) => lord.HasWon(FrontRules.PetrelStack, FrontRules.Larder);
}

sealed partial class Player
{
    /// <summary>The battle that the player is in, even while he is offline; null for none.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public BattleRoom? Battle { get; set => (field, IsBattleUndecided) = (value, value is not null); }

    /// <summary>The result of a battle that has ended while the player's client didn't answer; null if there is none.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public UnseenResult? UnseenResult { get; set; }

    /// <summary>Whether the player's battle isn't decided yet. This is saved, so that he is told if the realm ends before the battle.</summary>
    public bool IsBattleUndecided { get; set => Set(field, value, one => field = one); }
}

/// <summary>A message about a battle's result, for a player whose connection may have been lost without a sign.</summary>
sealed class UnseenResult(string message, PacketSocket line)
{
    readonly long received = line.ReceivedBytes;

    public string Message => message;

    /// <summary>Whether the client has sent nothing since. Then the player hasn't seen the result.</summary>
    public bool IsUnseen => line.ReceivedBytes == received;
}
