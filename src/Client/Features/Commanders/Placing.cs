using Larkon.Client;
using static ZPGUIManager.GUIManager;

namespace ZPGUIManager;

/// <summary>Changes the places of commanders in the selected formation.</summary>
static class Placing
{
    /// <summary>Puts a commander into a place. The one who was there gets the place that becomes free, or leaves the formation.</summary>
    /// <param name="wantedIndex">Counted from 0, among the nine places or the six for supporters.</param>
    public static void RequestMoveDispositionCmd(int wantedIndex, long cmdID, bool isSupporter)
    {
        if (cmdID < 1 || Player.MyNation?.GetFormationPosByUNIQ(Player.CurSelectedFormationID) is not { } formation)
            return;
        if (Player.IsAlreadyAddedOnMix(cmdID))
        {
            MsgSystem.OnMsg("NSYS_NOFORMATION_CMD_SUBMIX");
            return;
        }
        var wanted = wantedIndex + (isSupporter ? FormationPos.Main : 0);
        var (own, other) = (formation.PositionOf(cmdID), formation[wanted]);
        var comesIn = !isSupporter && own is < 0 or >= FormationPos.Main && other < 1;
        if (comesIn && formation.Count(FormationPos.Main) >= Player.GetDispositionMaxNumber())
        {
            MsgSystem.OnMsg("NSYS_COMMANDER_MAXDISPOSITION");
            return;
        }
        CheckRequestConfirmCMDPOS(wanted + 1, cmdID, former: own < 0 && !isSupporter ? other : 0);
    }

    /// <summary>Puts a commander in a place. If he can't be sold any more after that, the player is asked first.</summary>
    /// <param name="former">The id of the commander who has to leave; 0 for none.</param>
    static void CheckRequestConfirmCMDPOS(long position, long cmdID, long former)
    {
        if (Player.GetCommander(cmdID) is not { } commander)
            return;
        var formation = Player.ConvertFormIDToPosUniqID(Player.CurSelectedFormationID);
        if (Data.GetCSVIntData("Commander", "CMD_BIND", cmdID) < 1 || commander.IsPackingCommander)
            Place(position, cmdID, formation, former);
        else
            MsgSystem.Ask("NSYS_CMD_BIND", [position, cmdID, formation, former], cmdID);
    }

    [DialogAnswer("NSYS_CMD_BIND")]
    static void Bind(long position, long commander, long formation, long former) => Place(position, commander, formation, former);

    static void Place(long position, long commander, long formation, long former)
    {
        // Some servers don't let two commanders change places, so the other one has to move first.
        if (Player.MyNation?.GetFormationPosByUNIQ(formation) is { } places
            && (places.PositionOf(commander), places[(int)position - 1]) is (>= 0 and var own, > 0 and var other) && other != commander)
            CSGameConnector.Instance.RequestConfirmCMDPOS(own + 1, other, formation);
        CSGameConnector.Instance.RequestConfirmCMDPOS(position, commander, formation);
        if (former > 0)
            GearHandover.OfferGear(former, commander);
    }
}
