/*
 * Feeds a Lord with small tables and server records and checks the answers that the player, his
 * nation and the table readers derive from them. The tables are given as text in the constructor,
 * and the records come in through Receive, Owns, Has and the helper Tell. The order of records
 * matters in the first test, where a later one changes an answer that was given before.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>What scripts, or a page around the game, can ask about players, their commanders and items.</summary>
public sealed class RecordQueryTests : IDisposable
{
    /// <summary>
    /// The neighbour gets a record; the stranger never does, so his answers show what is said about
    /// an unknown account.
    /// </summary>
    const long Neighbour = 8, Stranger = 9;

    /// <summary>
    /// Each text is a table: its name, its columns, then one row a line. The tables refer to each
    /// other, as CMD_CUR_TMOS 15 of commander 11 does to the row "riders" in Mos.
    /// </summary>
    readonly Lord lord = new(
        "Commander\nID CMD_CUR_TMOS CMD_GRADE\n10 30 3\n11 15 5\n12 15 5",
        "Mos\nID MOS_SPR\n10 spears\n15 riders\n30 swords",
        "Item\nID ITEM_TYPE ITEM_GRADE\n1 10 20\n2 10 60\n3 1 60\n4 10 5",
        "BldBase\nID BLD_BASE_INFO_FILENAME BLD_BASE_INFO_COLNAME\n2 BldShop BLD_SHOP",
        "BldShop\nID BLD_SHOP_GET_TIME\n7 640");

    CSPlayer Player => lord.Player;

    public void Dispose() => lord.Dispose();

    [Fact]
    public void Another_lord_looks_like_the_troops_of_his_leader()
    {
        // Commander 70 is not known yet, so the path comes from origin 11: troops 15, "riders".
        // The stranger gets "spears".
        Tell(Neighbour, (_FIN_PC_LEADER_CMDID, 70), (_FIN_PC_LEADER_ORI_CMDID, 11), (_FIN_PC_COUNTRY, 2));
        lord.Has((_FIN_PC_COUNTRY, 2));
        Assert.Equal(("riders", "spears"), (Player.GetUserLeaderCmdPath(Neighbour), Player.GetUserLeaderCmdPath(Stranger)));
        Assert.Equal((true, false), (Player.IsSameCountryUser(Neighbour), Player.IsSameCountryUser(Stranger)));

        // The owner has changed the commander's troops since.
        lord.Receive((_FIN_NAT_ID, 1), (_FIN_CMD_ID, 70), Neighbour, (_FIN_CUR_TMOS, 30), (_FIN_CMD_OWNER_AID, 5));
        lord.Receive((_FIN_CMD_ID, 70), (_FIN_ITEM_ID, 1), Neighbour, (_FIN_ITEM_EID, 700));
        // Commander 70 now has a record with troops 30, and that counts before the 15 of his
        // origin.
        Assert.Equal("swords", Player.GetUserLeaderCmdPath(Neighbour));
        Assert.Equal((70, true), (Player.Find_CommanderbyItemEID_All(700)!.CMDID, Player.IsPackingCommander(70)));
    }

    [Fact]
    public void A_formation_is_asked_for_who_stands_in_it()
    {
        foreach (var (id, origin, strength) in ((long, long, long)[])[(1, 10, 100), (2, 11, 30), (3, 12, 5)])
            lord.Owns(_FIN_CMD_ID, id, (_FIN_ORIGIN_ID, origin), (_FIN_CMD_USESTATE, 0), (_FIN_MAX_FORCE, strength), (_FIN_MOS_PATK, 1), (_FIN_TPSK_SP, 221));
        lord.Owns(_FIN_CMD_ID, 4, (_FIN_ORIGIN_ID, 10), (_FIN_CMD_USESTATE, 1));
        // Slot 1 is empty, slots 2 and 5 hold commanders 2 and 1, and slot 10 holds the supporter
        // 3. The formation has the unique id 10 and the position id 11, and the questions below
        // use one or the other.
        lord.Owns(_FIN_POS_UNIQID, 10, (_FIN_POS_ID, 11), (_FIN_POS_CMD_ID1, 0), (_FIN_POS_CMD_ID2, 2), (_FIN_POS_CMD_ID5, 1), (_FIN_POS_CMD_ID10, 3));
        lord.Has((_FIN_PC_POS_UNIQID, 10), (_FIN_PC_LEADER_CMDID, 99));
        var (nation, own) = (lord.Nation, Player.GetPlayerInfo(0));
        Player.CurSelectedFormationID = 11;

        // The order is that of the slots, and the 0 of the empty slot stays in the list.
        Assert.Equal([0, 2, 1], nation.GetSelectedDisPositionCmdIdList());
        Assert.Equal([3], nation.GetSelectedSupporterCmdIdList());
        Assert.Equal((true, false, false), (nation.IsCmdInDisposition(11, 10), nation.IsCmdInDisposition(11, 12), nation.IsCmdInDisposition(20, 10)));
        Assert.Equal((true, false), (own.GetFormationCMDInfo(11, out var force, out var blow, out _), own.GetFormationCMDInfo(20, out _, out _, out _)));
        // The force is 100 + 30 and the blow 1 + 1: the supporter with his 5 is not counted.
        Assert.Equal((130, 2, true), (force, blow, nation.GetCommander(1)!.IsHavingTroopPassiveSkill(221)));

        var formation = nation.GetFormationPosByUNIQ(10)!;
        // Many draws bring out the whole set of results, which must contain neither the empty
        // slot's 0 nor the supporter 3.
        var drawn = Enumerable.Range(0, 200).Select(_ => formation.GetRandomCMDID()).ToLookup(one => one);
        Assert.Equal([1, 2], drawn.Select(one => one.Key).Order());
        Assert.Equal((true, false), (formation.IsHavingCommander(2), formation.IsHavingCommander(3)));
        // The old leader no longer exists, so a commander of the formation leads.
        Assert.Contains(Player.LeaderCommander, (long[])[1, 2]);
        Assert.Contains(Player.LeaderOriginID, (long[])[10, 11]);
    }

    [Fact]
    public void Tables_answer_for_things_and_buildings()
    {
        // The last letter of the path tells the grade: 20 gives G, 60 gives P and 5 gives W. Item
        // 3 has grade 60 too, but its type 1 gives O, and the unknown item -1 falls back to W.
        Assert.Equal(["W", "G", "P", "O", "W"], ((long[])[-1, 1, 2, 3, 4]).Select(item => ItemSymbolicManager.Instance.GetGainItemGradeBgPath(item)[^1..]));
        // Row 2 of BldBase names the table BldShop and the column prefix BLD_SHOP; row 7 there
        // holds 640.
        Assert.Equal(640, CSBulidingCoolTime.GetCoolTime(CSVDataParser.Instance.Tables, 2, 7));
        Assert.Equal([12, 11, 10], ((CSComanderOID[])[new(11, 1), new(10, 2), new(12, 3)]).Order().Select(one => one.Key));

        lord.Receive((_FIN_PROVIASSET_ID, 5), (_FIN_PROVIASSET_ID, 5), 0, (_FIN_PROVIASSET_OWNER_GUILD, 3));
        Assert.Equal((3, null), (CWorldMapDataMgr.Instance.GetWorldAsset(5)?.GetVarValue(_FIN_PROVIASSET_OWNER_GUILD), CWorldMapDataMgr.Instance.GetWorldAsset(6)));
    }

    void Tell(long account, params ReadOnlySpan<(long, long)> fields) => lord.Receive((_FIN_PC_ID, account), (_FIN_PC_ID, account), account, fields);
}
