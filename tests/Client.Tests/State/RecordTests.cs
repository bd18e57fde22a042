/*
 * Checks how records are filed, overwritten, refused and deleted, mostly through a Lord that plays
 * the receiving client. Values are read back with GetPlayerData, which takes a key and a var, or
 * from the nation's lists. One test works on an InventoryBase alone to show how the previous value
 * is kept beside the current one. Deletions come as commands, whose parameters have to be stored
 * in local vars before the command is routed.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>How records from the server are stored, and read by value and key.</summary>
public sealed class RecordTests : IDisposable
{
    readonly Lord lord = new("TroopsPosition\nID TPOS_NAT\n29001 131");

    public void Dispose() => lord.Dispose();

    [Fact]
    public void Every_value_is_found_by_its_var_and_the_key_of_its_record()
    {
        lord.Has((_FIN_PC_SILVER, 500), (_FIN_PC_LEVEL, 12));
        // The second record moves the 500 to the twin var, where it is looked up below.
        lord.Has((_FIN_PC_SILVER, 800));
        lord.Receive((_FIN_GLOBAL_START, 0), (_FIN_GLOBAL_START, 0), 0, (_FIN_SUN, 3));
        lord.Owns(_FIN_NAT_ID, 1, (_FIN_NAT_CLEAR, 1));
        lord.Owns(_FIN_CMD_ID, 40, (_FIN_LV, 9));
        lord.Owns(_FIN_POS_UNIQID, 120, (_FIN_POS_CMD_ID1, 40));
        lord.Owns(_FIN_PC_BLD_ID, 3, (_FIN_PC_BLD_LV, 4));
        lord.Owns(_FIN_COMMAND_ID, 21, (_FIN_COMMAND_COUNT, 40));
        lord.Owns(_FIN_QUESTING_ID, 17, (_FIN_QUESTING_FLAG, 1));
        lord.Owns(_FIN_QUESTCOM_ID, 16, (_FIN_QUESTCOM_COUNT, 2));
        lord.Receive((_FIN_NAT_ID, 131), (_FIN_TROOPS_POS_ID, 29001), Lord.AID, (_FIN_TROOPS_POS_WIN, 1));
        // This commander comes under account 99 and not under the lord's own, and is still found
        // by his key 60.
        lord.Receive((_FIN_NAT_ID, 1), (_FIN_CMD_ID, 60), 99, (_FIN_LV, 30));

        // Each row is a key, a var and the expected value. The key does not matter for the
        // player's own vars, so 99 finds his old silver. Key 0 stands for nation 1, and formation
        // 120 also answers to 127. The rows with ErrorValue ask for a missing record, for a value
        // that was never sent or for a var outside the ranges.
        foreach (var (key, var, value) in ((long, long, long)[])
        [
            (0, _FIN_PC_SILVER, 800), (99, _FIN_PC_SILVER + InventoryBase._OLD_VAR_DIFF, 500), (0, _FIN_SUN, 3), (0, _FIN_NAT_CLEAR, 1), (1, _FIN_NAT_CLEAR, 1),
            (40, _FIN_LV, 9), (40, _FIN_CMD_ID, 40), (127, _FIN_POS_CMD_ID1, 40), (3, _FIN_PC_BLD_LV, 4), (21, _FIN_COMMAND_COUNT, 40),
            (17, _FIN_QUESTING_FLAG, 1), (16, _FIN_QUESTCOM_COUNT, 2), (29001, _FIN_TROOPS_POS_WIN, 1), (60, _FIN_LV, 30),
            (2, _FIN_NAT_CLEAR, Sentinel.ErrorValue), (41, _FIN_LV, Sentinel.ErrorValue), (0, _FIN_PC_GOLD, Sentinel.ErrorValue),
            (40, _FIN_ITEM_ID, Sentinel.ErrorValue), (0, 150_000, Sentinel.ErrorValue), (0, -5, Sentinel.ErrorValue),
        ])
            Assert.Equal((key, var, value), (key, var, lord.Player.GetPlayerData(key, var)));
        // Gold was never sent: GetPlayerData reports ErrorValue for it, while the property gives
        // 0.
        Assert.Equal((12, 800, 0), (lord.Player.Level, lord.Player.Silver, lord.Player.Gold));
    }

    [Fact]
    public void A_twin_holds_the_value_from_before()
    {
        const long withoutTwin = 22175;
        var record = new InventoryBase(_FIN_PC_START, _FIN_PC_END);
        // A first value has no predecessor, so the twin gets the same 5. The var -3 lies outside
        // the record's range and is stored all the same.
        record.UpdateDataPair([new(_FIN_PC_SILVER, 5), new(withoutTwin, 1), new(withoutTwin, 2), new(-3, 4)]);
        Assert.Equal((5, 5), (record.GetVarValue(_FIN_PC_SILVER), record.GetVarValue(_FIN_PC_SILVER + InventoryBase._OLD_VAR_DIFF)));
        // Two values in one call are applied one after the other, so the twin ends with 6 and not
        // with 5.
        record.UpdateDataPair([new(_FIN_PC_SILVER, 6), new(_FIN_PC_SILVER, 7)]);
        Assert.Equal((7, 6), (record.GetVarValue(_FIN_PC_SILVER), record.GetVarValue(_FIN_PC_SILVER + InventoryBase._OLD_VAR_DIFF)));
        // UpdateVar does not touch the twin: it stays at 6 although 7 was the value before.
        // PopData then hands out the 8 and removes it, and leaves the twin too.
        record.UpdateVar(_FIN_PC_SILVER, 8);
        Assert.True(record.PopData(_FIN_PC_SILVER, out var silver));
        Assert.Equal((8, Sentinel.ErrorValue, 6), (silver, record.GetVarValue(_FIN_PC_SILVER), record.GetVarValue(_FIN_PC_SILVER + InventoryBase._OLD_VAR_DIFF)));
        Assert.Equal((2, false, 4), (record.GetVarValue(withoutTwin), record.IsHavingVar(withoutTwin + 10000), record.GetVarValue(-3)));
        record.PrintData();
        Assert.Equal([$"Key, Value : {_FIN_PC_SILVER + InventoryBase._OLD_VAR_DIFF} 6", $"Key, Value : {withoutTwin} 2", "Key, Value : -3 4"], lord.Logged);
    }

    [Fact]
    public void Strange_records_are_told_once_and_cost_no_neighbour()
    {
        // The second round shows that nothing is stored or logged twice.
        for (var i = 0; i < 2; i++)
        {
            // In the first round commander 40 does not exist yet, so the gear is refused with a
            // message. In the second round he does, and wears it.
            lord.Receive((_FIN_CMD_ID, 40), (_FIN_ITEM_ID, 900), Lord.AID, (_FIN_ITEM_EID, 1));
            // The last three vars do not belong to a commander. They must spoil neither his level
            // nor the player's silver.
            lord.Owns(_FIN_CMD_ID, 40, (_FIN_LV, 9), (1, 2), (long.MaxValue, 3), (_FIN_PC_SILVER, 4));
            lord.Owns(23, 40, (_FIN_LV, 70));
            // Both items have the id 900 and differ by their index, so they are two entries, and
            // the second round updates them instead of adding more.
            lord.Owns(_FIN_ITEM_ID, 900, (_FIN_ITEM_EID, 2), (_FIN_ITEM_INDEX, 1));
            lord.Owns(_FIN_ITEM_ID, 900, (_FIN_ITEM_EID, 3), (_FIN_ITEM_INDEX, 2));
            lord.Owns(_FIN_POS_UNIQID, 1237, (_FIN_POS_CMD_ID1, 40));
        }

        Assert.Equal((9, 0), (lord.Player.GetPlayerData(40, _FIN_LV), lord.Player.Silver));
        Assert.Equal([2, 3], lord.Nation.GetItemEIDListByItemID(900));
        Assert.Single(lord.Nation.Formations);
        Assert.Single(lord.Nation.GetCommander(40)!.EquipedItems);
        Assert.Equal(
            ["The server sends gear for a commander who is not there.", "Nobody serves the record of a nation 23."],
            lord.Logged);
    }

    [Fact]
    public void What_the_server_takes_back_is_gone()
    {
        lord.Owns(_FIN_CMD_ID, 40, (_FIN_LV, 9));
        lord.Receive((_FIN_CMD_ID, 40), (_FIN_ITEM_ID, 900), Lord.AID, (_FIN_ITEM_EID, 1));
        lord.Owns(_FIN_ITEM_ID, 900, (_FIN_ITEM_INDEX, 1));
        lord.Owns(_FIN_ITEM_ID, 900, (_FIN_ITEM_INDEX, 2));
        lord.Owns(_FIN_HALIDOM_ID, 11, (_FIN_HALIDOM_COUNT, 1));

        // The parameters are the item's id and its index, so of the two items 900 the one with
        // index 2 remains.
        Command(PacketCommandID.PCCOMMAND_GC_REQ_DELETEITEM_ONLIST_PAR2, 900, 1);
        // Here the commander comes first and the item second.
        Command(PacketCommandID.PCCOMMAND_GC_REQ_DELETEITEM_ONEQUIPLIST_PAR2, 40, 900);
        Assert.Equal((2, false), (Assert.Single(lord.Nation.Items).Index, lord.Player.IsEquipedItem(40)));
        Command(PacketCommandID.PCCOMMAND_GC_DELETE_COMMANDER_PAR2, 1, 40);
        Command(PacketCommandID.PCCOMMAND_GC_DELETE_HALIITEM_PAR1, 11);
        Assert.Empty(lord.Nation.Commanders);
        Assert.Empty(lord.Nation.Halidoms);
    }

    static void Command(int id, params long[] parameters)
    {
        // OnCommand takes no parameters of its own. They have to lie in consecutive local vars
        // before it is called: for 900 and 1, the first var gets 900 and the next one 1.
        for (var i = 0; i < parameters.Length; i++)
            GlobalVar.Instance.UpdateMyVarOne(VarTypeDef.VTD_LOCALVAR_1 + i, parameters[i]);
        PacketRouter.Instance.OnCommand(id, VarOwnerType.CommandOwnerType);
    }
}
