/*
 * Turns the packets waiting in the socket into calls on the game's thread. ParsingPacket, run by
 * ProcessNetwork, takes them in order, and HandOut chooses the receiver by header kind. Data
 * packets become records for OnCatagorieData or single values in GlobalVar, while commands, texts,
 * binary and serialized data go to PacketRouter. OnHandled follows only if no exception has left
 * HandOut.
 */
using System.Runtime.InteropServices;

namespace Larkon.Client;

/// <summary>Passes received packets on by their kind. An error in one packet doesn't affect the others.</summary>
public abstract partial class CSConnector2
{
    /// <summary>
    /// Refilled by each data packet, so its content lasts only until the next one.
    /// </summary>
    readonly List<VarDataPair> pairs = [];

    /// <summary>Called for each record: first the pairs that identify it, then its fields.</summary>
    protected virtual void OnCatagorieData(ReadOnlySpan<VarDataPair> dataList, long ownerID) { }

    /// <summary>Called after each packet.</summary>
    protected virtual void OnHandled(Packet packet) { }

    void ParsingPacket()
    {
        // The field is read again in each pass because a handler may close or replace the
        // connection, which ends the loop once it is null.
        for (var i = 0; i < PacketsInFrame && socket is { } current && current.TryTake(out var bytes); i++)
        {
            var info = CPacketBasicInfo.Read(bytes);
            // Ends the pass without OnHandled; packets still in the socket wait for the next call.
            if (info.PacketHeader is PacketHeader.HEADER_BEGIN or >= PacketHeader.HEADER_END)
            {
                Log.Warning($"{Name}: Invalid header type: {(int)info.PacketHeader}");
                return;
            }
            try
            {
                var packet = new Packet(bytes);
                HandOut(packet);
                OnHandled(packet);
            }
            catch (Exception failure)
            {
                CSClientErrorReporter.Instance.ReportAndLog(
                    $"[PKT] ParsingPacket failed header={(int)info.PacketHeader} cmdID={info.PacketCommanderID} " +
                    $"len={info.PacketLength} conn={Name}\n{failure}");
            }
        }
    }

    void HandOut(Packet packet)
    {
        // A kind without a case is passed over silently, but still reaches OnHandled.
        switch (packet.Kind)
        {
            case PacketHeader.HEADER_DATAPACKET or PacketHeader.HEADER_DATAPACKET4:
                OnDataPacket(packet);
                break;
            case PacketHeader.HEADER_COMMANDPACKET:
                OnCommandPacket(packet);
                break;
            case PacketHeader.HEADER_COMMANDPACKET_WITHVARIABLELENGTHSTRING:
                PacketRouter.Instance.OnText(packet);
                break;
            case PacketHeader.HEADER_BINARYDATA_PACKET:
                PacketRouter.Instance.OnBinary(packet);
                break;
            case PacketHeader.HEADER_SERIALIZE_PACKET_VER2:
                PacketRouter.Instance.OnSerialized(packet);
                break;
        }
    }

    void OnDataPacket(Packet packet)
    {
        pairs.Clear();
        packet.ReadPairs(pairs);
        if (packet.Kind == PacketHeader.HEADER_DATAPACKET4 || packet.OwnerType == VarOwnerType.CatagorieDataSet)
        {
            // The span points into the shared list, so an override must copy what it wants to
            // keep.
            OnCatagorieData(CollectionsMarshal.AsSpan(pairs), packet.OwnerID);
            return;
        }
        var store = GlobalVar.Instance;
        foreach (var (id, value) in pairs)
            store.UpdateMyVarOne(id, value);
    }

    static void OnCommandPacket(Packet packet)
    {
        for (var i = 0; i < packet.CommandCount; i++)
        {
            var command = packet.Command(i);
            // Caught per command: if the second of three fails, the third still runs, and
            // OnHandled is still called for the packet.
            try
            {
                PacketRouter.Instance.OnCommand(command, packet.OwnerType);
            }
            catch (Exception failure)
            {
                CSClientErrorReporter.Instance.ReportAndLog(
                    $"[PKT] OnCommand failed cmdID={PacketCommandID.NameOf(command)} ownerType={(int)packet.OwnerType} " +
                    $"ownerID={packet.OwnerID} idx={i}/{packet.CommandCount} len={packet.PacketLength}\n{failure}");
            }
        }
    }
}
