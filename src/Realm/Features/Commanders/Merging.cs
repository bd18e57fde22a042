using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Merges two commanders into one, who has the higher of their levels and often one more star. Some pairs give a certain commander.</summary>
sealed class Merging(World world)
{
    [Request(PCCOMMAND_CG_REQ_MIX_CMD_PAR4)]
    void Merge(Player lord, long second, long first)
    {
        if (first == second || lord.Commander(first) is not { } left || lord.Commander(second) is not { } right)
            return;
        if ((lord.WhyBusy(first) ?? lord.WhyBusy(second)) is { } refusal)
        {
            lord.Message(refusal);
            return;
        }
        if (!CanMerge(left) || !CanMerge(right) || !MergeRules.CanMerge(Card(left), Card(right)))
            return;

        var stars = Math.Min(left[_FIN_CMD_GRADE], right[_FIN_CMD_GRADE]);
        var peerless = MergeRules.Peerless(world.Tables, left[_FIN_ORIGIN_ID], right[_FIN_ORIGIN_ID]);
        var succeeds = peerless.Count > 0 || Succeeds(lord, stars);
        var able = peerless.Count > 0 ? peerless : Ordinary(Math.Min(MergeRules.MostStars, succeeds ? stars + 1 : stars));
        if (able.Count == 0)
            return;
        // Commanders whom the player doesn't have are preferred, and among these, ones that he won't get from a mission.
        if (able.FindAll(origin => !lord.Knows(origin)) is { Count: > 0 } strangers)
            able = strangers.FindAll(origin => !lord.IsExpecting(origin)) is { Count: > 0 } surprising ? surprising : strangers;
        var level = Math.Max(left[_FIN_LV], right[_FIN_LV]);
        lord.LetGo(first);
        lord.LetGo(second);
        var made = world.Supply.Commander(lord, able[world.Random.Next(able.Count)], level);
        if (lord[_FIN_PC_LEADER_CMDID] == 0)
            lord.Lead(made);
        world.Happened(lord, Deed.MergeCommanders);
        lord.Command(PCCOMMAND_GC_RESULT_MIX_CMD_PAR5, first, second, made[_FIN_CMD_ID], succeeds ? 1 : 0, made[_FIN_CMD_TYPE]);
        if (succeeds && made[_FIN_CMD_GRADE] >= RareFinds.Stars)
            lord.Command(PCCOMMAND_GC_GETCMD_FROM_MIX_PAR1, made[_FIN_CMD_ID]);
    }

    /// <summary>Decides whether a merge succeeds. Failures are counted, because after a number of them the next merge always does.</summary>
    bool Succeeds(Player lord, long stars)
    {
        var failures = MergeRules.FailuresOf(stars);
        var isLucky = failures != 0 && lord[failures] >= MergeRules.FailuresForLuck;
        var chance = MergeRules.Chance(stars, lord[_FIN_PC_CMDMIX_PRO], world.State.GlobalValues[_FIN_GLOVAR_CMDMIX_GMPRO]);
        var succeeds = isLucky || world.Random.Next(100) < chance;
        if (failures != 0)
            lord[failures] = succeeds ? 0 : lord[failures] + 1;
        return succeeds;
    }

    static (long Origin, long Grade) Card(Record commander) => (commander[_FIN_ORIGIN_ID], commander[_FIN_CMD_GRADE]);

    bool CanMerge(Record commander) =>
        Cell("CMD_REQ_MIX_1", commander[_FIN_ORIGIN_ID]) == 0 && !MergeRules.IsOnLeave(world.Tables, commander[_FIN_ORIGIN_ID]);

    /// <summary>
    /// The commanders who can result from any pair: those who come to taverns. None of them has the most stars, so for that grade the table marks others.
    /// </summary>
    List<long> Ordinary(long stars) => [.. world.Rows("Commander").Where(
        row => Cell("CMD_GRADE", row) == stars && Cell(stars == MergeRules.MostStars ? "CMD_REQ_MIX" : "CMD_REQ_TAVE", row) > 0)];

    long Cell(string column, long origin) => world.Cell("Commander", column, origin);
}
