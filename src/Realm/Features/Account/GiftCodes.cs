using System.Text;
using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Codes that give a player gold, each of them once.</summary>
sealed class GiftCodes(World world)
{
    const int ListedLength = 12;

    /// <summary>The gold for each code. Codes have at most <see cref="ListedLength"/> letters, because the client's list has no room for more.</summary>
    static readonly Dictionary<string, long> Gold = new() { ["FIRSTLAMP"] = 50, ["SOUPANDLIST"] = 20 };

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_OPEN_COUPON_UI_PAR0)]
    static void Open(Player player)
    {
        var unused = Gold.Keys.Where(code => !player.UsedCodes.Contains(code)).ToArray();
        var list = new COutputBuffer(new byte[10 + unused.Length * ListedLength]);
        list.WriteVariant64(unused.Length);
        foreach (var code in unused)
            list.WriteArray(Encoding.ASCII.GetBytes(code.PadRight(ListedLength, '\0')));
        player.Client!.Serialized(PacketCommandID.PCCOMMAND_GC_ACK_OPEN_COUPON_UI_BIN, list.Written);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_USE_COUPON_BIN_VAR1)]
    void UseWritten(Player player, byte[] body) => Use(player, new CInputBuffer(body).ReadAsciiString());

    /// <summary>Uses a code from a request that contains the player's number at the publisher, then the code.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_COUPON_BIN)]
    void UsePadded(Player player, byte[] body) =>
        Use(player, Encoding.ASCII.GetString(body.AsSpan(Math.Min(body.Length, sizeof(long)))).TrimEnd('\0'));

    void Use(Player player, string code)
    {
        code = code.ToUpperInvariant();
        var isGood = Gold.TryGetValue(code, out var gold) && player.UsedCodes.Add(code);
        if (isGood)
        {
            player.Receive(Goods.Gold(gold));
            player.TellGain(Goods.Gold(gold));
            world.Options.Follow($"{player.Name} has been given {gold} gold.");
        }
        player.Command(PacketCommandID.PCCOMMAND_GC_ACK_COUPON_PAR1, isGood ? 0 : 1);
    }
}

sealed partial class Player
{
    public KeptSet<string> UsedCodes { get; } = [];
}

sealed partial class Connection
{
    /// <summary>Sends a command with a body that was written with a <see cref="COutputBuffer"/>.</summary>
    public void Serialized(int command, ReadOnlySpan<byte> body)
    {
        TellChanges();
        Send(VarParser.MakeSerialPacket(packet, command, body));
    }
}
