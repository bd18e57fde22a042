/*
 * Trades commanders for the progress of another one. Teach turns up to four teachers into mastery
 * for a pupil, while Temper, Renew, Prove and Crown share Rise, which uses up one colleague and
 * some material. Both paths finish their checks before they let a commander go, so a refusal loses
 * nothing. Afterwards Supply.Count brings the values of the changed commander up to date, and the
 * client gets a packet for success or failure.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Commanders who retire for another one: to give him mastery, or for a great step of his career.</summary>
sealed class Careers(World world)
{
    [Request(PCCOMMAND_CG_REQ_CMDREINFORCE_PAR5)]
    void Teach(Player lord, long id, long first, long second, long third, long fourth)
    {
        var teachers = new[] { first, second, third, fourth }.Where(teacher => teacher > 0).ToList();
        // With the pupil added, the ids must all differ. For pupil 5 and teachers 7 and 7 there
        // are two different ids for two teachers, so the lesson fails; the same happens if the
        // pupil is among his own teachers.
        if (lord.Commander(id) is not { } pupil || teachers.Count == 0 || teachers.Append(id).Distinct().Count() <= teachers.Count
            || teachers.Exists(teacher => lord.Commander(teacher) is null))
        {
            lord.Command(PCCOMMAND_GC_CMDREINFORCE_FAILED_PAR0);
            return;
        }
        var all = teachers.ConvertAll(teacher => lord.Commander(teacher)!);
        if ((MasteryRules.Refusal(world.Tables, pupil) ?? FirstRefusal(lord, all)) is { } refusal)
        {
            lord.Message(refusal);
            lord.Command(PCCOMMAND_GC_CMDREINFORCE_FAILED_PAR0);
            return;
        }

        // What the teachers leave is summed up while they still belong to the lord.
        var given = all.Sum(teacher => MasteryRules.LeftBy(world.Tables, teacher));
        // The bonus is rounded down: a lucky lesson of 15 brings 7 more, so the pupil gets 22.
        var bonus = Luck(world.Random, given);
        foreach (var teacher in teachers)
            lord.LetGo(teacher);
        // The old level is needed twice below: for the number of levels gained, and to see whether
        // this lesson began under the limit.
        var before = pupil[_FIN_CMD_ENCHANT_LV];
        (pupil[_FIN_CMD_ENCHANT_LV], pupil[_FIN_CMD_MASTERY]) = MasteryRules.After(world.Tables, pupil, given + bonus);
        world.Supply.Count(lord, pupil);
        lord.Command(PCCOMMAND_GC_REQ_CMDREINFORCE_PAR3, id, pupil[_FIN_CMD_ENCHANT_LV] - before, bonus);
        // The hint appears only if the pupil began below the limit and could be tempered now, so
        // lessons beyond the limit don't repeat it.
        if (CareerRules.Refusal(world.Tables, CareerStep.Temper, pupil) is null && before < MasteryRules.Limit)
            lord.Message("NSYS_REINFORCE_TRANSCEND", about: id);
    }

    /// <summary>The additional mastery of a lesson: usually none, sometimes half as much again.</summary>
    internal static long Luck(Random chance, long given) => chance.Next(100) < MasteryRules.LuckyLessons ? given / 2 : 0;

    /// <summary>
    /// The first refusal in the order of the request wins. For each teacher, being busy comes
    /// before the rules of mastery.
    /// </summary>
    string? FirstRefusal(Player lord, List<Record> teachers) =>
        teachers.Select(teacher => lord.WhyBusy(teacher[_FIN_CMD_ID]) ?? MasteryRules.RefusalOfTeacher(world.Tables, teacher))
            .FirstOrDefault(refusal => refusal != null);

    [Request(PCCOMMAND_CG_REQ_CMDTSD_PAR2)]
    void Temper(Player lord, long id, long colleague)
    {
        if (Rise(lord, CareerStep.Temper, id, colleague))
            lord.Command(PCCOMMAND_GC_REQ_CMDTSD_PAR2, id, 1);
        else
            lord.Command(PCCOMMAND_GC_CMDTSD_FAILED_PAR0);
    }

    [Request(PCCOMMAND_CG_REQ_CMDRV_PAR2)]
    void Renew(Player lord, long id, long colleague) =>
        Answer(lord, id, Rise(lord, CareerStep.Renew, id, colleague) ? PCCOMMAND_GC_REQ_CMDRV_PAR2 : PCCOMMAND_GC_CMDRV_FAILED_PAR0);

    [Request(PCCOMMAND_CG_REQ_CMDAW_PAR2)]
    void Prove(Player lord, long id, long colleague) =>
        Answer(lord, id, Rise(lord, CareerStep.Prove, id, colleague) ? PCCOMMAND_GC_REQ_CMDAW_PAR2 : PCCOMMAND_GC_CMDAW_FAILED_PAR0);

    [Request(PCCOMMAND_CG_REQ_CMD_EV_PAR2)]
    void Crown(Player lord, long id, long colleague) =>
        Answer(lord, id, Rise(lord, CareerStep.Crown, id, colleague) ? PCCOMMAND_GC_REQ_CMD_EV_PAR2 : PCCOMMAND_GC_CMD_EV_FAILED_PAR0);

    /// <summary>
    /// Sends the count of steps that Rise keeps in _FIN_CMD_INTPAR3, after a failure too; 0 if the
    /// lord has no such commander.
    /// </summary>
    static void Answer(Player lord, long id, int answer) => lord.Serialized(answer, id, lord.Commander(id)?[_FIN_CMD_INTPAR3] ?? 0);

    /// <summary>Takes a great step. If it isn't possible, the material and the other commander are kept.</summary>
    bool Rise(Player lord, CareerStep step, long id, long colleagueId)
    {
        if (lord.Commander(id) is not { } commander || lord.Commander(colleagueId) is not { } colleague)
            return false;
        // Only these refusals come with a message. The other failures in this method just return
        // false, and the caller's failure packet is the answer.
        if ((CareerRules.Refusal(world.Tables, step, commander) ?? lord.WhyBusy(colleagueId)) is { } refusal)
        {
            lord.Message(refusal);
            return false;
        }
        // Payment comes last, after the colleague has proved suitable. Nothing below can refuse
        // any more, so the material is never taken for a step that fails.
        if (!CareerRules.Serves(world.Tables, step, commander, colleague) || !lord.Pay(CareerRules.Material(world.Tables, step, commander)))
            return false;
        lord.LetGo(colleagueId);
        // Tempering only sets a mark; mastery and its levels stay as they are.
        if (step == CareerStep.Temper)
        {
            commander[_FIN_CMD_INTPAR2] = 1;
        }
        else
        {
            // The mastery so far stays in the commander's values. Before the next step, its levels begin at 0 again.
            commander[_FIN_CMD_INTPAR3]++;
            commander[_FIN_CMD_MASTERY] = 0;
            // Crown keeps the levels, while Renew and Prove set them back to 0. The mastery points
            // are cleared for all three.
            if (step != CareerStep.Crown)
                commander[_FIN_CMD_ENCHANT_LV] = 0;
        }
        world.Supply.Count(lord, commander);
        return true;
    }
}
