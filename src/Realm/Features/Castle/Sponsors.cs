using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>Sponsors: players who have brought others into the game.</summary>
sealed class Sponsors(World world)
{
    const int MostListed = 1_000;

    /// <summary>Stores the sponsor of a new account. Later he can't be named any more.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_SET_RECOMMAND_AID_BIN)]
    void Name(Connection client, string name)
    {
        if (client is not { Account: { } account, Player: null })
            return;
        if (account.Players.Count > 0)
        {
            client.Message("NSYS_SPONSOR_TOO_LATE");
            return;
        }
        if (world.FindPlayer(name) is not { } sponsor)
        {
            client.Message("MSYS_RECEIVE_WARNING");
            return;
        }
        account.Sponsor = sponsor.Id;
        client.Message("SYS_Recommand_Succeed");
    }

    /// <summary>Lists the players who have named this one, and introduces them and his own sponsor. Before a player has entered, there is no list.</summary>
    [Request(PacketCommandID.PCCOMMAND_CG_REQ_RECOMMAND_LIST_PAR0)]
    void List(Connection client)
    {
        if (client.Player is not { } player)
            return;
        var friends = world.State.Players.Values.Where(one => one[ENUMLIST._FIN_PC_RECOMMAND_AID] == player.Id).Take(MostListed).ToList();
        friends.ForEach(friend => OtherLords.Introduce(player, friend));
        if (world.State.Players.TryGetValue(player[ENUMLIST._FIN_PC_RECOMMAND_AID], out var sponsor))
            OtherLords.Introduce(player, sponsor);
        byte[] list = [.. friends.SelectMany(friend => BitConverter.GetBytes((int)friend.Id))];
        client.Words(new(PacketCommandID.PCCOMMAND_GC_ACK_RECOMMAND_LIST_BIN), list);
    }

    [OnEnter]
    void Keep(Player player)
    {
        var account = player.Client!.Account!;
        if (player[ENUMLIST._FIN_PC_RECOMMAND_AID] == 0 && world.State.Players.TryGetValue(account.Sponsor, out var sponsor))
        {
            player[ENUMLIST._FIN_PC_RECOMMAND_AID] = sponsor.Id;
            OtherLords.Introduce(sponsor, player);
            sponsor.Write("USERLOG_SPONSOR_NAMED", player.Id);
        }
        account.Sponsor = 0;
        Reward(world, player);
    }

    /// <summary>Gives a player and his sponsor the gifts for the castle's level that they haven't had yet.</summary>
    public static void Reward(World world, Player player)
    {
        if (!world.State.Players.TryGetValue(player[ENUMLIST._FIN_PC_RECOMMAND_AID], out var sponsor))
            return;
        var level = player.BuildingLevel(GameConstants.MainBuildingID);
        for (; player.SponsorGifts < SponsorGifts.All.Length && SponsorGifts.All[player.SponsorGifts] is var gift && gift.Level <= level; player.SponsorGifts++)
        {
            player.TellGain(player.ReceiveOrWrite(Goods.Thing(gift.ForNewLord), "NSYS_SPONSOR_GIFT"));
            OtherLords.Introduce(sponsor, player);
            sponsor.Write("USERLOG_SPONSOR_THANKED", player.Id, gift.Level);
            sponsor.TellGain(sponsor.ReceiveOrWrite(Goods.Thing(gift.ForSponsor), "NSYS_SPONSOR_GIFT"));
        }
    }
}

sealed partial class Player
{
    /// <summary>The number of gifts for castle levels that the player and his sponsor have had.</summary>
    public int SponsorGifts { get; set => Set(field, value, one => field = one); }
}

sealed partial class Account
{
    /// <summary>The id of the player's sponsor; 0 for none. It is kept here until the player has been created.</summary>
    public long Sponsor { get; set => Set(field, value, one => field = one); }
}
