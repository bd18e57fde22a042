using System.Diagnostics;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The connection to a client: who plays there, the values for the client's next request, and the commands to it.</summary>
/// <param name="pace">See <see cref="RealmOptions.Pace"/>.</param>
sealed partial class Connection(PacketSocket socket, int pace)
{
    // After this time the next client has its turn, so that a client that never stops sending can't block the others.
    static readonly TimeSpan LongestTurn = TimeSpan.FromMilliseconds(5);

    /// <summary>The number of requests that an account can send at once before the pace counts.</summary>
    const int MostAtOnce = 500;

    // Slow work uses at most half of the threads, so that the network always has some.
    static readonly TaskScheduler Slow =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(Environment.ProcessorCount / 2, 1)).ConcurrentScheduler;

    static readonly TaskScheduler OneByOne = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, 1).ConcurrentScheduler;

    readonly long?[] numbers = new long?[VarTypeDef.VTD_LOCALVAR_16 - VarTypeDef.VTD_LOCALVAR_1 + 1];
    readonly Dictionary<int, string> texts = [];
    readonly List<VarDataPair> pairs = [];

    /// <summary>Commands that have arrived and wait: one packet can contain more of them than one turn answers.</summary>
    readonly Queue<(int Number, long[] Given)> commands = [];

    /// <summary>The part of a second that each request takes, in ticks of the <see cref="Stopwatch"/>.</summary>
    readonly long share = Stopwatch.Frequency / pace;

    (Task Work, Action Then)? slowWork;

    /// <summary>When the connection was opened or, if that was later, when its account left.</summary>
    long begun = Stopwatch.GetTimestamp();

    public PacketSocket Socket { get; } = socket;

    /// <summary>The time since the connection was opened or its account left. Players who were sent away have some time to read why.</summary>
    public TimeSpan Age => Stopwatch.GetElapsedTime(begun);

    /// <summary>Whether no account is logged in here. That is always so on the login server, from which clients go on to a game server.</summary>
    public bool IsStranger => Account is null;

    /// <summary>The account that is logged in here; null if there is none. Each account has one connection at most.</summary>
    public Account? Account { get; private set; }

    /// <summary>The account that has logged in here while another connection plays with it, and the hash of its password; null if there is none.</summary>
    public (Account Account, string Hash)? Waiting { get; set; }

    /// <summary>Whether the account has sent so many requests that the next one has to wait.</summary>
    bool IsTooFast => Account?.Answered - Stopwatch.GetTimestamp() > MostAtOnce * share;

    /// <summary>The account's player while he is online; otherwise null.</summary>
    public Player? Player { get; private set; }

    /// <summary>The id of the game server to which the account's player belongs.</summary>
    public int Home { get; set; }

    /// <summary>The id of the game server that the client uses now.</summary>
    public int Server { get; set; }

    /// <summary>The name or password that the client has sent for the login; empty if it hasn't.</summary>
    public string Text(int slot) => texts.GetValueOrDefault(slot, "");

    /// <summary>Does slow work on another thread, then continues here. Other clients are answered meanwhile; this client's next packets wait.</summary>
    /// <param name="isLast">Whether the work shares a single thread with all other work that has this flag, so that it can't slow down the rest.</param>
    public void Await<T>(Func<T> work, Action<T> then, bool isLast = false)
    {
        if (slowWork is not null)
            throw new PacketException("The client asks again before it is answered.");
        var task = Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.None, isLast ? OneByOne : Slow);
        slowWork = (task, () => then(task.Result));
    }

    /// <summary>Logs an account in. If another connection plays with it, that session ends.</summary>
    public void Join(Account account)
    {
        Leave();
        account.Client?.Replaced();
        Account = account;
        account.Client = this;
    }

    public void Play(Player player)
    {
        Player = player;
        player.Client = this;
    }

    /// <summary>Ends the session because the account has logged in on another connection.</summary>
    public void Replaced()
    {
        Command(PacketCommandID.PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST);
        Leave();
    }

    /// <summary>Ends the session of the account and its player. The connection stays open.</summary>
    public void Leave()
    {
        if (Player is { } player)
        {
            Player = null;
            player.World.Leave(player);
        }
        if (Account is not null)
            begun = Stopwatch.GetTimestamp();
        if (Account?.Client == this)
            Account.Client = null;
        (Account, Waiting) = (null, null);
    }

    /// <summary>Answers what has arrived. Returns false if there was nothing to do.</summary>
    public bool Answer(RequestTable requests)
    {
        var (begun, wasBusy) = (Stopwatch.GetTimestamp(), false);
        if (slowWork is { } waiting)
        {
            if (!waiting.Work.IsCompleted)
                return false;
            slowWork = null;
            waiting.Then();
            wasBusy = true;
        }
        // There may be hundreds of connections without an account, so each of them gets only one answer in a turn.
        while (slowWork is null && !IsTooFast && (!wasBusy || !IsStranger && Stopwatch.GetElapsedTime(begun) < LongestTurn))
        {
            if (commands.TryDequeue(out var command))
            {
                Answer(requests, new Request(command.Number, command.Given, []));
                wasBusy = true;
                continue;
            }
            if (!Socket.TryTake(out var bytes))
                break;
            if (bytes.Length > VarParser.MAX_PACKETSIZE)
                throw new PacketException($"No client sends a packet of {bytes.Length} bytes.");
            var packet = new Packet(bytes);
            Take(packet, requests);
            wasBusy = true;
        }
        return wasBusy;
    }

    void Answer(RequestTable requests, in Request request)
    {
        Account?.Answered = Math.Max(Account.Answered, Stopwatch.GetTimestamp()) + share;
        requests.Answer(this, request);
    }

    void Take(Packet packet, RequestTable requests)
    {
        switch (packet.Kind)
        {
            case PacketHeader.HEADER_DATAPACKET:
                pairs.Clear();
                packet.ReadPairs(pairs);
                foreach (var (slot, number) in pairs)
                {
                    if (slot is >= VarTypeDef.VTD_LOCALVAR_1 and <= VarTypeDef.VTD_LOCALVAR_16)
                        numbers[slot - VarTypeDef.VTD_LOCALVAR_1] = number;
                }
                break;
            case PacketHeader.HEADER_COMMANDPACKET:
                var given = numbers.TakeWhile(number => number is not null).Select(number => number!.Value).ToArray();
                Array.Clear(numbers);
                for (var i = 0; i < packet.CommandCount; i++)
                    commands.Enqueue((packet.Command(i), given));
                break;
            case PacketHeader.HEADER_VARLENGTH_STRINGPACKET when packet.VarType is VarTypeDef.VTD_LOGINID or VarTypeDef.VTD_LOGINPASSWD:
                texts[packet.VarType] = packet.AsciiText;
                break;
            case PacketHeader.HEADER_COMMANDPACKET_WITHVARIABLELENGTHSTRING or PacketHeader.HEADER_BINARYDATA_PACKET:
                var param = packet.Param;
                var command = (int)Math.Clamp(param.commandID, -1, int.MaxValue);
                Answer(requests, new Request(command, [param.par1, param.par2, param.par3, param.par4, param.par5], packet.Body));
                break;
            case PacketHeader.HEADER_SERIALIZE_PACKET_VER2:
                Answer(requests, new Request(packet.PacketCommanderID, packet.Body));
                break;
            default:
                throw new PacketException($"Clients do not send packets of kind {packet.Kind}.");
        }
    }
}
