using System.Text;
using Larkon.Client;
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Stage;

/// <summary>Maps on which more troops meet than any realm would send, and all of them walk.</summary>
static class Crowd
{
    public const long HempCellars = 2, GuildWar = 201;

    /// <param name="dungeon">Its row in the table "Dungeon".</param>
    public static void Gather(int troops, long dungeon)
    {
        Tell(new(_FIN_DUN_ID, dungeon), new(_FIN_DUN_ID, dungeon), new VarDataPair(_FIN_DUN_OID, dungeon));
        foreach (var team in (long[])[1, 2])
            Tell(new(_FIN_DUN_ID, dungeon), new(_FIN_DUN_TEAM_ID, team), new VarDataPair(_FIN_DUN_TEAM_ID, team));
        for (var number = 1; number <= troops; number++)
        {
            var (team, packet) = (1 + number % 2, new byte[200]);
            var named = VarParser.MakeCommandPacketWithVariableLenString(
                packet, new(PCCOMMAND_GC_PLAYERNAME_PAR4, 5000 + number, 30, 1 + number % 3), Encoding.Unicode.GetBytes($"Lord {number}"), VarOwnerType.DataVarValueList, 0);
            PacketRouter.Instance.OnText(new Packet(packet[..named]));
            Tell(new(_FIN_DUN_TEAM_ID, team), new(_FIN_TROOPOBJ_ID, number), new(_FIN_TROOPOBJ_AID, team == 1 || dungeon == GuildWar ? 5000 + number : 0), new(_FIN_TROOPOBJ_NID, 6002), new(_FIN_TROOPOBJ_TPOSID, 50201));
            var body = new byte[DunTroopsObject.MoveLength];
            var (x, y) = ((short)(60 + number * 97 % 1040), (short)(200 + number * 53 % 480));
            foreach (var (place, value) in ((short[])[x, y, (short)(1152 - x), y, 1, 20]).Index())
                BitConverter.TryWriteBytes(body.AsSpan(2 * place), value);
            var length = VarParser.MakeBinaryPacket(packet, new(PCCOMMAND_GC_DUNTOBJ_TRANSFORMINFO_BIN, dungeon, team, number), body, VarOwnerType.DataVarValueList, 0);
            PacketRouter.Instance.OnBinary(new Packet(packet[..length]));
        }

        void Tell(VarDataPair category, VarDataPair record, params VarDataPair[] values) =>
            PacketRouter.Instance.OnRecord(new CategoryRecord(category, record, values, dungeon));
    }
}
