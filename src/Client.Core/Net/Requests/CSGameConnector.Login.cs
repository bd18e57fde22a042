namespace Larkon.Client;

/// <summary>Requests to enter a game server and the chat.</summary>
public sealed partial class CSGameConnector
{
    /// <summary>Asks to enter the game server. The id is that of the server with the player's data, which may be another one.</summary>
    public void RequestLoginToGameServer(long serverID)
    {
        var (player, config) = (CSPlayer.Instance, GlobalConfig.Instance);
        RequestWithText(
            new(PacketCommandID.PCOMMANDID_CG_REQUEST_LOGIN2,
                player.PublisherID, player.AuthCode, serverID, (int)config.Platform, config.ExeVer),
            CSUtils.TolmiPhoneInfo);
    }

    /// <summary>Selects the account's character.</summary>
    public void SendSelectAID(long selectedAID) => SendCommand(
        PacketCommandID.PCCOMMAND_CG_SELECT_AID, 0, CSPlayer.Instance.PublisherID, CSPlayer.Instance.AuthCode, selectedAID);

    public void RequestMakeCharacter(string name, bool useRandom)
    {
        RequestWithText(new(PacketCommandID.PCCOMMAND_CG_REQ_MAKE_NEWCHARACTER, useRandom ? 1 : 0), name);
        CSPlayer.Instance.IsCreatedCharacter = true;
    }

    public void RequestLoginToChattingServer()
    {
        var player = CSPlayer.Instance;
        SendVarOne(VarTypeDef.VTD_LOCALVAR_1, player.AID, VarOwnerType.DataVarValueList, player.AID);
        SendVarOne(VarTypeDef.VTD_LOCALVAR_2, player.AuthCode, VarOwnerType.DataVarValueList, player.AID);
        SendCommandOne(PacketCommandID.PCOMMANDID_CH_LOGIN_CHATTING_PAR2, VarOwnerType.CommandOwnerType, 0);
    }
}
