/*
 * Spends a commander's growth points on numbered steps, each of which stands for a value or a
 * skill, and resets them for gold. Grow and Forget ask CommanderGrowth what a step changes, write
 * to the commander's record, and then have his supply counted again before they answer the client.
 */
using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Realm;

/// <summary>Growth points: players spend them on a commander's values and skills, and can take them back.</summary>
sealed class Growth(World world)
{
    const long ValueSteps = 4;
    const long SkillSteps = 6;

    [Request(PCCOMMAND_CG_REQ_GROWTH_CMD_PAR3)]
    void Grow(Player lord, long id, long step, long levels)
    {
        if (lord.Commander(id) is not { } commander || levels < 1 || !CommanderGrowth.IsOpen(world.Tables, commander, step)
            || levels > CommanderGrowth.MostLevels(world.Tables, commander, step))
            return;
        // A value grows by a fixed amount per level: 3 levels at 2 each add 6. A skill's number
        // itself rises by the levels, since the levels of one skill have consecutive numbers.
        if (CommanderGrowth.ValueOf(world.Tables, step) is var (_, learnt, perLevel))
            commander[learnt] += perLevel * levels;
        else if (CommanderGrowth.SkillOf(step) is var (_, skill))
            commander[skill] += levels;
        else
            return;
        // Each level costs one point, however much the value gains by it.
        commander[_FIN_GROW_POINT] -= levels;
        world.Supply.Count(lord, commander);
        world.Happened(lord, Deed.Grow, step, levels);
        lord.Command(PCCOMMAND_GC_CMD_GROWTH_PAR2, id, step);
    }

    [Request(PCCOMMAND_CG_REQ_INIT_CMDSKILL_PAR1)]
    void Forget(Player lord, long id)
    {
        // Payment is the last test, so a refused reset costs no gold.
        if (lord.Commander(id) is not { } commander || !CommanderGrowth.CanForget(world.Tables, commander)
            || !lord.Pay(Goods.Gold(new CommanderRules().GetReqGoldOfInitSkillPoint(commander[_FIN_CMD_GRADE]))))
            return;
        for (var step = 1; step <= ValueSteps; step++)
        {
            if (CommanderGrowth.ValueOf(world.Tables, step) is var (_, learnt, _))
                commander[learnt] = 0;
        }
        for (var step = CommanderGrowth.FirstSkill; step < CommanderGrowth.FirstSkill + SkillSteps; step++)
        {
            // A learnt skill falls back to its first level but isn't lost, and an empty one stays
            // 0.
            if (CommanderGrowth.SkillOf(step) is var (_, skill) && commander[skill] > 0)
                commander[skill] = SkillLevels.First(commander[skill]);
        }
        // Learning grants one point for each level gained, so a commander of level 10 gets 9 back,
        // whatever he had left.
        commander[_FIN_GROW_POINT] = commander[_FIN_LV] - 1;
        world.Supply.Count(lord, commander);
        lord.Command(PCCOMMAND_GC_ACK_INIT_CMDSKILL_PAR1, id);
    }
}
