/*
 * Raises a player's office and manages the privileges bought with its points. Promote adds points,
 * Learn spends one for each step, and ChooseAnew gives them back for gold. A held privilege is
 * stored as a buff in player.Buffs, and Buffs.Count carries its bonus over to the player's values
 * after each change.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>The public office of a player: promotions, and the privileges that he buys with the points of his office.</summary>
sealed class PublicOffice(World world)
{
    /// <summary>The points that each promotion gives.</summary>
    public const long PointsPerOffice = 10;

    GameTables Tables => world.Tables;

    [Request(PacketCommandID.PCCOMMAND_CG_REQ_PROMOTION)]
    void Promote(Player player)
    {
        var next = player[_FIN_PC_PUBLIC_OFFICE] + 1;
        // A next office without a required castle level, or too little justice, ends the request
        // silently; only a low castle or low fame is answered with a message. Fame is compared,
        // not spent.
        if (world.Cell("Stipend", "STIPEND_REQ_CASTLELV", next) is not (> 0 and var level)
            || player[_FIN_PC_JUSTICE] < world.Cell("Stipend", "STIPEND_REQ_JUSTICE", next))
            return;
        if (player.BuildingLevel(GameConstants.MainBuildingID) < level)
            player.Message("NSYS_NO_REQLV_USEITEM");
        else if (player[_FIN_PC_FAME] < world.Cell("Stipend", "STIPEND_REQ_FAME", next))
            player.Message("NSYS_NO_FAME");
        else
        {
            player[_FIN_PC_PUBLIC_OFFICE] = next;
            player[_FIN_PC_PUBLIC_OFFICE_POINT] += PointsPerOffice;
            world.Happened(player, Deed.TakeOffice, next);
        }
    }

    [Request(PacketCommandID.PCCOMMAND_CG_UPGRADE_STIPENDSKILL_PAR2)]
    void Learn(Player player, long held, long next)
    {
        var (city, battle) = (PrivilegeRules.Spent(Tables, player, isCity: true), PrivilegeRules.Spent(Tables, player, isCity: false));
        if (next != held + 1 || !PrivilegeRules.MayLearn(Tables, player, held, city, battle))
            return;
        player[_FIN_PC_PUBLIC_OFFICE_POINT]--;
        // The step before is removed first, so the new buff replaces its bonus instead of adding
        // to it.
        Forget(player, held);
        var buff = PrivilegeRules.BuffOf(Tables, next);
        // Unlike in Buffs.Begin, no end is scheduled here, so the privilege doesn't run out with
        // time.
        player.Buffs[buff] = new Record { [_FIN_PBUF_AID] = player.Id };
        Buffs.Count(world, player, buff);
        player.Command(PacketCommandID.PCCOMMAND_GC_UPGRADED_STISKILL_PAR1, next);
    }

    [Request(PacketCommandID.PCCOMMAND_CG_INIT_STIPEND_PAR0)]
    void ChooseAnew(Player player)
    {
        var held = PrivilegeRules.Held(Tables, player).ToList();
        if (held.Count == 0 || !player.Pay(Goods.Gold(Prices.PointsOfOffice)))
            return;
        foreach (var privilege in held)
        {
            // Each step cost one point, so the level is what comes back: a privilege of level 3
            // returns 3 points.
            player[_FIN_PC_PUBLIC_OFFICE_POINT] += PrivilegeRules.Level(privilege);
            Forget(player, privilege);
        }
    }

    void Forget(Player player, long privilege)
    {
        var buff = PrivilegeRules.BuffOf(Tables, privilege);
        // The buff must be gone before Count runs, since Count takes a bonus back only when the
        // player no longer has the buff.
        if (player.Buffs.Remove(buff))
            Buffs.Count(world, player, buff);
    }
}
