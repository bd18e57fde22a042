using static Larkon.Client.CSUtilManager;

namespace Larkon.Client.Tests;

/// <summary>What is open to a player who has won only position 11.</summary>
public class NationTests
{
    public NationTests() => _ = new TestPlayer("""
        NationGroup
        NATG_ID NATG_REQ_SPAWN_TROOP
        1 0
        2 11
        3 12
        """, """
        Nation
        NAT_ID NAT_INDEX NAT_REQ_SPAWN_TROOP
        99 1 0
        103 1 12
        101 1 0
        102 1 11
        """, """
        TroopsPosition
        TPOS_ID TPOS_NAT TPOS_REQ_ATK TPOS_NUM
        12 101 11 2
        11 101 0 1
        13 101 12 3
        31 103 11 1
        30 103 31 2
        21 102 12 1
        """) { Won = { 11 } };

    [Theory]
    [InlineData(11, true)]
    [InlineData(12, true)]
    [InlineData(13, false)]
    [InlineData(31, false)] // the position before it was won, but its nation isn't open
    [InlineData(21, true)]  // its nation is open, but the position before it wasn't won
    [InlineData(77, true)]
    public void Positions(long position, bool isOpen) => Assert.Equal(isOpen, IsOpenableTroopsTID(position));

    [Theory]
    [InlineData(99, false)]
    [InlineData(101, true)]
    [InlineData(102, true)]
    [InlineData(103, false)]
    [InlineData(104, false)]
    public void Nations(long nation, bool isOpen) => Assert.Equal(isOpen, IsOpenableNationTID(nation));

    [Fact]
    public void Groups_open_with_a_victory_and_reach_from_their_first_position_to_their_last()
    {
        Assert.Equal([true, true, false, true], new long[] { 1, 2, 3, 4 }.Select(IsOpenableNationGID));
        Assert.Equal((99, 0, 31), (GetFirstNationTIDByNationGID(1), GetFirstTposIDByNationGID(1), GetLastTposIDByNationGID(1)));
        Assert.Equal((0, 0, 0), (GetFirstNationTIDByNationGID(4), GetFirstTposIDByNationGID(4), GetLastTposIDByNationGID(4)));
    }
}
