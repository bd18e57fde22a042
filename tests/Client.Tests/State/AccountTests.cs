using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>What a realm tells of a lord, and what is left of it when he goes.</summary>
public sealed class AccountTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    public AccountTests() => AwaitLogin();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_state_of_a_lord_arrives_and_follows_his_deeds()
    {
        Enter("corunne");
        var (player, castle) = (CSPlayer.Instance, GameConstants.MainBuildingID);
        var (level, silver) = (player.GetBuildingLV(castle), player.Silver);
        Assert.Equal((30, 20, true), (player.Level, player.MyNation?.CommanderCount, player.GetCommander(player.LeaderCommander)?.IsEquipedItem));

        CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_REQ_UPGRADE_BUILDING_PAR2, castle, 1);
        game.Until(() => player.GetBuildingLV(castle) == level + 1);
        Assert.True(player.Silver < silver);
    }

    /// <summary>Singletons that say nothing of who was here: files, tables of methods, connections and scenes.</summary>
    static readonly Type[] Lasting =
    [
        typeof(Preferences), typeof(ResourceMgr), typeof(CSVDataParser), typeof(UIPathInfo), typeof(CSSceneManager), typeof(CSLoginConnector),
        typeof(CSGameConnector), typeof(CSSecuritySocketPolicy), typeof(PacketRouter), typeof(PlayerCalls), typeof(CSObserverProcess), typeof(Unhandled),
    ];

    /// <summary>
    /// Who fails here has written a singleton that remembers something of an account: it needs the mark <see cref="IAccountState"/>.
    /// </summary>
    [Fact]
    public void Nothing_of_a_lord_is_left_after_the_logout()
    {
        var fresh = Memory.Read(game.Game);
        Enter("corunne");
        CSUsersInfo.Instance.GetPlayerName(4);
        CSPlayer.Instance.SetSpecialState(SPECIALSTATE.Event);
        SceneRoads.ReturnToTitle();
        AwaitLogin();

        var left = Memory.Read(game.Game);
        foreach (var (type, memory) in left.Where(one => !Lasting.Contains(one.Key)))
            Assert.Equal((type, fresh.GetValueOrDefault(type) ?? Memory.Of(Activator.CreateInstance(type, nonPublic: true)!)), (type, memory));
        Assert.DoesNotMatch("sharedOutBuf.* = [1-9]", left[typeof(CSLoginConnector)]);
    }

    void AwaitLogin() => game.Until(() => game.Sees("5152_BTN_Select"));

    void Enter(string account)
    {
        CSSecuritySocketPolicy.Instance.QuickLoginServerID = 1;
        CSLoginConnector.Instance.LogIn(account, "lamplight");
        game.Until(() => game.Sees("5133_LBL_Silver"));
    }
}
