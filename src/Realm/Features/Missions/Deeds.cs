using Larkon.Shared;

namespace Larkon.Realm;

/// <summary>The achievements: missions that every player has from the beginning. Some of their pages have to be bought.</summary>
sealed class Deeds(World world)
{
    const string Table = "AchievePageQuest";

    /// <summary>Begins all achievements that the player hasn't finished yet.</summary>
    [OnEnter]
    void Enlist(Player player)
    {
        foreach (var deed in world.Rows(Table).Select(row => world.Cell(Table, "APQ_QUEST_ID", row)))
        {
            if (deed > 0 && !player.HasFinished(deed) && !player.Quests.ContainsKey(deed))
                Missions.Begin(world, player, deed);
        }
    }

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_ACHIEVE_PAGE_UNLOCK_PAR0)]
    static void Unlock(Player player)
    {
        if (player[ENUMLIST._FIN_PC_ACHIEVE_PAGE_UNLOCK] != 0 || !player.Pay(Goods.Gold(Prices.LockedPages)))
            return;
        player[ENUMLIST._FIN_PC_ACHIEVE_PAGE_UNLOCK] = 1;
        player.Message("NSYS_GETRIGHT_GAINLEVELQUEST_DONE");
    }

    /// <summary>Whether the player can take the reward of a mission. For achievements, their page has to be unlocked.</summary>
    public static bool MayTake(World world, Player player, long mission) =>
        player[ENUMLIST._FIN_PC_ACHIEVE_PAGE_UNLOCK] != 0
        || !world.Rows(Table).Any(row => world.Cell(Table, "APQ_QUEST_ID", row) == mission && world.Cell(Table, "APQ_CHECK_UNLOCK", row) == 1);
}
