using System.Diagnostics;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>One client: who it is, what it has told for its next request, and the way back to it.</summary>
sealed partial class Connection(PacketSocket socket)
{
    // A client that asks without pause lets others have their turn after so long, however much each answer takes.
    static readonly TimeSpan LongestTurn = TimeSpan.FromMilliseconds(5);

    // Slow work leaves half of the threads to the network.
    static readonly TaskScheduler Slow =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(Environment.ProcessorCount / 2, 1)).ConcurrentScheduler;

    static readonly TaskScheduler OneByOne = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, 1).ConcurrentScheduler;

    readonly long?[] numbers = new long?[VarTypeDef.VTD_LOCALVAR_16 - VarTypeDef.VTD_LOCALVAR_1 + 1];
    readonly Dictionary<int, string> texts = [];
    readonly List<VarDataPair> pairs = [];

    /// <summary>One packet can bring more requests than one turn answers.</summary>
    readonly Queue<(int Number, long[] Given)> commands = [];

    (Task Work, Action Then)? pause;

    /// <summary>Since when nobody plays here.</summary>
    long begun = Stopwatch.GetTimestamp();

    public PacketSocket Socket { get; } = socket;

    /// <summary>How long somebody has been a stranger. Whoever is put out still has time to read why.</summary>
    public TimeSpan Age => Stopwatch.GetElapsedTime(begun);

    /// <summary>Whether nobody plays here. That is so on the login server, which clients leave as soon as they know the way.</summary>
    public bool IsStranger => Account is null;

    /// <summary>For whom the client speaks. Nobody else does so at the same time.</summary>
    public Account? Account { get; private set; }

    /// <summary>Who has shown the right password here while somebody else plays with the account.</summary>
    public Account? Waiting { get; set; }

    /// <summary>The character that is in the world.</summary>
    public Player? Player { get; private set; }

    /// <summary>The game server on which the client's characters live.</summary>
    public int Home { get; set; }

    /// <summary>The game server on which the client is.</summary>
    public int Server { get; set; }

    /// <summary>A login text that the client has sent.</summary>
    public string Text(int slot) => texts.GetValueOrDefault(slot, "");

    /// <summary>Lets other clients go on while something takes its time. This one's next packets wait until that is done.</summary>
    /// <param name="isLast">Whether it waits for all others of this kind, so that they never take more than one thread from everybody else.</param>
    public void Await<T>(Func<T> work, Action<T> then, bool isLast = false)
    {
        if (pause is not null)
            throw new PacketException("The client asks again before it is answered.");
        var task = Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.None, isLast ? OneByOne : Slow);
        pause = (task, () => then(task.Result));
    }

    /// <summary>From now on the client speaks for this account. Another one that did so is sent away.</summary>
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

    /// <summary>The account has logged in elsewhere.</summary>
    public void Replaced()
    {
        Command(PacketCommandID.PCOMMANDID_GC_DISCONNECTED_BY_ANOTHER_LOGINREQUEST);
        Leave();
    }

    /// <summary>The client no longer speaks for anybody.</summary>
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
        Account = Waiting = null;
    }

    /// <summary>Answers what has arrived. False when there was nothing.</summary>
    public bool Answer(RequestTable requests)
    {
        var (begun, wasBusy) = (Stopwatch.GetTimestamp(), false);
        if (pause is { } waiting)
        {
            if (!waiting.Work.IsCompleted)
                return false;
            pause = null;
            waiting.Then();
            wasBusy = true;
        }
        // There may be hundreds of connections on which nobody plays, so each of them answers one packet at a time.
        while (pause is null && (!wasBusy || !IsStranger && Stopwatch.GetElapsedTime(begun) < LongestTurn))
        {
            if (commands.TryDequeue(out var command))
            {
                requests.Answer(this, new Request(command.Number, command.Given, []));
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
                requests.Answer(this, new Request(command, [param.par1, param.par2, param.par3, param.par4, param.par5], packet.Body));
                break;
            case PacketHeader.HEADER_SERIALIZE_PACKET_VER2:
                requests.Answer(this, new Request(packet.PacketCommanderID, packet.Body));
                break;
            default:
                throw new PacketException($"Clients do not send packets of kind {packet.Kind}.");
        }
    }
}
