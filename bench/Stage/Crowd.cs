/*
 * Fills dungeon maps with troops by building packets and records locally and handing them to
 * PacketRouter, with no server involved. The public methods choose the dungeon, the troops' nation
 * and position, and a conversion of coordinates; Gather does the rest. It announces the dungeon,
 * then its two teams, then for each troop a name, a record and a movement.
 */
using System.Text;
using Larkon.Client;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Stage;

/// <summary>Maps with many moving troops, more than a server would send: an expedition, a floor of the gem mine, a guild war.</summary>
static class Crowd
{
    const long HempCellars = 2, Mine = 501, GuildWar = 201, DripStairs = 20101, FirstMiners = 21011, Kinds = 5;

    public static void OnExpedition(int troops) => Gather(77, HempCellars, troops, number => (6002, 50201), (x, y) => (x, y));

    public static void InMine(int troops)
    {
        // Converts to the mine's coordinates. Troop 1 starts at (157, 253), which becomes about
        // (-116.4, -22.2) and is cut to (-116, -22) when packed.
        Gather(78, Mine, troops, number => (DripStairs, FirstMiners + number % Kinds), (x, y) => (x / 3.6f - 160, 20 - y / 6f));
        var packet = new byte[20];
        var body = new COutputBuffer(new byte[10]);
        body.WriteVariant64(DripStairs);
        PacketRouter.Instance.OnSerialized(new Packet(packet[..VarParser.MakeSerialPacket(packet, PCOMMANDID_GC_ENTER_JEWELDUN_VAR1, body.Written)]));
    }

    public static void InGuildWar(int troops) => Gather(79, GuildWar, troops, number => (6002, 50201), (x, y) => (x, y));

    static void Gather(long run, long dungeon, int troops, Func<int, (long Nation, long Position)> who, Func<int, int, (float, float)> where)
    {
        Tell(new(_FIN_DUN_ID, run), new(_FIN_DUN_ID, run), new VarDataPair(_FIN_DUN_OID, dungeon));
        foreach (var team in (long[])[1, 2])
            Tell(new(_FIN_DUN_ID, run), new(_FIN_DUN_TEAM_ID, team), new VarDataPair(_FIN_DUN_TEAM_ID, team));
        for (var number = 1; number <= troops; number++)
        {
            // Odd numbers join team 2 and even ones team 1. The one buffer holds first the name
            // packet and then the movement packet.
            var (team, packet) = (1 + number % 2, new byte[200]);
            // In a guild war both teams consist of lords, otherwise only team 1. A lord's AID is
            // 5000 + number, the same value that the name packet carries.
            var isLord = team == 1 || dungeon == GuildWar;
            var named = VarParser.MakeCommandPacketWithVariableLenString(
                packet, new(PCCOMMAND_GC_PLAYERNAME_PAR4, 5000 + number, 30, 1 + number % 3),
                Encoding.Unicode.GetBytes($"Lord {number}"), VarOwnerType.DataVarValueList, 0);
            PacketRouter.Instance.OnText(new Packet(packet[..named]));
            Tell(new(_FIN_DUN_TEAM_ID, team), new(_FIN_TROOPOBJ_ID, number),
                new(_FIN_TROOPOBJ_AID, isLord ? 5000 + number : 0), new(_FIN_TROOPOBJ_TYPE, isLord ? 0 : 1),
                new(_FIN_TROOPOBJ_NID, who(number).Nation), new(_FIN_TROOPOBJ_TPOSID, who(number).Position), new(_FIN_TROOPOBJ_HP, 60));
            var body = new byte[DunTroopsObject.MoveLength];
            // The factors scatter the troops without chance, so each run looks the same: x stays
            // within 60 to 1099 and y within 200 to 679.
            var (x, y) = (60 + number * 97 % 1040, 200 + number * 53 % 480);
            // The goal mirrors the start across a width of 1152 at the same height, so troop 1
            // walks from x = 157 to 995.
            var ((fromX, fromY), (toX, toY)) = (where(x, y), where(1152 - x, y));
            // Writes six 16-bit numbers at offsets 0 to 10, so MoveLength has to leave room for 12
            // bytes.
            foreach (var (place, value) in ((short[])[(short)fromX, (short)fromY, (short)toX, (short)toY, 1, 20]).Index())
                BitConverter.TryWriteBytes(body.AsSpan(2 * place), value);
            var length = VarParser.MakeBinaryPacket(packet, new(PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN, run, team, number), body, VarOwnerType.DataVarValueList, 0);
            PacketRouter.Instance.OnBinary(new Packet(packet[..length]));
        }

        void Tell(VarDataPair category, VarDataPair record, params VarDataPair[] values) =>
            PacketRouter.Instance.OnRecord(new CategoryRecord(category, record, values, run));
    }
}
