/*
 * Raises a lord's office one step at a time, and lets him spend the points it brings on
 * privileges. A privilege's id is its family times ten plus its rank, and the lord holds it
 * through the matching entry in his buffs, which Held reads back. Learn and ChooseAnew go through
 * Forget, so that the buff entry and its effect through Buffs.Help change together.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The public office of a lord: how he gets a higher one, and the privileges that he chooses with its points.</summary>
sealed class PublicOffice(World world)
{
    /// <summary>What every office brings on top of the one below.</summary>
    public const long PointsPerOffice = 10;

    const long PriceOfNewChoice = 30;
    const long CityBoard = 1;

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_PROMOTION)]
    void Promote(Player player)
    {
        var next = player[_FIN_PC_PUBLIC_OFFICE] + 1;
        // A next office whose castle level isn't above zero can't be reached. Justice and fame are
        // compared but not spent.
        if (world.Cell("Stipend", "STIPEND_REQ_CASTLELV", next) is not (> 0 and var level) || player[_FIN_PC_JUSTICE] < world.Cell("Stipend", "STIPEND_REQ_JUSTICE", next))
            return;
        if (player.BuildingLevel(GameConstants.MainBuildingID) < level)
            player.Message("NSYS_NO_REQLV_USEITEM");
        else if (player[_FIN_PC_FAME] < world.Cell("Stipend", "STIPEND_REQ_FAME", next))
            player.Message("NSYS_NO_FAME");
        else
        {
            player[_FIN_PC_PUBLIC_OFFICE] = next;
            player[_FIN_PC_PUBLIC_OFFICE_POINT] += PointsPerOffice;
        }
    }

    [Request(PacketCommandID.PCCOMMAND_CG_UPGRADE_STIPENDSKILL_PAR2)]
    void Learn(Player player, long held, long next)
    {
        // The client names both ids, so they are checked against the held buffs before a point is
        // taken.
        if (next != held + 1 || !MayLearn(player, held, next))
            return;
        player[_FIN_PC_PUBLIC_OFFICE_POINT]--;
        Forget(player, held);
        var buff = BuffOf(next);
        player.Buffs[buff] = new Record { [_FIN_PBUF_AID] = player.Id };
        Buffs.Help(world, player, buff, 1);
        player.Command(PacketCommandID.PCCOMMAND_GC_UPGRADED_STISKILL_PAR1, next);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_INIT_STIPEND_PAR0)]
    void ChooseAnew(Player player)
    {
        var held = Held(player).ToList();
        if (held.Count == 0 || !player.PayGold(PriceOfNewChoice))
            return;
        foreach (var privilege in held)
        {
            // Each rank cost one point, so rank 3 returns 3.
            player[_FIN_PC_PUBLIC_OFFICE_POINT] += Rank(privilege);
            Forget(player, privilege);
        }
    }

    /// <summary>
    /// From 120 to 121, no other 12x may be held; from 122 to 123, 122 must be. Any rank of the
    /// asked family meets the last condition.
    /// </summary>
    bool MayLearn(Player player, long held, long next) =>
        BuffOf(next) > 0
        && player[_FIN_PC_PUBLIC_OFFICE_POINT] > 0
        && (Rank(held) == 0 ? Held(player).All(other => other / 10 != held / 10) : player.Buffs.ContainsKey(BuffOf(held)))
        && Spent(player, isCity: true) >= world.Cell("StipendTech", "STPDT_BLD_POINT", next)
        && Spent(player, isCity: false) >= world.Cell("StipendTech", "STPDT_BTL_POINT", next)
        && (world.Cell("StipendTech", "STPDT_REQ_SPAWN", next) is not (> 0 and var asked) || Held(player).Any(other => other / 10 == asked / 10));

    /// <summary>
    /// Compares from left to right: without isCity, it sums the ranks of all types but CityBoard.
    /// </summary>
    long Spent(Player player, bool isCity) =>
        Held(player).Where(privilege => world.Cell("StipendTech", "STPDT_TYPE", privilege) == CityBoard == isCity).Sum(Rank);

    IEnumerable<long> Held(Player player) => world.Rows("StipendTech").Where(privilege => player.Buffs.ContainsKey(BuffOf(privilege)));

    void Forget(Player player, long privilege)
    {
        var buff = BuffOf(privilege);
        // A first rank replaces nothing, so no effect is withdrawn.
        if (!player.Buffs.Remove(buff))
            return;
        Buffs.Help(world, player, buff, -1);
    }

    long BuffOf(long privilege) => world.Cell("StipendTech", "STPDT_PBUF", privilege);

    static long Rank(long privilege) => privilege % 10;
}
