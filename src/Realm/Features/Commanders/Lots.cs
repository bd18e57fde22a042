/*
 * Changes a commander's troops, skills or talents for a payment. Each request first asks
 * Changeable for the commander, then makes sure that a change is possible, and only then pays and
 * writes to the record. Tell ends each change: it counts the supply again and sends the answer,
 * after which a message follows. Skills are handled by their first level, with SkillLevels
 * converting between that and the level a commander has reached.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Changes of commanders: new troops, skills or values, drawn at random, or one skill of the player's choice.</summary>
sealed class Lots(World world)
{
    /// <summary>
    /// Any other payment means tickets for troops and silver cheques for skills.
    /// </summary>
    const long ForGold = 0;

    static readonly CommanderRules Prices = new();

    /// <summary>
    /// Each skill variable goes with the column of the troops' row that names its skill.
    /// </summary>
    static readonly (long Var, string Column)[] TroopSkills =
        [(_FIN_TASK_BS, "MOS_TASK_BS"), (_FIN_TASK_MOS1, "MOS_TASK_1"), (_FIN_TASK_MOS2, "MOS_TASK_2")];

    static readonly long[] OwnSkills = [_FIN_TASK_CMD1, _FIN_TASK_CMD2];

    bool HasDiscount => world.State.Globals[_FIN_GLO_CHANGECMD_DISCOUNT] != 0;

    /// <summary>Draws other troops of the same type. Rows with the same name don't count as others. The levels of the skills stay the same.</summary>
    [Request(PCCOMMAND_CG_REQ_INIT_MOS_PAR2)]
    void ChangeTroops(Player lord, long id, long payment)
    {
        if (Changeable(lord, id) is not { } commander)
            return;
        var (now, grade) = (commander[_FIN_CUR_TMOS], commander[_FIN_CMD_GRADE]);
        var others = world.Rows("Mos").Where(troops => Cell("MOS_TYPE", troops) == Cell("MOS_TYPE", now) && Cell("MOS_NAME", troops) != Cell("MOS_NAME", now)).ToList();
        // Without other troops nothing is paid, and the draw below would have no row to take. The
        // discount lowers only the price in gold.
        if (others.Count == 0 || !(payment == ForGold
            ? lord.Pay(Goods.Gold(Prices.GetReqGoldOfInitCMDMOS_Kor(grade, commander[_FIN_TASK_CMD3], HasDiscount)))
            : PayTickets(lord, CommanderRules.TicketForTroops, Prices.GetReqTicketOfInitCMDMOS(grade))))
            return;
        commander[_FIN_CUR_TMOS] = others[world.Random.Next(others.Count)];
        // This counts the changes and goes into the next price in gold. Changes paid with tickets
        // count too.
        commander[_FIN_TASK_CMD3]++;
        // The new troops must already be in the record, because their row gives the new skills. A
        // skill at level 3 becomes the new troops' skill at level 3.
        foreach (var (skill, column) in TroopSkills)
            commander[skill] = SkillLevels.At(Cell(column, commander[_FIN_CUR_TMOS]), SkillLevels.Of(commander[skill]));
        Tell(lord, commander, PCCOMMAND_GC_ACK_INIT_MOS_PAR1);
        lord.Message("NSYS_CONFIRM_CMDMOS");
    }

    [Request(PCCOMMAND_CG_REQ_INIT_CMDSKILL_ONLYVALUE_PAR2)]
    void ChangeSkills(Player lord, long id, long payment)
    {
        if (Changeable(lord, id) is not { } commander)
            return;
        var grade = commander[_FIN_CMD_GRADE];
        var learnt = OwnSkills.Where(skill => commander[skill] > 0).ToList();
        // Skills that he has at present are left out, so each learnt skill is really replaced.
        var able = SkillsFor(commander).Except(learnt.Select(skill => SkillLevels.First(commander[skill]))).ToList();
        // There must be a new skill for each learnt one. If the troops allow 5 and he has 2 of
        // them, 3 remain for 2 places, which is enough.
        if (learnt.Count == 0 || able.Count < learnt.Count || !(payment == ForGold
            ? lord.PayWithoutVouchers(Prices.GetReqGold_InitCmdSkill(grade, HasDiscount))
            : lord.Pay(Goods.Of(_FIN_PC_SILVERCHECK, Prices.GetReqSilverCheck_InitCmdSkill(grade, HasDiscount)))))
            return;
        var drawn = able.ToArray();
        // Shuffling and then pairing from the front gives no skill twice, which separate draws
        // could do.
        world.Random.Shuffle(drawn);
        foreach (var (skill, next) in learnt.Zip(drawn))
            commander[skill] = SkillLevels.At(next, SkillLevels.Of(commander[skill]));
        Tell(lord, commander, PCCOMMAND_GC_ACK_INIT_CMDSKILL_PAR1);
        lord.Message("NSYS_CHANGE_CMDSKILL_CONFIRM");
    }

    [Request(PCCOMMAND_CG_REQ_CHANGE_CMDSKILL_PAR3)]
    void ChooseSkill(Player lord, long id, long old, long next)
    {
        // Find returns 0 if no place holds the old skill, and the pattern refuses that. The test
        // of old keeps an empty place, which also holds 0, from being taken for a match. The new
        // skill must suit the troops, have the level of the old one, and not be in either place at
        // any level.
        if (Changeable(lord, id) is not { } commander || Array.Find(OwnSkills, skill => commander[skill] == old && old > 0) is not (> 0 and var place)
            || !SkillsFor(commander).Contains(SkillLevels.First(next)) || SkillLevels.Of(next) != SkillLevels.Of(old)
            || Array.Exists(OwnSkills, skill => SkillLevels.First(commander[skill]) == SkillLevels.First(next))
            || !lord.Pay(Goods.Gold(CommanderRules.GoldForSkill(commander[_FIN_CMD_GRADE]))))
            return;
        // The number can be stored as it was sent, because its level has been compared with the
        // old one.
        commander[place] = next;
        Tell(lord, commander, PCCOMMAND_GC_ACK_INIT_CMDSKILL_PAR1);
        lord.Message("NSYS_CHANGE_CMDSKILL_CONFIRM");
    }

    [Request(PCCOMMAND_CG_REQ_CHANGE_CMDSTATUS_PAR2)]
    void ChangeTalents(Player lord, long id)
    {
        if (Changeable(lord, id) is not { } commander || !TalentRules.CanChange(world.Tables, commander))
            return;
        // Gear has to be taken off first, and this is tested before any certificates are spent.
        if (lord.Gear[id].Count > 0)
        {
            lord.Message("NSYS_NOINIT_CLEARITEM");
            return;
        }
        // The certificates are spent before the draw, so a failure costs as much as a success.
        if (!PayTickets(lord, CommanderRules.CertificateForValues, Prices.GetReqItemCountOfChangeStatus(commander[_FIN_CMD_GRADE])))
            return;
        var isNoble = TalentRules.IsNoble(commander);
        // A noble commander's values change only if the chance succeeds. Those of others are
        // always drawn anew and may fall, and success only means that some value is different.
        var succeeds = isNoble ? IsLucky(lord, commander) : DrawTalents(commander);
        if (isNoble && succeeds)
            RaiseTalents(commander);
        // Counts a noble commander's failures since his last success, for IsLucky to use: 3
        // becomes 4 after another failure, and 0 after a success.
        if (isNoble)
            commander[_FIN_CMD_INTPAR1] = succeeds ? 0 : commander[_FIN_CMD_INTPAR1] + 1;
        Tell(lord, commander, PCCOMMAND_GC_ACK_INIT_MOS_PAR1);
        lord.Message((isNoble, succeeds) switch
        {
            (true, true) => "NSYS_CONFIRM_CHANGEHERO_SUCCESS",
            (true, false) => "NSYS_CONFIRM_CHANGEHERO_FAIL",
            (false, true) => "NSYS_CONFIRM_CMDMOS_SUCESS",
            (false, false) => "NSYS_CONFIRM_CMDMOS_FAIL",
        });
    }

    bool IsLucky(Player lord, Record commander)
    {
        var (start, bonus) = TalentRules.Chance(commander[_FIN_CMD_INTPAR1], lord.IsKnownAsMaster);
        // Next gives 0 to 99, so a sum of 25 succeeds in 25 of 100 cases, and 100 or more always
        // does.
        return world.Random.Next(100) < start + bonus;
    }

    /// <summary>Draws all values. Returns whether any of them has changed.</summary>
    bool DrawTalents(Record commander)
    {
        var isNew = false;
        foreach (var (talent, column) in TalentRules.Talents)
        {
            var (least, most) = TalentRules.Range(world.Tables, commander, column);
            var old = commander[talent];
            // The upper end of NextInt64 is exclusive, so a range of 10 to 20 is drawn with 10 and
            // 21.
            commander[talent] = world.Random.NextInt64(least, most + 1);
            isNew |= commander[talent] != old;
        }
        return isNew;
    }

    /// <summary>Raises one of the values that can rise, and perhaps others. None falls.</summary>
    void RaiseTalents(Record commander)
    {
        var able = TalentRules.CanRise(world.Tables, commander);
        // At least one value must be able to rise, as an empty list has nothing to choose.
        var chosen = able[world.Random.Next(able.Count)];
        foreach (var (talent, column) in TalentRules.Talents)
        {
            var (least, most) = TalentRules.Range(world.Tables, commander, column);
            var old = commander[talent];
            // With an old value of 15 and a range of 10 to 20, the chosen talent gets 16 to 20.
            // Another draws 10 to 20, and a 12 leaves it at 15.
            commander[talent] = Math.Max(old, world.Random.NextInt64(talent == chosen ? old + 1 : least, most + 1));
        }
    }

    /// <summary>A commander who can be changed; null if he can't.</summary>
    Record? Changeable(Player lord, long id) =>
        lord.Commander(id) is { } one && CommanderRules.CanChange(world.Tables, one[_FIN_ORIGIN_ID], lord.BuildingLevel(GameConstants.TavernBuildingID)) ? one : null;

    static bool PayTickets(Player lord, long ticket, long count)
    {
        // The count is compared first so that the player gets a message about missing tickets.
        // Callers just return on false.
        if (lord.CountOf(ticket) >= count)
            return lord.Pay(Goods.Thing(ticket, count));
        lord.Message("NSYS_NOINIT_NOTICKET");
        return false;
    }

    /// <summary>The skills that a commander's troops can learn, at their first level.</summary>
    List<long> SkillsFor(Record commander)
    {
        // The troops' kind links the two tables: rows of Skill_GetActive with the same kind list
        // the skills.
        var kind = Cell("MOS_ASK_TYPE", commander[_FIN_CUR_TMOS]);
        return [.. world.Tables.Rows("Skill_GetActive").Where(row => row.Number("GASK_TYPE") == kind).Select(row => row.Number("GASK_ASK"))];
    }

    void Tell(Player lord, Record commander, int answer)
    {
        world.Supply.Count(lord, commander);
        lord.Command(answer, commander[_FIN_CMD_ID]);
    }

    long Cell(string column, long troops) => world.Cell("Mos", column, troops);
}
