/*
 * Checks what DungeonManager tells about the troops of an expedition: their rank, their cards,
 * their guild, their owners and their enemies. The constructor sends the expedition, then its
 * team, then three troops with their accounts and wins, and each record names the one above it as
 * its category. The tests add guilds, troops without a lord, or another dungeon to this and read
 * the answers.
 */
using Larkon.Shared;
using static Larkon.Shared.Dun_ReturnType;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client.Tests;

/// <summary>Three players on an expedition.</summary>
public sealed class PartyTests : IDisposable
{
    /// <summary>
    /// The last three are ids of troops, not accounts. Their accounts are Lord.AID, 8 and 9.
    /// </summary>
    const long Expedition = 9, Own = 101, Friend = 102, Stranger = 103;

    readonly Lord lord = new(
        """
        Dungeon
        DG_ID DG_MODE
        1 0
        301 3
        """,
        """
        Nation
        NAT_ID NAT_INDEX
        20101 1
        20102 1
        20201 2
        """);

    public PartyTests()
    {
        // _FIN_DUN_OID chooses the row of the Dungeon table, here the one with mode 0.
        lord.Receive((_FIN_DUN_ID, Expedition), (_FIN_DUN_ID, Expedition), 0, (_FIN_DUN_OID, 1));
        lord.Receive((_FIN_DUN_ID, Expedition), (_FIN_DUN_TEAM_ID, 1), 0);
        foreach (var (troop, account, wins) in new[] { (Own, Lord.AID, 1), (Friend, 8, 3), (Stranger, 9, 2) })
            lord.Receive((_FIN_DUN_TEAM_ID, 1), (_FIN_TROOPOBJ_ID, troop), Expedition, (_FIN_TROOPOBJ_AID, account), (_FIN_TROOPOBJ_WINCOUNT, wins));
    }

    static DungeonManager Dungeons => DungeonManager.Instance;

    public void Dispose() => lord.Dispose();

    [Fact]
    public void Whoever_wins_most_stands_first()
    {
        Assert.Equal([Friend, Stranger, Own], Dungeons.GetKeyListByRank());
        // The order counts from 1, so the player with one win is third of three.
        Assert.Equal(3, Dungeons.GetPlayerDunTroopsObject()!.MyOrder);
    }

    [Fact]
    public void Others_turn_their_cards_and_leave_the_player_his_own()
    {
        var dungeon = Dungeons.GetDefaultDungeon()!;
        dungeon.UpdateDunReturnInfo(2, DG_DROP_SILVER, Friend, 500, 1);
        // The card is given by troop but kept with the account, 8 for troop 102. Only a card of
        // the player's own troop sets IsAlreadySelect.
        Assert.Equal((8, false), (dungeon.GetDunReturnInfo(2)!.AID, dungeon.IsAlreadySelect));
        dungeon.UpdateDunReturnInfo(0, DG_DROP_SILVER, Own, 500, 1);
        Assert.True(dungeon.IsAlreadySelect);
    }

    [Fact]
    public void Three_of_one_guild_bring_more_silver_home()
    {
        var guild = GuildManager.Instance.GetNewGuild(5, out _);
        foreach (var account in (long[])[Lord.AID, 8, 9])
        {
            // This runs before the account joins, so the bonus is refused with none, one and two
            // members in the party.
            Assert.Equal((false, false), (Dungeons.CheckBonusSilver(), Dungeons.CheckDunPlayerIsMyGuild(account)));
            lord.Receive((_FIN_PC_ID, account), (_FIN_PC_ID, account), account, (_FIN_PC_GUILD_ID, 5));
            // Each account gets both the guild's id in its own data and a record among the guild's
            // members.
            guild.Members.FindOrAdd(account, out _).Update(_FIN_GMEM_DUTY, (long)GuildDuty.GuildDuty_Commoner);
        }
        Assert.Equal((true, true), (Dungeons.CheckBonusSilver(), Dungeons.CheckDunPlayerIsMyGuild(9)));
        Assert.Equal(5, Dungeons.GetMyDungeonTeam()!.GetGuildIDOfFirstTroopObejct());
    }

    [Fact]
    public void Every_troop_has_a_lord_or_a_home()
    {
        foreach (var (troop, nation) in new[] { (104, 20101), (105, 20201), (106, 20102) })
            lord.Receive((_FIN_DUN_TEAM_ID, 1), (_FIN_TROOPOBJ_ID, troop), Expedition, (_FIN_TROOPOBJ_NID, nation));
        // The nation's id leads to NAT_INDEX in the table: 20101 and 20102 have index 1, but 20201
        // has 2.
        Assert.Equal([104, 106], Dungeons.GetListDunObjectByNationiGID(1).Select(troop => troop.GetID()));
        Assert.Same(CSPlayer.Instance.GetPlayerInfo(8), Dungeons.GetUserInfoByDunTroopsObject(Friend));
        // Troop 104 has a nation but no account, so there is no player to return.
        Assert.Null(Dungeons.GetUserInfoByDunTroopsObject(104));
    }

    [Fact]
    public void In_a_yard_whom_the_bell_has_called_is_an_enemy_on_either_side()
    {
        const long guard = 104, called = 105;
        // Both join team 1, the player's own, so being on another team can't be what makes one of
        // them an enemy.
        foreach (var (troop, kind) in new[] { (guard, Dun_ObjectType.Dun_ObjectType_NPC), (called, Dun_ObjectType.Dun_ObjectType_RaidBoss) })
            lord.Receive((_FIN_DUN_TEAM_ID, 1), (_FIN_TROOPOBJ_ID, troop), Expedition, (_FIN_TROOPOBJ_NID, 1), (_FIN_TROOPOBJ_TYPE, (long)kind));
        // In a dungeon of mode 0 nobody on the player's team counts as an enemy.
        Assert.Null(Dungeons.GetNearestDunTroopsObject(except: 0));
        // The same expedition moves to dungeon 301 with mode 3. Now the raid boss is found, but
        // still not the guard or the other players.
        lord.Receive((_FIN_DUN_ID, Expedition), (_FIN_DUN_ID, Expedition), 0, (_FIN_DUN_OID, 301));
        Assert.Equal(called, Dungeons.GetNearestDunTroopsObject(except: 0)?.GetID());
    }
}
