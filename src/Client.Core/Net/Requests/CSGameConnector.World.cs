/*
 * Sends requests about places on the map, the country, other players and settings to the game
 * server. Depending on the command they go through Request, SendSerialized, SendCommand or
 * RequestWithText, so a new method has to use the form that its command expects. Only
 * RequestOccupation has rules of its own: it checks the remaining attempts, sends the request
 * through SendRequestOccupation and then reports a deed for missions. The others just order and
 * convert their arguments.
 */
namespace Larkon.Client;

/// <summary>Requests about the map, the player's country, other players and settings.</summary>
public sealed partial class CSGameConnector
{
    public void RequestChangePlayScenario(long nationID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_SCENARIO_PAR1, nationID);

    public void RequestMoveCity(long provinceID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_MOVE_CITY_PAR1, provinceID);

    /// <summary>
    /// The owner stays at its default of 0, unlike in RequestRecommand.
    /// </summary>
    public void RequestChangeNotice(string notice) => RequestWithText(new(PacketCommandID.PCCOMMAND_CG_REQ_MAKE_NOTICE), notice);

    /// <summary>Occupies a place, unless no attempts are left today, and counts it for missions.</summary>
    [DelayedCall("ReRequestOccupation")]
    public void RequestOccupation(long resourceType, long floor, long subIndex, long lastRequestProID)
    {
        const long City = 1, Last = 4;
        var player = CSPlayer.Instance;
        // Only cities are limited by the attempts left. Types 2 to 4 are sent even when the count
        // is 0.
        if (resourceType == City && player.GetPlayerData(0, ENUMLIST._FIN_PC_CONQUER_ORDER_PLAYLEFTCOUNT) == 0)
        {
            // Returning here means that neither the request is sent nor a mission counted.
            ConnectionMessages.Raise("NSYS_ALREADY_OVER_CHANCE");
            return;
        }
        // The attempt made here never uses gold; a caller who wants to spend it calls
        // SendRequestOccupation directly.
        SendRequestOccupation(resourceType, floor, subIndex, lastRequestProID, useGold: 0);
        // Types 2 to 4 count wherever they are, but a city only if it is the player's current
        // province. The deeds follow TakeCastle in the order of the types: type 1 gives TakeCastle
        // itself, type 3 the deed two after it. Type 5 is requested but not counted. The check
        // runs right after sending, without waiting for the answer.
        if (resourceType is > City and <= Last
            || (resourceType == City && lastRequestProID == player.Amount(ENUMLIST._FIN_PC_PROVINCEID)))
            player.CheckSpecialQuestComplete(Deed.TakeCastle + (resourceType - City));
    }

    /// <summary>
    /// The province comes fourth and the gold last, in the order of the parameters.
    /// </summary>
    public void SendRequestOccupation(long assetType, long floor, long subindex, long provinceID, long useGold) =>
        Request(PacketCommandID.PCCOMMAND_CG_REQ_OCCUPATION_PAR5, assetType, floor, subindex, provinceID, useGold);

    /// <summary>
    /// The province is the first parameter here but is sent last, after the type, floor and index.
    /// </summary>
    public void RequestRefreshResource(long provinceID, long assetType, long floor, long subindex) =>
        Request(PacketCommandID.PCCOMMAND_CG_REQ_REFRESH_RESOURCE_PAR4, assetType, floor, subindex, provinceID);

    public void RequestGiveUpResource(long assetType, long floor, long subindex) =>
        Request(PacketCommandID.PCCOMMAND_CG_REQ_GIVEUP_RESOURCE_PAR3, assetType, floor, subindex);

    public void RequestReleaseCourtier(long courtierAID) => Request(PacketCommandID.PCCOMMAND_CG_REQ_RELEASE_COURTIER_PAR1, courtierAID);

    public void SendTogglePVP() => Request(PacketCommandID.PCCOMMAND_CG_TOGGLE_PVP);

    /// <summary>
    /// Goes through SendSerialized, to which no AID is passed here, unlike in Request.
    /// </summary>
    public void ReqChangeCountry(long countryID) => SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_CHANGE_COUNTRY_VAR1, countryID);

    public void SendAutoCWarFreewarJoin(bool flag) =>
        SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_CWAR_FREEWAR_AUTO_PAR1, flag ? 1 : 0);

    public void RequestCompeteList() => Request(PacketCommandID.PCCOMMAND_CG_COMPETE_LIST_PAR0);

    public void AttackCompeteTarget(long targetID, long slotNum) =>
        Request(PacketCommandID.PCCOMMAND_CG_ATTACK_COMPETE_PAR2, targetID, slotNum);

    public void RequestCompleteReturn() => Request(PacketCommandID.PCCOMMAND_CG_GET_COMPETE_RETURN_PAR0);

    /// <summary>
    /// The player's AID is passed as the owner of the text, which would otherwise be 0.
    /// </summary>
    public void RequestRecommand(string name) =>
        RequestWithText(new(PacketCommandID.PCCOMMAND_CG_REQ_SET_RECOMMAND_AID_BIN), name, (int)CSPlayer.Instance.AID);

    /// <summary>
    /// The command has no numbers; the AID only tells for whom it is sent.
    /// </summary>
    public void RequestRecommanderList() =>
        SendCommand(PacketCommandID.PCCOMMAND_CG_REQ_RECOMMAND_LIST_PAR0, (int)CSPlayer.Instance.AID);

    public void RequestLotteryInfo() => SendSerialized(PacketCommandID.PCCOMMAND_CG_REQUEST_LOTTERYINFO_VAR0);

    public void RequestAddWatchedLord(long targetAID) =>
        SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_ADD_WATCHED_LORD_PAR1, targetAID);

    public void RequestRemoveWatchedLord(long targetAID) =>
        SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_REMOVE_WATCHED_LORD_PAR1, targetAID);

    /// <summary>
    /// The flag follows the target as 1 or 0, so the same command switches the automatic attack on
    /// and off.
    /// </summary>
    public void RequestWatchedLordAutoAttack(long targetAID, bool autoAttack) =>
        SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_WATCHED_LORD_AUTOATTACK_PAR2, targetAID, autoAttack ? 1 : 0);

    public void RequestWatchedLordAttack(long targetAID) =>
        SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_WATCHED_LORD_ATTACK_PAR1, targetAID);

    public void RequestChaosAutoAttack() => SendSerialized(PacketCommandID.PCCOMMAND_CG_REQ_CHAOS_AUTOATTACK_PAR0);

    /// <summary>Stores the player's volumes, in percent, on the server.</summary>
    public void SendSoundVolume(long bgmVolume, long effectVolume) =>
        Request(PacketCommandID.PCCOMMAND_CG_REQUEST_SOUND_VOL_PAR2, bgmVolume, effectVolume);
}
