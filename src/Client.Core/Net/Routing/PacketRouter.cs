namespace Larkon.Client;

/// <summary>Passes everything that a server sends to the method that handles it.</summary>
public sealed class PacketRouter(PacketHandlers handlers)
{
    /// <summary>Commands that need no method: the server only confirms something, and sends any data separately.</summary>
    static readonly int[] Acknowledgements =
    [
        PacketCommandID.PCOMMANDID_CG_PING, PacketCommandID.PCOMMANDID_HC_LOGINOK, PacketCommandID.PCCOMMAND_GC_MSGSYSTEM_PAR5,
        PacketCommandID.PCCOMMAND_GC_UPDATE_CMDLIST, PacketCommandID.PCCOMMAND_GC_UPDATE_COMMANDER_UI_PAR1, PacketCommandID.PCCOMMAND_GC_ACK_MYGUILDINFO_PAR0,
        PacketCommandID.PCCOMMAND_GC_UPGRADED_GUILDLV_PAR1, PacketCommandID.PCCOMMAND_GC_ACK_ADD_SLOT_GUILDBLDG_PAR1,
        PacketCommandID.PCOMMANDID_CHC_DUNCHATTING_DUN, PacketCommandID.PCCOMMAND_GC_USERINFO_ACCOUNTID_PAR1,
        PacketCommandID.PCCOMMAND_GC_ACK_HANGE_COUNTRY_VAR1,
    ];

    readonly long[] parameters = new long[VarTypeDef.VTD_LOCALVAR_16 - VarTypeDef.VTD_LOCALVAR_1 + 1];

    public PacketRouter() : this(PacketHandlers.OfClient) { }

    public static PacketRouter Instance => Singleton<PacketRouter>.Instance;

    /// <summary>
    /// Takes the command's parameters out of the received values and calls its method. If one is missing,
    /// the method isn't called; the parameters before it have been removed, those after it stay.
    /// </summary>
    public void OnCommand(int commandID, VarOwnerType ownerType)
    {
        if (ownerType == VarOwnerType.DataList)
            return;
        if (handlers.Commands.Find(commandID) is not { } handler)
        {
            ReportMissing(handlers.Commands, commandID);
            return;
        }
        for (var i = 0; i < handler.Parameters; i++)
        {
            if (!GlobalVar.Instance.PopMyVar(VarTypeDef.VTD_LOCALVAR_1 + i, out parameters[i]))
                return;
        }
        handler.Run(parameters);
    }

    public void OnText(Packet packet) => Run(handlers.Texts, (int)packet.Param.commandID, packet);

    public void OnBinary(Packet packet) => Run(handlers.Binaries, (int)packet.Param.commandID, packet);

    public void OnSerialized(Packet packet) => Run(handlers.Serialized, packet.PacketCommanderID, packet);

    public void OnRecord(CategoryRecord record)
    {
        if (handlers.Records.Find(record.Category.Var) is { } handler)
            handler(record);
        else
            handlers.Records.ReportMissing(record.Category.Var);
    }

    /// <summary>Calls the methods for a step of the connections.</summary>
    public void OnStep(ConnectionStep step) => handlers.Steps.Find(step)?.Invoke([]);

    static void Run(HandlerTable<int, PacketHandler> table, int commandID, Packet packet)
    {
        if (table.Find(commandID) is { } handler)
            handler(packet);
        else
            ReportMissing(table, commandID);
    }

    static void ReportMissing<THandler>(HandlerTable<int, THandler> table, int commandID) where THandler : class
    {
        if (!Acknowledgements.Contains(commandID))
            table.ReportMissing(commandID);
    }
}
