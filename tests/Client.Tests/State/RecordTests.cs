using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>How the records of the server are kept, and how everybody reads them by var and key.</summary>
public sealed class RecordTests : IDisposable
{
    readonly Lord lord = new();

    public void Dispose() => lord.Dispose();

    [Fact]
    public void Every_value_is_found_by_its_var_and_the_key_of_its_record()
    {
        lord.Has((_FIN_PC_SILVER, 500), (_FIN_PC_LEVEL, 12));
        lord.Has((_FIN_PC_SILVER, 800));
        lord.Receive((_FIN_GLOBAL_START, 0), (_FIN_GLOBAL_START, 0), 0, (_FIN_SUN, 3));
        lord.Owns(_FIN_NAT_ID, 1, (_FIN_NAT_CLEAR, 1));
        lord.Owns(_FIN_CMD_ID, 40, (_FIN_LV, 9));
        lord.Owns(_FIN_POS_UNIQID, 120, (_FIN_POS_CMD_ID1, 40));
        lord.Owns(_FIN_PC_BLD_ID, 3, (_FIN_PC_BLD_LV, 4));
        lord.Owns(_FIN_COMMAND_ID, 21, (_FIN_COMMAND_COUNT, 40));
        lord.Owns(_FIN_QUESTING_ID, 17, (_FIN_QUESTING_FLAG, 1));
        lord.Owns(_FIN_QUESTCOM_ID, 16, (_FIN_QUESTCOM_COUNT, 2));

        foreach (var (key, var, value) in ((long, long, long)[])
        [
            (0, _FIN_PC_SILVER, 800), (99, _FIN_PC_SILVER + 10000, 500), (0, _FIN_SUN, 3), (0, _FIN_NAT_CLEAR, 1), (1, _FIN_NAT_CLEAR, 1),
            (40, _FIN_LV, 9), (40, _FIN_CMD_ID, 40), (127, _FIN_POS_CMD_ID1, 40), (3, _FIN_PC_BLD_LV, 4), (21, _FIN_COMMAND_COUNT, 40),
            (17, _FIN_QUESTING_FLAG, 1), (16, _FIN_QUESTCOM_COUNT, 2),
            (2, _FIN_NAT_CLEAR, Sentinel.ErrorValue), (41, _FIN_LV, Sentinel.ErrorValue), (0, _FIN_PC_GOLD, Sentinel.ErrorValue),
            (40, _FIN_ITEM_ID, Sentinel.ErrorValue), (0, 150_000, Sentinel.ErrorValue), (0, -5, Sentinel.ErrorValue),
        ])
            Assert.Equal((key, var, value), (key, var, lord.Player.GetPlayerData(key, var)));
        Assert.Equal((12, 800, 0), (lord.Player.Level, lord.Player.Silver, lord.Player.Gold));
    }
}
